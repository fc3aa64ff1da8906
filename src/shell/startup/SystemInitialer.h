#pragma once
#include "engine/Script.h"
#include "shell/SceneChanger.h"

// The app's entry: it hands over to the resident scene and the start screen.
class SystemInitialer : public Script {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Start() override { SceneChanger::InitialSystem(); }
};
