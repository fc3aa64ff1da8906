#pragma once
#include <QString>
#include <array>
#include "shell/Bull.h"
#include "shell/GameTypes.h"

// The numbers of these enumerations are stored and sent: they stay as they are.
enum class GAME_ROOM_TYPE { UNKNOW = -1, ZEROONE_301, CRICKET, COUNTUP, BULLHUNTER, PRACTICE, PARTY };
enum class RoundCondition { OPEN = 1, DOUBLE, MASTER, TRIPLE };

// The rules of one seat. Parameters, player and user share one by std::shared_ptr.
struct PlayerGameSetting {
  void Reset();              // handicaps and bull; the in and out rules stay
  QString BullName() const;  // "25/50" or "50/50"
  static BULL UsualBull();   // that of the app's options

  RoundCondition roundIN = RoundCondition::OPEN;
  RoundCondition roundOUT = RoundCondition::OPEN;
  int points = 0;  // start score; 0: the game's own
  BULL bullscore_ingame = UsualBull();
  std::array<int, 6> CricketMarkSetting = {};  // marks given in advance, 0 to 3, for the game's first six targets
};
