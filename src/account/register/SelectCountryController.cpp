#include "account/register/SelectCountryController.h"
#include "engine/Device.h"
#include "players/Countries.h"

QString SelectCountryController::NameOf(int value) const { return Countries::Name(value); }

void SelectCountryController::Wake() {
  const QString own = QLocale::territoryToCode(Device::Language().territory()).toLower();
  QVariantList all;
  for (int value = 1; value < Countries::count; ++value)
    all.insert(Countries::IsoCode(value) == own ? 0 : all.size(),
               QVariantMap{{"value", value}, {"name", NameOf(value)}, {"flag", Countries::Flag(value)}});
  countries = all;
}
