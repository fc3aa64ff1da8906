#pragma once
#include <QMap>
#include "remoting/console/Command.h"
#include "remoting/console/IViewer.h"

namespace Remoting::Utility {

// Joins an input and a viewer to a command table, for a host of the framework that has no screen. Nothing in the app
// uses it.
class Console {
public:
  enum class LogFilter { None, RegisterCommand };

  Console(Command& table, IInput& input, IViewer& output, LogFilter echoes);
  ~Console();

private:
  void OnRegister(const QString& name, const QList<CommandParameter>& parameters);
  void OnUnregister(const QString& name);
  void Run(const QStringList& words);
  void Help();

  Command& command;
  IViewer& viewer;
  LogFilter filter;
  QMap<QString, QString> parameterTexts;
  Lifetime lifetime;
};

}  // namespace Remoting::Utility
