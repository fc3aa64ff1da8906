/*
 * Alternates between waiting and control on one machine, and between archer and changer on a
 * second that runs only inside a turn. The rule's state decides each step, and its ChangeEvent
 * ends the turn.
 */
#include "party/engine/UserPlayStage.h"
#include "party/engine/ServingStage.h"

namespace Game {

void UserPlayStage::Update() {
  party->CheckEnd();
  machine.Update();
}

void UserPlayStage::ToWait() {
  // The turn is polled and not announced, so the first thrower, or a lone player after his own
  // change, gets control too.
  const auto awaitTurn = [this] {
    if (rule->Activists() != id) return;
    machine.Push(
        std::make_shared<SimpleStage>([this] { EnterControl(); }, [this] { LeaveControl(); }, [this] { control.Update(); }));
  };
  machine.Push(std::make_shared<SimpleStage>(nullptr, nullptr, awaitTurn));
}

void UserPlayStage::EnterControl() {
  rule->ChangeEvent.Add(inControl, [this](const QUuid&, const Data::Profile&) {
    // Ended at once, so that one turn pushes only one wait.
    inControl.EndHandlers();
    ToWait();
  });
  binder->Bind<Data::IPartyController>(rule);
  ToArcher();
}

void UserPlayStage::LeaveControl() {
  inControl.EndHandlers();
  binder->Unbind<Data::IPartyController>(rule);
  control.Termination();
}

void UserPlayStage::ToArcher() {
  control.Push(ServingStage<Data::IPartyArcher>(binder, rule, [this] {
    if (!IsShotting()) ToChange();
  }));
}

void UserPlayStage::ToChange() {
  control.Push(ServingStage<Data::IPartyChanger>(binder, rule, [this] {
    if (IsShotting()) ToArcher();  // a dart was taken back
  }));
}

}  // namespace Game
