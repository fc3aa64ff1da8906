/*
 * Runs a mock in Python as a child process and talks with it in lines: the bus address first, then
 * a "done" for each command.
 */
#include "support/Bluez.h"
#include <gtest/gtest.h>

Bluez::Bluez() {
  process.setProcessChannelMode(QProcess::ForwardedErrorChannel);
  process.start("/usr/bin/python3", {SOURCE_FOLDER "/tests/engine/bluez_mock.py"});
  const QByteArray address = ReadLine();
  EXPECT_FALSE(address.isEmpty()) << "needs python3-dbusmock";
  qputenv("DBUS_SYSTEM_BUS_ADDRESS", address);
  qputenv("BLUETOOTH_FORCE_DBUS_LE_VERSION", "5.66");
}

Bluez::~Bluez() {
  process.closeWriteChannel();
  process.waitForFinished();
}

void Bluez::Do(const QByteArray& command) {
  process.write(command + '\n');
  EXPECT_EQ(ReadLine(), "done");
}

// Empty on a timeout or an ended process, which fails the caller's check.
QByteArray Bluez::ReadLine() {
  while (!process.canReadLine())
    if (!process.waitForReadyRead()) return {};
  return process.readLine().trimmed();
}
