#pragma once
#include <QBluetoothDeviceDiscoveryAgent>
#include <QBluetoothDeviceInfo>
#include <memory>
#include "engine/bluetooth/BleConnection.h"
#include "engine/bluetooth/IBLEController.h"

// The driver on Qt Bluetooth. Qt knows only one way to scan, so all scan modes are alike.
class QtBLEController : public IBLEController {
public:
  QtBLEController(BleChannel wanted, QObject* parent);
  static QString AdapterState();  // success, noAdapter or switchedOff

  void InitBLEFramework(const QString& mode) override;
  void ScanForPeripherals() override;
  void KeepTo(const QString& deviceId) override { keptTo = deviceId; }
  QString GetScanMode() const override { return scanMode; }
  QStringList GetListOfDevices() const override;
  bool ConnectPeripheralAtIndex(int peripheralIndex) override;
  bool IsDeviceConnected() const override { return connection && connection->IsOpen(); }
  void SendData(const QByteArray& data) override;
  QString GetUUID() const override;
  void GetRSSI() override;
  void ReportLog() override;
  QString Log(const QString& tag, const QString& message) override;

private:
  void Answer(void (IBLEController::*signal)(const QString&), const QString& text);
  void LetGo();
  void FinishScan();
  std::pair<bool, qsizetype> PlaceInList(const QBluetoothDeviceInfo& found) const;
  void NoteFailure();
  QString RunCommand(const QString& command);

  const BleChannel channel;
  QString scanMode;
  std::unique_ptr<QBluetoothDeviceDiscoveryAgent> scan;
  QList<QBluetoothDeviceInfo> devices;
  QBluetoothDeviceInfo device;
  std::unique_ptr<BleConnection> connection;
  QString keptTo;         // addresses
  QString lastConnected;  // this one comes first in the list
  int refusals = 0;       // of that one, since then
  QStringList failed;     // since they were last connected; the latest is the last
  QStringList trace;
};
