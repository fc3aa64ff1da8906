#include "server/WebServer.h"
#include <QJsonDocument>
#include <QUrlQuery>
#include <optional>

namespace Rig {

constexpr qsizetype longestRequest = 1 << 20;

QString WebRequest::Query(const QString& name) const { return QUrlQuery(url).queryItemValue(name, QUrl::FullyDecoded); }

WebAnswer WebAnswer::Json(const QJsonObject& object, int status) {
  return {status, "application/json", QJsonDocument(object).toJson(QJsonDocument::Compact)};
}

WebAnswer WebAnswer::Html(const QString& page) { return {200, "text/html; charset=utf-8", page.toUtf8()}; }

WebAnswer WebAnswer::Redirect(const QUrl& to) { return {.status = 302, .location = to}; }

WebAnswer WebAnswer::Status(int status) { return {status, "text/plain", "Sorry"}; }

static std::optional<WebRequest> WholeRequest(const QByteArray& bytes) {
  const qsizetype headEnd = bytes.indexOf("\r\n\r\n");
  if (headEnd < 0) return {};
  const QByteArrayList lines = bytes.left(headEnd).split('\n');
  const QByteArrayList first = lines.first().split(' ');
  WebRequest request = {.method = first.first(), .body = bytes.mid(headEnd + 4)};
  for (const QByteArray& line : lines.mid(1))
    request.headers[line.left(line.indexOf(':')).toLower()] = line.mid(line.indexOf(':') + 1).trimmed();
  request.url = QUrl::fromEncoded("http://" + request.headers.value("host", "localhost") + first.value(1));
  if (request.body.size() < request.headers.value("content-length").toLongLong()) return {};
  return request;
}

static void Write(QTcpSocket& socket, const WebAnswer& answer) {
  using enum WebAnswer::Ending;
  if (answer.ending == Never) return;
  socket.write("HTTP/1.1 " + QByteArray::number(answer.status) + " Answer\r\nConnection: close\r\nContent-Type: " + answer.type +
               "\r\n");
  if (answer.ending != Unannounced) socket.write("Content-Length: " + QByteArray::number(answer.body.size()) + "\r\n");
  if (!answer.location.isEmpty()) socket.write("Location: " + answer.location.toEncoded() + "\r\n");
  socket.write("\r\n");
  socket.write(answer.ending == Cut || answer.ending == Stall ? answer.body.left(answer.body.size() / 2) : answer.body);
  socket.flush();
  if (answer.ending != Stall) socket.disconnectFromHost();
}

WebServer::WebServer(Page page)
    : Listener([page](QTcpSocket& socket) {
        QObject::connect(&socket, &QTcpSocket::readyRead, [&socket, page] {
          if (socket.bytesAvailable() > longestRequest) return socket.abort();
          const auto request = WholeRequest(socket.peek(longestRequest));
          if (!request) return;
          socket.readAll();
          Write(socket, page(*request));
        });
      }) {}

}  // namespace Rig
