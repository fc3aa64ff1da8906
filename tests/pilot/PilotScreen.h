#pragma once
#include <QAnimationDriver>
#include <QImage>
#include <QQuickRenderControl>
#include <QQuickWindow>
#include "engine/Clock.h"

// The pilot's screen: it takes presses and keys, moves animations along the simulated clock, and draws only when asked.
class PilotScreen {
public:
  PilotScreen();

  void Resize(QSize size);
  void Animate();
  bool IsAnimating() const;
  QImage Draw();

  QObject* Mouse(QEvent::Type type, QPointF at);  // gives what has taken it
  void CancelPress(QPointF at);
  void Key(int key, const QString& text);

private:
  class Animations : public QAnimationDriver {
  public:
    qint64 elapsed() const override { return (Clock::Micros() - startedAt) / 1000; }

  protected:
    void start() override {
      startedAt = Clock::Micros();
      QAnimationDriver::start();
    }

  private:
    qint64 startedAt = 0;
  };

  // Never ends. Without a running animation Qt waits for Timer and PauseAnimation in real time.
  class Endless : public QAbstractAnimation {
  public:
    int duration() const override { return -1; }
    void updateCurrentTime(int) override {}
  };

  // Has the focus on behalf of the drawn window: without it no Shortcut answers.
  class Control : public QQuickRenderControl {
  public:
    QWindow* renderWindow(QPoint*) override { return &host; }
    QWindow host;
  };

  Animations animations;
  Endless endless;
  Control control;
  QQuickWindow window;
  QImage picture;
};
