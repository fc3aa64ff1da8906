#pragma once
#include "game/standard/cricket/GameWithMarks.h"

// Eight rounds, and the highest total wins. Every dart counts, or only those on the round's Cricket number, or only bulls.
class GameCountUp : public GameWithMarks {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, initScore) = 0;
  FIELD(int, finishedScore) = 1'000'000;  // who reaches it exactly ends the game; a dart that would pass it is void

public:
  GameCountUp();

  QString GetGameTitleName() const override;
  QString GetGameRules() const override;
  RecordPtr MakeGameRecord(int index) const override;

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  int GetScore(const KeyMap& key) const override;
  void FillResults(GameRecord& record) const override;
  void RefreshScreen() override;
  RobotView LookAsRobot() const override;
  bool Counts(const HitData& dart) const override { return dart.score > 0; }

private:
  bool IsCricketKind() const;
  bool IsStandardKind() const;
  QList<int> Targets() const;  // the numbers that count in this round of the Cricket or the bull kind
  RoundCondition InRule() const;

  int PointsOf(HitData& dart) const;
  void Score(HitData& dart) const;
  void ShowTargets();
};
