/*
 * Sets hasCome after a short delay; the shared lastFrame puts off an instance that finds its clock
 * time taken.
 */
#include "ui/SpareMoment.h"
#include "engine/Clock.h"

constexpr double afterFirstPicture = 0.1;

void SpareMoment::Start() {
  CallLater("Come", afterFirstPicture, [this] { Come(); });
}

void SpareMoment::Come() {
  static qint64 lastFrame = 0;
  if (std::exchange(lastFrame, Clock::Micros()) == Clock::Micros()) return CallLater("Come", 0, [this] { Come(); });
  hasCome = true;
}
