/*
 * Drives the turn: a dart goes from Hit through the rule's Throw, which takes its record from
 * NewRecord and stores it with Keep. The count of darts gives the round, and the position in the
 * throw order gives the thrower. Going back is limited to the current turn, and a change starts
 * the next one.
 */
#include "party/engine/rules/TurnRule.h"
#include <algorithm>
#include <numeric>
#include "game/suggest/EndedSuggester.h"
#include "party/protocol/BlockHelper.h"
#include "remoting/objects/Ghost.h"

namespace Game {

// The party must not be empty, because its first member's setting gives game type and bull for
// all. They are read from members, since party has been moved from.
TurnRule::TurnRule(Contestants party, int rounds, Determine pick)
    : members(std::move(party)),
      gameType(members.front()->Setting().GameType),
      bull(members.front()->Setting().Bull),
      id(Remoting::NewId()),
      maxRounds(rounds),
      determine(pick),
      order(PartyOrder()) {}

QList<QUuid> TurnRule::PlayerIds() const {
  QList<QUuid> ids;
  for (const int seat : order) ids.append(members[seat]->Id());
  return ids;
}

QList<QUuid> TurnRule::CurrentPlayersIds() const {
  QList<QUuid> ids;
  for (int seat = 0; seat < Seats(); ++seat)
    if (!HasFinished(seat)) ids.append(members[seat]->Id());
  return ids;
}

Data::ACTIVER_STATUS TurnRule::ActiverStatus() const {
  return turn.size() == dartsInTurn || ThrowsNoMore(Seat()) ? Data::ACTIVER_STATUS::CHANGING : Data::ACTIVER_STATUS::SHOTTING;
}

Remoting::Value<std::optional<Data::Profile>> TurnRule::GetProfile(const QUuid& player) {
  const auto found = std::ranges::find(members, player, &IContestant::Id);
  return found == members.end() ? std::nullopt : std::optional((*found)->Profile());
}

void TurnRule::SetOrder(const QList<QUuid>& ids) {
  // Each member's id should be in the list: one that is absent has index -1 and would come first.
  std::ranges::sort(order, {}, [&](int seat) { return ids.indexOf(members[seat]->Id()); });
}

void TurnRule::Hit(LOCATION location) {
  if (!Data::BlockHelper::IsDart(location)) return;
  if (!IsShotting()) return Refuse("Activer not is shot.");
  isHaveScore = true;
  Throw(location);
  OnHit();
}

void TurnRule::GiveUp() {
  while (IsShotting()) Hit(LOCATION::MISS);
}

void TurnRule::Back() {
  if (turn.empty()) return;
  isHaveScore = bounceOutLocker = false;
  TakeBackThrown();
  Suggest();
}

// The dart that fell out becomes a miss. If the board hadn't noticed it, the miss is a dart of its own.
void TurnRule::BounceOut() {
  if (bounceOutLocker) return;
  const bool isFull = turn.size() == dartsInTurn;
  // If the second dart was reported, it is replaced and the turn stays at two. A further
  // bounce-out without a new hit adds a miss as the third.
  if (isFull || isHaveScore) Back();
  if (!IsShotting()) return;
  Throw(LOCATION::MISS);
  // Locks after the last dart of a full turn was replaced, or repeated calls would replace that
  // miss again and again. Back and Change unlock.
  bounceOutLocker = turn.size() == dartsInTurn && isFull;  // a bust that fell out leaves darts to throw
  Suggest();
}

void TurnRule::Change() {
  if (IsShotting()) return Refuse("Activer status is shot in change.");
  isHaveScore = bounceOutLocker = false;
  PassOn();
  // Skips those who throw no more, at most once round, so it ends even if that is true of
  // everyone.
  for (int passed = 1; passed < Seats() && ThrowsNoMore(Seat()); ++passed) PassOn();
  Suggest();
  ChangeEvent.Raise(Activists(), members[Seat()]->Profile());
}

void TurnRule::PassOn() {
  // Unthrown darts count as well, or the rounds would drift: a turn that ended after one dart adds
  // 2, and a skipped seat adds 3.
  dartsStep += dartsInTurn - int(turn.size());
  turn.clear();
  position = (position + 1) % Seats();
}

Data::Record TurnRule::NewRecord(LOCATION location) {
  ++dartsStep;
  Data::Record dart(Activists());
  dart.Location = location;
  dart.Round = Round();
  return dart;
}

Data::Record TurnRule::Keep(Data::Record dart, int worthForAwards) {
  award.Push(dart.Id, dart.Location, worthForAwards);
  // This dart isn't in the turn yet, hence the + 1. Only the last dart of a turn can earn an
  // award, and not if it is a bust.
  if (turn.size() + 1 == dartsInTurn && !dart.Crash) dart.Award = (award.*determine)();
  return turn.emplace_back(dart);
}

void TurnRule::TakeBackNewest() {
  // Copied, because the pop destroys the original. The rule is called last and sees the turn
  // without this dart.
  const Data::Record dart = turn.back();
  turn.pop_back();
  award.Pop();
  --dartsStep;
  TakeBack(dart);
}

std::vector<int> TurnRule::PartyOrder() const {
  std::vector<int> seats(members.size());
  std::iota(seats.begin(), seats.end(), 0);
  return seats;
}

QList<Data::Rank> TurnRule::Placings(const std::vector<int>& seats) const {
  QList<Data::Rank> ranks;
  // Places run on without sharing: two equal scores at the top still become 1 and 2.
  for (const int seat : seats) ranks.append({members[seat]->Id(), int(ranks.size()) + 1});
  return ranks;
}

QList<Data::Rank> TurnRule::HighestFirst(std::vector<int> seats) const {
  std::ranges::stable_sort(seats, std::greater(), [this](int seat) { return ScoreOf(seat); });
  return Placings(seats);
}

QList<Data::Dart> TurnRule::Checkout(int score, int thrown) const {
  const EndedSuggester suggester = EndedSuggester::Create(score, members[Seat()]->OutType(), thrown, bull);
  QList<Data::Dart> darts;
  for (const EndedSuggester::Dart& dart : suggester.Darts()) darts.append({dart.Group, dart.Muit});
  return darts;
}

}  // namespace Game
