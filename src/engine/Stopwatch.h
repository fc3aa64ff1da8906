#pragma once
#include <optional>
#include "engine/Clock.h"

// Adds up the app's time while it runs.
class Stopwatch {
public:
  static constexpr double grain = 1e-6;  // of the clock: what is closer than this is the same time

  double Passed() const { return before + (since ? Clock::Now() - *since : 0); }
  bool IsRunning() const { return since.has_value(); }

  void Run(bool runs) {
    before = Passed();
    since = runs ? std::optional(Clock::Now()) : std::nullopt;
  }

private:
  std::optional<double> since;
  double before = 0;
};
