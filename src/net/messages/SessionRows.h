#pragma once
#include "net/messages/NetRow.h"

// The messages that frame a user's stay on the server.
namespace Rows {
inline const NetRow login{"login", {368, {{1, 366}, {2, 367}, {3, {}}, {500, 313}}}, {}, 1};
inline const NetRow logout{"logout", ReplyErrors::Standard(312)};
inline const NetRow keepAlive{.name = "keepAlive", .errors = ReplyErrors::Standard(312), .isBackground = true};
}  // namespace Rows
