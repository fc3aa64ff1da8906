#pragma once
#include "game/party/SportGame.h"
#include "game/party/soccer_pk/Penalty.h"

// A penalty shoot-out of two sides. A turn's first dart stops the wheel, which gives a range; it is a goal if the other two
// add up to a sum inside it.
//
// A turn:   KickOff -> Swing -> (first dart) ComeToRest -> (the other darts, a film) -> Shoot -> prompt or result
class GamePartySoccerPk : public SportGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePartySoccerPk, bool, isKickOff);
  STATE(GamePartySoccerPk, double, angle);      // of the wheel's arrow
  STATE(GamePartySoccerPk, QList<int>, range);  // both ends, once the wheel rests; else empty
  STATE(GamePartySoccerPk, int, sum);
  STATE(GamePartySoccerPk, int, path);  // a Penalty::Path
  STATE(GamePartySoccerPk, bool, scores);
  STATE(GamePartySoccerPk, double, shot);  // from 0 to 1: run-up, flight, and the ball settles
  STATE(GamePartySoccerPk, bool, isTaken);
  STATE(GamePartySoccerPk, QVariantList, goals);   // for each side its penalties so far: true for a goal
  STATE(GamePartySoccerPk, QVariantList, result);  // SoccerResult.qml names the members of its two sides

public:
  GamePartySoccerPk();

  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int index) const override;
  bool AcceptsKey(Key key) const override;
  bool IsTurnOver() const override { return Penalty::IsDecided(CurrentRound()); }
  bool IsDecided() const override;
  void DoNextPlayer() override;
  void OnNextPlayer(int newIndex) override;

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void AfterShows() override { StartSteps("Shoot", Shoot()); }
  void StopShows() override;
  bool IsEndEarly() const override;
  void OnRanking() override;
  void FillResults(GameRecord& record) const override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;
  void RefreshScreen() override;
  int ShownScore(int side) const override { return int(ShownGoals(side).count(true)); }

private:
  Steps KickOff();
  Steps Swing();
  Steps ComeToRest(double from, double to);
  double WayOfWheel() const;
  void StopWheel(HitData& hit);

  Steps Shoot();
  bool CheckIsOver() const;
  QList<bool> ShownGoals(int side) const;
  QVariantMap ResultOf(int side) const;

  double swingStart = 0;  // in the time played
};
