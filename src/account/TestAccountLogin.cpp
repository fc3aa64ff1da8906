#include "account/TestAccountLogin.h"
#include "account/LoginController.h"
#include "shell/Deployment.h"

bool TestAccountLogin::IsOffered() { return !Deployment::Text("ID").isEmpty() && !Deployment::Text("PWD").isEmpty(); }

void TestAccountLogin::DoLogin() {
  if (gesture.Tap()) RunLogin();
}

void TestAccountLogin::RunLogin() {
  LoginController& hub = *LoginController::Inst();
  hub.Account = Deployment::Text("ID");
  hub.Password = Deployment::Text("PWD");
  hub.DoLogin();
}
