/*
 * Fills and checks the profile form of a party player, and sends it one of two ways. Wake sets a
 * whole default date, then loads the main user or shows the guest picture. Both ways out pass
 * checkError first: Regsiter gives a Data::Profile to the process, ProfileChanged gives the form's
 * values to PlayerProfileEditController. isLoadingPlayerData is read in Wake, so it has to be set
 * before then.
 */
#include "account/party/RegisterHandler.h"
#include <QDate>
#include "account/AccountTools.h"
#include "board/input/GMToolController.h"
#include "net/profile/PlayerProfileEditController.h"
#include "players/Countries.h"
#include "players/Portraits.h"
#include "players/UserMGR.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

namespace {

// The form counts as the game server does, where 0 is female.
Data::GENDER PartyGender(Gender gender) {
  return gender == Gender::MALE ? Data::GENDER::MALE : gender == Gender::FEMALE ? Data::GENDER::FEMALE : Data::GENDER::OTHER;
}

// Takes one part of a date written with dashes. Text that is no number gives `otherwise`, and a
// number out of range is moved to the nearest end: a month of 13 becomes 12.
int PartOf(const QString& birthday, int index, int otherwise, int least, int most) {
  bool isNumber = false;
  const int number = birthday.section('-', index, index).toInt(&isNumber);
  return isNumber ? std::clamp(number, least, most) : otherwise;
}

}  // namespace

void RegisterHandler::Wake() {
  OfferYears(0);
  // The leading 0, which stands for "not chosen", is dropped, so the first year left is the
  // current one.
  years = years.value().mid(1);
  year = years.value().first();
  day = 1;
  // This comes after year and day, because it works out dayCount from the year and limits the day
  // by it.
  ChangeMonth(1);
  gender = int(Gender::MALE);
  if (isLoadingPlayerData) return LoadPlayerData();
  jpeg = Portraits::Jpeg(Portraits::guest);
  photo = Portraits::Url(Portraits::guest);
}

void RegisterHandler::Start() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
}

void RegisterHandler::LoadPlayerData() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  firstName = user.firstName;
  lastName = user.lastName;
  nickName = user.nickName();
  email = user.email;
  sms = user.sms;
  gender = int(user.gender == Gender::MALE || user.gender == Gender::FEMALE ? user.gender : Gender::GLBT);
  country = Countries::ValueOf(user.country);
  jpeg = user.bsPhoto;
  if (!jpeg.isEmpty()) photo = user.ShownPhoto();
  // The years run downwards, so the last is the least allowed. `year` still holds the current year
  // here and serves as both fallback and upper limit.
  year = PartOf(user.birthday, 0, year, years.value().last(), year);
  // The day is read before the month, so that ChangeMonth can cut it: "1990-02-31" gives day 31
  // first, then 28.
  day = PartOf(user.birthday, 2, 1, 1, 31);
  ChangeMonth(PartOf(user.birthday, 1, 1, 1, 12));

  PlayerProfileEditController* sender = PlayerProfileEditController::Inst();
  isSaving.setBinding(sender->isAwaitingAnswerBindable().makeBinding());
  connect(sender, &AccountChange::saved, this,
          [] { AccountTools::Confirm(Texts::yourProfile, LocalizationHelper::Text(Texts::profileSaved)); });
}

void RegisterHandler::ChangeMonth(int chosen) {
  // The base class sets a day that doesn't fit to 0, so the wish is kept from before: the 31st
  // becomes the 30th when April is chosen. A change of year comes through here too, and turns 29
  // February into the 28th.
  const int wanted = day;
  AccountForm::ChangeMonth(chosen);
  day = std::min(wanted, dayCount.value());
}

Data::Profile RegisterHandler::Profile() const {
  const Registered form = Values();
  return {.FirstName = form.firstName,
          .LastName = form.lastName,
          .NickName = form.nickName,
          .BrithYear = form.year,
          .BrithMonth = form.month,
          .BrithDay = form.day,
          .Mail = form.email,
          .Nationality = Data::NATIONALITY(form.country),
          .Gender = PartyGender(Gender(form.gender)),
          .Photo = form.photo};
}

bool RegisterHandler::checkError(bool withPassword) const {
  const Registered form = Values();
  // Two empty passwords are equal, so they bring up only the request to choose one.
  const std::pair<bool, int> checks[] = {{withPassword && form.pwd.isEmpty(), Texts::choosePassword},
                                         {withPassword && form.pwd != form.pwd2, Texts::repeatPassword},
                                         {form.email.isEmpty(), Texts::enterEmail},
                                         {form.nickName.isEmpty(), Texts::enterNickname},
                                         {form.firstName.isEmpty(), Texts::enterFirstName},
                                         {form.lastName.isEmpty(), Texts::enterLastName},
                                         {form.photo.isEmpty(), Texts::choosePhoto}};
  QStringList missing;
  for (const auto& [isWrong, text] : checks)
    if (isWrong) missing << LocalizationHelper::Text(text);
  if (missing.isEmpty()) return false;
  AccountTools::Confirm(Texts::didNotWork, LocalizationHelper::Text(Texts::almostThere) + '\n' + missing.join('\n'));
  return true;
}

void RegisterHandler::Regsiter() {
  if (!checkError(true)) process->Register(GlobalData::Get().ProfileIP, GlobalData::Get().ProfilePort, password, Profile());
}

void RegisterHandler::ProfileChanged() {
  // A password in either field means that it is to be changed, and then both are checked. With
  // both empty the profile goes out without that check.
  const bool withPassword = !password.value().isEmpty() || !confirmPassword.value().isEmpty();
  if (!checkError(withPassword)) PlayerProfileEditController::Inst()->DoEditProfile(Values());
}

void RegisterHandler::DoBack() {
  if (isLoadingPlayerData) return SceneChanger::ToMain();
  emit closed();
}
