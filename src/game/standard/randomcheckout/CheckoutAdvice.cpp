/*
 * Looks up finishes in fixed charts, trying the fewest darts first, and returns the darts in
 * throwing order or an empty list if there is none. Each longer search builds on the shorter one.
 * `isSingleBull50` rules out the finishes that need a bull worth 25.
 */
#include "game/standard/randomcheckout/CheckoutAdvice.h"

namespace {

// The darts are separated by single spaces, which Find relies on to split them.
struct Finish {
  int score;
  const char* darts;
};

// Scores up to 20 are left out because BestDartboard answers them with a plain single.
constexpr Finish oneDart[] = {{21, "T7"},  {22, "D11"}, {24, "T8"},  {25, "25"},  {26, "D13"}, {27, "T9"},
                              {28, "D14"}, {30, "T10"}, {32, "D16"}, {33, "T11"}, {34, "D17"}, {36, "D18"},
                              {38, "D19"}, {39, "T13"}, {40, "D20"}, {42, "T14"}, {45, "T15"}, {48, "T16"},
                              {50, "D25"}, {51, "T17"}, {54, "T18"}, {57, "T19"}, {60, "T20"}};

// Gaps above 100, such as 103, 106 and 109, are scores that two darts cannot make.
constexpr Finish twoDarts[] = {
    {23, "20 3"},     {29, "20 9"},     {31, "20 11"},    {35, "20 15"},    {37, "20 17"},    {41, "D20 1"},    {43, "D20 3"},
    {44, "D20 4"},    {46, "D20 6"},    {47, "D20 7"},    {49, "D20 9"},    {52, "D20 12"},   {53, "D20 13"},   {55, "D20 15"},
    {56, "D20 16"},   {58, "D20 18"},   {59, "D20 19"},   {61, "T20 1"},    {62, "T20 2"},    {63, "T20 3"},    {64, "T20 D2"},
    {65, "D25 T5"},   {66, "T20 T2"},   {67, "T20 7"},    {68, "T20 8"},    {69, "T20 T3"},   {70, "T20 D5"},   {71, "D25 T7"},
    {72, "T20 T4"},   {73, "T20 13"},   {74, "D25 T8"},   {75, "T20 T5"},   {76, "T20 D8"},   {77, "D25 T9"},   {78, "T20 T6"},
    {79, "T20 19"},   {80, "T20 D10"},  {81, "T20 T7"},   {82, "T20 D11"},  {83, "D25 T11"},  {84, "T20 T8"},   {85, "T20 25"},
    {86, "D25 T12"},  {87, "T20 T9"},   {88, "T20 D14"},  {89, "D25 T13"},  {90, "T20 T10"},  {91, "D20 T17"},  {92, "D25 T14"},
    {93, "T20 T11"},  {94, "T20 D17"},  {95, "D25 T15"},  {96, "T20 T12"},  {97, "D20 T19"},  {98, "T20 D19"},  {99, "T20 T13"},
    {100, "T20 D20"}, {101, "D25 T17"}, {102, "T20 T14"}, {104, "D25 T18"}, {105, "T20 T15"}, {107, "D25 T19"}, {108, "T20 T16"},
    {110, "T20 D25"}, {111, "T20 T17"}, {114, "T20 T18"}, {117, "T20 T19"}, {120, "T20 T20"}};

constexpr Finish withoutSingleBull[] = {{25, "20 5"}, {85, "T15 D20"}};

QStringList Find(std::span<const Finish> chart, int score) {
  const auto found = std::ranges::find(chart, score, &Finish::score);
  return found == chart.end() ? QStringList() : QString(found->darts).split(' ');
}

}  // namespace

QStringList CheckoutAdvice::BestDartboard(int score) const {
  if (score >= 1 && score <= 20) return {QString::number(score)};
  // Refusing 25 here lets BestTwoDarts go on to its replacement.
  return isSingleBull50 && score == 25 ? QStringList() : Find(oneDart, score);
}

QStringList CheckoutAdvice::BestTwoDarts(int score) const {
  QStringList darts = BestDartboard(score);
  // Has to come before the main chart, which would answer 85 with T20 and 25.
  if (darts.isEmpty() && isSingleBull50) darts = Find(withoutSingleBull, score);
  return darts.isEmpty() ? Find(twoDarts, score) : darts;
}

QStringList CheckoutAdvice::BestThreeDarts(int score) const {
  if (score > 120) {
    // 170 leaves 110, so T20 T20 D25. 163 leaves 103, which has no finish in two, so the result is
    // empty; so is anything above 180.
    const QStringList rest = BestTwoDarts(score - 60);
    return rest.isEmpty() ? rest : QStringList("T20") + rest;
  }
  // 101 has a finish in two, but it begins on the bull.
  const QStringList darts = BestTwoDarts(score);
  // The fixed opening is worth 100, and the rest is a single from 1 to 19: 101 becomes T20 D20 1,
  // and 119 becomes T20 D20 19.
  return score == 101 || (score > 100 && darts.isEmpty()) ? QStringList{"T20", "D20", QString::number(score - 100)} : darts;
}
