#pragma once
#include "game/standard/cricket/CricketTally.h"

// Keeps the Dadu Dod in step with a tally, and sends only what has changed. Each player has a display there: partners both
// show their team's marks and score.
class CricketBoxFeed {
public:
  void Start(const CricketTally& tally);  // once the start layout is up
  void SendChanges(const CricketTally& tally);
  void SendTargets(const CricketTally& tally);  // all seven: the average takes their row at times
  void StartScramHalf(int scoringSide);

private:
  std::array<CricketTally::Targets, CricketTally::maxSides> marksBackup = {};
  std::array<int, CricketTally::maxSides> scoresBackup = {};
  CricketTally::Targets targetNumbersBackup = {};
};
