#include "account/register/RegisteredController.h"
#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "account/ThirdPartyLoginQueue.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "ui/Texts.h"

void RegisteredController::Wake() {
  NetEventBase::Of(Rows::registered)
      .Listen(
          this, [this](const QJsonObject& reply) { OnSuccess(reply); }, [this](int code) { OnError(code); });
}

void RegisteredController::DoRegistered(Registered form) {
  if (isAwaitingAnswer || !AccountTools::CheckGameServer()) return;
  if (const int fault = form.FirstFault()) return AccountTools::Warn(Texts::lookAgain, fault);
  sent = form;
  RequestUnsigned(Rows::registered, form.MakeC2SData());
}

bool RegisteredController::Welcome(const Registered& form, const QJsonObject& reply) {
  return LoginController::Inst()->SignInRegistered(form, reply);
}

// A success counts however late it is: the account is there.
void RegisteredController::OnSuccess(const QJsonObject& reply) {
  if (!sent) return;
  if (!Welcome(*sent, reply)) return OnError(NetEventBase::serverError);
  OnAnswered(Rows::registered);
  isAwaitingAnswer = true;  // until home is there: nobody registers twice
  sent.reset();
  ThirdPartyLoginQueue::Inst()->ThirdPartyLoginClear();
}

void RegisteredController::OnError(int code) {
  if (!sent) return;
  OnAnswered(Rows::registered);
  Rows::registered.errors.Warn(code);
}

void RegisteredController::OnNoAnswer() { Rows::registered.errors.Warn(NetEventBase::serverError); }
