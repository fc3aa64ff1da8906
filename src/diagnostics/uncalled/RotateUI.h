#pragma once
#include "engine/Script.h"

// Turns its item with the next frame. Of several requests before that, the last counts. Nothing in the app uses it.
class RotateUI : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE void DoRotate(double counterClockwise) {
    CancelCall("Rotate");
    CallLater("Rotate", 0, [=, this] { Item()->setRotation(Item()->rotation() - counterClockwise); });
  }
};
