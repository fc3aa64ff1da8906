#pragma once
#include "party/engine/IContestant.h"

namespace Remoting {
class ISoulBinder;
}

namespace Game {

// The game of one party. The members' stages serve it under each of its four interfaces.
class IRule : public Data::IPartyView, public Data::IPartyArcher, public Data::IPartyChanger, public Data::IPartyController {
public:
  virtual bool IsDone() const = 0;
  virtual QList<Data::Rank> GetWinner() const = 0;
  virtual void SetOrder(const QList<QUuid>& ids) = 0;  // each member once

  // What only this kind of game has: its own interface, and those of its players.
  virtual void Bind(Remoting::ISoulBinder& binder) = 0;
  virtual void Unbind(Remoting::ISoulBinder& binder) = 0;
};

// The first member's setting names the game and the bull rule. None for a game that the engine doesn't play.
std::shared_ptr<IRule> CreateRule(const Contestants& members);

}  // namespace Game
