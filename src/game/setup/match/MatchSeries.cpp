#include "game/setup/match/MatchSeries.h"
#include "game/framework/GameMGR.h"
#include "game/setup/choice/GameChoices.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"

void MatchSeries::SetLegs(const Legs& legs) {
  GameMGR::Inst()->getGameParam().gameTypes = legs;
  GlobalValues& series = GlobalData::Get();
  series.ClearIMatchGameListAndQueue();
  series.IMatchGameTypeList = legs;
  series.IMatchGameTypeQueue.append(legs);
  series.IMatchGameMode =
      legs.isEmpty() ? GlobalData::I_Match_Game_Mode::MatchGameModeOff : GlobalData::I_Match_Game_Mode::MatchGameModeOn;
}

void MatchSeries::TakeNextGame() {
  GlobalValues& series = GlobalData::Get();
  if (!series.IMatchGameTypeQueue.isEmpty()) series.GameType = series.IMatchGameTypeQueue.dequeue();
}

MatchSeries::Legs MatchSeries::Playable(Legs legs) {
  if (GlobalData::Get().IsPartyPath()) std::ranges::replace_if(legs, GameTypeHelper::IsCricket, GAME_TYPE::CRICKET_STCRICKET);
  return legs;
}

void MatchSeries::StartOnPartyPath() {
  GlobalValues& series = GlobalData::Get();
  const bool isQuickStart = series.IsQuickStart;
  series.ChoosePartyGame(series.GameType, series.PlayerType);
  if (isQuickStart) return SceneChanger::ToQuickStart();
  series.IMatchGameScoresWinnerList.isEmpty() ? SceneChanger::ToGameSetting() : SceneChanger::ToPlayerPlay();
}

void MatchSeries::StartPartyFinal(GAME_TYPE game) {
  GlobalValues& series = GlobalData::Get();
  series.GameType = series.IMatchGameTypeList.last() = game;
  series.IMatchGameMode = GlobalData::I_Match_Game_Mode::MatchGameModeFinalGame;
  StartOnPartyPath();
}

QVariantList MatchSeries::Shown(const Legs& legs) {
  QVariantList shown;
  for (const GAME_TYPE leg : legs) {
    const auto row = std::ranges::find(GameChoices::games, leg, &GameChoices::Game::type);
    shown << QVariantMap{{"name", leg == empty ? QString() : GameTypeHelper::GetGameNameByGameType(leg)},
                         {"variant", QString(row == std::end(GameChoices::games) ? "" : row->variant)},
                         {"isOpen", leg == GAME_TYPE::MATCH_OPTION}};
  }
  return shown;
}
