/*
 * Moves `color` from its start to its target by the clock, not by counting frames, then takes
 * itself off the frame loop.
 */
#include "game/presentation/effects/InfoUIColorEffect.h"
#include <cmath>
#include "engine/Clock.h"

InfoUIColorEffect::InfoUIColorEffect() {
  color = QColor(Qt::white);
  isEnd = true;
}

void InfoUIColorEffect::Play() {
  isEnd = false;
  EveryFrame([this, started = Clock::Now()] { Follow(Clock::Now() - started); });
  // Shows the first colour at once. It must follow EveryFrame: with a `dur` of 0 it ends the fade
  // and clears that handler.
  Follow(0);
}

void InfoUIColorEffect::Follow(double seconds) {
  const bool isOver = seconds >= dur;
  // A late last frame still lands exactly on the target.
  color = ColorAt(isOver ? 1 : float(seconds / dur));
  if (!isOver) return;
  EveryFrame({});
  isEnd = true;
}

QColor InfoUIColorEffect::ColorAt(float share) const {
  QColor faded = color;
  if (aniType == ALPHA) faded.setAlphaF(std::lerp(float(oriAlpha), float(toAlpha), share));
  if (aniType != COLOR) return faded;
  const auto between = [&](auto part) { return std::lerp((originColor.*part)(), (toColor.*part)(), share); };
  return QColor::fromRgbF(between(&QColor::redF), between(&QColor::greenF), between(&QColor::blueF), between(&QColor::alphaF));
}
