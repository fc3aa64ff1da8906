/*
 * Registers an account over a connection made for that one try, and shows how it went. Register
 * creates an Attempt and starts Tick, which updates its frame thirty times a second. The Attempt
 * dials when the connect provider is supplied, and sends the request when the register service is.
 * Tick ends the try on an answer, a lost connection or a timeout, and frees it for the next.
 */
#include "account/party/RegisterProcess.h"
#include "account/AccountTools.h"
#include "net/messages/AwaitedAnswers.h"
#include "party/protocol/Users.h"
#include "remoting/TimeCounter.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageRequest.h"
#include "ui/Texts.h"

namespace {

constexpr double tickSeconds = 1.0 / 30;

}  // namespace

struct RegisterProcess::Attempt {
  Attempt(const QString& ip, int port, const Data::RegisterRequest& request) : address(request.Profile->Mail) {
    const auto user = frame.Users().Spawn<LoginUser>("RegisterUser0");
    user->Remote.ConnectProvider.OnSupply(lifetime, [=, this](const auto& connect) {
      // The first offer finds hasDialled false and dials; a later one finds it true and marks the
      // try as offline instead of dialling again.
      isOffline = std::exchange(hasDialled, true);  // a second offer follows a break
      if (!isOffline) connect->Connect(ip, port).OnValue(lifetime, [this](bool result) { isOffline = !result; });
    });
    user->RegisterProvider.OnSupply(lifetime, [=, this](const auto& service) {
      // A service that is supplied again must not get the request a second time.
      if (answer) return;
      answer = service->Register(request);
      // The time for the answer counts from the request, so a slow connection doesn't use it up.
      waiting.Reset();
    });
  }

  UserFrame frame{"remoting", UserFactories::RemoteUserFactory<LoginUser>()};
  const QString address;
  bool hasDialled = false;
  bool isOffline = false;
  std::optional<Remoting::Value<Data::ACCOUNT_CREATE_INFO>> answer;
  Remoting::TimeCounter waiting;
  // Declared last and so destroyed first: it ends before the fields that its callbacks use.
  Remoting::Lifetime lifetime;
};

// Defined here, where Attempt is complete, as the unique_ptr needs that to delete it.
RegisterProcess::RegisterProcess() = default;
RegisterProcess::~RegisterProcess() = default;

void RegisterProcess::Register(const QString& ip, int port, const QString& password, const Data::Profile& profile) {
  if (attempt) return;
  attempt = std::make_unique<Attempt>(ip, port, Data::RegisterRequest{password, profile});
  isBusy = true;
  CallEvery("Tick", tickSeconds, [this] { Tick(); });
}

void RegisterProcess::Tick() {
  attempt->frame.Update();
  const bool isAnswered = attempt->answer && attempt->answer->IsSet();
  // An answer is looked at first, so it counts even if the connection broke in the same tick.
  if (!isAnswered && !attempt->isOffline && attempt->waiting.Second() < AwaitedAnswers::answerSeconds) return;
  if (isAnswered)
    TellOutcome(attempt->answer->Get(), attempt->address);
  else
    AccountTools::Confirm(Texts::didNotWork, LocalizationHelper::Text(Texts::noSignInService));
  attempt.reset();
  isBusy = false;
  CancelCall("Tick");
}

void RegisterProcess::TellOutcome(Data::ACCOUNT_CREATE_INFO outcome, const QString& address) {
  using enum Data::ACCOUNT_CREATE_INFO;
  if (outcome == Success) {
    AccountTools::Confirm(Texts::congratulations, LocalizationHelper::Text(Texts::registered))
        ->OnResult(this, [this, address](MessageBoxResult) { emit registered(address); });
    return;
  }
  QString message = LocalizationHelper::Text(Texts::notRegistered);
  if (outcome == AccountExist || outcome == EmailNotValid)
    message += " \n" + LocalizationHelper::Text(outcome == AccountExist ? Texts::accountExists : Texts::addressRefused);
  AccountTools::Confirm(Texts::error, message);
}
