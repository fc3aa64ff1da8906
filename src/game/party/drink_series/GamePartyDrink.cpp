/*
 * Runs a series of games from the draw to the final ranking and books the cups after each one.
 * Start draws the games, listens to the signals of GameMGR and loads the scene between games; from
 * there ToNextGame starts a game, and its ranking signal leads through GiveCups back to that scene
 * or on to the final ranking. Beers and RoundIndex carry the series from game to game, while the
 * records belong to the game just played. KeepSeries works out the final result once in advance
 * and puts everything back, so that the real end can book it again.
 */
#include "game/party/drink_series/GamePartyDrink.h"
#include <QScopedValueRollback>
#include "engine/Random.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/RoomLink.h"
#include "game/framework/records/GameRecordMGR.h"
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChangeCore.h"
#include "shell/SceneChanger.h"

namespace {

using enum GAME_TYPE;

const GameRow::SeriesPart& PartOf(GAME_TYPE type) { return GameTable::Of(type).special.series; }

GameMGR& Manager() { return *GameMGR::Inst(); }
CreateGameParam& Param() { return Manager().getGameParam(); }

QString AverageOf(const GameRecord& record) {
  return record.isShowMPR ? QString::asprintf("MPR %.2f", record.MPR()) : QString::asprintf("PPD %.2f", record.PPD());
}

}  // namespace

Drink::Types GamePartyDrink::TotalGameType() {
  QMap<int, GAME_TYPE> candidates;
  // The map sorts by series number, so the list comes out in that order whatever the order of the
  // table. Rows with number 0 don't belong to a series, and of two rows with the same number the
  // later one would win.
  for (const GameRow& game : GameTable::Rows())
    if (game.special.series.number) candidates[game.special.series.number] = game.type;
  return candidates.values();
}

int GamePartyDrink::GetGameRoundByGameType(GAME_TYPE type) { return PartOf(type).rounds; }
GAME_TYPE GamePartyDrink::GameOf(int number) const { return Param().GetGameType(number); }

// What doesn't make a whole beer is forgiven.
void GamePartyDrink::Beer::HandleCupToBeer() {
  // The exchange empties CupNum, so the remainder of the division is lost. If a beer were 6 cups,
  // 7 cups would become one beer and 0 cups, while 5 would stay 5 cups.
  if (CupNum >= Drink::cupsPerBeer) Number += std::exchange(CupNum, 0) / Drink::cupsPerBeer;
}

Drink::Cups GamePartyDrink::CupsBySide() const {
  Drink::Cups cups{};
  for (int side = 0; side < Manager().SideCount(); ++side) {
    // A side is read off its first thrower alone. A player without an entry yet gives an empty
    // Beer, and value() doesn't insert one, so before the first game all sides stand at 0.
    const Beer beer = Beers.value(Manager().getOrderPlayer(Manager().ThrowerOf(side, 0))->uid());
    cups[side] = Drink::cupsPerBeer * beer.Number + beer.CupNum;
  }
  return cups;
}

// ---- From game to game.

void GamePartyDrink::Start() {
  GameMGR& manager = Manager();
  if (!manager.isStartGame()) return;  // it was left while its scene was loading
  Param().isDrinkGame = true;
  // Kept so that ResetRules can put it back before each game and at the end.
  singleBull = GlobalGameSetting::Get().singleBull;
  HandleRandomGameType();
  connect(&manager, &GameMGR::HandleWhenAssignGame, this, &GamePartyDrink::OnSetCurGameHandle);
  connect(&manager, &GameMGR::HandleOnRankingForDrink, this, &GamePartyDrink::OnRankingForDrink);
  connect(&manager, &GameMGR::HandleResultKeptForDrink, this, &GamePartyDrink::KeepSeries);
  connect(&manager, &GameMGR::HandleExitGame, this, &GamePartyDrink::ToExitGame);
  // With this object as the context, ToExitGame can cut off the lambda as well, and games outside
  // the series keep their own limit and rules text.
  connect(&GameEvents::Get(), &GameEvents::Started, this, [] {  // after the game has set its own
    const GameRow::SeriesPart& part = PartOf(Manager().curGameType());
    Manager().GetCurGame()->CustomMaxRounds = part.rounds;
    Manager().GetCurGame()->rulesText = part.rulesText;
  });
  SceneChanger::Inst()->gameHost = scene;
  ToLoadDrinkResult();
}

