#pragma once
#include "game/setup/rules/RuleScreen.h"

// The rules of the games in which all play alike: a difficulty, the single bull, or both. The bull holds at once, the
// difficulty from the next start on.
class OtherGameSettingController : public RuleScreen {
  Q_OBJECT
  QML_ELEMENT
  STATE(OtherGameSettingController, QStringList, difficulties);  // those that the game tells apart
  STATE(OtherGameSettingController, int, difficulty);            // an index into them
  STATE(OtherGameSettingController, bool, areLevels);            // normal and hard, as against rules like "Clockwise"
  STATE(OtherGameSettingController, bool, hasBull);
  STATE(OtherGameSettingController, bool, isBull50);

public:
  Q_INVOKABLE void SetGameDifficult(int index);
  Q_INVOKABLE void SetBull(bool counts50);

protected:
  bool Open() override;

private:
  QList<Difficulty> offered;
};
