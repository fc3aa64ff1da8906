#include "board/input/KeyMapMGR.h"
#include "game/standard/target/Game_Target.h"
#include "pilot/GameSetting.h"

namespace {

// Changes the choice of the game that is about to start, and presses OK once it has all that it needs.
void Choose(std::function<void(SelectController&)> change) {
  auto choose = [change] {
    auto* game = qobject_cast<Game_Target*>(GameMGR::Inst()->GetCurGame());
    if (!game) return;
    SelectController& choice = *game->Choice();
    change(choice);
    if (choice.count > 0 && !choice.areas.value().isEmpty()) choice.OK();
  };
  QObject::connect(GameMGR::Inst(), &GameMGR::HandleWhenAssignGame, GameMGR::Inst(), choose, Qt::SingleShotConnection);
}

// areas=T20,S20,I7,SB: "S20" is the outer single.
const GameSetting areas("areas", [](const GameSetting::Values& values) {
  for (const QString& name : values) {
    const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name));
    if (!key || !key->isSegment()) Pilot::Fail("there is no area " + name);
    Choose([key](SelectController& choice) { choice.ChangeAreaColor(GamePanelController::AreaOf(*key), true); });
  }
});

const GameSetting hits("hits", [](const GameSetting::Values& values) {
  Choose([count = values.NumberOf(0)](SelectController& choice) { choice.Select_Target_Hit(count); });
});

}  // namespace
