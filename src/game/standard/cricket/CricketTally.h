#pragma once
#include <QStringList>
#include <array>
#include <bitset>
#include "shell/GameTypes.h"

class GameScreenState;
struct KeyMap;

// The marks and points of all sides on the seven targets, and the rules by which they grow. A side has closed a slot with
// three marks; a slot that every side has closed is sealed.
class CricketTally {
public:
  static constexpr int slotCount = 7;
  static constexpr int maxSides = 4;
  static constexpr int marksToClose = 3;
  static constexpr int hidden = -1;
  using Targets = std::array<int, slotCount>;  // 25 is the bull
  using Sides = std::bitset<maxSides>;
  static constexpr Targets usualTargets = {20, 19, 18, 17, 16, 15, 25};

  // What a dart is worth.
  struct Credit {
    bool isMark = false;  // it hit a target that wasn't sealed
    int marks = 0;
    int points = 0;
  };

  static Targets TargetsFor(GAME_TYPE type);  // the random and the hidden kind draw theirs

  CricketTally() = default;
  CricketTally(GAME_TYPE type, const Targets& targets, int sideCount) : kind(type), numbers(targets), sides(sideCount) {}

  Credit CreditFor(int side, const KeyMap& key) const;
  void AddMarks(int side, int slot, int count) { marks[side][slot] += count; }
  // In cut-throat they go to the others, but for those who are spared.
  void AddPoints(int side, int count, Sides spared = {});

  Targets ShownNumbers() const;  // `hidden` for a number of the hidden kind that nobody has marked
  int SlotOf(int number) const;  // or -1
  int Marks(int side, int slot) const { return std::min(marks[side][slot], marksToClose); }
  bool HasClosed(int side, int slot) const { return marks[side][slot] >= marksToClose; }
  bool HasClosedAll(int side) const { return ClosedCount(side) == slotCount; }
  bool IsSealed(int slot) const { return IsClosedByOthers(-1, slot); }
  bool AreAllSealed() const;
  int Score(int side) const;

  bool IsDecided() const;  // by marks and points alone: in cut-throat the last one who isn't out wins as well
  Sides Beaten() const;    // cut-throat: those with more points than somebody who has closed everything

  void ShowOn(GameScreenState& screen, int thrower) const;  // targets and marks, and where that side should aim

private:
  QStringList FieldsToAimAt(int side, Sides out) const;
  bool IsClosedByOthers(int side, int slot, Sides out = {}) const;  // but for those who are out
  int ClosedCount(int side) const;
  bool Wins(int side) const;

  GAME_TYPE kind = noGame;
  Targets numbers = usualTargets;
  int sides = 0;
  std::array<std::array<int, slotCount>, maxSides> marks = {};
  std::array<int, maxSides> points = {};
};
