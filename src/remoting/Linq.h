#pragma once
#include <algorithm>
#include <stdexcept>
#include "engine/Random.h"

namespace Remoting::Linq {

// The place of the first element that meets the condition; there must be one.
template <class List, class Condition>
int Index(const List& set, Condition condition) {
  const auto found = std::ranges::find_if(set, condition);
  if (found == std::end(set)) throw std::out_of_range("The container does not meet the conditions.");
  return int(found - std::begin(set));
}

template <class List>
List Shuffle(List set) {
  Random::Shuffle(set);
  return set;
}

}  // namespace Remoting::Linq
