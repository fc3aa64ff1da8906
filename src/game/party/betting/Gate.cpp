/*
 * Builds gates by walking round the board's ring from the first post, either as wide as a drawn
 * lot says or as far as a thrown second post.
 */
#include "game/party/betting/Gate.h"

namespace {

constexpr int widestOrdinaryGate = 8;
constexpr int openRingLot = 20;
constexpr int bullLot = 21;
constexpr int singleBullLot = 22;  // beyond the lots that chance draws

const QList<int> ring = {1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9, 12, 5, 20};
const QList<int> ringWithBulls = ring + QList<int>{Gate::drawnDoubleBull, Gate::drawnSingleBull};

Gate Along(const QList<int>& lap, int firstPost, int width, bool clockwise) {
  // One extra lap keeps the index from going negative when the walk runs backwards.
  const qsizetype start = lap.indexOf(firstPost) + lap.size();
  auto after = [&](int steps) { return lap[(start + (clockwise ? steps : -steps)) % lap.size()]; };
  Gate gate{.posts = {firstPost, after(width + 1)}};
  for (int steps = 1; steps <= width; ++steps) gate.numbers << after(steps);
  return gate;
}

}  // namespace

Gate Gate::Drawn(int firstPost, int lot, bool clockwise) {
  if (lot == bullLot) return {Bull, {firstPost, drawnSingleBull}, {drawnDoubleBull}};
  if (lot == singleBullLot) return {SingleBull, {firstPost, drawnDoubleBull}, {drawnSingleBull}};
  // Lots 1 to 19 fold onto widths 1 to 8: lot 11 gives (11 - 1) % 8 + 1 = 3 numbers.
  if (lot != openRingLot) return Along(ring, firstPost, (lot - 1) % widestOrdinaryGate + 1, clockwise);
  Gate gate = Along(ringWithBulls, firstPost, int(ringWithBulls.size()) - 1, clockwise);
  gate.kind = OpenRing;
  return gate;
}

Gate Gate::Thrown(int firstPost, int secondPost) {
  if (firstPost == secondPost || IsBull(firstPost) || IsBull(secondPost)) return {.posts = {firstPost, secondPost}};
  const int lap = int(ring.size());
  const int steps = int(ring.indexOf(secondPost) - ring.indexOf(firstPost) + lap) % lap;
  // From 20 to 1 is 1 step, so the gate runs the other way with 18 numbers between. At 10 steps
  // both ways are equal, and it runs anticlockwise.
  const bool clockwise = steps == lap - 1 || (steps > 1 && steps < lap / 2);
  return Along(ring, firstPost, (clockwise ? steps : lap - steps) - 1, clockwise);
}
