#pragma once
#include "board/input/HandDart.h"
#include "engine/Script.h"

// Cricket's keys: each sends one dart, in the ring that was chosen last.
class CricketDoHit : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(CricketDoHit, int, multiplier);

public:
  CricketDoHit() { multiplier = 1; }

  Q_INVOKABLE void Do_Hit(int number) const { HandDart{number, multiplier}.Send(); }  // 0 is a miss
  Q_INVOKABLE QString KeyText(int number, int times) const;
};
