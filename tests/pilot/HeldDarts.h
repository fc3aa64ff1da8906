#pragma once
#include "game/framework/GameBase.h"
#include "pilot/Pilot.h"

// As a player would, wait with a dart while the game says that none counts yet.
inline void WaitWhileDartsAreHeld(Pilot& pilot) {
  constexpr double longestWait = 60;
  auto isFree = [] {
    GameBase* game = GameMGR::Inst() ? GameMGR::Inst()->GetCurGame() : nullptr;
    return !game || !game->Screen()->areDartsHeld;
  };
  if (!isFree()) pilot.WaitFor(isFree, longestWait);
}
