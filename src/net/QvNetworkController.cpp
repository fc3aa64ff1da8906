/*
 * Keeps the link to the game server going in a circle: a loss plans Reconnect, which leaves the
 * choice of server to ServerStatus, and a new connection starts the automatic sign-in. Standalone
 * mode stops the circle at Reconnect, and SetStandalone(false) takes up a link that is already
 * there. The sign-in and the change of server run as named steps, stopped before they are started
 * again, so that two runs never overlap.
 */
#include "net/QvNetworkController.h"
#include <QTime>
#include "engine/Clock.h"
#include "net/NetSignIn.h"
#include "net/NetworkState.h"
#include "net/Whereabouts.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/servers/ServerStatus.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"

namespace {
constexpr double reconnectDelay = 1;
constexpr double switchDelay = 1;
constexpr double switchLimit = 10;
constexpr double switchCheckInterval = 0.1;
constexpr double pauseAfterSwitch = 0.5;
constexpr int packetsKept = 30;
}  // namespace

QvNetworkController::QvNetworkController() {
  isAppVersionOK = true;
  gameServer.packetType = PacketType::Len4BAndData;
}

void QvNetworkController::Wake() {
  serverInfo.LoadServerInfo();
  connect(&gameServer, &AsynchronousClient::onConnected, this, Bound([this] { OnConnected(); }));
  connect(&gameServer, &AsynchronousClient::onDisconnected, this, Bound([this](auto&&...) { OnDisconnected(); }));
}

NetEventBase& QvNetworkController::RegGameServerEvent(const NetRow& row) {
  // A name that is registered again gets its first event back; the new row is ignored and the
  // reader isn't told twice.
  const auto [place, isNew] = events.try_emplace(row.name, row, *this);
  NetEventBase& event = place->second;
  // The handler may keep this reference, because a std::map doesn't move its elements when others
  // are added.
  if (isNew) gameServer.reader.RegRPCEvent(row.S2C(), [&event](const QJsonObject& reply) { event.OnRPCEvent(reply); });
  return event;
}

void QvNetworkController::ConnectGameServer() {
  // RenewLink goes back to this copy of the address, even if serverInfo has been changed since.
  game_ip = serverInfo.gameServerIP;
  game_port = serverInfo.gameServerPort;
  gameServer.Start(game_ip, game_port);
}

void QvNetworkController::ConnectGameServer(const QString& ip, int port) {
  serverInfo.gameServerIP = ip;
  serverInfo.gameServerPort = port;
  ConnectGameServer();
}

void QvNetworkController::OnConnected() {
  qInfo("Connected OK (Game Server)");
  NetworkState::Inst()->isGameServerConnected = true;
  AssetBundleMGR::Inst()->Init();
  // During the start screen this waits for DoAutoLogin. It stands before the standalone check, so
  // the sign-in also starts on a link that comes up in that mode.
  if (hasStartUpAsked || !Whereabouts::IsStartingUp()) RestartAutoLogin();

  if (IsStandalone()) {
    // In standalone mode the link stays unannounced, except to a user who has logged out or is at
    // the login scene: for him the mode ends here.
    if (!UserMGR::Inst()->isLogout && !Whereabouts::IsAtLogin()) return;
    SetStandalone(false);
  }
  emit onNotifyUI_GameServerConnected();
  HideDisconnected();
}

bool QvNetworkController::IsSignedIn() { return IsConnected() && Inst()->isLinkSignedIn && UserMGR::Inst()->IsSignedIn(); }

bool QvNetworkController::IsStandalone() { return AppMode::Inst()->IsOffline(); }

// Marks this link as signed in. OnDisconnected takes the mark back, so IsSignedIn is false after a
// loss until this is called again.
void QvNetworkController::OnSignedIn() {
  isLinkSignedIn = true;
  emit SignedIn();
}

void QvNetworkController::OnDisconnected() {
  isLinkSignedIn = false;
  qInfo("Disconnected (Game Server)");
  NetworkState::Inst()->isGameServerConnected = false;
  // Losses in quick succession leave one planned attempt, a second after the last of them.
  CancelCall("ReconnectGameServer");
  CallLater("ReconnectGameServer", reconnectDelay, [this] { Reconnect(); });
  emit onNotifyUI_GameServerDisconnected();
}

void QvNetworkController::Reconnect() {
  if (!IsStandalone() && !IsConnected() && ServerStatus::isNetworking()) ServerStatus::Inst()->DoAutoConnectServer(false);
}

void QvNetworkController::RenewLink() {
  if (!IsConnected()) return;
  StopGameServer();
  ConnectGameServer(game_ip, game_port);
}

