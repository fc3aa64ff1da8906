#pragma once
#include <QTcpServer>
#include "remoting/objects/ISoulBinder.h"
#include "remoting/objects/Protocol.h"

namespace Rig {

// Serves any protocol to any number of clients, on a free port of this machine. Qt's events must be handled between updates.
class TestServer {
public:
  explicit TestServer(Remoting::ProtocolPtr spoken);
  ~TestServer();

  int Port() const { return listener.serverPort(); }
  size_t ClientCount() const { return clients.size(); }
  void Update();
  void CloseAll();  // writes what is to be sent, then hangs up

  Remoting::Event<std::shared_ptr<Remoting::ISoulBinder>> ConnectedEvent;

private:
  class Client;

  Remoting::ProtocolPtr protocol;
  QTcpServer listener;
  std::vector<std::shared_ptr<Client>> clients;
};

}  // namespace Rig
