/*
 * Decides whether the user may go from home to play, and warns if the board or the network is
 * missing. Wake finds out the kind of device and stores it in GlobalData, where other code reads
 * it. The check for local play opens the game selection or calls WarnOfBoard; both online checks
 * end in CheckForOnline. The warnings share one member, so a new one takes the place of the last.
 * Developers pass without board or network.
 */
#include "lobby/home/LobbyGuard.h"
#include "board/link/BLEControllerEventHandler.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "lobby/home/MainLobbyController.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

namespace {

constexpr const char* heronProducts[] = {"rockchip rk312x", "Ostrander Heron", "rockchip rk3288_lvds_hdmi", "PIPO N7"};
constexpr auto markerFile = "device.info";
constexpr double secondsUntilLongWarning = 30;

bool MarksDevice(const QString& line, const QString& model) {
  // Takes what stands between the first and the second equals sign. "Heron=this" marks whatever
  // device holds the file, while "Heron= PIPO X" marks only the model "pipo x", in upper or lower
  // case.
  const QString marked = line.section('=', 1, 1).trimmed().toLower();
  return line.contains("Heron=") && (marked == "this" || marked == model.toLower());
}

bool IsDeveloper() { return GlobalData::Get().IsDeveloper(); }
bool HasBoard() { return GlobalData::Get().HasBoard(); }
bool HasNetwork() { return GlobalData::Get().WiFiOrNetworkStatus.value() == GlobalData::WiFi_OR_Network_Status::Online; }

}  // namespace

void LobbyGuard::Wake() { FindOutDevice(); }

bool LobbyGuard::IsHeronProductDevice() {
  const QString model = Device::Facts().model;
  // The built-in names must match the model exactly, case included. Only if none does is the
  // marker file read, and a file that can't be read counts as empty.
  if (std::ranges::any_of(heronProducts, [&](const char* product) { return model == product; })) return true;
  const QStringList lines = QString::fromUtf8(Files::Read(markerFile).value_or("")).split('\n');
  return std::ranges::any_of(lines, [&](const QString& line) { return MarksDevice(line, model); });
}

void LobbyGuard::FindOutDevice() {
  using enum GlobalData::Product_Device;
  isHeron = IsHeronProductDevice();
  GlobalData::Get().ProductDevice = isHeron ? Heron : Tern;
}

void LobbyGuard::DoBLECheckForZizOrav() {
  if (!IsDeveloper() && !HasBoard()) return WarnOfBoard();
  GlobalData::Get().BluetoothMessageBoxStatus = GlobalData::Bluetooth_MessageBox_Status::NotInGamingMessage;
  SceneChanger::ToGameSelect();
}

void LobbyGuard::WarnOfBoard() {
  // Only the first failed check sets the time, so that later ones measure the whole wait.
  if (!preCheckBLETime) preCheckBLETime = Clock::Now();
  const QString trouble = BLEControllerEventHandler::Inst()->WhyNoBluetooth();
  // If the first check failed at 100 s, one at 125 s still gives the short advice and one at 130 s
  // the long one. A known Bluetooth trouble rules out the long one, since its own text says more.
  const bool hasWaited = trouble.isEmpty() && Clock::Now() - *preCheckBLETime >= secondsUntilLongWarning;

  // The old box goes first, or repeated taps would pile up warnings.
  MessageBox::Remove(warning);
  const QString title = LocalizationHelper::Text(hasWaited ? Texts::stillNoConnection : Texts::noBoard);
  const QString advice =
      trouble.isEmpty() ? LocalizationHelper::Text(hasWaited ? Texts::switchOffAndOn : Texts::switchBoardOn) : trouble;
  // Basketball has no play by hand, so its warning offers no such choice.
  if (MainLobbyController::IsBasketball()) {
    warning = MessageBox::ShowWarning(title, advice);
  } else {
    warning = MessageBox::ShowSubmit(title, advice, LocalizationHelper::Text(Texts::playWithoutBoard),
                                     LocalizationHelper::Text(Texts::ok));
    warning->OnResult(this, [this](MessageBoxResult answer) {
      if (answer == MessageBoxResult::SUBMIT) emit scoreBoardAsked();
    });
  }
  // The box is captured by value: a later warning replaces the member, and this call must still
  // reach the box it was made for. Once Bluetooth has started, the trouble is out of date and the
  // advice turns to the board.
  const auto adviseBoard = [box = warning] { box->SetMessage(LocalizationHelper::Text(Texts::switchBoardOn)); };
  if (!trouble.isEmpty())
    connect(BLEControllerEventHandler::Inst(), &BLEControllerEventHandler::OnBleDidInitializeEvent, this, adviseBoard,
            Qt::SingleShotConnection);
  // Whoever follows the advice shouldn't go on reading that there is no board.
  linkChanges = GlobalData::Get().BluetoothStatus.addNotifier([box = warning] {
    if (HasBoard()) MessageBox::Remove(box);
  });
}

void LobbyGuard::DoNetworkAndBLECheckForOnline() {
  CheckForOnline(HasBoard() && HasNetwork(), Texts::notQuiteReady, Texts::needsBoardAndInternet);
}

void LobbyGuard::DoNetworkCheckForOnline() { CheckForOnline(HasNetwork(), Texts::noInternet, Texts::checkWifi); }

void LobbyGuard::CheckForOnline(bool isReady, int titleText, int messageText) {
  // Kept for readers of the last result, and set on failure too, so an earlier pass doesn't
  // linger.
  isCanOnline = isReady || IsDeveloper();
  if (isCanOnline) return SceneChanger::ToOnlineGameSelect();
  MessageBox::Remove(warning);
  warning = MessageBox::ShowNoConnection(LocalizationHelper::Text(titleText), LocalizationHelper::Text(messageText));
}
