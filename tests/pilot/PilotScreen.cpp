#include "pilot/PilotScreen.h"
#include <private/qabstractanimation_p.h>
#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QQuickRenderTarget>
#include "engine/App.h"

Q_GUI_EXPORT bool qt_sendShortcutOverrideEvent(QObject*, ulong, int, Qt::KeyboardModifiers, const QString&, bool, ushort);

PilotScreen::PilotScreen() : window(&control) {
  animations.install();
  endless.start();
  window.setColor(Qt::black);
  App::Get().SetUp(window.contentItem());
  control.host.show();
  control.host.requestActivate();
  QFocusEvent focus(QEvent::FocusIn);  // without it no item gets the keys
  QCoreApplication::sendEvent(&window, &focus);
}

void PilotScreen::Resize(QSize size) {
  window.setGeometry({{}, size});
  window.contentItem()->setSize(size);
}

void PilotScreen::Animate() {
  if (animations.isRunning()) animations.advance();
  control.polishItems();
}

bool PilotScreen::IsAnimating() const { return QUnifiedTimer::instance()->runningAnimationCount() > 1; }

QImage PilotScreen::Draw() {
  if (picture.size() != window.size()) {
    picture = QImage(window.size(), QImage::Format_RGB32);
    window.setRenderTarget(QQuickRenderTarget::fromPaintDevice(&picture));
  }
  control.beginFrame();
  control.sync();
  control.render();
  control.endFrame();
  return picture;
}

QObject* PilotScreen::Mouse(QEvent::Type type, QPointF at) {
  const auto buttons = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
  const auto button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
  QMouseEvent event(type, at, at, at, button, buttons, {});
  event.setTimestamp(Clock::Micros() / 1000);
  QCoreApplication::sendEvent(&window, &event);
  const auto& point = event.points().first();
  if (auto* taker = event.exclusiveGrabber(point)) return taker;
  return event.passiveGrabbers(point).value(0);  // a TapHandler
}

// The finger slides off the screen, so that nothing counts it as a tap.
void PilotScreen::CancelPress(QPointF at) {
  if (QQuickItem* taker = window.mouseGrabberItem()) taker->ungrabMouse();
  Mouse(QEvent::MouseButtonRelease, at - QPointF(window.width(), window.height()) * 2);
}

void PilotScreen::Key(int key, const QString& text) {
  if (qt_sendShortcutOverrideEvent(&window, 0, key, Qt::NoModifier, text, false, 1)) return;  // as Qt Test does
  for (auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
    QKeyEvent event(type, key, Qt::NoModifier, text);
    QCoreApplication::sendEvent(&window, &event);
  }
}
