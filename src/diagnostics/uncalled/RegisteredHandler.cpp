/*
 * Asks for an entry in sms before a Facebook registration goes the common way through
 * DoRegistered, and answers a success with the main scene.
 */
#include "diagnostics/uncalled/RegisteredHandler.h"
#include "account/AccountTools.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

void RegisteredHandler::DoRegisteredFB(const Registered& form) {
  form.sms.isEmpty() ? AccountTools::Warn(Texts::lookAgain, Texts::enterNumber) : DoRegistered(form);
}

bool RegisteredHandler::Welcome(const Registered&, const QJsonObject&) {
  SceneChanger::ToMain();
  return true;
}
