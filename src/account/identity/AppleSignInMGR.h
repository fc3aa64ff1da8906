#pragma once
#include <QJsonObject>
#include "account/identity/OutsideIdentity.h"

// Signs in with Apple. That tells a user's name only once, so its first answer is kept, in the protected storage.
class AppleSignInMGR : public OutsideIdentity {
  Q_OBJECT
  QML_ELEMENT

public:
  static constexpr auto signDataName = "appleSignInKey_USA";

  // The record: "id", "name", "email" and "token".
  static Steps FetchSignData();
  static QJsonObject StoredSignData();
  static QJsonObject KeepSignData(const IdentityAnswer& answer);  // the stored one stays while it is of the same user

  void DoLogin() override;
  void SignInWith(const QJsonObject& signData);

protected:
  void Prepare() override;
  void OnNoAccount() override;

  QString nickName;

private:
  void OnAppleSignIn_Success(const IdentityAnswer& answer);

  QJsonObject AppleSignData;
};
