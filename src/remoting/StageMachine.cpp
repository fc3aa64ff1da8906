#include "remoting/StageMachine.h"
#include <utility>

SimpleStage::SimpleStage(Call onEnter, Call onLeave, Call onUpdate)
    : enter(std::move(onEnter)), leave(std::move(onLeave)), update(std::move(onUpdate)) {}

void SimpleStage::Enter() {
  if (enter) enter();
}

void SimpleStage::Leave() {
  if (leave) leave();
}

void SimpleStage::Update() {
  if (update) update();
}

void StageMachine::Push(std::shared_ptr<IStage> stage) { standBys.Enqueue(std::move(stage)); }

void StageMachine::Empty() { Push(std::make_shared<SimpleStage>()); }

bool StageMachine::Update() {
  if (const auto next = standBys.TryDequeue()) SwitchTo(*next);
  // The copy keeps a stage alive that ends the machine from its own Update.
  if (const auto stage = current; stage && isEntered) stage->Update();
  return current != nullptr;
}

void StageMachine::Termination() {
  standBys.DequeueAll();
  ++terminations;
  LeaveCurrent();
  current.reset();
}

bool StageMachine::HasWaiting() const { return standBys.Count() > 0; }

// Either stage may end the machine meanwhile; whatever was entered is still left exactly once.
void StageMachine::SwitchTo(const std::shared_ptr<IStage>& next) {
  const unsigned before = terminations;
  LeaveCurrent();
  if (terminations != before) return;
  next->Enter();
  if (terminations != before) return next->Leave();
  current = next;
  isEntered = true;
}

void StageMachine::LeaveCurrent() {
  if (const auto stage = current; std::exchange(isEntered, false)) stage->Leave();
}
