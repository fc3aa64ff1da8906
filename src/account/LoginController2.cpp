#include "account/LoginController2.h"
#include "account/LoginController.h"
#include "account/identity/BrantmoorWebView.h"
#include "board/input/GMToolController.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerChanger.h"
#include "net/servers/ServerStatus.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/QuitQuestion.h"

LoginController2::~LoginController2() {
  if (ServerStatus::Inst()) ServerStatus::Inst()->isListShown = false;
}

void LoginController2::Wake() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });  // before its panels, which go first
  isConnected.setBinding([] { return LoginController::CheckGameServer(); });
  isAwaitingAnswer.setBinding([] { return LoginController::Inst() && LoginController::Inst()->isAwaitingAnswer; });
  isConsentAsked.setBinding([] { return LoginController::Inst() && LoginController::Inst()->isConsentAsked; });
  isAppVersionOK.setBinding([] { return QvNetworkController::Inst() && QvNetworkController::Inst()->isAppVersionOK; });
  retailerName.setBinding([] {
    const BrantmoorWebView* retailer = BrantmoorWebView::Inst();
    return retailer && retailer->isOffered ? retailer->retailerName.value() : QString();
  });
  serverName.setBinding([] { return LoginController::CheckGameServer() ? ServerStatus::Inst()->curServerName() : QString(); });
}

void LoginController2::Start() {
  AppMode::Inst()->appFollowStep = AppFollowStep::login;
  AppMode::Inst()->isQuickStart = false;
  QvNetworkController::Inst()->SetStandalone(false);
  QvNetworkController::Inst()->Reconnect();
  if (!UserMGR::Inst()->isLogout) StartSteps("FillIn", FillIn());
}

Steps LoginController2::FillIn() {
  UserFile::AutoLoginInfo stored;
  if (!UserFile::LoadAutoLoginInfo(stored) || stored.type != "2") co_return;
  if (stored.name.startsWith(stored.credential + '@')) co_return;  // the address would show the password
  account = filledAccount = stored.name;
  co_await Until([] { return !UserFile::IsFetchingCredential(); });
  UserFile::LoadAutoLoginInfo(stored);
  if (account.value() == stored.name && password.value().isEmpty()) password = filledPassword = stored.credential;
}

bool LoginController2::IsInUse() const {
  return hasCursor || isConsentAsked || account != filledAccount || password != filledPassword;
}

void LoginController2::DoLogin() {
  if (!isAwaitingAnswer) LoginController::Inst()->DoCustomLogin(account.value().trimmed(), password, "0");
}

void LoginController2::DoLogin_Guest() { LoginController::Inst()->DoLogin_Guest(); }

void LoginController2::DoLogin_Brantmoor() { BrantmoorWebView::Inst()->DoLogin(); }

void LoginController2::DoRegister_Brantmoor() { BrantmoorWebView::Inst()->DoRegister(); }

void LoginController2::ToRegister() {
  LoginController::Inst()->GiveUp();
  SceneChanger::ToRegister();
}

void LoginController2::DoShowServerSelector() { ServerStatus::Inst()->DoShowServerSelector(false); }

void LoginController2::DoBack() {
  if (ServerChanger::Inst()->isWaiting) return;
  if (ServerStatus::Inst()->isListShown) return ServerStatus::Inst()->DoShowList(false);
  if (UserMGR::Inst()->mainUser()->uid < 0) return LoginController::Inst()->SignInLocalGuest();  // he came to look
  UserMGR::Inst()->IsSignedIn() ? SceneChanger::ToMain() : AskToQuit();  // home has sent him, but he can play without
}
