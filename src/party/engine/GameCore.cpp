#include "party/engine/GameCore.h"
#include <QScopedValueRollback>

constexpr double tickSeconds = 1.0 / 60;

void GameCore::Start() {
  CallEvery("Tick", tickSeconds, [this] { Tick(); });
}

void GameCore::Tick() {
  if (isTicking) return;
  const QScopedValueRollback ticking(isTicking, true);
  center.Update();
  TickEvent.Raise();
}
