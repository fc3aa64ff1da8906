#pragma once
#include "remoting/console/Console.h"

// Runs the console's screen. It exists only while that is open: a closed console costs no frames.
class ConsoleView : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(ConsoleView, QStringList, lines);  // newest first
  STATE(ConsoleView, QString, input);

public:
  Q_INVOKABLE void Send();
  Q_INVOKABLE void Prev();
  Q_INVOKABLE void Next();
  Q_INVOKABLE void Close();
  Q_INVOKABLE bool HoldsPassword(const QString& line) const;

protected:
  void Wake() override;

private:
  void ShowLines();

  Ref<Remoting::Console> console = Remoting::Console::Inst();
};
