#pragma once
#include "game/standard/practice/PracticeGame.h"

// Nine rounds, each with a target. Darts on it add their points; a turn without one halves the score.
class Game_Halfit : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(Game_Halfit, bool, isHalved);    // by this turn
  STATE(Game_Halfit, int, scoreBefore);  // this turn
  STATE(Game_Halfit, int, cutStage);     // of HalfItCut.qml

public:
  Game_Halfit();

protected:
  void SetUp() override;
  int StartScore(int handicap) const override;
  void Judge(HitData& dart) override;
  int ScoreOf(const GameRecord& record) const override { return ScoreAfter(record, record.GetRoundCount()); }
  void FillResults(GameRecord& record) const override;
  QString RoundHead(int round) const override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;
  Steps WaitForShows() override;
  void StopShows() override;
  void RefreshScreen() override;

private:
  struct Target;
  const Target& TargetOf(int round) const;
  static int ScoreAfter(const GameRecord& record, int roundCount);

  QList<int> drawn;  // in a drinking series: for each round, whose target it has
};
