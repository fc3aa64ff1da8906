/*
 * Scores darts on the bull and counts those off it, since one such dart decides the game. The
 * points of a hit are stored in its record, and taking the dart back hands them in again to undo
 * both counters.
 */
#include "party/engine/rules/BullHunterRule.h"
#include <algorithm>
#include "party/protocol/BlockHelper.h"

namespace Game {

constexpr int roundLimit = 20;

int BullHunterPlayer::BullHunterHit(LOCATION location) {
  const int points = Data::BlockHelper::ToGroup(location) == 25 ? Data::BlockHelper::ToScore(location, bull) : 0;
  // A count and not a flag: after two darts off the bull, taking one back still leaves him knocked
  // out.
  if (points == 0) ++knockouts;
  ScoreEvent.Raise(score += points);
  return points;
}

void BullHunterPlayer::BullHunterBack(int points) {
  if (points == 0) --knockouts;
  ScoreEvent.Raise(score -= points);
}

BullHunterRule::BullHunterRule(const Contestants& party) : TurnRule(party, roundLimit, &Award::BullHunterDetermine) {
  for (const auto& member : members) players.push_back(std::make_shared<BullHunterPlayer>(*member, bull));
}

void BullHunterRule::Throw(LOCATION location) {
  Data::Record dart = NewRecord(location);
  dart.Score = players[Seat()]->BullHunterHit(location);
  AddBullHunterRecordEvent.Raise(Keep(dart, dart.Score));
}

void BullHunterRule::TakeBack(const Data::Record& dart) {
  players[Seat()]->BullHunterBack(dart.Score);
  RemoveBullHunterRecordEvent.Raise();
}

bool BullHunterRule::IsDecided() const {
  // The round is played out first, so that each player has had the same number of turns.
  return Seats() > 1 && IsBetweenRounds() && std::ranges::any_of(players, &BullHunterPlayer::FinishGame);
}

}  // namespace Game
