/*
 * Asks in a message box whether to leave the app, and sends the quit command if the answer is yes.
 */
#include "shell/QuitQuestion.h"
#include "engine/BLEController.h"
#include "shell/LocalizationHelper.h"
#include "shell/MessageBox.h"

namespace {
enum TextId { textOk = 24, textQuit = 96, textNotNow = 105, textFarewell = 700 };
}

void AskToQuit(QObject* screen) {
  const auto box = MessageBox::ShowSubmit(LocalizationHelper::Text(textQuit), LocalizationHelper::Text(textFarewell),
                                          LocalizationHelper::Text(textOk), LocalizationHelper::Text(textNotNow));
  box->OnResult(screen, [](MessageBoxResult answer) {
    // An answer other than SUBMIT sends nothing, so the app stays open.
    if (answer == MessageBoxResult::SUBMIT) BLEController::Command("ExitAPP");
  });
}
