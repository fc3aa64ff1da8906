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
      if (isAccepted(device) && !std::exchange(hasPicked, true)) FetchDeviceEvent(device);
    });
    BluetoothCommander::Inst()->ScanPeripherals();
  }

  std::function<void(const QString&)> FetchDeviceEvent;
  Event TimeoutEvent;

private:
  static constexpr double timeoutSeconds = 10;

  const NameTest isAccepted;
  bool hasPicked = false;
};
