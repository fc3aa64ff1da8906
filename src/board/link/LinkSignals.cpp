#include "board/link/LinkSignals.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BleScanModeController.h"
#include "board/link/BluetoothController.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {

using Status = BluetoothController::Status;

enum TextId {
  textFailure = 312,
  textYourBoard = 322,
  textNoBoard = 324,
  textReady = 325,
  textNotStarted = 326,
};

void Say(TextId title, TextId message) {
  MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(message));
}

}  // namespace

void LinkSignals::Wake() {
  hasBoard.setBinding([] { return GlobalData::Get().ProductDevice.value() != GlobalValues::Product_Device::Heron; });
  BluetoothController* link = BluetoothController::Inst();
  if (!link) return;
  statusChanges = link->ConnectStatus.addNotifier([this] { ShowStatus(); });
  ShowStatus();
}

void LinkSignals::ShowStatus() {
  const Status status = BluetoothController::Inst()->ConnectStatus;
  online = status == Status::ONLINE;
  connecting = status == Status::CONNECTING;
}

void LinkSignals::GetInfo() {
  if (!BluetoothController::Inst()) return Say(textFailure, textNotStarted);
  if (online) return Say(textYourBoard, textReady);
  const QString trouble = BLEControllerEventHandler::Inst()->WhyNoBluetooth();
  if (trouble.isEmpty()) return BleScanModeController::Inst()->DoShow();
  MessageBox::ShowWarning(LocalizationHelper::Text(textNoBoard), trouble);
}
