/*
 * Answers the framework's hooks from one static set of rules. SetUp copies turn length, rounds and
 * time limit out of the rules, so those must be set before it runs, while goal, draws and lead-in
 * are read at each use. An ordinary hit is scored, checked against the goal and then tested for
 * the doubles that put a player out.
 */
#include "scenes/TestGame.h"
#include "ui/Texts.h"

TestGame::Rules TestGame::rules;

void TestGame::SetUp() {
  MaxHit = rules.dartsPerTurn;
  CustomMaxRounds = rules.rounds;
  TimeOutSecondsForNextPlayer = rules.secondsPerTurn;
  if (!rules.hasOwnLook) return;
  backgroundVideo = "test.mp4";
  rankingView = "Checks/TestRanking";
  delaySecond_ShowRemoveDarts = 6;
  delaySecondsToShowWiner = 2;
  winnerPanelSeconds = 5;
  customAwards = {{{"MISS", 0, "2"}}, {{"RUNS", Texts::hits, "3"}}};
}

void TestGame::OnNextPlayerFinished() {
  GameBase::OnNextPlayerFinished();
  if (rules.leadIn > 0) StartSteps("LeadIn", LeadIn());
}

Steps TestGame::LeadIn() {
  HoldDarts(true);
  co_await PlaySeconds(rules.leadIn);
  HoldDarts(false);
}

void TestGame::OnRanking() {
  if (rules.hasOwnLook) {
    RecordOfSide(0).mark = "Shanghai";
    RecordOfSide(0).details["innings"] = 9;
  }
  GameBase::OnRanking();
}

QString TestGame::DartWords(const HitData& dart) const {
  return rules.hasOwnLook ? '+' + QString::number(dart.score) : GameBase::DartWords(dart);
}

std::optional<QString> TestGame::LineUnderName(int side) const {
  if (!rules.hasOwnLook) return {};
  return QString("%1 to go").arg(rules.goal - RecordOfSide(side).CurScore);
}

QString TestGame::RoundHead(int round) const { return rules.hasOwnLook && round == 0 ? "BULL" : ""; }

QString TestGame::RoundWords(const RoundData& darts, int, int) const {
  return rules.hasOwnLook && darts.GetRoundScore() == 3 ? "+1 −2" : "";
}

void TestGame::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  GameMGR& manager = Manager();
  GameRecord& record = CurrentRecord();
  hit.score = GetScore(hit.Row());
  hit.isMark = hit.score > 0;
  hit.isOver = record.TotalScore() > rules.goal;
  // Only this dart is voided: at a goal of 1000, 990 and a 20 make 1010, so the dart scores 0 and
  // the total is 990 again. isMark was set earlier and stays true.
  if (hit.isOver) hit.score = 0;
  record.CurScore = record.TotalScore();
  hit.isGameFinish = !hit.isBack && record.CurScore == rules.goal;
  // The remainder wraps round, so after the last player in order comes the first.
  if (hit.Row().name == "D1")
    manager.getOrderPlayer((manager.curOrderPlayerIndex() + 1) % manager.GetGamePlayerCount())->State = GamePlayer::STATE::OUT;
  if (hit.Row().name == "D2") CurrentPlayer().State = GamePlayer::STATE::OUT;
  if (rules.draws) CheckIsDraw(&hit);
}

void TestGame::Hit_Calculate_ForParallel(qint64 uid, int hitIndex, double passSeconds, HitData& hit) {
  // The player is found by uid, not taken as the current one, and no bust or finish is worked out
  // here.
  GameRecord& record = *Manager().RecordOf(Manager().getPlayerIndexByUid(uid));
  hit.score = GetScore(hit.Row());
  record.CurScore = record.TotalScore();
  parallelCalls << QString("dart %1 at %2").arg(hitIndex).arg(passSeconds);
}
