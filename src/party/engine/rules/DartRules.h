#pragma once
#include <array>
#include "players/GameSettings.h"
#include "shell/PartyTypes.h"

namespace Game {

constexpr std::array cricketNumbers{20, 19, 18, 17, 16, 15, 25};

template <class Rule>  // an in rule or an out rule
RoundCondition ConditionOf(Rule rule) {
  return RoundCondition(1 + int(rule));
}

}  // namespace Game
