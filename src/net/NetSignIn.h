#pragma once
#include <QJsonObject>
#include "engine/Service.h"

// What the connection asks of the sign-in hub.
struct NetSignIn {
  virtual ~NetSignIn() = default;
  virtual void AutoLogin() {}
  virtual bool AutoLoginByUserFile(const QJsonObject& /*storedReply*/) { return false; }
  virtual void StartAsGuest() {}     // while no server can be chosen
  virtual void WarnNotSignedIn() {}  // of who is linked; says why, and leads to where he can help
  virtual bool NeedsUser() { return false; }
  virtual void DoDeveloperLogin(const QString& /*account*/, const QString& /*password*/) {}
  virtual void OnSignOut() {}
};
