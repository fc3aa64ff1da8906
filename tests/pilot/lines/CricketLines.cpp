#include "game/framework/GameMGR.h"
#include "pilot/GameSetting.h"
#include "shell/GlobalGameSetting.h"

namespace {

// marks=321000,000000 gives marks in advance: for each seat a digit for each of the first six targets.
const GameSetting marks("marks", [](const GameSetting::Values& values) {
  for (int seat = 0; const auto& player : GameMGR::Inst()->SeatedPlayers()) {
    const QString digits = values.Of(seat++);
    auto& given = player->setting().CricketMarkSetting;
    for (int slot = 0; slot < int(given.size()); ++slot)
      given[slot] = GameSetting::Values{{digits.mid(slot, 1)}}.ChoiceOf(0, {"0", "1", "2", "3"});
  }
});

const GameSetting strokes("strokes", [](const GameSetting::Values& values) {
  GlobalGameSetting::Get().cricketDisplay_III = values.ChoiceOf(0, {"off", "on"}) == 1;
});

}  // namespace
