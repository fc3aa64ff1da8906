#pragma once
#include "engine/Service.h"

// What the board link asks of the game, which signs in with Service<RunningGame>::Provide.
struct RunningGame {
  virtual ~RunningGame() = default;

  // The board is gone and the players give up: mark the game as abandoned, end it and leave for the main screen.
  virtual void AbandonGame();
};
