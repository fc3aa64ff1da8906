#include "players/GameSettings.h"

GlobalGameSetting& GlobalGameSetting::Get() {
  static GlobalGameSetting setting;
  return setting;
}

void PlayerGameSetting::Reset() { *this = {.roundIN = roundIN, .roundOUT = roundOUT}; }

QString PlayerGameSetting::BullName() const { return bullscore_ingame == InGame_Bull_Score::Bull2550 ? "25/50" : "50/50"; }
