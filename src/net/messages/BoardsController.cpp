#include "net/messages/BoardsController.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

const NetRow addVydProduct{"addVydProduct",
                           {"Error", {{1, "miss uid infomation"}, {2, "repeat bind"}, {500, " server error"}}, " unknow error"}};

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
