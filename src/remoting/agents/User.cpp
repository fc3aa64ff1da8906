#include "remoting/agents/User.h"

namespace Remoting {
namespace {

// An object that speaks for the agent until it is withdrawn.
template <class Interface>
struct Local : GhostOf<Interface> {
  void Withdraw() { lastPing = std::exchange(agent, nullptr)->PingSeconds(); }

  std::shared_ptr<IAgent> agent;
  double lastPing = 0;
};

struct Connector : Local<IConnect> {
  Value<bool> Connect(const QString& ipaddr, int port) override {
    if (!agent) throw std::logic_error("Invalid Connect, to regain from the provider.");
    return agent->Connect(ipaddr, port);
  }
};

struct Online : Local<IOnline> {
  double Ping() const override { return agent ? agent->PingSeconds() : lastPing; }
  void Disconnect() override {
    if (agent) agent->Disconnect();
  }
};

template <class Object, class Interface>
std::shared_ptr<IStage> Supplying(const Notifier<Interface>& notifier, const std::shared_ptr<IAgent>& agent,
                                  SimpleStage::Call update) {
  const auto object = std::make_shared<Object>();
  object->entityId = NewId();
  object->agent = agent;
  const auto enter = [object, provider = notifier.Source()] {
    provider->Add(object);
    provider->Ready(object->entityId);
  };
  const auto leave = [object, provider = notifier.Source()] {
    provider->Remove(object->entityId);
    object->Withdraw();
  };
  return std::make_shared<SimpleStage>(enter, leave, std::move(update));
}

}  // namespace

void User::Launch() {
  agent->ErrorMethodEvent().Add(lifetime, [this](const QString& method, const QString& message) {
    ErrorMessageEvent.Raise(QString("Error Method call. mrthod[%1] Message[%2]").arg(method, message));
  });
  agent->Launch();
  Offer(false);
}

bool User::Update() {
  agent->Update();
  machine.Update();
  return true;
}

void User::Shutdown() {
  machine.Termination();
  agent->Shutdown();
  lifetime.EndHandlers();
}

// Goes by Connected alone: at its BreakEvent the agent still counts as connected for one more update.
void User::Offer(bool isOnline) {
  const auto watch = [this, isOnline] {
    if (agent->Connected() != isOnline) Offer(!isOnline);
  };
  machine.Push(isOnline ? Supplying<Online>(OnlineProvider, agent, watch) : Supplying<Connector>(ConnectProvider, agent, watch));
}

}  // namespace Remoting
