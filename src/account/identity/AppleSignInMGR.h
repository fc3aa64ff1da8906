#pragma once
#include <QJsonObject>
#include "account/identity/OutsideIdentity.h"

// Signs in with Apple. That tells a user's name only once, so its first answer is kept, in the protected storage.
class AppleSignInMGR : public OutsideIdentity {
  Q_OBJECT
  QML_ELEMENT

public:
  void DoLogin() override;

protected:
  void Prepare() override;
  void OnNoAccount() override;

  QString nickName;

private:
  void OnAppleSignIn_Success(const IdentityAnswer& answer);

  QJsonObject AppleSignData;
};
