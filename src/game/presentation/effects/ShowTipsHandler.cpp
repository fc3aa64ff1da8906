/*
 * Keeps the style of the thrower and shows one of its animations at a time. SetStyle chooses the
 * style for a turn, TestHitEffects starts the effect of a dart, and a timed routine or EndEffect
 * hides it. What is shown is an index into `animations`, so the two must change in step.
 */
#include "game/presentation/effects/ShowTipsHandler.h"
#include "board/input/KeyMap.h"
#include "game/presentation/effects/HitEffectStyle.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/AssetBundleMGR.h"
#include "ui/Texts.h"

namespace {

constexpr double effectSeconds = 3;
constexpr int none = -1;

const QString defaultStyle = QStringLiteral("Default");
const QString showStep = QStringLiteral("PlayHitEffect");

QString HitText(const KeyMap& dart) {
  if (dart.isMiss()) return LocalizationHelper::Text(Texts::miss);
  if (dart.isBull()) return dart.isSingleBull() ? QStringLiteral("S-BULL") : QStringLiteral("D-BULL");
  return dart.isSingle() ? dart.value : dart.name;
}

}  // namespace

void ShowTipsHandler::Wake() {
  shown = none;
  // TestHitEffects uses `style` unchecked, so there must be one from the start.
  Use(StyleOf(defaultStyle));
}

// Asks anew each time: a style may arrive, or be replaced, in the middle of a game.
HitEffectStyle* ShowTipsHandler::StyleOf(const QString& inGameEffect) {
  const BundlePtr bundle = AssetBundleMGR::EffectOf(inGameEffect);
  // Keyed by bundle, not by name: a replaced bundle is read afresh, and names with the same bundle
  // share a style.
  HitEffectStyle*& read = styles[bundle];
  if (!read) read = new HitEffectStyle(bundle, this);
  // The default is returned even when empty, which ends the recursion below.
  if (inGameEffect == defaultStyle || !read->Animations().isEmpty()) return read;
  qWarning() << "Not find effect object :" << inGameEffect;
  return StyleOf(defaultStyle);
}

void ShowTipsHandler::Use(HitEffectStyle* chosen) {
  // The same style again leaves the list alone, so the screen gets no change to react to.
  if (std::exchange(style, chosen) == chosen) return;
  QVariantList all;
  for (QObject* animation : chosen->Animations()) all.append(QVariant::fromValue(animation));
  animations = all;
}

void ShowTipsHandler::SetStyle(const QString& inGameEffect, GAME_TYPE gameType) {
  ShowTipsHandler* handler = Inst();
  if (!handler) return;
  // Before the change of style, as the old index would point into the new list.
  EndEffect();
  handler->Use(handler->StyleOf(inGameEffect));
  handler->style->sounds.ChangeSoundByHitEffect(gameType);
}

void ShowTipsHandler::TestHitEffects(const KeyMap& dart) {
  ShowTipsHandler* handler = Inst();
  if (!handler) return;
  EndEffect();
  EffectAnimation* animation = handler->style->AnimationOf(dart);
  if (!animation) return;
  handler->hitText = HitText(dart);
  handler->hitNumber = dart.number;
  handler->StartSteps(showStep, handler->PlayHitEffect(int(handler->style->Animations().indexOf(animation))));
}

void ShowTipsHandler::EndEffect() {
  ShowTipsHandler* handler = Inst();
  if (!handler || handler->shown == none) return;
  // A routine left running would hide the next dart's effect too early.
  handler->StopSteps(showStep);
  handler->shown = none;
}

Steps ShowTipsHandler::PlayHitEffect(int animation) {
  shown = animation;
  co_await Seconds{effectSeconds};
  shown = none;
}
