#include "game/presentation/screen/RemoveDartsController.h"
#include "engine/Clock.h"

namespace {

constexpr int countedSeconds = 10;
constexpr int rimFields = 20;

}  // namespace

void RemoveDartsController::ResetRemainTime(int seconds) {
  StopSteps("Countdown");
  secondsShown = 0;
  share = seconds > 0 ? 1 : 0;
  if (seconds > 0) StartSteps("Countdown", Countdown(seconds));
}

// One step for each field of the rim, so that the screen stands still in between.
Steps RemoveDartsController::Countdown(int seconds) {
  const double end = Clock::Now() + seconds;
  const int counted = std::min(seconds, countedSeconds);
  for (int fields = rimFields; fields >= 0; --fields) {
    const double remain = double(counted * fields) / rimFields;
    if (const double wait = end - remain - Clock::Now(); wait > 0) co_await Seconds{wait};
    secondsShown = int(std::ceil(remain));
    share = double(fields) / rimFields;
  }
}
