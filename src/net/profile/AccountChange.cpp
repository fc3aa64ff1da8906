#include "net/profile/AccountChange.h"
#include "net/QvNetworkController.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"

namespace {

constexpr double answerSeconds = 10;

enum TextId { textDidNotWork = 312, textServerFault = 313, textNoConnection = 320, textCheckInternet = 321 };

void Warn(int title, int text) { MessageBox::ShowWarning(LocalizationHelper::Text(title), LocalizationHelper::Text(text)); }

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

}  // namespace

void AccountChange::Wake() {
  const auto onError = [this](int code) {
    if (!std::exchange(change, {})) return;
    EndWait();
    OnRefused(code);
  };
  NetEventBase::Of(row).Listen(
      this, [this](const QJsonObject&) { OnSuccess(); }, onError);
}

void AccountChange::Send(QJsonObject body, Apply apply) {
  if (isAwaitingAnswer) return;
  if (!QvNetworkController::IsSignedIn()) return Warn(textNoConnection, textCheckInternet);
  body["uid"] = uid = UserMGR::Inst()->mainUser()->uid;
  change = std::move(apply);
  isAwaitingAnswer = true;
  NetEventBase::Of(row).SendC2S(body);
  CallLater("NoAnswer", answerSeconds, [this] {
    isAwaitingAnswer = false;
    Warn(textDidNotWork, textServerFault);
  });
}

void AccountChange::OnSuccess() {
  const Apply apply = std::exchange(change, {});
  UserMGR& users = *UserMGR::Inst();
  EndWait();
  if (!apply || !users.IsSignedIn() || users.mainUser()->uid != uid) return;
  apply(*users.mainUser());
  KeepForOfflineStart(*users.mainUser());
  users.DoGetPlayerInfo(uid);  // its kept answer would bring the old details back
  emit users.PlayerInfoUpdated(uid);
  emit saved();
}

void AccountChange::EndWait() {
  CancelCall("NoAnswer");
  isAwaitingAnswer = false;
}
