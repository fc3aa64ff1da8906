#pragma once
#include "net/messages/AwaitedAnswers.h"

// Has the server mail a way to a new password.
class ForgotPasswordController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  STATE(ForgotPasswordController, QString, email);
  STATE(ForgotPasswordController, bool, isShown);

public:
  Q_INVOKABLE void DoForgotEmail();

protected:
  void Wake() override;

private:
  void Send(const QString& address);
  void OnAnswer(int code);
  void OnNoAnswer() override;
};
