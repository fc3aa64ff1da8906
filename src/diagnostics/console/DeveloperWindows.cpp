/*
 * Binds two flags to the console and the command handler, and listens to the log from then on.
 * Each flag is false while its singleton does not exist.
 */
#include "diagnostics/console/DeveloperWindows.h"
#include "remoting/Log.h"
#include "remoting/console/CommandHandler.h"
#include "shell/log/LogMGR.h"

using Remoting::CommandHandler;
using Remoting::Console;

void DeveloperWindows::Wake() {
  isConsoleShown.setBinding([] { return Console::Inst() && Console::Inst()->show; });
  areCommandsShown.setBinding([] { return CommandHandler::Inst() && CommandHandler::Inst()->show; });
  connect(LogMGR::Inst(), &LogMGR::LineLogged, this, [](const QString& message, QtMsgType type, const QString& stackTrace) {
    Remoting::Log::WriteInfo(message);
    // Info and debug lines go without their stack trace, which would swamp the console.
    if (type != QtInfoMsg && type != QtDebugMsg && !stackTrace.isEmpty()) Remoting::Log::WriteInfo(stackTrace);
  });
}
