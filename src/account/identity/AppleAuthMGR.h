#pragma once
#include "account/identity/AppleSignInMGR.h"

// The Apple button with the setting "appleAuthClient": it follows the state of the credential, and while that is good it
// signs in without Apple's sheet.
class AppleAuthMGR : public AppleSignInMGR {
  Q_OBJECT
  QML_ELEMENT

public:
  void DoLogin() override;

protected:
  void Prepare() override;

private:
  Steps CheckCredential();
  void SaveCredential(const IdentityAnswer& answer);
  void Forget();
  void DoVydLogin();

  bool isAuthorized = false;
};
