#pragma once
#include "engine/Script.h"
#include "shell/SceneChanger.h"

// The entry for a first scene that wants to be seen for a while. Nothing in the app uses it.
class CustomStart : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(double, delay) = 5;

protected:
  void Start() override { CallLater("InitialSystem", delay, SceneChanger::InitialSystem); }
};
