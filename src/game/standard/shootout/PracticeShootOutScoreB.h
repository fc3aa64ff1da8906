#pragma once
#include "game/framework/records/HitData.h"

// A dart of Shoot Out: one that brings no block down is stored as a miss, but reads as it was thrown.
class PracticeShootOutScoreB : public HitData {
public:
  HitData AsThrown() const {
    HitData dart;
    dart.keyCode = thrownKeyCode;
    return dart;
  }
  QString ToString() const override { return AsThrown().ToString(); }
};
