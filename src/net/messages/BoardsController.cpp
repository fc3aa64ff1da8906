#include "net/messages/BoardsController.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {

enum TextId { textYourBoard = 322, textNowYours = 2176 };

const NetRow addVydProduct{"addVydProduct",
                           {"Error", {{1, "miss uid infomation"}, {2, "repeat bind"}, {500, " server error"}}, " unknow error"}};

}  // namespace

void BoardsController::Wake() {
  NetEventBase::Of(addVydProduct).Listen(this, [](const QJsonObject&) {
    MessageBox::ShowWarning(LocalizationHelper::Text(textYourBoard), LocalizationHelper::Text(textNowYours));
  });
}

void BoardsController::DoAddVydProduct(const QString& device, const QString& serialNumber, const QString& vendor) {
  NetEventBase::Of(addVydProduct)
      .SendC2S(
          {{"uid", UserMGR::Inst()->mainUser()->uid}, {"device", device}, {"serialNumber", serialNumber}, {"vendor", vendor}});
}
