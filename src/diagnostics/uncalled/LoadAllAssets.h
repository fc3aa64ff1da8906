#pragma once
#include "engine/Script.h"
#include "shell/SceneChanger.h"

// Sends the app on to the sign-in as soon as its scene starts. Nothing in the app uses it.
class LoadAllAssets : public Script {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Start() override { SceneChanger::ToLogin(); }
};
