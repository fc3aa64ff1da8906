#include "shell/dialogs/SignInOffer.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"

void OfferSignIn(QObject* screen) {
  enum TextId { textOk = 24, textNotNow = 105, textNeedsAccount = 703 };
  const auto box = MessageBox::ShowSubmit("", LocalizationHelper::Text(textNeedsAccount), LocalizationHelper::Text(textOk),
                                          LocalizationHelper::Text(textNotNow));
  box->OnResult(screen, [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) SceneChanger::ToLogin();
  });
}
