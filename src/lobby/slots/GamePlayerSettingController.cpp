/*
 * Fills the seats before a game with partners, guests and robots, and leads on to the throwing
 * order or straight into the game. Picks go to the seat in selectedPlayerIndex, and changes end in
 * UpdateLocalUserUI, which rebuilds seats, codes and partner list from the users who sit there
 * now. Signals from the room, the partners and the photos lead to that same method. With a server
 * a partner is invited first, and seated here only if no invitation went out.
 */
#include "lobby/slots/GamePlayerSettingController.h"
#include <QScopedValueRollback>
#include "board/input/GMToolController.h"
#include "game/framework/GameMGR.h"
#include "game/setup/seats/Seats.h"
#include "lobby/codes/QRCodes.h"
#include "net/partners/PartnerController.h"
#include "net/rooms/PartnerSeats.h"
#include "net/rooms/RoomController.h"
#include "players/PlayerNames.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/SceneChanger.h"

namespace {

constexpr int guestPhotoQuality = 51;

CreateGameParam& Param() { return GameMGR::Inst()->getGameParam(); }

// What leads to the rule screen of the game; none if there is nothing to set.
std::function<void()> WayToRules() {
  // The order of the tests matters: the two games with a screen of their own come before the
  // general look into the table.
  const GAME_TYPE type = Param().GetGameType(0);
  if (GameTypeExtends::isZeroOne(type)) return SceneChanger::ToSetting01;
  if (type == GAME_TYPE::CRICKET_STCRICKET) return SceneChanger::ToSettingCricket;
  if (GameTable::Of(type).HasRulesToSet()) return SceneChanger::ToSettingBullHunter;
  return {};
}

void ForgetTypedNames() {
  for (int seat = 0; seat < Param().PlayerCount(); ++seat)
    if (const UserPtr user = UserMGR::Inst()->GetPlayUser(seat)) user->isCustomName = false;
  for (int slot = 0; slot < UserInfo::MAX_PARTY_USER; ++slot)
    if (const UserPtr user = UserMGR::Inst()->GetPartner(slot); user && !user->characterName.isEmpty())
      user->isCustomName = false;
}

}  // namespace

void GamePlayerSettingController::Start() {
  GMToolController::RegUIEvent(
      this, [this] { DoBackClick(); }, [this] { DoOK(); });
  GameMGR& manager = *GameMGR::Inst();
  // A look at the rules or at the throwing order keeps them.
  if (std::exchange(AppMode::Inst()->appFollowStep, AppFollowStep::player_select) == AppFollowStep::game_select)
    ForgetTypedNames();
  manager.MarkAsOver();
  Seats::FitRobots(Param());

  const GAME_TYPE type = Param().GetGameType(0);
  gameName = Param().NameOf(type);
  rules = Seats::RulesInForce(Param());
  isTeams = Param().is_2vs2();
  isMatch = Param().isMatchGame;
  isBasketball = AppMode::IsBasketball();
  isStandalone = manager.isStandalone();
  // Taken from the same function that OpenGameSetting uses, so the setting is offered exactly when
  // there is a screen to open.
  hasGameSetting = bool(WayToRules());
  aiHelper->SetGame(type, Param().PlayerCount(), Param().isMatchGame);

  // Once a seat has been picked by hand the light moves on after a robot sits down; before that
  // only the display is renewed.
  connect(aiHelper, &AIControllerUIHelper::robotSeated, this, [this] { isSeatChosen ? GoNextSelect() : UpdateLocalUserUI(); });
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, &GamePlayerSettingController::UpdateLocalUserUI);
  FollowServer();
  RoomController::Inst()->RenewStartedRoom();
  // Back from the throwing order the user has a seat, and the next invitation is for another.
  SetHighlight(RoomController::HasServer() ? std::max(0, PartnerSeats::FreeSeatFrom(0)) : 0);
}

void GamePlayerSettingController::FollowServer() {
  const auto refresh = &GamePlayerSettingController::UpdateLocalUserUI;
  const RoomController* room = RoomController::Inst();
  connect(PartnerController::Inst(), &PartnerController::PartnersChanged, this, refresh);
  connect(room, &RoomController::SeatsChanged, this, refresh);
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, refresh);
  // An answer counts only while Next is waiting for it; one that comes after Back is ignored.
  connect(room, &RoomController::LocalStartAnswered, this, [this] {
    if (isWaiting) GoOn();
  });
}

