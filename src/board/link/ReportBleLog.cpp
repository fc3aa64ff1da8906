#include "board/link/ReportBleLog.h"
#include "engine/bluetooth/BLEController.h"

namespace {
constexpr double secondsBetweenReports = 2;
}

void ReportBleLog::ReportLog() {
  hasJustReported = true;
  CallLater("OfferReport", secondsBetweenReports, [this] { hasJustReported = false; });
  BLEController::Inst()->Controller().ReportLog();
}
