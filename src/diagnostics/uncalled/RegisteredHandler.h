#pragma once
#include "account/register/RegisteredController.h"

// A registration that names no country and signs nobody in: its success only opens the home screen. Nothing in the app uses
// it.
class RegisteredHandler : public RegisteredController {
  Q_OBJECT
  QML_ELEMENT

public:
  void DoRegistered(Registered form) override {
    form.country = 0;
    RegisteredController::DoRegistered(form);
  }
  void DoRegisteredFB(const Registered& form);  // needs a mobile number, too

private:
  bool Welcome(const Registered&, const QJsonObject&) override;
};
