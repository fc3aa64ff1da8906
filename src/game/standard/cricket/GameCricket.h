/*
 * Supplies what GameCricketBase asks of each kind: the opening tally, which has to come out the
 * same at every call, as recounts start from it, and the verdict on a dart.
 */
#pragma once
#include "game/standard/cricket/GameCricketBase.h"

// Standard, cut-throat, no-score, random and hidden Cricket.
class GameCricket : public GameCricketBase {
  Q_OBJECT
  QML_ELEMENT

public:
  GameCricket();

  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override;

protected:
  void SetUp() override;
  bool IsEndEarly() const override;
  void OnRanking() override;
  void RefreshScreen() override;
  RobotView LookAsRobot() const override;

  CricketTally Opening() const override;
  void Judge(HitData& dart) override;

private:
  QList<int> ClosedInEachRound(int side) const;
};
