#pragma once
#include "engine/Script.h"

// What the stages of the link ask of the driver, and what they hear back.
class BluetoothCommander : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BluetoothCommander);

public:
  ~BluetoothCommander() override;

  void InitialBuletooth();
  void ScanPeripherals();
  void ConnectPeripheralByName(const QString& peripheral);
  static void WriteLine(const QString& line);  // to the developer console

signals:
  void InitialSuccessEvent();
  void FetchPeripheralEvent(const QString& name);
  void ConnectedPeripheralEvent();
  void DisconnectPeripheralEvent();
  void ErrorEvent(const QString& message);

private:
  void Wake() override;
  void RegisterCommands();
  void DumpDevices();
};
