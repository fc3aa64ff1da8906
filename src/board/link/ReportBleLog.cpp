#include "board/link/ReportBleLog.h"
#include "board/link/RunningGame.h"
#include "engine/BLEController.h"
#include "shell/MessageBox.h"

namespace {
constexpr double secondsBetweenReports = 2;
}

void ReportBleLog::ReportLog() {
  hasJustReported = true;
  CallLater("OfferReport", secondsBetweenReports, [this] { hasJustReported = false; });
  BLEController::Inst()->Controller().ReportLog();
}

void ReportBleLog::DoExit() {
  MessageBox::Remove(MessageBox::OnScreen());
  Service<RunningGame>::Get().AbandonGame();
}
