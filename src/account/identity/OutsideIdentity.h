#pragma once
#include "account/ThirdPartyLoginQueue.h"
#include "engine/IdentityClients.h"

// An identity that stands for an account of its own: the id is the password, and with a mail domain the address.
class OutsideIdentity : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(OutsideIdentity, bool, isOffered);  // its client is there, and its settings are filled

public:
  Q_INVOKABLE virtual void DoLogin() = 0;

protected:
  void Wake() override;
  virtual void Prepare() = 0;      // calls Offer
  virtual void OnNoAccount() = 0;  // ends in Register

  void Offer(bool isClientThere, const char* domainSetting, const QStringList& otherSettings = {});
  bool IsGiven(const IdentityAnswer& answer) const;  // warns of a failure
  void SignIn(const QString& id, bool hasConsented = false);
  Steps Register(ThirdPartyLoginQueue::Newcomer newcomer, QString pictureAddress = {});
  static void Fail();

  QString userId;

private:
  QString domain;
};
