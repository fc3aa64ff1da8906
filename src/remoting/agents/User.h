#pragma once
#include "remoting/StageMachine.h"
#include "remoting/agents/IAgent.h"
#include "remoting/objects/Interface.h"

namespace Remoting {

// These two are the client's own: they are supplied like the others, but never sent.
#define CONNECT_MEMBERS(PROPERTY, EVENT, METHOD) METHOD(Value<bool>, Connect, (const QString& ipaddr, int port), ipaddr, port)
REMOTE_INTERFACE(IConnect, CONNECT_MEMBERS);

// Its ping is in seconds.
#define ONLINE_MEMBERS(PROPERTY, EVENT, METHOD) PROPERTY(double, Ping) METHOD(void, Disconnect, ())
REMOTE_INTERFACE(IOnline, ONLINE_MEMBERS);

// Makes the connection itself something that is supplied: a new IConnect for each time offline, a new IOnline for each time
// online. After a failed attempt the same IConnect stays; a withdrawn one refuses.
class User : public IUpdatable {
public:
  explicit User(std::shared_ptr<IAgent> over) : agent(std::move(over)) {}
  ~User() override { machine.Termination(); }

  void Launch() override;
  bool Update() override;
  void Shutdown() override;

  const Notifier<IConnect> ConnectProvider;
  const Notifier<IOnline> OnlineProvider;
  Event<QString> ErrorMessageEvent;

private:
  void Offer(bool isOnline);

  std::shared_ptr<IAgent> agent;
  StageMachine machine;
  Lifetime lifetime;
};

}  // namespace Remoting
