#pragma once
#include "party/protocol/Connecting.h"
#include "remoting/agents/Distributor.h"

// One player's way to the party engine, in the app or on a server. It connects and signs in by itself. PartyHost has them.
class Client {
public:
  using MODE = CLIENT_MODE;

  Client(int seat, MODE mode, Game::Center& core);

  // Those of the host scene that is loaded.
  static Client* Instance() { return Find(0); }
  static Client* Find(int client_index);
  static int PlayerCount();

  void Update();
  double Ping() const { return online ? online->Ping() : 0; }  // in seconds
  QUuid PlayerId() const { return playerId; }                  // from the lobby on
  QString Status() const { return Connection.Message.value() + " " + Verification.Message.value(); }

private:
  UserFrame frame;

public:
  const MODE Mode;
  const std::shared_ptr<GameUser> User;
  Remoting::Distributor Distributor;
  ConnectHandler Connection;
  VerifyHandler Verification;

private:
  std::shared_ptr<Remoting::IOnline> online;
  QUuid playerId;
  Remoting::Lifetime lifetime;
};
