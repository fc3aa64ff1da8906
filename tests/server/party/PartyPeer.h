#pragma once
#include "party/protocol/Interfaces.h"
#include "remoting/TimeCounter.h"
#include "remoting/agents/StandaloneAgent.h"
#include "shell/GameTypeList.h"

namespace Game {
class Center;
}

namespace Rig {

// Whatever an agent is supplied with of one interface, the oldest first.
template <class T>
class Supplied : public QList<std::shared_ptr<T>> {
public:
  explicit Supplied(const Remoting::IAgent& agent) {
    agent.QueryNotifier<T>().OnSupply(lifetime, [this](const auto& ghost) { this->append(ghost); });
    agent.QueryNotifier<T>().OnUnsupply(lifetime, [this](const auto& ghost) { this->removeOne(ghost); });
  }
  explicit operator bool() const { return !this->isEmpty(); }
  T* operator->() const { return this->first().get(); }

private:
  Remoting::Lifetime lifetime;
};

// The other phone of the party path: a guest beside the engine. It waits in the lobby, answers invitations, tosses and starts
// the game if it is first in the party, and returns to the lobby when the game has ended or the other one has left.
class PartyPeer {
public:
  enum class Answer { Agree, Deny, None };

  PartyPeer(Game::Center& engine, const QString& name);

  void Update();
  void Announce();  // its profile and setting, after a change
  void LoseLink();
  void RegainLink() { isLost = false; }
  void Exit();  // from a game it returns to the lobby; from the lobby it stays away

  QUuid Id() const { return id; }
  QStringList TakeReceived() { return std::exchange(received, {}); }

  Data::Profile profile;
  Data::GameSetting setting = {.PlayerCount = 2, .GameType = GAME_TYPE::ZEROONE_501, .Bull = BULL::TYPE5050};
  Answer answer = Answer::Agree;
  std::function<bool()> winsToss = [] { return false; };

private:
  const std::shared_ptr<Remoting::Standalone::Agent> agent;

public:
  Supplied<Data::ILobby> lobby{*agent};
  Supplied<Data::IPlayer> players{*agent};
  Supplied<Data::IPartyStatus> party{*agent};
  Supplied<Data::IPartyArcher> archer{*agent};
  Supplied<Data::IPartyChanger> changer{*agent};
  Supplied<Data::IPartyController> controller{*agent};

private:
  void OnLobby(Data::ILobby& supplied);
  void FollowDarts();
  void AnswerInvitation();
  void Toss();
  void LookForLeavers();
  const Data::IPlayer* Find(const QUuid& player) const;
  QString NameOf(const QUuid& player) const { return Find(player) ? Find(player)->Name() : "?"; }

  Supplied<Data::IPriority> priority{*agent};
  QUuid id, inviter;
  Remoting::TimeCounter sinceInvitation, sincePriority, sinceLookForLeavers;
  bool isLost = false, hasTossed = false, isDone = false;
  QStringList received;
  Remoting::Lifetime lifetime;
};

}  // namespace Rig
