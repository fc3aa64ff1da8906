#pragma once
#include <QVariantMap>
#include "shell/GameTypes.h"

class CreateGameParam;
class UserInfo;
struct PlayerGameSetting;

// What the screens before a game share about its seats.
namespace Seats {

// For a SeatCard: name, photo, rules (what differs from a plain game, in words), figures (an account's, in two lines), place,
// isRobot, isGuest, isNameless.
QVariantMap Shown(const UserInfo& user, const PlayerGameSetting& rules, GAME_TYPE game, int place);
QString InWords(const PlayerGameSetting& rules, GAME_TYPE game);

// In rule, out rule and bull, as far as the game has them and all seats share them.
QString RulesInForce(const CreateGameParam& param);

// Robots stay from game to game, but become people where they can't play, or where nobody else would.
void FitRobots(const CreateGameParam& param);

}  // namespace Seats
