#pragma once
#include "engine/Script.h"
#include "shell/ShellServices.h"

// Lets a button open the phone's Wi-Fi settings.
class AndroidWIFI : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE void OpenWIFISystem() { Service<ShellPhone>::Get().OpenWifiSettings(); }
};
