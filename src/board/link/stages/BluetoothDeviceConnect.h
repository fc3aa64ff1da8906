/*
 * Asks for the connection and waits for it to fail: ErrorEvent comes after 20 seconds,
 * DisconnectEvent on a disconnection. There is no event for success, so the stage must be left in
 * time. Set both events before Enter, which copies them.
 */
#pragma once
#include "board/link/stages/LinkStage.h"

// Connects to the board that the scan has picked.
class BluetoothDeviceConnect : public LinkStage {
public:
  BluetoothDeviceConnect(Script& stageOwner, QString device)
      : LinkStage(stageOwner, "BluetoothDeviceConnect"), DeviceName(std::move(device)) {}

  void Enter() override {
    TraceEvery(1);
    After(timeoutSeconds, ErrorEvent);
    On(&BluetoothCommander::DisconnectPeripheralEvent, DisconnectEvent);
    BluetoothCommander::Inst()->ConnectPeripheralByName(DeviceName);
  }

  Event DisconnectEvent;
  Event ErrorEvent;

private:
  static constexpr double timeoutSeconds = 20;

  const QString DeviceName;
};
