/*
 * Rebuilds the label once a frame from six static counters, so it shows figures even while there
 * is no agent at all. The arguments fill %1 to %6 in the order of the calls.
 */
#include "diagnostics/console/AgentPackageStatus.h"
#include "remoting/agents/NativeAgent.h"
#include "remoting/wire/NetworkMonitor.h"

using Remoting::NetworkMonitor;

void AgentPackageStatus::Wake() {
  EveryFrame([this] { Refresh(); });
}

void AgentPackageStatus::Refresh() {
  status = QString("Request:%1 Response:%2 TotalRead:%3 TotalWrite:%4 Read:%5 Write:%6")
               .arg(Remoting::Native::Agent::RequestPackages())
               .arg(Remoting::Native::Agent::ResponsePackages())
               .arg(NetworkMonitor::Read.TotalBytes())
               .arg(NetworkMonitor::Write.TotalBytes())
               .arg(NetworkMonitor::Read.SecondBytes())
               .arg(NetworkMonitor::Write.SecondBytes());
}
