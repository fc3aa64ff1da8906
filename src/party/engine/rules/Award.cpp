/*
 * Looks at the last three darts in the history and names the feat they make. Each kind of game
 * passes its candidates in order of preference, and the first that fits wins: three triple 20s are
 * TON80, though their sum of 180 would also do for HIGHTON.
 */
#include "party/engine/rules/Award.h"
#include "party/protocol/BlockHelper.h"

namespace Game {

using Data::AWARD;
using Data::BlockHelper;
using enum AWARD;

constexpr size_t window = 3;

AWARD Award::ZeroOneDetermine() const { return FirstOf({TON80, THREEINABLACK, HATTRICK, THREEINABED, HIGHTON, LOWTON}); }

AWARD Award::CricketDetermine() const {
  return FirstOf({TON80, THREEINABLACK, HATTRICK, THREEINABED, WHITEHORSE, MARK5, MARK6, MARK7, MARK8, MARK9});
}

AWARD Award::BullHunterDetermine() const { return FirstOf({HATTRICK, THREEINABLACK}); }

AWARD Award::FirstOf(std::initializer_list<AWARD> awards) const {
  if (history.size() < window) return NONE;
  const auto darts = std::span(history).last(window);
  // Darts of two players never make a feat together, even if they follow each other.
  if (darts[0].Id != darts[1].Id || darts[1].Id != darts[2].Id) return NONE;
  for (const AWARD award : awards)
    if (Meets(darts, award)) return award;
  return NONE;
}

bool Award::Meets(std::span<const Record> darts, AWARD award) {
  const auto all = [&](auto test) { return test(darts[0]) && test(darts[1]) && test(darts[2]); };
  const auto allAt = [&](LOCATION place) { return all([&](const Record& dart) { return dart.Location == place; }); };
  const auto group = [&](int dart) { return BlockHelper::ToGroup(darts[dart].Location); };
  // A dart that was worth nothing to its rule brings no marks, whatever it hit.
  const auto marksOf = [](const Record& dart) { return dart.Score > 0 ? BlockHelper::ToCricketMark(dart.Location) : 0; };
  const auto marks = [&] { return marksOf(darts[0]) + marksOf(darts[1]) + marksOf(darts[2]); };
  const int sum = darts[0].Score + darts[1].Score + darts[2].Score;

  switch (award) {
    // Both bounds are exclusive: 100 is no award, and 150 is already HIGHTON.
    case LOWTON: return sum > 100 && sum < 150;
    case HIGHTON: return sum >= 150;
    case TON80: return allAt(LOCATION::NUMBER_20_TRIPLE);
    case THREEINABLACK: return allAt(LOCATION::NUMBER_25_DOUBLE);
    case HATTRICK: return group(0) == 25 && group(1) == 25 && group(2) == 25;
    case THREEINABED: return allAt(darts[0].Location) && all([&](const Record& dart) { return marksOf(dart) > 1; });
    case WHITEHORSE: return marks() == 9 && group(0) != group(1) && group(1) != group(2) && group(0) != group(2);
    // The enumerators from MARK5 to MARK9 must stay consecutive: MARK7 lies two after MARK5 and so
    // asks for 5 + 2 = 7 marks. A new award without a case of its own would end up here.
    default: return marks() == 5 + int(award) - int(MARK5);
  }
}

}  // namespace Game
