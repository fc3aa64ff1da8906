#pragma once
#include "engine/Script.h"
#include "shell/widgets/FiveTaps.h"

struct GMToolListener {
  virtual void OnUnlocked() {}  // by each gesture, not only the first
};

// The hidden gesture that unlocks the testers' tools.
class EnableGMTool : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  static inline QProperty<bool> isEnable{false};  // for the rest of the run

  Q_INVOKABLE void DoClick();

private:
  FiveTaps gesture;
};
