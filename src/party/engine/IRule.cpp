/*
 * Chooses the rule class for a party by its game type.
 */
#include "party/engine/IRule.h"
#include "party/engine/rules/BullHunterRule.h"
#include "party/engine/rules/CountUpRule.h"
#include "party/engine/rules/CricketRule.h"
#include "party/engine/rules/ZeroOneRule.h"
#include "shell/GameTypeList.h"

namespace Game {

// The list must not be empty, since its first member is read unchecked. On null,
// Lobby::HandleMatch leaves the group waiting in the lobby.
std::shared_ptr<IRule> CreateRule(const Contestants& members) {
  const GAME_TYPE type = members.front()->Setting().GameType;
  if (GameTypeHelper::IsZeroOne(type)) return std::make_shared<ZeroOneRule>(members);
  if (type == GAME_TYPE::CRICKET_STCRICKET) return std::make_shared<CricketRule>(members);
  if (GameTypeHelper::IsCountUp(type)) return std::make_shared<CountUpRule>(members);
  if (GameTypeHelper::IsBullHunter(type)) return std::make_shared<BullHunterRule>(members);
  return nullptr;
}

}  // namespace Game
