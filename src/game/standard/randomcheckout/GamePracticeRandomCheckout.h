#pragma once
#include "game/standard/practice/PracticeGame.h"

// Each round draws a target, which all try to score exactly within their turn. A score is the number of such checkouts.
class GamePracticeRandomCheckout : public PracticeGame {
  Q_OBJECT
  QML_ELEMENT
  STATE(GamePracticeRandomCheckout, int, rest);  // of the target; 0 is a checkout, and below it a bust
  STATE(GamePracticeRandomCheckout, bool, isBustShown);

public:
  GamePracticeRandomCheckout();

  bool AcceptsKey(Key key) const override;
  bool IsTurnOver() const override { return PracticeGame::IsTurnOver() || Rest() == 0; }
  void OnNextRound(int newIndex) override;

signals:
  void targetDrawn();

protected:
  void SetUp() override;
  int StartScore(int handicap) const override { return -handicap; }
  int GetScore(const KeyMap& key) const override;
  void Judge(HitData& dart) override;
  int ScoreOf(const GameRecord& record) const override { return record.InitScore + int(CheckoutsOf(record).size()); }
  bool EndsGame() const override { return IsLastTurn() && IsTurnOver(); }
  void FillResults(GameRecord& record) const override;

  QStringList RoundEntries(const RoundData& darts, int round) const override;
  QString DartWords(const HitData& dart) const override { return WithBullPoints(dart, GetScore(dart.Row())); }
  bool Counts(const HitData& dart) const override { return dart.score > 0; }
  void DoStatingAni() override { emit targetDrawn(); }
  void Hit_PlaySound(int hitIndex, HitData& hit) override;
  Steps WaitForShows() override;
  void StopShows() override;
  void RefreshScreen() override;

private:
  int Rest() const;
  bool IsCheckout(const RoundData& darts, int round) const { return darts.GetRoundScore() == targets.value(round, -1); }
  QList<int> CheckoutsOf(const GameRecord& record) const;  // their targets
  void ShowAdvice();
  Steps ShowVerdict();

  int dartsOfTarget = 0;          // chosen before this game: its menu may already hold another choice for the next
  int IndexRandomDifficulty = 0;  // a drinking series begins with it, and goes on to the next with each round
  QList<int> targets;             // of the rounds so far
};
