#pragma once
#include <optional>
#include "game/framework/records/GameRecord.h"

// What the wheel has decided: where the ball will go, and the sums that score.
struct Penalty {
  enum Path { Left = -1, Middle, Right };

  // The angle counts from 0 at the wheel's right end to 180 at its left; the range is drawn.
  static Penalty At(double angle);

  // A round is a penalty. All of these are worked out from its valid darts.
  static const Penalty* Of(const RoundData& round);  // none before the first dart
  static int Sum(const RoundData& round);            // of the darts after the first
  static bool IsInRange(const RoundData& round);
  static bool IsDecided(const RoundData& round);       // its darts are in
  static bool IsTaken(const RoundData& round);         // and its shot has been shown
  static QList<bool> AllOf(const GameRecord& record);  // the decided ones: true for a goal

  Path path;
  int least;
  int most;
};

struct PenaltyDart : HitData {
  void BecomeMiss() override {
    HitData::BecomeMiss();
    isShot = false;
  }

  std::optional<Penalty> penalty;  // of a turn's first dart; a bounce-out keeps it
  bool isShot = false;             // of its last
};
