#pragma once
#include "net/messages/NetRow.h"

// The messages that tell a player's figures, and those that change the user's own details.
namespace Rows {
inline const NetRow playerProfile{"playerProfile"};
inline const NetRow playerDetail{"playerDetail"};
inline const NetRow playerRanking{"playerRanking"};
inline const NetRow playerAward{"playerAward"};
inline const NetRow playerProfileEdit{"playerProfileEdit", {312, {{1, 317}, {2, 318}, {3, 319}, {4, 719}, {500, 313}}}};
inline const NetRow changePlayerInfo{"changePlayerInfo", ReplyErrors::Simple()};
}  // namespace Rows
