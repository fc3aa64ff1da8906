#include "remoting/Hall.h"

namespace Remoting {

void Hall::PushUser(const std::shared_ptr<Game::IUser>& user) {
  const std::weak_ptr<Game::IUser> weak = user;  // the user holds these handlers
  user->VerifySuccessEvent.Add(lifetime, [this, weak](const QUuid& account) { OnVerified(weak.lock(), account); });
  user->QuitEvent.Add(lifetime, [this, weak] { OnQuit(weak.lock()); });
  users.Add(user);
}

bool Hall::Update() {
  users.Working();
  return true;
}

// The newcomer listens only afterwards, so its own sign-in doesn't kick it.
void Hall::OnVerified(const std::shared_ptr<Game::IUser>& user, const QUuid& account) {
  NewUserEvent.Raise(account);
  if (user) NewUserEvent.Add(user, [kicked = user.get()](const QUuid& newcomer) { kicked->OnKick(newcomer); });
}

void Hall::OnQuit(const std::shared_ptr<Game::IUser>& user) {
  if (!user) return;  // it quits from its destructor
  NewUserEvent.Remove(user);
  user->QuitEvent.Remove(lifetime);  // a user that also quits as it shuts down must not be shut down again and again
  users.Remove(user);
}

}  // namespace Remoting
