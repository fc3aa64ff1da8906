/*
 * Signs in with an Apple id kept in the Keychain for as long as Apple's client reports it as
 * authorized. Prepare starts a check that loads the stored id and asks the client for its state. A
 * login then goes straight to DoVydLogin, or first through the client's sign-in, whose answer is
 * stored. DoVydLogin takes id and name from the Keychain, so they must be saved before it runs.
 */
#include "account/identity/AppleAuthMGR.h"
#include "engine/Keychain.h"
#include "engine/Preferences.h"
#include "shell/Deployment.h"

namespace {
constexpr auto AppleUserIdKey = "AppleUserId", AppleUserNameKey = "AppleUserName", AppleUserEmailKey = "AppleUserEmail";
constexpr auto hasCredentialKey = "HasAppleCredential";

AppleClient& Client() { return Service<AppleClient>::Get(); }
}  // namespace

void AppleAuthMGR::Prepare() {
  Offer(Client().IsThere() && Deployment::Flag("appleAuthClient"), "appleMailDomain");
  if (!isOffered) return;
  Client().SetRevokedHandler(Bound([this] { Forget(); }));
  // Prepare runs again when the clients change, and an earlier check may still be waiting.
  StopSteps("Check");
  StartSteps("Check", CheckCredential());
}

Steps AppleAuthMGR::CheckCredential() {
  if (Preferences::GetBool(hasCredentialKey))
    for (const char* name : {AppleUserNameKey, AppleUserIdKey}) Keychain::Fetch(name);
  // Read before its fetch has ended, a stored id could look missing and lead to QuickLogin.
  co_await Until([] { return !Keychain::IsFetching(AppleUserIdKey); });

  const QString id = Keychain::Get(AppleUserIdKey);
  if (id.isEmpty()) co_return Client().QuickLogin(Bound([this](const IdentityAnswer& answer) { SaveCredential(answer); }));
  Client().GetCredentialState(id, Bound([this](AppleClient::CredentialState state) {
                                isAuthorized = state == AppleClient::Authorized;
                                if (state == AppleClient::Revoked || state == AppleClient::NotFound) Forget();
                              }));
}

void AppleAuthMGR::SaveCredential(const IdentityAnswer& answer) {
  isAuthorized = answer.outcome == IdentityAnswer::Given && !answer.id.isEmpty();
  // A known id keeps its stored name and email, since a later answer from Apple may come without
  // the name.
  if (!isAuthorized || answer.id == Keychain::Get(AppleUserIdKey)) return;
  Keychain::Set(AppleUserIdKey, answer.id);
  Keychain::Set(AppleUserNameKey, answer.name);
  Keychain::Set(AppleUserEmailKey, answer.email);
  Preferences::SetBool(hasCredentialKey, true);
}

void AppleAuthMGR::Forget() {
  isAuthorized = false;
  // Only the id goes: without it the next check takes the QuickLogin way.
  Keychain::Remove(AppleUserIdKey);
}

void AppleAuthMGR::DoLogin() {
  if (isAuthorized) return DoVydLogin();
  Client().SignIn(Bound([this](const IdentityAnswer& answer) {
    SaveCredential(answer);
    // SaveCredential has just set isAuthorized; it is false here if the answer came without an id.
    if (IsGiven(answer)) isAuthorized ? DoVydLogin() : Fail();
  }));
}

void AppleAuthMGR::DoVydLogin() {
  nickName = Keychain::Get(AppleUserNameKey);
  SignIn(Keychain::Get(AppleUserIdKey), true);
}
