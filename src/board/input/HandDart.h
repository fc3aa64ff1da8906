#pragma once
#include <QString>

// A dart that is entered on the screen. It goes straight to whoever takes darts: a finger doesn't bounce as a sensor does,
// so the router's filter would only lose quick entries.
struct HandDart {
  static constexpr int bull = 25;
  static QString PrefixOf(int multiplier);  // "", "D", "T"

  void Send() const;  // nothing if the board has no such field

  int number = 0;  // 0 is a miss
  int multiplier = 1;
};
