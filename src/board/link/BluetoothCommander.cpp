#include "board/link/BluetoothCommander.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BleScanModeController.h"
#include "engine/BLEController.h"

void BluetoothCommander::Wake() {
  using Handler = BLEControllerEventHandler;
  const Handler* handler = Handler::Inst();
  connect(handler, &Handler::OnBleDidInitializeEvent, this, &BluetoothCommander::InitialSuccessEvent);
  connect(handler, &Handler::OnBleDidConnectEvent, this, &BluetoothCommander::ConnectedPeripheralEvent);
  connect(handler, &Handler::OnBleDidDisconnectEvent, this, &BluetoothCommander::DisconnectPeripheralEvent);
  connect(handler, &Handler::OnBleDidCompletePeripheralScanEvent, this, [this](const QStringList& names) {
    for (const QString& name : names) emit FetchPeripheralEvent(name);
  });
  for (auto error : {&Handler::OnBleDidInitializeErrorEvent, &Handler::OnBleDidCompletePeripheralScanErrorEvent,
                     &Handler::OnBleDidConnectErrorEvent})
    connect(handler, error, this, &BluetoothCommander::ErrorEvent);
}

void BluetoothCommander::InitialBuletooth() {
  BLEController::Inst()->Controller().InitBLEFramework(BleScanModeController::Inst()->ble_scan_mode);
  BLEController::Command("oldScanMode4SpecialMobile," + BleScanModeController::OldScanModePhones().join(','));
}

void BluetoothCommander::ScanPeripherals() { BLEController::Inst()->Controller().ScanForPeripherals(); }

void BluetoothCommander::ConnectPeripheralByName(const QString& peripheral) {
  IBLEController& driver = BLEController::Inst()->Controller();
  const int index = int(driver.GetListOfDevices().indexOf(peripheral));
  if (index < 0) return qWarning("The board to connect is no longer listed");
  BLEControllerEventHandler::Inst()->BluetoothDevicesName = peripheral;
  driver.Log(IBLEController::traceTag, QString("Connecting to device %1, %2").arg(index).arg(peripheral));
  driver.ConnectPeripheralAtIndex(index);
}
