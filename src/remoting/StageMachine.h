#pragma once
#include <functional>
#include <memory>
#include "remoting/LockedQueue.h"

// One phase of an object's life.
class IStage {
public:
  virtual ~IStage() = default;
  virtual void Enter() = 0;
  virtual void Leave() = 0;
  virtual void Update() = 0;
};

class SimpleStage : public IStage {
public:
  using Call = std::function<void()>;
  explicit SimpleStage(Call onEnter = {}, Call onLeave = {}, Call onUpdate = {});

  void Enter() override;
  void Leave() override;
  void Update() override;

private:
  Call enter;
  Call leave;
  Call update;
};

// Runs one stage at a time. A pushed stage takes over in a later Update, never inside Push, and only one in each.
// Destroying the machine leaves no stage: its owner calls Termination while it is still whole.
class StageMachine {
public:
  void Push(std::shared_ptr<IStage> stage);  // from any thread
  void Empty();                              // pushes a stage that does nothing
  bool Update();                             // whether there is a current stage
  void Termination();                        // drops what waits and leaves the current stage, at once

  IStage* Current() const { return current.get(); }
  bool HasWaiting() const;  // for owners that update only when there is something to do

private:
  void SwitchTo(const std::shared_ptr<IStage>& next);
  void LeaveCurrent();

  Remoting::LockedQueue<std::shared_ptr<IStage>> standBys;
  std::shared_ptr<IStage> current;
  bool isEntered = false;
  unsigned terminations = 0;
};
