#include "game/party/over/OverManager.h"

constexpr int dartsPerTurn = 3;

int OverManager::TotalOf(const RoundData& turn) {
  int total = 0;
  for (const HitPtr& dart : turn.VaildHitDatas) total += PointsOf(dart->Row());
  return total;
}

void OverManager::AddTurn(const RoundData& turn, int index, int round) {
  if (index == 0 && round > 0) BeginRound();
  Player& player = players[index];
  player.total = TotalOf(turn);
  if (turn.VaildHitCount() < dartsPerTurn) return;
  player.marks[round] = player.total > TargetScore;
  player.ballsLeft -= !player.marks[round];
  TargetScore = std::max(TargetScore, player.total);
}

// The best of a round earns the pass if he has reached the target, but only once in a game.
void OverManager::BeginRound() {
  const auto best = std::ranges::max_element(players, {}, &Player::total);
  PassWiner = best->total >= TargetScore && !std::exchange(best->hadPass, true) ? int(best - players.begin()) : -1;
  TargetScore = players.last().total;
  for (Player& player : players) player.total = 0;
}
