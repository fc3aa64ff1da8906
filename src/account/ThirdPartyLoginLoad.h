#pragma once
#include "account/register/RegisterController2.h"
#include "net/messages/AwaitedAnswers.h"

// Has the form's address, and in the Chinese-market edition its mobile number, proved by a code. The codes are made and
// compared here; the server only delivers them.
class ThirdPartyLoginLoad : public AwaitedAnswers {
  Q_OBJECT
  QML_ELEMENT
  FIELD(RegisterController2*, form) = nullptr;
  STATE(ThirdPartyLoginLoad, bool, usesSms);
  STATE(ThirdPartyLoginLoad, bool, isEmailProved);
  STATE(ThirdPartyLoginLoad, bool, canVerifyEmail);
  STATE(ThirdPartyLoginLoad, bool, canVerifySms);
  STATE(ThirdPartyLoginLoad, bool, canConfirm);
  STATE(ThirdPartyLoginLoad, bool, isCodeAsked);
  STATE(ThirdPartyLoginLoad, bool, isBySms);
  STATE(ThirdPartyLoginLoad, int, codeMessage);  // a text's id

public:
  Q_INVOKABLE void DoVerifyEmail();
  Q_INVOKABLE void DoVerifySms();
  Q_INVOKABLE void EnterCode(const QString& typed);
  Q_INVOKABLE void DoQuit() { isCodeAsked = false; }

protected:
  void Wake() override;

private:
  QString Address() const { return form->email.value().trimmed(); }
  QString Number() const { return form->sms.value().trimmed(); }
  bool DrawCode(const QString& receiver, bool bySms);
  void Listen(const NetRow& row, int textInUse);
  void OnNoAnswer() override;

  QString code, sentTo;
  QProperty<QString> provedAddress, provedNumber, askedNumber;
};
