/*
 * Stands in for a radio driver by writing a line to the link's log for the calls defined here. The
 * queries answer with an empty list or false, so a caller gets no device and no connection.
 */
#include "board/link/DummyBLEController.h"
#include "board/link/BluetoothLog.h"

// "Scan For Peripherals" stands for the operation ScanForPeripherals.
static void Record(const QString& words) {
  // The copy is needed because remove() changes the string in place.
  BluetoothLog::Add("Bluetooth control " + words + " [IBLEController." + QString(words).remove(' ') + ']');
}

void DummyBLEController::InitBLEFramework(const QString&) { Record("Init BLE Framework"); }

void DummyBLEController::ScanForPeripherals() { Record("Scan For Peripherals"); }

QStringList DummyBLEController::GetListOfDevices() const {
  Record("Get List Of Devices");
  return {};
}

bool DummyBLEController::ConnectPeripheralAtIndex(int) {
  Record("Connect Peripheral At Index");
  return false;
}

bool DummyBLEController::IsDeviceConnected() const {
  Record("Is Device Connected");
  return false;
}
