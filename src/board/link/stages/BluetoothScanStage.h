#pragma once
#include "board/link/stages/LinkStage.h"

// Scans once, and picks the first device whose name is accepted.
class BluetoothScanStage : public LinkStage {
public:
  using NameTest = std::function<bool(const QString&)>;

  BluetoothScanStage(Script& stageOwner, NameTest test)
      : LinkStage(stageOwner, "BluetoothScanStage"), isAccepted(std::move(test)) {}

  void Enter() override {
    TraceEvery(1);
    After(timeoutSeconds, TimeoutEvent);
    On(&BluetoothCommander::FetchPeripheralEvent, [this](const QString& device) {
      if (!isAccepted(device)) return TellOfRefused(device);
      if (!std::exchange(hasPicked, true)) FetchDeviceEvent(device);
    });
    BluetoothCommander::Inst()->ScanPeripherals();
  }

  std::function<void(const QString&)> FetchDeviceEvent;
  Event TimeoutEvent;

private:
  // With its bytes: a board's name may hold characters that don't show.
  static void TellOfRefused(const QString& device) {
    QByteArray bytes;
    for (const QChar letter : device) bytes += char(letter.cell());
    BluetoothCommander::WriteLine("not found device " + device + ',' + bytes.toHex('-').toUpper() + ' ');
  }

  static constexpr double timeoutSeconds = 10;

  const NameTest isAccepted;
  bool hasPicked = false;
};
