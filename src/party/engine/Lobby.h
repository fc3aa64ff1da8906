#pragma once
#include "party/engine/Party.h"

namespace Game {

// All who wait for a game. As soon as a group of them is as large as the game that it wants, it becomes a party.
class Lobby {
public:
  void Register(const std::shared_ptr<IContestant>& contestant);
  void Unregister(const QUuid& id);
  Contestants GetContestants() const { return contestants; }  // in the order of their coming
  std::shared_ptr<IContestant> Find(const QUuid& id) const;

  void HandleMatch();

  Remoting::Event<std::shared_ptr<IContestant>> AddEvent;
  Remoting::Event<std::shared_ptr<IContestant>> RemoveEvent;
  Remoting::Event<std::shared_ptr<Party>> MatchEvent;

private:
  std::vector<Contestants> Groups() const;

  Contestants contestants;
};

}  // namespace Game
