#pragma once
#include "players/GameSettings.h"

// The rules of 01 for one dart, on both game paths. What it is multiplied by, 1 to 3, decides: a bull that always counts 50
// is a double.
namespace ZeroOneJudge {

enum class Verdict { PlayOn, Bust, Finish };

bool Meets(RoundCondition rule, int multiple);                       // as an in or as an out dart
Verdict Judge(RoundCondition outRule, int multiple, int remainder);  // what would be left after the dart

}  // namespace ZeroOneJudge
