/*
 * Builds the rows for the partner panel from UserMGR's lists: the current partners or, with
 * showsHistory set, the former ones. Changes of partners, seats and photos lead to Refresh, which
 * makes the whole list anew. A search runs beside this: DoSearch keeps the trimmed text in
 * `searched`, the Found signal turns it into a name and a photo, and AskFound sends the same text
 * on as a request.
 */
#include "lobby/slots/PartnerListController.h"
#include "game/framework/GameMGR.h"
#include "net/partners/PartnerController.h"
#include "net/rooms/RoomController.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/SignInOffer.h"

namespace {

constexpr int historyRows = 7;

UserMGR& Users() { return *UserMGR::Inst(); }

// A seat beyond the current number of players is shown as -1: in a game for four, seat 5 becomes
// -1 and seat 3 stays. The main user counts as online whatever the flag says.
QVariantMap RowOf(const UserPtr& user) {
  if (!user) return {};
  const int seat = Users().FindPlayUserByUid(user->uid);
  return {{"name", user->nickName()},
          {"photo", user->ShownPhoto()},
          {"isOnline", user->isOnline || user == Users().mainUser()},
          {"isInGame", user->isInGame},
          {"seat", seat < GameMGR::Inst()->getGameParam().PlayerCount() ? seat : -1},
          {"day", LocalizationHelper::Date(user->add_partner_day)}};
}

}  // namespace

void PartnerListController::Start() {
  PartnerController* partners = PartnerController::Inst();
  connect(partners, &PartnerController::PartnersChanged, this, &PartnerListController::Refresh);
  connect(RoomController::Inst(), &RoomController::SeatsChanged, this, &PartnerListController::Refresh);
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, &PartnerListController::Refresh);
  isSearching.setBinding(partners->isSearchingBindable().makeBinding());
  hasHistory.setBinding(partners->hasHistoryBindable().makeBinding());
  connect(partners, &PartnerController::Found, this, [this](const QString& name, const QByteArray& jpeg) {
    // ForgetSearch empties the text, so an answer that arrives after it is dropped here.
    if (searched.isEmpty()) return;
    // The old picture lives in `shown` until the handler ends, by which time foundPhoto already
    // has the new address.
    const HeldPicture shown = std::exchange(picture, HeldPicture(jpeg));
    foundPhoto = picture.Url();
    // The searched text stands in for a missing name, since an empty foundName means that nobody
    // was found.
    foundName = name.isEmpty() ? searched : name;
  });
  Refresh();
  Users().DoLoadParnerList();
}

void PartnerListController::Refresh() {
  QVariantList shown;
  if (showsHistory) {
    for (int index = 0; index < historyRows; ++index)
      if (const UserPtr former = Users().GetInfoGetHistoryPartner(index)) shown << RowOf(former);
  } else {
    // An empty place still gives a row, which keeps the row number equal to the slot that
    // DoRemovePartner expects.
    for (int slot = 0; slot < UserInfo::MAX_PARTY_USER; ++slot) shown << RowOf(Users().GetPartner(slot));
  }
  rows = shown;
}

void PartnerListController::ShowHistory(bool shows) {
  showsHistory = shows;
  if (shows) Users().DoLoadPartnerHistory();
  Refresh();
}

void PartnerListController::DoRemovePartner(int slot) { PartnerController::DoRemovePartner(slot, true); }

void PartnerListController::AskAgain(int historyIndex) {
  if (const UserPtr former = Users().GetInfoGetHistoryPartner(historyIndex))
    PartnerController::DoAddPartner(QString::number(former->uid));
}

void PartnerListController::DoSearch(const QString& email) {
  // A second search is ignored while one runs; otherwise the pending answer would be shown under
  // the newer text.
  if (isSearching) return;
  searched = email.trimmed();
  if (!searched.isEmpty()) PartnerController::DoSearch(searched);
}

void PartnerListController::ForgetSearch() {
  searched.clear();
  foundName = QString();
}

void PartnerListController::OpenCodes() { Users().isGuest ? OfferSignIn(this) : void(showsCodes = true); }

void PartnerListController::AskFound() { PartnerController::DoAddPartner(searched); }
