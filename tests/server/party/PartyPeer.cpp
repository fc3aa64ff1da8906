#include "server/party/PartyPeer.h"
#include "board/input/KeyMapMGR.h"
#include "party/engine/Center.h"
#include "party/protocol/PartyProtocol.h"

namespace Rig {

// All in seconds.
constexpr double beforeAnswer = 0.6;  // by then the inviter's properties are current
constexpr double beforeToss = 1.5;
constexpr double beforeStart = 4;
constexpr double betweenLooksForLeavers = 1;

PartyPeer::PartyPeer(Game::Center& engine, const QString& name)
    : profile{.NickName = name}, agent(std::make_shared<Remoting::Standalone::Agent>(Data::PartyProtocol())) {
  agent->ConnectedEvent.Add([&engine](const auto& binder) { engine.AssignBinder(binder); });
  agent->QueryNotifier<Data::IVerify>().OnSupply(lifetime, [name](const auto& verify) { verify->Login(name, ""); });
  agent->QueryNotifier<Data::ILobby>().OnSupply(lifetime, [this](const auto& supplied) { OnLobby(*supplied); });
  agent->QueryNotifier<Data::IPriority>().OnSupply(lifetime, [this](const auto&) {
    sincePriority.Reset();
    hasTossed = false;
  });
  agent->QueryNotifier<Data::IRankInfomation>().OnSupply(lifetime, [this](const auto& placings) {
    placings->GetRank().OnValue(lifetime, [this](const QList<Data::Rank>& ranks) {
      for (const Data::Rank& rank : ranks) received << QString("Rank %1 %2").arg(rank.Number).arg(NameOf(rank.Id));
      isDone = true;
    });
  });
  FollowDarts();
}

void PartyPeer::OnLobby(Data::ILobby& supplied) {
  id = supplied.Owner();
  inviter = {};
  supplied.InviteEvent.Add(lifetime, [this](const QUuid& from) {
    received << "InviteEvent " + NameOf(from);
    inviter = from;
    sinceInvitation.Reset();
  });
  supplied.InviteFailedEventNeo.Add(lifetime, [this](const QString& text) {
    received << "InviteFailedEventNeo " + text;
    inviter = {};
    Announce();
  });
  Announce();
  supplied.QueryPlayer();
}

void PartyPeer::FollowDarts() {
  const auto follow = [this]<class T>(Remoting::Event<Data::Record> T::*added) {
    agent->QueryNotifier<T>().OnSupply(lifetime, [this, added](const auto& game) {
      (*game.*added).Add(lifetime, [this](const Data::Record& dart) {
        if (dart.Id != id) received << QString("Record %1 %2").arg(KeyMapMGR::Find(dart.Location)->name).arg(dart.Score);
      });
    });
  };
  follow(&Data::IZeroOne::AddZeroOneRecordEvent);
  follow(&Data::ICricket::AddRecordEvent);
  follow(&Data::ICountUp::AddCountUpRecordEvent);
  follow(&Data::IBullHunter::AddBullHunterRecordEvent);
}

void PartyPeer::Announce() {
  if (!lobby) return;
  lobby->SetSetting(setting);
  lobby->SetProfile(profile);
}

void PartyPeer::LoseLink() {
  isLost = true;
  agent->Disconnect();
}

void PartyPeer::Exit() {
  isLost = !party;
  agent->Disconnect();
}

void PartyPeer::Update() {
  if (std::exchange(isDone, false)) agent->Disconnect();
  if (!agent->Connected() && !isLost) agent->Connect({}, 0);
  if (lobby && !inviter.isNull() && sinceInvitation.Second() >= beforeAnswer) AnswerInvitation();
  if (priority && priority->DefaultOrder().value(0) == id) Toss();
  if (party && sinceLookForLeavers.Second() >= betweenLooksForLeavers) LookForLeavers();
  agent->Update();
}

void PartyPeer::AnswerInvitation() {
  if (answer == Answer::None) return;
  const Data::IPlayer* other = Find(std::exchange(inviter, {}));
  if (!other || answer == Answer::Deny) return lobby->Deny();
  lobby->SetSetting(
      {setting.PlayerCount, other->Type(), other->Bull(), other->InType(), other->OutType(), setting.PlayerYieldScore});
  lobby->Agree();
}

void PartyPeer::Toss() {
  if (sincePriority.Second() >= beforeToss && !std::exchange(hasTossed, true)) {
    QList<QUuid> order = priority->DefaultOrder();
    if (!winsToss()) std::ranges::reverse(order);
    priority->ChangeOrder(order);
  }
  if (sincePriority.Second() >= beforeStart) priority->PlayGame();
}

void PartyPeer::LookForLeavers() {
  sinceLookForLeavers.Reset();
  party->GetLeavedPlayers().OnValue(lifetime, [this](const QList<QUuid>& leavers) {
    for (const QUuid& leaver : leavers) received << "Leaved " + NameOf(leaver);
    isDone |= !leavers.isEmpty();
  });
}

const Data::IPlayer* PartyPeer::Find(const QUuid& player) const {
  const auto found = std::ranges::find(players, player, &Data::IPlayer::Id);
  return found == players.end() ? nullptr : found->get();
}

}  // namespace Rig
