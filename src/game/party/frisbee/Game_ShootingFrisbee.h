#pragma once
#include "game/party/SportGame.h"

// Each dart is a shot at a frisbee: it hits if it lands in one of the lit numbers while that is in the air. Leaders who are
// level after the last round throw on alone. A dart's `isMark` says that it hit; all else is worked out from that.
class Game_ShootingFrisbee : public SportGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(Game_ShootingFrisbee, QList<int>, targets);  // of the frisbee that flies, the bull last
  STATE(Game_ShootingFrisbee, double, flight);       // from 0 to 1; -1 while there is none
  STATE(Game_ShootingFrisbee, bool, isShotDown);
  STATE(Game_ShootingFrisbee, QString, verdict);  // "SINGLE", "DOUBLE", "TRIPLE" or "MISS", for a while after a dart

public:
  Game_ShootingFrisbee();

  RecordPtr MakeGameRecord(int index) const override;
  void OnNextPlayer(int newIndex) override;
  void OnBackToPrePlayer() override;

signals:
  void gunFired();

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  void TakeBack(const HitData& dart) override;
  Steps PassDartsLeft() override;
  void OnRanking() override;
  void FillResults(GameRecord& record) const override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;
  void RefreshScreen() override;
  bool Counts(const HitData& dart) const override { return dart.isMark; }

private:
  bool EndsLastRound() const;
  void CheckEndGame(HitData& hit);

  void LaunchAfter(double seconds, bool countsIn = false);  // it replaces a launch that is pending
  Steps Launch(double seconds, bool countsIn);
  Steps Fly();
  Steps Burst();
  Steps ShowVerdict(bool isHit, QString word);
  void Light(const QList<int>& numbers);
  void Land();
  void ClearSky();

  QList<bool> replayedHits;  // of the turn that a step back opens again
};
