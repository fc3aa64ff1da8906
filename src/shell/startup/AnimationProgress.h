#pragma once
#include "engine/Script.h"

// How far the running change of screen has come, from 0 to 1.
class AnimationProgress : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(AnimationProgress, double, progress);

protected:
  void Wake() override;
};
