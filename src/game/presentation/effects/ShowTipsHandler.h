#pragma once
#include <map>
#include "engine/Script.h"
#include "shell/GameTypes.h"
#include "ui/effects/AssetBundle.h"

class HitEffectStyle;
struct KeyMap;

// Gives each dart its effect, in the style that the thrower has chosen. HitEffectHost.qml draws it.
class ShowTipsHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ShowTipsHandler);
  STATE(ShowTipsHandler, QVariantList, animations);  // all of the style in use: the screen holds them ready
  STATE(ShowTipsHandler, int, shown);                // which of them, or -1
  STATE(ShowTipsHandler, QString, hitText);
  STATE(ShowTipsHandler, int, hitNumber);

public:
  // At the start of a turn, with the thrower's InGameEffect. The hit sounds change with it; an unknown name gives the default.
  static void SetStyle(const QString& inGameEffect, GAME_TYPE gameType);

  // Not for a dart that earns an award film, and not in score-board mode.
  static void TestHitEffects(const KeyMap& dart);
  static void EndEffect();

protected:
  void Wake() override;

private:
  HitEffectStyle* StyleOf(const QString& inGameEffect);
  void Use(HitEffectStyle* chosen);
  Steps PlayHitEffect(int animation);

  std::map<BundlePtr, HitEffectStyle*> styles;
  HitEffectStyle* style = nullptr;
};
