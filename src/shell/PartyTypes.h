#pragma once
#include "shell/GameTypes.h"

// What the menus choose for a game of the party path. Its game types are the first thirty of GAME_TYPE.
enum class PLAYER_TYPE { ONE, TWO, THREE, FOUR, TWO_VS_TWO };
enum class BULL { TYPE2550, TYPE5050 };
enum class ROUND_IN_TYPE { OPEN, DOUBLE, MASTER };
enum class ROUND_OUT_TYPE { OPEN, DOUBLE, MASTER };
enum class GAME_RECORD_TYPE { LOCAL, ONLINE, SCOREBOARD };
enum class CLIENT_MODE { STANDALONE, REMOTING };  // the party's game core runs in the app, or on a server

struct GameTypeHelper {
  static constexpr bool IsZeroOne(GAME_TYPE type) { return GameTypeExtends::isZeroOne(type); }
  static constexpr bool IsCricket(GAME_TYPE type) { return GameTypeExtends::isCricket(type); }
  static constexpr bool IsCountUp(GAME_TYPE type) { return GameTypeExtends::isCountUp(type) && type != GAME_TYPE::COUNTUP_BULL; }
  static constexpr bool IsBullHunter(GAME_TYPE type) { return GameTypeExtends::isBullHunter(type); }
};
