#include "board/link/BluetoothCommander.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BleScanModeController.h"
#include "board/link/BluetoothController.h"
#include "engine/bluetooth/BLEController.h"
#include "remoting/console/CommandHandler.h"

namespace {

IBLEController& Driver() { return BLEController::Inst()->Controller(); }

}  // namespace

BluetoothCommander::~BluetoothCommander() {
  if (auto* registry = Remoting::CommandHandler::Inst())
    for (const char* name : {"InitialBuletooth", "ScanPeripherals", "DumpDevices", "ConnectPeripheralByName"})
      registry->command.Unregister(name);
}

void BluetoothCommander::Wake() {
  using Handler = BLEControllerEventHandler;
  const Handler* handler = Handler::Inst();
  const auto passOn = [&](auto report, const char* line, auto event) {
    connect(handler, report, this, [this, line, event] {
      WriteLine(line);
      (this->*event)();
    });
  };
  passOn(&Handler::OnBleDidInitializeEvent, "InitBLEFramework success .", &BluetoothCommander::InitialSuccessEvent);
  passOn(&Handler::OnBleDidConnectEvent, "connected.", &BluetoothCommander::ConnectedPeripheralEvent);
  passOn(&Handler::OnBleDidDisconnectEvent, "Disconnect ", &BluetoothCommander::DisconnectPeripheralEvent);
  connect(handler, &Handler::OnBleDidCompletePeripheralScanEvent, this, [this](const QStringList& names) {
    for (const QString& name : names) {
      WriteLine("Found peripheral name[" + name + "] ");
      emit FetchPeripheralEvent(name);
    }
  });
  for (auto error : {&Handler::OnBleDidInitializeErrorEvent, &Handler::OnBleDidCompletePeripheralScanErrorEvent,
                     &Handler::OnBleDidConnectErrorEvent})
    connect(handler, error, this, [this](const QString& message) {
      WriteLine("ble error " + message);
      emit ErrorEvent(message);
    });
  RegisterCommands();
}

void BluetoothCommander::RegisterCommands() {
  auto* registry = Remoting::CommandHandler::Inst();
  if (!registry) return;
  registry->command.Register("InitialBuletooth", [this] { InitialBuletooth(); });
  registry->command.Register("ScanPeripherals [rssi_only]", [this](bool) { ScanPeripherals(); });
  registry->command.Register("DumpDevices", [this] { DumpDevices(); });
  registry->command.Register("ConnectPeripheralByName [peripheral]",
                             [this](const QString& name) { ConnectPeripheralByName(name); });
}

void BluetoothCommander::InitialBuletooth() {
  WriteLine("Begin initial bluetooth...");
  Driver().InitBLEFramework(BleScanModeController::Inst()->ble_scan_mode);
  BLEController::Command("oldScanMode4SpecialMobile," + BleScanModeController::OldScanModePhones().join(','));
}

void BluetoothCommander::ScanPeripherals() {
  Driver().ScanForPeripherals();
  WriteLine("Execute ScanPeripherals. ");
}

void BluetoothCommander::DumpDevices() {
  WriteLine("Begin dump bluetooth devices");
  for (const QString& name : Driver().GetListOfDevices()) WriteLine(name);
  WriteLine("End dump bluetooth devices");
}

void BluetoothCommander::ConnectPeripheralByName(const QString& peripheral) {
  const auto isBoard = [](const QString& name) { return BluetoothController::Inst()->Check_VYD_BLE_Devices(name); };
  const QStringList names = Driver().GetListOfDevices();
  const auto first = std::ranges::find_if(names, isBoard);
  if (!isBoard(peripheral) || first == names.end())
    return qWarning("There is no board to connect for \"%s\"", qPrintable(peripheral));
  BLEControllerEventHandler::Inst()->BluetoothDevicesName = *first;
  Driver().Log(IBLEController::traceTag, "Connecting to " + *first);
  Driver().ConnectPeripheralAtIndex(int(first - names.begin()));
}

void BluetoothCommander::WriteLine(const QString& line) {
  if (auto* console = Remoting::Console::Inst()) console->Log(line);
}
