#pragma once
#include <deque>
#include "engine/Script.h"
#include "party/protocol/BotLobby.h"

// The screen between the seats and the party: it takes all clients through the lobby, and leads on when their party stands.
class GameStartHandler : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(GameStartHandler, QString, gameName);
  STATE(GameStartHandler, QVariantList, players);  // as PartySeats::Shown gives them; for developers with an `id`
  STATE(GameStartHandler, QString, status);        // of the first client, for developers
  STATE(GameStartHandler, bool, isOverdue);        // it goes on trying

public:
  Q_INVOKABLE void Cancel();

protected:
  void Wake() override;
  void Start() override;

private:
  Steps LeadOn();

  std::optional<BotLobbyInvitee> invitee;
  std::deque<BotLobbyAgree> others;
};
