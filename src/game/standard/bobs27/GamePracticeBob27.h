#pragma once
#include "game/standard/practice/PracticeGame.h"

// From 27 points, round by round at double 1 to double 20, then the bull. Each hit adds what the target is worth, and the
// third miss of a turn takes that off. Whoever gets down to 0 ends the game.
class GamePracticeBob27 : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePracticeBob27, QString, number);       // "7", "BULL"
  STATE(GamePracticeBob27, QList<int>, hitHoles);  // of this turn, each one of six places on the paper
  STATE(GamePracticeBob27, QList<int>, missHoles);
  STATE(GamePracticeBob27, bool, isPaperOut);

public:
  GamePracticeBob27();
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  int StartScore(int handicap) const override;
  void Judge(HitData& dart) override;
  bool EndsGame() const override { return CurrentRecord().CurScore <= 0 || IsLastDart(); }
  void FillResults(GameRecord& record) const override;
  bool IsBetter(const GameRecord& a, const GameRecord& b) const override;
  void PlayHitSound(const HitData& dart) const override;
  void OnNextPlayerFinished() override;
  void RefreshScreen() override;

private:
  int Target() const { return drawn.value(RoundIndex(), RoundIndex() < 20 ? RoundIndex() + 1 : bull); }
  void SlidePaper();

  QList<int> drawn;  // in a drinking series: the number of each round
  QList<int> holeOrder = {0, 1, 2, 3, 4, 5};
};
