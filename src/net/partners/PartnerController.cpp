/*
 * Keeps the partner lists in step with the server. Requests go out in two ways: through `Request`,
 * which needs a signed-in user and waits for the answer, or straight through `SendC2S`, which does
 * neither. The listeners set up in `Wake` take replies and pushes alike, change the lists in
 * `UserMGR` and then emit signals, so that whoever reads the lists on a signal finds them changed.
 * The stamped helpers also note the time of the last partner action there.
 */
#include "net/partners/PartnerController.h"
#include <QJsonArray>
#include "net/QvNetworkController.h"
#include "net/partners/PartnerRows.h"
#include "players/JsonNumbers.h"
#include "players/UserLists.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

using namespace JsonNumbers;

namespace {

UserMGR& Users() { return *UserMGR::Inst(); }

struct Entry {
  qint64 uid, photoId;
  QString nickName, status;
};

std::optional<Entry> ReadEntry(const QJsonValue& entry) {
  const auto uid = Long(entry["uid"]), photoId = Long(entry["photoId"]);
  // The photo id may be 0 but has to be readable, while a uid must be above 0.
  if (!uid || *uid <= 0 || !photoId) return {};
  return Entry{*uid, *photoId, NetEventBase::Text(entry["nickName"]), NetEventBase::Text(entry["status"])};
}

void FetchDetails(const Entry& entry) {
  UserPhotos::Inst()->DoDownloadUserPhoto(entry.uid, entry.photoId);
  Users().DoGetPlayerInfo(entry.uid);
}

}  // namespace

void PartnerController::SendStamped(const NetRow& row, const QJsonObject& body) {
  NetEventBase::Of(row).SendC2S(body);
  Users().UpdatePartnerActionTime();
}

bool PartnerController::RequestStamped(const NetRow& row, const QJsonObject& body) {
  // Stamped even when `Request` turns the user away.
  Users().UpdatePartnerActionTime();
  return Inst()->Request(row, body);
}

void PartnerController::ListenStamped(QObject* owner, const NetRow& row, NetEventBase::OnSuccess onSuccess,
                                      const ReplyErrors* ofPush) {
  // The handlers refer to the row, and to `ofPush` below, so both must outlive the listener.
  const auto succeed = [&row, onSuccess](const QJsonObject& reply) {
    Users().UpdatePartnerActionTime();
    Inst()->OnAnswered(row);
    if (onSuccess) onSuccess(reply);
  };
  NetEventBase::Of(row).Listen(owner, succeed, [&row, ofPush](int code) {
    Users().UpdatePartnerActionTime();
    // The same message comes as the answer to this user's request or as a push caused by another;
    // the awaited list tells which, and so which texts fit.
    const bool isAwaited = Inst()->OnAnswered(row);
    (isAwaited || !ofPush ? row.errors : *ofPush).Warn(code);
  });
}

void PartnerController::ListenAwaited(const NetRow& row, NetEventBase::OnSuccess onSuccess) {
  // `onSuccess` is called unchecked here, so an empty one would throw.
  const auto succeed = [this, &row, onSuccess](const QJsonObject& reply) {
    OnAnswered(row);
    onSuccess(reply);
  };
  NetEventBase::Of(row).Listen(this, succeed, [this, &row](int code) {
    OnAnswered(row);
    row.errors.Warn(code);
  });
}

void PartnerController::Wake() {
  ListenStamped(this, Rows::addPartner, [](const QJsonObject&) {
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::requestSent), LocalizationHelper::Text(Texts::onceAccepted));
  });
  ListenStamped(this, Rows::addPartnerByQRCode, [this](const QJsonObject&) { emit CodeAccepted(); });
  ListenStamped(this, Rows::addPartnerRequest, [](const QJsonObject& push) {
    const auto inviter = Long(push["inviter"]);
    // The user's own uid coming back as inviter is ignored.
    if (inviter && *inviter != Users().mainUser()->uid)
      Users().DoShowPartnerRequest(*inviter, NetEventBase::Text(push["nickName"]));
  });
  ListenStamped(this, Rows::addPartnerResponse, std::bind_front(&PartnerController::OnNewPartner, this), &Rows::requestRefused);
  ListenAwaited(Rows::removePartner, std::bind_front(&PartnerController::OnRemoved, this));
  NetEventBase::Of(Rows::getPartnersList).Listen(this, std::bind_front(&PartnerController::OnList, this));
  ListenAwaited(Rows::getPartnersHistory, std::bind_front(&PartnerController::OnHistory, this));
  NetEventBase::Of(Rows::partnerStatus).Listen(this, std::bind_front(&PartnerController::OnStatus, this));
  const auto showFound = [this](const QJsonObject& reply) {
    isSearching = false;
    // An answer after the ten seconds is dropped, since the user has been told of the failure by
    // then.
    if (OnAnswered(Rows::searchPartner))
      emit Found(NetEventBase::Text(reply["nickName"]), QByteArray::fromHex(reply["photo"].toString().toLatin1()));
  };
  NetEventBase::Of(Rows::searchPartner).Listen(this, showFound, [this](int code) {
    isSearching = false;
    OnAnswered(Rows::searchPartner);
    Rows::searchPartner.errors.Warn(code);
  });
}

