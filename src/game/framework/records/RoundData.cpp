/*
 * Keeps the keys of one turn and judges from its valid darts which awards it earns. AddHit sorts
 * the keys into the lists; the sums and award tests read the valid darts alone and store nothing,
 * so a dart taken back drops out of them at once. Earns checks first what the private tests rely
 * on, such as enough darts.
 */
#include "game/framework/records/RoundData.h"
#include <numeric>
#include "game/framework/GameMGR.h"

namespace {

constexpr int dartsForAnAward = 3;

template <class Value>
int Sum(const std::vector<HitPtr>& darts, Value value) {
  return std::accumulate(darts.begin(), darts.end(), 0,
                         [&](int sum, const HitPtr& dart) { return sum + std::invoke(value, *dart); });
}

template <class Test>
bool AreAllMarked(const std::vector<HitPtr>& darts, Test test) {
  return std::ranges::all_of(darts, [&](const HitPtr& dart) { return dart->isMark && std::invoke(test, dart->Row()); });
}

}  // namespace

void RoundData::AddHit(HitPtr hit) {
  hit->isBack = hit->isBack || hit->Row().isBack();
  hitDatas.push_back(hit);
  if (!hit->isBack) return VaildHitDatas.push_back(std::move(hit));
  // A back key without a dart to take away is only listed in `hitDatas`.
  if (VaildHitDatas.empty()) return;
  InVaildHitDatas.push_back(std::move(VaildHitDatas.back()));
  VaildHitDatas.pop_back();
}

int RoundData::GetRoundScore() const { return Sum(VaildHitDatas, &HitData::score); }
int RoundData::MarkCount() const { return Sum(VaildHitDatas, &HitData::MarkCount); }
int RoundData::BullMarkCount() const { return Sum(VaildHitDatas, &HitData::BullMarkCount); }
int RoundData::CricketMarkCount() const { return Sum(VaildHitDatas, &HitData::CricketMarkCount); }

bool RoundData::isOver() const { return std::ranges::any_of(VaildHitDatas, &HitData::isOver); }

bool RoundData::Earns(Award award) const {
  if (isOver()) return false;
  if (award >= Award::Marks5) {
    // Counts on the mark awards following each other in the enum. The number must match exactly,
    // and no third dart is needed: two triples make 6 marks.
    const int marks = 5 + int(award) - int(Award::Marks5);
    return MarkCount() == marks && !(award == Award::Marks9 && isWhiteHorse());
  }
  if (VaildHitCount() < dartsForAnAward) return false;
  if (std::ranges::all_of(VaildHitDatas, &HitData::isBeforeIn)) return false;
  switch (award) {
    case Award::ThreeInTheBlack: return AreAllMarked(VaildHitDatas, &KeyMap::isDoubleBull);
    case Award::HatTrick: return AreAllMarked(VaildHitDatas, &KeyMap::isBull);
    case Award::Ton80: return isTon80();
    case Award::ThreeInABed: return isThreeInABed();
    case Award::HighTon: return GetRoundScore() >= 151 && GetRoundScore() <= 180 && !isTon80();
    case Award::LowTon: return isLowTon();
    default: return isWhiteHorse();
  }
}

bool RoundData::isLowTon() const {
  const int score = GetRoundScore();
  if (score < 101 || score > 150) return false;
  // 50 + 50 + 25 = 125 and three times 50 are turns of bulls, which don't count as a low ton.
  const bool isThreeBulls = VaildHitCount() == 3 && (score == 125 || score == 150) &&
                            std::ranges::all_of(VaildHitDatas, [](const HitPtr& dart) { return dart->score % 25 == 0; });
  return !isThreeBulls;
}

bool RoundData::isTon80() const {
  return AreAllMarked(VaildHitDatas, [](const KeyMap& row) { return row.number == 20 && row.isTriple(); });
}

bool RoundData::isThreeInABed() const {
  const KeyMap& bed = VaildHitDatas.front()->Row();
  // The rows are compared by address, so the ring counts, too: three T19 pass, T19 T19 D19 don't.
  return bed.multiplier > 1 && !bed.isBull() && !isTon80() &&
         AreAllMarked(VaildHitDatas, [&](const KeyMap& row) { return &row == &bed; });
}

bool RoundData::isWhiteHorse() const {
  const GameMGR* manager = GameMGR::Inst();
  std::bitset<26> seen;
  for (const HitPtr& dart : VaildHitDatas) {
    const KeyMap& row = dart->Row();
    // T20 T19 T18 can pass, T20 T20 T19 can't, as its second 20 is already seen. A triple for
    // which the game credited fewer than 3 marks fails as well.
    if (!row.isTriple() || dart->CricketMarkCount != 3 || seen[row.number]) return false;
    if (!manager || !manager->WhiteHorseconditionKeys().contains(row.number)) return false;
    seen[row.number] = true;
  }
  // A turn without darts would get here, too; Earns rules it out beforehand by its marks or its
  // number of darts.
  return true;
}
