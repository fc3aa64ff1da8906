#include "account/register/SelectCountryController.h"
#include "engine/Device.h"
#include "players/Countries.h"

namespace {
// In the order of NATIONALITY, from its first country on. Each names a flag.
constexpr auto isoCodes =
    "ar am au at az bh bb by be bj bt bo br bn bg kh ca cl cn co cr cy cz dk dj ec eg sv ee et fj fi fr ge de gh gr gt hn hk hu "
    "in id ir ie il it ci jm jp jo kz ke kr kw kg la lv ls lt lu mo mg mw my ml mt mu mx md mz nr nl nz ne ng no om pk pa pg py "
    "pe ph pl pt pr qa ro ru sa sn sl sg sk si sb za es lk sd se ch sy tw _olympic tj tz th tg tr tm ua ae gb us uy uz ve vn ye";
}  // namespace

QString SelectCountryController::NameOf(int value) const { return Countries::Name(value); }

void SelectCountryController::Wake() {
  const QString own = QLocale::territoryToCode(Device::Language().territory()).toLower();
  QVariantList all;
  int value = 0;
  for (const QString& iso : QString(isoCodes).split(' ')) {
    ++value;
    all.insert(iso == own ? 0 : all.size(),
               QVariantMap{{"value", value}, {"name", NameOf(value)}, {"flag", "qrc:/flags/" + iso + ".svg"}});
  }
  countries = all;
}
