#pragma once
#include "diagnostics/console/AgentStatus.h"

// The ping of one of the party's clients.
class GameAgentStatus : public AgentStatus {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, index) = 0;

protected:
  const Remoting::IAgent* GetAgent() const override;
};
