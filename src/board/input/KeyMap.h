#pragma once
#include <QString>
#include "board/input/Location.h"

// A ring of the board. Of the bull, IN is the double and OUT the single.
enum class IArea { IN, OUT, DOUBLE, TRIPLE };

// One segment or key of the board: a row of KeyMapMGR's table.
struct KeyMap {
  enum class Kind { Segment, Miss, Back, OK, Stuck, Coin };

  QString value;      // "1" to "20", "25", "miss", "back", "ok", "stuck", "coin"
  QString area;       // "I", "O", "D", "T"; a key that is no segment repeats its value
  QString key;        // its key code, "54ff"
  QString keyGB;      // the second form of it, "50e0"
  QString heronCode;  // the key-pad's two letters
  QString padCode;    // its one decimal code, which only party games take
  QString name;       // "T20", "S5" (either single), "SB", "DB", "MISS", "BACK", "OK"
  Kind kind = Kind::Segment;
  LOCATION location = LOCATION::UNKNOW;
  int number = 0;      // 1 to 20 or 25; 0 for what is no segment
  int multiplier = 0;  // 1 to 3; 0 for what is no segment
  IArea ring = IArea::IN;

  int Points() const { return number * multiplier; }
  // As Board names it: "T20", "25", "BULL", and "5" for either single. A key has its own name.
  QString Field() const { return isDoubleBull() ? QStringLiteral("BULL") : isSingle() ? value : name; }

  bool isSegment() const { return kind == Kind::Segment; }
  bool isMiss() const { return kind == Kind::Miss; }
  bool isBack() const { return kind == Kind::Back; }
  bool isOK() const { return kind == Kind::OK; }
  bool isStuck() const { return kind == Kind::Stuck; }
  bool isSingle() const { return multiplier == 1; }
  bool isDouble() const { return multiplier == 2; }
  bool isTriple() const { return multiplier == 3; }
  bool isBull() const { return number == 25; }
  bool isSingleBull() const { return isBull() && isSingle(); }
  bool isDoubleBull() const { return isBull() && isDouble(); }

  QString ToString() const { return QStringLiteral("Key(%1),Area(%2),Value(%3)").arg(key, area, value); }
};
