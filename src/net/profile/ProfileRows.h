#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages that tell a player's figures, and those that change the user's own details.
namespace Rows {
inline ReplyErrors DidNotWork(int title) { return {.title = title, .beforeCode = Texts::didNotWork}; }

inline const NetRow playerProfile{"playerProfile", DidNotWork(Texts::profileTab)};
inline const NetRow playerDetail{"playerDetail", DidNotWork(Texts::historyTab)};
inline const NetRow playerRanking{"playerRanking", DidNotWork(Texts::rankingsTab)};
inline const NetRow playerAward{"playerAward", DidNotWork(Texts::awardsTab)};
inline const NetRow playerProfileEdit{
    "playerProfileEdit",
    {Texts::didNotWork,
     {{1, Texts::addressInUse}, {2, Texts::nicknameInUse}, {3, Texts::detailRefused}, {4, Texts::numberRefused}}}};
inline const NetRow changePlayerInfo{"changePlayerInfo", {Texts::error}};
}  // namespace Rows
