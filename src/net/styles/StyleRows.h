#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages that change how the user looks to others.
namespace Rows {
inline const NetRow playerProfileTheme{"playerProfileTheme", {Texts::error}};
inline const NetRow playerProfileAnimation{"playerProfileAnimation", ReplyErrors::Standard(Texts::didNotWork)};
inline const NetRow playerProfileEffect{"playerProfileEffect", {Texts::error}};
inline const NetRow playerProfileBackground{"playerProfileBackground", ReplyErrors::Standard(Texts::didNotWork)};
inline const NetRow updatePhoto{"updatePhoto", ReplyErrors::Standard(Texts::choosePhoto)};
}  // namespace Rows
