/*
 * Runs the words of an input as commands of a table and writes the outcome to a viewer. The
 * table's events keep parameterTexts up to date, from which Help prints its list. The table and
 * the viewer are held by reference and are still used in the destructor, so both must outlive the
 * console.
 */
#include "diagnostics/uncalled/TextConsole.h"

namespace Remoting::Utility {

Console::Console(Command& table, IInput& input, IViewer& output, LogFilter echoes)
    : command(table), viewer(output), filter(echoes) {
  // These handlers are added before "help" is registered, so that its registration reaches them as
  // well.
  command.RegisterEvent.Add(lifetime,
                            [this](const QString& name, const auto&, const auto& parameters) { OnRegister(name, parameters); });
  command.UnregisterEvent.Add(lifetime, [this](const QString& name) { OnUnregister(name); });
  input.OutputEvent.Add(lifetime, [this](const QStringList& words) { Run(words); });
  command.Register("help", [this] { Help(); });
}

// lifetime is still alive in this body, so the handlers can hear of the removal. As the last
// member, it then goes before the map that they use.
Console::~Console() { command.Unregister("help"); }

void Console::OnRegister(const QString& name, const QList<CommandParameter>& parameters) {
  QString text;
  for (const CommandParameter& parameter : parameters)
    text += parameter.Description + (parameter.Description.isEmpty() ? "" : ":") + parameter.TypeName() + " ";
  if (filter == LogFilter::RegisterCommand) viewer.WriteLine("Add Command > " + name + " " + text);
  // The text is kept whatever the filter says, since the filter only governs the echo.
  parameterTexts[name] = text;
}

void Console::OnUnregister(const QString& name) {
  if (filter == LogFilter::RegisterCommand) viewer.WriteLine("Remove Command > " + name);
  parameterTexts.remove(name);
}

void Console::Run(const QStringList& words) {
  if (words.isEmpty()) return;
  try {
    // The first word is the name and the others are its parameters. A result of 0 or less counts
    // as an invalid command. Only an ArgumentError is caught, so anything else that a command
    // throws goes on to the input.
    viewer.WriteLine(command.Run(words.first(), words.mid(1)) > 0 ? QString("Done.") : "Invalid command. " + words.first());
  } catch (const ArgumentError& error) {
    viewer.WriteLine(QString("Parameter error: ") + error.what());
  }
}

void Console::Help() {
  for (const auto& [name, text] : parameterTexts.asKeyValueRange()) viewer.WriteLine(name + " " + text);
}

}  // namespace Remoting::Utility
