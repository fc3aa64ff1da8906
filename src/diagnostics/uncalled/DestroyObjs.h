#pragma once
#include "engine/Script.h"

// Lets a button or an animation destroy the item that this stands in. Nothing in the app uses it.
class DestroyObjs : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE void Destroyobj() { Destroy(Item()); }
};
