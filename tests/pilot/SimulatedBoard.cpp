#include "pilot/SimulatedBoard.h"
#include "board/input/KeyMapMGR.h"
#include "board/link/BoardKind.h"
#include "board/link/BoardPacket.h"
#include "engine/App.h"

namespace {

constexpr double resendSeconds = 0.1;

[[maybe_unused]] const bool isInstalled =
    (BLEController::makeDriver = [](BLEController& owner) -> IBLEController* { return new SimulatedBoard(owner); });

// Area, number and kind.
QByteArray KeyBytes(const KeyMap& key) {
  static const QMap<QString, QByteArray> special = {{"SB", "00000e"},   {"DB", "00000f"},   {"STUCK", "0000cc"},
                                                    {"BACK", "0000dd"}, {"MISS", "0000ee"}, {"OK", "0000ff"}};
  if (special.contains(key.name)) return QByteArray::fromHex(special[key.name]);
  constexpr char areas[] = {10, 12, 13, 11};
  return QByteArray().append(areas[int(key.ring)]).append(char(key.number % 10)).append(char(key.number / 10));
}

}  // namespace

SimulatedBoard& SimulatedBoard::Get() {
  if (!BLEController::Inst()) throw std::runtime_error("the app has not started");
  return dynamic_cast<SimulatedBoard&>(BLEController::Inst()->Controller());
}

void SimulatedBoard::SwitchOn(const QString& boardName, const QString& deviceId) {
  if (name != boardName || id != deviceId) SwitchOff();
  name = boardName;
  id = deviceId;
  wasEverOn = true;
  if (isScanning && !InReach().isEmpty()) FinishScan();
}

void SimulatedBoard::SwitchOff() {
  name.clear();
  unacknowledged.clear();
  CutLink();
}

void SimulatedBoard::DieSilently() {
  isConnected = false;
  SwitchOff();
}

void SimulatedBoard::SwitchBluetooth(bool isOn) {
  adapterState = isOn ? success : switchedOff;
  if (isOn) return;
  CutLink();
  if (isScanning) ScanForPeripherals();
}

void SimulatedBoard::Press(const KeyMap& key) {
  switch (KindOfBoard(name)) {
    case BoardKind::ShortReports: return Notify(KeyBytes(key) + '\0');
    case BoardKind::Packets:
      unacknowledged.push_back(BoardPacket{++packetIndex, 0, KeyBytes(key)}.Bytes());
      if (unacknowledged.size() == 1) SendOldestPacket();
      return;
    default: return Notify(QByteArray::fromHex(key.key.toLatin1()));
  }
}

void SimulatedBoard::Notify(const QByteArray& bytes) {
  if (isConnected) emit DidReceiveData(HexText(bytes));
}

void SimulatedBoard::SendOldestPacket() {
  if (unacknowledged.empty()) return;
  QByteArray packet = unacknowledged.front();
  if (packetsToDamage > 0) {
    --packetsToDamage;
    packet.back() ^= 1;
  }
  Notify(packet);
  if (!unacknowledged.empty()) owner.CallLater("Resend", resendSeconds, [this] { SendOldestPacket(); });
}

void SimulatedBoard::InitBLEFramework(const QString& mode) {
  ++initialisations;
  scanMode = mode;
  isScanning = false;
  CutLink();
  Answer([this] { emit DidInitialize(adapterState); });
}

// It scans until there is something to find, so that a board that is switched on costs a test no playing time.
void SimulatedBoard::ScanForPeripherals() {
  CutLink();
  isScanning = adapterState == success;
  if (!isScanning) return Answer([this] { emit DidCompletePeripheralScan(adapterState); });
  if (!InReach().isEmpty()) FinishScan();
}

QStringList SimulatedBoard::InReach() const {
  const bool isWanted = keptTo.isEmpty() || keptTo == id;
  QStringList names = keptTo.isEmpty() ? neighbours : QStringList();
  if (!name.isEmpty() && isWanted) names << name;
  return names;
}

void SimulatedBoard::FinishScan() {
  isScanning = false;
  Answer([this] {
    listed = InReach();
    emit DidCompletePeripheralScan(success);
  });
}

bool SimulatedBoard::ConnectPeripheralAtIndex(int peripheralIndex) {
  connects << listed.value(peripheralIndex);
  if (!answersConnect) return true;
  Answer([this] {
    isConnected = !name.isEmpty() && connects.last() == name;
    emit DidConnect(isConnected ? success : "The device does not answer");
  });
  return true;
}

void SimulatedBoard::SendData(const QByteArray& data) {
  if (!isConnected) return emit WriteFailed("No board is connected");
  written << data;
  const auto packet = BoardPacket::Read(data);
  const bool isAcknowledgement = packet && packet->command == BoardPacket::acknowledgement;
  if (isAcknowledgement && !unacknowledged.empty() && packet->index == BoardPacket::Read(unacknowledged.front())->index)
    unacknowledged.pop_front();
}

void SimulatedBoard::GetRSSI() {
  if (isConnected) owner.CallLater("RSSI", 0, [this] { emit DidReadRSSI("-60"); });
}

void SimulatedBoard::ReportLog() {
  ++reports;
  emit DidReportLog("simulated board");
}

QString SimulatedBoard::Log(const QString& tag, const QString& message) {
  if (tag != commandTag) return {};
  commands << message;
  if (message == "ExitAPP") App::Get().Quit();
  if (message.startsWith("scan_mode_")) scanMode = message;
  return message == "isOpenGPS" ? isLocationOn : message == "VersionCode" ? "1" : "";
}

void SimulatedBoard::Answer(std::function<void()> answer) {
  owner.CancelCall("Answer");
  owner.CallLater("Answer", 0, std::move(answer));
}

void SimulatedBoard::CutLink() {
  if (std::exchange(isConnected, false)) emit DidDisconnect(success);
}
