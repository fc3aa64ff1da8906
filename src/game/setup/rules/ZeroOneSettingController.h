#pragma once
#include "game/setup/rules/GameSettingBase.h"

// The rules of 01: how a side gets in and out, its single bull, and its start score.
class ZeroOneSettingController : public GameSettingBase {
  Q_OBJECT
  QML_ELEMENT
  // Each is -1 while the chosen sides differ.
  STATE(ZeroOneSettingController, int, inRule);  // open, double, triple, master
  STATE(ZeroOneSettingController, int, outRule);
  STATE(ZeroOneSettingController, int, bull);  // 25, 50

public:
  Q_INVOKABLE void SetInRule(int index);
  Q_INVOKABLE void SetOutRule(int index);
  Q_INVOKABLE void SetBull(int index);  // needs no OK

protected:
  bool IsFor(GAME_TYPE type) const override { return GameTypeExtends::isZeroOne(type); }
  StartScores Scores() const override;
  void ApplyHandicap(PlayerGameSetting& rules, std::optional<int> difference) const override;
  void ShowConditions() override;
};
