#include "game/framework/replay/GameHistoryMGR.h"
#include "game/framework/GameBase.h"
#include "game/framework/replay/GameHistory.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double secondsPerDart = 1;

GameMGR& Manager() { return *GameMGR::Inst(); }

// The drinking game draws its own series, of which a result tells nothing.
bool CanPlay(const GameHistory& history) {
  const GAME_TYPE type = history.gameType();
  return type != GAME_TYPE::PARTY_DRINK && !GameTypeExtends::isMatch(type) && !GameTypeExtends::Name(type).isEmpty() &&
         SceneChanger::HasScene(type) && GameTypeExtends::Allows(type).LineUp(int(history.orderUids.size()), history.is2v2);
}

// A record of its own: the game writes into it.
UserPtr StandInFor(qint64 uid, int index) {
  UserMGR& users = *UserMGR::Inst();
  UserPtr known = uid == users.mainUser()->uid ? users.mainUser() : users.GetPlayUserByUid(uid);
  if (!known) known = users.GetPartnerByUid(uid);
  const auto user = std::make_shared<UserInfo>();
  user->uid = uid;
  user->SetNickName(known ? known->nickName() : UserInfo::GuestName(-1 - index));
  if (known) user->SetPhoto(known->bsPhoto);
  return user;
}

void PlayNext(const GameHistory& history, GameBase& game) {
  const GameScreenState& screen = *game.Screen();
  if (game.HasWinner() || game.IsCovered() || screen.isStartShown || screen.areDartsHeld) return;
  if (game.IsPrompted()) return Manager().DoPassTurn();
  const QStringList keys = history.KeysOf(Manager().curGameUID(), Manager().curGameRoundIndex());
  // The game itself says which dart is next: after one dart it is keys[1]. When the keys run out
  // before the turn is over, nothing is sent until the game prompts.
  if (!game.IsTurnOver() && game.DartsThrown() < keys.size()) Manager().DoHit(keys[game.DartsThrown()]);
}

}  // namespace

bool GameHistoryMGR::isRePlay() {
  // Two empty lists would count as a permutation, hence the test for empty. The players themselves
  // are compared, not their uids, so the same people in a game of their own are no replay.
  return Inst() && !Inst()->orderPlayers.empty() && std::ranges::is_permutation(Inst()->orderPlayers, Manager().OrderPlayers());
}

void GameHistoryMGR::Replay(const QString& jsonGameOver) {
  const GameHistory history(jsonGameOver);
  GlobalData::Get().ScoreBoardMode = GlobalData::Score_Board_Mode::ScoreBoardModeOff;
  // `isInitOk` comes first: CanPlay asks for the type of the first record, and there may be none.
  if (!history.isInitOk || !CanPlay(history)) {
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::replayFailed), LocalizationHelper::Text(Texts::replayFailedText));
    return;
  }
  if (Manager().isStartGame()) Manager().DoExitGame();
  Seat(history);
  Manager().OnStartGame();
  // An earlier loop may still be waiting out its second; it would find isRePlay true again and
  // throw its own keys into this game.
  StopSteps("PlayDarts");
  StartSteps("PlayDarts", PlayDarts(history));
}

void GameHistoryMGR::Seat(const GameHistory& history) {
  GameMGR& manager = Manager();
  manager.ReserGamePlayer();
  manager.DoCreateGame(GAME_MODE::VYD_PLAY);
  CreateGameParam& param = manager.getGameParam();
  param.AddGameType(history.gameType());
  param.SetPlayerCount(int(history.orderUids.size()));
  if (history.is2v2) param.gameZizOravType = GAME_VYD_PLAY_TYPE::VYD_PLAY_2V2;
  for (int index = 0; index < param.PlayerCount(); ++index)
    manager.AddGamePlayer(StandInFor(history.orderUids[index], index), param.playerSettings[index]);
  // From here on isRePlay holds, so already when the game starts.
  orderPlayers = manager.OrderPlayers();
}

// Each step asks the game where it stands, so a film, the menu or an undo doesn't put it out of step.
Steps GameHistoryMGR::PlayDarts(GameHistory history) {
  // The history is the steps' own copy, as they outlive the call of Replay.
  while (isRePlay() && Manager().isStartGame()) {
    if (GameBase* game = Manager().GetCurGame()) PlayNext(history, *game);
    co_await Seconds{secondsPerDart};
  }
}
