#pragma once
#include "engine/Script.h"

// For what is only shown while the game server, or else the internet, is there: `visible: network.isThere`. Nothing in the app
// uses it.
class NetworkVisibleObj : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, checkGameServer) = true;
  STATE(NetworkVisibleObj, bool, isThere);

protected:
  void Wake() override;
};
