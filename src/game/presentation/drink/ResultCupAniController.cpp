/*
 * Moves `cups` from one count to another at half a second per cup, by a call that renews itself
 * under the name "Pour". That one name lets Stop end it at any point, and Play stops an earlier
 * run before it starts.
 */
#include "game/presentation/drink/ResultCupAniController.h"
#include "engine/Clock.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

namespace {

constexpr double secondsPerCup = 0.5;
constexpr double tipsPerCup = 5;
constexpr int cupsPerBeer = 3;

}  // namespace

void ResultCupAniController::Play(int from, int to, double delaySeconds) {
  Stop();
  to = std::max(0, to);
  cups = from;
  pouring = 0;
  cupsBegun = 0;
  if (to != from) CallLater("Pour", delaySeconds, [=, this] { Pour(from, to, Clock::Now()); });
}

void ResultCupAniController::Pour(int from, int to, double startedAt) {
  const double count = std::abs(to - from);
  const double done = std::min(count, (Clock::Now() - startedAt) / secondsPerCup);
  const int beersBefore = int(cups) / cupsPerBeer;
  cups = from + std::copysign(done, to - from);
  if (to > from) {
    // The cup tips within the first fifth of the way and rights itself in the last: 0.1 cups after
    // the start or before the end it is at 0.5.
    pouring = std::min({1.0, tipsPerCup * done, tipsPerCup * (count - done)});
    // From 2 to 4 the clip plays at 0 and at 1 cup done; the first condition keeps it from playing
    // again at 2.
    if (done < count && done >= cupsBegun) {
      ++cupsBegun;
      GlobalPlaySoundsSystem::PublicPlayAudio("CupClip");
    }
    // Whole beers are compared before and after the step, so going from 2.9 to 3.0 cups cheers
    // once.
    if (!isRandomCup && int(cups) / cupsPerBeer > beersBefore) GlobalPlaySoundsSystem::PlayOneShot("CheerClip");
  }
  // The start time is handed on, so a late call catches up instead of slowing the pour.
  if (done < count) CallLater("Pour", 0, [=, this] { Pour(from, to, startedAt); });
}
