#pragma once
#include "game/standard/cricket/GameCricketBase.h"

// Standard, cut-throat, no-score, random and hidden Cricket.
class GameCricket : public GameCricketBase {
  Q_OBJECT
  QML_ELEMENT

public:
  GameCricket();

  MenuEntries Check_OpenChangePlayerOrInOption_InGame() const override;
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  void OnStartGame() override;
  void Hit_UpdateUI(int hitIndex, HitData& hit) override;
  bool IsEndEarly() const override;
  void OnRanking() override;
  void RefreshScreen() override;
  RobotView LookAsRobot() const override;

  CricketTally Opening() const override;
  void Judge(HitData& dart) override;

private:
  void TellGameBox();
  QList<int> ClosedInEachRound(int side) const;
};
