#pragma once
#include "board/link/stages/LinkStage.h"

// Switches the driver on, after a pause if one is given.
class BluetoothInitialStage : public LinkStage {
public:
  BluetoothInitialStage(Script& stageOwner, double pauseSeconds)
      : LinkStage(stageOwner, "BluetoothInitialStage"), pause(pauseSeconds) {}

  void Enter() override {
    TraceEvery(1);
    On(&BluetoothCommander::InitialSuccessEvent, DoneEvent);
    After(pause, [] { BluetoothCommander::Inst()->InitialBuletooth(); });
  }

  Event DoneEvent;

private:
  const double pause;
};
