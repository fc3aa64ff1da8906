#pragma once
#include "engine/Script.h"

// The login screen. It only passes on to the hub.
class LoginController2 : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LoginController2);
  FIELD(bool, hasCursor) = false;
  STATE(LoginController2, QString, account);
  STATE(LoginController2, QString, password);
  STATE(LoginController2, bool, isConnected);
  STATE(LoginController2, bool, isAwaitingAnswer);
  STATE(LoginController2, bool, isConsentAsked);
  STATE(LoginController2, bool, isAppVersionOK);
  STATE(LoginController2, QString, retailerName);  // empty while the retailer isn't set up
  STATE(LoginController2, QString, serverName);    // empty without a link

public:
  ~LoginController2() override;

  bool IsInUse() const;  // it holds more than it has filled in itself, or is about to

  Q_INVOKABLE void DoLogin();
  Q_INVOKABLE void DoLogin_Guest();
  Q_INVOKABLE void DoLogin_Brantmoor();
  Q_INVOKABLE void DoRegister_Brantmoor();
  Q_INVOKABLE void ToRegister();
  Q_INVOKABLE void DoShowServerSelector();
  Q_INVOKABLE void DoBack();

protected:
  void Wake() override;
  void Start() override;

private:
  Steps FillIn();

  QString filledAccount, filledPassword;
};
