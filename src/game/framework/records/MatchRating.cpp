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

struct Legs {
  QList<float> ppds, mprs;
};

Legs LegsOf(qint64 uid) {
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  Legs legs;
  for (int leg = 0; leg < records.KeptLegs(); ++leg)
    for (const RecordPtr& record : *records.GetRankingListOfMultiGames(leg)) {
      if (record->uid != uid) continue;
      if (GameTypeExtends::isZeroOne(record->gameType)) legs.ppds << record->Own().PPD();
      if (GameTypeExtends::isCricket(record->gameType)) legs.mprs << record->Own().MPR();
    }
  return legs;
}

}  // namespace

float MatchRating::Of(const QList<float>& ppds, const QList<float>& mprs) {
  const qsizetype legs = ppds.size() + mprs.size();
  return legs ? (WeightedRate(ppds, ppdBounds) + WeightedRate(mprs, mprBounds)) / float(legs) : 0;
}

float MatchRating::CaculateRate(qint64 uid) {
  const auto [ppds, mprs] = LegsOf(uid);
  return Of(ppds, mprs);
}

float MatchRating::PPDOf(qint64 uid) { return Average(LegsOf(uid).ppds); }

float MatchRating::MPROf(qint64 uid) { return Average(LegsOf(uid).mprs); }
