#pragma once
#include <QImage>
#include <QQuickWindow>
#include <map>

// What the pilot sees, and touches with as many fingers as a line needs.
class PilotScreen {
public:
  static inline bool hasMouse = false;  // instead of fingers

  virtual ~PilotScreen() = default;

  virtual void Resize(QSize size) = 0;
  virtual void Animate() = 0;
  virtual bool IsAnimating() const = 0;
  virtual QImage Draw() = 0;

  int Touch(QPointF at);  // gives the finger
  void Move(int finger, QPointF to);
  void Lift(int finger);
  void Cancel(int finger);  // nothing counts it as a tap
  QList<QObject*> TakersOf(int finger) const;  // the one that alone has it comes first
  // It comes down again in the same place, as quickly as in a double tap, however late the app gets to it.
  void TouchAgain(QPointF at, qint64 firstMicros);

  void Key(int key, const QString& text);

private:
  virtual QQuickWindow& Shown() = 0;
  void Send(int finger, QEventPoint::State state, qint64 micros);
  void SendMouse(QPointF at, QEventPoint::State state, qint64 micros);

  std::map<int, QPointF> fingers;
  QList<QObject*> mouseTakers;
};
