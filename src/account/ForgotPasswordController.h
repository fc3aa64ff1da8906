#pragma once
#include "engine/Script.h"

// Has the server mail a way to a new password.
class ForgotPasswordController : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(ForgotPasswordController, QString, email);
  STATE(ForgotPasswordController, bool, isShown);
  STATE(ForgotPasswordController, bool, isAwaitingAnswer);

public:
  Q_INVOKABLE void DoForgotEmail();

protected:
  void Wake() override;

private:
  void Send(const QString& address);
  void OnAnswer(int code);
};
