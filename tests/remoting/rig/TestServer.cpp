/*
 * Accepts sockets on Update and gives each one a client that pairs a link with a provider.
 * Requests go from the link to the intercept if there is one, otherwise to the provider, whose
 * responses go back out through the link. A client starts by sending the verification code and is
 * dropped in the update that finds its link or provider broken.
 */
#include "remoting/rig/TestServer.h"
#include <QTcpSocket>
#include "remoting/objects/SoulProvider.h"
#include "remoting/wire/PackageLink.h"

namespace Rig {

using namespace Remoting;

class TestServer::Client {
public:
  Client(const ProtocolPtr& protocol, std::unique_ptr<QTcpSocket> socket)
      : link(std::move(socket), protocol->serializer, protocol->maxBodyBytes),
        provider(std::make_shared<SoulProvider>(protocol, [this](ResponsePackage package) { link.Send(std::move(package)); })) {
    link.Send({ServerToClientOpCode::ProtocolSubmit,
               protocol->serializer.Serialize(PackageProtocolSubmit{protocol->verificationCode})});
  }
  ~Client() { provider->Break(); }

  bool Update(const TestServer& server) {
    for (const RequestPackage& package : link.Take())
      server.intercept ? server.intercept(provider, package) : provider->OnRequest(package);
    provider->Update();
    // Read before the flush, so a client about to be dropped still has its queued packages
    // flushed.
    const bool isBroken = link.IsBroken() || provider->IsBroken();
    link.Flush();
    return !isBroken;
  }

  ServerLink link;
  const std::shared_ptr<SoulProvider> provider;
};

TestServer::TestServer(ProtocolPtr spoken, const QHostAddress& address, quint16 port) : protocol(std::move(spoken)) {
  if (!listener.listen(address, port)) throw std::runtime_error(listener.errorString().toStdString());
}

TestServer::~TestServer() = default;

void TestServer::Update() {
  while (QTcpSocket* socket = listener.nextPendingConnection()) {
    // The listener is the socket's parent until here; without a parent, the unique_ptr alone owns
    // it.
    socket->setParent(nullptr);
    ConnectedEvent.Raise(clients.emplace_back(std::make_shared<Client>(protocol, std::unique_ptr<QTcpSocket>(socket)))->provider);
  }
  // Runs over a copy, since erasing from the list being walked would invalidate the iteration.
  for (const auto& client : std::vector(clients))
    if (!client->Update(*this)) std::erase(clients, client);
}

void TestServer::CloseAll() { const auto closed = std::exchange(clients, {}); }

}  // namespace Rig
