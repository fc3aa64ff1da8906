#include "game/framework/GameMGR.h"
#include "net/NetSignIn.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/servers/ServerStatus.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"

namespace {
constexpr double shortWait = 1;

QvNetworkController& Network() { return *QvNetworkController::Inst(); }
}  // namespace

void ServerStatus::Start() {
  connect(&Network(), &QvNetworkController::onNotifyUI_GameServerConnected, this, &ServerStatus::OnConnected);
  connect(&Network(), &QvNetworkController::onNotifyUI_GameServerDisconnected, this, &ServerStatus::UpdateRows);
  connect(&Network(), &QvNetworkController::StandaloneChanged, this, &ServerStatus::ForgetMaintenance);
  if (HasServer()) DoAutoConnectServer(true);
}

void ServerStatus::DoAutoConnectServer(bool waitServerResponse) {
  if (Network().isChangeServer) return;
  hasFallenBack = false;
  DoStopAutoConnectServer();
  StartSteps("AutoConnectServer", AutoConnectServer(waitServerResponse));
}

Steps ServerStatus::AutoConnectServer(bool isWaitResponse) {
  if (!isNetworking()) co_return DoStandaloneMode();
  DoQueryServerStatus();
  co_await Seconds{isWaitResponse ? autoConnectWaitSec : shortWait};
  if (QvNetworkController::IsConnected() || QvNetworkController::IsStandalone() || IsHeldByDeveloper()) co_return;
  if (!isNetworking()) co_return;  // it has gone meanwhile: the link check tries again

  QString target = UserFile::getLastGameServerIP();
  if (!EntryAt(target) || isMaintainingServer(target)) {
    ShowMaintain();
    target = getCanConectReleaseServer();
  }
  if (!target.isEmpty()) co_return Network().ConnectGameServer(target, QvNetworkController::gamePort);
  DoStandaloneMode();
  ForgetMaintenance();
}

bool ServerStatus::IsHeldByDeveloper() const {
  const bool isInOnlineGame = GameMGR::Inst()->isOnlineMode() && GameMGR::appFollowStep() == AppFollowStep::in_game;
  return isDevelpoerMode && !UserMGR::Inst()->isLogout && !isInOnlineGame;
}

QString ServerStatus::getCanConectReleaseServer() const {
  const auto rank = [](const EntryStatus& entry) { return entry.iTestSpeed ? entry.iTestSpeed : INT_MAX; };
  const EntryStatus* best = nullptr;
  for (const EntryStatus& entry : lsServers)
    if (entry.isReleaseServer && !entry.ip.isEmpty() && !entry.isMaintain() && (!best || rank(entry) < rank(*best)))
      best = &entry;
  return best ? best->ip : QString();
}

// The start screen looks for itself when it has ended. A game, and the screens on the way to one, are left alone.
void ServerStatus::DoStandaloneMode() {
  hasFallenBack = true;
  if (Whereabouts::IsAtLogin() && !isListShown)
    Service<NetSignIn>::Get().StartAsGuest();
  else if (Whereabouts::IsAtHome())
    Network().SetStandalone(true);
}

// No answer says that a server is back. So whoever isn't offline, or leaves that, with none left to try, asks them all anew.
void ServerStatus::ForgetMaintenance() {
  if (QvNetworkController::IsStandalone() || !getCanConectReleaseServer().isEmpty()) return;
  for (EntryStatus& entry : lsServers) entry.maintain_msgs.clear();
}

void ServerStatus::OnConnected() {
  if (!curServer()) return;
  UserFile::setLastGameServerIP(curServer()->ip);
  DoShowList(false);
}

void ServerStatus::ShowMaintain() {
  if (IsRunning("ShowMaintain")) return;
  const bool hasAskedToReconnect = Network().isDisconnectedShown && Network().isReconnecting;
  if (++iMaintain_show_count > iMaintain_show_max_count && !isListShown && !hasAskedToReconnect) return;

  QStringList notices;
  for (const EntryStatus& entry : lsServers)
    if (entry.isMaintain()) notices << entry.maintain_annoucement();
  maintenance = notices.join('\n');
  CallLater("ShowMaintain", iMaintain_show_duration, [this] { maintenance = QString(); });
}
