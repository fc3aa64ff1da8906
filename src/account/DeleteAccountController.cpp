#include "account/DeleteAccountController.h"
#include "account/AccountTools.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

void DeleteAccountController::Wake() {
  const auto onError = [this](int code) {
    OnAnswered(Rows::deleteAccount);
    Rows::deleteAccount.errors.Warn(code);
  };
  NetEventBase::Of(Rows::deleteAccount)
      .Listen(
          this, [this](const QJsonObject& reply) { OnDeleted(NetEventBase::Text(reply["uid"])); }, onError);
}

void DeleteAccountController::OnDeleted(const QString& uid) {
  OnAnswered(Rows::deleteAccount);
  const QString contact = Deployment::Text("supportContact");
  const QString message = contact.isEmpty() ? LocalizationHelper::Text(Texts::accountDeletedNoContact, {uid})
                                            : LocalizationHelper::Text(Texts::accountDeletedText, {uid, contact});
  AccountTools::Confirm(Texts::accountDeleted, message)->OnResult(this, [](MessageBoxResult) {
    UserMGR::Inst()->DoLogout(false);
  });
}

// Whether it is still there, the sign-in on a new link finds out.
void DeleteAccountController::OnNoAnswer() {
  Rows::deleteAccount.errors.Warn(NetEventBase::serverError);
  QvNetworkController::Inst()->RenewLink();
}

void DeleteAccountController::DoDeleteAccount() {
  if (UserMGR::Inst()->isGuest || Whereabouts::IsInGame() || AppMode::Inst()->isStandalone()) return;
  if (!Inst()->isAwaitingAnswer) Inst()->Request(Rows::deleteAccount, {{"uid", UserMGR::Inst()->mainUser()->uid}});
}
