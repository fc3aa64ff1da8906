/*
 * Parses the checkout charts at compile time into arrays indexed by score and answers which darts
 * finish a score. Both Find overloads go through LookUp and differ in how they fit an entry to the
 * darts left in the turn. Results are spans into the constant charts, so they stay valid for the
 * whole run.
 */
#include "game/suggest/EndedSuggesterTable.h"
#include <algorithm>
#include <array>
#include <string_view>
#include "game/suggest/CheckoutCharts.h"

namespace {

using Dart = EndedSuggesterTable::Dart;

constexpr int dartsInTurn = 3;
constexpr int highestScore = 180;
constexpr Dart singleBull{25, 1};

// A count of 0 means that the chart has no finish for that score.
struct Entry {
  std::array<Dart, dartsInTurn> darts;
  size_t count = 0;
};
using Chart = std::array<Entry, highestScore + 1>;

constexpr int TakeNumber(std::string_view& text) {
  int number = 0;
  for (; !text.empty() && text.front() >= '0' && text.front() <= '9'; text.remove_prefix(1))
    number = 10 * number + text.front() - '0';
  return number;
}

// Reads "100: T20 D20  99: T19 10 D16": a number before a colon opens an entry, every other one is a dart of it.
consteval Chart Read(std::string_view text) {
  Chart chart{};
  Entry* entry = nullptr;
  while (!text.empty()) {
    const char first = text.front();
    // Taken before the letter is stripped: T20 gives 3 here, then 20 from TakeNumber.
    const int multiple = first == 'T' ? 3 : first == 'D' ? 2 : 1;
    if (first < '0' || first > '9') text.remove_prefix(1);
    if (first == ' ' || first == '\n' || first == ':') continue;
    // Since this runs at compile time, at() turns a score above 180 or a fourth dart in an entry
    // into a build error.
    const int number = TakeNumber(text);
    if (text.starts_with(':'))
      entry = &chart.at(number);
    else
      entry->darts.at(entry->count++) = {number, multiple};
  }
  return chart;
}

// The charts of a rule, the shortest finish first.
constexpr Chart openCharts[]{Read(CheckoutCharts::openOneDart), Read(CheckoutCharts::openTwoDarts),
                             Read(CheckoutCharts::openThreeDarts)};
constexpr Chart doubleCharts[]{Read(CheckoutCharts::doubleOut)};
constexpr Chart masterCharts[]{Read(CheckoutCharts::masterOut)};
constexpr Chart tripleCharts[]{Read(CheckoutCharts::tripleOut)};

std::span<const Chart> ChartsOf(RoundCondition outRule) {
  switch (outRule) {
    case RoundCondition::OPEN: return openCharts;
    case RoundCondition::DOUBLE: return doubleCharts;
    case RoundCondition::MASTER: return masterCharts;
    case RoundCondition::TRIPLE: return tripleCharts;
    default: return {};
  }
}

std::span<const Dart> LookUp(const Chart& chart, int score, bool isBull5050) {
  if (score < 1 || score > highestScore) return {};
  const std::span darts(chart[score].darts.data(), chart[score].count);
  // Only the single bull rules an entry out; one that uses D25 alone stays usable.
  return isBull5050 && std::ranges::count(darts, singleBull) ? std::span<const Dart>() : darts;
}

}  // namespace

QString Dart::Name() const { return QLatin1StringView(Muit == 3 ? "T" : Muit == 2 ? "D" : "") + QString::number(Group); }

std::span<const Dart> EndedSuggesterTable::Find(int score, RoundCondition outRule, int throwDarts, BULL bull) {
  if (throwDarts < 0) return {};
  for (const Chart& chart : ChartsOf(outRule)) {
    const auto darts = LookUp(chart, score, bull == BULL::TYPE5050);
    // With one dart thrown two are left, so a three-dart entry is passed over; from three thrown
    // on nothing fits.
    if (!darts.empty() && std::ssize(darts) <= dartsInTurn - throwDarts) return darts;
  }
  return {};
}

std::span<const Dart> EndedSuggesterTable::Find(int score, ROUND_OUT_TYPE outType, int throwDarts, BULL bull) {
  const bool isBull5050 = bull == BULL::TYPE5050;
  const int left = dartsInTurn - throwDarts;
  // Also guards the index below: 1 to 3 darts left pick the open chart for one to three darts.
  if (left < 1 || left > dartsInTurn) return {};
  if (outType == ROUND_OUT_TYPE::OPEN) return LookUp(openCharts[left - 1], score, isBull5050);
  if (outType != ROUND_OUT_TYPE::DOUBLE && outType != ROUND_OUT_TYPE::MASTER) return {};
  const auto darts = LookUp(outType == ROUND_OUT_TYPE::DOUBLE ? doubleCharts[0] : masterCharts[0], score, isBull5050);
  return std::ssize(darts) <= left ? darts : std::span<const Dart>();
}
