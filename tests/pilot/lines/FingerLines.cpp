#include <QQuickItem>
#include "pilot/PilotLine.h"
#include "pilot/PilotScreen.h"

// A drag in its parts, to see what shows meanwhile, or to tap with another finger: "hold NAME" puts the finger down,
// "slide NAME" moves it, and "lift NAME" takes it off there.
namespace {

std::optional<int> held;

QPointF Center(Pilot& pilot, const PilotWords& words) {
  const QQuickItem* item = pilot.Find(words.Word(0));
  if (!item) Pilot::Fail("there is no " + words[0]);
  return item->mapToScene(item->boundingRect().center());
}

void Hold(Pilot& pilot, const PilotWords& words) {
  held = pilot.Screen().Touch(Center(pilot, words));
  pilot.Frame();
}

void Slide(Pilot& pilot, const PilotWords& words) {
  if (!held) Pilot::Fail("no finger is held");
  pilot.Screen().Move(*held, Center(pilot, words));
  pilot.Frame();
}

void Lift(Pilot& pilot, const PilotWords& words) {
  Slide(pilot, words);
  pilot.Screen().Lift(*std::exchange(held, {}));
  pilot.Frame();
}

const PilotLine lines[] = {{"hold", Hold}, {"slide", Slide}, {"lift", Lift}};

}  // namespace
