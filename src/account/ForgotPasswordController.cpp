#include "account/ForgotPasswordController.h"
#include "account/AccountTools.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {
enum TextId {
  textForgotten = 7,
  textOk = 24,
  textNotNow = 105,
  textMailIsOut = 348,
  textEnterAddress = 445,
  textNewPassword = 534,
  textSendIt = 707,
  textMailSubject = 708,
  textMailBody = 709
};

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
  if (!AccountTools::IsEmail(address)) return AccountTools::Warn(textNewPassword, textEnterAddress);
  MessageBox::ShowSubmit(Text(textForgotten), Text(textSendIt), Text(textOk), Text(textNotNow))
      ->OnResult(this, [this, address](MessageBoxResult answer) {
        if (answer == MessageBoxResult::SUBMIT) Send(address);
      });
}

void ForgotPasswordController::Send(const QString& address) {
  if (AccountTools::CheckGameServer())
    RequestUnsigned(Rows::forgotPassword, {{"email", address}, {"title", Text(textMailSubject)}, {"msg", Text(textMailBody)}});
}

void ForgotPasswordController::OnAnswer(int code) {
  if (!OnAnswered(Rows::forgotPassword)) return;
  if (code != 0) return Rows::forgotPassword.errors.Warn(code);
  isShown = false;
  AccountTools::Warn(textNewPassword, textMailIsOut);
}

void ForgotPasswordController::OnNoAnswer() { Rows::forgotPassword.errors.Warn(NetEventBase::serverError); }
