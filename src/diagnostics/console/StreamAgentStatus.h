#pragma once
#include "diagnostics/console/AgentStatus.h"
#include "party/views/PartyStream.h"

// The ping of the party's stream user.
class StreamAgentStatus : public AgentStatus {
  Q_OBJECT
  QML_ELEMENT

protected:
  const Remoting::IAgent* GetAgent() const override { return PartyStream::Inst() ? PartyStream::Inst()->FindAgent() : nullptr; }
};
