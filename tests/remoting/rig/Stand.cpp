/*
 * Holds a served table and one agent together, either in process or through a TCP server on the
 * local host, and runs both ends frame by frame. Connection and supply events fill in the binder,
 * the ghost and the break count, so the constructor subscribes to them before anyone connects.
 */
#include "remoting/rig/Stand.h"
#include <QCoreApplication>
#include <QDeadlineTimer>
#include "remoting/agents/NativeAgent.h"
#include "remoting/agents/StandaloneAgent.h"

namespace Rig {

using namespace Remoting;

constexpr int patienceMillis = 10'000;

Stand::Stand(Way way) {
  const auto serve = [this](const auto& connected) { Serve(connected); };
  if (way == Way::Tcp) {
    server = std::make_unique<TestServer>(protocol);
    server->ConnectedEvent.Add(lifetime, serve);
    agent = std::make_shared<Native::Agent>(protocol);
  } else {
    const auto standalone = std::make_shared<Standalone::Agent>(protocol);
    standalone->ConnectedEvent.Add(lifetime, serve);
    agent = standalone;
  }
  client = agent;
  agent->QueryNotifier<ITable>().OnSupply(lifetime, [this](const auto& supplied) { ghost = supplied; });
  agent->QueryNotifier<ITable>().OnUnsupply(lifetime, [this](const auto&) { ghost = nullptr; });
}

void Stand::Frame() {
  if (server) {
    QCoreApplication::processEvents();
    server->Update();
    // The second round of events gives what the server just wrote a chance to reach the client
    // before it updates.
    QCoreApplication::processEvents();
  }
  // The copy keeps the object alive should its own update replace client.
  if (const auto updated = client) updated->Update();
}

bool Stand::FramesUntil(const std::function<bool()>& isDone) {
  // The condition is asked before the deadline, so one that already holds returns true without a
  // frame.
  for (const QDeadlineTimer deadline(patienceMillis); !isDone(); Frame())
    if (deadline.hasExpired()) return false;
  return true;
}

Value<bool> Stand::Connect() { return agent->Connect("127.0.0.1", server ? server->Port() : 0); }

bool Stand::ConnectAndWait() {
  Connect();
  return FramesUntil([this] { return ghost != nullptr; });
}

void Stand::Serve(const std::shared_ptr<ISoulBinder>& connected) {
  binder = connected;
  binder->BreakEvent.Add(lifetime, [this] { ++serverBreaks; });
  binder->Bind<ITable>(table);
}

}  // namespace Rig
