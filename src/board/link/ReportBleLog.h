#pragma once
#include "engine/Script.h"

// Serves the report button of the box that says that the board is gone.
class ReportBleLog : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(ReportBleLog, bool, hasSupport);
  STATE(ReportBleLog, bool, hasJustReported);

public:
  Q_INVOKABLE void ReportLog();

private:
  void Wake() override;
};
