/*
 * Takes the user through web pages for login, registration, logout and agreement, and turns the
 * closing message into the next step. DoLoad opens a page and notes in awaited which message
 * counts; OnNavigation catches that message, OnMessageReceived acts on it, and OnClose clears the
 * page and awaited. A login's message fills email and api, then goes straight to HandleLogin or
 * first through CheckUserAgreement, which may leave the decision to the consent panel and Agree.
 */
#include "account/identity/BrantmoorWebView.h"
#include "account/AccountTools.h"
#include "account/LoginController.h"
#include "account/identity/WebCall.h"
#include "engine/Clock.h"
#include "engine/IdentityClients.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "shell/AppMode.h"
#include "shell/Deployment.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

namespace {

constexpr auto loginMessage = "BrantmoorLogin", registerMessage = "BrantmoorRegister", logoutMessage = "BrantmoorLogout";
constexpr auto agreementMessage = "SendUserAgreement";
constexpr int httpPort = 80;
constexpr double pauseBetweenPages = 0.6;

QString Base() { return Deployment::Text("accountServiceBase"); }
QString ClientId() { return Deployment::Text("oauthClientId"); }

// Where the game server has its pages.
QUrl Agent() {
  QUrl agent;
  agent.setScheme(Deployment::Text("agentScheme", "http"));
  agent.setHost(QvNetworkController::Inst()->game_ip);
  // QUrl takes an address with an explicit port 80 and one without a port for different, and
  // OnNavigation compares with this address. So the default port is left out.
  if (const int port = Deployment::Number("agentPort", httpPort); port != httpPort) agent.setPort(port);
  return agent;
}

}  // namespace

void BrantmoorWebView::Wake() {
  Service<OutsideSession>::Provide(this, this);
  connect(&IdentityClients::Get(), &IdentityClients::changed, this, [this] { Prepare(); });
  isSimulated = Clock::IsSimulated();
  Prepare();
}

void BrantmoorWebView::Prepare() {
  isOffered = !Base().isEmpty() && !ClientId().isEmpty() && !Deployment::Text("webMessageScheme").isEmpty();
  retailerName = Deployment::Text("retailerName", "Brantmoor");
}

void BrantmoorWebView::DoLogin() {
  // DoLogin also follows a registration, whose page is still open then; without a game server that
  // page has to be closed.
  if (!AccountTools::CheckGameServer()) return OnClose();
  DoLoad(Base() + "/oauth/authorize?response_type=code&client_id=" + ClientId() + "&redirect_uri=" + Agent().toString() +
             "/Agent/Brantmoor/AuthoCode",
         loginMessage);
}

void BrantmoorWebView::DoRegister() {
  if (AccountTools::CheckGameServer()) DoLoad(Base() + '/' + ClientId() + "/newuser", registerMessage);
}

// True means that the logout page is open and that OnClose will call DoLogout when it ends.
// hasLoggedOut makes the next question after that answer false, once, or the page would be opened
// again.
bool BrantmoorWebView::TakesLogout() {
  UserMGR& users = *UserMGR::Inst();
  if (std::exchange(hasLoggedOut, false) || !isOffered) return false;
  if (!users.IsSignedIn() || users.mainUser()->loginType != LoginType::Brantmoor) return false;
  // The callback's own "?email=" is written as %3Femail%3D, so that it stays part of the callback
  // and doesn't join the query of the logout address. The email is escaped too: "a-b@c" becomes
  // "a%2Db%40c".
  DoLoad(Base() + "/logout?callback=" + Agent().toString() + "/Agent/Brantmoor/Logout%3Femail%3D" +
             QUrl::toPercentEncoding(users.mainUser()->email, {}, "-_~"),
         logoutMessage);
  return true;
}

void BrantmoorWebView::DoSendUserAgreement() {
  if (!IsRunning("UserRecord")) StartSteps("UserRecord", FetchUserRecord());
}

// The browser can't be given request headers.
Steps BrantmoorWebView::FetchUserRecord() {
  WebCall page;
  co_await api.GetUserRecordPage(page);
  // WebCall leaves the body empty unless the status is 2xx, so this covers timeouts and refusals
  // alike.
  if (page.body.isEmpty()) co_return AccountTools::Warn(Texts::didNotWork, Texts::serverFault);
  DoLoad(page.source.toString(), agreementMessage, QString::fromUtf8(page.body));
}

void BrantmoorWebView::DoLoad(const QString& address, const QString& message, const QString& page) {
  // A check still waiting for the retailer could otherwise end in a sign-in while the new page is
  // open.
  StopSteps("Agreement");
  awaited = message;
  html = page;
  isBackKeyForPages = false;
  url = QUrl(address);
  // Comes last, so that listeners find address, page text and awaited message already set.
  emit opened();
}

