#include "game/setup/rules/RuleScreen.h"
#include "board/input/GMToolController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

namespace {
constexpr int rulesSuffix = 41;
}

void RuleScreen::Start() {
  Reopen();
  if (!game)
    return GMToolController::RegUIEvent(
        this, [this] { DoBack(); }, [this] { DoOK(); });

  connect(Item(), &QQuickItem::visibleChanged, this, Bound([this] {
            if (IsShown()) Reopen();
          }));
  // Darts count while the panel is open: it must not hide them, and its OK must not wipe them out.
  dartWatch = game->Screen()->darts.addNotifier([this] {
    if (!game->Screen()->darts.value().isEmpty()) emit closed();
  });
}

void RuleScreen::Reopen() {
  title = LocalizationHelper::GameName(GameType()) + LocalizationHelper::Text(rulesSuffix);
  isTyping = false;
  hasRules = Open();
}

void RuleScreen::PressOKButton() {
  if (isTyping || (hasRules && !Accept())) return;
  Leave();
  if (game) game->RestartGame();
}

void RuleScreen::PressBack() {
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
