#pragma once
#include <QStringList>

// The addresses of "servers.csv", for a connection that no choice of server has led to.
class ServerInfoMGR {
public:
  void LoadServerInfo();  // the last server, if one is stored with its port; else the file

  // Nothing in the app calls this.
  void SaveGameServerInfo(const QString& ip, int port);  // into a copy in the data folder, which then counts

  QStringList lsServerInfo;
  QString gameServerIP = "127.0.0.1";
  int gameServerPort = 9091;
  QString loginServerIP = "127.0.0.1";
  int loginServerPort = 9091;

private:
  void ReadFile();
};
