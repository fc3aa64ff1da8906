#pragma once
#include "engine/Script.h"

class GameHistory;
class GamePlayer;

// Plays a game again from its result, dart by dart. A result names no rules, so the default ones hold.
class GameHistoryMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameHistoryMGR);

public:
  static bool isRePlay();  // the game's players are those of a replay: nothing of it is stored or sent

  void Replay(const QString& jsonGameOver);

private:
  void Seat(const GameHistory& history);
  Steps PlayDarts(GameHistory history);

  std::vector<std::shared_ptr<GamePlayer>> orderPlayers;
};
