#pragma once
#include "engine/Script.h"

// The texts of the version label.
class VersionSetter : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(VersionSetter, QString, version);
  STATE(VersionSetter, QString, developerVersionText);

protected:
  void Start() override;
};
