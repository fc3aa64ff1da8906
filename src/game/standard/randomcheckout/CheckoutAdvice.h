#pragma once
#include <QStringList>

// The darts that finish a score where any segment may: "T20", "7", "25", "D25". Empty if these darts can't.
struct CheckoutAdvice {
  QStringList BestDartboard(int score) const;  // with one dart
  QStringList BestTwoDarts(int score) const;
  QStringList BestThreeDarts(int score) const;

  bool isSingleBull50 = false;  // then no dart makes 25
};
