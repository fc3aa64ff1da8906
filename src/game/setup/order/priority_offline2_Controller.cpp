#include "game/setup/order/priority_offline2_Controller.h"
#include "game/framework/GameMGR.h"
#include "game/framework/OnlineChoice.h"
#include "game/framework/RoomLink.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/setup/seats/Seats.h"
#include "players/UserFile.h"
#include "players/UserPhotos.h"
#include "shell/LocalizationHelper.h"

namespace {
GameMGR& Manager() { return *GameMGR::Inst(); }
}  // namespace

void priority_offline2_Controller::Start() {
  if (!GameMGR::Inst()) return;
  ThrowOrderBase::Start();
  isOnline = Manager().isOnlineMode();
  if (isOnline && Manager().SeatedPlayers().empty()) return ToOnlineChoice();  // the user has left the room meanwhile
  isTeams = Manager().is2v2();
  if (isOnline && AppMode::IsBasketball()) gameOfAll = LocalizationHelper::GameName(Manager().getGameParam().GetGameType(0));
  HandOverFirstThrow();
  Manager().TakeFirstLegsRules();  // they stand beside the names
  OnSeatsChanged();
  if (!isOnline) return;
  RoomLink::Get().RequestStart();
  const auto refresh = [this] {
    if (!isTossing) UpdateDataToUI();
  };
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, refresh);
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, refresh);
}

// Between the legs of a match the other side begins, unless the one that began is behind.
void priority_offline2_Controller::HandOverFirstThrow() {
  if (!Manager().getGameParam().isMatchGame) return;
  const auto [first, second] = GameRecordMGR::Inst()->GetVSofMatchGame();
  Manager().HandOverFirstThrow(first >= second);
}

// The order stays, also one that was drawn. Legs that are won belong to those who sat there.
void priority_offline2_Controller::OnSeatsChanged() {
  if (GameMGR::appFollowStep() == AppFollowStep::player_select) {
    int seat = 0;
    for (const auto& player : Manager().SeatedPlayers()) {
      const UserPtr user = UserMGR::Inst()->GetPlayUser(seat++);
      if (!user || user == player->userInfo) continue;
      user->setting = player->userInfo->setting;
      player->userInfo = user;
      if (user->uid < 0) UserFile::Inst()->LoadUserInfo(*user);  // as GameMGR does with those who sat there from the start
    }
  }
  if (!isTossing) UpdateDataToUI();
}

void priority_offline2_Controller::UpdateDataToUI() {
  QVariantList shown;
  const GAME_TYPE game = Manager().getGameParam().GetGameType(Manager().curGameIndex());
  for (const auto& player : Manager().SeatedPlayers()) {
    const int place = gameOfAll.value().isEmpty() ? Manager().getPlayerIndexByUid(player->uid()) : int(shown.size());
    QVariantMap seat = Seats::Shown(*player->userInfo, player->setting(), game, place);
    if (player->matchColor >= 0) seat["color"] = player->matchColor;
    shown << seat;
  }
  players = shown;
}

void priority_offline2_Controller::OrderGamePlayer() {
  if (!isOnline && !isTossing) OnToss(Manager().OrderGamePlayer());
}

void priority_offline2_Controller::OnToss(bool isChange) {
  const GameMGR::Players& seated = Manager().SeatedPlayers();
  if (seated.empty() || !gameOfAll.value().isEmpty()) return;
  const int firstSeat = int(std::ranges::find(seated, Manager().OrderPlayers().front()) - seated.begin());
  ShowToss(firstSeat, isChange);
}

bool priority_offline2_Controller::SwitchGamePlayer(int sourceIndex, int targetIndex) {
  if (isOnline || isTossing) return false;
  const bool isSwapped = Manager().SwitchGamePlayer(sourceIndex, targetIndex);
  UpdateDataToUI();
  return isSwapped;
}

void priority_offline2_Controller::StartGame() {
  if (!isOnline) Manager().DoStartGame();
}

void priority_offline2_Controller::DoBack() {
  // Legs that are won belong to those who sit there now.
  if (Manager().getGameParam().isMatchGame && Manager().curGameIndex() > 0) return SceneChanger::ToMatchGameRanking();
  if (!isOnline) return SceneChanger::ToSelectPlayers();
  RoomLink::Get().CloseRoom();
  Manager().isStandalone() ? SceneChanger::ToGameSelect() : ToOnlineChoice();
}
