#include "party/engine/GameCore.h"

constexpr double tickSeconds = 1.0 / 60;

void GameCore::Start() {
  CallEvery("Tick", tickSeconds, [this] { Tick(); });
}

void GameCore::Tick() {
  center.Update();
  TickEvent.Raise();
}
