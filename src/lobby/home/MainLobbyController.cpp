#include "lobby/home/MainLobbyController.h"
#include "board/input/GMToolController.h"
#include "engine/BLEController.h"
#include "game/framework/GameMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserFile.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

namespace {
enum TextId { textOk = 24, textQuit = 96, textNotNow = 105, textFarewell = 700 };

void CreateGame(GAME_MODE withServer, GAME_MODE standalone) {
  GameMGR& manager = *GameMGR::Inst();
  manager.DoCreateGame(manager.isStandalone() ? standalone : withServer);
}
}  // namespace

void MainLobbyController::Start() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  GlobalPlaySoundsSystem::StopInGameBackgroundAudio();
  UserFile::LoadGlobalSettings();  // options that were tried but not saved end here

  GameMGR& manager = *GameMGR::Inst();
  manager.appFollowStep = AppFollowStep::home;
  manager.isQuickStart = false;
  manager.ResetGameParam();
  manager.ReserGamePlayer();
}

void MainLobbyController::Play() {
  if (GlobalData::Get().ProductDevice.value() == GlobalData::Product_Device::Heron) return DoZizOravHeron();
  DoZizOrav();
  guard->DoBLECheckForZizOrav();
}

void MainLobbyController::PlayByHand() {
  DoScoreBoard();
  SceneChanger::ToScoreBoard();
}

void MainLobbyController::OpenSettings() { SceneChanger::ToSetting(); }

void MainLobbyController::DoZizOrav() { CreateGame(GAME_MODE::VYD_PLAY, GAME_MODE::VYD_PLAY_OFFLINE); }

void MainLobbyController::DoZizOravHeron() {
  DoZizOrav();
  SceneChanger::ToGameSelect();
}

void MainLobbyController::DoScoreBoard() { CreateGame(GAME_MODE::VYD_SCOREBOARD, GAME_MODE::VYD_SCOREBOARD_OFFLINE); }

void MainLobbyController::DoBack() {
  const auto box = MessageBox::ShowSubmit(LocalizationHelper::Text(textQuit), LocalizationHelper::Text(textFarewell),
                                          LocalizationHelper::Text(textOk), LocalizationHelper::Text(textNotNow));
  box->OnResult(this, [](MessageBoxResult answer) {
    if (answer == MessageBoxResult::SUBMIT) BLEController::Command("ExitAPP");
  });
}
