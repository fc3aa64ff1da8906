/*
 * Passes a reported disconnection on, and asks the driver every five seconds whether the link
 * still stands. If it doesn't, the event handler is told, which covers a loss that no signal
 * announced. Set DisconnectEvent before Enter.
 */
#pragma once
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/stages/LinkStage.h"
#include "engine/bluetooth/BLEController.h"

// Watches a live link. The darts don't pass through here.
class BluetoothReceiveData : public LinkStage {
public:
  explicit BluetoothReceiveData(Script& stageOwner) : LinkStage(stageOwner, "BluetoothReceiveData") {}

  void Enter() override {
    On(&BluetoothCommander::DisconnectPeripheralEvent, DisconnectEvent);
    TraceEvery(checkSeconds, [] {
      if (!BLEController::Inst()->Controller().IsDeviceConnected())
        BLEControllerEventHandler::Inst()->OnBleDidDisconnect("The link has died");
    });
  }

  Event DisconnectEvent;

private:
  static constexpr double checkSeconds = 5;
};
