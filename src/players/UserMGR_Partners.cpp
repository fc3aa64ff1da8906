/*
 * Keeps the partner list and its history, and answers requests for partnership. Slot 0 belongs to
 * the main user, so partners are added and removed from slot 1 up. Ending partnerships takes two
 * stages: RemovePartners sends the requests with a pause between them, and RemovePartner frees
 * slot and seat. Half an hour without a call of UpdatePartnerActionTime sets off the same removal
 * as signing out.
 */
#include "engine/Service.h"
#include "players/PlayerServices.h"
#include "players/UserLists.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

using namespace UserLists;

namespace {

constexpr double partnerActionTimeoutSeconds = 1800;
constexpr double removalGapSeconds = 0.2;

enum Status { SignedOut, SignedIn, Playing };

// 2 sets both flags, 1 only isOnline, 0 neither; any other number leaves the user as he was.
void SetStatus(UserInfo& user, int status) {
  if (status < SignedOut || status > Playing) return;
  user.isOnline = status != SignedOut;
  user.isInGame = status == Playing;
}

// Gives the new record; none when the list is full or has that uid.
UserPtr AddInto(std::span<UserPtr> list, qint64 uid, qint64 photoId, const QString& nickName, const QString& status) {
  const auto place = std::ranges::find(list, nullptr);
  if (place == list.end() || Find(list, uid)) return nullptr;

  const UserPtr user = *place = std::make_shared<UserInfo>();
  user->uid = uid;
  user->photoId = photoId;
  user->SetNickName(nickName);
  user->loginType = LoginType::CUSTOM;
  // Text that is no number becomes 0, so the user counts as signed out.
  SetStatus(*user, status.toInt());
  return user;
}

}  // namespace

UserPtr UserMGR::GetPartner(int slot) {
  if (IsStandalone()) return At(defaultPartyUsers, slot);
  return slot == 0 ? mainUser() : At(partyUsers, slot);
}

UserPtr UserMGR::GetPartnerByUid(qint64 uid) const {
  return IsStandalone() ? FindInAny({partyUsers, defaultPartyUsers}, uid) : Find(partyUsers, uid);
}

bool UserMGR::SetPartyUser(int slot, UserPtr user) {
  if (!IsPlace(partyUsers, slot)) return false;
  partyUsers[slot] = std::move(user);
  return true;
}

// Slot 0 is left out because the main user would keep this true for ever, and Logout waits for it
// to turn false.
bool UserMGR::HasPartners() const { return std::any_of(partyUsers.begin() + 1, partyUsers.end(), std::identity()); }

void UserMGR::ResetPartner() { std::fill(partyUsers.begin() + 1, partyUsers.end(), nullptr); }

bool UserMGR::AddPartner(qint64 uid, qint64 photoId, const QString& nickName, const QString& status) {
  return AddInto(std::span(partyUsers).subspan(1), uid, photoId, nickName, status) != nullptr;
}

void UserMGR::RemovePartner(qint64 uid) {
  if (const int seat = IndexOf(localUsers, uid); seat >= 0) {
    localUsers[seat] = nullptr;
    // The first default guest who is not seated takes the free seat: when 77 leaves -1, 77, -3,
    // -4, guest -2 gets seat 1.
    const auto guest = std::ranges::find_if(defaultLocalUsers, [&](const UserPtr& user) { return !Find(localUsers, user->uid); });
    if (guest != defaultLocalUsers.end()) localUsers[seat] = *guest;
  }
  // For an unknown uid IndexOf gives -1, which SetPartyUser refuses.
  SetPartyUser(IndexOf(partyUsers, uid), nullptr);
}

void UserMGR::UpdateParterStatus(qint64 uid, int status) {
  for (const UserPtr& user : {Find(partyUsers, uid), Find(partyUsersOfHistory, uid)})
    if (user) SetStatus(*user, status);
}

UserPtr UserMGR::GetInfoGetHistoryPartner(int index) const { return At(partyUsersOfHistory, index); }

bool UserMGR::AddHistoryPartner(qint64 uid, qint64 photoId, const QString& nickName, const QString& status,
                                const QString& addDate) {
  const UserPtr user = AddInto(partyUsersOfHistory, uid, photoId, nickName, status);
  if (user) user->add_partner_day = addDate;
  return user != nullptr;
}

void UserMGR::sortPartnerHistory() {
  std::ranges::stable_sort(partyUsersOfHistory, [](const UserPtr& a, const UserPtr& b) {
    // Greatest add_partner_day first, empty places last. A null never goes before anything, which
    // keeps the order consistent, as the sort requires.
    return a && (!b || a->add_partner_day > b->add_partner_day);
  });
}

void UserMGR::DoLoadParnerList() { Service<PlayersServer>::Get().RequestPartnerList(); }

void UserMGR::DoLoadPartnerHistory() { Service<PlayersServer>::Get().RequestPartnerHistory(); }

void UserMGR::DoShowPartnerRequest(qint64 inviterUid, const QString& inviterName) {
  MessageBox::Remove(partnerRequests.take(inviterUid));  // who asks twice is answered once
  const auto request = MessageBox::ShowSubmit(LocalizationHelper::Text(Texts::newPartner),
                                              LocalizationHelper::Text(Texts::wouldBePartner, {inviterName}),
                                              LocalizationHelper::Text(Texts::ok), LocalizationHelper::Text(Texts::notNow));
  // Kept by uid, so that a second request from the same person can replace this box.
  partnerRequests[inviterUid] = request;
  request->OnResult(this, [this, inviterUid](MessageBoxResult answer) {
    partnerRequests.remove(inviterUid);
    Service<PlayersServer>::Get().AnswerPartnerRequest(inviterUid, answer == MessageBoxResult::SUBMIT);
  });
}

void UserMGR::UpdatePartnerActionTime() {
  CancelCall("PartnerTimeout");
  CallLater("PartnerTimeout", partnerActionTimeoutSeconds, [this] {
    qInfo("No partner action for %.0f s: the partnerships end", partnerActionTimeoutSeconds);
    // Set again before the removal, so a further idle half hour sets it off once more.
    UpdatePartnerActionTime();
    StartPartnerRemoval();
  });
}

void UserMGR::StartPartnerRemoval() {
  // A run still under way is stopped, and the new one begins again at slot 1.
  StopSteps("RemovePartners");
  StartSteps("RemovePartners", RemovePartners());
}

// A slot empties when the server confirms.
Steps UserMGR::RemovePartners() {
  for (int slot = 1; slot < std::ssize(partyUsers); ++slot) {
    // Looked at when its turn comes, so a partner who left during the pauses is skipped. Freed
    // slots stay as gaps, which keeps the later numbers right.
    if (!partyUsers[slot]) continue;
    Service<PlayersServer>::Get().RequestPartnerRemoval(slot);
    co_await Seconds{removalGapSeconds};
  }
}
