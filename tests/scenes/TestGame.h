#pragma once
#include "game/framework/GameBase.h"

// A small game for what 01 can't show of the framework. Points add up; past the goal is a bust, the goal itself wins.
// A double 1 puts the next player out, a double 2 the thrower. With `draws` it ends by comparing two sides.
class TestGame : public GameBase {
  Q_OBJECT
  QML_ELEMENT

public:
  struct Rules {
    int goal = 1000;
    int dartsPerTurn = 3;
    int rounds = 0;
    bool draws = false;
    double secondsPerTurn = 0;
    double leadIn = 0;        // seconds for which darts are held at the start of a turn
    bool hasOwnLook = false;  // words, film, times and ranking
  };
  static Rules rules;

  QString GetGameRules() const override { return rules.hasOwnLook ? QString() : GameBase::GetGameRules(); }

  using GameBase::HoldDarts;
  using GameBase::PauseTimeOutForNextPlayer;
  using GameBase::ResumeTimeOutForNextPlayer;
  QStringList clockCalls;
  QStringList parallelCalls;

protected:
  void SetUp() override;
  void OnNextPlayerFinished() override;
  void OnRanking() override;
  QString DartWords(const HitData& dart) const override;
  std::optional<QString> LineUnderName(int side) const override;
  QString RoundHead(int round) const override;
  QString RoundWords(const RoundData& darts, int side, int round) const override;
  void Hit_Calculate(int hitIndex, HitData& hit) override;
  void Hit_Calculate_ForParallel(qint64 uid, int hitIndex, double passSeconds, HitData& hit) override;
  void Hit_PlayAnimation_ForParallel(qint64, int, double, HitData&) override { parallelCalls << "animation"; }
  void Hit_PlayEffect_ForParallel(qint64, int, double, HitData&) override { parallelCalls << "effect"; }
  void Hit_PlaySound_ForParallel(qint64, int, double, HitData&) override { parallelCalls << "sound"; }
  void Hit_UpdateUI_ForParallel(qint64, int, double, HitData&) override { parallelCalls << "screen"; }
  void OnCountDownForNextPlayer(double remainSeconds) override { clockCalls << QString::number(qRound(remainSeconds)); }
  void OnTimeoutForNextPlayer() override { clockCalls << "over"; }

private:
  Steps LeadIn();
};
