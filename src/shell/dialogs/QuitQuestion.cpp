#include "shell/dialogs/QuitQuestion.h"
#include "engine/bluetooth/BLEController.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/dialogs/SaveWarning.h"
#include "ui/Texts.h"

void AskToQuit() {
  const bool isAllSaved = !SaveWarning::Inst() || !SaveWarning::Inst()->HasWarned();
  const auto box = MessageBox::ShowSubmit(LocalizationHelper::Text(Texts::closeTheApp),
                                          isAllSaved ? LocalizationHelper::Text(Texts::farewell) : QString(),
                                          LocalizationHelper::Text(Texts::closeApp), LocalizationHelper::Text(Texts::notNow));
  // Not the screen's: a sign-out from elsewhere changes that, and the question stays.
  box->OnResult(MessageBox::Inst(), [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) BLEController::Command("ExitAPP");
  });
}
