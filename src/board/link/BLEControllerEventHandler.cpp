/*
 * Turns the driver's text signals into shared link state, log lines, dialogs and board keys.
 * Wake() connects everything; a successful connect sets the kind of board, and that kind decides
 * how later notifications are decoded before the router gets them. One pointer, disconnectBox,
 * holds whichever lost-link dialog is current, so the warning, the leave question and the mail
 * notice replace one another and a reconnect removes any of them. Whether a dialog is due depends
 * on the game state in GlobalData and RunningGame.
 */
#include "board/link/BLEControllerEventHandler.h"
#include <QTime>
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "board/input/TesterServices.h"
#include "board/link/BleScanModeController.h"
#include "board/link/BluetoothLog.h"
#include "board/link/KitePacketController.h"
#include "board/link/LinkReports.h"
#include "board/link/RunningGame.h"
#include "board/link/SupportMail.h"
#include "engine/Device.h"
#include "engine/bluetooth/BLEController.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

using BoardStatus = GlobalValues::Bluetooth_Status;
using GameBoxStatus = GlobalValues::Bluetooth_Game_Box_Status;

QString Text(int id) { return LocalizationHelper::Text(id); }

const QString gameBoxConnected = QStringLiteral("Connected");
// Counted in hex digits, so a key code is the first two bytes of a report.
constexpr int keyCodeSize = 4;

QString TimeStamp() {
  const QTime now = QTime::currentTime();
  return QString::asprintf("[%02d:%02d:%02d.%03d]", now.hour(), now.minute(), now.second(), now.msec());
}

void Record(const QString& line) {
  BluetoothLog::Add(line);
  qDebug().noquote() << line;
}

void RecordAnswer(const char* what, const QString& message) { Record(TimeStamp() + " ... Bluetooth " + what + "..." + message); }

bool IsInGame() {
  return GlobalData::Get().BluetoothMessageBoxStatus.value() == GlobalValues::Bluetooth_MessageBox_Status::InGamingMessage;
}

// None when a piece is no hex byte.
std::optional<QByteArray> ReadHexBytes(const QString& text) {
  QByteArray bytes;
  // Bytes must be separated by spaces: "0a 1F" gives two bytes, while "0a1f" is one piece of four
  // digits and is refused below. Empty text gives an empty array, not none.
  for (const QStringView piece : text.tokenize(u' ', Qt::SkipEmptyParts)) {
    bool isHex = false;
    const uint byte = piece.toUInt(&isHex, 16);
    // toUInt() would also accept "1ff", which the cast to char would cut to 0xff.
    if (!isHex || piece.size() > 2) return {};
    bytes.append(char(byte));
  }
  return bytes;
}

}  // namespace

