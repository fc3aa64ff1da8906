#pragma once
#include <QtGlobal>
#include "shell/GameTypes.h"

// How one player did in a finished game: what the statistics take of a game record.
struct ResultRow {
  static constexpr int noTeam = -1;

  qint64 uid = 0;
  GAME_TYPE gameType = noGame;
  bool isAI = false;
  int team = noTeam;    // in two against two: 0 for order players 0 and 1, 1 for the others
  bool IsDraw = false;  // others share his place

  float PPD = 0;
  float MPR = 0;
  float BPR = 0;
  int TotalVaildHits = 0;
  int TotalScore = 0;
  int BestFinishScore = 0;

  int HatTrick = 0;
  int Ton80 = 0;
  int WhiteHorse = 0;
  int ThreeInTheBlack = 0;
  int HighTon = 0;
  int LowTon = 0;
  int ThreeInABed = 0;
};
