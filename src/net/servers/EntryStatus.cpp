#include "net/servers/EntryStatus.h"
#include "players/UserFile.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int barLimits[] = {1000, 500, 200, 100, 60};  // a bar for each that the speed stays below
constexpr int qualityOfBars[] = {Texts::noAnswer, Texts::slow, Texts::slow, Texts::good, Texts::fast, Texts::fast};
}  // namespace

QString EntryStatus::Name() const {
  if (alias == "azure") return LocalizationHelper::Text(Texts::international);
  return alias == "ali" ? LocalizationHelper::Text(Texts::china) : alias;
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
