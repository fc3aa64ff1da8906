/*
 * Notes a turn's scores and puts them back, going from the newest dart to the oldest both times.
 */
#include "diagnostics/uncalled/BustedRound.h"
#include <ranges>

void BustedRound::KeepScore() {
  lsScoreBeforeOver.clear();
  for (const HitPtr& dart : VaildHitDatas | std::views::reverse) {
    dart->isOver = true;
    lsScoreBeforeOver.push_back(dart->score);
  }
}

void BustedRound::RestoreScore(int start) {
  // Scores 20, 5, 60 are noted as 60, 5, 20; with one dart taken back, the others get 5 and 20.
  size_t kept = start;
  for (const HitPtr& dart : VaildHitDatas | std::views::reverse) {
    dart->isOver = false;
    if (kept >= lsScoreBeforeOver.size()) continue;
    dart->score = lsScoreBeforeOver[kept++];
    if (dart->score != 0) dart->isMiss = false;
  }
}
