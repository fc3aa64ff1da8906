#pragma once
#include <array>
#include "game/presentation/sound/HitEffectSounds.h"
#include "ui/effects/EffectAnimation.h"

struct KeyMap;

// How the darts of a player look and sound: a bundle, described in content/styles/README.md.
class HitEffectStyle : public QObject {
public:
  HitEffectStyle(const BundlePtr& bundle, QObject* parent);

  EffectAnimation* AnimationOf(const KeyMap& dart) const;  // none where the style has nothing to show
  const QList<QObject*>& Animations() const { return children(); }

  HitEffectSounds sounds;

private:
  enum Kind { Segment, Miss, SingleBull, DoubleBull, Triple20, Single, Double, Triple };

  std::array<EffectAnimation*, Triple + 1> animations{};
};
