/*
 * Creates the film player's and the sides' objects, which the screen state owns as their Qt
 * parent.
 */
#include "game/presentation/GameScreenState.h"

GameScreenState::GameScreenState(QObject* parent) : QObject(parent) {
  awardFilm->setParent(this);
  for (int side = 0; side < maxSides; ++side) sideStates << new SideState(this);
}
