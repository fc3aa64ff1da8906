#pragma once
#include "remoting/console/CommandHandler.h"

// Runs the screen that lists the developer commands.
class CommandView : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(CommandView, QStringList, names);  // newest first
  STATE(CommandView, double, typeScale);
  STATE(CommandView, QString, failure);  // of the command that ran last

public:
  // For each argument: label, content, secret, and the members of an enumeration.
  Q_INVOKABLE QVariantList ArgumentsOf(const QString& name) const;
  Q_INVOKABLE void SetContent(const QString& name, int index, const QString& text);
  Q_INVOKABLE void Execute(const QString& name);
  Q_INVOKABLE void Close() { handler->show = false; }

protected:
  void Wake() override;

private:
  void ShowNames();

  Ref<Remoting::CommandHandler> handler = Remoting::CommandHandler::Inst();
};
