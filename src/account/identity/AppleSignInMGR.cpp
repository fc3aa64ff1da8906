#include "account/identity/AppleSignInMGR.h"
#include <QJsonDocument>
#include "engine/Device.h"
#include "engine/Keychain.h"
#include "engine/Preferences.h"
#include "shell/Deployment.h"
#include "shell/StringTools.h"

namespace {
constexpr auto signDataName = "appleSignInKey_USA";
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
  Offer((Service<AppleClient>::Get().IsThere() || IsSimulated()) && !Deployment::Flag("appleAuthClient"), "appleMailDomain");
  if (isOffered && Preferences::GetInt(hasSignDataKey)) Keychain::Fetch(signDataName);
}

void AppleSignInMGR::DoLogin() {
  if (IsSimulated()) return OnAppleSignIn_Success(SimulatedIdentity());
  if (!AppleSignData.isEmpty() && Device::Network() != Reachability::NotReachable) return SignIn(userId);
  Service<AppleClient>::Get().SignIn(Bound([this](const IdentityAnswer& answer) {
    if (IsGiven(answer)) OnAppleSignIn_Success(answer);
  }));
}

void AppleSignInMGR::OnAppleSignIn_Success(const IdentityAnswer& answer) {
  if (answer.id.isEmpty()) return Fail();
  AppleSignData = QJsonDocument::fromJson(Keychain::Get(signDataName).toUtf8()).object();
  if (AppleSignData.value("id") != answer.id) {
    AppleSignData = {{"id", answer.id}, {"name", answer.name}, {"email", answer.email}, {"token", answer.token}};
    Keychain::Set(signDataName, QString::fromUtf8(QJsonDocument(AppleSignData).toJson(QJsonDocument::Compact)));
    Preferences::SetInt(hasSignDataKey, 1);
  }
  nickName = AppleSignData.value("name").toString();
  SignIn(answer.id);
}

void AppleSignInMGR::OnNoAccount() {
  const QString name = StringTools::DecodeHtmlChars(nickName);
  StartSteps("Register", Register({name.section(' ', 0, 0), name.section(' ', 1, 1), name}));
}
