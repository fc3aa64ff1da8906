/*
 * Tells whether a board location matches a dart's number and multiple.
 */
#include "party/protocol/Records.h"
#include "party/protocol/BlockHelper.h"

bool Data::Dart::IsLocation(LOCATION location) const {
  return Group == BlockHelper::ToGroup(location) && Muit == BlockHelper::ToMultiple(location);
}
