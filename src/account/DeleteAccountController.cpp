#include "account/DeleteAccountController.h"
#include "account/AccountTools.h"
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
  NetEventBase::Of(Rows::deleteAccount).Listen(this, [this](const QJsonObject& reply) {
    const QString message = LocalizationHelper::Text(Texts::accountDeletedText,
                                                     {NetEventBase::Text(reply["uid"]), Deployment::Text("supportContact")});
    AccountTools::Confirm(Texts::accountDeleted, message)->OnResult(this, [](MessageBoxResult) {
      UserMGR::Inst()->DoLogout(false);
    });
  });
}

void DeleteAccountController::DoDeleteAccount() {
  if (UserMGR::Inst()->isGuest || Whereabouts::IsInGame() || AppMode::Inst()->isStandalone()) return;
  if (AccountTools::CheckGameServer()) NetEventBase::Of(Rows::deleteAccount).SendC2S({{"uid", UserMGR::Inst()->mainUser()->uid}});
}
