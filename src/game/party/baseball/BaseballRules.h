#pragma once
#include <QList>
#include "board/input/KeyMap.h"

// A turn of Baseball: each dart is a batter, and six numbers are drawn for it.
namespace BaseballRules {

constexpr int numbersPerTurn = 6;
constexpr int home = 4;

// How far a dart moves all runners, its own batter too; 0 is an out. A single on the first pair of numbers is worth three
// bases, on the second two, on the third one; a double is worth one more, a triple two.
inline int BasesOf(const KeyMap& dart, const QList<int>& numbers) {
  if (dart.isBull()) return home;
  const int place = int(numbers.indexOf(dart.number));
  return place < 0 ? 0 : std::min(home, 2 - place / 2 + dart.multiplier);
}

// Where each batter stands after darts worth so many bases; 0 if he is out.
inline QList<int> PlacesAfter(const QList<int>& bases) {
  QList<int> places;
  for (int moved : bases) {
    for (int& place : places) place = place == 0 ? 0 : std::min(home, place + moved);
    places << moved;
  }
  return places;
}

// Whether the game ends early with a whole turn of this side. Innings count from 1; the lead is the second side's.
inline bool CheckIsOver(int inning, int side, int lead) {
  if (side == 0) return inning == 9 && lead > 0;
  return (inning == 5 && std::abs(lead) >= 15) || (inning == 7 && std::abs(lead) >= 10);
}

}  // namespace BaseballRules
