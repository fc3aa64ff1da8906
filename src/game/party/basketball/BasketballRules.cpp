/*
 * Turns a game type into a mode, a clock and a number of balls, from which BasketValue prices a
 * single basket by its index and the time passed. A type without a case here keeps the struct's
 * defaults: CountUp, an endless clock and countless balls.
 */
#include "game/party/basketball/BasketballRules.h"
#include "shell/GameTypeList.h"
#include <algorithm>

BasketballRules BasketballRules::Of(GAME_TYPE type) {
  using enum GAME_TYPE;
  switch (type) {
    case APP_Basketball_ScoreByTime_30S: return {ScoreByTime, 30};
    case APP_Basketball_ScoreByTime_45S: return {ScoreByTime, 45};
    case APP_Basketball_ScoreByTime_60S: return {ScoreByTime, 60};
    case APP_Basketball_CountUp_30S: return {CountUp, 30};
    case APP_Basketball_CountUp_45S: return {CountUp, 45};
    case APP_Basketball_CountUp_60S: return {CountUp, 60};
    case APP_Basketball_3Point_60S: return {ThreePoint, 60, 25};
    case APP_Basketball_Target_10Ball: return {Target, endlessSeconds, 10};
    case APP_Basketball_Target_20Ball: return {Target, endlessSeconds, 20};
    case APP_Basketball_Target_50Ball: return {Target, endlessSeconds, 50};
    case APP_Basketball_Shootout_60S: return {Shootout, 60};
    default: return {};
  }
}

int BasketballRules::BasketValue(int dartIndex, double passSeconds) const {
  if (dartIndex < 0 || dartIndex >= balls) return 0;
  const int millisecondsLeft = qRound(1000 * std::clamp<double>(seconds - passSeconds, 0, seconds));
  // Indices count from 0: of 25 balls, 4, 9, 14 and 19 close a rack, and 20 to 24 are the whole
  // last rack.
  const bool isMoneyBall = (dartIndex + 1) % ballsInARack == 0 || dartIndex >= balls - ballsInARack;
  switch (mode) {
    case ScoreByTime: return millisecondsLeft <= 10'000 ? 3 : 2;
    case CountUp: return 3;
    case ThreePoint: return isMoneyBall ? 2 : 1;
    case Target: return 2;
    // 45 s left give 6 - 4 = 2, and less than 10 s give 6; the full 60 s would give 0, hence the
    // floor of 1.
    case Shootout: return std::max(1, 6 - millisecondsLeft / 10'000);
  }
  return 0;
}
