#pragma once
#include <QUuid>
#include "remoting/Updater.h"

namespace Remoting {

namespace Game {

// A service's side of one connection.
class IUser : public IUpdatable {
public:
  virtual void OnKick(const QUuid& account) = 0;  // quits if that is its own account

  Event<> QuitEvent;
  Event<QUuid> VerifySuccessEvent;
};

}  // namespace Game

// Runs the users of a service, one for each account: the newest sign-in wins.
class Hall : public IUpdatable {
public:
  void PushUser(const std::shared_ptr<Game::IUser>& user);

  void Launch() override {}
  bool Update() override;
  void Shutdown() override { users.Shutdown(); }

  Event<QUuid> NewUserEvent;

private:
  void OnVerified(const std::shared_ptr<Game::IUser>& user, const QUuid& account);
  void OnQuit(const std::shared_ptr<Game::IUser>& user);

  Updater users;
  Lifetime lifetime;
};

}  // namespace Remoting
