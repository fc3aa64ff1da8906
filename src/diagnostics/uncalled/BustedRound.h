#pragma once
#include "game/framework/records/RoundData.h"

// A turn that keeps its scores when it goes bust. Nothing in the app calls this: an undo works the scores out from the darts.
struct BustedRound : RoundData {
  void KeepScore();              // flags the darts, and notes their scores
  void RestoreScore(int start);  // undoes that; `start` darts were taken back since

  std::vector<int> lsScoreBeforeOver;  // newest dart first
};
