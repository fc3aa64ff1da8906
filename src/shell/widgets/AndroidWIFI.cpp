/*
 * Derives the offline state from the network status in GlobalData and leaves the phone's settings
 * to the ShellPhone service.
 */
#include "shell/widgets/AndroidWIFI.h"
#include "shell/GlobalData.h"
#include "shell/ShellServices.h"

static bool IsOffline() { return GlobalData::Get().WiFiOrNetworkStatus.value() == GlobalData::WiFi_OR_Network_Status::Offline; }

void AndroidWIFI::Wake() {
  // A binding, so isOffline follows the status without being set again.
  isOffline.setBinding([] { return IsOffline(); });
}

bool AndroidWIFI::IsWanted() { return IsOffline() && HasSettings(); }
bool AndroidWIFI::HasSettings() { return Service<ShellPhone>::Get().HasSettings(); }
void AndroidWIFI::OpenWIFISystem() { Service<ShellPhone>::Get().OpenWifiSettings(); }
