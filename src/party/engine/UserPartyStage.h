/*
 * Stands between one client and the party he shares with others. Its status starts at PRIORITY and
 * passes PLAY and RANK before it becomes NONE, just before DoneEvent is raised. Entering calls
 * shared_from_this, so a shared_ptr must already own the object.
 */
#pragma once
#include "party/engine/Party.h"
#include "remoting/StageMachine.h"
#include "remoting/objects/ISoulBinder.h"

namespace Game {

// A user in his party, from the throw order through the game to the placings.
class UserPartyStage : public IStage, public Data::IPartyStatus, public std::enable_shared_from_this<UserPartyStage> {
public:
  UserPartyStage(std::shared_ptr<Remoting::ISoulBinder> client, const QUuid& account, std::shared_ptr<Party> own)
      : binder(std::move(client)), id(account), party(std::move(own)) {}

  void Enter() override;
  void Leave() override;
  // The inner stages get their updates through this call alone.
  void Update() override { machine.Update(); }

  QUuid MainPlayerId() const override { return id; }
  QUuid PartyId() const override { return party->GetRule()->Id(); }
  Data::PARTY_STATUS Status() const override { return status; }
  Remoting::Value<QList<QUuid>> GetLeavedPlayers() override;

  Remoting::Event<> DoneEvent;

private:
  void ToPlay();
  void ToRank(const QList<Data::Rank>& ranks);

  const std::shared_ptr<Remoting::ISoulBinder> binder;
  const QUuid id;
  const std::shared_ptr<Party> party;
  Data::PARTY_STATUS status = Data::PARTY_STATUS::PRIORITY;
  StageMachine machine;
  // The party is shared and may outlive this stage, so its handlers, which capture this, must end
  // on leaving.
  Remoting::Lifetime entered;
};

}  // namespace Game
