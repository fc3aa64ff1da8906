#pragma once
#include <QList>
#include <array>

// A square of the board's numbers, row by row, and the marks of two sides on them. Three marks make a cell a side's own.
struct LineGrid {
  using Line = QList<int>;  // of cells
  static constexpr int marksToOwn = 3;

  explicit LineGrid(const QList<int>& numbers = {});

  bool Owns(int side, int cell) const { return marks[side][cell] >= marksToOwn; }
  int RoomFor(int side, int cell) const { return Owns(1 - side, cell) ? 0 : marksToOwn - marks[side][cell]; }
  QList<Line> LinesOf(int side) const;  // those that it has finished
  bool IsDecided() const;               // a line is finished, or none can be any more

  QList<int> numbers;
  std::array<QList<int>, 2> marks;
};
