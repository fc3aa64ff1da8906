#pragma once
#include <QImage>
#include <QQuickWindow>

// What the pilot sees and presses.
class PilotScreen {
public:
  virtual ~PilotScreen() = default;

  virtual void Resize(QSize size) = 0;
  virtual void Animate() = 0;
  virtual bool IsAnimating() const = 0;
  virtual QImage Draw() = 0;

  QObject* Mouse(QEvent::Type type, QPointF at);  // gives what has taken it
  void CancelPress(QPointF at);
  void Key(int key, const QString& text);

private:
  virtual QQuickWindow& Shown() = 0;
};
