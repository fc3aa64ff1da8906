/*
 * Forwards an agent's state and queries to the core that it creates from the protocol.
 */
#include "remoting/agents/IAgent.h"
#include "remoting/objects/AgentCore.h"

namespace Remoting {

// The core takes the member, as the parameter is already moved from; protocol must therefore stay
// declared before core.
IAgent::IAgent(ProtocolPtr spoken) : protocol(std::move(spoken)), core(std::make_shared<AgentCore>(protocol)) {}

bool IAgent::Connected() const { return core->Enable(); }

qint64 IAgent::Ping() const { return core->Ping(); }

double IAgent::PingSeconds() const { return double(Ping()) / ticksPerSecond; }

Event<QString, QString>& IAgent::ErrorMethodEvent() { return core->ErrorMethodEvent; }

std::shared_ptr<Provider> IAgent::QueryProvider(const InterfaceInfo& type) const { return core->QueryProvider(type); }

}  // namespace Remoting
