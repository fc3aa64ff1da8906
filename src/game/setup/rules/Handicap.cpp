/*
 * Turns the gap between a side's level and the best one into a head start: a lower start score in
 * 01, or marks and points in Cricket. Differences makes the gaps as 0 or negative numbers, and the
 * two start functions bring them through Gap to a step from 0 to 17.
 */
#include "game/setup/rules/Handicap.h"
#include <algorithm>
#include <cmath>

namespace {

constexpr int widestGap = 17;
constexpr int zeroOnePercentPerLevel = 6;
constexpr int lowestZeroOneStart = 3;

// Indexed by the gap. Up to 8 each step adds one mark and 8 points; from 9 on the marks stay as
// they are and each step adds 24 points.
constexpr Handicap::Cricket cricketTable[widestGap + 1] = {
    {{0, 0, 0, 0, 0, 0}, 0},   {{0, 0, 1, 0, 0, 0}, 8},   {{0, 0, 2, 0, 0, 0}, 16},  {{0, 0, 2, 1, 0, 0}, 24},
    {{0, 0, 2, 2, 0, 0}, 32},  {{0, 0, 2, 2, 1, 0}, 40},  {{0, 0, 2, 2, 2, 0}, 48},  {{0, 0, 2, 2, 2, 1}, 56},
    {{0, 0, 2, 2, 2, 2}, 64},  {{0, 0, 2, 2, 2, 2}, 88},  {{0, 0, 2, 2, 2, 2}, 112}, {{0, 0, 2, 2, 2, 2}, 136},
    {{0, 0, 2, 2, 2, 2}, 160}, {{0, 0, 2, 2, 2, 2}, 184}, {{0, 0, 2, 2, 2, 2}, 208}, {{0, 0, 2, 2, 2, 2}, 232},
    {{0, 0, 2, 2, 2, 2}, 256}, {{0, 0, 2, 2, 2, 2}, 280},
};

int Gap(int difference) { return std::clamp(-difference, 0, widestGap); }

// Under the default rounding mode 2.5 becomes 2 and 3.5 becomes 4.
int HalvesToEven(double level) { return int(std::lrint(level)); }

}  // namespace

QList<std::optional<int>> Handicap::Differences(const QList<double>& levels, bool areTeams) {
  if (areTeams) {
    // Teams are rounded before they are subtracted, single players after: teams of 5.6 and 4.4
    // give 6 - 4, so the second gets -2.
    const int lead = HalvesToEven(levels.value(0)) - HalvesToEven(levels.value(1));
    if (lead > 0) return {std::nullopt, -lead};
    return {lead, std::nullopt};
  }
  QList<std::optional<int>> differences;
  for (double level : levels) differences << HalvesToEven(level - std::ranges::max(levels));
  return differences;
}

int Handicap::ZeroOneStart(int fullScore, int difference) {
  // 501 at a difference of -3 gives 501 - 3 * 6 * 500 / 100 = 411. At 17 steps the cut is 102
  // percent, so 301 would fall to -5 and is held at 3.
  return std::max(lowestZeroOneStart, fullScore - Gap(difference) * zeroOnePercentPerLevel * (fullScore - 1) / 100);
}

Handicap::Cricket Handicap::CricketStart(int difference) { return cricketTable[Gap(difference)]; }
