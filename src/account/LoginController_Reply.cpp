#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "engine/Scenes.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/Registered.h"
#include "net/messages/SessionRows.h"
#include "players/JsonNumbers.h"
#include "players/Portraits.h"
#include "players/StoreCatalogue.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr qint64 localGuestUid = -1;

enum Code { noSuchAccount = 1, wrongPassword = 2, refused = 3, firstConsentCode = 100, lastConsentCode = 102 };

bool IsConsentCode(int code) { return code >= firstConsentCode && code <= lastConsentCode; }

UserPtr ReadUser(const QJsonObject& reply) {
  auto user = std::make_shared<UserInfo>();
  return LoginController::FillUser(*user, reply) ? user : nullptr;
}

void Remember(const UserInfo& user, const LoginRequest& request) {
  const QString kind = QString::number(int(user.loginType));
  if (user.loginType == LoginType::CUSTOM || user.loginType == LoginType::Brantmoor)
    UserFile::SaveAutoLoginInfo({kind, user.email.isEmpty() ? request.Email : user.email, request.Password, user.uid});
  else if (user.loginType == LoginType::FB)
    UserFile::SaveAutoLoginInfo({kind, request.Email, request.Password, user.uid});
  else
    return;
  UserFile::SaveLogined4GameServer(QvNetworkController::Inst()->game_ip);
  UserFile::SaveLoginedNickname(user.nickName());
}

// What he started with may have been stored long ago, and never holds the address of another identity's user.
void TakeAccount(const UserInfo& told, UserInfo& user) {
  user.SetNickName(told.nickName());
  user.gender = told.gender;
  for (const auto text : {&UserInfo::firstName, &UserInfo::lastName, &UserInfo::birthday, &UserInfo::email})
    if (!(told.*text).isEmpty()) user.*text = told.*text;
}

bool LeadsHome(AppFollowStep step) {
  using enum AppFollowStep;
  return step == none || step == login || step == online_lobby;
}

}  // namespace

// Any text may be missing.
bool LoginController::FillUser(UserInfo& user, const QJsonObject& reply) {
  const auto kind = JsonNumbers::Int(reply["loginType"]);
  const qint64 uid = JsonNumbers::Long(reply["uid"]).value_or(0);
  if (!kind || *kind < 0 || *kind > int(LoginType::Brantmoor) || uid <= 0) return false;

  const auto text = [&](const char* member) { return NetEventBase::Text(reply[member]); };
  user.loginType = LoginType(*kind);
  user.uid = uid;
  user.firstName = text("firstName");
  user.lastName = text("lastName");
  user.SetNickName(user.loginType == LoginType::GUEST ? "Guest" : text("nickName"));
  user.birthday = text("birthday");
  user.email = text("email");
  user.gender = Gender(std::clamp(JsonNumbers::Int(reply["gender"]).value_or(0), 0, int(Gender::GLBT)));
  user.photoId = JsonNumbers::Long(reply["photoId"]).value_or(0);
  if (user.photoId == 0) user.SetPhoto(Portraits::Jpeg(Portraits::guest));
  return true;
}

// Replies name no request, but they say who has been signed in.
bool LoginController::AnswersAbandoned(const UserInfo& user) const {
  const auto fits = [&](const LoginRequest& request) {
    if (user.loginType == LoginType::GUEST) return request.IsGuest();
    return !request.IsGuest() && (user.email.isEmpty() || user.email.compare(request.Email, Qt::CaseInsensitive) == 0);
  };
  return abandoned && fits(*abandoned) && !fits(*awaited);
}

void LoginController::OnSuccess(const QJsonObject& reply) {
  const UserPtr user = ReadUser(reply);
  if (!user) return OnError(NetEventBase::serverError);
  if (!awaited || AnswersAbandoned(*user)) return;  // more of them may come
  const LoginRequest request = *EndWait();
  abandoned.reset();
  Accept(user, reply, request);
}

