#pragma once
#include <QVariantMap>
#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"

// What the choice of games offers beside those of GameTable. LastChoice remembers positions: of the tab, of the game within its
// family, and of the line-up.
namespace GameChoices {

// The Match tab has these in place of games: the saved matches by their legs, and one to put together.
constexpr int matchLegs[] = {3, 5, 7, 0};

struct LineUp {
  int players;
  bool isTeams = false;
};
constexpr LineUp lineUps[] = {{1}, {2}, {3}, {4}, {4, true}};

// Where the games of a tab differ only in their length, that is all that their chips say.
inline QVariantMap Shown(const GameRow& game, int index) {
  const int length = game.special.lengthText;
  return {{"index", index}, {"name", length ? LocalizationHelper::Text(length) : game.Name()}, {"objectName", game.ObjectName()}};
}

}  // namespace GameChoices
