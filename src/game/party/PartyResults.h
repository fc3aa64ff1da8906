#pragma once
#include "game/framework/records/GameRecord.h"

// The award of this name becomes the number of the record's darts that pass the test.
template <class Test>
void CountAward(GameRecord& record, const QString& name, Test test) {
  record.setCustomAwardValue(
      name, QString::number(std::ranges::count_if(record.ValidDarts(), [&](const HitPtr& dart) { return test(*dart); })));
}
