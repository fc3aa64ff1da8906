#pragma once
#include "engine/Service.h"

// What the board link asks of the game, which signs in with Service<RunningGame>::Provide.
struct RunningGame {
  virtual ~RunningGame() = default;

  virtual bool IsDecided() const { return false; }  // leaving it loses nothing

  // Of players at this phone. The later games of a match or a series count as begun.
  virtual bool HasDarts() const { return false; }

  // The board is gone and the players leave: for the ranking of a decided game, else for the main screen.
  virtual void AbandonGame();
  virtual bool TakesTouchedDarts() const { return false; }  // a developer plays online without a board
};
