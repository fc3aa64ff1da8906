#pragma once
#include "remoting/agents/IAgent.h"
#include "remoting/objects/ISoulBinder.h"
#include "remoting/wire/Packages.h"

namespace Remoting {
class SoulProvider;
}

namespace Remoting::Standalone {

// Joins a client and a server inside the app. The packages are the same as over TCP; only frames and socket are left out.
class Agent : public IAgent {
public:
  explicit Agent(std::shared_ptr<const Protocol> spoken) : IAgent(std::move(spoken)) {}
  ~Agent() override { Close(); }

  Value<bool> Connect(const QString& ipaddress, int port) override;  // succeeds at once, whatever the address
  void Disconnect() override;

  void Launch() override {}
  bool Update() override;
  void Shutdown() override { Disconnect(); }

  // For the server. Each connection has a binder of its own, so what is left of an earlier one can't reach the client.
  Event<std::shared_ptr<ISoulBinder>> ConnectedEvent;

private:
  void Close();

  std::shared_ptr<SoulProvider> server;
  std::shared_ptr<LockedQueue<RequestPackage>> requests;
};

}  // namespace Remoting::Standalone
