#pragma once
#include <map>
#include "engine/Script.h"
#include "net/ServerInfoMGR.h"
#include "net/messages/NetEventBase.h"
#include "net/wire/AsynchronousClient.h"

// Owns the one connection to the game server: seeks it again when it is lost, and has the user signed in when it is up.
class QvNetworkController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(QvNetworkController);
  STATE(QvNetworkController, bool, isAppVersionOK);
  STATE(QvNetworkController, bool, isDisconnectedShown);
  STATE(QvNetworkController, bool, isReconnecting);  // on the user's word, while that panel is shown
  STATE(QvNetworkController, bool, isListenerShown);
  STATE(QvNetworkController, QString, txt_packet);

public:
  static constexpr int gamePort = 9091;

  static bool IsConnected() { return Inst() && Inst()->gameServer.isConnected(); }
  static bool IsStandalone();  // whether or not the game is a quick start, which seats guests but keeps the server
  static bool IsSignedIn();    // on the link that is up now

  QvNetworkController();

  NetEventBase& RegGameServerEvent(const NetRow& row);

  void ConnectGameServer();
  void ConnectGameServer(const QString& ip, int port);
  void StopGameServer() { gameServer.Stop(""); }
  void Reconnect();  // by the automatic choice; not in standalone mode, nor without a network
  void RenewLink();  // what was asked on the old one is never answered
  void ChangeServer(const QString& ip);
  void SetStandalone(bool isStandalone);

  bool DoAutoLogin();  // at the end of the start screen; true if a sign-in moves the app on
  void Login(const QString& account, const QString& password);  // for developers
  void SetCheckAppVersion(bool isOK);
  void OnSignedIn();

  void ShowDisconnected();
  void HideDisconnected() { isDisconnectedShown = false; }
  Q_INVOKABLE void To_Reconnect();
  Q_INVOKABLE void To_Standalone();

  // The developers' list of the last packets.
  void AddListenPacket(const QString& text);
  void AppendLastListenPacketInfo(const QString& text);

  AsynchronousClient gameServer;
  ServerInfoMGR serverInfo;
  QString game_ip;
  int game_port = gamePort;
  bool isChangeServer = false;
  bool isServerTroubleTold = false;  // by a background request, and none has been answered well since
  bool isAskingForUpdate = false;    // the automatic sign-in waits for the user's answer

signals:
  void onNotifyUI_GameServerConnected();  // not in standalone mode
  void onNotifyUI_GameServerDisconnected();
  void SignedIn();  // also again, after the link was lost
  void SignedOut();
  void StandaloneChanged();
  void ServerChangeTimedOut();

protected:
  void Wake() override;

private:
  void OnConnected();
  void OnDisconnected();
  void RestartAutoLogin();
  Steps AutoLogin();
  Steps Change_2_Server(QString ip);
  void ShowPackets();

  std::map<QString, NetEventBase> events;
  QStringList lsPackets;  // the newest first
  int indexPacket = 0;
  bool isLinkSignedIn = false;
  bool hasStartUpAsked = false;  // for the sign-in: until then it would cut the start screen short
};
