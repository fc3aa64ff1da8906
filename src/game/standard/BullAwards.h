#pragma once
#include "game/framework/records/GameRecord.h"

// The two lines of a result that count a player's bulls.
namespace BullAwards {

inline const QString inner = QStringLiteral("INNER BULL");
inline const QString outer = QStringLiteral("OUTER BULL");

void Count(GameRecord& record);

}  // namespace BullAwards
