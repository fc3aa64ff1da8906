/*
 * Holds the seat in a QPointer, which turns null if the seat is deleted, and signals only real
 * changes made through SetLive.
 */
#include "game/presentation/SideState.h"
#include "game/presentation/live/LiveSeat.h"

LiveSeat* SideState::Live() const { return live; }

void SideState::SetLive(LiveSeat* seat) {
  if (live == seat) return;
  live = seat;
  emit liveChanged();
}
