#pragma once
#include "game/standard/practice/PracticeGame.h"

// All aim at one number, which goes up with each round to 20. Its single, double and triple in one turn win at once.
class Game_Shanghai : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(Game_Shanghai, int, paperMarks);  // the single, then the double, then the triple: 3 is a Shanghai

public:
  Game_Shanghai();

protected:
  void SetUp() override;
  void Judge(HitData& dart) override;
  bool EndsGame() const override { return IsShanghai() || IsLastDart(); }
  void FillResults(GameRecord& record) const override;
  bool IsBetter(const GameRecord& a, const GameRecord& b) const override;
  QString DartWords(const HitData& dart) const override { return dart.isMark ? dart.LongText() : HitData::Missed(); }
  QString RoundHead(int round) const override { return QString::number(firstTarget + round); }
  void Hit_UpdateUI(int hitIndex, HitData& hit) override;
  void Hit_PlayAnimation(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void RefreshScreen() override;

private:
  int Target() const { return firstTarget + RoundIndex(); }
  QList<int> RingsMissing() const;  // the multipliers that this turn has not hit the target with, the lowest first
  bool IsShanghai() const { return RingsMissing().isEmpty(); }

  int firstTarget = 1;
};