void GamePartyDrink::HandleRandomGameType() {
  QList<int> pool;
  for (const GAME_TYPE type : TotalGameType()) pool << int(type);
  // The series itself takes the first place in the list, so the drawn games follow from the second
  // on. That is why the loop still draws while the number equals gameCount.
  Param().gameTypes = {PARTY_DRINK};
  while (Param().GameNumber() <= Drink::gameCount) Param().AddGameType(GAME_TYPE(Random::TakeFrom(pool, Drink::givenGames)));
}

void GamePartyDrink::ToLoadDrinkResult() { SceneChangeCore::Load({"Game/DrinkBetween"}, {SceneNames::System, scene}, true); }

// What is chosen in the menu of one game is not meant for the others.
void GamePartyDrink::ResetRules() {
  // This runs before each game and once more at the end, so the global bull setting is left as the
  // series found it.
  Param().gameDifficulty = Difficulty::NONE;
  GlobalGameSetting::Get().singleBull = singleBull;
  for (const auto& player : Manager().OrderPlayers()) player->setting() = {};
}

void GamePartyDrink::ToNextGame() {
  ResetRules();
  // Raised before the game starts, because GiveCups takes the stake from it. The first game is
  // therefore number 1, and 0 means that none has been played.
  ++RoundIndex;
  Manager().DoNextGame();
  Manager().OnStartGame();
}

void GamePartyDrink::OnSetCurGameHandle() {
  GameScreenState& screen = *Manager().GetCurGame()->Screen();
  screen.seriesGame = LocalizationHelper::GameName(Manager().curGameType());
  // These are the cups from before this game, as GiveCups books its own only when it is over.
  screen.drinkSides = Drink::Sides(CupsBySide());
}

void GamePartyDrink::OnRankingForDrink() {
  // A game that was left gives nobody any cups; the series goes straight to a ranking marked as
  // unfinished.
  if (Param().isExitDrinkGame) return OnRanking(false);
  GiveCups();
  RoundIndex < Drink::gameCount ? ToLoadDrinkResult() : OnRanking(true);
}

void GamePartyDrink::GiveCups() {
  const GameMGR& manager = Manager();
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  const int stake = Drink::GetCupNumByRound(RoundIndex);
  const auto isSpared = [&](int index) { return manager.RecordOf(index)->place == 0; };
  // This only chooses the word shown in the rows. Who takes cups is settled by the place alone.
  const bool isDraw = records.FirstPlayers().size() == manager.GetGamePlayerCount() && records.IsDrawn();
  // Of two with the same score only one drinks: then the averages count.
  const auto isDecidedByAverage = [&](int index) {
    // A player never matches himself here, since his own two answers are equal. Two at 40 points
    // of whom one is spared both show their average; two at 40 who are both spared show none.
    return std::ranges::any_of(std::views::iota(0, manager.GetGamePlayerCount()), [&](int other) {
      return manager.RecordOf(other)->CurScore == manager.RecordOf(index)->CurScore && isSpared(other) != isSpared(index);
    });
  };
  // It has to be taken before any cups are booked: these are the rows' figures from before the
  // game, and "after" is read afresh below.
  lastResult = Drink::Sides(CupsBySide());

  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) {
    Beer& beer = Beers[manager.getOrderPlayer(index)->uid()];
    if (!isSpared(index)) beer.CupNum += stake;
    beer.HandleCupToBeer();
  }
  for (int side = 0; side < manager.SideCount(); ++side) {
    const int first = manager.ThrowerOf(side, 0);
    // toMap() gives a copy, so the row must be written back at the end of the loop.
    QVariantMap row = lastResult[side].toMap();
    row["score"] = QString::number(manager.RecordOf(first)->CurScore);
    if (isDecidedByAverage(first)) row["average"] = AverageOf(*manager.RecordOf(first));
    row["rank"] = isDraw ? "draw" : isSpared(first) ? "spared" : "drinks";
    row["place"] = manager.RecordOf(first)->place + 1;
    // This is the stake and not the difference between the two totals, which can be smaller when
    // cups are forgiven. If a beer were 6 cups, 4 cups and a stake of 3 would end as one beer, so
    // "after" would say 6 and not 7.
    row["change"] = isSpared(first) ? 0 : stake;
    row["after"] = CupsBySide()[side];
    lastResult[side] = row;
  }
}

