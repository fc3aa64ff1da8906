#include "net/servers/ServerChanger.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerStatus.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
constexpr double pauseAfterConnecting = 2;

}  // namespace

void ServerChanger::Wake() {
  const QvNetworkController* network = QvNetworkController::Inst();
  connect(&network->gameServer, &AsynchronousClient::onConnected, this, &ServerChanger::OnServerConnected);
  connect(network, &QvNetworkController::ServerChangeTimedOut, this, &ServerChanger::OnServerConnectTimeout);
}

void ServerChanger::ChangeTo(const QString& alias) {
  CancelCall("HidePanel");
  isWaiting = true;
  QvNetworkController::Inst()->ChangeServer(ServerStatus::Inst()->getIP(alias));
}

void ServerChanger::OnServerConnected() {
  if (isWaiting) CallLater("HidePanel", pauseAfterConnecting, [this] { isWaiting = false; });
}

void ServerChanger::OnServerConnectTimeout() {
  isWaiting = false;
  MessageBox::ShowNoConnection(LocalizationHelper::Text(Texts::noServer), LocalizationHelper::Text(Texts::switchFailed));
}
