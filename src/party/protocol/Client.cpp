/*
 * Sets up one player's user, with a remote engine or the one in the app, and keeps his connection
 * and id at hand. Update has to be called regularly, as it drives both the frame and the retries
 * of the connection.
 */
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"

static constexpr auto userName = "user";

Client::Client(int seat, MODE mode, Game::Center& core)
    : frame("r",
            mode == MODE::REMOTING ? UserFactories::RemoteUserFactory<GameUser>() : UserFactories::StandaloneUserFactory(core)),
      Mode(mode),
      User(frame.Users().Spawn<GameUser>(userName)),
      Distributor(User->Agent),
      Connection(*User),
      Verification(*User, QString("PartyAccount%1").arg(seat)) {
  frame.Users().Select(userName);
  User->Remote.OnlineProvider.OnSupply(lifetime, [this](const auto& supplied) { online = supplied; });
  User->Remote.OnlineProvider.OnUnsupply(lifetime, [this](const auto&) { online.reset(); });
  // Nothing clears the id when the lobby goes, so the player can still be matched with a running
  // party.
  User->LobbyProvider.OnSupply(lifetime, [this](const auto& lobby) { playerId = lobby->Owner(); });
}

Client* Client::Find(int client_index) {
  // Without a host PlayerCount is 0, so the range check also keeps Inst() from being used when it
  // is null.
  return client_index >= 0 && client_index < PlayerCount() ? PartyHost::Inst()->clients[client_index].get() : nullptr;
}

int Client::PlayerCount() { return PartyHost::Inst() ? int(PartyHost::Inst()->clients.size()) : 0; }

void Client::Update() {
  frame.Update();
  Connection.Update();
}
