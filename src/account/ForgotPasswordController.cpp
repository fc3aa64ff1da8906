#include "account/ForgotPasswordController.h"
#include "account/AccountTools.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

QString Text(int id) { return LocalizationHelper::Text(id); }
}  // namespace

void ForgotPasswordController::Wake() {
  NetEventBase::Of(Rows::forgotPassword)
      .Listen(
          this, [this](const QJsonObject&) { OnAnswer(0); }, [this](int code) { OnAnswer(code); });
}

void ForgotPasswordController::DoForgotEmail() {
  const QString address = email.value().trimmed();
  if (isAwaitingAnswer || AccountTools::IsIdentityAddress(address)) return;
  if (!AccountTools::IsEmail(address)) return AccountTools::Warn(Texts::newPassword, Texts::enterAddress);
  MessageBox::ShowSubmit(Text(Texts::forgottenPassword), Text(Texts::sendResetMail), Text(Texts::ok), Text(Texts::notNow))
      ->OnResult(this, [this, address](MessageBoxResult answer) {
        if (answer == MessageBoxResult::SUBMIT) Send(address);
      });
}

void ForgotPasswordController::Send(const QString& address) {
  if (AccountTools::CheckGameServer())
    RequestUnsigned(Rows::forgotPassword,
                    {{"email", address}, {"title", Text(Texts::resetMailSubject)}, {"msg", Text(Texts::resetMailBody)}});
}

void ForgotPasswordController::OnAnswer(int code) {
  if (!OnAnswered(Rows::forgotPassword)) return;
  if (code != 0) return Rows::forgotPassword.errors.Warn(code);
  isShown = false;
  AccountTools::Warn(Texts::newPassword, Texts::mailIsOut);
}

void ForgotPasswordController::OnNoAnswer() { Rows::forgotPassword.errors.Warn(NetEventBase::serverError); }
