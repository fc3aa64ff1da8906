#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"

// What the registration form holds. A part of the date is 0 while it isn't chosen.
class RegisterController2 : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(RegisterController2, QString, firstName);
  STATE(RegisterController2, QString, lastName);
  STATE(RegisterController2, QString, nickName);
  STATE(RegisterController2, QString, password);
  STATE(RegisterController2, QString, confirmPassword);
  STATE(RegisterController2, QString, sms);
  STATE(RegisterController2, QString, email);
  STATE(RegisterController2, int, gender);  // 0 female, 1 male, 2 other
  STATE(RegisterController2, int, country);
  STATE(RegisterController2, QList<int>, years);
  STATE(RegisterController2, int, year);
  STATE(RegisterController2, int, month);
  STATE(RegisterController2, int, day);
  STATE(RegisterController2, int, dayCount);
  STATE(RegisterController2, QUrl, photo);
  STATE(RegisterController2, bool, isIdentity);  // address and password are those of another identity

public:
  Q_INVOKABLE void ChangeYear(int chosen);
  Q_INVOKABLE void ChangeMonth(int chosen);
  Q_INVOKABLE void OnPhotoData(const QImage& picture);
  Q_INVOKABLE void DoRegistered();
  Q_INVOKABLE void DoBack();

protected:
  void Wake() override;

private:
  void ShowPhoto(const QImage& picture);

  HeldPicture held;
};
