#pragma once
#include "engine/bluetooth/IBLEController.h"

// A driver that leaves the radio alone: it finds nothing, and writes what it is asked into the link's log.
class DummyBLEController : public IBLEController {
public:
  using IBLEController::IBLEController;

  void InitBLEFramework(const QString& scanMode) override;
  void ScanForPeripherals() override;
  QString GetScanMode() const override { return {}; }
  QStringList GetListOfDevices() const override;
  bool ConnectPeripheralAtIndex(int peripheralIndex) override;
  bool IsDeviceConnected() const override;
  void SendData(const QByteArray&) override {}
  QString GetUUID() const override { return "00000000-0000-0000-0000-000000000000"; }
  void GetRSSI() override {}
  void ReportLog() override {}
  QString Log(const QString&, const QString&) override { return {}; }
};
