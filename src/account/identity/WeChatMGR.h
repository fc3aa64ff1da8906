#pragma once
#include "account/identity/OutsideIdentity.h"
#include "shell/ShellServices.h"

// WeChat's plug-in also knows the ways to the phone's settings.
class WeChatSettings : public Script, private ShellPhone {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Wake() override;

private:
  bool HasSettings() override { return Service<WeChatController>::Get().IsThere(); }
  void OpenWifiSettings() override { Service<WeChatController>::Get().OpenSettingsWIFI(); }
};

// Signs in with WeChat: its plug-in tells where to fetch a token, and the token who the user is.
class WeChatMGR : public OutsideIdentity {
  Q_OBJECT
  QML_ELEMENT

public:
  void DoLogin() override { WeChatLogin(); }
  void WeChatLogin();

protected:
  void Prepare() override;
  void OnNoAccount() override { StartSteps("Asking", WeChatRegistered()); }

private:
  void OnResult(int errCode, const QString& tokenAddress);
  Steps WeChatGetToken(QString address);
  Steps WeChatRegistered();

  QString WeChat_UserInfo_URL;
};
