/*
 * Asks whether to close the app and sends the ExitAPP command only on SUBMIT.
 */
#include "shell/dialogs/QuitQuestion.h"
#include "engine/bluetooth/BLEController.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/dialogs/SaveWarning.h"
#include "ui/Texts.h"

void AskToQuit() {
  // The second text stays empty once the save warning has been shown, so the farewell never
  // follows a notice that nothing is saved.
  const auto box = MessageBox::ShowSubmit(LocalizationHelper::Text(Texts::closeTheApp),
                                          SaveWarning::HasWarned() ? QString() : LocalizationHelper::Text(Texts::farewell),
                                          LocalizationHelper::Text(Texts::closeApp), LocalizationHelper::Text(Texts::notNow));
  // Not the screen's: a sign-out from elsewhere changes that, and the question stays.
  box->OnResult(MessageBox::Inst(), [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) BLEController::Command("ExitAPP");
  });
}
