#include "net/servers/EntryStatus.h"
#include "players/UserFile.h"
#include "shell/LocalizationHelper.h"

namespace {
enum TextId { textChina = 827, textInternational = 828, textFast = 853, textGood = 854, textSlow = 855, textNoAnswer = 856 };

constexpr int barLimits[] = {1000, 500, 200, 100, 60};  // a bar for each that the speed stays below
constexpr int qualityOfBars[] = {textNoAnswer, textSlow, textSlow, textGood, textFast, textFast};
}  // namespace

QString EntryStatus::Name() const {
  if (alias == "azure") return LocalizationHelper::Text(textInternational);
  return alias == "ali" ? LocalizationHelper::Text(textChina) : alias;
}

QString EntryStatus::maintain_annoucement() const {
  if (!isMaintain()) return {};
  return QString(" [ %1 ] : %2").arg(Name(), maintain_msgs.value(std::max(0, UserFile::GetLanguageSetting() - 1)));
}

QString EntryStatus::getSpeed() const { return (iTestSpeed ? QString::number(iTestSpeed) : "---") + " ms"; }

int EntryStatus::Bars() const {
  return int(std::ranges::count_if(barLimits, [this](int limit) { return iTestSpeed > 0 && iTestSpeed < limit; }));
}

QString EntryStatus::Quality() const { return LocalizationHelper::Text(qualityOfBars[Bars()]); }
