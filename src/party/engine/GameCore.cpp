/*
 * Drives the engine's updates from one repeating call, which TickEvery replaces when the interval
 * changes.
 */
#include "party/engine/GameCore.h"
#include <QScopedValueRollback>

void GameCore::TickEvery(double seconds) {
  CancelCall("Tick");
  CallEvery("Tick", seconds, [this] { Tick(); });
}

void GameCore::Tick() {
  if (isTicking) return;
  const QScopedValueRollback ticking(isTicking, true);
  center.Update();
  TickEvent.Raise();
}
