#include "game/setup/match/MatchSeries.h"
#include "game/framework/GameMGR.h"
#include "game/setup/choice/GameChoices.h"
#include "shell/GlobalData.h"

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
