/*
 * Connects to a server over TCP and carries packages between the socket and the agent's core. Each
 * Update drives a stage machine: a ConnectStage polls the socket and passes it to an OnlineStage
 * once the server is reached, while an empty stage means disconnected. The stages refer back to
 * the agent, so the machine has to be terminated before the agent's members go.
 */
#include "remoting/agents/NativeAgent.h"
#include <QHostAddress>
#include <QTcpSocket>
#include "remoting/Log.h"
#include "remoting/objects/AgentCore.h"
#include "remoting/wire/PackageLink.h"

namespace Remoting::Native {

class Agent::OnlineStage : public IStage {
public:
  OnlineStage(Agent& of, std::unique_ptr<QTcpSocket> connected) : agent(of), socket(std::move(connected)) {}

  void Enter() override {
    Log::WriteInfo("Agent online enter.");
    Log::WriteInfo(
        QString("Agent Socket Local %1 Remote %2.")
            .arg(EndPoint(socket->localAddress(), socket->localPort()), EndPoint(socket->peerAddress(), socket->peerPort())));
    // Takes the socket over, so its end points are logged before this; the sender given to the
    // core below needs the link in place.
    link.emplace(std::move(socket), agent.protocol->serializer, agent.protocol->maxBodyBytes);
    agent.core->Initial([this](RequestPackage package) { link->Send(std::move(package)); });
  }

  void Update() override {
    for (const ResponsePackage& package : link->Take()) agent.core->OnResponse(package);
    if (!link) return;  // a handler has shut the agent down
    agent.core->Update();
    awaitingPing = agent.core->IsPingOut() ? std::optional(RealTimeHold()) : std::nullopt;
    // Before the write: should that fail, what it still reads is handed on first.
    const bool isBroken = link->IsBroken() || agent.core->RefusesPeer();
    link->Flush();
    // A termination behind a handler's Connect would end that attempt.
    if (!isBroken || agent.machine.HasWaiting()) return;
    // Pushed before the event is raised: a handler that calls Connect then queues its attempt
    // behind the empty stage, and the attempt survives.
    agent.machine.Empty();
    agent.BreakEvent.Raise();
  }

  void Leave() override {
    // The core is finished first, while the link that it sends through still exists.
    agent.core->Finial();
    link.reset();
    Log::WriteInfo("Agent online leave.");
  }

private:
  static QString EndPoint(const QHostAddress& address, int port) { return address.toString() + ":" + QString::number(port); }

  Agent& agent;
  std::unique_ptr<QTcpSocket> socket;
  std::optional<ClientLink> link;
  std::optional<RealTimeHold> awaitingPing;
};

class Agent::ConnectStage : public IStage {
public:
  ConnectStage(Agent& of, QString toAddress, int toPort, Value<bool> outcome)
      : agent(of), address(std::move(toAddress)), port(toPort), result(std::move(outcome)) {}

  void Enter() override {
    Log::WriteInfo("connect stage enter.");
    Log::WriteInfo("Agent connect start .");
    // True only for 0 to 65535: 70000 would wrap to 4464 and is refused. The socket then stays
    // unconnected, and the next Update reports the failure.
    if (port == quint16(port))
      socket->connectToHost(address, quint16(port), QIODevice::ReadWrite, QAbstractSocket::IPv4Protocol);
    else
      Log::WriteInfo(QString("begin connect fail %1.").arg("There is no port " + QString::number(port)));
    Log::WriteInfo("agent connect started .");
  }

  // An attempt that is about to be left pushes nothing: that would come after its successor, and end it.
  void Update() override {
    if (agent.machine.HasWaiting()) return;
    const QAbstractSocket::SocketState state = socket->state();
    if (state == QAbstractSocket::HostLookupState || state == QAbstractSocket::ConnectingState) return;
    // A server that has answered and closed already was reached all the same.
    if (state == QAbstractSocket::ConnectedState || socket->error() == QAbstractSocket::RemoteHostClosedError) {
      // Leaves this stage's socket null. That is harmless to Update, as it returns early while a
      // stage waits, and the machine switches before it updates.
      agent.machine.Push(std::make_shared<OnlineStage>(agent, std::move(socket)));
      return Report(true);
    }
    Log::WriteInfo(socket->errorString());
    agent.machine.Empty();
    Report(false);
  }

  void Leave() override {
    socket.reset();
    // Reached without a result when a Disconnect, a newer Connect or a shutdown cuts the attempt
    // short; whoever waits for the outcome gets false.
    if (!result.IsSet()) Report(false);
    Log::WriteInfo("Agent connect leave.");
  }

private:
  void Report(bool success) {
    Log::WriteInfo(QString("connect result %1.").arg(success ? "True" : "False"));
    result.SetValue(success);
  }

  Agent& agent;
  QString address;
  int port;
  Value<bool> result;
  std::unique_ptr<QTcpSocket> socket = std::make_unique<QTcpSocket>();
  RealTimeHold awaitingServer;
};

Value<bool> Agent::Connect(const QString& ipaddress, int port) {
  // Only a null string is refused here; an empty one goes on to the socket.
  if (ipaddress.isNull()) throw std::invalid_argument("ipaddress");
  Value<bool> result;
  machine.Push(std::make_shared<ConnectStage>(*this, ipaddress, port, result));
  return result;
}

void Agent::Launch() { Log::WriteInfo("Agent Launch."); }

bool Agent::Update() {
  // Handlers that run inside may drop the last outside reference; this one keeps the agent alive
  // until the method returns. It also requires a std::shared_ptr owner, which is why the
  // destructor terminates the machine itself and doesn't call Shutdown.
  const auto self = shared_from_this();
  machine.Update();
  return true;
}

void Agent::Shutdown() {
  const auto self = shared_from_this();
  machine.Termination();
  Log::WriteInfo("Agent Shutdown.");
}

int Agent::RequestPackages() { return ClientLink::WaitingOut(); }

int Agent::ResponsePackages() { return ClientLink::WaitingIn(); }

}  // namespace Remoting::Native
