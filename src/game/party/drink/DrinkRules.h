#pragma once
#include <QList>
#include <QStringList>
#include "shell/GameTypes.h"

// The tables and draws of the drinking games.
namespace Drink {

using Types = QList<GAME_TYPE>;

constexpr int gameCount = 8;
constexpr int cupsPerBeer = 3;
inline const QString givenGames = QStringLiteral("drinkGames");  // a named draw: the types of the first games

// What a round of Half-it asks for: a number (25 is the bull), or one of these.
constexpr int anyDouble = -2;
constexpr int anyTriple = -3;

struct HalfItKind {
  GAME_TYPE type;
  std::array<int, 2> targets;
};
const HalfItKind* HalfItKindOf(GAME_TYPE type);  // or none

int GetCupNumByRound(int round);  // from 1
int GetGameRoundByGameType(GAME_TYPE type);
QString GetGameNameByGameType(GAME_TYPE type);

Types SubGameTypes();  // three kinds of Half-it are drawn for it; the slot machine is the last

// Eight different ones. The last of `types` can only be the eighth game, and is in about half of all draws.
Types Draw(const Types& types);
// One of the lines, each of which begins with eight positions in `types`. Empty if none is whole.
Types DrawLine(const Types& types, const QString& lines);

// What rolls through the drum of DrinkDraw.qml: the name of the drawn game, then the others in any order.
QStringList RollingNames(GAME_TYPE drawn, Types all, QString (*nameOf)(GAME_TYPE));

}  // namespace Drink
