/*
 * Keeps the bytes of the current window and of the one before, and moves the window on only when
 * bytes are recorded.
 */
#include "remoting/wire/NetworkMonitor.h"
#include "engine/Clock.h"

namespace Remoting {

constexpr qint64 windowMicros = 1'000'000;

void PackageRecorder::Set(qint64 size) {
  if (WindowsPassed() > 0 || totalBytes == 0) {
    previousBytes = SecondBytes();
    // A window with bytes is followed directly by the next; after a longer gap, counting starts
    // from now.
    windowBegin = previousBytes > 0 ? windowBegin + windowMicros : Clock::Micros();
    windowBytes = 0;
  }
  windowBytes += size;
  totalBytes += size;
}

qint64 PackageRecorder::SecondBytes() const {
  const qint64 passed = WindowsPassed();
  return passed == 0 ? previousBytes : passed == 1 ? windowBytes : 0;
}

qint64 PackageRecorder::WindowsPassed() const { return (Clock::Micros() - windowBegin) / windowMicros; }

}  // namespace Remoting
