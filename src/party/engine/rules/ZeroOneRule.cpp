/*
 * Runs an 01 game on top of the turn handling in TurnRule. Throw lets the seat's player judge the
 * dart and records it; a crash goes on to Bust, which replaces the whole turn by misses but
 * remembers what was thrown. TakeBackThrown uses that memory to restore the turn.
 */
#include "party/engine/rules/ZeroOneRule.h"
#include <algorithm>

namespace Game {

constexpr int roundLimit = 20;

ZeroOneRule::ZeroOneRule(const Contestants& party) : TurnRule(party, roundLimit, &Award::ZeroOneDetermine) {
  for (const auto& member : members)
    players.push_back(std::make_shared<ZeroOnePlayer>(*member, bull, GameTypeExtends::ZeroOneScore(gameType)));
}

void ZeroOneRule::Throw(LOCATION location) {
  Data::Record dart = NewRecord(location);
  const ZeroOnePlayer::Result result = players[Seat()]->Hit(location);
  dart.Score = result.Score;
  dart.Crash = result.Hit == Data::HIT_RESULT::CRASH;
  if (HasFinished(Seat())) finishers.push_back(Seat());
  AddZeroOneRecordEvent.Raise(Keep(dart, dart.Score));
  // The dart is kept first, because Bust collects the turn's locations and TakeBackThrown expects
  // the dart that bust as the last of them.
  if (dart.Crash) Bust();
}

// Whichever dart it was, the turn ends as three misses.
void ZeroOneRule::Bust() {
  bustDarts.clear();
  for (const Data::Record& dart : Turn()) bustDarts.push_back(dart.Location);
  while (!Turn().empty()) TakeBackNewest();
  while (Turn().size() < dartsInTurn) {
    Data::Record miss = NewRecord(LOCATION::MISS);
    miss.Crash = true;
    players[Seat()]->HitCrash();
    AddZeroOneRecordEvent.Raise(Keep(miss, 0));
  }
  CrashDartsEvent.Raise();
}

// Nobody has thrown the misses of a bust: the dart that bust goes with them, and those before it count again.
void ZeroOneRule::TakeBackThrown() {
  if (!Turn().back().Crash) return TakeBackNewest();
  while (!Turn().empty()) TakeBackNewest();
  bustDarts.pop_back();
  // From 32, a 16 and a 20 bust: the 20 is dropped and the 16 thrown again, which leaves 16. The
  // list is moved out first, as Throw can reach Bust, which rewrites it.
  for (const LOCATION location : std::exchange(bustDarts, {})) Throw(location);
}

void ZeroOneRule::TakeBack(const Data::Record&) {
  std::erase(finishers, Seat());
  players[Seat()]->Back();
  RemoveZeroOneRecordEvent.Raise();
}

void ZeroOneRule::OnHit() {
  if (!Turn().back().Crash) Suggest();
}

void ZeroOneRule::Suggest() { SuggesteDartEvent.Raise(Checkout(ScoreOf(Seat()), int(Turn().size()))); }

QList<Data::Rank> ZeroOneRule::GetWinner() const {
  std::vector<int> seats = finishers;
  std::ranges::copy_if(ThrowOrder(), std::back_inserter(seats), [this](int seat) { return !HasFinished(seat); });
  // Finishers are all at 0, so a stable sort leaves them in the order they finished; equal scores
  // behind them stay in throwing order.
  std::ranges::stable_sort(seats, {}, [this](int seat) { return ScoreOf(seat); });
  return Placings(seats);
}

}  // namespace Game
