#pragma once
#include <array>
#include <bitset>
#include <optional>
#include "board/input/KeyMap.h"

// The board as a minefield. Its cells are counted ring by ring from the inner singles outwards, each ring clockwise from
// the 20; the bull comes last, and neither holds a mine nor has neighbours.
class Minefield {
public:
  static constexpr int slices = 20;
  static constexpr int rings = 4;
  static constexpr int bull = rings * slices;
  static constexpr int cells = bull + 1;

  static int CellOf(const KeyMap& segment);

  void Lay(int cell);
  void Step(int cell, int player);  // on a covered cell

  bool IsMine(int cell) const { return mines[cell]; }
  bool IsOpen(int cell) const { return owners[cell].has_value(); }
  std::optional<qint8> OwnerOf(int cell) const { return owners[cell]; }
  int MinesAround(int cell) const { return counts[cell]; }
  int MinesLeft() const;
  bool IsCleared() const;  // all that is still covered is a mine, or the bull

private:
  bool IsEmpty(int cell) const { return !mines[cell] && counts[cell] == 0; }
  void Spread(int slice, int step, int player);

  std::bitset<cells> mines;
  std::array<qint8, cells> counts{};
  std::array<std::optional<qint8>, cells> owners;  // who opened it last
};
