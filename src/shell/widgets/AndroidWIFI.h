#pragma once
#include "engine/Script.h"

// Lets a button open the phone's Wi-Fi settings: `visible: wifi.isOffline && wifi.HasSettings()`.
class AndroidWIFI : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(AndroidWIFI, bool, isOffline);  // there is no network

public:
  static bool IsWanted();
  Q_INVOKABLE static bool HasSettings();  // that the app can open
  Q_INVOKABLE static void OpenWIFISystem();

protected:
  void Wake() override;
};
