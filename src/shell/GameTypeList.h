#pragma once
#include <QObject>
#include "shell/GameTypes.h"

// Every type of game. The values are stored in records and sent to the server: they never change. Only who names a type
// includes this list, as it grows with each new game.
namespace GameTypes {
Q_NAMESPACE

enum class GAME_TYPE : int {
  UNKNOW = -1,

  ZEROONE_301 = 0,
  ZEROONE_501 = 1,
  ZEROONE_701 = 2,
  ZEROONE_901 = 3,
  ZEROONE_1101 = 4,
  ZEROONE_1301 = 5,
  ZEROONE_1501 = 6,

  CRICKET_STCRICKET = 7,
  CRICKET_CUTTHROAT = 8,
  CRICKET_NOSCORE = 9,
  CRICKET_RANDOM = 10,
  CRICKET_SCRAM = 11,
  CRICKET_HIDDEN = 12,

  COUNTUP_STANDARD = 13,
  COUNTUP_CRICKET = 14,

  BULLHUNTER_2550 = 15,
  BULLHUNTER_5050 = 16,

  // They mark a match while it is set up, and are never the game of a leg.
  MATCH_FRIENDLY = 17,
  MATCH_OPTION = 18,

  PRACTICE_HALFIT = 19,
  PRACTICE_TARGET = 20,
  PRACTICE_SHANGHAI = 21,
  PRACTICE_ROUNDACLOCK = 22,
  PRACTICE_SHOOTOUT = 23,
  PRACTICE_OVER = 24,

  PARTY_LANDMINE = 25,
  PARTY_BASEBALL = 26,
  PARTY_3_INLINE = 27,
  PARTY_DRINK = 28,
  PARTY_CASINO = 29,
  PARTY_SOCCER_PK = 30,
  PARTY_SHOOTING_FRISBEE = 31,
  PARTY_SUPER_BULL = 32,

  COUNTUP_BULL = 33,
  PRACTICE_RANDOM_CHECKOUT = 34,
  PRACTICE_BOBS27 = 35,

  // The short games that the drinking game plays inside its own scene.
  BULL_CHALLENGE = 36,
  DOUBLE_CHALLENGE = 37,
  TRIPLE_CHALLENGE = 38,
  ZERO_STOP = 39,
  FORTUNE_DIGITS = 40,
  HALF_IT_20_AND_BULL = 41,
  HALF_IT_15_AND_16 = 42,
  HALF_IT_18_AND_TREPLE = 43,
  HALF_IT_17_AND_DOUBLE = 44,
  COUNTUP_MULYIPLE = 45,
  NO_BULL_COUNTUP = 46,
  ONE_DART_COUNTUP = 47,
  FORTUNE_COUNTUP = 48,
  SLOT_DRINK = 49,
  HALF_IT_15_AND_BULL = 50,
  HALF_IT_16_AND_BULL = 51,
  HALF_IT_17_AND_BULL = 52,
  HALF_IT_18_AND_BULL = 53,
  HALF_IT_19_AND_BULL = 54,
  HALF_IT_17_AND_18 = 55,
  HALF_IT_19_AND_20 = 56,
  HALF_IT_15_AND_TREPLE = 57,
  HALF_IT_16_AND_TREPLE = 58,
  HALF_IT_17_AND_TREPLE = 59,
  HALF_IT_19_AND_TREPLE = 60,
  HALF_IT_20_AND_TREPLE = 61,
  HALF_IT_15_AND_DOUBLE = 62,
  HALF_IT_16_AND_DOUBLE = 63,
  HALF_IT_18_AND_DOUBLE = 64,
  HALF_IT_19_AND_DOUBLE = 65,
  HALF_IT_20_AND_DOUBLE = 66,

  APP_Basketball_ScoreByTime_30S = 1001,
  APP_Basketball_ScoreByTime_45S = 1002,
  APP_Basketball_ScoreByTime_60S = 1003,
  APP_Basketball_CountUp_30S = 1011,
  APP_Basketball_CountUp_45S = 1012,
  APP_Basketball_CountUp_60S = 1013,
  APP_Basketball_3Point_60S = 1021,
  APP_Basketball_Target_10Ball = 1031,
  APP_Basketball_Target_20Ball = 1032,
  APP_Basketball_Target_50Ball = 1033,
  APP_Basketball_Shootout_60S = 1041,
};
Q_ENUM_NS(GAME_TYPE)
}  // namespace GameTypes

static_assert(noGame == GAME_TYPE::UNKNOW && firstGame == GAME_TYPE::ZEROONE_301);
