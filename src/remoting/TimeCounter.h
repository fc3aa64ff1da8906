#pragma once
#include "engine/Clock.h"

namespace Remoting {

constexpr qint64 ticksPerSecond = 10'000'000;

// The app's time since it was made or reset.
class TimeCounter {
public:
  void Reset() { begin = Clock::Micros(); }
  qint64 Ticks() const { return (Clock::Micros() - begin) * (ticksPerSecond / 1'000'000); }
  double Second() const { return double(Ticks()) / ticksPerSecond; }

private:
  qint64 begin = Clock::Micros();
};

}  // namespace Remoting
