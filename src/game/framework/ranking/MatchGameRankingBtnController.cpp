/*
 * Ends the global match mode: after the final leg only that mode is changed, on leaving the lists
 * are cleared, too.
 */
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "shell/GlobalData.h"

using enum GlobalData::I_Match_Game_Mode;

void MatchGameRankingBtnController::ToFinalMatchRanking() {
  if (GlobalData::Get().IMatchGameMode == MatchGameModeFinalGame) GlobalData::Get().IMatchGameMode = MatchGameModeOff;
}

void MatchGameRankingBtnController::ClearMatchGameData() {
  GlobalData::Get().ClearIMatchGameListAndQueue();
  GlobalData::Get().IMatchGameMode = MatchGameModeOff;
}