// ---- The end.

void GamePartyDrink::Leave() {
  Manager().MarkAsLeft();
  OnRanking(false);
  Manager().DismissRobots();
}

// The last game decides the series. Its film may be long, and the app may not live to the ranking.
void GamePartyDrink::KeepSeries() {
  if (RoundIndex < Drink::gameCount || Param().isExitDrinkGame || Manager().isAbortGame()) return;
  // OnRankingForDrink calls GiveCups again when the film is over. Without these rollbacks the last
  // stake would be booked twice.
  const QScopedValueRollback beers(Beers);
  const QScopedValueRollback result(lastResult);
  const QScopedValueRollback types(Param().gameTypes, {PARTY_DRINK});
  GiveCups();
  // RankSeries empties the records, while the last game's are needed again for the real GiveCups,
  // so it works apart from them.
  GameRecordMGR::Inst()->Apart([this] {
    RankSeries(true);
    RoomLink::Get().SeriesDecided();
  });
}

// With records of its own: those of the last game hold its scores and awards, and before the first there are none.
void GamePartyDrink::RankSeries(bool isFinished) {
  GameRecordMGR& records = *GameRecordMGR::Inst();
  records.ResetGameRecord();
  for (const auto& player : Manager().OrderPlayers()) {
    const auto record = std::make_shared<GameRecord>(PARTY_DRINK);
    record->gameName = Param().NameOf(PARTY_DRINK);
    record->rankingView = "Game/DrinkRanking";
    record->AddRound({});
    records.AddGameRecord(player->uid(), record);
  }
  Drink::RankByCups(CupsBySide());
  records.game_finished = isFinished;
}

void GamePartyDrink::OnRanking(bool isFinished) {
  // This goes first, so that the ranking is made with the series as the only game type, just as in
  // KeepSeries. It leaves Beers alone, so the cups can still be counted.
  ToExitGame();
  RankSeries(isFinished);
  Manager().HandOverResult();
  Manager().MarkAsOver();
  SceneChanger::ToRanking();
}

// The parameters are again those that it began with, so playing again is a new series.
void GamePartyDrink::ToExitGame() {
  GameMGR& manager = Manager();
  // It tells the destructor that the host scene has already been given back.
  hasEnded = true;
  manager.disconnect(this);
  GameEvents::Get().disconnect(this);
  SceneChanger::Inst()->gameHost = SceneNames::GameHost;
  ResetRules();
  Param().gameTypes = {PARTY_DRINK};
  Param().isDrinkGame = Param().isExitDrinkGame = false;
  manager.ReturnToFirstGame();
}

GamePartyDrink::~GamePartyDrink() {
  // For a series that is destroyed before its end, or the host would still name this scene. After
  // a proper end it must not be touched again, and when the app closes the SceneChanger may
  // already be gone.
  if (!hasEnded && SceneChanger::Inst()) SceneChanger::Inst()->gameHost = SceneNames::GameHost;
}
