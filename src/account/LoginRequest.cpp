#include "account/LoginRequest.h"
#include <QCoreApplication>
#include "account/PrivateDataTool.h"
#include "engine/Device.h"
#include "net/messages/NetEventBase.h"
#include "players/UserFile.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

int ApkType(DevicePlatform platform) {
  if (platform == DevicePlatform::IOS) return 201;
  return platform == DevicePlatform::Android ? 202 : 200;
}

QString DeviceInfo(const DeviceFacts& phone) {
  return QString("Name: %1,System: %2,CPU: %3,Model: %4,SystemMemory: %5 MB,graphicsMemory: %6 MB,graphicsDevice: %7")
      .arg(phone.name, phone.system, phone.processor, phone.model, QString::number(phone.memoryMegabytes),
           QString::number(phone.graphicsMegabytes), phone.graphics);
}
}  // namespace

QString LoginRequest::Missing() const {
  if (Email.isEmpty()) return LocalizationHelper::Text(Texts::enterAddress);
  return Password.isEmpty() ? LocalizationHelper::Text(Texts::enterPassword) : QString();
}

QJsonObject LoginRequest::MakeC2SData() const {
  const DeviceFacts phone = Device::Facts();
  QJsonObject body = {{"loginType", int(loginType)},
                      {"agent", "Quillmark"},
                      {"apkType", ApkType(phone.platform)},
                      {"deviceInfo", DeviceInfo(phone)},
                      {"appVersion", QCoreApplication::applicationVersion()},
                      {"preLoginedIP", NetEventBase::OrNull(preLoginedIP)},
                      {"preLoginedNickname", NetEventBase::OrNull(preLoginedNickname)}};
  if (IsGuest())
    body["deviceToken"] = UserFile::Inst()->LoadGuestDeviceID();
  else
    body["email"] = Email;

  if (loginType == LoginType::CUSTOM) {
    body["pwd"] = PrivateDataTool::Encode(Password);
    body["PrivacyAndTerms"] = NetEventBase::OrNull(PrivacyAndTerms);
    body["privateData"] = "pwd";
  } else if (!IsGuest() && loginType != LoginType::Brantmoor) {
    body["fbId"] = NetEventBase::OrNull(fbId);
    body["fbName"] = NetEventBase::OrNull(fbName);
  }
  return body;
}
