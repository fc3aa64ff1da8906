#pragma once
#include "engine/Script.h"

// Starts the search for the board. It stands in the home screen, which decides whether this edition has one.
class BluetoothInit : public Script {
  Q_OBJECT
  QML_ELEMENT

private:
  void Start() override;
};
