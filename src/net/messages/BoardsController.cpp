/*
 * Sends a board's data with the user's uid and shows a box for the outcome, be it success or
 * refusal.
 */
#include "net/messages/BoardsController.h"
#include "net/messages/NetEventBase.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

// Code 2 has its own text; another code, 500 apart, shows the general words and its number.
const NetRow addVydProduct{"addVydProduct", {Texts::error, {{2, Texts::boardAlreadyAdded}}}};

}  // namespace

void BoardsController::Wake() {
  const auto succeed = [this](const QJsonObject&) {
    OnAnswered(addVydProduct);
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::yourBoard), LocalizationHelper::Text(Texts::boardNowYours));
  };
  NetEventBase::Of(addVydProduct).Listen(this, succeed, [this](int code) {
    // Taken off the awaited list first, or the timer would add its own warning later.
    OnAnswered(addVydProduct);
    addVydProduct.errors.Warn(code);
  });
}

void BoardsController::DoAddVydProduct(const QString& device, const QString& serialNumber, const QString& vendor) {
  Inst()->Request(
      addVydProduct,
      {{"uid", UserMGR::Inst()->mainUser()->uid}, {"device", device}, {"serialNumber", serialNumber}, {"vendor", vendor}});
}
