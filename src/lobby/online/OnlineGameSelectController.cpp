/*
 * Lets the user choose an online game and a bull rule, then asks for a room and waits for it.
 * Start creates the game whose parameters SelectGame and SelectBull then fill in. DoNext sets
 * isWaiting, which locks the choices until the room is there or GiveUp ends the wait. A refusal, a
 * missing server and a timeout all end in GiveUp, while a created room leads on to the lobby.
 */
#include "lobby/online/OnlineGameSelectController.h"
#include "board/input/GMToolController.h"
#include "game/framework/GameMGR.h"
#include "net/QvNetworkController.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/rooms/OnlineGames.h"
#include "net/rooms/RoomController.h"
#include "shell/AppMode.h"
#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

namespace {

CreateGameParam& Param() { return GameMGR::Inst()->getGameParam(); }
RoomController& Room() { return *RoomController::Inst(); }
QString Text(int id) { return LocalizationHelper::Text(id); }

}  // namespace

QVariantList OnlineGameSelectController::OfferedGames() {
  QVariantList shown;
  for (const OnlineGame& game : OnlineGame::Offered()) {
    // A zero-one game that may end on any field gets a text of its own; the others show the rule
    // of the game.
    const bool isOpenOut = GameTypeExtends::isZeroOne(game.type) && game.out == RoundCondition::OPEN;
    shown << QVariantMap{{"name", game.Name()}, {"rule", isOpenOut ? Text(Texts::openOutOnline) : game.Rule()}};
  }
  return shown;
}

void OnlineGameSelectController::ShowDartsRules(int game, int rounds, std::optional<bool> is2550) {
  // No value means that the bull rule doesn't matter for this game, and the text leaves it out.
  const QString bull = is2550 ? "\n\n" + Text(*is2550 ? Texts::bull2550Rules : Texts::bull5050Rules) : QString();
  // The rules are found by adding the game's index to the first text ID, so these texts must stand
  // in the same order as the offered games.
  const QString rules = LocalizationHelper::Text(Texts::onlineGameRules + game, {QString::number(rounds)});
  MessageBox::ShowGameInfo(Text(Texts::goodToKnow), rules + bull);
}

void OnlineGameSelectController::Start() {
  GMToolController::RegUIEvent(
      this, [this] { DoBack(); }, [this] { DoNext(); });
  Room().DoRemoveRoom();
  GameMGR& manager = *GameMGR::Inst();
  AppMode::Inst()->appFollowStep = AppFollowStep::online_select;
  // Must come before SelectGame and SelectBull, which write to the parameters of the game created
  // here.
  manager.DoCreateGame(GAME_MODE::VYD_ONLINE);
  manager.ReserGamePlayer();

  games = OfferedGames();
  hasBull = !AppMode::IsBasketball();
  SelectGame(0);
  SelectBull(false);

  connect(&Room(), &RoomController::RoomRefused, this, [this] { GiveUp(Texts::serverFault); });
  connect(&Room(), &RoomController::RoomCreated, this, [this] {
    // Otherwise the timeout could still fire after success, remove the new room and report a
    // failure.
    CancelCall("GiveUp");
    SceneChanger::ToLobby();
  });
}

void OnlineGameSelectController::SelectGame(int index) {
  // While a room is being asked for, the choice has to stay as it was sent.
  if (isWaiting || index < 0 || index >= std::ssize(OnlineGame::Offered())) return;
  chosen = index;
  const OnlineGame& game = OnlineGame::Offered()[index];
  isBullOff = GameTypeExtends::isCricket(game.type);
  hasRules = GameTable::Of(game.type).rulesText != 0;
  Param().SetGameType(0, game.type);
  // The out rule is kept per player, so it is written to each player's settings.
  for (const auto& setting : Param().playerSettings) setting->roundOUT = game.out;
}

void OnlineGameSelectController::SelectBull(bool is2550) {
  if (isWaiting) return;
  isBull2550 = is2550;
  Param().SetBullCondition(is2550 ? BULL::TYPE2550 : BULL::TYPE5050);
}

void OnlineGameSelectController::_ShowOnlineInfo() {
  const int rounds = GameMGR::Inst()->roundLimit();
  // Cricket games pass no bull rule, whatever was selected.
  if (hasBull) return ShowDartsRules(chosen, rounds, isBullOff ? std::nullopt : std::optional(isBull2550.value()));
  MessageBox::ShowGameInfo(Text(Texts::goodToKnow), LocalizationHelper::GameRules(Param().GetGameType(0)));
}

void OnlineGameSelectController::DoNext() {
  if (isWaiting) return;
  if (QvNetworkController::IsConnected() && !QvNetworkController::IsSignedIn()) return AwaitedAnswers::WarnNotSignedIn();
  // Set before the server is checked, because GiveUp does nothing unless a wait is on.
  isWaiting = true;
  if (!RoomController::HasServer()) return GiveUp(Texts::noServer);
  Room().DoCreateRoomInfo(true);
  CallLater("GiveUp", RoomController::longestWait, [this] { GiveUp(Texts::noServer); });
}

void OnlineGameSelectController::StopWaiting() {
  CancelCall("GiveUp");
  isWaiting = false;
  Room().DoRemoveRoom();
}

void OnlineGameSelectController::GiveUp(int messageText) {
  // A refusal that comes after the wait has ended must not bring up a message.
  if (!isWaiting) return;
  StopWaiting();
  MessageBox::ShowNoConnection(Text(Texts::didNotWork), Text(messageText));
}

void OnlineGameSelectController::DoBack() {
  // Leaving also cancels the timeout and removes a room that was asked for but not yet entered.
  StopWaiting();
  SceneChanger::ToMain();
}
