#pragma once
#include "board/link/BluetoothCommander.h"
#include "remoting/StageMachine.h"

// A stage of the board link. It only waits for answers and delayed calls, so the link needs no frames.
class LinkStage : public IStage {
public:
  using Event = std::function<void()>;

  void Leave() override;
  void Update() override {}

protected:
  LinkStage(Script& stageOwner, const char* stageName) : owner(stageOwner), name(stageName) {}

  // What these three begin ends with the stage.
  template <class Signal, class Handler>
  void On(Signal signal, Handler handler) {
    subscriptions << QObject::connect(BluetoothCommander::Inst(), signal, &owner, std::move(handler));
  }
  void After(double seconds, Event event);
  void TraceEvery(double seconds, Event then = {});

private:
  void Trace(const QString& prefix) const;

  Script& owner;
  const QString name;
  QList<QMetaObject::Connection> subscriptions;
};
