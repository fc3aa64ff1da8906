#pragma once
#include "account/LoginRequest.h"
#include "engine/Script.h"

// A plain sign-in for tests of a server: no consent, and nothing is stored. While it lives it gets the hub's replies. Nothing in
// the app uses it.
class LoginHandler : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  void DoLogin();
  void DoLogin_Guest();
  void DoLogin_FB();

  QString Account, Password;

protected:
  void Wake() override;
};
