#include "remoting/agents/StandaloneAgent.h"
#include "remoting/objects/AgentCore.h"
#include "remoting/objects/SoulProvider.h"

namespace Remoting::Standalone {
namespace {

// Requests that the answers to these cause wait for the next update.
void HandOver(LockedQueue<RequestPackage>& requests, SoulProvider& server) {
  for (size_t left = requests.Count(); left > 0; --left)
    if (const auto request = requests.TryDequeue()) server.OnRequest(*request);
}

}  // namespace

Value<bool> Agent::Connect(const QString&, int) {
  const auto self = shared_from_this();
  Close();
  requests = std::make_shared<LockedQueue<RequestPackage>>();
  server =
      std::make_shared<SoulProvider>(protocol, [client = core](const ResponsePackage& package) { client->OnResponse(package); });
  core->Initial([queue = requests](RequestPackage package) { queue->Enqueue(std::move(package)); });
  ConnectedEvent.Raise(server);
  return true;
}

void Agent::Disconnect() {
  if (!server) return;
  const auto self = shared_from_this();
  const Event<> listeners = std::exchange(BreakEvent, {});
  Close();
  listeners.Raise();
}

bool Agent::Update() {
  if (!server) return true;
  const auto self = shared_from_this();
  const auto serving = server;
  const auto waiting = requests;
  core->Update();
  serving->Update();
  HandOver(*waiting, *serving);
  return true;
}

// As over TCP: the client lets go of its ghosts, the server gets the last calls, and then learns of the break.
void Agent::Close() {
  const auto serving = std::exchange(server, nullptr);
  const auto waiting = std::exchange(requests, nullptr);
  if (!serving) return;
  serving->Mute();
  core->Finial();
  HandOver(*waiting, *serving);
  serving->Break();
}

}  // namespace Remoting::Standalone
