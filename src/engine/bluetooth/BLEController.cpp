#include "engine/bluetooth/BLEController.h"
#include "engine/bluetooth/QtBLEController.h"

IBLEController& BLEController::Controller() {
  if (!driver)
    driver =
        makeDriver ? makeDriver(*this) : new QtBLEController({serviceId, notifyCharacteristicId, writeCharacteristicId}, this);
  return *driver;
}

QString BLEController::Command(const QString& command) {
  return Inst() ? Inst()->Controller().Log(IBLEController::commandTag, command) : QString();
}
