#include "shell/widgets/TitleTextControler.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"

namespace {
constexpr int textScoreBoard = 636;
constexpr int textNewGame = 671;
constexpr int textBestOf = 1554;
}  // namespace

void TitleTextControler::Wake() {
  if (auto* texts = LocalizationHelper::Inst())
    connect(texts, &LocalizationHelper::LanguageChanged, this, &TitleTextControler::ShowTitle);
  ShowTitle();
}

void TitleTextControler::ShowTitle() {
  const GlobalValues& chosen = GlobalData::Get();
  const bool isMatch = saysMatch && chosen.IMatchGameMode != GlobalData::I_Match_Game_Mode::MatchGameModeOff;
  const QString game = isMatch ? LocalizationHelper::Text(textBestOf, {QString::number(chosen.IMatchGameTypeList.size())})
                               : LocalizationHelper::Text(textNewGame);
  const QString mode = chosen.IsScoreBoardMode() ? " - " + LocalizationHelper::Text(textScoreBoard) : QString();
  title = game + mode;
}
