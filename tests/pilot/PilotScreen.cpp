#include "pilot/PilotScreen.h"
#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include "engine/Clock.h"

Q_GUI_EXPORT bool qt_sendShortcutOverrideEvent(QObject*, ulong, int, Qt::KeyboardModifiers, const QString&, bool, ushort);

QObject* PilotScreen::Mouse(QEvent::Type type, QPointF at) {
  const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
  const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
  QMouseEvent event(type, at, at, at, button, buttons, {});
  event.setTimestamp(Clock::Micros() / 1000);
  QCoreApplication::sendEvent(&Shown(), &event);
  const auto& point = event.points().first();
  if (auto* taker = event.exclusiveGrabber(point)) return taker;
  return event.passiveGrabbers(point).value(0);  // a TapHandler
}

// The finger slides off the screen, so that nothing counts it as a tap.
void PilotScreen::CancelPress(QPointF at) {
  if (QQuickItem* taker = Shown().mouseGrabberItem()) taker->ungrabMouse();
  Mouse(QEvent::MouseButtonRelease, at - QPointF(Shown().width(), Shown().height()) * 2);
}

void PilotScreen::Key(int key, const QString& text) {
  if (qt_sendShortcutOverrideEvent(&Shown(), 0, key, Qt::NoModifier, text, false, 1)) return;  // as Qt Test does
  for (auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
    QKeyEvent event(type, key, Qt::NoModifier, text);
    QCoreApplication::sendEvent(&Shown(), &event);
  }
}
