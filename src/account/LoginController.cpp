#include "account/LoginController.h"
#include "account/AccountTools.h"
#include "account/AutoLoginHandler.h"
#include "account/LoginController2.h"
#include "engine/Clock.h"
#include "engine/Scenes.h"
#include "net/NetworkState.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/SessionRows.h"
#include "net/rooms/GameRelay.h"
#include "net/servers/ServerStatus.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
constexpr double keychainLimit = 30;  // it may ask the user for its own password
constexpr double checkInterval = 0.1;
constexpr double firstPause = 5, longestPause = 60;  // between automatic sign-ins

std::optional<LoginType> KindOf(const UserFile::AutoLoginInfo& stored) {
  if (stored.name.isEmpty()) return {};
  if (stored.type == "5") return LoginType::Brantmoor;
  return stored.type == "1" || stored.type == "2" ? std::optional(LoginType::CUSTOM) : std::nullopt;
}
}  // namespace

void LoginController::Wake() {
  AutoLoginHandler::Fetch();
  Service<ShellSignIn>::Provide(this, this);
  Service<NetSignIn>::Provide(this, this);
  NetEventBase::Of(Rows::login)
      .Listen(
          this, [this](const QJsonObject& reply) { OnSuccess(reply); }, [this](int code) { OnError(code); });
  connect(&QvNetworkController::Inst()->gameServer, &AsynchronousClient::onConnected, this, &LoginController::OnNewLink);
}

bool LoginController::CheckGameServer() { return NetworkState::Inst() && NetworkState::Inst()->isGameServerConnected; }

bool LoginController::HasServer() { return ServerStatus::Inst() && ServerStatus::Inst()->HasServer(); }
bool LoginController::IsDeveloperMode() { return ServerStatus::Inst()->isDevelpoerMode; }
void LoginController::DoAutoConnectServer() { ServerStatus::Inst()->DoAutoConnectServer(true); }
bool LoginController::HasFallenBack() { return ServerStatus::Inst()->hasFallenBack; }
bool LoginController::DoAutoLogin() { return QvNetworkController::Inst()->DoAutoLogin(); }

void LoginController::StartWithoutServer() {
  if (!HasServer() || !DoAutoLogin()) SignInLocalGuest();
}

QString LoginController::ServerAlias() {
  const QString alias = ServerStatus::Inst() ? ServerStatus::Inst()->curServerAlias() : QString();
  return alias.isEmpty() ? ShellSignIn::ServerAlias() : alias;
}

void LoginController::OnSignOut() {
  GiveUp();
  CancelCall("TryAgain");
  SetNeed(Need::Nothing);
  isSignedInOnThisLink = false;
  Account.clear();
  Password.clear();
}

LoginRequest LoginController::RequestFor(const QString& account, const QString& password, const QString& privacyAndTerms) {
  return {.loginType = Kind = LoginType::CUSTOM,
          .Email = Account = account,
          .Password = Password = password,
          .PrivacyAndTerms = privacyAndTerms,
          .preLoginedIP = UserFile::LoadLogined4GameServer(),
          .preLoginedNickname = UserFile::LoadLoginedNickname()};
}

void LoginController::DoCustomLogin(const QString& account, const QString& password, const QString& privacyAndTerms) {
  SignIn(RequestFor(account, password, privacyAndTerms));
}

LoginRequest LoginController::RequestFor(const QString& account, const QString& password, LoginType kind,
                                         std::function<void()> onNoAccount) {
  LoginRequest request = RequestFor(account, password, "0");
  request.onNoAccount = std::move(onNoAccount);
  request.loginType = Kind = kind;
  return request;
}

void LoginController::DoCustomLogin(const QString& account, const QString& password, LoginType kind,
                                    std::function<void()> onNoAccount) {
  SignIn(RequestFor(account, password, kind, std::move(onNoAccount)));
}

void LoginController::DoCustomLogin(const QString& privacyAndTerms) { DoCustomLogin(Account, Password, privacyAndTerms); }

void LoginController::DoCustomLogin_AppleSignIn(const QString& account, const QString& id, std::function<void()> onNoAccount) {
  LoginRequest request = RequestFor(account, id, "3");
  request.onNoAccount = std::move(onNoAccount);
  SignIn(request);
}

void LoginController::DoLogin() { DoCustomLogin("0"); }

void LoginController::DoDeveloperLogin(const QString& account, const QString& password) {
  SendAtOnce(RequestFor(account, password, "0"));
}

void LoginController::TryLogin(const QString& account, const QString& password, std::function<void(int code)> onRefused) {
  LoginRequest request = RequestFor(account, password, "0");
  request.onRefused = std::move(onRefused);
  SendAtOnce(request);
}

void LoginController::SignIn(const LoginRequest& request) {
  if (!AccountTools::CheckGameServer()) return;
  if (const QString missing = request.Missing(); !missing.isEmpty())
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::notSignedIn), missing);
  else if (!Send(request) && request.isAutomatic)
    TryAgainLater();
}

