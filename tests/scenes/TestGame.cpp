#include "scenes/TestGame.h"

TestGame::Rules TestGame::rules;

void TestGame::SetUp() {
  MaxHit = rules.dartsPerTurn;
  CustomMaxRounds = rules.rounds;
  TimeOutSecondsForNextPlayer = rules.secondsPerTurn;
}

void TestGame::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  GameMGR& manager = Manager();
  GameRecord& record = CurrentRecord();
  hit.score = GetScore(hit.Row());
  hit.isMark = hit.score > 0;
  hit.isOver = record.TotalScore() > rules.goal;
  if (hit.isOver) hit.score = 0;
  record.CurScore = record.TotalScore();
  hit.isGameFinish = !hit.isBack && record.CurScore == rules.goal;
  if (hit.Row().name == "D1")
    manager.getOrderPlayer((manager.curOrderPlayerIndex + 1) % manager.GetGamePlayerCount())->State = GamePlayer::STATE::OUT;
  if (hit.Row().name == "D2") CurrentPlayer().State = GamePlayer::STATE::OUT;
  if (rules.draws) CheckIsDraw(hit);
}

void TestGame::Hit_Calculate_ForParallel(qint64 uid, int hitIndex, double passSeconds, HitData& hit) {
  GameRecord& record = *Manager().RecordOf(Manager().getPlayerIndexByUid(uid));
  hit.score = GetScore(hit.Row());
  record.CurScore = record.TotalScore();
  parallelCalls << QString("dart %1 at %2").arg(hitIndex).arg(passSeconds);
}
