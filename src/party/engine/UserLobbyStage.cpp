/*
 * Serves a client while he waits in the lobby, as his ILobby, as a contestant for the others and
 * as a stage of his user. Between Enter and Leave, contestants who come or go are bound to his
 * client or unbound from it. Invitations run between two contestants: Invite calls Receive on the
 * other, and Agree takes over the inviter's group, by which the lobby matches. What is in flight,
 * sent or received, is held in pending.
 */
#include "party/engine/UserLobbyStage.h"
#include "shell/GameTypeList.h"
#include <algorithm>

namespace Game {
namespace {

constexpr int mostPlayers = 4;
constexpr int mostHandicap = 1'000'000;  // far from where a score would overflow

template <class Number>
bool IsUpTo(Number value, Number last) {
  // Works for enums as well: Number() is their zero value, so a negative one is refused.
  return value >= Number() && value <= last;
}

bool IsSound(const Data::GameSetting& setting) {
  return IsUpTo(setting.PlayerCount, mostPlayers) && IsUpTo(setting.GameType, GAME_TYPE::PARTY_CASINO) &&
         IsUpTo(setting.Bull, BULL::TYPE5050) && IsUpTo(setting.InType, ROUND_IN_TYPE::MASTER) &&
         IsUpTo(setting.OutType, ROUND_OUT_TYPE::MASTER);
}

}  // namespace

void UserLobbyStage::Enter() {
  binder->Bind<Data::ILobby>(shared_from_this());
  lobby.MatchEvent.Add(entered, [this](const std::shared_ptr<Party>& party) {
    if (party->IsOwner(id)) MatchEvent.Raise(party);
  });
  lobby.AddEvent.Add(entered, [this](const std::shared_ptr<IContestant>& other) { binder->Bind<Data::IPlayer>(other); });
  lobby.RemoveEvent.Add(entered, [this](const std::shared_ptr<IContestant>& other) { OnRemoved(other); });
  // Comes last, when the handlers above are in place, so the client also receives himself as a
  // player.
  lobby.Register(shared_from_this());
}

void UserLobbyStage::Leave() {
  // Comes before the handlers end, so that OnRemoved can still take his own player from the
  // client. The loop below then finds only the others.
  lobby.Unregister(id);
  entered.EndHandlers();
  for (const auto& other : lobby.GetContestants()) binder->Unbind<Data::IPlayer>(other);
  binder->Unbind<Data::ILobby>(shared_from_this());
}

void UserLobbyStage::OnRemoved(const std::shared_ptr<IContestant>& contestant) {
  // Otherwise he would stay busy with somebody who is gone, and Receive would refuse everyone
  // else.
  if (pending && pending->other == contestant->Id()) pending.reset();
  binder->Unbind<Data::IPlayer>(contestant);
}

void UserLobbyStage::QueryPlayer() {
  for (const auto& other : lobby.GetContestants()) binder->Bind<Data::IPlayer>(other);
}

void UserLobbyStage::SetSetting(const Data::GameSetting& wanted) {
  if (!IsSound(wanted)) return;
  setting = wanted;
  // Too large a handicap is cut and not refused: 5,000,000 becomes 1,000,000.
  setting.PlayerYieldScore = std::clamp(wanted.PlayerYieldScore, -mostHandicap, mostHandicap);
}

// One player may invite several, one after the other: all who agree join his group.
void UserLobbyStage::Invite(const QUuid& other) {
  const auto invitee = lobby.Find(other);
  if (!invitee) return InviteFailedEventNeo.Raise("Invite failed, player does not exist.");
  if (!invitee->Receive(id)) return InviteFailedEventNeo.Raise("Invite failed, player is busy.");
  // The false marks it as sent, so that Agree can't accept his own invitation.
  pending = {other, false};
}

bool UserLobbyStage::Receive(const QUuid& requester) {
  if (pending || requester == id) return false;
  pending = {requester, true};
  InviteEvent.Raise(requester);
  return true;
}

void UserLobbyStage::Agree() {
  const auto inviter = pending && pending->isReceived ? lobby.Find(pending->other) : nullptr;
  if (!inviter) return InviteFailedEventNeo.Raise("Failed to join party, player does not exist.");
  // From the next HandleMatch on the two are in one group, provided that their PlayerCount is the
  // same too.
  invitation = inviter->Invitation();
  setting.GameType = inviter->Type();
}

void UserLobbyStage::Deny() {
  if (const auto other = pending ? lobby.Find(pending->other) : nullptr) other->OnDenied();
  pending.reset();
}

void UserLobbyStage::OnDenied() {
  InviteFailedEventNeo.Raise("Invite failed. Please try again later.");
  pending.reset();
}

void UserLobbyStage::Reset() {
  invitation = Remoting::NewId();
  pending.reset();
}

}  // namespace Game
