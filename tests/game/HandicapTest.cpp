/*
 * Pins the numbers of the handicap: the lowered 01 start, the marks and points given in Cricket,
 * and how levels turn into differences.
 */
#include <gtest/gtest.h>
#include "game/setup/rules/Handicap.h"

namespace {

using Differences = QList<std::optional<int>>;

TEST(Handicap, ZeroOneStartFallsWithTheLevel) {
  // Each level costs 6 points per full hundred, so 501 falls by 30 a level: 501 - 4 * 30 = 381.
  // The start stops at 3, where 301 - 17 * 18 would be -5.
  const int cases[][3] = {{301, 0, 301},   {301, -1, 283},  {501, -4, 381}, {701, -9, 323}, {901, -12, 253}, {1101, -7, 639},
                          {1301, -16, 53}, {1501, -16, 61}, {301, -17, 3},  {1501, -17, 3}, {501, -18, 3}};
  for (const auto& [full, difference, start] : cases) EXPECT_EQ(Handicap::ZeroOneStart(full, difference), start) << difference;
}

TEST(Handicap, CricketGivesMarksThenPoints) {
  struct Case {
    int difference;
    std::array<int, 6> marks;
    int points;
  };
  // A level gives 8 points and one mark, two to a number from the third on. Beyond eight levels it
  // gives 24 points and no mark: 8 * 8 + 9 * 24 = 280 at -17, where it stops.
  const Case cases[] = {{0, {}, 0},
                        {-3, {0, 0, 2, 1, 0, 0}, 24},
                        {-7, {0, 0, 2, 2, 2, 1}, 56},
                        {-9, {0, 0, 2, 2, 2, 2}, 88},
                        {-17, {0, 0, 2, 2, 2, 2}, 280},
                        {-18, {0, 0, 2, 2, 2, 2}, 280}};
  for (const Case& expected : cases) {
    EXPECT_EQ(Handicap::CricketStart(expected.difference).marks, expected.marks) << expected.difference;
    EXPECT_EQ(Handicap::CricketStart(expected.difference).points, expected.points) << expected.difference;
  }
}

TEST(Handicap, HalvesGoToTheEvenDifference) {
  EXPECT_EQ(Handicap::Differences({9.6, 12, 7.5, 8.5}, false), (Differences{-2, 0, -4, -4}));
  EXPECT_EQ(Handicap::Differences({10.5, 10}, false), (Differences{0, 0}));
}

TEST(Handicap, TeamsAreRoundedFirstAndOnlyTheWeakerGetsOne) {
  // Rounding comes before subtracting: 11 and 10 make -1, though 10.4 - 10.6 would round to 0. Of
  // level teams the first gets the 0.
  EXPECT_EQ(Handicap::Differences({10.6, 10.4}, true), (Differences{std::nullopt, -1}));
  EXPECT_EQ(Handicap::Differences({2.5, 7.5}, true), (Differences{-6, std::nullopt}));
  EXPECT_EQ(Handicap::Differences({4, 4}, true), (Differences{0, std::nullopt}));
}

}  // namespace
