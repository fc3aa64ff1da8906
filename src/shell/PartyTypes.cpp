/*
 * Sorts game types into families through GameTypeExtends and tells which of them have a party
 * rule.
 */
#include "shell/PartyTypes.h"
#include "shell/GameTypeList.h"

bool GameTypeHelper::IsZeroOne(GAME_TYPE type) { return GameTypeExtends::isZeroOne(type); }
bool GameTypeHelper::IsCricket(GAME_TYPE type) { return GameTypeExtends::isCricket(type); }
// A type after PARTY_CASINO gives false here, even if GameTypeExtends would call it a count-up.
bool GameTypeHelper::IsCountUp(GAME_TYPE type) { return type <= GAME_TYPE::PARTY_CASINO && GameTypeExtends::isCountUp(type); }
bool GameTypeHelper::IsBullHunter(GAME_TYPE type) { return GameTypeExtends::isBullHunter(type); }
bool GameTypeHelper::HasPartyRule(GAME_TYPE type) {
  return IsZeroOne(type) || type == GAME_TYPE::CRICKET_STCRICKET || IsCountUp(type) || IsBullHunter(type);
}
