/*
 * Carries packages over one socket: Send queues them, Flush writes the queue as frames, Receive
 * decodes what arrives, and Take hands that over. Send alone writes nothing, so the owner has to
 * call Flush, and to ask IsBroken whether the link still holds. On destruction the queue is
 * flushed, and a socket in good order outlives the link until its farewell is done.
 */
#include "remoting/wire/PackageLink.h"
#include <sys/socket.h>
#include <QCoreApplication>
#include <QTcpSocket>
#include <QTimer>
#include "remoting/Log.h"
#include "remoting/wire/NetworkMonitor.h"

namespace Remoting {
namespace {

constexpr std::chrono::seconds longestFarewell(5);

// A socket that is closed while bytes still come in resets the connection, and what the peer has not read yet is lost.
// So only the sending half is closed, and the socket reads on until the peer closes or has taken nothing for a while.
void CloseGently(std::unique_ptr<QTcpSocket> owned) {
  QTcpSocket* socket = owned.release();
  // With the application as parent, the socket goes at the latest when the application does.
  socket->setParent(QCoreApplication::instance());
  auto* patience = new QTimer(socket);
  const auto goOn = [socket, patience] {
    patience->start(longestFarewell);
    // Not before Qt's own buffer is empty: after the shutdown nothing more can be sent.
    if (socket->bytesToWrite() == 0) ::shutdown(int(socket->socketDescriptor()), SHUT_WR);
  };
  QObject::connect(socket, &QTcpSocket::bytesWritten, socket, goOn);
  // The timer isn't renewed here, so a peer that only sends can't hold the socket open.
  QObject::connect(socket, &QTcpSocket::readyRead, socket, [socket] { socket->skip(socket->bytesAvailable()); });
  QObject::connect(socket, &QTcpSocket::disconnected, socket, &QObject::deleteLater);
  QObject::connect(patience, &QTimer::timeout, socket, &QObject::deleteLater);
  // Called once by hand, since with nothing left to write bytesWritten would never come.
  goOn();
}

}  // namespace

template <class In, class Out>
PackageLink<In, Out>::PackageLink(std::unique_ptr<QTcpSocket> connected, const Serializer& serializer, int maxBodyBytes)
    : socket(std::move(connected)), reader(serializer, maxBodyBytes), writer(serializer) {
  Log::WriteInfo("pakcage read start.");
  socket->setSocketOption(QAbstractSocket::LowDelayOption, 1);  // Qt ignores it before the socket is connected
  reading = QObject::connect(socket.get(), &QTcpSocket::readyRead, [this] { Receive(); });
  // Picks up bytes that came before the signal was connected.
  Receive();
}

template <class In, class Out>
PackageLink<In, Out>::~PackageLink() {
  // Comes first, as the lambda holds `this` and the socket may live on.
  QObject::disconnect(reading);
  waitingIn -= int(receives.size());
  Flush();
  if (IsBroken())
    socket->abort();
  else
    CloseGently(std::move(socket));
  Log::WriteInfo("pakcage read stop.");
}

template <class In, class Out>
void PackageLink<In, Out>::Send(Out package) {
  // Counted before it is queued, so that Flush can't take off a package that isn't counted yet.
  ++waitingOut;
  sends.Enqueue(std::move(package));
}

template <class In, class Out>
void PackageLink<In, Out>::Flush() {
  const std::deque<Out> batch = sends.DequeueAll();
  waitingOut -= int(batch.size());
  // Without a connection the batch is dropped, though it is off the count already.
  if (batch.empty() || socket->state() != QAbstractSocket::ConnectedState) return;
  const QByteArray frames = writer.Frames(batch);
  NetworkMonitor::Write.Set(frames.size());
  socket->write(frames);
  socket->flush();
}

template <class In, class Out>
std::deque<In> PackageLink<In, Out>::Take() {
  waitingIn -= int(receives.size());
  return std::exchange(receives, {});
}

template <class In, class Out>
bool PackageLink<In, Out>::IsBroken() const {
  return reader.HasFailed() || socket->state() != QAbstractSocket::ConnectedState || silence.Second() >= maxSilenceSeconds;
}

template <class In, class Out>
void PackageLink<In, Out>::Receive() {
  if (socket->bytesAvailable() == 0) return;
  // Any bytes end the silence, even a part of a frame.
  silence.Reset();
  const QByteArray bytes = socket->readAll();
  NetworkMonitor::Read.Set(bytes.size());
  // The reader appends to packages that may still wait for Take, so only the difference is
  // counted.
  const size_t before = receives.size();
  reader.Read(bytes, receives);
  waitingIn += int(receives.size() - before);
}

// The template's bodies stand in this .cpp, so other code can link only with the directions
// instantiated here: responses in for the client, requests in for the server.
template class PackageLink<ResponsePackage, RequestPackage>;
template class PackageLink<RequestPackage, ResponsePackage>;

}  // namespace Remoting
