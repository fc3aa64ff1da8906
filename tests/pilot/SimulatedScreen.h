#pragma once
#include <QAnimationDriver>
#include <QQuickRenderControl>
#include "engine/Clock.h"
#include "pilot/PilotScreen.h"

// Moves animations along the simulated clock, and draws only when asked.
class SimulatedScreen : public PilotScreen {
public:
  SimulatedScreen();
  ~SimulatedScreen() override;

  void Resize(QSize size) override;
  void Animate() override;
  bool IsAnimating() const override;
  QImage Draw() override;

private:
  QQuickWindow& Shown() override { return window; }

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
