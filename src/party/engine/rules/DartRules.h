#pragma once
#include <array>
#include "party/protocol/BlockHelper.h"

namespace Game {

constexpr std::array cricketNumbers{20, 19, 18, 17, 16, 15, 25};

// Whether a dart meets an in rule or an out rule.
template <class Rule>
bool Meets(Rule rule, LOCATION location, BULL bull) {
  const int multiple = Data::BlockHelper::ToMultiple(location, bull);
  return rule == Rule::OPEN || multiple == 2 || (rule == Rule::MASTER && multiple == 3);
}

}  // namespace Game
