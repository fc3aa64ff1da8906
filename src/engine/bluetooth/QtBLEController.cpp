#include "engine/bluetooth/QtBLEController.h"
#include <QBluetoothLocalDevice>
#include <QCoreApplication>
#include <QPointer>
#include <QVersionNumber>
#include "engine/App.h"
#include "engine/Platform.h"

namespace {

constexpr int scanMilliseconds = 5000;
constexpr int traceLines = 200;
constexpr int refusalsThatCount = 3;

// One number that grows with every version.
int BuildNumber() {
  const auto version = QVersionNumber::fromString(QCoreApplication::applicationVersion());
  return version.majorVersion() * 10000 + version.minorVersion() * 100 + version.microVersion();
}

}  // namespace

QtBLEController::QtBLEController(BleChannel wanted, QObject* parent) : IBLEController(parent), channel(std::move(wanted)) {}

QString QtBLEController::AdapterState() {
  if (!Platform::HasBluetoothService() || QBluetoothLocalDevice::allDevices().isEmpty()) return noAdapter;
  return QBluetoothLocalDevice().hostMode() == QBluetoothLocalDevice::HostPoweredOff ? switchedOff : success;
}

void QtBLEController::InitBLEFramework(const QString& mode) {
  LetGo();
  scanMode = mode;
  Answer(&IBLEController::DidInitialize, AdapterState());
}

void QtBLEController::ScanForPeripherals() {
  LetGo();
  if (!Platform::HasBluetoothService()) return Answer(&IBLEController::DidCompletePeripheralScan, noAdapter);
  scan = std::make_unique<QBluetoothDeviceDiscoveryAgent>();
  scan->setLowEnergyDiscoveryTimeout(scanMilliseconds);
  connect(scan.get(), &QBluetoothDeviceDiscoveryAgent::finished, this, &QtBLEController::FinishScan);
  connect(scan.get(), &QBluetoothDeviceDiscoveryAgent::errorOccurred, this,
          [this] { Answer(&IBLEController::DidCompletePeripheralScan, scan->errorString()); });
  scan->start(QBluetoothDeviceDiscoveryAgent::LowEnergyMethod);
}

void QtBLEController::FinishScan() {
  devices = scan->discoveredDevices();
  if (!keptTo.isEmpty()) devices.removeIf([this](const QBluetoothDeviceInfo& found) { return BleAddress(found) != keptTo; });
  std::ranges::stable_sort(devices, {}, [this](const QBluetoothDeviceInfo& found) { return PlaceInList(found); });
  Answer(&IBLEController::DidCompletePeripheralScan, success);
}

// The app takes the first board. The last one comes first, and one that can't be connected keeps nobody from the next. The
// system also lists what is switched off: that has no signal, and would cost each its time.
std::pair<bool, qsizetype> QtBLEController::PlaceInList(const QBluetoothDeviceInfo& found) const {
  const QString address = BleAddress(found);
  const qsizetype failure = failed.indexOf(address);  // -1: it hasn't failed
  if (failure < 0 && address == lastConnected) return {false, -2};
  return {found.rssi() == 0, failure};
}

// After a short loss the last board may refuse, and be there a moment later. One that doesn't answer costs more time.
void QtBLEController::NoteFailure() {
  const bool isRefusal = !connection->IsOpening();
  if (isRefusal && GetUUID() == lastConnected && ++refusals < refusalsThatCount) return;
  failed.removeAll(GetUUID());
  failed << GetUUID();
}

QStringList QtBLEController::GetListOfDevices() const {
  QStringList names;
  for (const QBluetoothDeviceInfo& found : devices) names << found.name();
  return names;
}

bool QtBLEController::ConnectPeripheralAtIndex(int peripheralIndex) {
  if (peripheralIndex < 0 || peripheralIndex >= devices.size()) return false;
  LetGo();
  if (const QString state = AdapterState(); state != success) {
    Answer(&IBLEController::DidConnect, state);
    return false;
  }
  device = devices[peripheralIndex];
  connection = std::make_unique<BleConnection>(device, channel);
  const BleConnection* link = connection.get();
  connect(link, &BleConnection::Opened, this, [this] {
    lastConnected = GetUUID();
    refusals = 0;
    failed.removeAll(lastConnected);
    Answer(&IBLEController::DidConnect, success);
    Answer(&IBLEController::DidReadUUID, GetUUID());
  });
  connect(link, &BleConnection::Failed, this, [this](const QString& reason) { Answer(&IBLEController::DidConnect, reason); });
  connect(link, &BleConnection::Lost, this, [this] { Answer(&IBLEController::DidDisconnect, success); });
  connect(link, &BleConnection::Received, this,
          [this](const QByteArray& data) { Answer(&IBLEController::DidReceiveData, HexText(data)); });
  connect(link, &BleConnection::WriteFailed, this,
          [this] { Answer(&IBLEController::WriteFailed, "The board refused the data"); });
  return true;
}

void QtBLEController::SendData(const QByteArray& data) {
  if (!IsDeviceConnected()) return Answer(&IBLEController::WriteFailed, "No board is connected");
  connection->Write(data);
}

QString QtBLEController::GetUUID() const { return device.isValid() ? BleAddress(device) : QString(); }

// This version of Qt reads no signal strength on a live link: the scan's has to do.
void QtBLEController::GetRSSI() {
  if (IsDeviceConnected()) Answer(&IBLEController::DidReadRSSI, QString::number(device.rssi()));
}

void QtBLEController::ReportLog() { Answer(&IBLEController::DidReportLog, trace.join('\n')); }

QString QtBLEController::Log(const QString& tag, const QString& message) {
  trace << tag + ": " + message;
  if (trace.size() > traceLines) trace.removeFirst();
  return tag == commandTag ? RunCommand(message) : QString();
}

QString QtBLEController::RunCommand(const QString& command) {
  if (command == "VersionCode") return QString::number(BuildNumber());
  if (command == "isOpenGPS") return "true";  // scanning needs no location here
  if (command == "ExitAPP") App::Get().Quit();
  if (command.startsWith("scan_mode_")) scanMode = command;
  return {};
}

// Inside a frame, because the app's clock stands still between frames and the key filter reads it.
void QtBLEController::Answer(void (IBLEController::*signal)(const QString&), const QString& text) {
  App::Get().Post([self = QPointer<IBLEController>(this), signal, text] {
    if (self) (self->*signal)(text);
  });
}

void QtBLEController::LetGo() {
  if (IsDeviceConnected()) Answer(&IBLEController::DidDisconnect, success);
  if (connection && (connection->IsOpening() || connection->HasFailed()) && !connection->WasCutOff()) NoteFailure();
  connection.reset();
  scan.reset();
}
