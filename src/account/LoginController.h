#pragma once
#include "account/LoginRequest.h"
#include "engine/Script.h"
#include "net/NetSignIn.h"
#include "players/UserMGR.h"
#include "shell/ShellServices.h"

struct Registered;

// The hub where every way to sign in ends. One sign-in is under way at a time: a later choice ends the one that waits.
class LoginController : public Script, private ShellSignIn, public NetSignIn {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LoginController);
  STATE(LoginController, bool, isAwaitingAnswer);
  STATE(LoginController, bool, isConsentAsked);  // the login screen shows its consent panel

public:
  enum class Need { Nothing, Terms, Password };  // what a sign-in takes that the app can't give

  static bool CheckGameServer();

  // ---- The roads (LoginController.cpp).

  void DoCustomLogin(const QString& account, const QString& password, const QString& privacyAndTerms);
  void DoCustomLogin(const QString& privacyAndTerms);  // with the held account
  void DoDealyCustomLogin(const QString& account, const QString& password, LoginType kind = LoginType::CUSTOM,
                          std::function<void()> onNoAccount = {});  // once linked
  void DoCustomLogin_AppleSignIn(const QString& account, const QString& id, std::function<void()> onNoAccount);
  void DoLogin();        // with the held account
  void DoLogin_Guest();  // without a link, or in standalone mode, the local guest
  void SignInLocalGuest();
  void TryLogin(const QString& account, const QString& password, std::function<void(int code)> onRefused);
  void AutoLogin() override;
  void AutoLoginAtHome();  // unless its next try is due, or only the user can help
  void GiveUp();           // whatever the server still answers is dropped

  Need UserNeeded() const { return need; }  // no more is tried until he has signed in
  void LetUserSignIn();

  // ---- Their outcome (LoginController_Reply.cpp).

  static bool FillUser(UserInfo& user, const QJsonObject& reply);  // false, and no change, without a kind and a uid
  bool AutoLoginByUserFile(const QJsonObject& storedReply) override;
  bool SignInRegistered(const Registered& form, const QJsonObject& reply);  // false when the reply names nobody

  // Whom the hub signs in, and as what; the consent panel does it once more.
  QString Account;
  QString Password;
  LoginType Kind = LoginType::CUSTOM;

  // Nothing in the app calls this.
  void DoCustomLogin(const QString& account, const QString& password, LoginType kind, std::function<void()> onNoAccount = {});

signals:
  void SignedIn();
  void NeedChanged();

protected:
  void Wake() override;

private:
  bool HasServer() override;
  bool IsDeveloperMode() override;
  void DoAutoConnectServer() override;
  bool IsConnected() override { return CheckGameServer(); }
  bool HasFallenBack() override;
  bool DoAutoLogin() override;
  void StartWithoutServer() override;
  QString ServerAlias() override;
  void DoDeveloperLogin(const QString& account, const QString& password) override;
  void StartAsGuest() override;
  void WarnNotSignedIn() override;
  bool NeedsUser() override { return need != Need::Nothing; }
  void OnSignOut() override;

  LoginRequest RequestFor(const QString& account, const QString& password, const QString& privacyAndTerms);
  LoginRequest RequestFor(const QString& account, const QString& password, LoginType kind,
                          std::function<void()> onNoAccount = {});
  void SignIn(const LoginRequest& request);
  bool Send(const LoginRequest& request);
  void SendAtOnce(const LoginRequest& request);  // also inside the repeat window
  void Await(const LoginRequest& request);
  std::optional<LoginRequest> EndWait();
  Steps Dealy_AutoLogin(LoginRequest request);
  Steps SignInAsStored();
  void TryAgainLater();
  static bool IsUserTyping();
  Steps SignInAsGuestSoon();

  void OnSuccess(const QJsonObject& reply);
  void Accept(const UserPtr& user, const QJsonObject& reply, const LoginRequest& request);
  void OnError(int code);
  void OnNoAnswer();
  void OnNewLink();
  void Refuse(int code);
  void OnAutomaticRefused(int code);
  void SetNeed(Need what, int code = 0);
  bool AnswersAbandoned(const UserInfo& user) const;
  void BecomeMainUser(const UserPtr& user, LoginState state);

  std::optional<LoginRequest> awaited;
  std::optional<LoginRequest> abandoned;  // its reply may still come, and before the awaited one
  Need need = Need::Nothing;
  int needCode = 0;  // of the refusal that it comes from, if there was one
  double secondsUntilNextTry = 0;
  bool hasChosenGuest = false;
  bool isSignedInOnThisLink = false;
};
