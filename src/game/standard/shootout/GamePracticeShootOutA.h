#pragma once
#include "game/standard/practice/PracticeGame.h"

// A count-down from 20 against the clock: who reaches 0 exactly wins, and who waits too long has missed. The area that
// lights up for each dart is only for the eye.
class GamePracticeShootOutA : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  FIELD(int, finishedScore) = 0;
  STATE(GamePracticeShootOutA, QList<int>, area);  // four numbers in a row, and the bull

public:
  GamePracticeShootOutA();
  void OnNextPlayer(int newIndex) override;

protected:
  int StartScore(int handicap) const override;
  void Judge(HitData& dart) override;
  int ScoreOf(const GameRecord& record) const override { return record.InitScore - record.TotalScore(); }
  bool EndsGame() const override { return CurrentRecord().CurScore == finishedScore; }
  bool IsBetter(const GameRecord& a, const GameRecord& b) const override;
  bool Counts(const HitData& dart) const override { return dart.score > 0; }
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int, HitData& hit) override { PlayHitSound(hit); }

private:
  void SetStartTime(double seconds);  // also draws a new area
  void SetStopTime() { StopSteps("TimerGame"); }
  Steps TimerGame(double seconds);
  void Specify_a_score_area();
};
