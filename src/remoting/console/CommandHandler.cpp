#include "remoting/console/CommandHandler.h"

namespace Remoting {

void CommandHandler::Argument::SetContent(const QString& text) {
  if (parameter.Conversion(text)) content = text;
}

CommandHandler::CommandHandler() {
  dpi = usualDpi;
  command.RegisterEvent.Add(this, [this](const QString& name, const auto&, const auto& parameters) { Mirror(name, parameters); });
  command.UnregisterEvent.Add(this, [this](const QString& name) {
    functions.removeIf([&](const Function& function) { return function.name == name; });
    FunctionsChanged.Raise();
  });
}

void CommandHandler::Wake() {
  if (Console* console = Console::Inst()) {
    console->Follow(command);
    console->OutputEvent.Add(this, [this](const QStringList& words) { Run(words); });
  }
  command.Register("Close", [this] { show = false; });
  command.Register("SetDpi", [this](int value) { SetDpi(value); });
}

QString CommandHandler::Execute(const Function& function) {
  QStringList words = {function.name};
  for (const Argument& argument : function.arguments) words.append(argument.content);
  return Run(words);
}

CommandHandler::Function* CommandHandler::Find(const QString& name) {
  const auto found = std::ranges::find(functions, name, &Function::name);
  return found == functions.end() ? nullptr : &*found;
}

void CommandHandler::Mirror(const QString& name, const QList<CommandParameter>& parameters) {
  if (Find(name)) return;
  Function& function = functions.emplace_back(Function{name});
  for (const CommandParameter& parameter : parameters) function.arguments.append({parameter, parameter.InitialText()});
  FunctionsChanged.Raise();
}

// A slip in typing is no failure of the app: it is answered where it was typed.
QString CommandHandler::Run(const QStringList& words) {
  if (words.isEmpty()) return {};
  const Ref<Console> console = Console::Inst();
  try {
    if (command.Run(words.first(), words.mid(1)) == 0 && console) console->Log("not message " + words.first());
  } catch (const std::exception& failure) {
    if (console) console->Refuse(failure.what());
    return failure.what();
  }
  return {};
}

void CommandHandler::SetDpi(int value) {
  if (value < 1) throw ArgumentError("Dpi must be 1 or more.");
  dpi = value;
}

}  // namespace Remoting
