#pragma once
#include "engine/Script.h"

// A label with the traffic of all remote connections.
class AgentPackageStatus : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(AgentPackageStatus, QString, status);

protected:
  void Wake() override;

private:
  void Refresh();
};
