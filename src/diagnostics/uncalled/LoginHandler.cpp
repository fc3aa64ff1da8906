/*
 * Sends a sign-in for an account, a guest or a Facebook user through the one login event and
 * handles its replies in two callbacks. Wake registers these callbacks, so it has to run before a
 * request whose answer is to be handled here. A success fills the main user and opens the main
 * scene, while a failure code goes to the warnings of the login row.
 */
#include "diagnostics/uncalled/LoginHandler.h"
#include "account/LoginController.h"
#include "net/messages/NetEventBase.h"
#include "net/messages/SessionRows.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
constexpr int silentCode = 3;  // for the hub

NetEventBase& Login() { return NetEventBase::Of(Rows::login); }
}  // namespace

void LoginHandler::Wake() {
  Login().Listen(
      this,
      [](const QJsonObject& reply) {
        // An answer that names nobody is only logged, and the main scene opens all the same.
        if (!LoginController::FillUser(*UserMGR::Inst()->mainUser(), reply)) qWarning("The sign-in's answer names nobody");
        SceneChanger::ToMain();
      },
      [](int code) {
        // This is a copy, so taking out the text of code 3 leaves the shared login row as it is.
        ReplyErrors errors = Rows::login.errors;
        errors.texts.remove(silentCode);
        errors.Warn(code);
      });
}

void LoginHandler::DoLogin() {
  const LoginRequest request{.Email = Account, .Password = Password};
  // Missing() decides whether the request goes out and is also the text of the warning, so nothing
  // is sent while an entry lacks.
  if (request.Missing().isEmpty())
    Login().SendC2S(request.MakeC2SData());
  else
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::notSignedIn), request.Missing());
}

void LoginHandler::DoLogin_Guest() {
  QJsonObject body = LoginRequest{LoginType::GUEST}.MakeC2SData();
  body["deviceToken"] = Deployment::Text("testGuestDeviceToken");
  Login().SendC2S(body);
}

void LoginHandler::DoLogin_FB() {
  const LoginRequest request{.loginType = LoginType::FB,
                             .Email = Account,
                             .fbId = Deployment::Text("testFacebookId"),
                             .fbName = Deployment::Text("testFacebookName")};
  Login().SendC2S(request.MakeC2SData());
}
