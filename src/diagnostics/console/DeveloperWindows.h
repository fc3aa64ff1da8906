#pragma once
#include "engine/Script.h"

// Tells the resident scene which developer screens are wanted, and copies the app's log into the console.
class DeveloperWindows : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(DeveloperWindows, bool, isConsoleShown);
  STATE(DeveloperWindows, bool, areCommandsShown);

protected:
  void Wake() override;
};
