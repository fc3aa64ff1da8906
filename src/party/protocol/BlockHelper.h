#pragma once
#include "party/protocol/PartyEnums.h"

namespace Data {

// What a location means. For one that is no dart ToGroup gives 0, and those below it fail.
struct BlockHelper {
  static bool IsDart(LOCATION location) { return location >= LOCATION::NUMBER_1_ONE_INSIDE && location <= LOCATION::MISS; }

  static int ToGroup(LOCATION location);  // 1 to 20, 25 for the bull, 0 for a miss
  static int ToMultiple(LOCATION location, BULL bull = BULL::TYPE2550);
  static int ToCricketMark(LOCATION location) { return ToMultiple(location); }
  static int ToScore(LOCATION location, BULL bull) { return ToGroup(location) * ToMultiple(location, bull); }
};

}  // namespace Data
