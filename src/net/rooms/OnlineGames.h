#pragma once
#include <QString>
#include <span>
#include "players/GameSettings.h"
#include "shell/GameTypes.h"

// The five games that an edition plays online.
struct OnlineGame {
  static std::span<const OnlineGame> Offered();
  // By the server's "select" and out rule; none for a game that isn't offered. An out rule that isn't, is open.
  static const OnlineGame* Find(int select, int out);
  // Of the server's "bull"; empty for a game without a bull rule, or a number that isn't one. The game may be none.
  static QString BullWords(const OnlineGame* game, int bull);

  QString Name() const;  // "501"
  QString Rule() const;  // "Double Out", or empty
  QString Words() const;

  GAME_TYPE type;
  RoundCondition out = RoundCondition::OPEN;
};
