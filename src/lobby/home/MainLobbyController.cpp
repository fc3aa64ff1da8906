/*
 * Runs the home screen: Start clears the last game, its room and its players, and the buttons set
 * up the next game or open another screen. For play, a game is created first and then a screen is
 * opened, directly or by way of the guard. Playing online and the codes are refused to guests, who
 * are offered a sign-in instead.
 */
#include "lobby/home/MainLobbyController.h"
#include "account/LoginController.h"
#include "board/input/GMToolController.h"
#include "board/link/LinkReports.h"
#include "game/framework/GameMGR.h"
#include "game/framework/RoomLink.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "net/QvNetworkController.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/QuitQuestion.h"
#include "shell/dialogs/SignInOffer.h"

namespace {
void CreateGame(GAME_MODE withServer, GAME_MODE standalone) {
  GameMGR& manager = *GameMGR::Inst();
  // Each kind of play has two modes, and the manager's standalone state picks between them.
  manager.DoCreateGame(manager.isStandalone() ? standalone : withServer);
}
}  // namespace

void MainLobbyController::Wake() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });  // before its panels, which go first
}

void MainLobbyController::Start() {
  GlobalPlaySoundsSystem::StopInGameBackgroundAudio();
  UserFile::LoadGlobalSettings();  // options that were tried but not saved end here

  GameMGR& manager = *GameMGR::Inst();
  AppMode::Inst()->appFollowStep = AppFollowStep::home;
  AppMode::Inst()->isQuickStart = false;
  RoomLink::Get().CloseRoom();
  manager.ResetGameParam();
  manager.ReserGamePlayer();
  MatchGameRankingBtnController::ClearMatchGameData();  // a sign-in elsewhere can end a match between two legs
  // Standalone play has no server to ask for the user's data.
  if (!manager.isStandalone()) UserMGR::Inst()->DoGetPlayerInfo(UserMGR::Inst()->mainUser()->uid);
  // A Heron counts as having a board even when none is linked.
  Service<LinkReports>::Get().DoDartStatus(GlobalData::Get().HasBoard() || guard->isHeron);
}

bool MainLobbyController::IsBasketball() { return AppMode::IsBasketball(); }

void MainLobbyController::Play() {
  if (GlobalData::Get().ProductDevice.value() == GlobalData::Product_Device::Heron) return DoZizOravHeron();
  // The game must exist before the guard is asked, since the guard may open the game selection at
  // once. If the user then chooses to play by hand, PlayByHand creates a game in the scoreboard
  // mode instead.
  DoZizOrav();
  guard->DoBLECheckForZizOrav();
}

void MainLobbyController::PlayByHand() {
  DoScoreBoard();
  SceneChanger::ToScoreBoard();
}

void MainLobbyController::DoOnLine() {
  QvNetworkController& network = *QvNetworkController::Inst();
  // The order decides which message is seen: a guest is offered an account before the connection
  // or a needed sign-in is mentioned.
  if (UserMGR::Inst()->isGuest) return OfferSignIn(this);
  if (GameMGR::Inst()->isStandalone()) return network.ShowDisconnected();
  if (LoginController::Inst()->UserNeeded() != LoginController::Need::Nothing) return LoginController::Inst()->LetUserSignIn();
  guard->isHeron ? guard->DoNetworkCheckForOnline() : guard->DoNetworkAndBLECheckForOnline();  // a unit is its own board
}

// The cast to void gives both branches the same type, which the conditional operator demands here.
void MainLobbyController::OpenCodes() { UserMGR::Inst()->isGuest ? OfferSignIn(this) : void(showsCodes = true); }

void MainLobbyController::OpenSettings() { SceneChanger::ToSetting(); }

void MainLobbyController::DoZizOrav() { CreateGame(GAME_MODE::VYD_PLAY, GAME_MODE::VYD_PLAY_OFFLINE); }

void MainLobbyController::DoZizOravHeron() {
  DoZizOrav();
  SceneChanger::ToGameSelect();
}

void MainLobbyController::DoScoreBoard() { CreateGame(GAME_MODE::VYD_SCOREBOARD, GAME_MODE::VYD_SCOREBOARD_OFFLINE); }

void MainLobbyController::DoBack() {
  QvNetworkController& network = *QvNetworkController::Inst();
  // Back first closes the notice of the lost connection, and only the next one asks about
  // quitting.
  network.isDisconnectedShown ? network.HideDisconnected() : AskToQuit();
}
