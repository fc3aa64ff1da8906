#include "net/messages/Registered.h"

namespace {
constexpr int unknownYear = 1920;
enum TextId { textNoPassword = 448, textNoRepetition, textNoEmail, textNoNickname, textDiffer = 454, textNoPhoto = 473 };
}  // namespace

int Registered::FirstFault() const {
  if (nickName.isEmpty()) return textNoNickname;
  if (pwd.isEmpty()) return textNoPassword;
  if (pwd2.isEmpty()) return textNoRepetition;
  if (pwd != pwd2) return textDiffer;
  if (email.isEmpty()) return textNoEmail;
  return photo.isEmpty() ? textNoPhoto : 0;
}

QString Registered::Birthday() const {
  return keptBirthday.value_or(QString("%1-%2-%3").arg(year ? year : unknownYear).arg(std::max(month, 1)).arg(std::max(day, 1)));
}

QJsonObject Registered::MakeC2SData() const {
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
