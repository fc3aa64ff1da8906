#pragma once
#include "game/standard/cricket/CricketTally.h"
#include "game/standard/cricket/GameWithMarks.h"

// What Cricket and Scram share. Marks and points are never kept running: every key and every turn counts them anew from the
// darts that stand, so an undo has nothing to repair.
class GameCricketBase : public GameWithMarks {
  Q_OBJECT
  QML_ANONYMOUS

public:
  GameCricketBase();

  RecordPtr MakeGameRecord(int index) const override;
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void FillResults(GameRecord& record) const override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.isMark || dart.CricketMarkCount > 0; }
  RobotView LookAsRobot() const override;

  virtual CricketTally Opening() const = 0;  // before the first dart
  virtual void BeforeCounting(int /*round*/) {}
  virtual void Judge(HitData& dart) = 0;  // it is in the tally: whether it ends the game

  bool HasSealed(const HitData& dart) const;

  CricketTally::Targets targetCricketNumbers = CricketTally::usualTargets;
  CricketTally tally;

private:
  void Recount();
  void Count(int side, const HitData& dart);
  void StoreScores() const;
};
