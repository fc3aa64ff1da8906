/*
 * Wraps the driver's calls for the link's stages and the developer console, and passes the event
 * handler's reports on as its own events. Stages and console commands use the same methods, so
 * both take the same path. Connecting goes through a fresh look at the driver's device list, and
 * the chosen name is left with the event handler before the driver is called.
 */
#include "board/link/BluetoothCommander.h"
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BleScanModeController.h"
#include "board/link/BluetoothController.h"
#include "engine/bluetooth/BLEController.h"
#include "remoting/console/CommandHandler.h"

namespace {

IBLEController& Driver() { return BLEController::Inst()->Controller(); }

void Trace(const QString& line) { Driver().Log(IBLEController::traceTag, line); }

void TraceAndLog(const QString& line) {
  Trace(line);
  qInfo().noquote() << line;
}

// Two names give {"data":["A","B"]}.
QString DeviceList(const QStringList& names) {
  return QJsonDocument(QJsonObject{{"data", QJsonArray::fromStringList(names)}}).toJson(QJsonDocument::Compact);
}

}  // namespace

BluetoothCommander::~BluetoothCommander() {
  // The commands hold this object's pointer, so they must go before it does. The registry may
  // already be gone, hence the check.
  if (auto* registry = Remoting::CommandHandler::Inst())
    for (const char* name : {"InitialBuletooth", "ScanPeripherals", "DumpDevices", "ConnectPeripheralByName"})
      registry->command.Unregister(name);
}

void BluetoothCommander::Wake() {
  using Handler = BLEControllerEventHandler;
  const Handler* handler = Handler::Inst();
  // Builds one connection that writes a console line and then emits our event. The inner lambda
  // copies its values because it outlives Wake(); the line pointers stay valid as they point to
  // string literals.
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
    // One event goes out per name, so a scan that found nothing emits none.
    for (const QString& name : names) {
      WriteLine("Found peripheral name[" + name + "] ");
      emit FetchPeripheralEvent(name);
    }
  });
  // Failures of all three steps end in the same event, and the listener cannot tell from it which
  // step failed.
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
  // Without a console registry the link works as usual, just without commands.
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
  // The models follow the command name in one comma-separated string.
  BLEController::Command("oldScanMode4SpecialMobile," + BleScanModeController::OldScanModePhones().join(','));
}

void BluetoothCommander::ScanPeripherals() {
  // Has to come before the scan, since the driver applies the board to keep to in the next scan.
  BLEControllerEventHandler::Inst()->KeepToBoardOfGame();
  Driver().ScanForPeripherals();
  WriteLine("Execute ScanPeripherals. ");
}

void BluetoothCommander::DumpDevices() {
  WriteLine("Begin dump bluetooth devices");
  WriteLine(DeviceList(Driver().GetListOfDevices()));
  WriteLine("End dump bluetooth devices");
}

// The name only tells whether to go on: what is connected is the first board of the driver's newest list.
void BluetoothCommander::ConnectPeripheralByName(const QString& peripheral) {
  const auto isBoard = [](const QString& name) { return BluetoothController::Inst()->Check_VYD_BLE_Devices(name); };
  const QString call = "ConnectPeripheralByName(" + peripheral + ") .. ";
  Trace(call + "start ...");
  if (!isBoard(peripheral)) return Trace(call + "not VYD BLE ...");

  const QStringList names = Driver().GetListOfDevices();
  Trace("json list : " + DeviceList(names));
  const auto first = std::ranges::find_if(names, isBoard);
  // The list may have changed since the name was reported, so finding no board is an ordinary
  // outcome.
  if (first == names.end()) return TraceAndLog("Not Find VYD BLE Device");
  // The position counts every name in the list, not only boards: if B and C of A, B, C pass the
  // check, the index is 1.
  const int index = int(first - names.begin());
  TraceAndLog(QString("===================== Find VYD BLE Device At : %1 , deviceName = %2").arg(index).arg(*first));
  // Must be set before connecting, because OnBleDidConnect() derives the kind of board from it.
  BLEControllerEventHandler::Inst()->BluetoothDevicesName = *first;
  Driver().ConnectPeripheralAtIndex(index);
}

void BluetoothCommander::WriteLine(const QString& line) {
  if (auto* console = Remoting::Console::Inst()) console->Log(line);
}
