/*
 * Checks the sign-up data and turns it into the body of a request; only the first fault found is
 * told, so the order of the checks is the order in which the user meets them.
 */
#include "net/messages/Registered.h"
#include "ui/Texts.h"

namespace {
constexpr int unknownYear = 1920;
}  // namespace

int Registered::FirstFault() const {
  if (nickName.isEmpty()) return Texts::enterNickname;
  if (pwd.isEmpty()) return Texts::choosePassword;
  if (pwd2.isEmpty()) return Texts::repeatPassword;
  if (pwd != pwd2) return Texts::passwordsDiffer;
  if (email.isEmpty()) return Texts::enterEmail;
  return photo.isEmpty() ? Texts::choosePhoto : 0;
}

QString Registered::Birthday() const {
  // A date left at 0-0-0 becomes 1920-1-1, without leading zeros.
  return keptBirthday.value_or(QString("%1-%2-%3").arg(year ? year : unknownYear).arg(std::max(month, 1)).arg(std::max(day, 1)));
}

QJsonObject Registered::MakeC2SData() const {
  // `pwd2` serves the check alone and stays out.
  return {{"firstName", firstName},
          {"lastName", lastName},
          {"nickName", nickName},
          {"pwd", pwd},
          {"birthday", Birthday()},
          {"sms", sms},
          {"email", email},
          {"gender", gender},
          {"country", QString::number(country)},
          {"photo", QString::fromLatin1(photo.toHex().toUpper())}};
}
