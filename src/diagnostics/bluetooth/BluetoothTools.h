#pragma once
#include "board/link/BluetoothInfomation.h"
#include "diagnostics/tools/Tool.h"
#include "engine/bluetooth/BluetoothLE.h"

// Sends the driver the commands for a simulator of the board's module.
class Test_BLEModule_Simulator : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(Test_BLEModule_SimulatorScript)

private:
  void ListControls() override;
  void Command(const QString& name, const QString& text, const QString& message);

  std::optional<bool> isResponseMode;
};

// Asks the driver for the board's signal strength and id.
class TestRSSI_UUID : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestRSSI_UUIDScript)

private:
  void ListControls() override;
};

// Tries each operation of Bluetooth LE, as central and as peripheral.
class TestScript : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestScriptScript)

private:
  void ListControls() override;
  void ListCentral();
  void ListPeripheral();
  void DeviceButton(const QString& name, const QString& text, std::function<void(const QString& address)> action);
  QString ServiceId() const { return Text("serviceUUID"); }
  QString CharacteristicId() const { return Text("characteristicUUID"); }
  QString Records() const;

  BluetoothLE bluetooth;
  BluetoothInfomation records;
  QByteArray data;
};
