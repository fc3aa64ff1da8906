/*
 * Sorts the current game type into the kind of board it needs, with the two special crickets
 * tested before cricket in general and ZeroOne as the fallback.
 */
#include "game/standard/scoreboard/ChosenGame.h"
#include "game/framework/GameMGR.h"
#include "shell/GameTypeList.h"

ChosenGame::Kind ChosenGame::GetKind() {
  const GAME_TYPE type = GameMGR::Inst()->curGameType();
  if (type == GAME_TYPE::CRICKET_SCRAM) return Scram;
  if (type == GAME_TYPE::CRICKET_HIDDEN) return HiddenCricket;
  if (GameTypeExtends::isCricket(type)) return Cricket;
  if (GameTypeExtends::isCountUp(type)) return CountUp;
  return GameTypeExtends::isBullHunter(type) ? BullHunter : ZeroOne;
}
