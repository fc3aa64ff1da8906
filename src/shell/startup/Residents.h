#pragma once
#include "engine/Script.h"

// Makes every folder's Resident.qml inside its item, in the order of the folders.
class Residents : public Script {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Wake() override;

private:
  void Add(const QString& module);
};
