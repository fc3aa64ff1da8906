/*
 * Returns true each time, so that the base class doesn't report a server error.
 */
#include "account/register/RegisteredHandler.h"
#include "shell/SceneChanger.h"

bool RegisteredHandler::Welcome(const Registered&, const QJsonObject&) {
  SceneChanger::ToMain();
  return true;
}
