#include "game/framework/records/MatchRating.h"
#include <numeric>
#include "game/framework/records/GameRecordMGR.h"

namespace {

// An average below the first is rate 1. They are doubles: as floats, one on a bound would fall into another rate.
using Bounds = std::array<double, 17>;
constexpr Bounds ppdBounds = {13.32, 14.99, 16.66, 18.32, 19.99, 21.66, 23.32, 24.99, 26.66,
                              28.32, 29.99, 31.66, 33.32, 34.99, 36.66, 38.32, 39.99};
constexpr Bounds mprBounds = {1.29, 1.49, 1.69, 1.89, 2.09, 2.29, 2.49, 2.69, 2.89,
                              3.09, 3.29, 3.49, 3.69, 3.89, 4.09, 4.29, 4.49};

float Average(const QList<float>& legs) {
  return legs.isEmpty() ? 0 : float(std::accumulate(legs.begin(), legs.end(), 0.0)) / float(legs.size());
}

// The rate of the legs' average, once for each of them.
float WeightedRate(const QList<float>& legs, const Bounds& bounds) {
  if (legs.isEmpty()) return 0;
  const auto rate = 1 + (std::ranges::upper_bound(bounds, double(Average(legs))) - bounds.begin());
  return float(rate * legs.size());
}

// His own records of the kept legs in which he has played this family.
std::vector<const GameRecord*> LegsOf(qint64 uid, bool (*isOfFamily)(GAME_TYPE)) {
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  std::vector<const GameRecord*> legs;
  for (int leg = 0; leg < records.KeptLegs(); ++leg)
    for (const RecordPtr& record : *records.GetRankingListOfMultiGames(leg))
      if (record->uid == uid && isOfFamily(record->gameType)) legs.push_back(&record->Own());
  return legs;
}

// Over all their darts, as in the profile: a long leg weighs more than a short one.
float PerDart(const std::vector<const GameRecord*>& legs, int factor, int (RoundData::*value)() const) {
  int sum = 0, darts = 0;
  for (const GameRecord* leg : legs)
    for (const RoundData& round : leg->roundDatas) {
      sum += factor * (round.*value)();
      darts += round.VaildHitCount();
    }
  return darts ? float(sum) / darts : 0;
}

}  // namespace

float MatchRating::Of(const QList<float>& ppds, const QList<float>& mprs) {
  const qsizetype legs = ppds.size() + mprs.size();
  return legs ? (WeightedRate(ppds, ppdBounds) + WeightedRate(mprs, mprBounds)) / float(legs) : 0;
}

float MatchRating::CaculateRate(qint64 uid) {
  QList<float> ppds, mprs;
  for (const GameRecord* leg : LegsOf(uid, GameTypeExtends::isZeroOne)) ppds << leg->PPD();
  for (const GameRecord* leg : LegsOf(uid, GameTypeExtends::isCricket)) mprs << leg->MPR();
  return Of(ppds, mprs);
}

float MatchRating::PPDOf(qint64 uid) { return PerDart(LegsOf(uid, GameTypeExtends::isZeroOne), 1, &RoundData::GetRoundScore); }

float MatchRating::MPROf(qint64 uid) { return PerDart(LegsOf(uid, GameTypeExtends::isCricket), 3, &RoundData::CricketMarkCount); }
