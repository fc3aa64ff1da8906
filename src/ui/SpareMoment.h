#pragma once
#include "engine/Script.h"

// Comes a moment after a screen's first picture. Each has a frame of its own, so that none takes long.
class SpareMoment : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(SpareMoment, bool, hasCome);

protected:
  void Start() override;

private:
  void Come();
};
