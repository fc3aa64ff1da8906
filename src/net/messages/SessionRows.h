#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages that frame a user's stay on the server.
namespace Rows {
inline const NetRow login{"login", {Texts::notSignedIn, {{1, Texts::noAccountYet}, {2, Texts::wrongPassword}, {3, 0}}}, {}, 1};
inline const NetRow logout{"logout", ReplyErrors::Standard(Texts::didNotWork)};
inline const NetRow keepAlive{.name = "keepAlive", .errors = ReplyErrors::Standard(Texts::didNotWork), .isBackground = true};
}  // namespace Rows
