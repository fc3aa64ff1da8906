#pragma once
#include "engine/Script.h"

// Keeps GlobalData's network status in step with the phone, and knows whether the game server is there.
class NetworkState : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(NetworkState);

public:
  static constexpr auto onLine = "On Line";

  static void onNetState(const QString& state);  // any text but `onLine` means offline

  QProperty<bool> isGameServerConnected{false};  // for the server's client to set

protected:
  void Wake() override;
};
