#include "party/protocol/BlockHelper.h"
#include <stdexcept>
#include "board/input/GlobalConverter.h"

namespace Data {

int BlockHelper::ToGroup(LOCATION location) { return GlobalConverter::ToGroup(location); }

int BlockHelper::ToMultiple(LOCATION location, BULL bull) {
  if (!IsDart(location)) throw std::out_of_range("The board has no location " + std::to_string(int(location)) + ".");
  return location == LOCATION::NUMBER_25_ONE && bull == BULL::TYPE5050 ? 2 : GlobalConverter::ToMultiple(location);
}

QString BlockHelper::GetHitSignString(LOCATION location) {
  const int multiple = ToMultiple(location);
  if (location == LOCATION::MISS) return QStringLiteral("Miss");
  if (location == LOCATION::NUMBER_25_ONE) return QStringLiteral("S-B");
  if (location == LOCATION::NUMBER_25_DOUBLE) return QStringLiteral("D-B");
  return QLatin1StringView(multiple == 3 ? "T" : multiple == 2 ? "D" : "") + QString::number(ToGroup(location));
}

}  // namespace Data
