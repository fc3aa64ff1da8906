/*
 * Collects what a Qt socket reports and passes it on later, in one step of its own. The socket's
 * handlers note the event and ask for a hand-over, which announces a new connection first, then
 * gives received frames to the reader, and reports the end of the connection last. Stop and Close
 * both drop the socket and the unread bytes, but only Stop emits a signal.
 */
#include "net/wire/AsynchronousClient.h"
#include <QNetworkProxy>
#include <QTcpSocket>
#include "engine/App.h"
#include "engine/Clock.h"

// Qt also takes short forms, such as "10.1".
bool AsynchronousClient::IsLiteralAddress(const QString& text) {
  const QHostAddress address(text);
  return !address.isNull() && (text.contains(':') || address.toString() == text);
}

void AsynchronousClient::Start(const QString& address, int toPort) {
  ip = address;
  port = toPort;
  if (isConnected()) return;
  Close();
  if (!IsLiteralAddress(ip)) return qWarning("The server's address \"%ls\" is no literal address", qUtf16Printable(ip));

  qInfo("Connecting to %ls, port %d", qUtf16Printable(ip), port);
  socket = new QTcpSocket(this);
  socket->setProxy(QNetworkProxy::NoProxy);
  socket->setReadBufferSize(FrameReader::BufferSize);  // a server that sends more than the app takes has to wait
  Watch();
  socket->connectToHost(QHostAddress(ip), quint16(port));
}

void AsynchronousClient::Watch() {
  connect(socket, &QTcpSocket::connected, this, [this] {
    socket->setSocketOption(QTcpSocket::LowDelayOption, 1);
    hasConnected = true;
    wasFrameTooLong = false;
    lastReceiveTime = Clock::Now();
    HandOverSoon();
  });
  connect(socket, &QTcpSocket::readyRead, this, [this] {
    lastReceiveTime = Clock::Now();
    HandOverSoon();
  });
  connect(socket, &QTcpSocket::errorOccurred, this, [this] {
    // The first error keeps its text until HandOver has dealt with the frames.
    if (endReason) return;
    endReason = hasConnected ? socket->errorString() : "Connect Fail !!!";
    if (socket->bytesAvailable() > 0) reader.Add(socket->readAll());  // Qt is about to drop them
    HandOverSoon();
  });
}

void AsynchronousClient::HandOverSoon() {
  // Requests made before the posted call has run become a single one.
  if (std::exchange(isHandOverDue, true)) return;
  App::Get().Post([self = Ref(this)] {
    if (self) self->HandOver();
  });
  App::Get().RequestFrame();
}

// Any handler may stop the connection, or start another.
void AsynchronousClient::HandOver() {
  // Cleared first, so that a handler below can have another hand-over posted.
  isHandOverDue = false;
  // isRunning is set before the signal, so a handler of onConnected can send at once.
  if (hasConnected && !std::exchange(isRunning, true)) {
    qInfo("Socket connected to %ls:%d", qUtf16Printable(ip), port);
    emit onConnected();
  }

  if (isRunning) {
    // While a full frame waits in the reader, further bytes stay in the socket, whose limited
    // buffer then holds the server back.
    if (!reader.HasFrame() && socket->bytesAvailable() > 0) reader.Add(socket->readAll());
    const FrameReader::Outcome outcome = reader.HandOver();
    if (outcome == FrameReader::Outcome::Broken) {
      wasFrameTooLong = true;
      return Stop("A frame has an impossible length");
    }
    if (outcome == FrameReader::Outcome::HasMore || (isRunning && socket->bytesAvailable() > 0)) return HandOverSoon();
  }
  // A copy, because Close resets endReason while Stop still needs the text for its signal.
  if (endReason) Stop(QString(*endReason));
}

void AsynchronousClient::Stop(const QString& reason) {
  if (!socket) return;
  qInfo("The connection to %ls has ended: %ls", qUtf16Printable(ip), qUtf16Printable(reason));
  Close();
  emit onDisconnected(reason);
}

void AsynchronousClient::Close() {
  hasConnected = isRunning = false;
  endReason.reset();
  reader.Reset();
  if (!socket) return;
  // From here on nothing that the old socket reports can be taken for news of the next one.
  socket->disconnect(this);
  socket->flush();
  socket->abort();
  std::exchange(socket, nullptr)->deleteLater();
}

void AsynchronousClient::SendRPC(const QString& methodName, const QJsonObject& params) {
  const Packet packet(methodName, params);
  qDebug("Send %d : Json = %ls", ++iC2S_index, qUtf16Printable(Packet::Loggable(packet.bsData)));
  SendPacket(packet);
}

void AsynchronousClient::SendPacket(const Packet& packet) {
  // An end that is noted but not yet announced already counts as no connection.
  if (!isConnected() || endReason) return qDebug("Send Fail - No Connect");
  socket->write(packet.Framed(packetType));
  socket->flush();  // the app may be about to end
}
