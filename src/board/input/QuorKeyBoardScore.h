#pragma once
#include "engine/Script.h"

// The on-screen keys: digits or the bull, then double or triple, then OK. It holds only the dart that is being typed;
// those that count are in the game's record.
class QuorKeyBoardScore : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(QuorKeyBoardScore, QString, shown);  // "1", "D15", "DBull"
  STATE(QuorKeyBoardScore, int, multiplier);
  STATE(QuorKeyBoardScore, bool, hasNumber);
  STATE(QuorKeyBoardScore, int, highestDigit);  // that still gives a number of the board; -1: none
  STATE(QuorKeyBoardScore, int, highestMultiplier);

public:
  QuorKeyBoardScore() { PressClear_Keyboard(); }

  Q_INVOKABLE void SentInputScore_Keyboard(int digit);
  Q_INVOKABLE void PressMultiplier_Keyboard(int times);
  Q_INVOKABLE void PressBull();
  Q_INVOKABLE void PressMiss_Keyboard();
  Q_INVOKABLE void PressOK_Keyboard();
  Q_INVOKABLE void PressClear_Keyboard() { Show({}, 1); }

private:
  void Show(std::optional<int> typed, int times);

  std::optional<int> number;  // 0 is a miss
};