bool LoginController::SignInRegistered(const Registered& form, const QJsonObject& reply) {
  const QJsonObject sent = form.MakeC2SData();
  QJsonObject answer = {{"loginType", int(LoginType::CUSTOM)}, {"uid", reply["uid"]}, {"photoId", reply["photoId"]}};
  for (const char* member : {"firstName", "lastName", "nickName", "birthday", "email", "gender"}) answer[member] = sent[member];
  const UserPtr user = ReadUser(answer);
  if (!user) return false;
  user->sms = form.sms;
  user->country = QString::number(form.country);
  user->isOnline = true;
  user->SetPhoto(form.photo);
  GiveUp();
  Accept(user, answer, RequestFor(form.email, form.pwd, "0"));
  return true;
}

void LoginController::Accept(const UserPtr& user, const QJsonObject& reply, const LoginRequest& request) {
  QJsonObject kept = reply;
  kept.remove("appleUserId");
  if (request.Email.startsWith(request.Password + '@')) kept.remove("email");  // it tells the password
  UserFile::SaveNetMsg(user->uid, "login", kept);
  if (const QString appleUserId = NetEventBase::Text(reply["appleUserId"]); !appleUserId.isEmpty()) {
    UserFile::SetAppleSignInUserId(appleUserId);
    user->email = appleUserId + '@' + Deployment::Text("appleMailDomain");
  }
  Remember(*user, request);
  isSignedInOnThisLink = true;

  BecomeMainUser(user, LoginState::logined);
  QvNetworkController::Inst()->OnSignedIn();
  UserMGR::Inst()->DoLoadParnerList();
  UserMGR::Inst()->DoGetPlayerInfo(user->uid);
  // A guest who is at the login screen wants to sign in, also while he only reads there, or is in another app.
  const bool isStaying = IsUserTyping() || (request.IsGuest() && Whereabouts::IsAtLogin());
  if (request.isAutomatic && isStaying) return;
  if (LeadsHome(AppMode::Inst()->appFollowStep)) SceneChanger::ToMain();
}

bool LoginController::AutoLoginByUserFile(const QJsonObject& storedReply) {
  const UserPtr user = ReadUser(storedReply);
  if (!user) return false;
  BecomeMainUser(user, LoginState::logined_userfile);
  UserMGR::Inst()->DoGetPlayerInfo(user->uid);  // photo and styles, as they were kept
  SceneChanger::ToMain();
  return true;
}

void LoginController::BecomeMainUser(const UserPtr& user, LoginState state) {
  UserMGR& users = *UserMGR::Inst();
  const bool isSameUser = users.IsSignedIn() && users.mainUser()->uid == user->uid;
  users.loginState = state;
  users.isLogout = isConsentAsked = false;
  users.isGuest = hasChosenGuest = user->loginType == LoginType::GUEST;
  users.UpdatePartnerActionTime();
  SetNeed(Need::Nothing);
  if (state == LoginState::logined) {
    CancelCall("TryAgain");
    secondsUntilNextTry = 0;
  }
  qInfo().noquote() << "Login Success :" << user->ToString();

  // After a reconnect his seat, and perhaps a game, hold the record that he has.
  if (isSameUser) {
    TakeAccount(*user, *users.mainUser());
  } else {
    UserFile::Inst()->LoadUserInfo(*user);
    StoreCatalogue::Inst()->InitPlayerStoreItems(*user);
    if (users.GetLocalUserByUID(users.mainUser()->uid) && !Whereabouts::IsInGame()) users.CreateDefaultLocalUser();
    users.SetMainUser(user);
  }
  emit SignedIn();
}

void LoginController::SignInLocalGuest() {
  GiveUp();
  isConsentAsked = false;
  hasChosenGuest = true;

  auto guest = std::make_shared<UserInfo>();
  guest->uid = localGuestUid;  // which names him "Player 1", in any language
  guest->SetPhoto(Portraits::Jpeg(Portraits::localGuestMain));
  UserFile::Inst()->LoadUserInfo(*guest);

  UserMGR& users = *UserMGR::Inst();
  users.isGuest = true;
  users.SetMainUser(guest);
  users.SetPartyUser(0, guest);
  QvNetworkController::Inst()->SetStandalone(true);
  SceneChanger::ToMain();
}

