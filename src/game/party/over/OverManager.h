#pragma once
#include <QList>
#include <bitset>
#include "game/framework/records/RoundData.h"

// The board of the party game Over: it is told all turns in the order thrown, and says where they leave the players.
// A turn must beat the target, and then raises it; else it costs a ball. A round begins with the total of the turn before.
struct OverManager {
  static constexpr int rounds = 7;
  static constexpr int balls = 7;

  struct Player {
    int total = 0;  // of this round
    int ballsLeft = balls;
    std::bitset<rounds> marks;  // the rounds in which he beat the target
    bool hadPass = false;
  };

  static int PointsOf(const KeyMap& dart) { return dart.isBull() ? dart.number : dart.Points(); }  // either bull is 25
  static int TotalOf(const RoundData& turn);

  explicit OverManager(int playerCount) : players(playerCount) {}
  void AddTurn(const RoundData& turn, int player, int round);

  QList<Player> players;
  int TargetScore = 20;
  int PassWiner = -1;  // he may throw his last turn again in this round

private:
  void BeginRound();
};
