#pragma once
#include <algorithm>
#include <stdexcept>

namespace Uncalled {
// The place of the first element that meets the condition; there must be one. Nothing in the app calls this.
template <class List, class Condition>
int Index(const List& set, Condition condition) {
  const auto found = std::ranges::find_if(set, condition);
  if (found == std::end(set)) throw std::out_of_range("The container does not meet the conditions.");
  return int(found - std::begin(set));
}
}  // namespace Uncalled
