/*
 * Takes one client through sign-in, lobby and party. Each is a stage, and an event of one stage
 * pushes the next on the machine. A broken connection, a kick and the end of the lobby or party
 * stage all lead to Quit, which only sets a flag and raises an event. From then on Update returns
 * false, while the cleaning up is left to Shutdown.
 */
#include "party/engine/User.h"
#include "party/engine/ServingStage.h"
#include "party/engine/UserLobbyStage.h"
#include "party/engine/UserPartyStage.h"

namespace Game {
namespace {

using Remoting::Value;

class Verify : public Data::IVerify {
public:
  explicit Verify(std::shared_ptr<Data::IAccountProvider> accounts) : provider(std::move(accounts)) {}

  Value<bool> Login(const QString& account, const QString& password) override {
    return Await(provider->Login(account, password));
  }
  Value<bool> FBLogin(const QString& access_token) override { return Await(provider->ExternalLogin(access_token)); }

  Remoting::Event<QUuid> DoneEvent;  // at the first success only

private:
  Value<bool> Await(const Value<std::optional<Data::Account>>& answer) {
    const Value<bool> result;
    // The answer may come late, so the handler, which uses this object, is bound to its lifetime.
    answer.OnValue(lifetime, [this, result](const std::optional<Data::Account>& account) {
      // The handlers are moved out before they run. A second successful login still answers true,
      // but can't push another lobby stage.
      if (account) std::exchange(DoneEvent, {}).Raise(account->Id);
      result.SetValue(account.has_value());
    });
    return result;
  }

  const std::shared_ptr<Data::IAccountProvider> provider;
  Remoting::Lifetime lifetime;
};

}  // namespace

// The client may be gone even before the launch.
User::User(std::shared_ptr<Remoting::ISoulBinder> client, std::shared_ptr<Data::IAccountProvider> accounts, Lobby& place)
    : binder(std::move(client)), provider(std::move(accounts)), lobby(place) {
  binder->BreakEvent.Add(lifetime, [this] { Quit(); });
}

void User::Launch() {
  const auto verify = std::make_shared<Verify>(provider);
  verify->DoneEvent.Add(lifetime, [this](const QUuid& account) { ToLobby(account); });
  machine.Push(ServingStage<Data::IVerify>(binder, verify));
}

bool User::Update() {
  if (hasQuit) return false;
  machine.Update();
  return true;
}

void User::Shutdown() {
  if (party) party->PlayerLeave(id);
  // Ended before the machine, so that what the stages raise while they close no longer reaches
  // this user.
  lifetime.EndHandlers();
  machine.Termination();
}

void User::OnKick(const QUuid& account) {
  // Until ToLobby sets it, id is the null QUuid, so a kick meant for a real account passes by a
  // client who is still signing in.
  if (account == id) Quit();
}

void User::ToLobby(const QUuid& account) {
  id = account;
  VerifySuccessEvent.Raise(id);
  const auto stage = std::make_shared<UserLobbyStage>(binder, id, lobby);
  stage->MatchEvent.Add(lifetime, [this](const std::shared_ptr<Party>& matched) { ToParty(matched); });
  stage->LeaveEvent.Add(lifetime, [this] { Quit(); });
  machine.Push(stage);
}

void User::ToParty(const std::shared_ptr<Party>& matched) {
  party = matched;
  const auto stage = std::make_shared<UserPartyStage>(binder, id, party);
  stage->DoneEvent.Add(lifetime, [this] { Quit(); });
  machine.Push(stage);
}

void User::Quit() {
  hasQuit = true;
  QuitEvent.Raise();
}

}  // namespace Game
