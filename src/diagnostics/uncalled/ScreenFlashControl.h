#pragma once
#include "engine/Script.h"

// Hides and shows an item in quick turns. Nothing in the app uses it.
class ScreenFlashControl : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QQuickItem*, obj1) = nullptr;
  FIELD(double, startTime) = 0.1;
  FIELD(double, repeatTime) = 0.05;

protected:
  void Start() override {
    CallLater("ScreenFlash", startTime, [this] {
      ScreenFlash();
      CallEvery("ScreenFlash", repeatTime, [this] { ScreenFlash(); });
    });
  }

private:
  void ScreenFlash() {
    isLit = !isLit;
    if (obj1) obj1->setVisible(isLit);
  }

  bool isLit = true;
};
