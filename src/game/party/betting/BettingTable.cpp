/*
 * Keeps the gold, the stakes and the bank of a betting game and works out what a dart wins or
 * loses. With a drawn gate, chips move from the purse to the table and drawnOdds multiplies them;
 * with thrown posts, the stake is only a measure and the first two darts build the gate. Both ways
 * end in Book, which moves the chips between the bank and the purse of the current side and round,
 * so OpenTurn must set these before a dart is judged.
 */
#include "game/party/betting/BettingTable.h"

namespace {

using enum BetOutcome::Landing;

// How often a dart wins or loses the stake.
struct Odds {
  int times;
  bool byRing = false;
};

// clang-format off
constexpr Odds drawnOdds[][4] = {
    // ordinary  single bull  bull        open ring
    {{1, true},  {3},         {2},        {1}},         // in the gate
    {{-2, true}, {-2, true},  {-2, true}, {-3, true}},  // on a post
    {{-1, true}, {-1, true},  {-1, true}, {-3}},        // outside
    {{-1},       {-3},        {-2},       {-4}},        // a miss
};
// clang-format on

// A thrown gate: the narrower, the more it pays, and the less it costs to miss it.
struct Terms {
  int widest, bonus, penalty;
};
constexpr Terms thrownTerms[] = {{3, 15, 0}, {6, 10, 5}, {9, 5, 10}, {18, 0, 15}};

const Terms& TermsOf(const Gate& gate) {
  // The rows must stay sorted by width, since the first that fits is taken: 7 numbers get the row
  // of 9, with bonus 5 and penalty 10. A gate of more than 18 would find no row, and the result is
  // dereferenced unchecked.
  return *std::ranges::find_if(thrownTerms, [&](const Terms& terms) { return gate.numbers.size() <= terms.widest; });
}

BetOutcome::Landing LandingOf(const Gate& gate, int number) {
  return gate.numbers.contains(number) ? InGate : gate.HasPost(number) ? OnPost : Outside;
}

}  // namespace

void BettingTable::OpenTurn(int newSide, int newRound) {
  // Comes before side and round change, because Book charges a stake left on the table to the turn
  // that placed it.
  LoseStake();
  lostStake = 0;
  gate = {};
  side = newSide;
  round = newRound;
}

bool BettingTable::IsBroke(int ofSide) const { return purses[ofSide].VydGold < 1 && (ofSide != side || PlayersChips < 1); }

bool BettingTable::AreTooManyBroke() const {
  int broke = 0;
  for (int each = 0; each < purses.size(); ++each) broke += IsBroke(each);
  // With a single side the second condition holds even when nobody is broke, so the first is
  // needed.
  return broke > 0 && broke >= purses.size() - 1;
}

void BettingTable::Book(const BetOutcome& outcome) {
  // Bank, purses and the chips on the table keep a constant sum; a change here must touch both
  // sides of the payment.
  Purse& purse = purses[side];
  BookmakerChips -= outcome.chips;
  purse.VydGold += outcome.chips;
  purse.ScorePerGame[round] += outcome.chips;
}

// ---- With a drawn gate.

bool BettingTable::PlaceChip() {
  Purse& purse = purses[side];
  if (PlayersChips >= mostChips || purse.VydGold < 1) return false;
  --purse.VydGold;
  purse.PlayersChipsRound[round] = ++PlayersChips;
  return true;
}

BetOutcome BettingTable::LoseStake() {
  lostStake = PlayersChips;
  const BetOutcome outcome{.landing = Miss, .chips = -lostStake, .endsTurn = true};
  // The stake has already left the gold, so it goes back before Book takes it: with 45 gold and 5
  // staked, the gold goes to 50 and back to 45, and the bank gains 5.
  ReturnStake();
  Book(outcome);
  return outcome;
}

BetOutcome BettingTable::ThrowAtDrawnGate(const KeyMap& dart) {
  const int number = !dart.isBull() ? dart.number : dart.isDouble() ? Gate::drawnDoubleBull : Gate::drawnSingleBull;
  const BetOutcome::Landing landing = dart.isMiss() ? Miss : LandingOf(gate, number);
  // The rows begin at InGate, hence the subtraction; SetsPost and OnBull have none and do not
  // occur here.
  const Odds odds = drawnOdds[landing - InGate][gate.kind];
  const int chips = PlayersChips * odds.times * (odds.byRing ? dart.multiplier : 1);
  int& gold = purses[side].VydGold;
  // A loss stops at what the side owns. With 3 gold and a stake of 5, a miss at an open ring would
  // cost 20 but is cut to 8; Book leaves the gold at -5, and the stake pays that down to 0.
  const BetOutcome outcome{landing, std::max(chips, -(gold + PlayersChips)), dart.multiplier};
  Book(outcome);
  if (gold < 0) PlayersChips += std::exchange(gold, 0);  // the stake pays the debt
  return outcome;
}

// ---- With thrown posts.

int BettingTable::ThrownStake() const {
  const int fixed = Thrower().PlayersChipsRound[round];
  return fixed > 0 ? fixed : std::clamp(Thrower().VydGold, 0, mostChips);
}

BetOutcome BettingTable::ThrowWithPosts(int hitIndex, const KeyMap& dart) {
  // Fixed before the dart is judged, so later darts of the turn use the same stake although the
  // gold has changed.
  purses[side].PlayersChipsRound[round] = ThrownStake();
  BetOutcome outcome = JudgeWithPosts(hitIndex, dart);
  outcome.ring = std::max(1, dart.multiplier);
  outcome.endsTurn = outcome.chips < 0;
  Book(outcome);
  return outcome;
}

BetOutcome BettingTable::JudgeWithPosts(int hitIndex, const KeyMap& dart) {
  const int stake = ThrownStake(), ring = dart.multiplier;
  const int number = dart.isBull() ? dart.Points() : dart.number;
  if (dart.isMiss()) return {Miss, hitIndex == 0 ? -2 * stake : -stake};

  const bool isRunOfBulls = dart.isBull() && (hitIndex == 0 || Gate::IsBull(gate.posts[hitIndex - 1]));
  if (isRunOfBulls) {
    if (hitIndex < 2) gate.posts[hitIndex] = number;
    return {OnBull, stake * ring};
  }
  if (hitIndex == 0) {
    gate.posts[0] = number;
    return {SetsPost};
  }
  if (hitIndex == 1) {
    // A bull after an ordinary first post passes that post in twice. Equal posts leave no gate and
    // cost the stake.
    gate = Gate::Thrown(gate.posts[0], dart.isBull() ? gate.posts[0] : number);
    return gate.posts[0] == gate.posts[1] ? BetOutcome{OnPost, -stake} : BetOutcome{SetsPost};
  }
  switch (LandingOf(gate, number)) {
    // A stake of 5 on a triple through a gate of 3 numbers wins 5 * 3 + 15 = 30; outside, the
    // penalty is multiplied by the ring as well.
    case InGate: return {InGate, stake * ring + TermsOf(gate).bonus};
    case OnPost: return {OnPost, -stake * ring};
    default: return {Outside, -(stake + TermsOf(gate).penalty) * ring};
  }
}
