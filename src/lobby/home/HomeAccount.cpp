#include "lobby/home/HomeAccount.h"
#include "account/LoginController.h"
#include "game/framework/GameMGR.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerStatus.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"

namespace {
enum TextId { textNoConnection = 320, textOfflinePlay = 572 };
}

void HomeAccount::Wake() {
  hasServer = ServerStatus::Inst()->HasServer();
  if (!hasServer) return;
  const QvNetworkController* network = QvNetworkController::Inst();
  connect(network, &QvNetworkController::onNotifyUI_GameServerConnected, this, &HomeAccount::Refresh);
  connect(network, &QvNetworkController::onNotifyUI_GameServerDisconnected, this, &HomeAccount::Refresh);
  connect(network, &QvNetworkController::StandaloneChanged, this, &HomeAccount::Refresh);
  connect(LoginController::Inst(), &LoginController::SignedIn, this, &HomeAccount::Refresh);
  connect(UserMGR::Inst(), &UserMGR::OnUpdatePhoto, this, &HomeAccount::Refresh);
  Refresh();
}

void HomeAccount::Refresh() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  const bool isStandalone = GameMGR::Inst()->isStandaloneAndNotQuick();
  name = user.nickName();
  photo = user.ShownPhoto();
  isOnline = QvNetworkController::IsConnected() && !isStandalone;
  server = isOnline ? ServerStatus::Inst()->curServerName()
                    : LocalizationHelper::Text(isStandalone ? textOfflinePlay : textNoConnection);
}

void HomeAccount::OfferToReconnect() { QvNetworkController::Inst()->ShowDisconnected(); }
