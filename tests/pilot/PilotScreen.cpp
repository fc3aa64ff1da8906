#include "pilot/PilotScreen.h"
#include <private/qpointingdevice_p.h>
#include <qpa/qwindowsysteminterface.h>
#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QPointingDevice>
#include "engine/Clock.h"

Q_GUI_EXPORT bool qt_sendShortcutOverrideEvent(QObject*, ulong, int, Qt::KeyboardModifiers, const QString&, bool, ushort);

static const QPointingDevice& Glass() {
  using enum QInputDevice::Capability;
  constexpr int mostFingers = 10;
  static const auto* glass = [] {
    auto* device = new QPointingDevice("glass", 1, QInputDevice::DeviceType::TouchScreen, QPointingDevice::PointerType::Finger,
                                       Position | Area | NormalizedPosition, mostFingers, 0, {}, {}, qApp);
    QWindowSystemInterface::registerInputDevice(device);
    return device;
  }();
  return *glass;
}

static QList<QObject*> Takers(QObject* exclusive, const QList<QPointer<QObject>>& passive) {
  QList<QObject*> takers(passive.begin(), passive.end());  // such as a TapHandler
  if (exclusive) takers.prepend(exclusive);
  return takers;
}

int PilotScreen::Touch(QPointF at) {
  int finger = 0;
  while (fingers.contains(finger)) ++finger;
  fingers[finger] = at;
  Send(finger, QEventPoint::Pressed, Clock::Micros());
  return finger;
}

void PilotScreen::Move(int finger, QPointF to) {
  fingers[finger] = to;
  Send(finger, QEventPoint::Updated, Clock::Micros());
}

void PilotScreen::Lift(int finger) {
  Send(finger, QEventPoint::Released, Clock::Micros());
  fingers.erase(finger);
}

void PilotScreen::Cancel(int finger) {
  if (auto* taker = qobject_cast<QQuickItem*>(TakersOf(finger).value(0))) hasMouse ? taker->ungrabMouse() : taker->ungrabTouchPoints();
  fingers[finger] -= QPointF(Shown().width(), Shown().height()) * 2;
  Lift(finger);
}

void PilotScreen::TouchAgain(QPointF at, qint64 firstMicros) {
  constexpr qint64 between = 200'000, contact = 50'000;
  constexpr int finger = 0;
  fingers[finger] = at;
  Send(finger, QEventPoint::Pressed, firstMicros + between);
  Send(finger, QEventPoint::Released, firstMicros + between + contact);
  fingers.erase(finger);
}

QList<QObject*> PilotScreen::TakersOf(int finger) const {
  if (hasMouse) return mouseTakers;
  const auto* point = QPointingDevicePrivate::get(&Glass())->queryPointById(finger);
  return point ? Takers(point->exclusiveGrabber, point->passiveGrabbers) : QList<QObject*>();
}

void PilotScreen::Send(int finger, QEventPoint::State state, qint64 micros) {
  if (hasMouse) return SendMouse(fingers.at(finger), state, micros);
  QList<QWindowSystemInterface::TouchPoint> points;
  for (const auto& [id, at] : fingers) {
    QWindowSystemInterface::TouchPoint point;
    const QPointF global = Shown().mapToGlobal(at);
    point.id = id;
    point.state = id == finger ? state : QEventPoint::Stationary;
    point.area = QRectF(global, QSizeF(0, 0));
    point.pressure = state == QEventPoint::Released ? 0 : 1;
    points << point;
  }
  QWindowSystemInterface::handleTouchEvent<QWindowSystemInterface::SynchronousDelivery>(&Shown(), micros / 1000, &Glass(), points);
}

void PilotScreen::SendMouse(QPointF at, QEventPoint::State state, qint64 micros) {
  using enum QEventPoint::State;
  const auto type = state == Pressed ? QEvent::MouseButtonPress : state == Released ? QEvent::MouseButtonRelease : QEvent::MouseMove;
  QMouseEvent event(type, at, at, at, state == Updated ? Qt::NoButton : Qt::LeftButton,
                    state == Released ? Qt::NoButton : Qt::LeftButton, {});
  event.setTimestamp(micros / 1000);
  QCoreApplication::sendEvent(&Shown(), &event);
  const auto& point = event.points().first();
  mouseTakers = Takers(event.exclusiveGrabber(point), event.passiveGrabbers(point));
}

void PilotScreen::Key(int key, const QString& text) {
  if (qt_sendShortcutOverrideEvent(&Shown(), 0, key, Qt::NoModifier, text, false, 1)) return;  // as Qt Test does
  for (auto type : {QEvent::KeyPress, QEvent::KeyRelease}) {
    QKeyEvent event(type, key, Qt::NoModifier, text);
    QCoreApplication::sendEvent(&Shown(), &event);
  }
}
