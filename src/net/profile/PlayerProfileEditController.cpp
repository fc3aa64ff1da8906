/*
 * Sends a filled form through AccountChange, with Take bound to a copy of the form as the step for
 * success. DoEdit stops at the form's first fault, while DoEditProfile sends without that check.
 * Both note in isOfProfile which of them was called last, and OnRefused chooses its warning by
 * that.
 */
#include "net/profile/PlayerProfileEditController.h"
#include "net/partners/PlayerInfoController.h"
#include "net/profile/ProfileRows.h"
#include "players/UserFile.h"
#include "players/UserPhotos.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

void Take(const Registered& form, UserInfo& user) {
  user.firstName = form.firstName;
  user.lastName = form.lastName;
  user.SetNickName(form.nickName);
  user.email = form.email;
  user.sms = form.sms;
  user.gender = Gender(form.gender);
  user.country = QString::number(form.country);
  user.birthday = form.Birthday();
  UserFile::AutoLoginInfo stored;
  UserFile::LoadAutoLoginInfo(stored);
  // An empty password in the form means that it hasn't changed. The stored one is read first,
  // because saving the new address would otherwise overwrite it with nothing.
  const QString password = form.pwd.isEmpty() ? stored.credential : form.pwd;
  UserFile::SaveAutoLoginInfo({QString::number(int(user.loginType)), form.email, password, user.uid});

  if (user.bsPhoto == form.photo) return;
  user.SetPhoto(form.photo);
  // What is kept under this key is the photo from before the change. The call below takes no
  // version and asks the server directly, so it doesn't look for a kept photo.
  UserFile::DeleteKey(PlayerInfoController::Inst()->last_mainUser_photo_key);
  PlayerInfoController::Inst()->DoGetUserPhoto();  // to keep it under the version that the server gave it
  emit UserPhotos::Inst()->OnUpdatePhoto(user.uid);
}

}  // namespace

PlayerProfileEditController::PlayerProfileEditController() : AccountChange(Rows::playerProfileEdit) {}

void PlayerProfileEditController::DoEdit(const Registered& form) {
  isOfProfile = false;
  if (const int fault = form.FirstFault())
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::lookAgain), LocalizationHelper::Text(fault));
  else
    Send(form.MakeC2SData(), std::bind_front(Take, form));
}

void PlayerProfileEditController::DoEditProfile(const Registered& form) {
  isOfProfile = true;
  QJsonObject body = form.MakeC2SData();
  body.remove("sms");
  Send(body, std::bind_front(Take, form));
}

void PlayerProfileEditController::OnRefused(int code) {
  isOfProfile ? Rows::DidNotWork(Texts::yourProfile).Warn(code) : AccountChange::OnRefused(code);
}
