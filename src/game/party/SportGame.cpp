#include "game/party/SportGame.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

// Nobody scores while the time stands still.
bool SportGame::AcceptsKey(Key key) const {
  const bool isThrown = key == Key::Dart && !isOnBackToPrePlayer && !IsPassing();
  if (isThrown && IsCovered() && !Manager().isOnlineMode()) return false;
  return GameBase::AcceptsKey(key);
}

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
  while (PlayTime() - start < seconds - Stopwatch::grain) {
    show((PlayTime() - start) / seconds);
    co_await NextFrame();
    co_await PlaySeconds(0);  // behind the menu no frames are asked for
  }
  show(1);
}
