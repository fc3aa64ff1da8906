#pragma once
#include "engine/Script.h"
#include "shell/GlobalData.h"

// Opens the tab that another screen has asked for, once.
class CustomizationToggleContriller : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(CustomizationToggleContriller, int, chosen);

protected:
  void Start() override { chosen = std::exchange(GlobalData::Get().ToggleIndex, 0); }
};
