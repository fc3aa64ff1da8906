#pragma once
#include <QUuid>
#include "remoting/Owner.h"

namespace Data {
class ILobby;
class IPriority;
}  // namespace Data

// Takes a seat's client into the lobby, with the chosen game and the seat's rules and player.
class BotLobbyAgent {
public:
  explicit BotLobbyAgent(int clientIndex);

protected:
  std::shared_ptr<Data::ILobby> lobby;  // while it is supplied
  Remoting::Lifetime lifetime;
};

// Accepts every invitation.
class BotLobbyAgree : public BotLobbyAgent {
public:
  explicit BotLobbyAgree(int clientIndex);
};

// Invites everybody else.
class BotLobbyInvitee : public BotLobbyAgent {
public:
  explicit BotLobbyInvitee(int clientIndex);

  void InviteAll();  // to be repeated: the lobby drops an invitation that comes before the other one's setting
  void Cancel();

  std::shared_ptr<Data::IPriority> Priority;  // once the party stands

private:
  void Invite(const QUuid& id);

  QList<QUuid> players;
};
