#pragma once
#include "engine/Clock.h"

// A hidden gesture: five taps, the last less than three seconds after the first. A series that is too slow is dropped whole.
class FiveTaps {
public:
  bool Tap() {
    if (clickCount == 0) fStartClickTime = Clock::Now();
    clickCount = (clickCount + 1) % tapsNeeded;
    return clickCount == 0 && Clock::Now() - fStartClickTime < secondsAllowed;
  }

private:
  static constexpr int tapsNeeded = 5;
  static constexpr double secondsAllowed = 3;

  double fStartClickTime = 0;
  int clickCount = 0;
};
