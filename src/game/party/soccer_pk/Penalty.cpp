/*
 * Draws a penalty from the arrow's angle and reads from a round's darts how it stands. Only the
 * penalty on the first dart and isShot on the last are stored; sum, goal and end are worked out at
 * each call, so they follow the darts when these change.
 */
#include "game/party/soccer_pk/Penalty.h"
#include "engine/Random.h"

namespace {

constexpr int darts = 3;
constexpr int rowCount = 15;
constexpr std::pair<int, int> easyRanges[rowCount] = {{10, 30}, {12, 32}, {14, 44}, {16, 36}, {17, 38},
                                                      {20, 40}, {22, 42}, {24, 44}, {26, 46}, {28, 48},
                                                      {30, 60}, {32, 62}, {34, 64}, {36, 66}, {38, 68}};
constexpr std::pair<int, int> hardRanges[rowCount] = {{50, 70}, {52, 72}, {54, 74}, {55, 75}, {56, 76},
                                                      {57, 77}, {58, 78}, {59, 79}, {60, 80}, {62, 82},
                                                      {63, 83}, {64, 84}, {66, 86}, {68, 88}, {70, 90}};

const PenaltyDart& AsDart(const HitPtr& hit) { return static_cast<const PenaltyDart&>(*hit); }

}  // namespace

Penalty Penalty::At(double angle) {
  // Both easy bands lie inside the middle, so a shot to the left or right has a hard range. At 60
  // degrees, row 3 gives 16 to 36.
  const bool isEasy = (angle >= 50 && angle < 70) || (angle >= 110 && angle < 130);
  const int row = std::clamp(Random::Below(rowCount, "row"), 0, rowCount - 1);
  const auto [least, most] = (isEasy ? easyRanges : hardRanges)[row];
  return {angle < 40 ? Right : angle > 140 ? Left : Middle, least, most};
}

// The pointer leads into the first dart and is good only as long as that dart keeps its penalty.
const Penalty* Penalty::Of(const RoundData& round) {
  if (round.VaildHitDatas.empty()) return nullptr;
  const std::optional<Penalty>& penalty = AsDart(round.VaildHitDatas.front()).penalty;
  return penalty ? &*penalty : nullptr;
}

int Penalty::Sum(const RoundData& round) {
  return round.VaildHitDatas.empty() ? 0 : round.GetRoundScore() - round.VaildHitDatas.front()->score;
}

bool Penalty::IsInRange(const RoundData& round) {
  const Penalty* penalty = Of(round);
  // Both ends of the range score. Whether more darts may follow is left to IsDecided.
  return penalty && Sum(round) >= penalty->least && Sum(round) <= penalty->most;
}

// A sum can be too high before the last dart.
bool Penalty::IsDecided(const RoundData& round) {
  const Penalty* penalty = Of(round);
  // Darts of 20 and 36 in a range of 10 to 30 end the round after two, as a third can't lower the
  // sum.
  return round.VaildHitCount() >= darts || (penalty && Sum(round) > penalty->most);
}

bool Penalty::IsTaken(const RoundData& round) {
  // The mark sits on the last dart, so it goes when that dart is taken away.
  return !round.VaildHitDatas.empty() && AsDart(round.VaildHitDatas.back()).isShot;
}

QList<bool> Penalty::AllOf(const GameRecord& record) {
  QList<bool> goals;
  for (const RoundData& round : record.roundDatas)
    if (IsDecided(round)) goals << IsInRange(round);
  return goals;
}
