/*
 * One timer serves all that is awaited: each request adds its row's name and starts the time anew,
 * and the answer that empties the list stops it. Subclasses call `OnAnswered` from their handlers
 * for both success and error, otherwise the request would end as unanswered. When the time runs
 * out the whole list is dropped, so a later answer makes `OnAnswered` return false.
 */
#include "net/messages/AwaitedAnswers.h"
#include "engine/Clock.h"
#include "net/NetSignIn.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/servers/ServerStatus.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

void Warn(int title, int text) { MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(text)); }

}  // namespace

void AwaitedAnswers::WarnNoConnection() {
  MessageBox::ShowNoConnection(LocalizationHelper::Text(Texts::noConnection), LocalizationHelper::Text(Texts::checkInternet));
}

void AwaitedAnswers::WarnNotSignedIn() {
  if (QvNetworkController::IsConnected()) return Service<NetSignIn>::Get().WarnNotSignedIn();
  // Being offline counts as the user's own choice only outside a game; during one he is told of
  // the missing connection.
  const bool isByChoice = QvNetworkController::IsStandalone() && ServerStatus::isNetworking() && !Whereabouts::IsInGame();
  isByChoice ? QvNetworkController::Inst()->ShowDisconnected() : WarnNoConnection();
}

bool AwaitedAnswers::Request(const NetRow& row, const QJsonObject& body) {
  const bool isSignedIn = QvNetworkController::IsSignedIn();
  isSignedIn ? RequestUnsigned(row, body) : WarnNotSignedIn();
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
  // Takes one entry, so a row that was requested twice stays awaited until its second answer.
  const bool wasAwaited = awaited.removeOne(row.name);
  isAwaitingAnswer = !awaited.isEmpty();
  if (awaited.isEmpty()) CancelCall("NoAnswer");
  return wasAwaited;
}

void AwaitedAnswers::SendOnNewLink(bool isSignInNeeded, std::function<void()> send) {
  isAwaitingAnswer = true;
  QvNetworkController::Inst()->RenewLink();
  StartSteps("SendOnNewLink", WaitForNewLink(isSignInNeeded, std::move(send)));
}

Steps AwaitedAnswers::WaitForNewLink(bool isSignInNeeded, std::function<void()> send) {
  const auto isReady = [=] {
    return isSignInNeeded ? QvNetworkController::IsSignedIn() || Service<NetSignIn>::Get().NeedsUser()
                          : QvNetworkController::IsConnected();
  };
  // Time running out ends the wait too, and `send` still runs: a `Request` in it then tells the
  // user what is missing.
  for (const double end = Clock::Now() + answerSeconds; !isReady() && Clock::Now() < end;) co_await NextFrame();
  // Cleared first, as `send` may set it again.
  isAwaitingAnswer = false;
  send();
}

void AwaitedAnswers::OnNoAnswer() {
  QvNetworkController::IsConnected() ? Warn(Texts::didNotWork, Texts::serverFault) : WarnNoConnection();
}
