/*
 * Sets each stage before its wait, so it stays for a full second; the first is silent, the next
 * two start a sound.
 */
#include "game/standard/halfit/HalfItCutShow.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

Steps PlayHalfItCut(std::function<void(int)> show) {
  constexpr double stageSeconds = 1;
  show(1);
  co_await Seconds{stageSeconds};
  show(2);
  GlobalPlaySoundsSystem::PublicPlayAudio("GostSound");
  co_await Seconds{stageSeconds};
  show(3);
  GlobalPlaySoundsSystem::PublicPlayAudio("NifeSound");
  co_await Seconds{stageSeconds};
  show(0);
}
