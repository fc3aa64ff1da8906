/*
 * Turns the cups of each side into rows for the screen and into the final ranking of the players.
 * Both go through GameMGR to find a player's side, so mates show and score the same cups. Cups has
 * room for four sides.
 */
#include "game/party/drink/DrinkSides.h"
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/party/drink/DrinkRules.h"

QVariantList Drink::Sides(const Cups& cups) {
  const GameMGR& manager = *GameMGR::Inst();
  QVariantList all;
  for (int side = 0; side < manager.SideCount(); ++side) {
    QVariantList players;
    for (int index = 0; index < manager.GetGamePlayerCount(); ++index)
      if (const GamePlayer& player = *manager.getOrderPlayer(index); manager.SideOf(index) == side)
        players << QVariantMap{{"name", player.name()}, {"photo", player.photo()}};
    all << QVariantMap{{"players", players}, {"color", manager.ColorOf(manager.ThrowerOf(side, 0))}, {"cups", cups[side]}};
  }
  return all;
}

void Drink::RankByCups(const Cups& cups) {
  Records records = GameRecordMGR::Inst()->GetGameRecordsByIndex();
  for (int index = 0; const RecordPtr& record : records) {
    // Counting along is right only while the records are still in player order, so the scores are
    // given before the sort.
    const auto [beers, rest] = std::div(cups[GameMGR::Inst()->SideOf(index++)], cupsPerBeer);
    // At most 2 cups are left over, so the order holds: 7 cups are 2 beers and 1 cup, or 21.
    record->CurScore = 10 * beers + rest;
    record->details = {{"beers", beers}, {"cups", rest}};
  }
  std::ranges::stable_sort(records, {}, &GameRecord::CurScore);
  GameRecordMGR::Inst()->SetRanking(std::move(records),
                                    [](const GameRecord& a, const GameRecord& b) { return a.CurScore < b.CurScore; });
}
