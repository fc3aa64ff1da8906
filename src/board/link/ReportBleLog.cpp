/*
 * Hands the report request to the driver and holds hasJustReported up for two seconds; hasSupport
 * is read once, on waking.
 */
#include "board/link/ReportBleLog.h"
#include "board/link/SupportMail.h"
#include "engine/bluetooth/BLEController.h"

namespace {
constexpr double secondsBetweenReports = 2;
}

void ReportBleLog::Wake() { hasSupport = SupportMail::HasAddress(); }

void ReportBleLog::ReportLog() {
  hasJustReported = true;
  CallLater("OfferReport", secondsBetweenReports, [this] { hasJustReported = false; });
  BLEController::Inst()->Controller().ReportLog();
}
