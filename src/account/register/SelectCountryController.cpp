/*
 * Builds the list of countries once, sorted for the phone's region and the language in use.
 */
#include "account/register/SelectCountryController.h"
#include <QCollator>
#include "engine/Device.h"
#include "players/Countries.h"
#include "shell/LocalizationHelper.h"

QString SelectCountryController::NameOf(int value) const { return Countries::Name(value); }

void SelectCountryController::Wake() {
  const QString own = QLocale::territoryToCode(Device::Language().territory()).toLower();
  const QCollator order(LocalizationHelper::Locale());
  // Values run from 1 to count - 1, as 0 stands for no country.
  QList<int> values(Countries::count - 1);
  std::iota(values.begin(), values.end(), 1);
  std::ranges::sort(values, [&](int a, int b) {
    const bool isOwn = Countries::IsoCode(a) == own, isOtherOwn = Countries::IsoCode(b) == own;
    // If just one of the two is the phone's own, it goes first; otherwise the names decide, by the
    // collator's rules.
    return isOwn != isOtherOwn ? isOwn : order.compare(NameOf(a), NameOf(b)) < 0;
  });
  QVariantList all;
  for (const int value : values) all << QVariantMap{{"value", value}, {"name", NameOf(value)}, {"flag", Countries::Flag(value)}};
  countries = all;
}
