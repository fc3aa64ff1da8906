#include <QCoreApplication>
#include <QMouseEvent>
#include <QQuickItem>
#include <QQuickWindow>
#include "engine/Clock.h"
#include "pilot/PilotLine.h"

// A drag in its parts, to see what shows meanwhile: "hold NAME" puts the finger down, "slide NAME" moves it, and
// "lift NAME" takes it off there.
namespace {

template <QEvent::Type type>
void Finger(Pilot& pilot, const PilotWords& words) {
  const QQuickItem* item = pilot.Find(words.Word(0));
  if (!item) Pilot::Fail("there is no " + words[0]);
  const QPointF at = item->mapToScene(item->boundingRect().center());
  QMouseEvent event(type, at, at, at, type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton,
                    type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton, {});
  event.setTimestamp(Clock::Micros() / 1000);
  QCoreApplication::sendEvent(item->window(), &event);
  pilot.Frame();
}

const PilotLine lines[] = {
    {"hold", Finger<QEvent::MouseButtonPress>},
    {"slide", Finger<QEvent::MouseMove>},
    {"lift", Finger<QEvent::MouseButtonRelease>},
};

}  // namespace
