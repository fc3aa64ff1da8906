/*
 * Counts the valid darts in each ring of the bull and stores both numbers as text in the record.
 */
#include "game/standard/BullAwards.h"

void BullAwards::Count(GameRecord& record) {
  auto darts = [&](auto isRing) { return QString::number(std::ranges::count_if(record.ValidDarts(), isRing, &HitData::Row)); };
  record.setCustomAwardValue(inner, darts(&KeyMap::isDoubleBull));
  record.setCustomAwardValue(outer, darts(&KeyMap::isSingleBull));
}
