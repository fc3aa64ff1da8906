#pragma once
#include <QString>
#include <optional>

namespace GameTypes {
enum class GAME_TYPE : int;  // listed in GameTypeList.h
}
using GameTypes::GAME_TYPE;

constexpr GAME_TYPE noGame{-1};
constexpr GAME_TYPE firstGame{0};  // 301

enum class GAME_MODE {
  VYD_SCOREBOARD_OFFLINE = -2,
  VYD_PLAY_OFFLINE = -1,
  VYD_SCOREBOARD = 0,
  VYD_PLAY = 1,
  VYD_ONLINE = 2,
  VYD_TEAM = 3,
};
enum class GAME_VYD_PLAY_TYPE { VYD_PLAY_SINGLE, VYD_PLAY_2V2 };

// The numbers are stored and sent: they stay as they are.
enum class Difficulty { NONE, EASY, MIDDLE, HARD };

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

// The family of a game is that of its row in GameTable.
struct GameTypeExtends {
  static bool isZeroOne(GAME_TYPE t);
  static bool isCricket(GAME_TYPE t);
  static bool isCountUp(GAME_TYPE t);
  static bool isBullHunter(GAME_TYPE t);
  static bool isMatch(GAME_TYPE t);
  static bool isPractice(GAME_TYPE t);
  static bool isParty(GAME_TYPE t);

  static int ZeroOneScore(GAME_TYPE t);  // 0 for another game

  static int TitleIndex(GAME_TYPE t);  // the family, for records and the server; 0 for none, too

  static QString Name(GAME_TYPE t);  // "ZEROONE_501". What a player reads is LocalizationHelper::GameName
  static std::optional<GAME_TYPE> FromName(const QString& name);

  static GameAllows Allows(GAME_TYPE t);
};
