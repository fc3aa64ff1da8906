/*
 * Binds isThere to one of two checks, so that it follows the bindable properties which the chosen
 * check reads.
 */
#include "diagnostics/uncalled/NetworkVisibleObj.h"
#include "account/LoginController.h"
#include "shell/GlobalData.h"

void NetworkVisibleObj::Wake() {
  isThere.setBinding([this] {
    if (checkGameServer) return LoginController::CheckGameServer();
    return GlobalData::Get().WiFiOrNetworkStatus.value() == GlobalData::WiFi_OR_Network_Status::Online;
  });
}
