/*
 * Declares the Facebook way of signing in, from the button's DoLogin to the registration of an id
 * without an account.
 */
#pragma once
#include "account/identity/OutsideIdentity.h"

// Signs in with Facebook.
class FacebookVyd : public OutsideIdentity {
  Q_OBJECT
  QML_ELEMENT

public:
  ~FacebookVyd() override;
  void DoLogin() override { LoginFacebookVyd(); }
  void LoginFacebookVyd();

protected:
  void Prepare() override;
  void OnNoAccount() override;

private:
  void OnInitialized();
};
