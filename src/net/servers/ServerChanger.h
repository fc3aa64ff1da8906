#pragma once
#include "engine/Script.h"

// Switches to another server, behind a panel that says so.
class ServerChanger : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ServerChanger);
  STATE(ServerChanger, bool, isWaiting);

public:
  Q_INVOKABLE void ChangeTo(const QString& alias);

protected:
  void Wake() override;

private:
  void OnServerConnected();
  void OnServerConnectTimeout();
};
