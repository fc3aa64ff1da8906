#pragma once
#include <QTcpServer>
#include "remoting/objects/ISoulBinder.h"
#include "remoting/objects/Protocol.h"
#include "remoting/wire/Packages.h"

namespace Remoting {
class SoulProvider;
}

namespace Rig {

// Serves any protocol to any number of clients; port 0 takes a free one. Qt's events must be handled between updates.
class TestServer {
public:
  explicit TestServer(Remoting::ProtocolPtr spoken, const QHostAddress& address = QHostAddress::LocalHost, quint16 port = 0);
  ~TestServer();

  int Port() const { return listener.serverPort(); }
  size_t ClientCount() const { return clients.size(); }
  void Update();
  void CloseAll();  // writes what is to be sent, then hangs up

  Remoting::Event<std::shared_ptr<Remoting::ISoulBinder>> ConnectedEvent;
  // Stands between a client's requests and its provider, and passes on what it likes.
  std::function<void(const std::shared_ptr<Remoting::SoulProvider>&, const Remoting::RequestPackage&)> intercept;

private:
  class Client;

  Remoting::ProtocolPtr protocol;
  QTcpServer listener;
  std::vector<std::shared_ptr<Client>> clients;
};

}  // namespace Rig
