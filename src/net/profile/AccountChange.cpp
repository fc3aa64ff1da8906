/*
 * Carries one change of the main user's account from request to reply. Send keeps the body and the
 * function that applies it; success runs that function, renews the kept login answer and emits
 * saved, while a refusal drops it and goes to OnRefused. A filled `change` means that a reply may
 * still come, even when nobody waits for it any more.
 */
#include "net/profile/AccountChange.h"
#include "net/QvNetworkController.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"

namespace {

// A start without a connection signs in from the kept answer.
void KeepForOfflineStart(const UserInfo& user) {
  UserFile::SaveLoginedNickname(user.nickName());
  QJsonObject kept = UserFile::loadNetMsg(user.uid, "login");
  if (kept.isEmpty()) return;
  kept["nickName"] = user.nickName();
  kept["firstName"] = user.firstName;
  kept["lastName"] = user.lastName;
  kept["birthday"] = user.birthday;
  kept["gender"] = int(user.gender);
  if (kept.contains("email") && user.loginType == LoginType::CUSTOM) kept["email"] = user.email;
  UserFile::SaveNetMsg(user.uid, "login", kept);
}

bool IsSignedIn(qint64 uid) { return UserMGR::Inst()->IsSignedIn() && UserMGR::Inst()->mainUser()->uid == uid; }

}  // namespace

void AccountChange::Wake() {
  const auto onError = [this](int code) {
    if (!std::exchange(change, {})) return;
    OnAnswered(row);
    OnRefused(code);
  };
  NetEventBase::Of(row).Listen(
      this, [this](const QJsonObject&) { OnSuccess(); }, onError);
  connect(&QvNetworkController::Inst()->gameServer, &AsynchronousClient::onConnected, this, [this] { change = {}; });
}

void AccountChange::Send(QJsonObject body, Apply apply) {
  if (isAwaitingAnswer) return;
  const qint64 own = UserMGR::Inst()->mainUser()->uid;
  body["uid"] = own;
  // A reply doesn't say which body it answers. Before a different body goes out, the link is
  // therefore renewed, so that a late yes to the old one can't apply the new one. The same body
  // may simply be sent again.
  if (change && body != sent) {
    change = {};
    return SendOnNewLink(true, [=, this] {
      if (IsSignedIn(own)) Send(body, apply);  // nobody else's account gets it
    });
  }
  if (!Request(row, body)) return;
  // These are set only once the request has gone out. If it fails, an earlier change that may
  // still be answered stays as it was.
  uid = own;
  sent = body;
  change = std::move(apply);
}

void AccountChange::OnSuccess() {
  const Apply apply = std::exchange(change, {});
  UserMGR& users = *UserMGR::Inst();
  OnAnswered(row);
  if (!apply || !IsSignedIn(uid)) return;
  apply(*users.mainUser());
  KeepForOfflineStart(*users.mainUser());
  users.DoGetPlayerInfo(uid);  // its kept answer would bring the old details back
  emit users.PlayerInfoUpdated(uid);
  emit saved();
}