void BrantmoorWebView::OnClose() {
  // Closing after a registration also drops the login that was due to follow it.
  CancelCall("NextPage");
  url = QUrl();
  // awaited is emptied before DoLogout runs, so a late message or page error no longer counts. A
  // logout goes on however its page was closed.
  if (std::exchange(awaited, {}) != logoutMessage) return;
  hasLoggedOut = true;
  UserMGR::Inst()->DoLogout(false);
}

void BrantmoorWebView::OnPageError() {
  // The page is closed already, and its user has nothing to be warned of.
  if (awaited.isEmpty()) return;
  AccountTools::Warn(awaited == logoutMessage || awaited == agreementMessage ? Texts::didNotWork : Texts::notSignedIn,
                     Texts::serverFault);
  OnClose();
}

void BrantmoorWebView::OnPageFinished(const QUrl& page) {
  qInfo().noquote() << "OnPageFinished" << page.toString(QUrl::RemoveQuery | QUrl::RemoveFragment);
  isBackKeyForPages = page.toString().contains("sign-in") || page.toString().contains("password");
  // The logout also counts as done when the browser lands on the login page without sending the
  // message. The address must match exactly, so one with a query doesn't count.
  if (awaited == logoutMessage && page == QUrl(Base() + "/login")) OnClose();
}

bool BrantmoorWebView::OnNavigation(const QUrl& to, const QUrl& from) {
  // Web schemes may load; another scheme, such as tel, is refused here without further effect.
  if (to.scheme() != Deployment::Text("webMessageScheme")) return QStringList{"http", "https", "about"}.contains(to.scheme());
  const QString path = to.host() + to.path();  // a host comes in small letters
  // "BrantmoorLogin" as the host of an address arrives as "brantmoorlogin", hence the comparison
  // without case. Resolving "/" cuts an address down to scheme, host and port, so the message
  // counts from whichever page of the game server sends it, and from no other server.
  if (!awaited.isEmpty() && path.compare(awaited, Qt::CaseInsensitive) == 0 &&
      from.resolved(QUrl("/")) == Agent().resolved(QUrl("/")))
    CallLater("Message", 0, [this, to] { OnMessageReceived(QUrlQuery(to)); });  // the view must outlive its own call
  return false;
}

void BrantmoorWebView::OnMessageReceived(const QUrlQuery& arguments) {
  const auto argument = [&](const QString& name) { return arguments.queryItemValue(name, QUrl::FullyDecoded); };
  // OnNavigation puts this call off, and the page may have been closed in between.
  if (awaited.isEmpty()) return;
  qInfo().noquote() << "OnMessageReceived :" << awaited;
  // Stands before the check of "rs": a logout goes on whatever the server reports.
  if (awaited == logoutMessage) return OnClose();
  if (argument("rs") != "0" || (awaited == loginMessage && argument("email").isEmpty())) return OnPageError();
  if (awaited == agreementMessage) return OnClose();
  if (awaited == registerMessage) {
    // The registration page stays open during the pause, and a repeated message from it must not
    // start a second login.
    awaited.clear();
    return CallLater("NextPage", pauseBetweenPages, [this] { DoLogin(); });
  }

  OnClose();
  email = argument("email");
  StopSteps("Agreement");
  // Starts from an empty state, or the agreement of the user before could count for this one.
  api = {};
  api.requestKey = "bearer " + argument("requestKey");
  api.partnerUserId = argument(Deployment::Text("partnerUserIdName", "partnerUserId"));
  argument("requestUserAgree").isEmpty() ? HandleLogin() : StartSteps("Agreement", CheckUserAgreement());
}

Steps BrantmoorWebView::CheckUserAgreement() {
  const AppFollowStep askedAt = AppMode::Inst()->appFollowStep;
  co_await api.GetUserAgreementState();
  if (AppMode::Inst()->appFollowStep != askedAt) co_return;  // he has gone on without
  // If the request failed, the fresh api holds no agreement, so consent is asked as if none had
  // been given.
  if (api.HasAgreed()) co_return HandleLogin();
  LoginController& hub = *LoginController::Inst();
  hub.Account = hub.Password = email;
  hub.Kind = LoginType::Brantmoor;
  hub.isConsentAsked = true;
  if (!Whereabouts::IsAtLogin()) SceneChanger::ToLogin();  // the panel is that screen's
}

void BrantmoorWebView::HandleLogin() { LoginController::Inst()->DoDealyCustomLogin(email, email, LoginType::Brantmoor); }

void BrantmoorWebView::Agree() {
  if (api.requestKey.isEmpty()) return DoLogin();  // signed in as stored: only his own page gives the key to tell the retailer
  HandleLogin();
  // The sign-in above doesn't wait for this. The id found by CheckUserAgreement makes it an
  // update; without one, a new agreement is made.
  if (!IsRunning("Agreement")) StartSteps("Agreement", api.SetUserAgreement("accepted"));
}
