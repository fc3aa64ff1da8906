#pragma once
#include <QVariantList>
#include "shell/GameTypes.h"

// A match stands in two places: local play goes by GameMGR's parameters, the party path by the series in GlobalData.
namespace MatchSeries {

using Legs = QList<GAME_TYPE>;
constexpr GAME_TYPE empty = noGame;  // a leg that is still to be given its game

void SetLegs(const Legs& legs);  // in both
void TakeNextGame();             // from the series' queue

// The party path. Each leg is a party game of its own.
Legs Playable(Legs legs);                     // on it, any Cricket is the standard one
void StartOnPartyPath(bool isAgain = false);  // the series' game; the first leg's first time by way of the players' screen
void StartPartyFinal(GAME_TYPE game);

QVariantList Shown(const Legs& legs);  // for a LegChip each: name, variant, icon, isOpen

}  // namespace MatchSeries
