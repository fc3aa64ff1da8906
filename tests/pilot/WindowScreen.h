#pragma once
#include "engine/Window.h"
#include "pilot/PilotScreen.h"

// The app's own window, which runs and draws the frames by itself, in real time.
class WindowScreen : public PilotScreen {
public:
  WindowScreen() {
    window.Open();
    window.requestActivate();
  }

  void Resize(QSize size) override { window.resize(size); }
  void Animate() override {}
  bool IsAnimating() const override { return true; }
  QImage Draw() override { return window.grabWindow(); }

private:
  QQuickWindow& Shown() override { return window; }

  Window window;
};
