#pragma once
#include "remoting/Hall.h"

namespace Data {
class IAccountProvider;
}
namespace Remoting {
class ISoulBinder;
}

namespace Game {

class Lobby;

// The party engine. Its host updates it and hands it each client that connects, in the app or behind a socket.
class Center : public Remoting::IUpdatable {
public:
  Center();  // with a DummyAccountProvider
  explicit Center(std::shared_ptr<Data::IAccountProvider> accounts);
  ~Center() override;

  void AssignBinder(const std::shared_ptr<Remoting::ISoulBinder>& binder);

  void Launch() override {}
  bool Update() override;
  void Shutdown() override { hall.Shutdown(); }

private:
  const std::shared_ptr<Data::IAccountProvider> provider;
  const std::unique_ptr<Lobby> lobby;
  Remoting::Hall hall;
};

}  // namespace Game
