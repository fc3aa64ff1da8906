#include "diagnostics/console/DeveloperWindows.h"
#include "remoting/Log.h"
#include "remoting/console/CommandHandler.h"
#include "shell/log/LogMGR.h"

using Remoting::CommandHandler;
using Remoting::Console;

void DeveloperWindows::Wake() {
  isConsoleShown.setBinding([] { return Console::Inst() && Console::Inst()->show; });
  areCommandsShown.setBinding([] { return CommandHandler::Inst() && CommandHandler::Inst()->show; });
  connect(LogMGR::Inst(), &LogMGR::LineLogged, this, [](const QString& message) { Remoting::Log::WriteInfo(message); });
}
