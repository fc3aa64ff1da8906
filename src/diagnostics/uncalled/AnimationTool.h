#pragma once
#include "engine/Script.h"

// Hides its item once an animation has run often enough. Nothing in the app uses it.
class AnimationTool : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, loopCount) = 1;

  Q_INVOKABLE void AddCount() { ++count; }
  Q_INVOKABLE void CheckCount() {
    if (count >= loopCount) Item()->setVisible(false);
  }

private:
  int count = 0;
};
