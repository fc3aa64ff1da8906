#pragma once
#include <QList>
#include "players/GameSettings.h"

// All that the Dadu Dod reads of a local game by itself.
struct ShownGame {
  struct Player {
    qint64 uid = 0;
    int side = 0;  // partners share one
    int startScore = 0;
    int score = 0;
    PlayerGameSetting setting;
  };

  // Read apart and seldom: they walk all darts of the game.
  struct Averages {
    int darts = 0;  // valid ones
    double ppd = 0;
    double mpr = 0;
    double bpr = 0;
  };

  static ShownGame Read();  // from the game manager
  static Averages ReadThrowersAverages();

  Player Thrower() const { return players.value(thrower); }
  int ThrowerNumber() const { return thrower + 1; }

  QList<Player> players;  // in throwing order
  int thrower = 0;
};
