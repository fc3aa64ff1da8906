#pragma once
#include <QString>
#include <array>

// The numbers of these enumerations are stored and sent: they stay as they are.
enum class GAME_ROOM_TYPE { UNKNOW = -1, ZEROONE_301, CRICKET, COUNTUP, BULLHUNTER, PRACTICE, PARTY };
enum class Difficulty { NONE, EASY, MIDDLE, HARD };
enum class BullCondition { NONE, BULL_25_50, BULL_50_50 };
enum class RoundCondition { OPEN = 1, DOUBLE, MASTER, TRIPLE };
enum class InGame_Bull_Score { Bull2550, Bull5050 };

// The game options of the whole app. UserFile loads them at the start, and saves them.
struct GlobalGameSetting {
  static GlobalGameSetting& Get();

  InGame_Bull_Score BullScore() const { return singleBullScore_50 ? InGame_Bull_Score::Bull5050 : InGame_Bull_Score::Bull2550; }

  int iMatch = 0;  // level of computer players, 1 to 5; 0: none chosen
  bool singleBullScore_50 = true;
  bool cricketDisplay_III = false;
  int roundLimit = 20;     // of games that set none of their own
  int switchRoundSec = 0;  // until the turn passes by itself; 0: wait for the player
};

// The rules of one seat. Parameters, player and user share one by std::shared_ptr.
struct PlayerGameSetting {
  void Reset();              // handicaps and bull; the in and out rules stay
  QString BullName() const;  // "25/50" or "50/50"

  RoundCondition roundIN = RoundCondition::OPEN;
  RoundCondition roundOUT = RoundCondition::OPEN;
  int points = 0;  // start score; 0: the game's own
  InGame_Bull_Score bullscore_ingame = GlobalGameSetting::Get().BullScore();
  std::array<int, 6> CricketMarkSetting = {};  // marks given in advance, 0 to 3, for the game's first six targets
};