void BLEControllerEventHandler::Wake() {
  using Self = BLEControllerEventHandler;
  // These signals all carry one QString, so a table and one loop can connect them. The three
  // DidRead entries name signals of this class instead of handlers, which passes those reports
  // straight on.
  const std::pair<void (IBLEController::*)(const QString&), void (Self::*)(const QString&)> callbacks[] = {
      {&IBLEController::DidInitialize, &Self::OnBleDidInitialize},
      {&IBLEController::DidCompletePeripheralScan, &Self::OnBleDidCompletePeripheralScan},
      {&IBLEController::DidConnect, &Self::OnBleDidConnect},
      {&IBLEController::DidDisconnect, &Self::OnBleDidDisconnect},
      {&IBLEController::DidReceiveData, &Self::OnBleDidReceiveData},
      {&IBLEController::DidReadRSSI, &Self::OnBleDidReadRSSIEvent},
      {&IBLEController::DidReadUUID, &Self::OnBleDidReadUUIDEvent},
      {&IBLEController::DidReadSTATE, &Self::OnBleDidReadSTATEEvent},
      {&IBLEController::GameBoxStateChanged, &Self::OnBleGameBoxState},
      {&IBLEController::WriteFailed, &Self::OnAPP_WritePacket_to_Ble_Fail},
      {&IBLEController::DidReportLog, &Self::OnDidReportLog},
  };
  // The lambda copies the member pointer, because the table is gone once Wake() returns.
  for (const auto& [signal, handler] : callbacks)
    connect(&BLEController::Inst()->Controller(), signal, this,
            Bound([this, call = handler](const QString& text) { (this->*call)(text); }));

  const KitePacketController* codec = KitePacketController::Inst();
  connect(codec, &KitePacketController::DataToSend, this, &Self::SendData);
  // The codec's signal brings no text, so it is given the word that OnBleGameBoxState() compares
  // with.
  connect(codec, &KitePacketController::OnRecvGameBox, this, [this] { OnBleGameBoxState(gameBoxConnected); });
  connect(codec, &KitePacketController::OnRecvDartModel, this, [this](int model) { BluetoothDevicesType = model; });

  // The board is noted when a dart is taken, not when it connects, so a board that connects but
  // gives no dart does not become the board of the game. With no device connected the earlier id
  // stays.
  connect(GMToolController::Inst(), &GMToolController::DartTaken, this, [this] {
    const IBLEController& driver = BLEController::Inst()->Controller();
    if (driver.IsDeviceConnected()) boardOfGame = driver.GetUUID();
  });

  // The board may have gone on the way to the game; and once the game is over, nobody waits for it.
  gameWatch = GlobalData::Get().BluetoothMessageBoxStatus.addNotifier([this] {
    // Runs at each change of the message box status, so that the driver has the right board before
    // a later scan.
    KeepToBoardOfGame();
    // The kind is Unknown until a connect has succeeded, so a phone that has had no board gets no
    // warning from here. Outside a game WarnOfLostBoard() merely takes the old dialog away.
    if (kind != BoardKind::Unknown && GlobalData::Get().BluetoothStatus.value() != BoardStatus::Connected) WarnOfLostBoard();
  });
}

void BLEControllerEventHandler::OnBleDidInitialize(const QString& message) {
  const bool isOn = message == IBLEController::success;
  // Without Bluetooth the same failure comes every few seconds, all evening.
  if (message != initialisationError) RecordAnswer("BLE Initializing", message);
  // Set after the comparison above, which needs the previous message, and before the dialog is
  // updated, since HowToGetItBack() reads it.
  initialisationError = isOn ? QString() : message;
  // The pointer may hold the leave question or the mail notice instead, and their text must not be
  // overwritten.
  if (disconnectBox && disconnectBox->kind == MessageKind::BleDisconnect) disconnectBox->SetMessage(HowToGetItBack());
  if (!isOn) return emit OnBleDidInitializeErrorEvent(message);
  emit OnBleDidInitializeEvent();
}

void BLEControllerEventHandler::OnBleDidCompletePeripheralScan(const QString& message) {
  RecordAnswer("Scanning Peripheral", message);
  if (message != IBLEController::success) return emit OnBleDidCompletePeripheralScanErrorEvent(message);
  const IBLEController& driver = BLEController::Inst()->Controller();
  // Reached after a successful scan only, so a mode that failed is not stored as the working one.
  BleScanModeController::Inst()->KeepWorkingMode(driver.GetScanMode());
  Service<LinkReports>::Get().DoSendScanMode({});
  emit OnBleDidCompletePeripheralScanEvent(driver.GetListOfDevices());
}

void BLEControllerEventHandler::OnBleDidConnect(const QString& message) {
  RecordAnswer("BLE Connecting", message);
  if (message != IBLEController::success) return emit OnBleDidConnectErrorEvent(message);
  // Relies on BluetoothDevicesName, which BluetoothCommander sets just before it asks the driver
  // to connect.
  kind = KindOfBoard(BluetoothDevicesName);
  KitePacketController::Inst()->isEnable = kind == BoardKind::Packets;
  // Kind, codec switch and status are set before the event goes out, so its listeners find them up
  // to date.
  GlobalData::Get().BluetoothStatus = BoardStatus::Connected;
  emit OnBleDidConnectEvent();
  Service<LinkReports>::Get().DoSendScanMode(BluetoothDevicesName);
  MessageBox::Remove(disconnectBox);
}

