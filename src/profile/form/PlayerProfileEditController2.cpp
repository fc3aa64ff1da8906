/*
 * Fills the account form from the main user, keeps it up to date while late details arrive, and
 * hands it over for saving. Wake connects the signals first, then Fill copies what is known and
 * AskForPhoto requests a missing photo. Country, sms and photo may come later and are merged by
 * TakeDetails and TakePhoto without overwriting what he has changed. DoEdit passes the values to
 * the sender, whose saved signal leads back to the profile.
 */
#include "profile/form/PlayerProfileEditController2.h"
#include <QRegularExpression>
#include "account/AccountTools.h"
#include "board/input/GMToolController.h"
#include "net/QvNetworkController.h"
#include "net/partners/PlayerInfoController.h"
#include "net/profile/PlayerProfileEditController.h"
#include "players/Countries.h"
#include "players/Portraits.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/SceneChanger.h"

namespace {
const UserInfo& User() { return *UserMGR::Inst()->mainUser(); }
}  // namespace

QDate PlayerProfileEditController2::ReadBirthday(const QString& text) {
  // Takes "1990-5-12" and "1990/05/12 00:00:00" alike. The lookahead refuses a day that runs on
  // into more digits or a colon, such as "1990-05-123". Without a match the captures are empty, so
  // all three numbers are 0 and the date is invalid.
  static const QRegularExpression date(R"(^\s*(\d{4})[-/ ]+(\d{1,2})[-/ ]+(\d{1,2})(?![\d:]))");
  const QRegularExpressionMatch parts = date.match(text);
  return {parts.captured(1).toInt(), parts.captured(2).toInt(), parts.captured(3).toInt()};
}

void PlayerProfileEditController2::Wake() {
  AppMode::Inst()->appFollowStep = AppFollowStep::players;
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  PlayerProfileEditController* sender = PlayerProfileEditController::Inst();
  isAwaitingAnswer.setBinding(sender->isAwaitingAnswerBindable().makeBinding());
  canSave.setBinding([this] { return !photo.value().isEmpty() && !isAwaitingAnswer; });
  connect(sender, &AccountChange::saved, this, &SceneChanger::ToPlayerProfile);

  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, &PlayerProfileEditController2::TakeDetails);
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, [this] { TakePhoto(User().bsPhoto); });
  connect(PlayerInfoController::Inst(), &PlayerInfoController::HasNoPhoto, this, [this](qint64 uid) {
    if (uid == User().uid) TakePhoto(Portraits::Jpeg(Portraits::guest));
  });
  // Only the photo is asked for again after a new sign-in; Fill isn't repeated, as it would
  // overwrite his typing.
  connect(QvNetworkController::Inst(), &QvNetworkController::SignedIn, this, &PlayerProfileEditController2::AskForPhoto);
  Fill();
  AskForPhoto();
}

void PlayerProfileEditController2::Fill() {
  const UserInfo& user = User();
  firstName = user.firstName;
  lastName = user.lastName;
  nickName = user.nickName();
  email = user.email;
  gender = int(user.gender);
  TakeDetails();
  TakePhoto(user.bsPhoto);

  OfferYears(0);
  // A date whose year isn't on offer counts as unread, so the years must be set up before this
  // check.
  if (const QDate born = ReadBirthday(user.birthday); born.isValid() && years.value().contains(born.year())) {
    year = born.year();
    month = born.month();
    day = born.day();
  } else {
    // Kept as raw text so that DoEdit can return it if he chooses no date.
    unreadBirthday = user.birthday;
  }
  ChangeMonth(month);

  // With another address or password his identity would no longer find the account.
  isIdentity = AccountTools::IsIdentityAddress(user.email);
  if (isIdentity)
    password = user.email.section('@', 0, 0);
  else if (UserFile::AutoLoginInfo stored; UserFile::LoadAutoLoginInfo(stored) && stored.name == user.email)
    password = stored.credential;
  confirmPassword = password.value();
}

// What he has changed meanwhile stays.
void PlayerProfileEditController2::TakeDetails() {
  const int told = Countries::ValueOf(User().country);
  // A field that still equals what was last told is untouched and follows the new value. Told 0
  // and then 5, an untouched 0 becomes 5, while a 7 he picked stays; either way 5 is remembered
  // for the next comparison.
  if (country == std::exchange(toldCountry, told)) country = told;
  if (sms.value() == std::exchange(toldSms, User().sms)) sms = toldSms;
}

void PlayerProfileEditController2::AskForPhoto() {
  if (!jpeg.isEmpty() || !QvNetworkController::IsSignedIn()) return;
  isPhotoAwaited = true;
  PlayerInfoController::Inst()->DoGetUserPhoto();
  // Drops the timer of an earlier request, which would otherwise end the waiting for this one too
  // soon.
  CancelCall("NoPhoto");
  CallLater("NoPhoto", AwaitedAnswers::answerSeconds, [this] { isPhotoAwaited = false; });
}

// It goes back to the server as it came, even where this phone can't show it.
void PlayerProfileEditController2::TakePhoto(const QByteArray& bytes) {
  // The first photo that isn't empty wins; later ones are ignored.
  if (!jpeg.isEmpty() || bytes.isEmpty()) return;
  jpeg = bytes;
  photo = User().ShownPhoto();
}

void PlayerProfileEditController2::DoEdit() {
  Registered form = Values();
  // Only when year, month and day are all still 0; one chosen part is enough to give up the old
  // text.
  if (!form.year && !form.month && !form.day) form.keptBirthday = unreadBirthday;
  PlayerProfileEditController::Inst()->DoEdit(form);
}

void PlayerProfileEditController2::DoLogout() { AccountTools::AskToSignOut(this); }

void PlayerProfileEditController2::DoBack() { SceneChanger::ToPlayerProfile(); }
