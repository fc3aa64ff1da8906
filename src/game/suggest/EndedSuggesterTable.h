#pragma once
#include <QString>
#include <span>
#include "board/input/Location.h"
#include "players/GameSettings.h"
#include "shell/PartyTypes.h"

// The checkout charts: the darts that finish a score under each out rule.
class EndedSuggesterTable {
public:
  struct Dart {
    int Group = 0;  // 1 to 20, or 25 for the bull
    int Muit = 0;   // 1 single, 2 double, 3 triple

    int Value() const { return Group * Muit; }
    QString Name() const;  // as players write it: "T20", "D16", "19", "25", "D25"
    bool operator==(const Dart&) const = default;
  };

  // The darts, in throwing order, that finish `score` with what is left of the turn; none when there is no way.
  // The charts count the single bull as 25: where it is worth 50, no entry that needs it is given.
  static std::span<const Dart> Find(int score, RoundCondition outRule, int throwDarts, BULL bull = BULL::TYPE2550);

  // The party engine's way: under open out it takes exactly the darts that are left.
  static std::span<const Dart> Find(int score, ROUND_OUT_TYPE outType, int throwDarts, BULL bull);
};
