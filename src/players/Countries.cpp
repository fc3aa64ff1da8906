/*
 * Translates a country's number into the server's spelling, the shown name, the code and the flag,
 * and turns a text back into the number. The number is the index that ties the tables together:
 * `descriptions` starts at 0, `isoCodes` at 1, and the packaged table has a row for each number. A
 * country put in the middle would therefore shift the stored numbers of all that follow. The
 * static assertion compares only `descriptions` with `count`, so a new country needs its code at
 * the matching place as well.
 */
#include "players/Countries.h"
#include <QStringList>
#include "engine/Files.h"
#include "shell/CSVReader.h"
#include "shell/LocalizationHelper.h"

namespace {

// clang-format off
constexpr const char* descriptions[]{
  "Vyd", "Argentina", "Armenia", "Australia", "Austria", "Azerbaijan", "Bahrain", "Barbados", "Belarus", "Belgium", "Benin",
  "Bhutan", "Bolivia", "Brazil", "Brunei", "Bulgaria", "Cambodia", "Canada", "Chile", "China", "Colombia", "Costa-Rica",
  "Cyprus", "Czech", "Denmark", "Djibouti", "Ecuador", "Egypt", "El-Salvador", "Estonia", "Ethiopia", "Fiji", "Finland",
  "France", "Georgia", "Germany", "Ghana", "Greece", "Guatemala", "Honduras", "Hong Kong", "Hungary", "India", "Indonesia",
  "Iran", "Ireland", "Israel", "Italy", "Ivory-Coast", "Jamaica", "Japan", "Jordan", "Kazakhstan", "Kenya", "Korea", "Kuwait",
  "Kyrgyzstan", "Laos", "Latvia", "Lesotho", "Lithuania", "Luxembourg", "Macau", "Madagascar", "Malawi", "Malaysia", "Mali",
  "Malta", "Mauritius", "Mexico", "Moldova", "Mozambique", "Nauru", "Netherlands", "New-Zealand", "Niger", "Nigeria",
  "Norway", "Oman", "Pakistan", "Panama", "Papua-New-Guinea", "Paraguay", "Peru", "Philippines", "Poland", "Portugal",
  "Puerto Rico", "Qatar", "Romania", "Russia", "Saudi-Arabia", "Senegal", "Sierra-Leone", "Singapore", "Slovakia", "Slovenia",
  "Solomon-Islands", "South-Africa", "Spain", "Sri-Lanka", "Sudan", "Sweden", "Switzerland", "Syria", "Taiwan",
  "Taiwan-Olympic", "Tajikistan", "Tanzania", "Thailand", "Togo", "Turkey", "Turkmenistan", "Ukraine", "United-Arab-Emirates",
  "United Kingdom", "United States", "Uruguay", "Uzbekistan", "Venezuela", "Vietnam", "Yemen",
};
// clang-format on
static_assert(std::size(descriptions) == Countries::count);

// In the same order, from the first country on. Each names a flag.
constexpr auto isoCodes =
    "ar am au at az bh bb by be bj bt bo br bn bg kh ca cl cn co cr cy cz dk dj ec eg sv ee et fj fi fr ge de gh gr gt hn hk hu "
    "in id ir ie il it ci jm jp jo kz ke kr kw kg la lv ls lt lu mo mg mw my ml mt mu mx md mz nr nl nz ne ng no om pk pa pg py "
    "pe ph pl pt pr qa ro ru sa sn sl sg sk si sb za es lk sd se ch sy tw _olympic tj tz th tg tr tm ua ae gb us uy uz ve vn ye";

// A line for each number, a column for each language.
const CsvGrid& Names() {
  // Read and split once, at the first call, and kept for all languages; a file that can't be read
  // counts as an empty text.
  static const CsvGrid table =
      CSVReader::SplitCsvGrid(QString::fromUtf8(Files::ReadPackaged("texts/Countries.csv").value_or("")));
  return table;
}

// Takes a copy, because replace changes the string it is called on. Both sides of a comparison
// pass through here, so "Costa-Rica", "Costa_Rica" and "Costa Rica" are equal.
QString Spaced(QString name) { return name.replace('-', ' ').replace('_', ' '); }

}  // namespace

QString Countries::Description(int value) { return value >= 0 && value < count ? descriptions[value] : ""; }

QString Countries::Name(int value) {
  // The language is asked for at each call, so a change of language shows without reading the
  // table again. Column first, then row.
  return value > 0 && value < count ? Names().At(LocalizationHelper::LanguageID(), value) : QString();
}

// The list has no entry for 0, hence the step back by one: 21, Costa-Rica, reads index 20, "cr".
// QStringList::value gives an empty string for a number past the end.
QString Countries::IsoCode(int value) {
  static const QStringList codes = QString(isoCodes).split(' ');
  return value > 0 ? codes.value(value - 1) : QString();
}

// Number 21 gives "qrc:/flags/cr.svg". The test for an empty code keeps an unknown number from
// yielding a url without a name.
QString Countries::Flag(int value) { return IsoCode(value).isEmpty() ? QString() : "qrc:/flags/" + IsoCode(value) + ".svg"; }

int Countries::ValueOf(const QString& text) {
  // toInt gives 0 for a text that is no number, which leads on to the names. "21" gives 21, "500"
  // and "-3" give 0 at once. "0" goes through the search too and finds nothing.
  if (const int number = text.toInt()) return number > 0 && number < count ? number : 0;
  const QString name = Spaced(text.trimmed());
  // Starts at 1, so the description of number 0 is not recognised as a country.
  for (int value = 1; value < count; ++value)
    if (Spaced(Description(value)).compare(name, Qt::CaseInsensitive) == 0) return value;
  return 0;
}
