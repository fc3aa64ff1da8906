#include "game/framework/GameMGR.h"
#include "pilot/GameSetting.h"

static const GameSetting difficulty("difficulty", [](const GameSetting::Values& values) {
  GameMGR::Inst()->getGameParam().gameDifficulty = Difficulty(values.ChoiceOf(0, {"none", "easy", "middle", "hard"}));
});
