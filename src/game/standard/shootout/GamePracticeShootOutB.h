#pragma once
#include "game/standard/practice/PracticeGame.h"

// Each side has 21 blocks, the numbers and the bull, and eight rounds. A dart that brings one down scores its points times
// the multiplier, which then grows by one. Blocks and multiplier follow from the side's darts.
class GamePracticeShootOutB : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePracticeShootOutB, QList<int>, standing);  // the thrower's blocks; 25 is the bull
  STATE(GamePracticeShootOutB, int, multiplier);
  STATE(GamePracticeShootOutB, int, dartsLeft);
  STATE(GamePracticeShootOutB, int, blocksLeft);
  STATE(GamePracticeShootOutB, QList<int>, balls);  // the multiplier of each dart of the turn; 0 for one that felled nothing
  STATE(GamePracticeShootOutB, QString, award);     // what the last dart brought, for two seconds
  STATE(GamePracticeShootOutB, int, felled);        // and its block; 0: none

public:
  GamePracticeShootOutB();
  HitPtr MakeHitData() const override;

protected:
  void Judge(HitData& dart) override;
  void FillResults(GameRecord& record) const override;
  QString DartWords(const HitData& dart) const override;
  void PlayHitSound(const HitData& dart) const override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  void StopShows() override;
  void RefreshScreen() override;

private:
  struct Blocks;
  static Blocks BlocksOf(const GameRecord& record, const HitData* before = nullptr);
  void HideAward();
};
