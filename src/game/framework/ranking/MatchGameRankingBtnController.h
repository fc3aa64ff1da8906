#pragma once

// What the ranking of a leg and that of its match both do.
namespace MatchGameRankingBtnController {

void HandOverLeg();  // its result, and the match as it stands with it; once
void ToFinalMatchRanking();
void ClearMatchGameData();

}  // namespace MatchGameRankingBtnController
