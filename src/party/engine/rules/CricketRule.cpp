/*
 * Turns each dart into marks on its number, and into points once the thrower has closed it while
 * someone else has not. The record keeps marks and points apart, so that a dart can be undone
 * exactly and still be valued for awards.
 */
#include "party/engine/rules/CricketRule.h"
#include <algorithm>
#include "party/protocol/BlockHelper.h"

namespace Game {

using Data::BlockHelper;

constexpr int roundLimit = 20;
constexpr int marksToClose = 3;

bool CricketRule::Player::HasClosedAll() const {
  for (const int number : cricketNumbers)
    if (marks[number] < marksToClose) return false;
  return true;
}

CricketRule::CricketRule(const Contestants& party)
    : TurnRule(party, roundLimit, &Award::CricketDetermine), players(party.size()) {}

void CricketRule::SetOrder(const QList<QUuid>& ids) {
  // The order is set before the event, so a listener that asks for it gets the new one.
  TurnRule::SetOrder(ids);
  ChangeOrderEvent.Raise(ids);
}

void CricketRule::Throw(LOCATION location) {
  Data::Record dart = NewRecord(location);
  const int number = BlockHelper::ToGroup(location);
  if (std::ranges::count(cricketNumbers, number)) Mark(dart, number);
  // Marks that close a number bring no points, but count for awards.
  AddRecordEvent.Raise(Keep(dart, dart.Score + number * dart.ValidMark));
}

void CricketRule::Mark(Data::Record& dart, int number) {
  Player& thrower = players[Seat()];
  dart.HitMark = BlockHelper::ToCricketMark(dart.Location);
  // With two marks on 20, a triple has one valid mark and brings the total to 5; the other two
  // score 40 if the number is open. Beyond three marks the difference is negative, and the clamp
  // makes it 0.
  dart.ValidMark = std::clamp(marksToClose - thrower.marks[number], 0, dart.HitMark);
  dart.TotalMark = thrower.marks[number] += dart.HitMark;
  if (dart.TotalMark < marksToClose) return;

  // The thrower's new marks are already in, so the dart that seals a number scores nothing. Alone,
  // he seals each number by closing it.
  const bool isSealed = std::ranges::all_of(players, [&](const Player& player) { return player.marks[number] >= marksToClose; });
  dart.Status = isSealed ? Data::CRICKET_SLOT_STATUS::SEAL : Data::CRICKET_SLOT_STATUS::OPEN;
  dart.Score = isSealed ? 0 : number * (dart.HitMark - dart.ValidMark);
  thrower.points += dart.Score;
}

void CricketRule::TakeBack(const Data::Record& dart) {
  players[Seat()].marks[BlockHelper::ToGroup(dart.Location)] -= dart.HitMark;
  players[Seat()].points -= dart.Score;
  RemoveRecordEvent.Raise();
}

bool CricketRule::IsDecided() const {
  // The lead must be strict; on equal points the game goes on.
  const auto beats = [this](int seat, int other) { return ScoreOf(seat) > ScoreOf(other) && players[seat].HasClosedAll(); };
  return (Seats() == 2 && (beats(0, 1) || beats(1, 0))) || std::ranges::all_of(players, &Player::HasClosedAll);
}

}  // namespace Game
