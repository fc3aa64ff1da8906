#pragma once
#include <QJsonObject>
#include <functional>
#include <optional>
#include "players/UserInfo.h"

// One attempt to sign in.
struct LoginRequest {
  QString Missing() const;  // what the user has yet to enter, as a text for him
  QJsonObject MakeC2SData() const;
  bool IsGuest() const { return loginType == LoginType::GUEST; }

  LoginType loginType = LoginType::CUSTOM;
  QString Email = {};
  QString Password = {};                        // in the clear; it leaves the phone only scrambled
  std::optional<QString> PrivacyAndTerms = {};  // "0" neither, "1" the privacy notice, "2" the terms, "3" both
  std::optional<QString> fbId = {}, fbName = {};
  std::optional<QString> preLoginedIP = {}, preLoginedNickname = {};
  std::function<void()> onNoAccount = {};        // of another identity, whose user then registers
  std::function<void(int code)> onRefused = {};  // in place of the warning; a demand for consent aside
  bool isAutomatic = false;                      // nobody waits for it: it is repeated, and disturbs nobody
  bool isSentAgain = false;                      // the first line broke before the answer
};
