#include "account/register/RegisterController2.h"
#include <QDate>
#include "account/AccountTools.h"
#include "account/ThirdPartyLoginQueue.h"
#include "account/register/RegisteredController.h"
#include "board/input/GMToolController.h"
#include "shell/SceneChanger.h"

namespace {
constexpr int youngest = 10, oldest = 100;
constexpr int leapYear = 2000;
constexpr int photoSide = 512, photoQuality = 51;

enum TextId { textNoPhoto = 473, textEverybodySeesIt = 672, textYourPhoto = 673 };
}  // namespace

void RegisterController2::Wake() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  QList<int> choices = {0};
  for (int age = youngest; age <= oldest; ++age) choices << QDate::currentDate().year() - age;
  years = choices;
  gender = -1;
  ChangeYear(0);

  const auto& newcomer = ThirdPartyLoginQueue::Inst()->pending;
  if (!newcomer) return;
  firstName = newcomer->firstName;
  lastName = newcomer->lastName;
  nickName = newcomer->nickName;
  email = newcomer->email;
  password = newcomer->password;
  confirmPassword = newcomer->password;
  isIdentity = true;
  ShowPhoto(newcomer->photo);
}

void RegisterController2::ChangeYear(int chosen) {
  year = chosen;
  day = 0;
  ChangeMonth(0);
}

void RegisterController2::ChangeMonth(int chosen) {
  month = chosen;
  dayCount = QDate(year != 0 ? year.value() : leapYear, std::max(chosen, 1), 1).daysInMonth();
  if (day > dayCount) day = 0;
}

void RegisterController2::OnPhotoData(const QImage& picture) {
  if (!picture.isNull()) ShowPhoto(picture);
  AccountTools::Warn(textYourPhoto, picture.isNull() ? textNoPhoto : textEverybodySeesIt);
}

void RegisterController2::ShowPhoto(const QImage& picture) {
  const int side = std::min(picture.width(), picture.height());
  const QImage middle = picture.copy((picture.width() - side) / 2, (picture.height() - side) / 2, side, side);
  held = HeldPicture(middle.scaledToWidth(photoSide, Qt::SmoothTransformation));
  photo = held.Url();
}

void RegisterController2::DoRegistered() {
  RegisteredController::Inst()->DoRegistered({.firstName = firstName.value().trimmed(),
                                              .lastName = lastName.value().trimmed(),
                                              .nickName = nickName.value().trimmed(),
                                              .pwd = password,
                                              .pwd2 = confirmPassword,
                                              .sms = sms.value().trimmed(),
                                              .email = email.value().trimmed(),
                                              .year = year,
                                              .month = month,
                                              .day = day,
                                              .gender = std::max(gender.value(), 0),
                                              .country = country,
                                              .photo = Pictures::EncodeJpeg(held.Image(), photoQuality)});
}

void RegisterController2::DoBack() {
  if (RegisteredController::Inst()->isAwaitingAnswer) return;  // the server may be signing him in
  ThirdPartyLoginQueue::Inst()->ThirdPartyLoginClear();
  SceneChanger::ToLogin();
}
