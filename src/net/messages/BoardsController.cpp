#include "net/messages/BoardsController.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

const NetRow addVydProduct{"addVydProduct", {Texts::error, {{2, Texts::boardAlreadyAdded}}}};

}  // namespace

void BoardsController::Wake() {
  NetEventBase::Of(addVydProduct).Listen(this, [](const QJsonObject&) {
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::yourBoard), LocalizationHelper::Text(Texts::boardNowYours));
  });
}

void BoardsController::DoAddVydProduct(const QString& device, const QString& serialNumber, const QString& vendor) {
  NetEventBase::Of(addVydProduct)
      .SendC2S(
          {{"uid", UserMGR::Inst()->mainUser()->uid}, {"device", device}, {"serialNumber", serialNumber}, {"vendor", vendor}});
}
