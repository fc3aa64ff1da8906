/*
 * Seats the players and finds them again by seat or uid. Wake builds the default guests and party
 * users from two tables; later calls move people between the seat arrays. These hold shared
 * pointers, so one record can sit in several of them, and a change to it shows in all. Negative
 * uids belong to the default users.
 */
#include "players/UserMGR.h"
#include "engine/App.h"
#include "players/AGSDHandler.h"
#include "players/Portraits.h"
#include "players/UserFile.h"
#include "players/UserLists.h"
#include "shell/AppMode.h"

using namespace UserLists;

namespace {

struct DefaultUser {
  qint64 uid;
  const char* name;  // none: the guest's, in the current language
  qint64 photoId;
  const char* country;
  const char* portrait;
};

constexpr DefaultUser defaultLocals[] = {
    {-1, nullptr, 0, "Vyd", "local1"},
    {-2, nullptr, 1, "Taiwan", "local2"},
    {-3, nullptr, 2, "China", "local3"},
    {-4, nullptr, 3, "Koren", "local4"},
};

// The uids -1 to -4 occur in both tables, but MakeUser runs for each row, so the party's -1 and
// the seats' -1 are two records.
constexpr DefaultUser defaultParty[] = {
    {-1, nullptr, 2, "Vyd", "local1"},   {-2, nullptr, 5, "Taiwan", "local2"}, {-3, nullptr, 6, "China", "local3"},
    {-4, nullptr, 7, "Koren", "local4"}, {-5, "CowBoy", 8, "Japan", "cowboy"}, {-6, "Pig", 9, "Italy", "pig"},
    {-7, "Ninja", 10, "USA", "ninja"},   {-8, "POP", 11, "Vyd", "pop"},
};

UserPtr MakeUser(const DefaultUser& given) {
  auto user = std::make_shared<UserInfo>();
  user->uid = given.uid;
  user->SetNickName(given.name ? given.name : UserInfo::GuestName(given.uid));
  user->characterName = given.name;
  user->photoId = given.photoId;
  user->country = given.country;
  user->SetPhoto(Portraits::Jpeg(given.portrait));
  user->SetInGameAnimation("AnimFancy");
  // Comes last, so that whatever it loads goes over the table's values instead of being
  // overwritten by them.
  UserFile::Inst()->LoadUserInfo(*user);
  return user;
}

// Whoever already sits elsewhere swaps seats, and keeps the name and the picture that he has there.
bool MoveToSeat(std::span<UserPtr> seats, int seat, const UserPtr& user) {
  if (!user || !IsPlace(seats, seat)) return false;
  if (Holds(seats[seat], user->uid)) return true;

  const int formerSeat = IndexOf(seats, user->uid);
  // A swap moves the record already seated, not the one passed in, as the two may be different
  // objects with one uid. Seats -1, -2, -3, -4 with uid -3 sent to seat 0 become -3, -2, -1, -4.
  // With formerSeat at -1 the newcomer takes the seat, and whoever sat there drops out.
  const UserPtr replaced = std::exchange(seats[seat], formerSeat < 0 ? user : seats[formerSeat]);
  if (replaced && replaced->uid < 0) replaced->isAI = false;
  if (formerSeat >= 0) seats[formerSeat] = replaced;
  return true;
}

}  // namespace

void UserMGR::Wake() {
  CreateDefaultLocalUser();
  CreateDefaultPartyUsers();
  connect(&App::Get(), &App::MayEnd, this, [] { AGSDHandler::SaveUnsaved(); });
  connect(&App::Get(), &App::SigningOut, this, [this] {
    qInfo("On Application Quit");
    DoLogout(true);
  });
}

bool UserMGR::IsStandalone() { return AppMode::Inst()->isStandalone(); }

const UserPtr& UserMGR::mainUser() {
  if (!main) main = std::make_shared<UserInfo>();
  // Written again on each call: after SetMainUser, slot 0 follows only once this has run.
  partyUsers[0] = main;
  return main;
}

void UserMGR::CreateDefaultLocalUser() {
  std::ranges::transform(defaultLocals, defaultLocalUsers.begin(), MakeUser);
  standaloneLocalUsers = localUsers = defaultLocalUsers;
  mainUser();
}

void UserMGR::CreateDefaultPartyUsers() {
  std::ranges::transform(defaultParty, defaultPartyUsers.begin(), MakeUser);
  for (const UserPtr& user : defaultPartyUsers) user->isOnline = true;
}

UserPtr UserMGR::GetLocalUser(int seat) const { return At(localUsers, seat); }
UserPtr UserMGR::GetStandaloneLocalUser(int seat) const { return At(standaloneLocalUsers, seat); }
UserPtr UserMGR::GetDefaultLocalUser(int seat) const { return At(defaultLocalUsers, seat); }
UserPtr UserMGR::GetOnlineUser(int seat) const { return At(onlineUsers, seat); }
UserPtr UserMGR::GetPlayUser(int seat) const { return At(PlaySeats(), seat); }
UserPtr UserMGR::GetLocalUserByUID(qint64 uid) const { return Find(localUsers, uid); }
UserPtr UserMGR::GetPlayUserByUid(qint64 uid) const { return Find(PlaySeats(), uid); }
int UserMGR::FindPlayUserByUid(qint64 uid) const { return IndexOf(PlaySeats(), uid); }

// A guest goes to the seats of the current mode, a partner to the local seats in either mode.
// False means that nobody was found, the seat is out of range, or the partner sits there already.
bool UserMGR::SetPlayUser(int seat, qint64 uid, bool isOnline) {
  if (!IsPlace(localUsers, seat)) return false;
  if (isOnline) {
    SeatOnline(seat, uid);
    return true;
  }
  if (uid < 0) {
    const UserPtr guest = Find(defaultLocalUsers, uid);
    if (guest) (IsStandalone() ? standaloneLocalUsers : localUsers)[seat] = guest;
    return guest != nullptr;
  }

  UserPtr partner;
  for (const UserPtr& user : partyUsers)
    if (Holds(user, uid)) partner = user;
  if ((uid > 0 && !partner) || Holds(localUsers[seat], uid)) return false;
  localUsers[seat] = partner;
  return true;
}

void UserMGR::SeatOnline(int seat, qint64 uid) {
  UserPtr& place = onlineUsers[seat];
  if (uid == mainUser()->uid) place = main;
  if (Holds(place, uid)) return;

  place = Find(partyUsers, uid);
  if (place) return;
  // A stranger's record must be in place before the reply comes, because UpdatePlayerInfo fills
  // only records that it finds by uid.
  place = std::make_shared<UserInfo>();
  place->uid = uid;
  place->loginType = LoginType::CUSTOM;
  DoGetPlayerInfo(uid);
}

bool UserMGR::SetLocalUser(int seat, int partnerSlot) { return MoveToSeat(localUsers, seat, At(partyUsers, partnerSlot)); }

bool UserMGR::SetStandaloneLocalUser(int seat, int defaultPartyUser) {
  return MoveToSeat(standaloneLocalUsers, seat, At(defaultPartyUsers, defaultPartyUser));
}
