/*
 * Checks the advice on how to finish a score against the rules of darts, computed here
 * independently of the charts. One test compares which scores have advice with all that three
 * darts can finish, the next adds up each piece of advice, and a table pins down chosen answers.
 * The last two follow how the advice shrinks as darts are thrown and grows when they are taken
 * back.
 */
#include <gtest/gtest.h>
#include <set>
#include "diagnostics/uncalled/DartsOfSuggestion.h"
#include "game/suggest/EndedSuggester.h"

namespace {

using Dart = EndedSuggesterTable::Dart;
using enum RoundCondition;
using enum BULL;

std::string Written(std::span<const Dart> darts) {
  QStringList names;
  for (const Dart& dart : darts) names.append(dart.Name());
  return names.join(' ').toStdString();
}

// OPEN accepts any last dart, DOUBLE and TRIPLE only their own multiple, and MASTER either of the
// two. The inner bull has multiple 2, so it finishes DOUBLE and MASTER but not TRIPLE.
bool Finishes(const Dart& dart, RoundCondition rule) {
  return rule == OPEN || (dart.Muit == 2 && rule != TRIPLE) || (dart.Muit == 3 && rule != DOUBLE);
}

// All 62 different darts: 20 numbers times three multiples, and two bulls, since there is no
// triple bull.
std::vector<Dart> AllDarts() {
  std::vector<Dart> darts{{25, 1}, {25, 2}};
  for (int number = 1; number <= 20; ++number)
    for (int multiple = 1; multiple <= 3; ++multiple) darts.push_back({number, multiple});
  return darts;
}

// Works backwards from the last dart, because the rule restricts only that one. Under DOUBLE, 50
// leads to 110 and then to 170, the highest score with a finish.
std::set<int> ScoresThatThreeDartsFinish(RoundCondition rule) {
  std::set<int> scores;
  for (const Dart& last : AllDarts())
    if (Finishes(last, rule)) scores.insert(last.Value());
  // Each pass puts one more dart in front. It walks over a copy of the set: in the set itself it
  // would also meet the scores just inserted and so add more than one dart. Shorter finishes
  // remain in the set.
  for (int more = 0; more < 2; ++more)
    for (int score : std::set(scores))
      for (const Dart& dart : AllDarts()) scores.insert(score + dart.Value());
  return scores;
}

}  // namespace

// The range goes beyond both ends on purpose: -1, 0 and everything above 180 must have no advice.
TEST(CheckoutCharts, HoldExactlyTheScoresThatCanBeFinished) {
  for (RoundCondition rule : {OPEN, DOUBLE, MASTER, TRIPLE}) {
    const std::set<int> possible = ScoresThatThreeDartsFinish(rule);
    for (int score = -1; score <= 200; ++score)
      EXPECT_EQ(!EndedSuggesterTable::Find(score, rule, 0).empty(), possible.contains(score)) << score << " under " << int(rule);
  }
}

TEST(CheckoutCharts, FollowingAnyAdviceFinishesWithTheDartsLeft) {
  const std::vector<Dart> real = AllDarts();
  for (RoundCondition rule : {OPEN, DOUBLE, MASTER, TRIPLE})
    for (BULL bull : {TYPE2550, TYPE5050})
      for (int thrown = 0; thrown <= 3; ++thrown)
        for (int score = 1; score <= 180; ++score) {
          const auto darts = EndedSuggesterTable::Find(score, rule, thrown, bull);
          if (darts.empty()) continue;
          int sum = 0;
          // Where both bulls are worth 50, the outer one counts 50 too, though its Value() is 25.
          for (const Dart& dart : darts) sum += dart.Group == 25 && bull == TYPE5050 ? 50 : dart.Value();
          // A right sum is not enough: a triple 25 would add up as well, but no board has it.
          const bool areReal = std::ranges::all_of(darts, [&](const Dart& dart) { return std::ranges::count(real, dart); });
          // With three darts thrown the limit is 0, so any advice at all would fail.
          EXPECT_TRUE(sum == score && areReal && Finishes(darts.back(), rule) && std::ssize(darts) <= 3 - thrown)
              << score << ": " << Written(darts);
        }
}

// The same score changes with its conditions: 170 needs three darts, so after one there is no
// advice. 25 is a single bull at 25/50, but 20 and 5 where every bull is worth 50. An unset rule
// and a negative number of darts give nothing.
TEST(CheckoutCharts, GiveTheAdviceThatPlayersKnow) {
  const struct {
    int score;
    RoundCondition rule;
    int thrown;
    BULL bull;
    const char* advice;
  } cases[] = {
      {170, DOUBLE, 0, TYPE2550, "T20 T20 D25"},
      {170, DOUBLE, 1, TYPE2550, ""},
      {50, DOUBLE, 0, TYPE2550, "10 D20"},
      {159, MASTER, 0, TYPE2550, "T20 T20 T13"},
      {110, TRIPLE, 1, TYPE2550, "D25 T20"},
      {40, OPEN, 2, TYPE2550, "D20"},
      {3, OPEN, 0, TYPE2550, "3"},
      {101, OPEN, 0, TYPE2550, "T20 D20 1"},
      {101, OPEN, 1, TYPE2550, ""},
      {25, OPEN, 0, TYPE2550, "25"},
      {25, OPEN, 0, TYPE5050, "20 5"},
      {85, OPEN, 0, TYPE5050, "T20 20 5"},
      {132, TRIPLE, 0, TYPE5050, ""},
      {40, RoundCondition{}, 0, TYPE2550, ""},
      {40, OPEN, -1, TYPE2550, ""},
  };
  for (const auto& c : cases)
    EXPECT_EQ(Written(EndedSuggester::Create(c.score, c.rule, c.thrown, c.bull).Darts()), c.advice) << c.score;
}

// The advice for 96 begins with a dart worth 36 and ends with T20. 60 doesn't match the first
// dart, so nothing is followed; 36 does and is removed. The T20 then left is the last dart, and it
// stays even when 60 is thrown.
TEST(EndedSuggester, FollowsTheFirstDartByItsValueButKeepsTheLast) {
  EndedSuggester suggester = EndedSuggester::Create(96, MASTER, 0);
  EXPECT_FALSE(suggester.Follow(60));
  EXPECT_TRUE(suggester.Follow(36));
  EXPECT_FALSE(suggester.Follow(60));
  EXPECT_EQ(Written(suggester.Darts()), "T20");
}

TEST(EndedSuggester, ADartTakenBackReturnsAtTheEnd) {
  // From T20 T20 D25, the thrown T20 removes the first dart, while the miss and the single bull
  // match nothing and leave T20 D25.
  DartsOfSuggestion suggester(EndedSuggester::Create(170, DOUBLE, 0));
  for (LOCATION location : {LOCATION::NUMBER_20_TRIPLE, LOCATION::MISS, LOCATION::NUMBER_25_ONE}) suggester.Throw(location);
  EXPECT_EQ(Written(suggester.Darts()), "T20 D25");
  suggester.Back();
  suggester.Back();
  // The returned T20 is put behind D25 and not back in front, so the order differs from the
  // original advice although the sum is 170 again.
  EXPECT_EQ(Written(suggester.Darts()), "T20 D25 T20");
}
