#include "net/messages/AwaitedAnswers.h"
#include "net/QvNetworkController.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {

constexpr double answerSeconds = 10;

enum TextId { textDidNotWork = 312, textServerFault = 313, textNoConnection = 320, textCheckInternet = 321 };

void Warn(TextId title, TextId text) { MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(text)); }

}  // namespace

bool AwaitedAnswers::Request(const NetRow& row, const QJsonObject& body) {
  if (!QvNetworkController::IsSignedIn()) {
    Warn(textNoConnection, textCheckInternet);
    return false;
  }
  NetEventBase::Of(row).SendC2S(body);
  awaited << row.name;
  isAwaitingAnswer = true;
  CancelCall("NoAnswer");
  CallLater("NoAnswer", answerSeconds, [this] {
    awaited.clear();
    isAwaitingAnswer = false;
    Warn(textDidNotWork, textServerFault);
  });
  return true;
}

void AwaitedAnswers::OnAnswered(const NetRow& row) {
  awaited.removeOne(row.name);
  isAwaitingAnswer = !awaited.isEmpty();
  if (awaited.isEmpty()) CancelCall("NoAnswer");
}
