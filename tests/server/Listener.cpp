/*
 * Hands each new connection to the welcome function and can tell whether work still waits in the
 * system's buffers, before Qt has noticed it. The sockets stay children of the server, which is
 * how Close and HasInFlight find them.
 */
#include "server/Listener.h"
#include <poll.h>
#include <algorithm>

namespace Rig {

static bool IsReadable(qintptr descriptor) {
  pollfd asked = {.fd = int(descriptor), .events = POLLIN};
  // The timeout of 0 makes poll ask without waiting. A hang-up counts as well, and a closed
  // socket's descriptor is -1.
  return descriptor >= 0 && poll(&asked, 1, 0) > 0;
}

bool HasInFlight(const QAbstractSocket& socket) { return socket.bytesToWrite() > 0 || IsReadable(socket.socketDescriptor()); }

Listener::Listener(std::function<void(QTcpSocket&)> welcome) {
  QObject::connect(&server, &QTcpServer::newConnection, [this, welcome] {
    while (QTcpSocket* socket = server.nextPendingConnection()) {
      socket->setSocketOption(QAbstractSocket::LowDelayOption, 1);
      QObject::connect(socket, &QTcpSocket::disconnected, socket, &QObject::deleteLater);
      welcome(*socket);
    }
  });
}

bool Listener::Listen(const QHostAddress& address, quint16 port) { return IsListening() || server.listen(address, port); }

void Listener::Close() {
  server.close();
  // The sockets are deleted only later, by deleteLater, so the list stays valid during the loop.
  for (QTcpSocket* socket : server.findChildren<QTcpSocket*>()) socket->abort();
}

bool Listener::HasInFlight() const {
  return IsReadable(server.socketDescriptor()) ||
         std::ranges::any_of(server.findChildren<QTcpSocket*>(), [](auto* socket) { return Rig::HasInFlight(*socket); });
}

}  // namespace Rig
