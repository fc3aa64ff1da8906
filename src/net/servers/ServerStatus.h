#pragma once
#include <QJsonObject>
#include "engine/Script.h"
#include "net/servers/EntryStatus.h"

class QNetworkAccessManager;

// The servers that the app knows: probes them, chooses the one to connect to, and shows them and their maintenance.
class ServerStatus : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ServerStatus);
  STATE(ServerStatus, QString, maintenance);  // the notice on the screen, or empty
  STATE(ServerStatus, bool, isListShown);
  STATE(ServerStatus, QVariantList, rows);  // of the list

public:
  ServerStatus();

  // ---- The entries and their probes (ServerStatus.cpp).

  static void UseServerAt(const QString& address);  // in place of "servers.info", from the next start on
  static bool isNetworking();

  bool HasServer() const;
  bool IsProbing() const;
  QString getIP(const QString& alias) const;
  bool isMaintainingServer(const QString& address) const;
  const EntryStatus* curServer() const;  // or none
  QString curServerAlias() const { return curServer() ? curServer()->alias : QString(); }
  QString curServerName() const { return curServer() ? curServer()->Name() : QString(); }
  void DoQueryServerStatus();
  void OnResponse(EntryStatus& entry, int milliseconds, const QByteArray& body);

  // ---- The automatic choice (ServerStatus_Choice.cpp).

  void DoAutoConnectServer(bool waitServerResponse);  // with the link up it only probes
  void DoStopAutoConnectServer() { StopSteps("AutoConnectServer"); }
  bool IsChoosing() const { return IsRunning("AutoConnectServer"); }
  QString getCanConectReleaseServer() const;  // or empty
  void ShowMaintain();

  // ---- The list (ServerStatus_List.cpp).

  void DoShowServerSelector(bool isDeveloperMode);  // true stops every automatic connection
  Q_INVOKABLE void DoShowList(bool bShowList);
  Q_INVOKABLE void TryClicksShowAllServers(const QString& tap);

  std::array<EntryStatus, 6> lsServers = {{{"ali", true}, {"azure", true}, {"test"}, {"dev1"}, {"dev2"}, {"dev3"}}};
  QString createGameServerName;
  bool isDevelpoerMode = false;
  bool hasFallenBack = false;  // the last choice has found no server to try

protected:
  void Start() override;

private:
  void ReadOverrides(const QJsonObject& file);
  EntryStatus* EntryOf(const QString& alias);
  const EntryStatus* EntryAt(const QString& address) const;
  void Probe(EntryStatus& entry);
  void TakeNotice(const QJsonObject& notice);
  void changeIP(const QString& alias, const QString& address);

  Steps AutoConnectServer(bool isWaitResponse);
  bool IsHeldByDeveloper() const;
  void DoStandaloneMode();
  void ForgetMaintenance();
  void OnConnected();

  void UpdateRows();

  static inline QString givenAddress;
  QNetworkAccessManager* web = nullptr;
  int autoConnectWaitSec = 3;
  int iMaintain_show_duration = 10;
  int iMaintain_show_max_count = 1;
  int iMaintain_show_count = 0;
  bool isShowAllServer = false;
  QString sTryClick_show_all_server_value;
};
