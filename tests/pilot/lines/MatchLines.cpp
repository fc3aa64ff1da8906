#include <QJsonArray>
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/setup/match/MatchSeries.h"
#include "pilot/GameSetting.h"
#include "shell/GameTypeList.h"

namespace {

// legs=ZEROONE_301,CRICKET_STCRICKET are the games before the open leg of a MATCH_FRIENDLY, or its only one.
const GameSetting legs("legs", [](const GameSetting::Values& values) {
  if (!GameMGR::Inst()->getGameParam().isMatchGame) Pilot::Fail("only a match has legs");
  MatchSeries::Legs games;
  for (const QString& name : values) {
    games << GameTypeExtends::FromName(name).value_or(GAME_TYPE::UNKNOW);
    if (!CreateGameParam::IsLegGame(games.last())) Pilot::Fail("a leg can't be " + name);
  }
  if (games.size() > 1) games << GAME_TYPE::MATCH_OPTION;
  if (games.size() % 2 == 0) Pilot::Fail("a match has an odd number of legs, the open one included");
  AppMode::Inst()->isQuickStart = false;
  MatchSeries::SetLegs(games);
  MatchSeries::TakeNextGame();
});

QString WinnerOf(int leg) {
  const Records* ranking = GameRecordMGR::Inst()->GetRankingListOfMultiGames(leg);
  const GamePlayer* winner = ranking && !ranking->empty() ? GameMGR::Inst()->getOrderPlayerByUID(ranking->front()->uid) : nullptr;
  return winner ? winner->name() : QString();
}

const PilotState state([](QJsonObject& json) {
  if (!GameMGR::Inst() || !GameMGR::Inst()->getGameParam().isMatchGame) return;
  QJsonArray all;
  for (const GAME_TYPE game : GameMGR::Inst()->getGameParam().gameTypes)
    all << QJsonObject{{"game", GameTypeExtends::Name(game)}, {"winner", WinnerOf(int(all.size()))}};
  json["legs"] = all;
});

}  // namespace
