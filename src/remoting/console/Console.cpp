#include "remoting/console/Console.h"
#include "remoting/Log.h"

namespace Remoting {
namespace {

QStringList Words(const QString& line) { return line.split(' ', Qt::SkipEmptyParts); }

}  // namespace

Console::Console() {
  closing = show.addNotifier([this] {
    if (!show) lines->Watch({});
  });
  Remoting::Log::Subscribe(this, [kept = lines](QString record) { kept->Append(record.replace('\r', '\n').split('\n')); });
}

Console::~Console() {
  Remoting::Log::Unsubscribe(this);
  lines->Watch({});
}

bool Console::Send(const QString& line) {
  if (line.isEmpty()) return true;
  const QStringList words = Words(line);
  if (IsSecret(line)) {
    Log(words.first() + " ***");
  } else {
    history.Record(line);
    Log(line);
  }
  isRefused = false;
  OutputEvent.Raise(words);
  return !isRefused;
}

void Console::Refuse(const QString& reason) {
  isRefused = true;
  Log(reason);
}

bool Console::IsSecret(const QString& line) const { return secretNames.contains(Words(line).value(0).toLower()); }

void Console::Echo(Command& command) {
  command.RegisterEvent.Add(this,
                            [this](const QString& name, const auto&, const auto& parameters) { OnRegister(name, parameters); });
  command.UnregisterEvent.Add(this, [this](const QString& name) { Log("remove command " + name + " "); });
}

void Console::Follow(Command& command) {
  Echo(command);
  command.Register("Close", [self = Ref<Console>(this)] {
    if (self) self->show = false;
  });
}

void Console::OnRegister(const QString& name, const QList<CommandParameter>& parameters) {
  QStringList items;
  for (const CommandParameter& parameter : parameters) {
    items.append(parameter.Description + ":" + parameter.TypeName());
    if (parameter.IsSecret()) secretNames.insert(name.toLower());
  }
  Log(QString("add command %1 [%2]").arg(name, items.join(',')));
}

}  // namespace Remoting
