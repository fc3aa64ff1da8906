#pragma once
#include "board/input/GMToolController.h"
#include "engine/Script.h"

// Gives the panel that it stands in the board's back key and Escape, while that is shown.
class BackKey : public Script {
  Q_OBJECT
  QML_ELEMENT

signals:
  void pressed();

protected:
  void Start() override {
    GMToolController::RegUIEvent(this, [this] { emit pressed(); });
  }
};
