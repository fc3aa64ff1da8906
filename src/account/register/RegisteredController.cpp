/*
 * Sends a registration and matches the answers to the form they belong to. `sent` holds the form
 * in question, and openTries counts the requests that this link may still answer. If an earlier
 * try had no answer, an "in use" error may concern the account which that try made, so a sign-in
 * is tried instead.
 */
#include "account/register/RegisteredController.h"
#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "account/ThirdPartyLoginQueue.h"
#include "net/QvNetworkController.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "ui/Texts.h"

enum Code { addressInUse = 1, nicknameInUse = 2 };

void RegisteredController::Wake() {
  NetEventBase::Of(Rows::registered)
      .Listen(
          this, [this](const QJsonObject& reply) { OnSuccess(reply); }, [this](int code) { OnError(code); });
  // Answers to requests on the old link can't come over the new one.
  connect(&QvNetworkController::Inst()->gameServer, &AsynchronousClient::onConnected, this, [this] { openTries = 0; });
}

void RegisteredController::DoRegistered(Registered form) {
  if (isAwaitingAnswer || !AccountTools::CheckGameServer()) return;
  if (const int fault = form.FirstFault()) return AccountTools::Warn(Texts::lookAgain, fault);
  // A changed form goes out on a new link, so that a late answer to the old form isn't taken for
  // its own. The same form may be sent again on this link, as either answer fits it.
  if (openTries > 0 && form != sent) {
    openTries = 0;
    return SendOnNewLink(false, [=, this] { DoRegistered(form); });
  }
  sent = form;
  ++openTries;
  RequestUnsigned(Rows::registered, form.MakeC2SData());
}

bool RegisteredController::Welcome(const Registered& form, const QJsonObject& reply) {
  return LoginController::Inst()->SignInRegistered(form, reply);
}

// A success counts however late it is: the account is there.
void RegisteredController::OnSuccess(const QJsonObject& reply) {
  if (!sent) return;
  // A reply that can't be used for signing in is handled as a server error.
  if (!Welcome(*sent, reply)) return OnError(NetEventBase::serverError);
  OnAnswered(Rows::registered);
  isAwaitingAnswer = true;  // until home is there: nobody registers twice
  sent.reset();
  ThirdPartyLoginQueue::Inst()->ThirdPartyLoginClear();
}

void RegisteredController::OnError(int code) {
  // Counted before the check of `sent`, because an error for a finished form uses up a try as
  // well.
  --openTries;
  if (!sent) return;
  OnAnswered(Rows::registered);
  hadNoAnswer && (code == addressInUse || code == nicknameInUse) ? SignInInstead(code) : Rows::registered.errors.Warn(code);
}

// An earlier try has made the account if the form's password fits it.
void RegisteredController::SignInInstead(int code) {
  isAwaitingAnswer = true;
  ThirdPartyLoginQueue::Inst()->ThirdPartyLoginClear();  // the form has it all
  // If the sign-in is refused, the account is somebody else's and the first error is shown; only a
  // server error is shown as itself.
  const auto onRefused = [this, code](int refusal) {
    isAwaitingAnswer = false;
    Rows::registered.errors.Warn(refusal == NetEventBase::serverError ? refusal : code);
  };
  LoginController::Inst()->TryLogin(sent->email, sent->pwd, Bound(onRefused));
}

void RegisteredController::OnNoAnswer() {
  hadNoAnswer = true;
  Rows::registered.errors.Warn(NetEventBase::serverError);
}
