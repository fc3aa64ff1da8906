#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/party/landmine/Minefield.h"
#include "pilot/GameSetting.h"
#include "pilot/Pilot.h"

// mines=I7,T7,S7,D11 lays these and no others.
static const GameSetting mines("mines", [](const GameSetting::Values& values) {
  QList<int> cells;
  for (const QString& name : values) {
    const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name));
    if (!key || !key->isSegment() || key->isBull()) Pilot::Fail("no mine can lie under " + name);
    if (!cells.contains(Minefield::CellOf(*key))) cells << Minefield::CellOf(*key);
  }
  Random::Give("mines", cells);
});
