#pragma once
#include "party/protocol/Interfaces.h"

namespace Game {

// A user who waits in the lobby. He stays the same object as a member of his party.
class IContestant : public Data::IPlayer {
public:
  virtual const Data::GameSetting& Setting() const = 0;
  virtual const Data::Profile& Profile() const = 0;
  virtual QUuid Invitation() const = 0;  // his group: those who share it want to play together

  virtual void Reset() = 0;                          // into a group of his own, without an invitation in flight
  virtual bool Receive(const QUuid& requester) = 0;  // an invitation; false while he is busy
  virtual void OnDenied() = 0;                       // the other one has said no
};

using Contestants = std::vector<std::shared_ptr<IContestant>>;

}  // namespace Game