void PartnerController::DoAddPartner(const QString& emailOrUid) { RequestStamped(Rows::addPartner, {{"email", emailOrUid}}); }

void PartnerController::DoAddPartnerByQRCode(qint64 inviterUid, const QString& inviterEmail) {
  SendStamped(Rows::addPartnerByQRCode,
              {{"uid", Users().mainUser()->uid}, {"inviter_uid", inviterUid}, {"inviter_email", inviterEmail}});
}

void PartnerController::DoResponse(qint64 inviterUid, bool agrees) {
  // 0 accepts, 1 refuses.
  const QJsonObject body = {{"flag", agrees ? 0 : 1}, {"inviterUid", inviterUid}};
  // A refusal goes out without a wait, so a missing answer brings no warning.
  if (!agrees) return SendStamped(Rows::addPartnerResponse, body);
  enum { lost = 1 };
  // An acceptance without a sign-in shows the row's own warning for code 1 instead of the sign-in
  // warning of `Request`.
  QvNetworkController::IsSignedIn() ? void(RequestStamped(Rows::addPartnerResponse, body))
                                    : Rows::addPartnerResponse.errors.Warn(lost);
}

void PartnerController::DoRemovePartner(int slot, bool byUser) {
  const UserPtr partner = UserLists::At(Users().Partners(), slot);  // not who stands in for him offline
  if (!partner || partner->uid <= 0) return;
  const QJsonObject body = {{"partnerUid", partner->uid}};
  // Only a removal by the user himself is awaited; the reply takes the partner off the list in
  // both cases.
  byUser ? void(RequestStamped(Rows::removePartner, body)) : SendStamped(Rows::removePartner, body);
}

void PartnerController::DoSearch(const QString& email) {
  // Becomes false when the user isn't signed in, as no answer would come to end the search.
  Inst()->isSearching = RequestStamped(Rows::searchPartner, {{"email", email}});
}

void PartnerController::OnNoAnswer() {
  isSearching = false;
  AwaitedAnswers::OnNoAnswer();
}

void PartnerController::DoGetPartnerList() {
  NetEventBase::Of(Rows::getPartnersList).SendC2S({{"uid", Users().mainUser()->uid}});
}

void PartnerController::DoGetPartnersHistory() {
  // Set to true in `OnHistory`, so it stays false after an error or without an answer.
  Inst()->hasHistory = false;
  Inst()->Request(Rows::getPartnersHistory, {{"uid", Users().mainUser()->uid}});
}

void PartnerController::OnNewPartner(const QJsonObject& reply) {
  const auto entry = ReadEntry(reply["partner"]);
  if (!entry) return;
  const QString today = QDateTime::currentDateTime().toString("yyyy/MM/dd HH:mm:ss");
  Users().AddHistoryPartner(entry->uid, entry->photoId, entry->nickName, entry->status, today);
  Users().AddPartner(entry->uid, entry->photoId, entry->nickName, entry->status);
  FetchDetails(*entry);
  emit PartnersChanged();
}

void PartnerController::OnRemoved(const QJsonObject& reply) {
  const auto uid = Long(reply["friendUid"]);
  if (!uid || *uid <= 0 || *uid == Users().mainUser()->uid) return;
  Users().RemovePartner(*uid);
  emit PartnerRemoved();
  emit PartnersChanged();
}

void PartnerController::OnList(const QJsonObject& reply) {
  // Standalone, the listed partners are added to those already there instead of replacing them.
  if (!AppMode::Inst()->isStandalone()) Users().ResetPartner();
  // Without a `list` the array is empty, and the reset above stands.
  for (const QJsonValue listed : reply["list"].toArray()) {
    const auto entry = ReadEntry(listed);
    // Details are fetched only where `AddPartner` says true, which spares a download for the rest.
    if (entry && Users().AddPartner(entry->uid, entry->photoId, entry->nickName, entry->status)) FetchDetails(*entry);
  }
  emit PartnersChanged();
}

void PartnerController::OnHistory(const QJsonObject& reply) {
  Users().ResetPartnerHistory();
  for (const QJsonValue listed : reply["list"].toArray()) {
    const auto entry = ReadEntry(listed);
    if (!entry) continue;
    if (Users().AddHistoryPartner(entry->uid, entry->photoId, entry->nickName, entry->status, listed["addDate"].toString()))
      FetchDetails(*entry);
  }
  // Sorted once, after the last entry is in.
  Users().sortPartnerHistory();
  hasHistory = true;
  emit PartnersChanged();
}

void PartnerController::OnStatus(const QJsonObject& push) {
  const auto uid = Long(push["uid"]);
  const auto status = Int(push["status"]);
  // This asks whether the status was readable; a status of 0 goes through.
  if (!uid || !status) return;
  Users().UpdateParterStatus(*uid, *status);
  emit PartnersChanged();
}
