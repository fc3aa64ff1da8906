#pragma once
#include "party/engine/Party.h"
#include "remoting/StageMachine.h"
#include "remoting/objects/ISoulBinder.h"

namespace Game {

// A user in play. He waits; in his turn he holds the controller, and with it first the archer and then the changer.
// Each of these steps comes an update after it is due, so that the events which caused it reach the clients first.
class UserPlayStage : public IStage {
public:
  UserPlayStage(std::shared_ptr<Remoting::ISoulBinder> client, const QUuid& account, std::shared_ptr<Party> own)
      : binder(std::move(client)), id(account), party(std::move(own)), rule(party->GetRule()) {}

  void Enter() override { ToWait(); }
  void Leave() override { machine.Termination(); }
  void Update() override;

private:
  void ToWait();
  void EnterControl();
  void LeaveControl();
  void ToArcher();
  void ToChange();
  bool IsShotting() const { return rule->ActiverStatus() == Data::ACTIVER_STATUS::SHOTTING; }

  const std::shared_ptr<Remoting::ISoulBinder> binder;
  const QUuid id;
  const std::shared_ptr<Party> party;
  const std::shared_ptr<IRule> rule;
  StageMachine machine;
  StageMachine control;
  Remoting::Lifetime inControl;
};

}  // namespace Game
