#include "party/engine/Center.h"
#include "party/engine/DummyAccountProvider.h"
#include "party/engine/User.h"

namespace Game {

Center::Center() : Center(std::make_shared<DummyAccountProvider>()) {}

Center::Center(std::shared_ptr<Data::IAccountProvider> accounts)
    : provider(std::move(accounts)), lobby(std::make_unique<Lobby>()) {}

Center::~Center() { hall.Shutdown(); }

void Center::AssignBinder(const std::shared_ptr<Remoting::ISoulBinder>& binder) {
  hall.PushUser(std::make_shared<User>(binder, provider, *lobby));
}

// In this order a user is in his party before his client's next call can reach the lobby.
bool Center::Update() {
  lobby->HandleMatch();
  return hall.Update();
}

}  // namespace Game
