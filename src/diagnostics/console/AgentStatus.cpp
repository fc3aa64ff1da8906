/*
 * Asks the subclass for its agent anew on each frame and keeps no pointer between frames, so an
 * agent may come and go.
 */
#include "diagnostics/console/AgentStatus.h"
#include <QLocale>
#include "remoting/agents/IAgent.h"

void AgentStatus::Wake() {
  EveryFrame([this] { Refresh(); });
}

void AgentStatus::Refresh() {
  const Remoting::IAgent* agent = GetAgent();
  status = agent ? QString::number(agent->PingSeconds(), 'g', QLocale::FloatingPointShortest) : "Offline";
}
