#include "shell/dialogs/QuitQuestion.h"
#include "engine/bluetooth/BLEController.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/dialogs/SaveWarning.h"

namespace {
enum TextId { textQuit = 96, textNotNow = 105, textFarewell = 700, textClose = 1331 };
}

void AskToQuit() {
  const bool isAllSaved = !SaveWarning::Inst() || !SaveWarning::Inst()->HasWarned();
  const auto box =
      MessageBox::ShowSubmit(LocalizationHelper::Text(textQuit), isAllSaved ? LocalizationHelper::Text(textFarewell) : QString(),
                             LocalizationHelper::Text(textClose), LocalizationHelper::Text(textNotNow));
  // Not the screen's: a sign-out from elsewhere changes that, and the question stays.
  box->OnResult(MessageBox::Inst(), [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) BLEController::Command("ExitAPP");
  });
}
