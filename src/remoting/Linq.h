/*
 * Gives back a shuffled copy, as the list is taken by value.
 */
#pragma once
#include "engine/Random.h"

namespace Remoting::Linq {

template <class List>
List Shuffle(List set) {
  Random::Shuffle(set);
  return set;
}

}  // namespace Remoting::Linq
