/*
 * Listens to the app's log from Wake on, and keeps each line that isn't a debug message.
 */
#include "diagnostics/tools/ToolFrame.h"
#include "diagnostics/gm/GMPanel.h"
#include "shell/log/LogMGR.h"

void ToolFrame::Wake() {
  connect(LogMGR::Inst(), &LogMGR::LineLogged, this, [this](const QString& message, QtMsgType type) {
    if (type != QtDebugMsg) log.Add(message);
  });
}

void ToolFrame::Leave() { GMPanel::Inst()->LeaveTool(); }
