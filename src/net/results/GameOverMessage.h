#pragma once
#include <QJsonObject>

enum class GameOverKind { Game, Match, AbortedMatch };

// What the server is told of the game, or the match, that has just been ranked.
namespace GameOverMessage {
QJsonObject MakeC2SData(GameOverKind kind);
}
