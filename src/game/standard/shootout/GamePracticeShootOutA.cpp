/*
 * Plays a count-down in which each dart has a time limit. OnNextPlayer starts the clock for the
 * first dart; Hit_Calculate stops it, lets the base class handle the dart, and starts it again if
 * the turn goes on. A clock that runs out hands the manager a miss.
 */
#include "game/standard/shootout/GamePracticeShootOutA.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"

namespace {

constexpr int initScore = 20;
constexpr int roundCount = 8;
constexpr int numbers = 20;
constexpr int numbersInArea = 4;
constexpr double secondsForFirstDart = 15;
constexpr double secondsForNextDart = 12;

}  // namespace

GamePracticeShootOutA::GamePracticeShootOutA() {
  CustomMaxRounds = roundCount;
  isShowMPR = true;
}

int GamePracticeShootOutA::StartScore(int handicap) const { return initScore - handicap; }

void GamePracticeShootOutA::Judge(HitData& dart) {
  const int points = GetScore(dart.Row());
  // With 5 left, a 20 would lead to -15: it is a miss without points, and the 5 stays. A 5 leads
  // to 0 and counts.
  if (ScoreOf(CurrentRecord()) - points < finishedScore)
    dart.isMiss = dart.isPass = true;
  else
    dart.score = points;
}

bool GamePracticeShootOutA::IsBetter(const GameRecord& a, const GameRecord& b) const {
  // The lower score leads here; equal scores are left to the base class.
  return a.CurScore != b.CurScore ? a.CurScore < b.CurScore : PracticeGame::IsBetter(a, b);
}

// ---- The clock.

void GamePracticeShootOutA::OnNextPlayer(int newIndex) {
  PracticeGame::OnNextPlayer(newIndex);
  SetStartTime(secondsForFirstDart);
}

// Who takes back a second or third dart is mending a slip: the clock waits for his next.
void GamePracticeShootOutA::Hit_Calculate(int hitIndex, HitData& hit) {
  SetStopTime();
  PracticeGame::Hit_Calculate(hitIndex, hit);
  // The index starts at 0, so no clock follows the turn's last dart; the next one starts with
  // OnNextPlayer.
  if (hitIndex < MaxHit - 1 && !IsTurnOver()) SetStartTime(secondsForNextDart);
}

void GamePracticeShootOutA::SetStartTime(double seconds) {
  SetStopTime();
  StartSteps("TimerGame", TimerGame(seconds));
  Specify_a_score_area();
}

Steps GamePracticeShootOutA::TimerGame(double seconds) {
  co_await PlaySeconds(seconds);
  Manager().DoHit(KeyCode::miss);
}

void GamePracticeShootOutA::Specify_a_score_area() {
  int first = Random::Between(1, numbers, "area");
  if (first == area.value().value(0)) first = Random::Between(1, numbers, "area");
  QList<int> lit;
  // The row wraps past 20: a first number of 19 lights 19, 20, 1 and 2.
  for (int step = 0; step < numbersInArea; ++step) lit << (first - 1 + step) % numbers + 1;
  area = lit << bull;
}
