#pragma once
#include "remoting/StageMachine.h"
#include "remoting/agents/IAgent.h"

namespace Remoting::Native {

// The agent that reaches its server over TCP. Connect and Disconnect take effect in the next update, the latest one winning.
class Agent : public IAgent {
public:
  explicit Agent(std::shared_ptr<const Protocol> spoken) : IAgent(std::move(spoken)) {}
  ~Agent() override { machine.Termination(); }

  Value<bool> Connect(const QString& ipaddress, int port) override;
  void Disconnect() override { machine.Empty(); }

  void Launch() override;
  bool Update() override;
  void Shutdown() override;

  // Over all TCP agents: requests that aren't written yet, and responses that aren't handed on yet.
  static int RequestPackages();
  static int ResponsePackages();

private:
  class ConnectStage;
  class OnlineStage;

  StageMachine machine;
};

}  // namespace Remoting::Native
