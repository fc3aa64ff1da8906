/*
 * Signs in with Apple's answer, kept as one JSON record in the Keychain. FetchSignData loads the
 * record, StoredSignData parses it, and KeepSignData chooses between it and a new answer.
 * SignInWith then takes the nickname and the id from the chosen record, and if the id has no
 * account, OnNoAccount makes the registration's names from that nickname.
 */
#include "account/identity/AppleSignInMGR.h"
#include <QJsonDocument>
#include "engine/Device.h"
#include "engine/Keychain.h"
#include "engine/Preferences.h"
#include "shell/Deployment.h"
#include "shell/StringTools.h"

namespace {
constexpr auto hasSignDataKey = "HasAppleSignData";

// A tester's stand-in for Apple's sheet.
bool IsSimulated() { return Deployment::Flag("testAppleSignIn_enable"); }
IdentityAnswer SimulatedIdentity() {
  return {.outcome = IdentityAnswer::Given,
          .id = Deployment::Text("testAppleSignIn_userId"),
          .name = Deployment::Text("testAppleSignIn_name", "apple signin"),
          .email = Deployment::Text("testAppleSignIn_email"),
          .token = Deployment::Text("testAppleSignIn_token")};
}
}  // namespace

void AppleSignInMGR::Prepare() {
  // With "appleAuthClient" set, AppleAuthMGR makes the offer instead. A simulated identity counts
  // as a client, so testing needs no real one.
  Offer((Service<AppleClient>::Get().IsThere() || IsSimulated()) && !Deployment::Flag("appleAuthClient"), "appleMailDomain");
  if (isOffered) StartSteps("Fetch", FetchSignData());
}

void AppleSignInMGR::DoLogin() {
  if (IsSimulated()) return OnAppleSignIn_Success(SimulatedIdentity());
  // AppleSignData is filled by SignInWith alone, so this short way opens after a first sign-in of
  // this object, not through a record that is merely stored.
  if (!AppleSignData.isEmpty() && Device::Network() != Reachability::NotReachable) return SignIn(userId);
  Service<AppleClient>::Get().SignIn(Bound([this](const IdentityAnswer& answer) {
    if (IsGiven(answer)) OnAppleSignIn_Success(answer);
  }));
}

void AppleSignInMGR::OnAppleSignIn_Success(const IdentityAnswer& answer) {
  if (answer.id.isEmpty()) return Fail();
  SignInWith(KeepSignData(answer));
}

void AppleSignInMGR::SignInWith(const QJsonObject& signData) {
  AppleSignData = signData;
  nickName = signData.value("name").toString();
  SignIn(signData.value("id").toString());
}

Steps AppleSignInMGR::FetchSignData() {
  if (Preferences::GetInt(hasSignDataKey)) Keychain::Fetch(signDataName);
  co_await Until([] { return !Keychain::IsFetching(signDataName); });
}

// An empty or unreadable text gives an empty object, whose "id" equals no answer's.
QJsonObject AppleSignInMGR::StoredSignData() { return QJsonDocument::fromJson(Keychain::Get(signDataName).toUtf8()).object(); }

QJsonObject AppleSignInMGR::KeepSignData(const IdentityAnswer& answer) {
  // For the same user the whole stored record wins, its older token included; another user's
  // answer replaces it.
  if (const QJsonObject stored = StoredSignData(); stored.value("id") == answer.id) return stored;
  const QJsonObject signData = {{"id", answer.id}, {"name", answer.name}, {"email", answer.email}, {"token", answer.token}};
  Keychain::Set(signDataName, QString::fromUtf8(QJsonDocument(signData).toJson(QJsonDocument::Compact)));
  Preferences::SetInt(hasSignDataKey, 1);
  return signData;
}

void AppleSignInMGR::OnNoAccount() {
  const QString name = StringTools::DecodeHtmlChars(nickName);
  // "Ann Lee Poe" gives the first name "Ann", the last name "Lee" and the whole as nickname. A
  // single word leaves the last name empty.
  StartSteps("Register", Register({name.section(' ', 0, 0), name.section(' ', 1, 1), name}));
}
