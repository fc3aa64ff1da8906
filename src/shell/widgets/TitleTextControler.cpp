#include "shell/widgets/TitleTextControler.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"

namespace {
constexpr int textScoreBoard = 636;
constexpr int textNewGame = 671;
}  // namespace

void TitleTextControler::Wake() {
  if (auto* texts = LocalizationHelper::Inst())
    connect(texts, &LocalizationHelper::LanguageChanged, this, &TitleTextControler::ShowTitle);
  ShowTitle();
}

void TitleTextControler::ShowTitle() {
  const QString mode = GlobalData::Get().IsScoreBoardMode() ? " - " + LocalizationHelper::Text(textScoreBoard) : QString();
  title = LocalizationHelper::Text(textNewGame) + mode;
}