void QvNetworkController::SetStandalone(bool isStandalone) {
  // Read before the mode changes, since the sign-in is restarted only on the way out of standalone
  // mode.
  const bool was = IsStandalone();
  AppMode::Inst()->SetStandalone(isStandalone);
  if (isStandalone) HideDisconnected();
  if (was && !isStandalone && IsConnected()) RestartAutoLogin();  // the link may have come up meanwhile
  emit StandaloneChanged();
}

void QvNetworkController::ChangeServer(const QString& ip) {
  isChangeServer = true;
  StopSteps("Change_2_Server");
  StartSteps("Change_2_Server", Change_2_Server(ip));
}

// The address is taken by value, because the steps run on after the caller's string may be gone.
Steps QvNetworkController::Change_2_Server(QString ip) {
  // The limit includes the delay below: of the 10 seconds 1 is spent waiting, which leaves about 9
  // for the connection.
  const double giveUpAt = Clock::Now() + switchLimit;
  ServerStatus::Inst()->DoStopAutoConnectServer();
  StopGameServer();
  co_await Seconds{switchDelay};
  ConnectGameServer(ip, gamePort);
  while (!IsConnected() && Clock::Now() < giveUpAt) co_await Seconds{switchCheckInterval};

  if (IsConnected())
    co_await Seconds{pauseAfterSwitch};
  else
    emit ServerChangeTimedOut();
  isChangeServer = false;
  // Does nothing if the change worked; after a timeout it brings back the automatic choice that
  // was stopped above.
  Reconnect();
}

bool QvNetworkController::DoAutoLogin() {
  // Set before any return, so that a later connection starts the sign-in even if nothing is stored
  // now.
  hasStartUpAsked = true;
  UserFile::AutoLoginInfo stored;
  if (!UserFile::LoadAutoLoginInfo(stored)) return false;
  // Without a link the stored reply to the last login is used in place of the server's.
  if (!IsConnected()) return Service<NetSignIn>::Get().AutoLoginByUserFile(UserFile::loadNetMsg(stored.uid, "login"));
  if (isAppVersionOK) RestartAutoLogin();
  return isAppVersionOK;
}

void QvNetworkController::RestartAutoLogin() {
  StopSteps("AutoLogin");
  StartSteps("AutoLogin", AutoLogin());
}

Steps QvNetworkController::AutoLogin() {
  co_await NextFrame();  // the server's word on the version comes with the connection
  co_await Until([this] { return !isAskingForUpdate; });
  // A user signed in from the file goes on even with a refused version. Others are sent to the
  // login, but only from the start screen.
  if (isAppVersionOK || UserMGR::Inst()->loginState == LoginState::logined_userfile)
    Service<NetSignIn>::Get().AutoLogin();
  else if (Whereabouts::IsStartingUp())
    SceneChanger::ToLogin();
}

void QvNetworkController::Login(const QString& account, const QString& password) {
  Service<NetSignIn>::Get().DoDeveloperLogin(account, password);
}

void QvNetworkController::SetCheckAppVersion(bool isOK) {
  // Ends the wait in AutoLogin, which then decides by isAppVersionOK.
  isAskingForUpdate = false;
  isAppVersionOK = isOK;
  if (isOK) UserMGR::Inst()->isLogout = false;
}

void QvNetworkController::ShowDisconnected() {
  // The first call shows the panel as a plain loss; a call while it is still shown marks it as
  // reconnecting.
  isReconnecting = isDisconnectedShown.value();
  isDisconnectedShown = true;
}

void QvNetworkController::To_Reconnect() {
  if (!ServerStatus::isNetworking()) {
    HideDisconnected();
    AwaitedAnswers::WarnNoConnection();
  } else if (UserMGR::Inst()->mainUser()->uid < 0) {  // the local guest is nobody on a server
    HideDisconnected();
    SceneChanger::ToLogin();
  } else {
    isReconnecting = true;
    // Has to come before Reconnect, which does nothing in standalone mode.
    SetStandalone(false);
    IsConnected() ? HideDisconnected() : Reconnect();
  }
}

void QvNetworkController::To_Standalone() { SetStandalone(true); }

void QvNetworkController::AddListenPacket(const QString& text) {
  const QTime now = QTime::currentTime();
  // The hour is turned into a 12-hour one: 0 gives 11 % 12 + 1 = 12, and 13 gives 24 % 12 + 1 = 1.
  lsPackets.prepend(QString::asprintf("%04d %02d:%02d:%02d %03d ", ++indexPacket, (now.hour() + 11) % 12 + 1, now.minute(),
                                      now.second(), now.msec()) +
                    text);
  if (lsPackets.size() > packetsKept) lsPackets.removeLast();
  ShowPackets();
}

void QvNetworkController::AppendLastListenPacketInfo(const QString& text) {
  if (lsPackets.isEmpty()) return;
  lsPackets.first() += ' ' + text;
  ShowPackets();
}

void QvNetworkController::ShowPackets() { txt_packet = lsPackets.join("\r\n") + "\r\n"; }
