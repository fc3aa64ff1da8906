/*
 * Takes a slot through its sign-in as a chain of stages: connect, verify, then wait for the
 * profile. Which services are supplied at the moment decides where Begin enters the chain. An
 * outcome goes through Finish, which clears the run before it tells anybody. Accepted credentials
 * are kept, and Update uses them to begin again after a lost link.
 */
#include "party/protocol/login/SignInRun.h"
#include "party/protocol/Connecting.h"
#include "party/protocol/Slots.h"
#include "shell/GlobalData.h"

namespace {

constexpr double secondsToAnswer = 10;
constexpr double secondsBetweenTries = 10;

// Mirrors a service in a member: set while it is supplied, null otherwise. The handlers write
// through a reference, so the owner's lifetime must end before that member does.
template <class T>
void Hold(const Remoting::Notifier<T>& provider, const Remoting::Lifetime& owner, std::shared_ptr<T>& held) {
  provider.OnSupply(owner, [&held](const auto& supplied) { held = supplied; });
  provider.OnUnsupply(owner, [&held](const auto&) { held.reset(); });
}

}  // namespace

void VerifyStage::Enter() {
  call().OnValue(entered, [this](bool result) { DoneEvent.Raise(result); });
}

SignInRun::SignInRun(LoginUser& of, LocalPlayerInfomation& into) : user(of), slot(into) {
  Hold(user.Remote.ConnectProvider, lifetime, connect);
  Hold(user.Remote.OnlineProvider, lifetime, online);
  Hold(user.VerifyProvider, lifetime, verify);
  // Without the link no answer can come, so the run fails at once and doesn't wait for the time
  // limit.
  user.Remote.OnlineProvider.OnUnsupply(lifetime, [this](const auto&) {
    if (awaitingAnswer) FailConnection();
  });
  slot.ProfileChangedEvent.Add(lifetime, [this](int) {
    if (slot.IsValid() || !accepted) return;
    // An empty profile means he has signed out. The credentials must go first, as Close does
    // nothing while they are there.
    accepted.reset();
    Close();
  });
}

void SignInRun::Verify(const QString& account, const QString& password) { Begin(Credentials{account, password}); }

void SignInRun::FBVerify() {
  if (connect || !verify) Begin({});
}

void SignInRun::Begin(std::optional<Credentials> given) {
  if (IsRunning || (!connect && !online)) return;
  trying = std::move(given);
  IsRunning = true;
  StartEvent.Raise();
  // A connect service means there is no link yet. With a link, the run can verify if the service
  // still asks for it, and otherwise needs a new connection.
  if (connect) return ToConnect();
  verify ? ToVerify() : ToReconnect();
}

void SignInRun::ToConnect() {
  const auto stage = std::make_shared<ConnectStage>(user, connect, GlobalData::Get().ProfileIP, GlobalData::Get().ProfilePort);
  stage->DoneEvent.Add([this](bool isReady) {
    if (!isReady) return FailConnection();
    if (!trying) return Finish(ConnectSuccessEvent);
    // The event comes last because a handler may close the run, which clears the credentials that
    // ToVerify reads.
    ToVerify();
    ConnectSuccessEvent.Raise();
  });
  machine.Push(stage);
}

void SignInRun::ToReconnect() {
  const auto stage = std::make_shared<DisconnectStage>(user, online);
  stage->DoneEvent.Add([this] { ToConnect(); });
  machine.Push(stage);
}

void SignInRun::ToVerify() {
  awaitingAnswer.emplace();
  const auto stage = std::make_shared<VerifyStage>(verify, trying->account, trying->password);
  stage->DoneEvent.Add([this](bool isAccepted) {
    if (isAccepted) return ToProfile();
    Finish(VerifyFailEvent);
    if (accepted) slot.Logout();  // his password has changed during the break
  });
  machine.Push(stage);
}

// Accepted isn't enough: the slot needs its profile and its editor too. The time limit set in
// ToVerify still runs meanwhile. Clearing sinceLastTry lets the first try after a later break
// start without a pause.
void SignInRun::ToProfile() {
  machine.Push(std::make_shared<SimpleStage>(nullptr, nullptr, [this] {
    if (!slot.IsValid() || !slot.ResourceEditor()) return;
    accepted = trying;
    sinceLastTry.reset();
    Finish(VerifySuccessEvent);
  }));
}

// Hanging up lets the next try begin with a new connection, and keeps a late answer from signing anybody in.
void SignInRun::FailConnection() {
  user.Agent->Disconnect();
  Finish(ConnectFailEvent);
}

void SignInRun::Finish(const Remoting::Event<>& outcome) {
  // Stopping first allows a handler of the outcome to start the next run, which Begin refuses
  // while IsRunning is set.
  Stop();
  outcome.Raise();
}

void SignInRun::Stop() {
  machine.Termination();
  trying.reset();
  awaitingAnswer.reset();
  IsRunning = false;
}

void SignInRun::Close() {
  if (accepted || IsAtRest()) return;
  Stop();
  slot.IsValid() ? slot.Logout() : user.Agent->Disconnect();
}

void SignInRun::Update() {
  machine.Update();
  if (awaitingAnswer && awaitingAnswer->Second() >= secondsToAnswer) FailConnection();
  // Tries are spaced by their beginnings: one that starts at second 0 and fails at second 3 is
  // followed by the next at second 10.
  if (!accepted || !connect || IsRunning || (sinceLastTry && sinceLastTry->Second() < secondsBetweenTries)) return;
  sinceLastTry.emplace();
  Begin(accepted);
}

bool SignInRun::IsAtRest() const { return connect && !IsRunning && !accepted; }