void LoginController::OnError(int code) {
  // Only an account is refused by another code than 500.
  const bool isLate = awaited && abandoned && awaited->IsGuest() && !abandoned->IsGuest() && code != NetEventBase::serverError;
  abandoned.reset();
  const std::optional<LoginRequest> request = isLate ? std::nullopt : EndWait();
  if (!request) return;
  if (request->isAutomatic) return OnAutomaticRefused(code);
  if (request->IsGuest()) return SignInLocalGuest();
  if (code == noSuchAccount && request->onNoAccount) return request->onNoAccount();
  request->onRefused && !IsConsentCode(code) ? request->onRefused(code) : Refuse(code);
}

void LoginController::OnNoAnswer() {
  const LoginRequest request = *awaited;
  if (request.IsGuest() && !request.isAutomatic) return SignInLocalGuest();
  GiveUp();
  if (request.isAutomatic) return OnAutomaticRefused(NetEventBase::serverError);
  if (request.onRefused) return request.onRefused(NetEventBase::serverError);
  QvNetworkController::IsConnected() ? Refuse(NetEventBase::serverError) : AwaitedAnswers::WarnNoConnection();
}

// What was sent on an earlier link is never answered. So it is sent again if somebody waits for it, but only once: the server
// may hang up each time.
void LoginController::OnNewLink() {
  isSignedInOnThisLink = false;
  if (awaited && !awaited->isAutomatic && awaited->isSentAgain) {
    OnNoAnswer();
  } else if (std::optional<LoginRequest> request = EndWait(); request && !request->isAutomatic) {
    request->isSentAgain = true;
    SendAtOnce(*request);
  }
  abandoned.reset();
}

// A server in trouble refuses nobody: he plays on, or starts, as without it, and is signed in when it answers. Where only he
// can help, home says so.
void LoginController::OnAutomaticRefused(int code) {
  const bool needsUser = code == noSuchAccount || code == wrongPassword || code == refused || IsConsentCode(code);
  const bool isToldNow = Whereabouts::IsAtLogin() || (needsUser && Whereabouts::IsStartingUp());
  if (isToldNow && !IsUserTyping()) return Refuse(code);
  if (needsUser) return SetNeed(IsConsentCode(code) ? Need::Terms : Need::Password, code);
  TryAgainLater();
  if (!Whereabouts::IsStartingUp()) return;
  UserFile::AutoLoginInfo stored;
  if (!UserFile::LoadAutoLoginInfo(stored) || !AutoLoginByUserFile(UserFile::loadNetMsg(stored.uid, "login"))) Refuse(code);
}

void LoginController::Refuse(int code) {
  const bool leadsToLogin = Whereabouts::IsStartingUp() || Scenes::Get().Find(SceneNames::Register);
  if (!IsConsentCode(code))
    Rows::login.errors.Warn(code);
  else if (leadsToLogin || Whereabouts::IsAtLogin())
    isConsentAsked = true;
  if (leadsToLogin || (code == noSuchAccount && !Whereabouts::IsInGame())) SceneChanger::ToLogin();
}

// He reads what the next start would tell him.
void LoginController::WarnNotSignedIn() {
  if (!NeedsUser() && !QvNetworkController::Inst()->isAppVersionOK)
    return AccountTools::Warn(Texts::newVersion, Texts::getItFromStore);
  const int text = need == Need::Nothing       ? Texts::tryAgain
                   : need == Need::Terms       ? Texts::consentText
                   : needCode == noSuchAccount ? Texts::noAccountYet
                   : needCode == wrongPassword ? Texts::wrongPassword
                                               : Texts::enterPassword;
  if (!NeedsUser() || Whereabouts::IsInGame()) return AccountTools::Warn(Texts::notSignedIn, text);
  const auto word = [](int id) { return LocalizationHelper::Text(id); };
  MessageBox::ShowSubmit(word(Texts::notSignedIn), word(text), word(Texts::signIn), word(Texts::notNow))
      ->OnResult(this, [this](MessageBoxResult answer) {
        if (answer == MessageBoxResult::SUBMIT) LetUserSignIn();
      });
}
