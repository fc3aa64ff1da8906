#pragma once
#include <QJsonObject>
#include "engine/Service.h"

// What the connection asks of the sign-in hub.
struct NetSignIn {
  virtual ~NetSignIn() = default;
  virtual void AutoLogin() {}
  virtual bool AutoLoginByUserFile(const QJsonObject& /*storedReply*/) { return false; }
  virtual void DoLogin_Guest() {}
  virtual void DoDeveloperLogin(const QString& /*account*/, const QString& /*password*/) {}
  virtual void OnSignOut() {}
};
