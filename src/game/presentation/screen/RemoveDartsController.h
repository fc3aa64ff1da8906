#pragma once
#include "engine/Script.h"

// The countdown that the remove-darts prompt shows. It only shows it: the game ends the prompt.
class RemoveDartsController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(RemoveDartsController, int, secondsShown);  // the last ten; else 0
  STATE(RemoveDartsController, double, share);      // of the rim that is still lit

public:
  Q_INVOKABLE void ResetRemainTime(int seconds);  // 0: the prompt waits, and nothing counts

private:
  Steps Countdown(int seconds);
};