void GamePlayerSettingController::ShowRoom() {
  const bool isOpen = RoomController::HasServer() && RoomController::Inst()->IsOpen();
  const qint64 owner = UserMGR::Inst()->mainUser()->uid;
  QStringList codes;
  for (int seat = 0; seat < Param().PlayerCount(); ++seat) {
    const UserPtr user = UserMGR::Inst()->GetPlayUser(seat);
    // A code is offered for a seat in an open room whose user has a negative uid and isn't a
    // robot. Other seats get an empty text, so the position in `codes` remains the seat number.
    const bool isFree = isOpen && user && user->uid < 0 && !user->isAI;
    codes << (isFree ? QRCodes::Seat{owner, Param().gameRoomID, seat}.Text() : QString());
  }
  // Closes the big code when the lit seat no longer has one, for instance because somebody has sat
  // down there.
  if (codes.value(selectedPlayerIndex).isEmpty()) showsSeatCode = false;
  seatCodes = codes;
  // Room 12345 of owner 678 gives "12345,678".
  roomName = isOpen ? Param().gameRoomID + ',' + QString::number(owner) : QString();
}

void GamePlayerSettingController::DoShowBigQRCode(int seat) {
  // The same seat again closes the code, while another seat keeps it open and switches to that
  // one. The old index is needed here, so SetHighlight comes after.
  showsSeatCode = !showsSeatCode || seat != selectedPlayerIndex;
  SetHighlight(seat);
}

// A partner is asked on his own phone, unless he is in the room already or can't be reached.
bool GamePlayerSettingController::Invite(const UserInfo& user, int seat) {
  RoomController& room = *RoomController::Inst();
  // False means that nobody was asked, and DoJoinGame then seats the partner itself.
  if (!room.HasServer() || user.uid <= 0 || user.uid == UserMGR::Inst()->mainUser()->uid || room.Holds(user.uid)) return false;
  room.DoInvitedPartner(user.uid, seat);
  return true;
}

void GamePlayerSettingController::AssignToUserInfo(int seat, const QImage& photo) {
  const UserPtr guest = UserMGR::Inst()->GetPlayUser(seat);
  // A uid of 0 or more belongs to no guest, and such a user keeps his own photo.
  if (!guest || guest->uid >= 0) return;
  guest->SetPhoto(Pictures::EncodeJpeg(photo, guestPhotoQuality));
  guest->isUseCustomGuestPhoto = true;
  UpdateLocalUserUI();
}

void GamePlayerSettingController::UpdateLocalUserUI() {
  QVariantList shown;
  for (int seat = 0; seat < Param().PlayerCount(); ++seat)
    if (const UserPtr user = UserMGR::Inst()->GetPlayUser(seat))
      shown << Seats::Shown(*user, *Param().playerSettings[seat], Param().GetGameType(0), seat);
  seats = shown;
  // The seat that is lit at first is the user's own.
  aiHelper->Select(isSeatChosen ? selectedPlayerIndex.value() : aiHelper->LastFreeSeat());
  ShowRoom();
  ShowPartnerList();
}

// Who is seated already is shown as he sits there, with the name that was typed, but never as a robot.
void GamePlayerSettingController::ShowPartnerList() {
  UserMGR& users = *UserMGR::Inst();
  QVariantList shown;
  for (int slot = 0; slot < UserInfo::MAX_PARTY_USER; ++slot) {
    const UserPtr partner = users.GetPartner(slot);
    // The slots are read from the front, and the first empty one ends the list.
    if (!partner) break;
    const int seat = users.FindPlayUserByUid(partner->uid);
    UserInfo& person = *(seat < 0 ? partner : users.GetPlayUser(seat));
    // `person` is the live user and not a copy, so the robot mark is lifted only while his row is
    // made and comes back at the end of each round.
    const QScopedValueRollback asPerson(person.isAI, false);
    shown << Seats::Shown(person, {}, Param().GetGameType(0), seat);
  }
  partners = shown;
  const int ownSeat = users.FindPlayUserByUid(users.mainUser()->uid);
  // A seat beyond the player count is as good as none: whoever sits at seat 2 in a game for two is
  // still offered his own card.
  hasOwnCard = !isStandalone && !users.isGuest && (ownSeat < 0 || ownSeat >= Param().PlayerCount());
}

