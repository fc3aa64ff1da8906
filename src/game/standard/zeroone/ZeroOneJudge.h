#pragma once
#include "board/input/KeyMap.h"
#include "players/GameSettings.h"

// The rules of 01 for one dart.
struct ZeroOneJudge {
  enum class Verdict { PlayOn, Bust, Finish };

  // `remainder` is what would be left after the dart.
  static Verdict Judge(const KeyMap& dart, int remainder, const PlayerGameSetting& rules);
};
