/*
 * Writes a match's legs to both places that hold them, and starts legs on the party path. SetLegs
 * also fills the queue from which TakeNextGame draws, while the party functions work on
 * GlobalData's series alone.
 */
#include "game/setup/match/MatchSeries.h"
#include "game/framework/GameMGR.h"
#include "game/presentation/ranking/MatchLegRow.h"
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

void MatchSeries::SetLegs(const Legs& legs) {
  GameMGR::Inst()->getGameParam().gameTypes = legs;
  GlobalValues& series = GlobalData::Get();
  // The queue is appended to, so without this the games left from an earlier match would come out
  // before the new ones.
  series.ClearIMatchGameListAndQueue();
  series.IMatchGameTypeList = legs;
  series.IMatchGameTypeQueue.append(legs);
  series.IMatchGameMode =
      legs.isEmpty() ? GlobalData::I_Match_Game_Mode::MatchGameModeOff : GlobalData::I_Match_Game_Mode::MatchGameModeOn;
}

void MatchSeries::TakeNextGame() {
  GlobalValues& series = GlobalData::Get();
  // With the queue empty, the game stays what it was.
  if (!series.IMatchGameTypeQueue.isEmpty()) series.GameType = series.IMatchGameTypeQueue.dequeue();
}

MatchSeries::Legs MatchSeries::Playable(Legs legs) {
  if (GlobalData::Get().IsPartyPath()) std::ranges::replace_if(legs, GameTypeHelper::IsCricket, GAME_TYPE::CRICKET_STCRICKET);
  return legs;
}

void MatchSeries::StartOnPartyPath(bool isAgain) {
  GlobalValues& series = GlobalData::Get();
  // Read before ChoosePartyGame, so that the way taken below rests on the flag as it stood before
  // that call.
  const bool isQuickStart = series.IsQuickStart;
  series.ChoosePartyGame(series.GameType, series.PlayerType);
  if (isQuickStart) return SceneChanger::ToQuickStart();
  series.IMatchGameScoresWinnerList.isEmpty() && !isAgain ? SceneChanger::ToGameSetting() : SceneChanger::ToPlayerPlay();
}

void MatchSeries::StartPartyFinal(GAME_TYPE game) {
  GlobalValues& series = GlobalData::Get();
  // Overwrites the last leg in the list as well as the current game; last() needs a list that is
  // not empty.
  series.GameType = series.IMatchGameTypeList.last() = game;
  series.IMatchGameMode = GlobalData::I_Match_Game_Mode::MatchGameModeFinalGame;
  StartOnPartyPath();
}

QVariantList MatchSeries::Shown(const Legs& legs) {
  QVariantList shown;
  for (const GAME_TYPE leg : legs)
    shown << QVariantMap{{"name", leg == empty ? QString() : LocalizationHelper::GameName(leg)},
                         {"variant", GameTable::Of(leg).special.variant},
                         {"icon", MatchLegRow::Of(leg, MatchLegRow::noWinner)["icon"]},
                         {"isOpen", leg == GAME_TYPE::MATCH_OPTION}};
  return shown;
}
