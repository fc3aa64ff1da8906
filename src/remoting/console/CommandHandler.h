#pragma once
#include "remoting/console/Console.h"

namespace Remoting {

// Holds the app's one table of developer commands, runs the console's lines on it, and keeps what the command window lists.
class CommandHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(CommandHandler);
  STATE(CommandHandler, bool, show);
  STATE(CommandHandler, int, dpi);  // the more, the smaller the command window's type

public:
  static constexpr int usualDpi = 160;

  struct Argument {
    CommandParameter parameter;
    QString content;
    void SetContent(const QString& text);  // unless it isn't one of the enumeration's
  };
  struct Function {
    QString name;
    QList<Argument> arguments;
  };

  CommandHandler();

  QString Execute(const Function& function);  // gives what went wrong, if anything
  Function* Find(const QString& name);

  const std::shared_ptr<Command> table = std::make_shared<Command>();  // for those who may outlive this
  Command& command = *table;
  QList<Function> functions;  // one for each name, oldest first
  Event<> FunctionsChanged;

  // Nothing in the app calls this.
  void Toggle() { show = !show; }

protected:
  void Wake() override;

private:
  void Mirror(const QString& name, const QList<CommandParameter>& parameters);
  QString Run(const QStringList& words);
  void SetDpi(int value);
};

}  // namespace Remoting
