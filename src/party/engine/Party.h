#pragma once
#include <QSet>
#include "party/engine/IRule.h"

namespace Game {

// The phase before the first dart, in which any member may set the throw order and start the game.
class PartyPriority : public Data::IPriority {
public:
  explicit PartyPriority(std::shared_ptr<IRule> game) : rule(std::move(game)), defaultOrder(rule->PlayerIds()) {}

  QList<QUuid> DefaultOrder() const override { return defaultOrder; }
  void ChangeOrder(const QList<QUuid>& ids) override;
  void PlayGame() override { DoneEvent.Raise(); }

  Remoting::Event<> DoneEvent;

private:
  const std::shared_ptr<IRule> rule;
  const QList<QUuid> defaultOrder;
};

// One running game. It does no work of its own: its members' users drive it, and it lives as long as one of them.
class Party {
public:
  Party(Contestants members, std::shared_ptr<IRule> game)
      : players(std::move(members)), rule(std::move(game)), priority(std::make_shared<PartyPriority>(rule)) {}

  const Contestants& Players() const { return players; }
  const std::shared_ptr<IRule>& GetRule() const { return rule; }
  const std::shared_ptr<PartyPriority>& GetPriority() const { return priority; }
  bool IsOwner(const QUuid& id) const { return priority->DefaultOrder().contains(id); }

  void PlayerLeave(const QUuid& id) { leavers.insert(id); }  // the rule isn't told: it waits for him at his next turn
  QList<QUuid> GetLeavedPlayers() const;

  void CheckEnd();
  Remoting::Event<QList<Data::Rank>> DoneEvent;

private:
  const Contestants players;
  const std::shared_ptr<IRule> rule;
  const std::shared_ptr<PartyPriority> priority;
  QSet<QUuid> leavers;
};

}  // namespace Game
