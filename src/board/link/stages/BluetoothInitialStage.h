/*
 * Subscribes to the driver's success, then asks for the start after the pause, and meanwhile
 * offers a console command that skips the wait. DoneEvent must be set before Enter, which copies
 * it.
 */
#pragma once
#include "board/link/stages/LinkStage.h"
#include "remoting/console/CommandHandler.h"

// Switches the driver on, after a pause if one is given.
class BluetoothInitialStage : public LinkStage {
public:
  BluetoothInitialStage(Script& stageOwner, double pauseSeconds)
      : LinkStage(stageOwner, "BluetoothInitialStage"), pause(pauseSeconds) {}

  void Enter() override {
    TraceEvery(1);
    On(&BluetoothCommander::InitialSuccessEvent, DoneEvent);
    After(pause, [] { BluetoothCommander::Inst()->InitialBuletooth(); });
    if (auto* registry = Remoting::CommandHandler::Inst()) registry->command.Register(skipCommand, SkipEvent);
  }

  void Leave() override {
    // The command belongs to this stage and must go with it; the base class ends the delayed calls
    // and subscriptions.
    if (auto* registry = Remoting::CommandHandler::Inst()) registry->command.Unregister(skipCommand);
    LinkStage::Leave();
  }

  Event DoneEvent;
  Event SkipEvent;

private:
  static constexpr auto skipCommand = "SkipBluetooth";

  const double pause;
};
