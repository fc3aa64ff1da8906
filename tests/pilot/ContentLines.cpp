/*
 * Lets pilot scripts replace the source of the app's content with a local HTTP server, and choose
 * styles for each seat. The `content` line starts or stops the server, plans a faulty answer,
 * waits for the check to end, or prints what was requested. Answer serves each request from the
 * folder, and shares the planned faults and the list of requests with that line.
 */
#include <QDir>
#include <QTcpServer>
#include <QTcpSocket>
#include "engine/Content.h"
#include "game/framework/GameMGR.h"
#include "pilot/GameSetting.h"
#include "players/StoreCatalogue.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

constexpr double longestCheck = 300;

QHash<QString, QString> faults;
QStringList requests;
// The asset manager is its parent. The pointer turns null once the server is deleted, so deleting
// it again does nothing.
QPointer<QTcpServer> server;

void Answer(QTcpSocket& socket, const QString& folder, const QString& name) {
  requests << name;
  // Taking the fault uses it up: the next request for the same name gets the real file.
  const QString fault = faults.take(name);
  QFile file(QDir(folder).filePath(name));
  const int status = fault.toInt() ? fault.toInt() : file.open(QFile::ReadOnly) || fault == "html" ? 200 : 404;
  const QByteArray body = fault == "html" ? "<html>Sign in</html>" : status == 200 ? file.readAll() : "Sorry";
  socket.write(QString("HTTP/1.1 %1 Answer\r\nContent-Type: %2\r\nContent-Length: %3\r\nConnection: close\r\n\r\n")
                   .arg(status)
                   .arg(fault == "html" ? "text/html" : "application/octet-stream")
                   .arg(body.size())
                   .toUtf8());
  // The header has announced the full length, so of 1000 bytes `cut` and `stall` send 500. After
  // that `cut` closes the connection, while `stall` leaves the client waiting.
  socket.write(fault == "cut" || fault == "stall" ? body.left(body.size() / 2) : body);
  if (fault != "stall") socket.disconnectFromHost();
}

void Serve(const QString& given) {
  const QString folder = QDir(given).exists() ? given : Content::Path("styles/" + given);
  if (!QDir(folder).exists()) Pilot::Fail("there is no folder " + given);
  auto* fresh = new QTcpServer(AssetBundleMGR::Inst());
  if (!fresh->listen(QHostAddress::LocalHost)) Pilot::Fail(fresh->errorString());
  QObject::connect(fresh, &QTcpServer::newConnection, [fresh, folder] {
    QTcpSocket* socket = fresh->nextPendingConnection();
    QObject::connect(socket, &QTcpSocket::readyRead, [socket, folder] {
      // A request may arrive in pieces. Peeking leaves them in the buffer until the blank line
      // that ends the header is there.
      if (!socket->peek(8192).contains("\r\n\r\n")) return;
      // From "GET /a/b.zip HTTP/1.1" this takes the second word and drops its slash, which gives
      // "a/b.zip".
      Answer(*socket, folder, QUrl::fromEncoded(socket->readAll().split(' ').value(1)).path().mid(1));
    });
  });
  delete std::exchange(server, fresh);
  AssetBundleMGR::Inst()->SetUrlRoot(QString("http://127.0.0.1:%1/").arg(fresh->serverPort()));
}

bool IsCheckOver() { return AssetBundleMGR::Inst()->isUpdateFinished && !StoreCatalogue::Inst()->IsFetching(); }

const PilotLine content("content", [](Pilot& pilot, const PilotWords& words) {
  const QString first = words.Word(0);
  if (first == "off") {
    delete server;
  } else if (first == "done") {
    if (!pilot.WaitFor(IsCheckOver, longestCheck)) Pilot::Fail("the check doesn't end");
  } else if (first == "answer") {
    faults[PilotWords::Unquoted(words.Word(1))] = words.Word(2);
  } else if (first == "got") {
    // The list is emptied as it is printed, so each `got` tells of the requests since the last
    // one.
    for (const QString& name : std::exchange(requests, {})) pilot.Print(name);
  } else {
    Serve(PilotWords::Unquoted(first));
  }
});

// The setter is a template argument, so each setting gets a plain function, as GameSetting::Code
// requires. One value goes to all seats; with two values and three players, the third gets an
// empty string.
template <void (UserInfo::*Choose)(const QString&)>
void ChooseStyles(const GameSetting::Values& values) {
  GameMGR& manager = *GameMGR::Inst();
  for (int seat = 0; seat < manager.GetGamePlayerCount(); ++seat)
    std::invoke(Choose, manager.getPlayer(seat)->userInfo, values.Of(seat));
}

const GameSetting effect("effect", ChooseStyles<&UserInfo::SetInGameEffect>);
const GameSetting background("background", ChooseStyles<&UserInfo::SetInGameBackground>);
const GameSetting animation("animation", ChooseStyles<&UserInfo::SetInGameAnimation>);

}  // namespace