// Whatever the message says, the link is gone.
void BLEControllerEventHandler::OnBleDidDisconnect(const QString& message) {
  RecordAnswer("BLE Disconnect", message);
  GlobalData::Get().BluetoothStatus = BoardStatus::Disconnected;
  GlobalData::Get().BluetoothGameBoxStatus = GameBoxStatus::Disconnected;  // it hangs on the board
  emit OnBleDidDisconnectEvent();
  // The kind is not reset on a disconnect, which lets the watch in Wake() still warn when a game
  // begins after the board was lost.
  WarnOfLostBoard();
}

void BLEControllerEventHandler::WarnOfLostBoard() {
  // Removal comes before the checks: repeated calls leave one dialog at most, and a call that
  // finds no reason to warn clears the old one.
  MessageBox::Remove(disconnectBox);
  // A game that is scored by hand has no reason to wait for the board.
  if (!IsInGame() || GlobalData::Get().IsScoreBoardMode() || Service<RunningGame>::Get().TakesTouchedDarts()) return;
  disconnectBox = MessageBox::ShowBleDisconnectAndLog(Text(Texts::boardLost), HowToGetItBack(), Text(Texts::sendBoardLog),
                                                      Text(Texts::leaveOnlineGame));
  disconnectBox->OnResult(this, [this](MessageBoxResult) { AskToLeave(); });  // its only way out
}

// It had a board, so the phone has Bluetooth: what fails to start is only off.
QString BLEControllerEventHandler::HowToGetItBack() const {
  // An empty error means that the driver is on, so the advice is about the board and not about
  // Bluetooth.
  return Text(initialisationError.isEmpty() ? Texts::boardAdvice : Texts::bluetoothOff);
}

// The game stays as it is behind the mail app. Without one, the word of it takes the warning's place for as long as it is read.
void BLEControllerEventHandler::OnDidReportLog(const QString& log) {
  // The first entry is also passed on by itself below. The empty last entry makes join() end with
  // a line break, so the log starts on its own line.
  const QStringList head = {Text(Texts::bluetoothProblem),
                            SupportMail::dashes,
                            "Version: V" + QCoreApplication::applicationVersion(),
                            "Device Model: " + Device::Facts().model,
                            "Operating System: " + Device::Facts().system,
                            SupportMail::dashes,
                            {}};
  const auto trouble =
      SupportMail::Open(head[0], head.join(SupportMail::lineEnd), BluetoothLog::BluetoothLowEnergyRecord() + log);
  // With no dialog returned, the warning on screen stays where it is.
  if (!trouble) return;
  MessageBox::Remove(disconnectBox);
  disconnectBox = trouble;
  // Once the notice is closed the state is checked afresh, so the warning returns only if the
  // board is still needed.
  disconnectBox->OnResult(this, [this](MessageBoxResult) { WarnOfLostBoard(); });
}

// The question takes the warning's place, and like that it goes when the board is back.
void BLEControllerEventHandler::AskToLeave() {
  // A decided game is left at once, without the question.
  if (Service<RunningGame>::Get().IsDecided()) return Service<RunningGame>::Get().AbandonGame();
  disconnectBox = MessageBox::ShowLeaveGame();
  disconnectBox->OnResult(this, [this](MessageBoxResult answer) {
    // Every answer but SUBMIT leads back to the warning, so closing the question does not leave
    // the player without a dialog.
    answer == MessageBoxResult::SUBMIT ? Service<RunningGame>::Get().AbandonGame() : WarnOfLostBoard();
  });
}

QString BLEControllerEventHandler::WhyNoBluetooth() const {
  if (initialisationError.isEmpty()) return {};
  // A phone without an adapter gets its own text; any other error is told as Bluetooth being off.
  return Text(initialisationError == IBLEController::noAdapter ? Texts::noBluetooth : Texts::bluetoothOff);
}

void BLEControllerEventHandler::OnBleDidReceiveData(const QString& message) {
  // For "0A 1F 00" the key code is "0a1f".
  const QString keyCode = QString(message).remove(u' ').left(keyCodeSize).toLower();
  // Reports of less than two bytes are dropped here, neither logged nor counted.
  if (keyCode.size() < keyCodeSize) return;
  // Logging comes before the hex check, so a report that cannot be read as bytes still leaves a
  // line.
  RecordNotification(keyCode, message);
  if (const auto bytes = ReadHexBytes(message)) RouteKey(*bytes);
}

