#pragma once
#include "party/engine/Lobby.h"
#include "remoting/Hall.h"
#include "remoting/StageMachine.h"
#include "remoting/objects/ISoulBinder.h"

namespace Game {

// The engine's side of one client. Its stage (sign-in, lobby, party) decides which interfaces the client holds.
class User : public Remoting::Game::IUser {
public:
  User(std::shared_ptr<Remoting::ISoulBinder> client, std::shared_ptr<Data::IAccountProvider> accounts, Lobby& place);

  void Launch() override;
  bool Update() override;
  void Shutdown() override;
  void OnKick(const QUuid& account) override;

private:
  void ToLobby(const QUuid& account);
  void ToParty(const std::shared_ptr<Party>& matched);
  void Quit();

  const std::shared_ptr<Remoting::ISoulBinder> binder;
  const std::shared_ptr<Data::IAccountProvider> provider;
  Lobby& lobby;
  QUuid id;
  std::shared_ptr<Party> party;
  bool hasQuit = false;
  StageMachine machine;
  Remoting::Lifetime lifetime;
};

}  // namespace Game
