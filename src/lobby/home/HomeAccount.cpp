/*
 * Keeps the account lines of the home screen in step with the connection, the sign-in and the
 * user's data. Wake ties the many signals to Refresh, which works out the whole state afresh, so
 * it doesn't matter which signal came or in what order. After the first Refresh, Wake starts the
 * automatic sign-in. The taps of the user lead to signing in, to the profile or to sending a
 * nickname.
 */
#include "lobby/home/HomeAccount.h"
#include "account/LoginController.h"
#include "net/QvNetworkController.h"
#include "net/profile/ChangePlayerInfoController.h"
#include "net/servers/ServerStatus.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/SignInOffer.h"
#include "ui/Texts.h"

namespace {

using Need = LoginController::Need;
}  // namespace

void HomeAccount::Wake() {
  hasServer = ServerStatus::Inst()->HasServer();
  // Without a server nothing below is connected, Refresh isn't called from here, and no sign-in is
  // tried.
  if (!hasServer) return;
  isNoticeShown.setBinding([] { return !ServerStatus::Inst()->maintenance.value().isEmpty(); });
  const QvNetworkController* network = QvNetworkController::Inst();
  connect(network, &QvNetworkController::onNotifyUI_GameServerConnected, this, &HomeAccount::Refresh);
  connect(network, &QvNetworkController::onNotifyUI_GameServerDisconnected, this, &HomeAccount::Refresh);
  connect(network, &QvNetworkController::StandaloneChanged, this, &HomeAccount::Refresh);
  connect(network, &QvNetworkController::SignedIn, this, &HomeAccount::Refresh);
  // The notifier is kept in a member because the subscription ends when it is destroyed.
  versionWatch = QvNetworkController::Inst()->isAppVersionOK.addNotifier([this] { Refresh(); });
  connect(LoginController::Inst(), &LoginController::SignedIn, this, &HomeAccount::Refresh);
  connect(LoginController::Inst(), &LoginController::NeedChanged, this, &HomeAccount::Refresh);
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, &HomeAccount::Refresh);
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, &HomeAccount::Refresh);
  ChangePlayerInfoController* sender = ChangePlayerInfoController::Inst();
  connect(sender, &ChangePlayerInfoController::nameTaken, this, [this] { isNickNameTaken = true; });
  isSendingNickName.setBinding(sender->isAwaitingAnswerBindable().makeBinding());
  Refresh();
  LoginController::Inst()->AutoLoginAtHome();
}

void HomeAccount::Refresh() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  const bool isStandalone = AppMode::Inst()->isStandaloneAndNotQuick();
  name = user.nickName();
  // A user without a positive uid isn't asked, nor one who has skipped the question on this
  // screen.
  asksForNickName = user.uid > 0 && user.nickName().isEmpty() && !hasSkippedNickName;
  photo = user.ShownPhoto();
  // Standalone play counts as not linked even while a connection exists.
  const bool isLinked = QvNetworkController::IsConnected() && !isStandalone;
  const bool isTooOld = !QvNetworkController::Inst()->isAppVersionOK;  // so nobody is signed in
  const Need need = LoginController::Inst()->UserNeeded();
  isUserNeeded = isLinked && need != Need::Nothing;
  isOnline = isLinked && !isUserNeeded;
  // The server's name needs a finished sign-in. Otherwise the first reason that fits is shown, so
  // the order counts: standalone play also makes isLinked false and must be tested before it, or
  // it would read as a lost connection. A linked user who needs a password reads signInAgain, even
  // if the app is too old as well.
  if (isOnline && QvNetworkController::IsSignedIn())
    server = ServerStatus::Inst()->curServerName();
  else
    server = LocalizationHelper::Text(isStandalone             ? Texts::offlinePlay
                                      : !isLinked              ? Texts::noConnection
                                      : need == Need::Terms    ? Texts::newTerms
                                      : need == Need::Password ? Texts::signInAgain
                                      : isTooOld               ? Texts::newVersion
                                                               : Texts::signingIn);
}

void HomeAccount::OfferToReconnect() {
  // The same tap has two meanings: it leads to the sign-in if the user has something to do there,
  // and otherwise shows the notice of the lost connection.
  isUserNeeded ? LoginController::Inst()->LetUserSignIn() : QvNetworkController::Inst()->ShowDisconnected();
}

// Without a server there are only guests, and their figures are on this phone.
void HomeAccount::DoClickPlayers() {
  const bool needsAccount = hasServer && UserMGR::Inst()->loginType() == LoginType::GUEST;
  needsAccount ? OfferSignIn(this) : SceneChanger::ToPlayerProfile();
}

void HomeAccount::OnNickNameEditEnd(const QString& text) { ChangePlayerInfoController::Inst()->DoSend(text.trimmed()); }

void HomeAccount::SkipNickName() {
  hasSkippedNickName = true;
  // The flag takes effect only through Refresh, which works out asksForNickName.
  Refresh();
}
