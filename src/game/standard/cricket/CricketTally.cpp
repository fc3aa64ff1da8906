/*
 * Holds the rules of Cricket without knowing whose turn it is. A caller asks CreditFor what a dart
 * is worth and then books the answer with AddMarks and AddPoints; the question itself changes
 * nothing. Closed and sealed slots, winners and the display are worked out from marks and points
 * whenever they are asked for.
 */
#include "game/standard/cricket/CricketTally.h"
#include <numeric>
#include <ranges>
#include "board/input/KeyMap.h"
#include "engine/Random.h"
#include "game/presentation/GameScreenState.h"
#include "shell/GameTypeList.h"

using enum GAME_TYPE;

static auto UpTo(int count) { return std::views::iota(0, count); }

CricketTally::Targets CricketTally::TargetsFor(GAME_TYPE type) {
  if (type != CRICKET_RANDOM && type != CRICKET_HIDDEN) return usualTargets;
  std::array<int, 21> pool;
  std::iota(pool.begin(), pool.end(), 1);
  // The pool is 1 to 20 and the bull, with 25 in place of 21. Seven are drawn without repeats and
  // sorted, so a drawn bull comes last.
  pool.back() = 25;
  Random::Shuffle(pool);
  Targets drawn;
  std::copy_n(pool.begin(), slotCount, drawn.begin());
  std::ranges::sort(drawn);
  return drawn;
}

CricketTally::Credit CricketTally::CreditFor(int side, const KeyMap& key) const {
  const int slot = SlotOf(key.number);
  if (slot < 0 || IsSealed(slot)) return {};
  const int missing = marksToClose - Marks(side, slot);
  if (kind == CRICKET_NOSCORE && missing == 0) return {.isMark = true};
  // Who closes a number last seals it: there is nobody left to score against.
  if (IsClosedByOthers(side, slot)) return {.isMark = true, .marks = std::min<int>(key.multiplier, missing)};
  // Only marks beyond the third score: with 2 on the 20, a triple needs 1 to close and brings 2 x
  // 20 = 40 points. All 3 marks are credited, and Marks() caps the stored 5 at 3.
  return {.isMark = true, .marks = key.multiplier, .points = key.number * std::max(0, key.multiplier - missing)};
}

void CricketTally::AddPoints(int side, int count, Sides spared) {
  if (kind != CRICKET_CUTTHROAT) {
    points[side] += count;
    return;
  }
  for (int other : UpTo(sides))
    if (other != side && !spared[other]) points[other] += count;
}

CricketTally::Targets CricketTally::ShownNumbers() const {
  Targets shown = numbers;
  if (kind != CRICKET_HIDDEN) return shown;
  for (int slot : UpTo(slotCount))
    if (std::ranges::none_of(UpTo(sides), [&](int side) { return marks[side][slot] > 0; })) shown[slot] = hidden;
  return shown;
}

int CricketTally::SlotOf(int number) const {
  const auto found = std::ranges::find(numbers, number);
  return found == numbers.end() ? -1 : int(found - numbers.begin());
}

bool CricketTally::IsClosedByOthers(int side, int slot, Sides out) const {
  // IsSealed passes -1 as the side, which matches none, so all are asked. A side that plays alone
  // has no others to wait for, so CreditFor gives it no points.
  return std::ranges::all_of(UpTo(sides), [&](int other) { return other == side || out[other] || HasClosed(other, slot); });
}

bool CricketTally::AreAllSealed() const {
  return std::ranges::all_of(UpTo(slotCount), [this](int slot) { return IsSealed(slot); });
}

int CricketTally::ClosedCount(int side) const {
  return int(std::ranges::count_if(UpTo(slotCount), [&](int slot) { return HasClosed(side, slot); }));
}

int CricketTally::Score(int side) const { return kind == CRICKET_NOSCORE ? ClosedCount(side) : points[side]; }

bool CricketTally::IsDecided() const {
  return AreAllSealed() || std::ranges::any_of(UpTo(sides), [this](int side) { return Wins(side); });
}

// Before everything is sealed.
bool CricketTally::Wins(int side) const {
  if (!HasClosedAll(side)) return false;
  if (kind == CRICKET_NOSCORE) return true;
  if (sides != 2) return false;
  const int own = points[side], other = points[1 - side];
  // Outside cut-throat a lead is needed: at 60 to 60 the game goes on, but at 0 to 0 whoever has
  // closed everything wins.
  return kind == CRICKET_CUTTHROAT ? own < other : own > other || (own == 0 && other == 0);
}

CricketTally::Sides CricketTally::Beaten() const {
  Sides beaten;
  for (int leader : UpTo(sides))
    for (int side : UpTo(sides))
      if (kind == CRICKET_CUTTHROAT && HasClosedAll(leader) && points[side] > points[leader]) beaten.set(side);
  return beaten;
}

void CricketTally::ShowOn(GameScreenState& screen, int thrower) const {
  Sides out;
  for (const int side : UpTo(sides)) {
    // Read from the screen, so isOut has to be up to date there before this call.
    out[side] = screen.Side(side).isOut;
    QList<int> shown;
    for (const int slot : UpTo(slotCount)) shown << Marks(side, slot);
    screen.Side(side).marks = shown;
  }
  QList<bool> sealed;
  for (const int slot : UpTo(slotCount)) sealed << IsSealed(slot);
  screen.sealedTargets = sealed;
  const Targets shown = ShownNumbers();
  screen.targets = QList<int>(shown.begin(), shown.end());
  screen.hidesTargets = kind == CRICKET_HIDDEN;
  screen.isClosingAll = kind == CRICKET_NOSCORE;
  screen.litFields = FieldsToAimAt(thrower, out);
}

// The numbers that the side has yet to close, and after those the ones on which it scores.
QStringList CricketTally::FieldsToAimAt(int side, Sides out) const {
  const Targets shown = ShownNumbers();
  QStringList fields;
  for (const int slot : UpTo(slotCount)) {
    const bool isDone = HasClosedAll(side) ? IsClosedByOthers(side, slot, out) : HasClosed(side, slot);
    // Lighting a number that is still hidden would give it away.
    if (isDone || shown[slot] == hidden) continue;
    fields << QString::number(shown[slot]);
    if (shown[slot] == 25) fields << QStringLiteral("BULL");
  }
  return fields;
}
