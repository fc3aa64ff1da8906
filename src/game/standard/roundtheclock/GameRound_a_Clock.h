#pragma once
#include "game/standard/practice/PracticeGame.h"

// The numbers in the order in which they sit round the board, then the bull; or all that backwards. A score is the number
// of targets hit, and so the place of the next one.
class GameRound_a_Clock : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(GameRound_a_Clock, bool, isReverse);
  STATE(GameRound_a_Clock, QString, target);          // the thrower's: "18", "BULL"
  STATE(GameRound_a_Clock, QStringList, doneFields);  // of the targets that he has hit

public:
  GameRound_a_Clock();

protected:
  void SetUp() override;
  void Judge(HitData& dart) override;
  int ScoreOf(const GameRecord& record) const override { return HitsOf(record); }
  bool EndsGame() const override;
  void FillResults(GameRecord& record) const override;
  bool IsBetter(const GameRecord& a, const GameRecord& b) const override { return a.CurScore > b.CurScore; }
  QStringList RoundEntries(const RoundData& darts, int round) const override;
  QString RoundWords(const RoundData& darts, int /*side*/, int /*round*/) const override { return HitsIn(darts); }
  std::optional<QString> LineUnderName(int /*side*/) const override { return QString(); }
  void RefreshScreen() override;

private:
  int TargetAfter(int hits) const;
};
