#pragma once
#include <QTcpServer>
#include <QTcpSocket>
#include <functional>

namespace Rig {

// A port and the connections that came in on it. They end with it.
class Listener {
public:
  explicit Listener(std::function<void(QTcpSocket&)> welcome);
  ~Listener() { Close(); }

  bool Listen(const QHostAddress& address, quint16 port);  // 0 takes a free one
  void Close();
  bool IsListening() const { return server.isListening(); }
  quint16 Port() const { return server.serverPort(); }
  QString Error() const { return server.errorString(); }

  bool HasInFlight() const;  // a connection, bytes or a hang-up not yet taken in, or bytes not yet sent

private:
  QTcpServer server;
};

bool HasInFlight(const QAbstractSocket& socket);

}  // namespace Rig
