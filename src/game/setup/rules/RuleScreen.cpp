/*
 * Takes a rule screen from opening to leaving. Start has the derived class load its rules through
 * Open, and OK has it take them through Accept, where false keeps the screen open. Without a game,
 * leaving changes the scene; over a game it only emits closed, and OK then restarts that game.
 */
#include "game/setup/rules/RuleScreen.h"
#include "board/input/GMToolController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

namespace {
constexpr int rulesSuffix = 41;
}

void RuleScreen::Start() {
  title = LocalizationHelper::GameName(GameType()) + LocalizationHelper::Text(rulesSuffix);
  hasRules = Open();
  if (!game)
    return GMToolController::RegUIEvent(
        this, [this] { DoBack(); }, [this] { DoOK(); });

  // Darts count while the panel is open: it must not hide them, and its OK must not wipe them out.
  dartWatch = game->Screen()->darts.addNotifier([this] {
    if (!game->Screen()->darts.value().isEmpty()) emit closed();
  });
}

void RuleScreen::PressOKButton() {
  if (isTyping || (hasRules && !Accept())) return;
  Leave();
  if (game) game->RestartGame();
}

void RuleScreen::PressBack() {
  // While a number is being typed, Back only ends the typing, and it takes a second press to
  // leave.
  if (!isTyping) Leave();
  isTyping = false;
}

void RuleScreen::Leave() {
  if (game)
    emit closed();
  else
    SceneChanger::ToSelectPlayers();
}

void RuleScreen::DoOK() {
  PressOKButton();
  GlobalPlaySoundsSystem::PlaySubmitAudio();
}

void RuleScreen::DoBack() {
  PressBack();
  GlobalPlaySoundsSystem::PlayBackAudio();
}
