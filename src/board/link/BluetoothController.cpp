#include "board/link/BluetoothController.h"
#include "board/link/LinkReports.h"
#include "board/link/stages/BluetoothDeviceConnect.h"
#include "board/link/stages/BluetoothInitialStage.h"
#include "board/link/stages/BluetoothReceiveData.h"
#include "board/link/stages/BluetoothScanStage.h"

namespace {
constexpr double pauseAfterError = 3;
}

BluetoothController::~BluetoothController() { machine.Termination(); }

void BluetoothController::Wake() {
  // Whatever the stage: a board may also have been connected from the console.
  connect(BluetoothCommander::Inst(), &BluetoothCommander::ConnectedPeripheralEvent, this, &BluetoothController::ToReceive);
  connect(BluetoothCommander::Inst(), &BluetoothCommander::ErrorEvent, this, [this] {
    ConnectStatus = Status::OFFLINE;
    ToInitial(pauseAfterError);
  });
}

bool BluetoothController::Check_VYD_BLE_Devices(const QString& deviceName) const {
  return std::ranges::any_of(devices, [name = deviceName.trimmed()](const QString& entry) {
    const QString beginning = entry.trimmed();
    return !beginning.isEmpty() && name.startsWith(beginning, Qt::CaseInsensitive);
  });
}

// Of several reasons within one frame the last tells how things stand: a link that comes up as its time runs out is kept.
void BluetoothController::SwitchTo(std::shared_ptr<IStage> stage) {
  if (std::exchange(next, std::move(stage))) return;
  CallLater("SwitchStage", 0, [this] {
    machine.Push(std::exchange(next, nullptr));
    machine.Update();
  });
}

void BluetoothController::ToInitial(double pauseSeconds) {
  BluetoothCommander::WriteLine("Bluetooth initial...");
  auto stage = std::make_shared<BluetoothInitialStage>(*this, pauseSeconds);
  stage->DoneEvent = [this] { ToScanPeripherals(); };
  stage->SkipEvent = [this] {
    ConnectStatus = Status::OFFLINE;
    SwitchTo(std::make_shared<SimpleStage>());
  };
  SwitchTo(stage);
}

void BluetoothController::ToScanPeripherals() {
  // One scan follows the other for as long as no board is on: the server need not hear of each.
  if (ConnectStatus != Status::CONNECTING) Service<LinkReports>::Get().DoDartStatus(false);
  ConnectStatus = Status::CONNECTING;
  BluetoothCommander::WriteLine("Begin scan peripherals");
  auto stage = std::make_shared<BluetoothScanStage>(*this, [this](const QString& name) { return Check_VYD_BLE_Devices(name); });
  stage->FetchDeviceEvent = [this](const QString& name) { ToConnect(name); };
  stage->TimeoutEvent = [this] { ToScanPeripherals(); };
  SwitchTo(stage);
}

void BluetoothController::ToConnect(const QString& name) {
  BluetoothCommander::WriteLine("check name is " + name);
  auto stage = std::make_shared<BluetoothDeviceConnect>(*this, name);
  stage->DisconnectEvent = stage->ErrorEvent = [this] { ToScanPeripherals(); };
  SwitchTo(stage);
}

void BluetoothController::ToReceive() {
  ConnectStatus = Status::ONLINE;
  Service<LinkReports>::Get().DoDartStatus(true);
  auto stage = std::make_shared<BluetoothReceiveData>(*this);
  stage->DisconnectEvent = [this] { ToScanPeripherals(); };
  SwitchTo(stage);
}
