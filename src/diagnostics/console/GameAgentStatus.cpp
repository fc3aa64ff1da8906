/*
 * Looks the client up by its index at each call, and gives null if there is none.
 */
#include "diagnostics/console/GameAgentStatus.h"
#include "party/protocol/Client.h"

const Remoting::IAgent* GameAgentStatus::GetAgent() const {
  const Client* client = Client::Find(index);
  return client ? client->User->Agent.get() : nullptr;
}
