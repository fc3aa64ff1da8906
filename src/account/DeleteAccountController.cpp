#include "account/DeleteAccountController.h"
#include "account/AccountTools.h"
#include "game/framework/GameMGR.h"
#include "net/Whereabouts.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/Deployment.h"
#include "shell/dialogs/MessageBox.h"

void DeleteAccountController::Wake() {
  NetEventBase::Of(Rows::deleteAccount).Listen(this, [this](const QJsonObject& reply) {
    const QString message =
        QString("舊帳號(UID = %1)已被刪除,你現在可以使用舊帳號重新註冊(ps.舊帳號資料已被已保存,如果要使用舊帳號,請洽 %2)")
            .arg(NetEventBase::Text(reply["uid"]), Deployment::Text("supportContact"));
    MessageBox::ShowConfirm("刪除帳號成功", message, "回到登入畫面")->OnResult(this, [](MessageBoxResult) {
      UserMGR::Inst()->DoLogout(false);
    });
  });
}

void DeleteAccountController::DoDeleteAccount() {
  if (UserMGR::Inst()->isGuest || Whereabouts::IsInGame() || GameMGR::Inst()->isStandalone()) return;
  if (AccountTools::CheckGameServer()) NetEventBase::Of(Rows::deleteAccount).SendC2S({{"uid", UserMGR::Inst()->mainUser()->uid}});
}
