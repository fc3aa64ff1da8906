/*
 * Translates locations through GlobalConverter and adds the range check and the bull rule.
 */
#include "party/protocol/BlockHelper.h"
#include <stdexcept>
#include "board/input/GlobalConverter.h"

namespace Data {

int BlockHelper::ToGroup(LOCATION location) { return GlobalConverter::ToGroup(location); }

int BlockHelper::ToMultiple(LOCATION location, BULL bull) {
  if (!IsDart(location)) throw std::out_of_range("The board has no location " + std::to_string(int(location)) + ".");
  // Under TYPE5050 this location counts double, so ToScore gives 25 * 2 = 50.
  return location == LOCATION::NUMBER_25_ONE && bull == BULL::TYPE5050 ? 2 : GlobalConverter::ToMultiple(location);
}

}  // namespace Data
