#pragma once
#include "game/framework/records/GameRecord.h"

// What a screen's `roundMarks` hold: three for each round of the record, and -1 for a dart that isn't thrown.
template <class Count>
QList<int> MarksByDart(const GameRecord& record, Count marksOf) {
  QList<int> marks;
  for (const RoundData& round : record.roundDatas)
    for (int dart = 0; dart < 3; ++dart) marks << (dart < round.VaildHitCount() ? marksOf(*round.VaildHitDatas[dart]) : -1);
  return marks;
}
