/*
 * Makes the driver at its first use and passes commands to its log, or gives empty text without a
 * controller or a maker.
 */
#include "engine/BLEController.h"

IBLEController& BLEController::Controller() {
  if (!driver) driver = makeDriver(*this);
  return *driver;
}

QString BLEController::Command(const QString& command) {
  return Inst() && makeDriver ? Inst()->Controller().Log(IBLEController::commandTag, command) : QString();
}
