#include "players/GameSettings.h"

GlobalGameSetting& GlobalGameSetting::Get() {
  static GlobalGameSetting setting;
  return setting;
}

void PlayerGameSetting::Reset() { *this = {.roundIN = roundIN, .roundOUT = roundOUT}; }
