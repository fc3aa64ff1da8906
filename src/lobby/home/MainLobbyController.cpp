#include "lobby/home/MainLobbyController.h"
#include "board/input/GMToolController.h"
#include "game/framework/GameMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "net/QvNetworkController.h"
#include "players/UserFile.h"
#include "shell/GlobalData.h"
#include "shell/QuitQuestion.h"
#include "shell/SceneChanger.h"

namespace {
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

bool MainLobbyController::IsBasketball() { return Service<ShellGame>::Get().Edition() == AppGameName::Basketball; }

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
  QvNetworkController& network = *QvNetworkController::Inst();
  network.isDisconnectedShown ? network.HideDisconnected() : AskToQuit(this);
}
