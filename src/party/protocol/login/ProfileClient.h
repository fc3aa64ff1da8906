#pragma once
#include "engine/Script.h"

struct LoginUser;
class SignInRun;
namespace Remoting {
class IAgent;
}

// The slots' way to the login service: a user and a connection for each. It lives as long as the app, as their sign-ins do.
// The users are made when one is first asked for, and tick only while somebody is signed in or signing in.
class ProfileClient : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(ProfileClient);

public:
  ProfileClient();
  ~ProfileClient() override;

  static SignInRun* FindRun(int index);  // none for a slot that there isn't, as below

  bool IsTicking() const { return IsRunning("Tick"); }

  // Nothing in the app calls these.
  static LoginUser* FindUser(int index);
  static std::shared_ptr<Remoting::IAgent> FindAgent(int index);

private:
  struct Logins;
  static Logins* LoginsWith(int index);
  void KeepTicking();
  void Tick();

  std::unique_ptr<Logins> logins;
};
