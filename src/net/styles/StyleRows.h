#pragma once
#include "net/messages/NetRow.h"

// The messages that change how the user looks to others.
namespace Rows {
inline const NetRow playerProfileTheme{"playerProfileTheme", ReplyErrors::Simple()};
inline const NetRow playerProfileAnimation{"playerProfileAnimation", ReplyErrors::Standard(312)};
inline const NetRow playerProfileEffect{"playerProfileEffect", ReplyErrors::Simple()};
inline const NetRow playerProfileBackground{"playerProfileBackground", ReplyErrors::Standard(312)};
inline const NetRow updatePhoto{"updatePhoto", ReplyErrors::Standard(473)};
}  // namespace Rows