void BLEControllerEventHandler::RecordNotification(const QString& keyCode, const QString& message) {
  // Counts failed lookups too, but their log line shows no number: a gap between logged numbers
  // stands for reports with no row in the table.
  ++recvIndex;
  const KeyMap* row = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  if (!row) return Record("---> Recv : Parse error at : " + message);
  // One arg() call with all five texts replaces them in a single pass, so a percent sign within a
  // value is not taken for a placeholder.
  Record(QStringLiteral("%1---> Recv (%2) : %3... %4-%5 ")
             .arg(TimeStamp(), QString::number(recvIndex), keyCode, row->area, row->value));
}

// Key-code boards hand their raw bytes to the router, which looks up the key itself. The other two
// known kinds are decoded here first, and a report that yields no key goes no further. An Unknown
// board is heard only while a tester listens.
void BLEControllerEventHandler::RouteKey(const QByteArray& bytes) {
  GMToolController* router = GMToolController::Inst();
  const bool isUnderTest = kind == BoardKind::Unknown && Service<ReportListener>::Get().IsListening();
  if (kind == BoardKind::KeyCodes || isUnderTest) return router->OnRecvBleData(bytes);
  const KeyMap* key = nullptr;
  if (kind == BoardKind::Packets) key = KitePacketController::Inst()->OnRecvPacket(bytes);
  if (kind == BoardKind::ShortReports) key = KitePacketController::ShortReportKey(bytes);
  if (key) router->OnRecvReport(*key, bytes);
}

void BLEControllerEventHandler::OnBleGameBoxState(const QString& message) {
  Record("Bluetooth BLE Dadu Dod " + message + " [BLEControllerEventHandler.OnBleGameBoxState]");
  // Any text other than the exact word counts as disconnected.
  const bool isConnected = message == gameBoxConnected;
  GlobalData::Get().BluetoothGameBoxStatus = isConnected ? GameBoxStatus::Connected : GameBoxStatus::Disconnected;
  if (isConnected) return MessageBox::Remove(gameBoxWarning);
  WarnOfLostGameBox();
}

void BLEControllerEventHandler::OnAPP_WritePacket_to_Ble_Fail(const QString& message) {
  Record("Bluetooth On APP WritePacket to BLE Failed : " + message +
         " [BLEControllerEventHandler.OnAPP_WritePacket_to_Ble_Fail]");
  // Other failed writes are only logged.
  if (message == "GBX - OFF") WarnOfLostGameBox();
}

void BLEControllerEventHandler::WarnOfLostGameBox() {
  if (!IsInGame()) return;
  // Takes the earlier warning away first, so repeated failures do not pile up dialogs.
  MessageBox::Remove(gameBoxWarning);
  gameBoxWarning = MessageBox::ShowWarning(Text(Texts::displayLost), Text(Texts::displayAdvice));
}

// A neighbour's may be of the same make, and in reach. On the party path only the series tells that a match goes on.
void BLEControllerEventHandler::KeepToBoardOfGame() {
  // Winners already in the list mean that at least one leg of the match is over. The board is then
  // kept although the new leg has no darts yet; it is forgotten only when both signs of a match in
  // progress are missing.
  const bool isLaterLeg = !GlobalData::Get().IMatchGameScoresWinnerList.isEmpty();
  if (!isLaterLeg && !Service<RunningGame>::Get().HasDarts()) boardOfGame.clear();
  // Told in either case, so the driver does not hold on to the id from an earlier game.
  BLEController::Inst()->Controller().KeepTo(boardOfGame);
}

void BLEControllerEventHandler::SendData(const QByteArray& bytes) {
  BLEController::Inst()->Controller().SendData(bytes);
  // The temporary from toHex() lives until the end of the statement, so the pointer stays valid
  // for the call.
  qDebug("BLEControllerEventHandler.SendData() = %s", bytes.toHex().constData());
}
