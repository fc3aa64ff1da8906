#pragma once
#include "engine/Script.h"

// Serves the box that says that the board is gone.
class ReportBleLog : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(ReportBleLog, bool, hasJustReported);

public:
  Q_INVOKABLE void ReportLog();
  Q_INVOKABLE void DoExit();
};
