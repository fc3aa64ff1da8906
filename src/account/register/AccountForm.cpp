/*
 * Holds the shared rules of the account forms: which years are offered, how many days a month has,
 * how a photo is cut and what is handed on. ChangeYear goes through the virtual ChangeMonth, so a
 * subclass that changes the handling of the day is asked in both cases.
 */
#include "account/register/AccountForm.h"
#include <QDate>
#include "account/AccountTools.h"
#include "ui/Texts.h"

namespace {
constexpr int oldest = 100;
constexpr int leapYear = 2000;
constexpr int photoSide = 512, photoQuality = 51;

}  // namespace

void AccountForm::OfferYears(int youngest) {
  QList<int> choices = {0};
  for (int age = youngest; age <= oldest; ++age) choices << QDate::currentDate().year() - age;
  years = choices;
}

void AccountForm::ChangeYear(int chosen) {
  year = chosen;
  ChangeMonth(month);
}

void AccountForm::ChangeMonth(int chosen) {
  month = chosen;
  // Without a year a leap year is taken, so that 29 February can be chosen; without a month
  // January's 31 days count.
  dayCount = QDate(year != 0 ? year.value() : leapYear, std::max(chosen, 1), 1).daysInMonth();
  // Going from 31 January to February leaves the day unchosen.
  if (day > dayCount) day = 0;
}

void AccountForm::OnPhotoData(const QImage& picture) {
  ShowPhoto(picture);
  AccountTools::Warn(Texts::yourPhoto, Texts::everybodySeesIt);
}

void AccountForm::ShowPhoto(const QImage& picture) {
  const int side = std::min(picture.width(), picture.height());
  // The middle square is cut out: 800 by 600 gives 600 by 600, from x = 100.
  const QImage middle = picture.copy((picture.width() - side) / 2, (picture.height() - side) / 2, side, side);
  held = HeldPicture(middle.scaledToWidth(photoSide, Qt::SmoothTransformation));
  jpeg = Pictures::EncodeJpeg(held.Image(), photoQuality);
  photo = held.Url();
}

Registered AccountForm::Values() const {
  // Passwords keep their outer spaces, unlike the other texts. A gender of -1, not chosen yet, is
  // passed on as 0.
  return {.firstName = firstName.value().trimmed(),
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
          .photo = jpeg};
}
