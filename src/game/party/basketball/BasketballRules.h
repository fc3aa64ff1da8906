#pragma once
#include "shell/GameTypes.h"

// All in which the basketball games differ.
struct BasketballRules {
  enum Mode { ScoreByTime, CountUp, ThreePoint, Target, Shootout };
  static constexpr int ballsInARack = 5;
  static constexpr int countlessBalls = 1000;
  static constexpr int endlessSeconds = 86400;

  static BasketballRules Of(GAME_TYPE type);

  // Nothing else decides it, so a dart counts the same on every phone.
  int BasketValue(int dartIndex, double passSeconds) const;

  Mode mode = CountUp;
  int seconds = endlessSeconds;
  int balls = countlessBalls;
};
