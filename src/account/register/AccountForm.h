#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"
#include "net/messages/Registered.h"

// What the form of an account holds, be it new or old. A part of the date is 0 while it isn't chosen.
class AccountForm : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(AccountForm, QString, firstName);
  STATE(AccountForm, QString, lastName);
  STATE(AccountForm, QString, nickName);
  STATE(AccountForm, QString, password);
  STATE(AccountForm, QString, confirmPassword);
  STATE(AccountForm, QString, sms);
  STATE(AccountForm, QString, email);
  STATE(AccountForm, int, gender);  // 0 female, 1 male, 2 other
  STATE(AccountForm, int, country);
  STATE(AccountForm, QList<int>, years);
  STATE(AccountForm, int, year);
  STATE(AccountForm, int, month);
  STATE(AccountForm, int, day);
  STATE(AccountForm, int, dayCount);
  STATE(AccountForm, QUrl, photo);
  STATE(AccountForm, bool, isIdentity);  // address and password are those of another identity

public:
  Q_INVOKABLE virtual void ChangeYear(int chosen);
  Q_INVOKABLE virtual void ChangeMonth(int chosen);
  Q_INVOKABLE void OnPhotoData(const QImage& picture);

protected:
  void OfferYears(int youngest);
  void ShowPhoto(const QImage& picture);
  Registered Values() const;

  QByteArray jpeg;  // of the photo

private:
  HeldPicture held;
};
