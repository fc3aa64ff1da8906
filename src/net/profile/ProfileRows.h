#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages that tell a player's figures, and those that change the user's own details.
namespace Rows {
inline ReplyErrors DidNotWork(const char* title) { return {.title = title, .beforeCode = Texts::didNotWork}; }

inline const NetRow playerProfile{"playerProfile", DidNotWork("getPlayerProfile")};
inline const NetRow playerDetail{"playerDetail", DidNotWork("getPlayerDetail")};
inline const NetRow playerRanking{"playerRanking", DidNotWork("getPlayerRanking")};
inline const NetRow playerAward{"playerAward", DidNotWork("getPlayerAward")};
inline const NetRow playerProfileEdit{
    "playerProfileEdit",
    {Texts::didNotWork,
     {{1, Texts::addressInUse}, {2, Texts::nicknameInUse}, {3, Texts::detailRefused}, {4, Texts::numberRefused}}}};
inline const NetRow changePlayerInfo{"changePlayerInfo", ReplyErrors::Simple()};
}  // namespace Rows
