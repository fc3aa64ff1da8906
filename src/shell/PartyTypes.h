#pragma once
#include "shell/Bull.h"
#include "shell/GameTypes.h"

// What the menus choose for a game of the party path. Its game types are the first thirty of GAME_TYPE.
enum class PLAYER_TYPE { ONE, TWO, THREE, FOUR, TWO_VS_TWO };
enum class ROUND_IN_TYPE { OPEN, DOUBLE, MASTER };
enum class ROUND_OUT_TYPE { OPEN, DOUBLE, MASTER };
enum class GAME_RECORD_TYPE { LOCAL, ONLINE, SCOREBOARD };
enum class CLIENT_MODE { STANDALONE, REMOTING };  // the party's game core runs in the app, or on a server

struct GameTypeHelper {
  static bool IsZeroOne(GAME_TYPE type);
  static bool IsCricket(GAME_TYPE type);
  static bool IsCountUp(GAME_TYPE type);
  static bool IsBullHunter(GAME_TYPE type);
  static bool HasPartyRule(GAME_TYPE type);  // the party engine plays it
};
