#pragma once
#include <cmath>
#include "engine/Clock.h"

// Where a sound or a film stands, on the app's clock.
class Playhead {
public:
  bool IsRunning() const { return isRunning; }
  double Position(double length, bool loops) const {
    const double passed = from + (isRunning ? Clock::Now() - since : 0);
    return loops && length > 0 ? std::fmod(passed, length) : std::min(passed, length);
  }
  void RunFrom(double position) {
    from = position;
    since = Clock::Now();
    isRunning = true;
  }
  void Stop() { *this = {}; }

private:
  double from = 0;
  double since = 0;
  bool isRunning = false;
};
