#pragma once
#include "engine/Script.h"

// Fills or empties a glass cup by cup, with its sounds. Bind the glass to `cups` and `pouring`.
class ResultCupAniController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, isRandomCup) = false;  // it shows a stake: a full glass is no beer yet

  STATE(ResultCupAniController, double, cups);
  STATE(ResultCupAniController, double, pouring);  // the cup above the glass: 0 away, 1 tipped

public:
  Q_INVOKABLE void Play(int from, int to, double delaySeconds);  // never below 0
  Q_INVOKABLE void Stop() { CancelCall("Pour"); }

private:
  void Pour(int from, int to, double startedAt);

  int cupsBegun = 0;
};
