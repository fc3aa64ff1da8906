#pragma once
#include <QJsonObject>
#include "account/identity/AppleSignInMGR.h"
#include "diagnostics/tools/Tool.h"
#include "engine/IdentityClients.h"

// Tries Sign in with Apple on the record that the app keeps of it. The token is neither shown nor logged.
class TestAppleSignIn : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestAppleSignInScript)
  FIELD(AppleSignInMGR*, identity) = nullptr;

private:
  void ListControls() override;
  void Start() override;
  Steps FetchAndAsk();
  void DoLogin();
  void DoGetAppleSignData();
  void DoGetAppleSignState();
  void VydLogin();
  void OnAppleSignIn_Success(const IdentityAnswer& answer);
  void Tell(const QString& text);

  QJsonObject AppleSignData;
};

// Sends one GET, and logs the answer.
class TestHttp : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestHttpScript)

private:
  void ListControls() override;
  static Steps go(QString url);
};

// Joins a room by what its QR code would say.
class TestQRCodeJoinRoom : public Tool {
  Q_OBJECT
  QML_NAMED_ELEMENT(TestQRCodeJoinRoomScript)

private:
  void ListControls() override;
  void DoTest();
};
