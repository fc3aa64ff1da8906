/*
 * Each question goes to the Bluetooth driver as a text command, and its answer is passed on as
 * text or read as yes, no or unknown.
 */
#include "shell/BoardDriver.h"
#include "engine/bluetooth/BLEController.h"

std::optional<bool> BoardDriver::IsLocationOn() {
  const QString answer = BLEController::Command("isOpenGPS");
  if (answer.isEmpty() || answer == "true") return true;  // no driver, no scanning: nothing to wait for
  if (answer == "false") return false;
  return std::nullopt;
}

void BoardDriver::OpenLocationSettings() { BLEController::Command("OpenGPSSetting"); }

QString BoardDriver::BuildNumber() { return BLEController::Command("VersionCode"); }
