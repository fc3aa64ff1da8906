/*
 * Timed steps for the sport games, measured by play time: a named run that can be replaced, a
 * countdown from 3 to 0, and a share that grows to 1.
 */
#include "game/party/SportGame.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

void SportGame::Restart(const QString& name, Steps steps) {
  StopSteps(name);
  StartSteps(name, steps);
}

Steps SportGame::CountIn() {
  for (count = 3; count > 0; count = count - 1) {
    GlobalPlaySoundsSystem::PlayOneShot("CountSound");
    co_await PlaySeconds(1);
  }
}

Steps SportGame::Drive(double seconds, std::function<void(double)> show) {
  const double start = PlayTime();
  // What remains below one grain counts as done; the exact 1 follows after the loop.
  while (PlayTime() - start < seconds - Stopwatch::grain) {
    show((PlayTime() - start) / seconds);
    co_await NextFrame();
    co_await PlaySeconds(0);  // behind the menu no frames are asked for
  }
  show(1);
}
