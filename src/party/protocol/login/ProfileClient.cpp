/*
 * Keeps a login user and a sign-in run for each slot, and updates them while they have work. All
 * of them are made together when a valid slot is first asked for. A run that starts sets the
 * repeating Tick going, which updates the frame, then the runs, and ends when all the runs are at
 * rest.
 */
#include "party/protocol/login/ProfileClient.h"
#include "party/protocol/PartySlots.h"
#include "party/protocol/login/SignInRun.h"

namespace {
constexpr double tickSeconds = 1.0 / 30;
constexpr int updatesToLaunch = 4;  // frame, provider and users each take one to begin
}  // namespace

struct ProfileClient::Logins {
  Logins() {
    for (int index = 0; index < PartySlots::slotCount; ++index) {
      LocalPlayerInfomation& slot = *PartySlots::FindLocalPlayerInfomation(index);
      users.push_back(frame.Users().Spawn<LoginUser>(QString("ProfileUser%1").arg(index)));
      slot.Bind(*users.back());
      runs.emplace_back(*users.back(), slot);
    }
    frame.Users().Select("ProfileUser0");
    // A run can't begin until its user has been supplied with a connect or online service, so the
    // users are brought that far at once.
    for (int update = 0; update < updatesToLaunch; ++update) frame.Update();
  }

  // The order of these members matters: they are destroyed from the last up, so the runs go before
  // the users they refer to, and the users before their frame.
  UserFrame frame{"remoting", UserFactories::RemoteUserFactory<LoginUser>()};
  std::vector<std::shared_ptr<LoginUser>> users;
  // A deque, because its elements stay where they are as it grows: a run's handlers capture its
  // address.
  std::deque<SignInRun> runs;
};

ProfileClient::ProfileClient() = default;
ProfileClient::~ProfileClient() = default;

// Null without a client or for a slot that doesn't exist, which the three finders pass on.
ProfileClient::Logins* ProfileClient::LoginsWith(int index) {
  ProfileClient* client = Inst();
  if (!client || !PartySlots::FindLocalPlayerInfomation(index)) return nullptr;
  if (client->logins) return client->logins.get();
  client->logins = std::make_unique<Logins>();
  for (SignInRun& run : client->logins->runs) run.StartEvent.Add([client] { client->KeepTicking(); });
  return client->logins.get();
}

LoginUser* ProfileClient::FindUser(int index) {
  Logins* all = LoginsWith(index);
  return all ? all->users[index].get() : nullptr;
}

std::shared_ptr<Remoting::IAgent> ProfileClient::FindAgent(int index) {
  const LoginUser* user = FindUser(index);
  return user ? user->Agent : nullptr;
}

SignInRun* ProfileClient::FindRun(int index) {
  Logins* all = LoginsWith(index);
  return all ? &all->runs[index] : nullptr;
}

void ProfileClient::KeepTicking() {
  if (!IsTicking()) CallEvery("Tick", tickSeconds, [this] { Tick(); });
}

void ProfileClient::Tick() {
  logins->frame.Update();
  for (SignInRun& run : logins->runs) run.Update();
  if (!std::ranges::all_of(logins->runs, &SignInRun::IsAtRest)) return;
  logins->frame.Update();  // a hang-up may still be to carry out
  CancelCall("Tick");
}