void GamePlayerSettingController::SetHighlight(int seat) {
  selectedPlayerIndex = seat;
  UpdateLocalUserUI();
}

void GamePlayerSettingController::GoNextSelect() {
  // The search wraps round: with four players, seat 3 is followed by seat 0. If no seat is free,
  // the light simply goes to the next one.
  const int next = (selectedPlayerIndex + 1) % Param().PlayerCount(), free = PartnerSeats::FreeSeatFrom(next);
  SetHighlight(free < 0 ? next : free);
}

void GamePlayerSettingController::OnPartyPlayerSelected(int seat) {
  // Set before SetHighlight, because UpdateLocalUserUI then gives the robot panel this seat and no
  // longer the last free one.
  isSeatChosen = true;
  aiHelper->UnDoAI(seat);
  SetHighlight(seat);
  if (const UserPtr user = UserMGR::Inst()->GetPlayUser(seat)) Invite(*user, seat);
}

void GamePlayerSettingController::ChangeGuestName(int seat, const QString& name) {
  const UserPtr guest = UserMGR::Inst()->GetPlayUser(seat);
  if (!guest || guest->uid >= 0) return;
  const QString line = PlayerNames::InOneLine(name).trimmed();  // its last letter may be half an emoji, after a space
  // An empty line takes the typed name back instead of storing a blank one.
  if (line.isEmpty())
    guest->isCustomName = false;
  else
    guest->SetNickName(line);
  UpdateLocalUserUI();
}

void GamePlayerSettingController::OnNameTyped(int seat) {
  // If another seat has been lit in the meantime, the light stays there.
  if (seat == selectedPlayerIndex) GoNextSelect();
}

void GamePlayerSettingController::DoJoinGame(int partyIndex) {
  UserMGR& users = *UserMGR::Inst();
  const int seat = selectedPlayerIndex;
  const UserPtr partner = users.GetPartner(partyIndex);
  if (!partner) return;
  // Standalone play seats the partner directly. Otherwise Invite is tried first, and the room is
  // told to seat the others only when SetLocalUser has succeeded.
  if (GameMGR::Inst()->isStandalone())
    users.SetStandaloneLocalUser(seat, partyIndex);
  else if (!Invite(*partner, seat) && users.SetLocalUser(seat, partyIndex))
    RoomController::Inst()->SeatOthers();
  aiHelper->UnDoAI(seat);
  isPartnerListOpen = false;
  GoNextSelect();
}

void GamePlayerSettingController::OpenGameSetting() {
  if (const auto open = WayToRules()) open();
}

void GamePlayerSettingController::OnNextClick() {
  if (isWaiting) return;
  // Only a game for two that isn't a match, with a server, waits for the room. There GoOn is
  // called by the answer, or by the timer if none comes within longestWait.
  if (Param().PlayerCount() != 2 || Param().isMatchGame || !RoomController::HasServer()) return GoOn();
  isWaiting = true;
  RoomController::Inst()->DoStartGame();
  CallLater("GoOnAnyway", RoomController::longestWait, [this] { GoOn(); });
}

void GamePlayerSettingController::GoOn() {
  GameMGR& manager = *GameMGR::Inst();
  manager.MakeGamePlayers();  // of those who sit there now
  // A single player outside a match has no throwing order to settle, so his game starts at once.
  if (Param().PlayerCount() == 1 && !Param().isMatchGame) return void(manager.DoStartGame());
  SceneChanger::ToPriorityOffline2();
}

void GamePlayerSettingController::DoOK() {
  // OK goes to whatever is open on top: the robot panel, then the partner list, and only then the
  // step onward.
  if (aiHelper->isPanelOpen) return aiHelper->DoSetAI();
  if (isPartnerListOpen) return DoBackClick();
  OnNextClick();
}

void GamePlayerSettingController::DoBackClick() {
  // Back ends a pending start first, so neither the timer nor a late answer can lead on. It then
  // closes one layer per press: an open panel or list before the big code, and with nothing open
  // it leaves for the game choice.
  CancelCall("GoOnAnyway");
  isWaiting = false;
  if (showsSeatCode && !aiHelper->isPanelOpen && !isPartnerListOpen) return void(showsSeatCode = false);
  if (!aiHelper->isPanelOpen && !isPartnerListOpen) return SceneChanger::ToGameSelect();
  aiHelper->CloseAIPanel();
  isPartnerListOpen = false;
}
