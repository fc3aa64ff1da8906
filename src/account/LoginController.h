#pragma once
#include "engine/Script.h"
#include "shell/ShellServices.h"

// Signs the user in. Without a server that is always the local guest.
class LoginController : public Script, private ShellSignIn {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LoginController);

public:
  static bool CheckGameServer();
  static void DoLogin_Guest();  // makes the app standalone, and leads to the home screen

protected:
  void Wake() override;

private:
  void DoAutoConnectServer() override { DoLogin_Guest(); }
  bool IsConnected() override { return CheckGameServer(); }
};
