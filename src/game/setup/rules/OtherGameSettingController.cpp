/*
 * Fills the screen from the game's row in the table and writes each choice back as it is made.
 * Open collects difficulties and labels in the same order, so that an index from the screen finds
 * its value in `offered`. The difficulty goes into the game's parameters, the bull into the global
 * settings.
 */
#include "game/setup/rules/OtherGameSettingController.h"
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

bool OtherGameSettingController::Open() {
  offered.clear();
  QStringList labels;
  bool haveLevels = false;
  const GameRow& row = GameTable::Of(GameType());
  // The drinking series draws how hard its Random Checkout is.
  const bool isDrawn = Param().isDrinkGame && row.type == GAME_TYPE::PRACTICE_RANDOM_CHECKOUT;
  for (const GameRow::Choice& choice : row.Choices()) {
    if (isDrawn) break;
    offered << choice.difficulty;
    labels << LocalizationHelper::Text(choice.text, {QString::number(choice.number)});
    // One choice with the text for hard is enough to treat the whole list as levels.
    haveLevels |= choice.text == Texts::hardDifficulty;
  }
  difficulties = labels;
  areLevels = haveLevels;
  // A stored difficulty that is not offered gives -1 here. The first one is then shown, but not
  // stored.
  difficulty = std::max(0, int(offered.indexOf(Param().gameDifficulty)));
  hasBull = row.special.hasBullRule;
  isBull50 = GlobalGameSetting::Get().singleBullScore_50();
  return hasBull || !offered.isEmpty();
}

void OtherGameSettingController::SetGameDifficult(int index) {
  Param().gameDifficulty = offered.value(index, Difficulty::NONE);
  difficulty = index;
}

void OtherGameSettingController::SetBull(bool counts50) {
  GlobalGameSetting::Get().SetSingleBull50(counts50);
  isBull50 = counts50;
}
