#include "account/AutoLoginHandler.h"
#include <QJsonDocument>
#include <QJsonObject>
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Keychain.h"

namespace {
constexpr auto fileName = "account.json";
constexpr auto passwordName = "PartyLoginPwd";

// The desktop stands in for it.
bool IsAndroid() { return Device::Facts().platform != DevicePlatform::IOS; }
}  // namespace

void AutoLoginHandler::Fetch() {
  if (Files::Exists(fileName) && AutoLoginHandler().HasAutoLoginData()) Keychain::Fetch(passwordName);
}

void AutoLoginHandler::TryKeychain() { Keychain::Fetch(passwordName); }

bool AutoLoginHandler::IsFetching() { return Keychain::IsFetching(passwordName); }

AutoLoginHandler::AutoLoginHandler() {
  if (!IsAndroid()) return;
  const std::optional<QByteArray> stored = Files::Read(fileName);
  const QJsonDocument record = QJsonDocument::fromJson(stored.value_or(""));
  account = record["account"].toString();
  if (stored && !record.isObject()) Files::KeepUnreadable(fileName);
  if (!record.isObject()) Write();
  if (const QString password = record["password"].toString(); !password.isEmpty()) SetData(account, password);  // an older file
}

QString AutoLoginHandler::GetPassword() const { return HasAutoLoginData() ? Keychain::Get(passwordName) : QString(); }

void AutoLoginHandler::SetData(const QString& newAccount, const QString& password) {
  if (!IsAndroid()) return;
  account = newAccount;
  password.isEmpty() ? Keychain::Remove(passwordName) : Keychain::Set(passwordName, password);
  Write();
}

void AutoLoginHandler::Write() const {
  Files::Save(fileName, QJsonDocument(QJsonObject{{"account", account}, {"password", ""}}).toJson(QJsonDocument::Compact) + '\n');
}
