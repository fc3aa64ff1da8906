#include "net/messages/AwaitedAnswers.h"
#include "net/QvNetworkController.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

void Warn(int title, int text) { MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(text)); }

}  // namespace

void AwaitedAnswers::WarnNoConnection() {
  MessageBox::ShowNoConnection(LocalizationHelper::Text(Texts::noConnection), LocalizationHelper::Text(Texts::checkInternet));
}

bool AwaitedAnswers::Request(const NetRow& row, const QJsonObject& body) {
  const bool isSignedIn = QvNetworkController::IsSignedIn();
  isSignedIn ? RequestUnsigned(row, body) : WarnNoConnection();
  return isSignedIn;
}

void AwaitedAnswers::RequestUnsigned(const NetRow& row, const QJsonObject& body) {
  NetEventBase::Of(row).SendC2S(body);
  awaited << row.name;
  isAwaitingAnswer = true;
  CancelCall("NoAnswer");
  CallLater("NoAnswer", answerSeconds, [this] {
    awaited.clear();
    isAwaitingAnswer = false;
    OnNoAnswer();
  });
}

bool AwaitedAnswers::OnAnswered(const NetRow& row) {
  const bool wasAwaited = awaited.removeOne(row.name);
  isAwaitingAnswer = !awaited.isEmpty();
  if (awaited.isEmpty()) CancelCall("NoAnswer");
  return wasAwaited;
}

void AwaitedAnswers::OnNoAnswer() { Warn(Texts::didNotWork, Texts::serverFault); }
