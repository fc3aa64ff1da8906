#pragma once
#include "account/register/RegisteredController.h"

// A registration that names no country and signs nobody in: its success only opens the home screen.
class RegisteredHandler : public RegisteredController {
  Q_OBJECT
  QML_ELEMENT

public:
  void DoRegistered(Registered form) override {
    form.country = 0;
    RegisteredController::DoRegistered(form);
  }

private:
  bool Welcome(const Registered&, const QJsonObject&) override;
};