void LoginController::DoLogin_Guest() {
  if (!CheckGameServer() || AppMode::Inst()->isStandaloneAndNotQuick()) return SignInLocalGuest();
  hasChosenGuest = true;
  if (awaited && awaited->IsGuest()) return void(awaited->isAutomatic = false);  // he waits for it now
  if (Send({LoginType::GUEST})) return;
  GiveUp();
  StartSteps("Waiting", SignInAsGuestSoon());
}

// Somebody who has changed his mind is no double tap.
Steps LoginController::SignInAsGuestSoon() {
  co_await Seconds{Rows::login.checkRepeatSendSeconds + checkInterval};
  DoLogin_Guest();
}

bool LoginController::Send(const LoginRequest& request) {
  if (!NetEventBase::Of(Rows::login).SendC2S(request.MakeC2SData())) return false;
  Await(request);
  return true;
}

void LoginController::SendAtOnce(const LoginRequest& request) {
  NetEventBase::Of(Rows::login).ExecuteC2SEvent(request.MakeC2SData());
  Await(request);
}

void LoginController::Await(const LoginRequest& request) {
  GiveUp();
  awaited = request;
  isAwaitingAnswer = true;
  CallLater("NoAnswer", AwaitedAnswers::answerSeconds, [this] { OnNoAnswer(); });
}

std::optional<LoginRequest> LoginController::EndWait() {
  CancelCall("NoAnswer");
  isAwaitingAnswer = false;
  return std::exchange(awaited, {});
}

void LoginController::GiveUp() {
  StopSteps("Waiting");
  if (awaited) abandoned = EndWait();
}

void LoginController::DoDealyCustomLogin(const QString& account, const QString& password, LoginType kind,
                                         std::function<void()> onNoAccount) {
  GiveUp();
  StartSteps("Waiting", Dealy_AutoLogin(RequestFor(account, password, kind, std::move(onNoAccount))));
}

Steps LoginController::Dealy_AutoLogin(LoginRequest request) {
  for (const double end = Clock::Now() + AwaitedAnswers::answerSeconds; !CheckGameServer();) {
    if (Clock::Now() >= end) co_return Refuse(NetEventBase::serverError);
    co_await Seconds{checkInterval};
  }
  SignIn(request);
}

// ---- Without being asked: at the start, and whenever the link is there again.

// Whoever types is taken nowhere, and told nothing, by a sign-in that he hasn't asked for.
bool LoginController::IsUserTyping() {
  const LoginController2* screen = LoginController2::Inst();
  return (screen && screen->IsInUse()) || Scenes::Get().Find(SceneNames::Register);
}

void LoginController::StartAsGuest() {
  if (!IsUserTyping()) DoLogin_Guest();
}

void LoginController::AutoLoginAtHome() {
  const bool mayAsk = CheckGameServer() && QvNetworkController::Inst()->isAppVersionOK;
  if (mayAsk && need == Need::Nothing && !IsRunning("TryAgain")) AutoLogin();
}

void LoginController::AutoLogin() {
  if (awaited || IsRunning("Waiting") || isSignedInOnThisLink || IsUserTyping()) return;
  if (UserMGR::Inst()->isLogout || AppMode::Inst()->isStandaloneAndNotQuick()) return;
  SetNeed(Need::Nothing);
  if (!hasChosenGuest) return StartSteps("Waiting", SignInAsStored());
  const bool isServersGuest = UserMGR::Inst()->mainUser()->uid > 0;
  if (isServersGuest) SendAtOnce({.loginType = LoginType::GUEST, .isAutomatic = true});  // his own sign-in may follow at once
}

Steps LoginController::SignInAsStored() {
  for (const double end = Clock::Now() + keychainLimit; UserFile::IsFetchingCredential() && Clock::Now() < end;)
    co_await Seconds{checkInterval};

  UserFile::AutoLoginInfo stored;
  const std::optional<LoginType> kind = UserFile::LoadAutoLoginInfo(stored) ? KindOf(stored) : std::nullopt;
  if (!CheckGameServer()) {
    OnAutomaticRefused(NetEventBase::serverError);
  } else if (kind && !stored.credential.isEmpty()) {
    LoginRequest request = RequestFor(stored.name, stored.credential, *kind);
    request.isAutomatic = true;
    SignIn(request);
  } else if (Whereabouts::IsStartingUp()) {
    SceneChanger::ToLogin();
  } else if (!Whereabouts::IsAtLogin()) {  // started offline, and no keyring has kept the password
    SetNeed(Need::Password);
  }
}

void LoginController::TryAgainLater() {
  secondsUntilNextTry = std::clamp(2 * secondsUntilNextTry, firstPause, longestPause);
  CancelCall("TryAgain");
  CallLater("TryAgain", secondsUntilNextTry, [this] { AutoLogin(); });
}

void LoginController::SetNeed(Need what, int code) {
  needCode = code;
  if (std::exchange(need, what) == what) return;
  emit NeedChanged();
  if (need != Need::Nothing) GameRelay::Inst()->OnLockedOut();
}

void LoginController::LetUserSignIn() {
  isConsentAsked = need == Need::Terms;
  SceneChanger::ToLogin();
}
