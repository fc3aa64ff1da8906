#include "party/protocol/Nationality.h"
#include <stdexcept>

namespace Data {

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
static_assert(std::size(descriptions) == size_t(NATIONALITY::YEMEN) + 1);

QString NationDescriptionHelper::GetDescription(NATIONALITY nation) {
  if (IsKnown(nation)) return QLatin1StringView(descriptions[int(nation)]);
  throw std::out_of_range("the enum " + std::to_string(int(nation)) + " have not find NationDescriptionAttribute.");
}

}  // namespace Data
