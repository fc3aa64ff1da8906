/*
 * Lets a seat's client act in the lobby by itself. The base agent holds the lobby while it is
 * supplied and announces the seat's setting and profile there; one subclass agrees to invitations,
 * the other sends them to the players it is told of. They reach the lobby through the shared
 * pointer, and do nothing while that is empty.
 */
#include "party/protocol/BotLobby.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartySlots.h"
#include "shell/GlobalData.h"

static Data::GameSetting SettingOf(const LocalPlayerInfomation& seat) {
  const GlobalValues& chosen = GlobalData::Get();
  // Cricket is sent with a handicap of 0, whatever the seat has.
  const int handicap = GameTypeHelper::IsCricket(chosen.GameType) ? 0 : seat.Handicap(chosen.GameType);
  return {chosen.PlayerCount(), chosen.GameType, chosen.Bull(), seat.RoundInType, seat.RoundOutType, handicap};
}

BotLobbyAgent::BotLobbyAgent(int clientIndex) {
  const Client* client = Client::Find(clientIndex);
  if (!client) return;
  client->User->LobbyProvider.OnUnsupply(lifetime, [this](const auto&) { lobby.reset(); });
  client->User->LobbyProvider.OnSupply(lifetime, [this, clientIndex](const auto& supplied) {
    // Without the slots there is no seat to describe, so lobby stays empty.
    if (!PartySlots::Inst()) return;
    lobby = supplied;
    lobby->SetSetting(SettingOf(*PartySlots::FindLocalPlayerInfomation(clientIndex)));
    lobby->SetProfile(PartySlots::Inst()->PlayerOn(clientIndex).Profile());
  });
}

BotLobbyAgree::BotLobbyAgree(int clientIndex) : BotLobbyAgent(clientIndex) {
  const Client* client = Client::Find(clientIndex);
  if (!client) return;
  client->User->LobbyProvider.OnSupply(lifetime, [this](const auto& supplied) {
    supplied->InviteEvent.Add(lifetime, [this](const QUuid&) {
      if (lobby) lobby->Agree();
    });
  });
}

BotLobbyInvitee::BotLobbyInvitee(int clientIndex) : BotLobbyAgent(clientIndex) {
  const Client* client = Client::Find(clientIndex);
  if (!client) return;
  const GameUser& user = *client->User;
  user.LobbyProvider.OnSupply(lifetime, [](const auto& supplied) { supplied->QueryPlayer(); });
  user.PriorityProvider.OnSupply(lifetime, [this](const auto& supplied) { Priority = supplied; });
  user.PriorityProvider.OnUnsupply(lifetime, [this](const auto&) { Priority.reset(); });
  user.PlayerProvider.OnUnsupply(lifetime, [this](const auto& player) { players.removeOne(player->Id()); });
  user.PlayerProvider.OnSupply(lifetime, [this](const auto& player) {
    // The id is kept even if Invite passes it over, for want of a lobby for example, so that
    // InviteAll can try again.
    players.append(player->Id());
    Invite(player->Id());
  });
}

void BotLobbyInvitee::InviteAll() {
  for (const QUuid& id : std::as_const(players)) Invite(id);
}

void BotLobbyInvitee::Invite(const QUuid& id) {
  // The client's own player may be among the ids and is left out here.
  if (lobby && id != lobby->Owner()) lobby->Invite(id);
}

void BotLobbyInvitee::Cancel() {
  if (lobby) lobby->Left();
}
