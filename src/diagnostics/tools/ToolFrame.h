#pragma once
#include "diagnostics/tools/LineList.h"
#include "engine/Script.h"

// Runs what all tools' screens share: the app's log since it was opened, and the way back to the GM panel.
class ToolFrame : public Script {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(LineList* log READ Log CONSTANT)

public:
  LineList* Log() { return &log; }
  Q_INVOKABLE void Leave();

private:
  void Wake() override;

  LineList log;
};
