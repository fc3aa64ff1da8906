#pragma once
#include "party/engine/GameCore.h"

class Client;

// The engine and the clients of one party game, as GlobalData asks for them: one for each seat, online one alone. The clients
// are updated in their order, which so becomes that of their party. Like every script this is freed only after the frame in
// which its scene goes, so a game can be left from inside one of its events.
class PartyHost : public GameCore {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(PartyHost);

public:
  PartyHost();
  ~PartyHost() override;

  // After a call for a player on this phone: its events reach all clients now, not with the next frames. And it wakes the
  // engine in the app, which ticks only a few times a second while nobody calls it.
  static void Deliver();

protected:
  void Start() override { Hurry(); }

private:
  void Hurry();

  friend class Client;
  std::vector<std::unique_ptr<Client>> clients;
};
