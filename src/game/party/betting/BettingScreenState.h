#pragma once
#include <QQmlEngine>
#include "engine/Fields.h"

// What a betting game shows beside what every game shows. There, a side's score is its gold, and the gate is what is lit.
class BettingScreenState : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("GameBetting has one")

  STATE(BettingScreenState, int, bank);
  STATE(BettingScreenState, int, stake);
  STATE(BettingScreenState, QString, turnResult);  // "+15"
  STATE(BettingScreenState, bool, isBroke);        // the thrower

  // The gate, as far as it has come up.
  STATE(BettingScreenState, QStringList, gate);        // "7", "D-BULL"
  STATE(BettingScreenState, QStringList, posts);       // likewise
  STATE(BettingScreenState, QStringList, postFields);  // as Board names them
  STATE(BettingScreenState, bool, isOpenRing);
  STATE(BettingScreenState, bool, hasGhosts);
  STATE(BettingScreenState, bool, isDrawing);

  // The bet.
  STATE(BettingScreenState, bool, isBetOpen);
  STATE(BettingScreenState, bool, isBetClosing);  // its last chips are landing
  STATE(BettingScreenState, int, secondsLeft);

  // For a while.
  STATE(BettingScreenState, QString, resultWords);    // "In the gate"; empty: no result is shown
  STATE(BettingScreenState, QString, resultRing);     // "Triple ×3"
  STATE(BettingScreenState, QString, resultAmount);   // "+15"
  STATE(BettingScreenState, QString, lostStakeNote);  // of the turn before
  STATE(BettingScreenState, bool, isGoldRaining);
  STATE(BettingScreenState, bool, isInfoShown);
};
