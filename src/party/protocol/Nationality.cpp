/*
 * Turns a nationality into its text, with the enum number as index into the country table.
 */
#include "party/protocol/Nationality.h"
#include <stdexcept>
#include "players/Countries.h"

namespace Data {

// Stops the build when table and enum differ in length; YEMEN must stay the last value.
static_assert(Countries::count == int(NATIONALITY::YEMEN) + 1);

QString NationDescriptionHelper::GetDescription(NATIONALITY nation) {
  if (IsKnown(nation)) return Countries::Description(int(nation));
  throw std::out_of_range("the enum " + std::to_string(int(nation)) + " have not find NationDescriptionAttribute.");
}

}  // namespace Data
