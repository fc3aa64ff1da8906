/*
 * Judges each key by its gap to the one before; a miss is held until the next other key, which
 * releases it and passes unmeasured.
 */
#include "board/input/KeyTimeFilter.h"

KeyTimeFilter::Verdict KeyTimeFilter::Judge(bool isMissKey, qint64 nowMicros) {
  const double gapMs = preDoHitTime ? (nowMicros - *preDoHitTime) / 1000.0 : qInf();
  preDoHitTime = nowMicros;
  if (isMissKey) {
    isMissHeld = !hasSeenOtherKey || gapMs >= timeout_ms_key_miss;
    return isMissHeld ? Verdict::HoldBack : Verdict::Drop;
  }

  hasSeenOtherKey = true;
  if (ReleaseMiss()) return Verdict::Pass;
  // Gaps of dropped keys add up: with a limit of 300 ms and a sum of 0, the second of two gaps of
  // 200 passes.
  preDoHitTimeSumMS += gapMs;
  if (preDoHitTimeSumMS <= timeout_ms_key_key) return Verdict::Drop;
  preDoHitTimeSumMS = 0;
  return Verdict::Pass;
}
