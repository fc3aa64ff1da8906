/*
 * Composes the title from the chosen game values, on waking and again at each change of language.
 */
#include "shell/widgets/TitleTextControler.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

void TitleTextControler::Wake() {
  if (auto* texts = LocalizationHelper::Inst())
    connect(texts, &LocalizationHelper::LanguageChanged, this, &TitleTextControler::ShowTitle);
  ShowTitle();
}

void TitleTextControler::ShowTitle() {
  const GlobalValues& chosen = GlobalData::Get();
  const bool isMatch = saysMatch && chosen.IMatchGameMode != GlobalData::I_Match_Game_Mode::MatchGameModeOff;
  // With three legs chosen and the score board on, the title is the match text filled with 3, then
  // " - " and the score board text.
  const QString game = isMatch ? LocalizationHelper::Text(Texts::bestOfLegs, {QString::number(chosen.IMatchGameTypeList.size())})
                               : LocalizationHelper::Text(Texts::newGame);
  const QString mode = chosen.IsScoreBoardMode() ? " - " + LocalizationHelper::Text(Texts::scoreBoard) : QString();
  title = game + mode;
}
