/*
 * Unless a game overrides it, abandoning leads to the main screen.
 */
#include "board/link/RunningGame.h"
#include "shell/SceneChanger.h"

void RunningGame::AbandonGame() { SceneChanger::ToMain(); }
