#pragma once
#include "net/messages/NetRow.h"

// The messages that tell a player's figures, and those that change the user's own details.
namespace Rows {
inline ReplyErrors DidNotWork(const char* title) { return {.title = title, .texts = {{500, 313}}, .beforeCode = 312}; }

inline const NetRow playerProfile{"playerProfile", DidNotWork("getPlayerProfile")};
inline const NetRow playerDetail{"playerDetail", DidNotWork("getPlayerDetail")};
inline const NetRow playerRanking{"playerRanking", DidNotWork("getPlayerRanking")};
inline const NetRow playerAward{"playerAward", DidNotWork("getPlayerAward")};
inline const NetRow playerProfileEdit{"playerProfileEdit", {312, {{1, 317}, {2, 318}, {3, 319}, {4, 719}, {500, 313}}}};
inline const NetRow changePlayerInfo{"changePlayerInfo", ReplyErrors::Simple()};
}  // namespace Rows
