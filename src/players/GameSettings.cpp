/*
 * Puts a seat's handicaps back to their defaults, with the bull read afresh from the app's
 * options, and names that bull.
 */
#include "players/GameSettings.h"
#include "shell/GlobalGameSetting.h"

void PlayerGameSetting::Reset() { *this = {.roundIN = roundIN, .roundOUT = roundOUT}; }

QString PlayerGameSetting::BullName() const { return bullscore_ingame == BULL::TYPE2550 ? "25/50" : "50/50"; }

BULL PlayerGameSetting::UsualBull() { return GlobalGameSetting::Get().singleBull; }
