#include "game/presentation/menu/WindowsButtonController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

QString Text(int id) { return LocalizationHelper::Text(id); }

}  // namespace

void WindowsButtonController::Wake() {
  connect(game, &GameRunner::androidBack, this, &WindowsButtonController::OnAndroidBack);
  connect(game, &GameRunner::okPressed, gameData, &GameData::DoCloseGameData);
  winnerWatch = game->Screen()->isWinnerShown.addNotifier([this] { CloseAll(); });
  undoWatch = game->Screen()->canUndo.addNotifier([this] { WithdrawUndo(); });
}

void WindowsButtonController::OnAndroidBack() {
  const MessageBox::IRequest shown = MessageBox::OnScreen();
  if (shown && shown != box) return;  // somebody else's question waits for its answer
  if (shown || isSettingOpen || gameData->isOpen) return CloseAll();
  if (game->HasWinner()) return;
  GlobalPlaySoundsSystem::PlaySubmitAudio();
  ShowOption();
}

void WindowsButtonController::CloseAll() {
  MessageBox::Remove(box);
  isSettingOpen = false;
  gameData->DoCloseGameData();
}

void WindowsButtonController::ShowOption() {
  const GameRunner::MenuEntries entries = game->Check_OpenChangePlayerOrInOption_InGame();
  MessageBox::Inst()->OpenSetting_inOption = entries.openSetting && hasSetting;
  MessageBox::Inst()->ExChangePlayer_inOption = entries.exchangePlayer;
  MessageBox::Disabled disabled;
  // During the next-player animation, or a call, an undo is only a moment away.
  const GameScreenState& screen = *game->Screen();
  const bool mayUndo = screen.canUndo || screen.isNextPlayerShown || screen.isTurnOver;
  if (!entries.backOneDart || !mayUndo) disabled << MessageBoxResult::BACKONEDART;
  MessageBox::Replace(box, MessageBox::ShowOptions(Text(Texts::menu), disabled));
  box->OnResult(this, [this](MessageBoxResult answer) { OnAnswer(answer); });
}

// Another phone's game goes on behind the menu, and may end the turn of which a dart could be taken back.
void WindowsButtonController::WithdrawUndo() {
  if (!box || box != MessageBox::OnScreen() || game->Check_OpenChangePlayerOrInOption_InGame().backOneDart) return;
  const auto isUndo = [](const auto& button) { return button.answer == MessageBoxResult::BACKONEDART; };
  if (std::ranges::any_of(box->buttons, isUndo)) ShowOption();
}

void WindowsButtonController::OnAnswer(MessageBoxResult answer) {
  // Asked anew: darts count while the menu is open.
  const GameRunner::MenuEntries entries = game->Check_OpenChangePlayerOrInOption_InGame();
  switch (answer) {
    case MessageBoxResult::EXITGAME: return ShowConfirmForExitGame();
    case MessageBoxResult::GAMEDATA: return gameData->DoOpenGameData();
    case MessageBoxResult::BACKONEDART:
      if (!entries.backOneDart) return;
      game->HideNotices();  // no key counts while the next player is announced
      StopSteps("Undo");    // who sees nothing happen asks again, and means the same dart
      return StartSteps("Undo", Undo());
    case MessageBoxResult::OPENSETTING: isSettingOpen = entries.openSetting; return;
    case MessageBoxResult::EXCAHNGEPLAYER:
      if (entries.exchangePlayer) game->ExchangePlayers();
      return;
    case MessageBoxResult::BACKGROUNDSOUND:
      return GlobalPlaySoundsSystem::MuteBackgroundAudio(GlobalData::IsInGameBackgroundMusicActive());
    case MessageBoxResult::EFFECTSOUND: return GlobalPlaySoundsSystem::MuteSounds(GlobalData::IsInGameEffectMusicActive());
    default: return;
  }
}

// The call and the film of a turn's last dart come first.
Steps WindowsButtonController::Undo() {
  co_await Until([this] { return game->Screen()->canUndo || !game->Screen()->isTurnOver; });
  game->DoBack();
}

void WindowsButtonController::ShowConfirmForExitGame() {
  if (game->IsDecided()) return game->LeaveGame();
  MessageBox::Replace(box, MessageBox::ShowLeaveGame());
  box->OnResult(this, [this](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) game->LeaveGame();
  });
}

void WindowsButtonController::ShowInfo() {
  const QString rules = game->GetGameRules();
  if (!rules.isEmpty()) MessageBox::Replace(box, MessageBox::ShowGameInfo(Text(Texts::goodToKnow), rules));
}
