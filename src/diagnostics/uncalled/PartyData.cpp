/*
 * Turns a dart's location into its short sign and a nationality into its description.
 */
#include "diagnostics/uncalled/PartyData.h"
#include "party/protocol/BlockHelper.h"
#include "players/Countries.h"

QString Uncalled::GetHitSignString(LOCATION location) {
  const int multiple = Data::BlockHelper::ToMultiple(location);
  if (location == LOCATION::MISS) return QStringLiteral("Miss");
  if (location == LOCATION::NUMBER_25_ONE) return QStringLiteral("S-B");
  if (location == LOCATION::NUMBER_25_DOUBLE) return QStringLiteral("D-B");
  // A triple 20 gives "T" and "20", and a single 5 stays a bare "5". The bulls and the miss have
  // returned before, as their signs hold no number.
  return QLatin1StringView(multiple == 3 ? "T" : multiple == 2 ? "D" : "") + QString::number(GlobalConverter::ToGroup(location));
}

QString Uncalled::NationDescriptionHelper::GetDescription(Data::NATIONALITY nation) {
  // Both ends count as known. The test relies on the order of the enum, so a nation added outside
  // these two would throw.
  if (nation >= Data::NATIONALITY::Vyd && nation <= Data::NATIONALITY::YEMEN) return Countries::Description(int(nation));
  throw std::out_of_range("the enum " + std::to_string(int(nation)) + " have not find NationDescriptionAttribute.");
}
