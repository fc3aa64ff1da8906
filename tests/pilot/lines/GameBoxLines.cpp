#include "pilot/GameBoxDrawing.h"
#include "pilot/PilotLine.h"

namespace {

void Draw(Pilot& pilot, const PilotWords&) { pilot.Print(GameBoxDrawing::Now().Text("\n")); }

// expect-gamebox "darts 1 | __ DT 01 __ PD 60 00 | *1 441 1......"
void Expect(Pilot&, const PilotWords& words) {
  const QString shown = GameBoxDrawing::Now().Text();
  if (shown != PilotWords::Unquoted(words.Word(0))) Pilot::Fail("the Dadu Dod shows \"" + shown + '"');
}

const PilotLine lines[] = {{"gamebox", Draw}, {"expect-gamebox", Expect}};

}  // namespace
