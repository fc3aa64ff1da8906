#pragma once
#include <QByteArray>
#include <QJsonObject>
#include <optional>

// What an account is made of. Whatever is optional may stay empty.
struct Registered {
  bool operator==(const Registered&) const = default;
  int FirstFault() const;  // the id of its text, or 0
  QString Birthday() const;
  QJsonObject MakeC2SData() const;

  QString firstName, lastName, nickName, pwd, pwd2, sms, email;
  int year = 0, month = 0, day = 0;
  int gender = 0, country = 0;
  QByteArray photo;                     // JPEG
  std::optional<QString> keptBirthday;  // goes in place of the date
};
