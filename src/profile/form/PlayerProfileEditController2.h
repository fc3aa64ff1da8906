#pragma once
#include "account/register/AccountForm.h"

// The form in which the main user changes his account. It is filled once: what he types outlives a reconnect.
class PlayerProfileEditController2 : public AccountForm {
  Q_OBJECT
  QML_ELEMENT
  STATE(PlayerProfileEditController2, bool, isPhotoAwaited);
  STATE(PlayerProfileEditController2, bool, isAwaitingAnswer);
  STATE(PlayerProfileEditController2, bool, canSave);

public:
  static QDate ReadBirthday(const QString& text);  // invalid when it is no date

  Q_INVOKABLE void DoEdit();
  Q_INVOKABLE void DoLogout();
  Q_INVOKABLE void DoBack();

protected:
  void Wake() override;

private:
  void Fill();
  void TakeDetails();
  void AskForPhoto();
  void TakePhoto(const QByteArray& bytes);

  std::optional<QString> unreadBirthday;
  QString toldSms;  // these two come a moment after the sign-in
  int toldCountry = 0;
};
