/*
 * Finds the address to connect to: the last server stored in UserFile or, if its IP or port is
 * missing, the one in the file. A copy of the file in the data folder goes before the packaged
 * one.
 */
#include "net/ServerInfoMGR.h"
#include "engine/Files.h"
#include "players/UserFile.h"
#include "shell/dialogs/MessageBox.h"

static constexpr auto fileName = "servers.csv";

void ServerInfoMGR::LoadServerInfo() {
  if (UserFile::getLastGameServerIP().isEmpty() || UserFile::getLasetGameServerPort() == 0) return ReadFile();
  gameServerIP = UserFile::getLastGameServerIP();
  gameServerPort = UserFile::getLasetGameServerPort();
}

void ServerInfoMGR::ReadFile() {
  const auto text = Files::Exists(fileName) ? Files::Read(fileName) : Files::ReadPackaged(fileName);
  if (!text) {
    MessageBox::ShowConfirm("error", QString("%1 can't be read").arg(fileName), "OK");
    return;
  }

  lsServerInfo = QString::fromUtf8(*text).remove('\r').split('\n', Qt::SkipEmptyParts);
  for (const QString& line : lsServerInfo) {
    // "GameServer, host, 9091" gives "host" and 9091. A missing field gives an empty address or
    // port 0.
    const QStringList fields = QString(line).remove(' ').split(',');
    const auto address = std::pair(fields.value(1), fields.value(2).toInt());
    if (line.startsWith("GameServer,")) std::tie(gameServerIP, gameServerPort) = address;
    if (line.startsWith("LoginServer,")) std::tie(loginServerIP, loginServerPort) = address;
  }
}

void ServerInfoMGR::SaveGameServerInfo(const QString& ip, int port) {
  // Reads the file first, so that its other lines are written back unchanged.
  ReadFile();
  for (QString& line : lsServerInfo)
    if (line.startsWith("GameServer,") && line.count(',') == 2) line = "GameServer," + ip + ',' + QString::number(port);
  Files::Write(fileName, lsServerInfo.join('\n').toUtf8() + '\n');
  LoadServerInfo();
}
