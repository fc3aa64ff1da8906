#pragma once
#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <optional>

// The values are stored in records and sent to the server: they never change. QML reads them as GameTypes.ZEROONE_501.
namespace GameTypes {
Q_NAMESPACE
QML_ELEMENT

enum class GAME_TYPE {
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

enum class GAME_MODE {
  VYD_SCOREBOARD_OFFLINE = -2,
  VYD_PLAY_OFFLINE = -1,
  VYD_SCOREBOARD = 0,
  VYD_PLAY = 1,
  VYD_ONLINE = 2,
  VYD_TEAM = 3,
};
Q_ENUM_NS(GAME_MODE)

enum class GAME_VYD_PLAY_TYPE { VYD_PLAY_SINGLE, VYD_PLAY_2V2 };
Q_ENUM_NS(GAME_VYD_PLAY_TYPE)
}  // namespace GameTypes

using GameTypes::GAME_MODE;
using GameTypes::GAME_TYPE;
using GameTypes::GAME_VYD_PLAY_TYPE;

enum class AppGameName { VYD, Basketball };

enum class AppFollowStep {
  none,
  login,
  home,
  game_select,
  player_select,
  in_game,
  ranking,
  online_select,
  online_lobby,
  online_in_game,
  players,
};

// What a game type allows. The choice of games and the start of a game both go by it.
struct GameAllows {
  enum class Robots { None, KeepTheirSeats, CanBeAdded };
  enum class Average { None, PPD, MPR };

  int minPlayers = 1;  // each for himself
  int maxPlayers = 4;
  bool teams = true;  // two against two
  Robots robots = Robots::None;
  bool backToPreviousTurn = false;
  Average storedAverage = Average::PPD;  // what a dart writes into the player's profile

  bool LineUp(int players, bool is2v2) const {
    return is2v2 ? teams && players == 4 : players >= minPlayers && players <= maxPlayers;
  }
  bool RobotsPlay() const { return robots != Robots::None; }
};

class GameTypeExtends {
  using enum GAME_TYPE;

public:
  static constexpr bool isZeroOne(GAME_TYPE t) { return t >= ZEROONE_301 && t <= ZEROONE_1501; }
  static constexpr bool isCricket(GAME_TYPE t) { return t >= CRICKET_STCRICKET && t <= CRICKET_HIDDEN; }
  static constexpr bool isCountUp(GAME_TYPE t) { return t == COUNTUP_STANDARD || t == COUNTUP_CRICKET || t == COUNTUP_BULL; }
  static constexpr bool isBullHunter(GAME_TYPE t) { return t == BULLHUNTER_2550 || t == BULLHUNTER_5050; }
  static constexpr bool isMatch(GAME_TYPE t) { return t == MATCH_FRIENDLY || t == MATCH_OPTION; }
  static constexpr bool isPractice(GAME_TYPE t) {
    return (t >= PRACTICE_HALFIT && t <= PRACTICE_OVER) || t == PRACTICE_RANDOM_CHECKOUT || t == PRACTICE_BOBS27;
  }
  static constexpr bool isParty(GAME_TYPE t) { return t >= PARTY_LANDMINE && t <= PARTY_SUPER_BULL; }

  static constexpr bool isAppBasketball_ScoreByTime(GAME_TYPE t) {
    return t >= APP_Basketball_ScoreByTime_30S && t <= APP_Basketball_ScoreByTime_60S;
  }
  static constexpr bool isAppBasketball_CountUp(GAME_TYPE t) {
    return t >= APP_Basketball_CountUp_30S && t <= APP_Basketball_CountUp_60S;
  }
  static constexpr bool isAppBasketball_3Point(GAME_TYPE t) { return t == APP_Basketball_3Point_60S; }
  static constexpr bool isAppBasketball_Target(GAME_TYPE t) {
    return t >= APP_Basketball_Target_10Ball && t <= APP_Basketball_Target_50Ball;
  }
  static constexpr bool isAppBasketball_Shootout(GAME_TYPE t) { return t == APP_Basketball_Shootout_60S; }

  static constexpr int ZeroOneScore(GAME_TYPE t) { return isZeroOne(t) ? 301 + 200 * int(t) : 0; }

  // For records and the server. What a player reads is LocalizationHelper::GameName.
  static QString shortName(GAME_TYPE t);
  static QString TitleName(GAME_TYPE t);
  static int TitleIndex(GAME_TYPE t);

  static QString Name(GAME_TYPE t);  // "ZEROONE_501"
  static std::optional<GAME_TYPE> FromName(const QString& name);

  static GameAllows Allows(GAME_TYPE t);
};
