#pragma once

// What the ranking of a leg and that of its match both do.
namespace MatchGameRankingBtnController {

void ToFinalMatchRanking();
void ClearMatchGameData();

}  // namespace MatchGameRankingBtnController
