#pragma once
#include <QList>

// A player's level from 1 to 18, by his averages in the 01 and Cricket legs of a match; 0 without such a leg.
namespace MatchRating {

float Of(const QList<float>& ppds, const QList<float>& mprs);
float CaculateRate(qint64 uid);  // from the kept legs

// His averages over all darts of the kept legs: PPD from 01, MPR from Cricket; 0 without such a leg.
float PPDOf(qint64 uid);
float MPROf(qint64 uid);

}  // namespace MatchRating
