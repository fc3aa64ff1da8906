#pragma once
#include "engine/Script.h"
#include "shell/ShellServices.h"

// Takes the board's back and OK keys, and the phone's back key, from the screen that its item is laid over.
class ScreenKeys : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(double, okRest) = 0;  // seconds

signals:
  void back();
  void ok();

protected:
  void Start() override {
    Service<ShellKeys>::Get().RegUIEvent(this, Bound([this] { emit back(); }), Bound([this] { emit ok(); }), okRest);
  }
};
