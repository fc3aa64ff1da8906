#pragma once
#include "game/party/SportGame.h"
#include "game/party/basketball/BasketballRules.h"

// The five basketball games: one turn each, against the clock or with a number of balls. A bull is a basket.
class GameBasketball : public SportGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(GameBasketball, QString, modeName);
  STATE(GameBasketball, QString, length);       // "60 s", "10 balls"
  STATE(GameBasketball, int, seconds);          // left; in the target game: used
  STATE(GameBasketball, double, remaining);     // the share of the time; in the target game: of the balls
  STATE(GameBasketball, int, basketValue);      // of the next ball
  STATE(GameBasketball, QString, ballsLeft);    // the target game's "7/10"; else empty
  STATE(GameBasketball, int, rackNumber);       // from 1; 0 in a game without racks
  STATE(GameBasketball, QList<int>, rack);      // what each of its balls is worth; 0 once it is shot
  STATE(GameBasketball, QList<int>, standing);  // the sides, the leader first
  STATE(GameBasketball, QString, bestName);     // empty: there is no best score yet
  STATE(GameBasketball, int, bestScore);
  STATE(GameBasketball, bool, isLeadIn);

public:
  GameBasketball();

  QString GetGameTitleName() const override { return {}; }  // they belong to no family
  HitPtr MakeHitData() const override;
  RecordPtr MakeGameRecord(int index) const override;
  bool AcceptsKey(Key key) const override;
  void OnNextPlayer(int newIndex) override;
  void OnOnlineParallelPlayerFinished() override;

signals:
  void ballShot(int points, bool isMoneyBall);

protected:
  void SetUp() override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_PlayEffect(int hitIndex, HitData& hit) override;
  void Hit_Calculate_ForParallel(qint64 uid, int hitIndex, double passSeconds, HitData& hit) override;
  void Hit_UpdateUI_ForParallel(qint64, int, double, HitData&) override { RefreshScreen(); }
  void OnCountDownForNextPlayer(double) override { ShowClock(); }
  void OnTimeoutForNextPlayer() override;
  Steps PassDartsLeft() override;
  Steps WaitForShows() override;
  void AfterShows() override { FinishTurn(); }
  void OnRanking() override;
  void RefreshScreen() override;
  std::optional<QString> LineUnderName(int side) const override;

private:
  bool IsForTime() const { return rules.mode == BasketballRules::Target; }
  Steps LeadIn();
  Steps AwaitBall();
  void NoteBall();
  void FinishTurn();
  void DoWaitParallelPlayerFinished();
  bool IsBetter(const GameRecord& a, const GameRecord& b) const;
  QList<int> Ranked() const;  // indices of the throwing order

  QString BallsLeftOf(const RoundData& turn) const;
  void ShowClock();
  void ShowRack();
  void ShowStanding();

  BasketballRules rules;
};
