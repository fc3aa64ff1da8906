#pragma once
#include <QSet>
#include "engine/Script.h"
#include "remoting/console/Command.h"
#include "remoting/console/ConsoleLines.h"
#include "remoting/console/Doskey.h"
#include "remoting/console/IViewer.h"

namespace Remoting {

// The developer console, without its screen: the newest lines, the framework's log among them, and the lines typed.
class Console : public Script, public IViewer, public IInput {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(Console);
  STATE(Console, bool, show);

public:
  Console();
  ~Console() override;

  // From any thread.
  void Log(const QString& line) { lines->Append({line}); }
  void WriteLine(const QString& message) override { lines->End(message); }
  void Write(const QString& message) override { lines->Begin(message); }

  bool Send(const QString& line);  // false if it was refused, and should stay in the field to be put right
  void Refuse(const QString& reason);
  bool IsSecret(const QString& line) const;  // it names a command that takes a password
  void Echo(Command& command);               // what is registered and removed; learns the secret commands
  void Follow(Command& command);             // echoes, and adds "Close"

  ConsoleLines& Lines() { return *lines; }
  Doskey history{10};

  // Nothing in the app calls this.
  void Toggle() { show = !show; }

private:
  void OnRegister(const QString& name, const QList<CommandParameter>& parameters);

  std::shared_ptr<ConsoleLines> lines = std::make_shared<ConsoleLines>();
  QPropertyNotifier closing;
  bool isRefused = false;
  QSet<QString> secretNames;  // in lower case; they stay, as a password is typed all the same when the command has just gone
};

}  // namespace Remoting
