/*
 * Holds the chosen level and the selected seat, and turns the guest on a seat into a robot and
 * back. A guest is a user whose uid is below 0, and GuestOn filters out everybody else. Select
 * works out from the current seats whether a robot may go there, so DoSetAI and UnDoAI run it
 * again after they change one. SeatRobot and ReLocalUserAI are static and leave that to their
 * caller.
 */
#include "game/framework/robots/AIControllerUIHelper.h"
#include "game/framework/robots/RobotTable.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

static UserPtr GuestOn(int seat) {
  UserPtr user = UserMGR::Inst()->GetPlayUser(seat);
  return user && user->uid < 0 ? user : nullptr;
}

// The clamp keeps level - 1 inside the averages in Choose: a setting of 0 gives level 1.
void AIControllerUIHelper::Wake() { Choose(std::clamp(GlobalGameSetting::Get().iMatch, 1, RobotTable::levels)); }

void AIControllerUIHelper::SetGame(GAME_TYPE gameType, int players, bool isMatchGame) {
  playerCount = players;
  isCanAddAI = !isMatchGame && players > 1 && GameTypeExtends::Allows(gameType).robots == GameAllows::Robots::CanBeAdded;
  Select(selectedSeat);
}

void AIControllerUIHelper::Choose(int level) {
  curAILevel = level;
  photo = Portraits::Robot(level);
  average = RobotTable::averages[level - 1];
}

void AIControllerUIHelper::Left() { Choose(curAILevel > 1 ? curAILevel - 1 : RobotTable::levels); }

// Wraps round at the top: 3 % 5 + 1 is 4, but 5 % 5 + 1 is 1.
void AIControllerUIHelper::Right() { Choose(curAILevel % RobotTable::levels + 1); }

void AIControllerUIHelper::OpenAIPanel() {
  if (isCanAddAI && !IsFillUpAI()) isPanelOpen = true;
}

bool AIControllerUIHelper::IsFillUpAI() const {
  const auto isRobot = [](int seat) {
    const UserPtr user = UserMGR::Inst()->GetPlayUser(seat);
    return user && user->isAI;
  };
  // With four players, the third robot fills the game up.
  return !debug && std::ranges::count_if(std::views::iota(0, playerCount), isRobot) >= playerCount - 1;
}

int AIControllerUIHelper::LastFreeSeat() const {
  std::optional<int> named, free;
  // Later seats overwrite earlier ones, so the highest seat of each kind remains; without any such
  // guest the answer is 0.
  for (int seat = 0; seat < playerCount; ++seat)
    if (const UserPtr guest = GuestOn(seat); guest && !guest->isAI)
      (guest->nickName() == UserInfo::GuestName(guest->uid) ? free : named) = seat;
  return free.value_or(named.value_or(0));
}

void AIControllerUIHelper::Select(int seat) {
  selectedSeat = seat;
  canSeatRobot = isCanAddAI && seat < playerCount && !IsFillUpAI() && GuestOn(seat);
}

void AIControllerUIHelper::DoSetAI() {
  const int seat = selectedSeat;
  // The seat's user may have changed since the last selection, so canSeatRobot is worked out
  // afresh.
  Select(seat);
  if (!canSeatRobot) return;
  SeatRobot(seat, curAILevel);
  // Comes before the signal, whose receiver may select another seat; afterwards it would undo
  // that.
  Select(seat);
  isPanelOpen = false;
  emit robotSeated(seat);
}

void AIControllerUIHelper::SeatRobot(int seat, int level) {
  const UserPtr guest = GuestOn(seat);
  if (!guest) return;
  guest->isAI = true;
  guest->Level = level;
  guest->AIName = LocalizationHelper::Text(Texts::robotName, {QString::number(seat + 1), QString::number(level)});
}

void AIControllerUIHelper::UnDoAI(int seat) {
  const UserPtr guest = GuestOn(seat);
  // The exchange clears the flag and tells whether it was set, so a seat without a robot sends no
  // signal.
  if (!guest || !std::exchange(guest->isAI, false)) return;
  Select(seat);
  emit robotLeft(seat);
}

void AIControllerUIHelper::ReLocalUserAI() {
  for (int seat = 0; seat < UserInfo::MAX_LOCAL_USER; ++seat)
    if (const UserPtr guest = GuestOn(seat)) guest->isAI = false;
}
