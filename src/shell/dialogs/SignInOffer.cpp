/*
 * Shows a two-button box and goes to the login only on SUBMIT. The handler belongs to the given
 * screen, so an answer after that has gone leads nowhere.
 */
#include "shell/dialogs/SignInOffer.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

void OfferSignIn(QObject* screen) {
  const auto box = MessageBox::ShowSubmit("", LocalizationHelper::Text(Texts::needsAccount), LocalizationHelper::Text(Texts::ok),
                                          LocalizationHelper::Text(Texts::notNow));
  box->OnResult(screen, [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) SceneChanger::ToLogin();
  });
}
