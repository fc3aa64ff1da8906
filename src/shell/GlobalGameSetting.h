#pragma once
#include <QtQml/qqmlregistration.h>
#include "engine/Fields.h"
#include "shell/Bull.h"

// The options of the whole app for its games, and their only place: what else speaks of them asks here. Each property is a
// setting: the settings screen binds to it, and UserFile stores it as "GlobalSetting" with its name.
struct GlobalGameSetting {
  Q_GADGET
  QML_VALUE_TYPE(gameOptions)
  Q_PROPERTY(bool singleBull50 READ singleBullScore_50 WRITE SetSingleBull50)
  Q_PROPERTY(bool cricketDisplayIII MEMBER cricketDisplay_III)

public:
  static GlobalGameSetting& Get();

  bool singleBullScore_50() const { return singleBull == BULL::TYPE5050; }
  void SetSingleBull50(bool is) { singleBull = is ? BULL::TYPE5050 : BULL::TYPE2550; }

  FIELD(int, iMatch) = 0;  // level of computer players, 1 to 5; 0: none chosen
  BULL singleBull = BULL::TYPE5050;
  bool cricketDisplay_III = false;          // strokes in place of discs
  FIELD(int, roundLimit) = 20;              // of games that set none of their own; 0: none
  FIELD(int, switchRoundSec) = 0;           // until the turn passes by itself; 0: wait for the player
  FIELD(bool, isSwitchRoundAlike) = false;  // on the party path, too, which has times of its own
};
