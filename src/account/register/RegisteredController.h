#pragma once
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/Registered.h"

// Sends a registration, and has the hub sign the new user in.
class RegisteredController : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(RegisteredController);

public:
  virtual void DoRegistered(Registered form);

protected:
  void Wake() override;

private:
  virtual bool Welcome(const Registered& form, const QJsonObject& reply);
  void OnSuccess(const QJsonObject& reply);
  void OnError(int code);
  void OnNoAnswer() override;

  void SignInInstead(int code);

  std::optional<Registered> sent;  // without it, an answer is that of an earlier form
  int openTries = 0;               // that this link may still answer
  bool hadNoAnswer = false;        // so the account may be there already
};
