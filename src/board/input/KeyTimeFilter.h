#pragma once
#include <QtGlobal>
#include <optional>

// One dart can shake several sensors, and pressing a key shakes the miss sensor: this sorts out what follows too closely.
class KeyTimeFilter {
public:
  enum class Verdict { Pass, Drop, HoldBack };

  Verdict Judge(bool isMissKey, qint64 nowMicros);

  // Answers whether a miss was still held back.
  bool ReleaseMiss() { return std::exchange(isMissHeld, false); }

  int timeout_ms_key_key = 300;
  int timeout_ms_key_miss = 800;
  int timeout_ms_miss_ok = 500;

private:
  std::optional<qint64> preDoHitTime;
  double preDoHitTimeSumMS = 0;
  bool isMissHeld = false;
  bool hasSeenOtherKey = false;
};
