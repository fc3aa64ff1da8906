#include "game/party/landmine/Minefield.h"
#include "ui/dartboard/BoardFace.h"

namespace {

constexpr int slices = Minefield::slices;

int SliceBeside(int slice, int step) { return (slice + step + slices) % slices; }

template <class Code>
void ForEachNeighbour(int cell, Code code) {
  const int ring = cell / slices;
  for (int other = std::max(0, ring - 1); other <= std::min(Minefield::rings - 1, ring + 1); ++other)
    for (int step = -1; step <= 1; ++step)
      if (other != ring || step != 0) code(other * slices + SliceBeside(cell % slices, step));
}

}  // namespace

int Minefield::CellOf(const KeyMap& segment) {
  static const QVariantList order = BoardFace::Order();
  if (segment.isBull()) return bull;
  return int(QLatin1String("ITOD").indexOf(segment.area) * slices + order.indexOf(segment.number));
}

void Minefield::Lay(int cell) {
  mines.set(cell);
  ForEachNeighbour(cell, [&](int neighbour) { ++counts[neighbour]; });
}

void Minefield::Step(int cell, int player) {
  owners[cell] = player;
  if (cell == bull || !IsEmpty(cell)) return;
  for (int step : {1, -1}) Spread(cell % slices, step, player);
}

// No flood fill: each number on the way opens the neighbours of all its empty cells, whether they touch the others or not.
// The way goes on while one of them has an empty neighbour in the next number, and once round the board at most.
void Minefield::Spread(int slice, int step, int player) {
  bool reachesOn = true;
  for (int walked = 0; reachesOn && walked < slices; ++walked) {
    const int next = SliceBeside(slice, step);
    reachesOn = false;
    for (int cell = slice; cell < bull; cell += slices) {
      if (!IsEmpty(cell)) continue;
      ForEachNeighbour(cell, [&](int neighbour) {
        owners[neighbour] = player;
        reachesOn |= neighbour % slices == next && IsEmpty(neighbour);
      });
    }
    slice = next;
  }
}

int Minefield::MinesLeft() const {
  int left = 0;
  for (int cell = 0; cell < bull; ++cell) left += mines[cell] && !IsOpen(cell);
  return left;
}

bool Minefield::IsCleared() const {
  for (int cell = 0; cell < bull; ++cell)
    if (!mines[cell] && !IsOpen(cell)) return false;
  return true;
}
