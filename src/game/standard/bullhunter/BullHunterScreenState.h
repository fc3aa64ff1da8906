#pragma once
#include <QQmlEngine>
#include "engine/Fields.h"

// What Bull Hunter shows of the thrower, beside what every game shows. There, a side's score is its number of hits.
class BullHunterScreenState : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("GameBullHunter has one")

  STATE(BullHunterScreenState, int, bullScore);   // 25 for each single bull, 50 for each double
  STATE(BullHunterScreenState, int, flames);      // 0 none, 1 small, 2 big
  STATE(BullHunterScreenState, bool, isFailed);   // this turn has put him out
  STATE(BullHunterScreenState, bool, isRevived);  // but nobody had a hit yet, so all are back in
  STATE(BullHunterScreenState, bool, isChallengerShown);
};
