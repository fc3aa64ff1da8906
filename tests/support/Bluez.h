#pragma once
#include <QProcess>

// A mock of the system's Bluetooth service, with one board in reach once it is told to "plug in". Qt connects to the system bus
// only once, so each test with it needs a process of its own.
class Bluez {
public:
  Bluez();
  ~Bluez();

  void Do(const QByteArray& command);

private:
  QByteArray ReadLine();

  QProcess process;
};
