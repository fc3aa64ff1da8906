/*
 * Asks the game server for the boards of the main user and turns the reply into rows for the
 * screen. Start needs a connection; without one it waits for the next sign-in and runs again. The
 * notice follows each outcome: loading, no connection, failed, no boards, or 0 when there are
 * rows.
 */
#include "account/register/PlayerRegisterController.h"
#include <QJsonArray>
#include "account/AccountTools.h"
#include "net/QvNetworkController.h"
#include "net/messages/AccountRows.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

void PlayerRegisterController::Start() {
  notice = AccountTools::CheckGameServer() ? Texts::loading : Texts::noConnection;
  const auto again = &PlayerRegisterController::Start;
  // This returns before the listeners are added, so the second run doesn't add them twice.
  if (notice != Texts::loading)
    return void(connect(QvNetworkController::Inst(), &QvNetworkController::SignedIn, this, again, Qt::SingleShotConnection));
  NetEventBase::Of(Rows::getVydProducts)
      .Listen(
          this, [this](const QJsonObject& reply) { OnProducts(reply); },
          [this](int code) {
            OnAnswered(Rows::getVydProducts);
            notice = Texts::didNotWork;
            Rows::getVydProducts.errors.Warn(code);
          });
  RequestUnsigned(Rows::getVydProducts, {{"uid", UserMGR::Inst()->mainUser()->uid}});
}

void PlayerRegisterController::OnNoAnswer() {
  notice = Texts::didNotWork;
  AwaitedAnswers::OnNoAnswer();
}

void PlayerRegisterController::OnProducts(const QJsonObject& reply) {
  OnAnswered(Rows::getVydProducts);
  QVariantList rows;
  for (const QJsonValue entry : reply["products"].toArray()) {
    // Null and empty entries are passed over and don't stop the reading.
    if (entry.isNull() || entry == QJsonObject()) continue;
    QVariantMap row;
    for (const char* member : {"device", "serialNumber", "bindDate", "vendor"})
      if (!entry[member].isUndefined()) row[member] = NetEventBase::Text(entry[member]);
    // Only members that are there were copied, so fewer than four means that one is missing.
    // Reading stops here, but the rows before it are still shown.
    if (row.size() < 4) {
      qWarning("getVydProducts_S2C ... paser fail");
      break;
    }
    row["bindDate"] = LocalizationHelper::Date(row["bindDate"].toString());
    rows << row;
  }
  boards = rows;
  notice = rows.isEmpty() ? Texts::noBoards : 0;
}

void PlayerRegisterController::DoBack() { SceneChanger::ToSetting(); }
