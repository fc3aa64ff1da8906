#pragma once
#include "game/setup/rules/GameSettingBase.h"

// The rules of standard Cricket: the marks and points that a side has before its first dart.
class CricketSettingController : public GameSettingBase {
  Q_OBJECT
  QML_ELEMENT
  STATE(CricketSettingController, QList<int>, marks);       // on 20 to 15; -1 where the chosen sides differ
  STATE(CricketSettingController, QStringList, litFields);  // the numbers that have some

public:
  Q_INVOKABLE void PressMark(int column);  // one more; none after the third, or where the sides differ

protected:
  bool IsFor(GAME_TYPE type) const override;
  StartScores Scores() const override;
  void ApplyHandicap(PlayerGameSetting& rules, std::optional<int> difference) const override;
  void ShowConditions() override;
};
