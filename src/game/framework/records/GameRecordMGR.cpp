/*
 * Keeps the records of the game in play, ranks them and counts the legs of a match. Records are
 * added first, SetRanking then writes places and draws into them, and a ranking can be kept as a
 * leg. The lists hold shared pointers, so a record that stands in several of them shows the same
 * changes in each.
 */
#include "game/framework/records/GameRecordMGR.h"
#include <QScopedValueRollback>
#include "game/framework/GameMGR.h"

void GameRecordMGR::ResetGameRecord() {
  records.clear();
  rankingRecords.clear();
}

bool GameRecordMGR::AddGameRecord(qint64 uid, RecordPtr record) {
  game_finished = false;
  if (GetGameRecord(uid)) return false;
  record->uid = uid;
  records.push_back(std::move(record));
  return true;
}

GameRecord* GameRecordMGR::GetGameRecord(qint64 uid) const {
  auto found = std::ranges::find(records, uid, &GameRecord::uid);
  return found == records.end() ? nullptr : found->get();
}

Records GameRecordMGR::GetGameRecordsByIndex() const {
  Records ordered;
  for (const auto& player : GameMGR::Inst()->OrderPlayers())
    if (auto found = std::ranges::find(records, player->uid(), &GameRecord::uid); found != records.end())
      ordered.push_back(*found);
  return ordered;
}

void GameRecordMGR::SetRanking(Records ranked, const Order& isBetter) {
  const GameMGR& manager = *GameMGR::Inst();
  const auto sideOf = [&](const RecordPtr& record) { return manager.SideOf(manager.getPlayerIndexByUid(record->uid)); };
  QList<int> sides;
  for (size_t index = 0; index < ranked.size(); ++index) {
    GameRecord& record = *ranked[index];
    const int side = sideOf(ranked[index]);
    const GameRecord* before = index > 0 ? ranked[index - 1].get() : nullptr;
    const bool isPartner = sides.contains(side);
    // A place is the number of sides already ranked: with A and B level and C behind, they get 0,
    // 0 and 2. A partner takes the place of the record just before his, so partners must stand
    // next to each other in `ranked`.
    record.place = before && (isPartner || !isBetter(*before, record)) ? before->place : int(sides.size());
    if (!isPartner) sides << side;
  }
  const auto sharesFirstPlace = [&](const RecordPtr& record) {
    return record->place == 0 && std::ranges::any_of(ranked, [&](const RecordPtr& other) {
             return other->place == 0 && sideOf(other) != sideOf(record);
           });
  };
  // A second pass, because a draw is known only when the places are all given.
  for (const RecordPtr& record : ranked) {
    record->IsDraw = sharesFirstPlace(record);
    if (manager.is2v2() && !record->own) record->own = manager.ThrownBy(manager.getPlayerIndexByUid(record->uid));
  }
  rankingRecords = std::move(ranked);
}

void GameRecordMGR::TakeRankingBack(int keptLegs) {
  // SetRanking fills `own` only where it is empty, so an old one would be kept at the next
  // ranking.
  for (const RecordPtr& record : rankingRecords) record->own.reset();
  rankingRecords.clear();
  multiGamesRecords.resize(keptLegs);
  game_finished = false;
}

void GameRecordMGR::Apart(const std::function<void()>& rank) {
  // The lists are put back, not what their records hold: a change inside a listed record stays.
  // The kept legs aren't covered either.
  const QScopedValueRollback ofGame(records), ranking(rankingRecords);
  const QScopedValueRollback isFinished(game_finished);
  rank();
}

bool GameRecordMGR::IsDrawn() const { return !rankingRecords.empty() && rankingRecords.front()->IsDraw; }

QList<int> GameRecordMGR::FirstPlayers() const {
  QList<int> players;
  for (const RecordPtr& record : rankingRecords)
    if (record->place == 0) players << GameMGR::Inst()->getPlayerIndexByUid(record->uid);
  std::ranges::sort(players);
  return players;
}

const Records* GameRecordMGR::GetRankingListOfMultiGames(int gameIndex) const {
  return gameIndex >= 0 && gameIndex < int(multiGamesRecords.size()) ? &multiGamesRecords[gameIndex] : nullptr;
}

int GameRecordMGR::WinningSideOf(int leg) const {
  const Records* ranking = GetRankingListOfMultiGames(leg);
  if (!ranking || ranking->empty()) return -1;
  const int winner = GameMGR::Inst()->getPlayerIndexByUid(ranking->front()->uid);
  // With four records the throwing places 0 and 1 are side 0, with two records only place 0 is.
  return winner >= 0 && winner < int(ranking->size()) / 2 ? 0 : 1;
}

std::array<int, 2> GameRecordMGR::GetVSofMatchGame() const {
  std::array<int, 2> won = {};
  for (int leg = 0; leg < KeptLegs(); ++leg)
    if (const int side = WinningSideOf(leg); side >= 0) ++won[side];
  return won;
}

bool GameRecordMGR::isGameOverOfMatchGame() const {
  // Of 5 legs (5 + 1) / 2 = 3 decide the match, of 3 legs 2 do.
  return std::ranges::max(GetVSofMatchGame()) >= (GameMGR::Inst()->getGameParam().GameNumber() + 1) / 2;
}
