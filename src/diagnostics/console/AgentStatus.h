#pragma once
#include "engine/Script.h"

namespace Remoting {
class IAgent;
}

// The base of the labels that show one agent's ping in seconds, or that there is no agent.
class AgentStatus : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(AgentStatus, QString, status);

public:
  void Refresh();

protected:
  void Wake() override;
  virtual const Remoting::IAgent* GetAgent() const = 0;
};
