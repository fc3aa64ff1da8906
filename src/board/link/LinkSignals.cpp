/*
 * Mirrors the state of the link into the properties that the indicator shows, and answers a tap on
 * it with a fitting message. Wake subscribes to the controller's status; without a controller the
 * indicator stays as it is and GetInfo says that Bluetooth has not started.
 */
#include "board/link/LinkSignals.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BleScanModeController.h"
#include "board/link/BluetoothController.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

using Status = BluetoothController::Status;

void Say(int title, int message) { MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(message)); }

}  // namespace

void LinkSignals::Wake() {
  hasBoard.setBinding([] { return GlobalData::Get().ProductDevice.value() != GlobalValues::Product_Device::Heron; });
  BluetoothController* link = BluetoothController::Inst();
  if (!link) return;
  // The notifier reports changes only, so the present status is read once by hand. It must be kept
  // in a member, because the subscription ends when it is destroyed.
  statusChanges = link->ConnectStatus.addNotifier([this] { ShowStatus(); });
  ShowStatus();
}

void LinkSignals::ShowStatus() {
  const Status status = BluetoothController::Inst()->ConnectStatus;
  online = status == Status::ONLINE;
  connecting = status == Status::CONNECTING;
  if (online) MessageBox::Remove(advice);  // it has been followed
}

void LinkSignals::GetInfo() {
  if (!BluetoothController::Inst()) return Say(Texts::didNotWork, Texts::bluetoothNotStarted);
  if (online) return Say(Texts::yourBoard, Texts::boardReady);
  const QString trouble = BLEControllerEventHandler::Inst()->WhyNoBluetooth();
  // Kept so that ShowStatus can take the box away once the board is online.
  advice = trouble.isEmpty() ? BleScanModeController::Inst()->DoShow()
                             : MessageBox::ShowWarning(LocalizationHelper::Text(Texts::noBoard), trouble);
}
