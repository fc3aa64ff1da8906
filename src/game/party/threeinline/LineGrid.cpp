/*
 * Builds the rows, columns and diagonals of a square grid and finds those a side owns or neither
 * can finish.
 */
#include "game/party/threeinline/LineGrid.h"
#include <cmath>

static QList<LineGrid::Line> AllLines(qsizetype cells) {
  const int width = qRound(std::sqrt(cells));
  QList<LineGrid::Line> lines;
  auto add = [&](int first, int step) {
    lines.emplace_back();
    for (int place = 0; place < width; ++place) lines.back() << first + place * step;
  };
  // With a width of 3, index 1 gives the row 3, 4, 5 and the column 1, 4, 7.
  for (int index = 0; index < width; ++index) {
    add(index * width, 1);
    add(index, width);
  }
  add(0, width + 1);
  // The diagonals are 0, 4, 8 and 2, 4, 6 at that width.
  add(width - 1, width - 1);
  return lines;
}

LineGrid::LineGrid(const QList<int>& drawn) : numbers(drawn) { marks.fill(QList<int>(drawn.size(), 0)); }

QList<LineGrid::Line> LineGrid::LinesOf(int side) const {
  QList<Line> lines = AllLines(numbers.size());
  lines.removeIf([&](const Line& line) { return !std::ranges::all_of(line, [&](int cell) { return Owns(side, cell); }); });
  return lines;
}

bool LineGrid::IsDecided() const {
  auto isBlocked = [this](const Line& line) {
    return std::ranges::any_of(line, [this](int cell) { return Owns(0, cell); }) &&
           std::ranges::any_of(line, [this](int cell) { return Owns(1, cell); });
  };
  // Play also ends without a line once both sides own a cell in every one, even if other cells are
  // still open.
  return !LinesOf(0).isEmpty() || !LinesOf(1).isEmpty() || std::ranges::all_of(AllLines(numbers.size()), isBlocked);
}
