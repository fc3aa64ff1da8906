#pragma once
#include "game/framework/records/HitData.h"

// A dart of Bull Hunter: whatever is no bull reads as a miss.
class BullHunterScore : public HitData {
public:
  QString ToString() const override { return isBull ? HitData::ToString() : Missed(); }
};
