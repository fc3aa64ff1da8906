#pragma once
#include "account/register/AccountForm.h"

// The form of a new account.
class RegisterController2 : public AccountForm {
  Q_OBJECT
  QML_ELEMENT

public:
  void ChangeYear(int chosen) override;  // month and day are to be chosen anew
  Q_INVOKABLE void DoRegistered();
  Q_INVOKABLE void DoBack();

protected:
  void Wake() override;
};
