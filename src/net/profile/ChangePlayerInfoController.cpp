/*
 * Sends a nickname through AccountChange and sets it on the user only after the server's yes; an
 * empty one is ignored, and a name already taken is told by a signal instead of a warning.
 */
#include "net/profile/ChangePlayerInfoController.h"
#include "net/profile/ProfileRows.h"
#include "players/UserInfo.h"

constexpr int nameTakenCode = 2;

ChangePlayerInfoController::ChangePlayerInfoController() : AccountChange(Rows::changePlayerInfo) {}

void ChangePlayerInfoController::DoSend(const QString& nickName) {
  if (!nickName.isEmpty()) Send({{"nickName", nickName}}, [nickName](UserInfo& user) { user.SetNickName(nickName); });
}

void ChangePlayerInfoController::OnRefused(int code) {
  code == nameTakenCode ? emit nameTaken() : AccountChange::OnRefused(code);
}
