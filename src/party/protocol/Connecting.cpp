/*
 * Takes users from offline to signed in. For a game user ConnectHandler reacts to each offered
 * connection and VerifyHandler to each request for a login, both for as long as they live. The
 * stages do a single step for the login service instead: they subscribe in Enter, report through
 * DoneEvent and end their handlers in Leave.
 */
#include "party/protocol/Connecting.h"
#include "engine/Preferences.h"
#include "remoting/Log.h"
#include "shell/Deployment.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double secondsToRetry = 5;
constexpr double secondsToVerify = 10;

void LogResult(const char* what, bool result) { Remoting::Log::WriteInfo(what + QString(result ? "True" : "False")); }

}  // namespace

ConnectHandler::ConnectHandler(GameUser& user) {
  user.Remote.ConnectProvider.OnUnsupply(lifetime, [this](const auto&) { connect.reset(); });
  user.Remote.ConnectProvider.OnSupply(lifetime, [this](const auto& offered) {
    connect = offered;
    // A break is mended at once, but a service that keeps hanging up is not stormed.
    const bool isAgain = sinceOffer && sinceOffer->Second() < secondsToRetry;
    sinceOffer.emplace();
    // An offer 3 seconds after the last one counts as a failure, and Update connects 5 seconds
    // later; one after 8 seconds is used at once.
    isAgain ? Fail() : Connect();
  });
}

void ConnectHandler::Update() {
  // Connect clears sinceFailure, so each failure leads to one retry, and only while an offer
  // stands.
  if (connect && sinceFailure && sinceFailure->Second() >= secondsToRetry) Connect();
}

void ConnectHandler::StopConnecting() {
  // This also drops an answer still due, which could otherwise set off Fail and a new message.
  lifetime.EndHandlers();
  connect.reset();
}

void ConnectHandler::Connect() {
  sinceFailure.reset();
  Message = "Try to connect...";
  connect->Connect(GlobalData::Get().GameIPAddress, GlobalData::Get().GamePort).OnValue(lifetime, [this](bool result) {
    LogResult("connect result ", result);
    result ? void(Message = "Connection successful.") : Fail();
  });
}

void ConnectHandler::Fail() {
  Message = "Connection failed.";
  sinceFailure.emplace();
}

VerifyHandler::VerifyHandler(GameUser& user, const QString& accountPreference)
    : Account(Preferences::GetString(accountPreference)), Password(Deployment::Text("GamePassword", "")) {
  if (Account.isEmpty()) Account = Remoting::NewId().toString(QUuid::WithoutBraces);
  user.VerifyProvider.OnSupply(lifetime, [this](const std::shared_ptr<Data::IVerify>& verify) {
    Message = "Verification ...";
    verify->Login(Account, Password).OnValue(lifetime, [this](bool result) {
      LogResult("verify result : ", result);
      Message = result ? "Successfully verified." : "Verification failed.";
      DoneEvent.Raise(result);
    });
  });
}

void ConnectStage::Enter() {
  waiting.emplace();
  user.VerifyProvider.OnSupply(entered, [this](const auto&) { Finish(true); });
  // If the login is supplied already, the handler has run within OnSupply and Finish has emptied
  // waiting: there is nothing left to connect.
  if (!waiting) return;
  // Success alone doesn't finish the stage, as it is ready only when the login is supplied. Update
  // limits that wait.
  connect->Connect(ip, port).OnValue(entered, [this](bool result) {
    if (!result) Finish(false);
  });
}

// Hanging up lets the next try begin with a new connection.
void ConnectStage::Update() {
  if (!waiting || waiting->Second() < secondsToVerify) return;
  user.Agent->Disconnect();
  Finish(false);
}

void ConnectStage::Finish(bool isReady) {
  // Emptying waiting before the event makes the first outcome the only one: a late answer or a
  // timeout finds nothing to report.
  if (std::exchange(waiting, std::nullopt)) DoneEvent.Raise(isReady);
}

void DisconnectStage::Enter() {
  request =
      MessageBox::ShowSystemInfo(LocalizationHelper::Text(Texts::connectionLost), LocalizationHelper::Text(Texts::reconnecting));
  // Subscribed before hanging up, so that the offer that follows isn't missed.
  user.Remote.ConnectProvider.OnSupply(entered, [this](const auto&) { DoneEvent.Raise(); });
  online->Disconnect();
}

void DisconnectStage::Leave() {
  entered.EndHandlers();
  MessageBox::Remove(request);
}
