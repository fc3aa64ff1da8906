#pragma once
#include <QVarLengthArray>
#include <memory>
#include "board/input/KeyMap.h"
#include "game/framework/GamePlayer.h"

// One dart, or one press of the back key. Games derive their own kinds.
class HitData {
public:
  virtual ~HitData() = default;

  const KeyMap& Row() const;        // of keyCode; an empty row if that names none
  const KeyMap& ThrownRow() const;  // of thrownKeyCode

  virtual QString ToString() const;  // "T20", "7", "S-B", "Miss"
  QString LongText() const;          // "TRIPLE 20", "SINGLE 7", "S-BULL", "Miss"; the words are the language's
  static QString Missed();
  int MarkCount() const { return isMark ? Row().multiplier : 0; }
  int BullMarkCount() const { return isMark && Row().isBull() ? Row().multiplier : 0; }

  // The dart fell out of the board: from now on it is a plain miss.
  virtual void BecomeMiss();

  QString keyCode;        // a game may change it, for a dart that it counts as a miss
  QString thrownKeyCode;  // what a replay sends again
  int score = 0;
  int CricketMarkCount = 0;  // marks that the game credited on its targets
  bool isBack = false;
  bool isMiss = false;
  bool isPass = false;
  bool isTimeOut = false;
  bool isGameFinish = false;
  bool isOver = false;  // its turn went bust
  bool isMark = false;
  bool isBull = false;
  bool isBeforeIn = false;  // its thrower had not met his in rule; a turn of such darts earns no award

  // As they were before the dart; an undo gives them back.
  QVarLengthArray<GamePlayer::STATE, 4> PlayerStates;
  int maxRoundsBefore = 0;
};

using HitPtr = std::shared_ptr<HitData>;
