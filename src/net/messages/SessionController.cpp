/*
 * Every ten seconds a timer checks the link and then sends a sign of life, and a later check
 * judges the silence after it. Signing out runs two ways: the user's request ends the session at
 * once and then tells the server, while a `logout` that arrives during a session ends it from
 * outside. What the player store asks goes on to other controllers.
 */
#include "net/messages/SessionController.h"
#include "engine/Clock.h"
#include "net/NetSignIn.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/messages/SessionRows.h"
#include "net/partners/PartnerController.h"
#include "net/partners/PlayerInfoController.h"
#include "net/servers/ServerStatus.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
constexpr double SendKeepAlivePerSec = 10;
constexpr double silenceLimit = 30;

QvNetworkController& Network() { return *QvNetworkController::Inst(); }
}  // namespace

void SessionController::Wake() {
  Service<PlayersServer>::Provide(this, this);
  NetEventBase::Of(Rows::keepAlive).Listen(this);
  NetEventBase::Of(Rows::logout)
      .Listen(
          this, [this](const QJsonObject&) { OnLogout(); },
          [this](int code) {
            // A refusal ends the session too, if one still stands.
            OnLogout();
            Rows::logout.errors.Warn(code);
          });

  // Without a server there is nothing to keep alive, but the listeners above stay.
  if (!ServerStatus::Inst()->HasServer()) return;
  CallEvery("KeepAlive", SendKeepAlivePerSec, [this] {
    qDebug("Check Network Alive");
    // Checked before the new packet goes out, which would otherwise itself count as unanswered.
    CheckLink();
    DoKeepAlive();
  });
}

bool SessionController::IsConnected() const { return QvNetworkController::IsConnected(); }

void SessionController::RequestPlayerInfo(qint64 uid) { PlayerInfoController::Inst()->DoPlayerInfo(uid); }

bool SessionController::RequestPhoto(qint64 uid, qint64 photoId, int version) {
  PlayerInfoController::Inst()->DoGetUserPhoto(uid, photoId, version);
  return true;
}

void SessionController::TakeCachedPhoto(const QJsonObject& reply) { PlayerInfoController::Inst()->DoFromUserFile(reply); }
void SessionController::RequestPartnerList() { PartnerController::DoGetPartnerList(); }
void SessionController::RequestPartnerHistory() { PartnerController::DoGetPartnersHistory(); }
void SessionController::RequestPartnerRemoval(int slot) { PartnerController::DoRemovePartner(slot, false); }
void SessionController::AnswerPartnerRequest(qint64 inviterUid, bool agrees) {
  PartnerController::DoResponse(inviterUid, agrees);
}

void SessionController::DoKeepAlive() {
  const qint64 uid = UserMGR::Inst()->mainUser()->uid;
  // A uid of 0 gets through only once `isLogout` is set.
  if (!IsConnected() || (uid <= 0 && !UserMGR::Inst()->isLogout)) return;
  NetEventBase& keepAlive = NetEventBase::Of(Rows::keepAlive);
  // Measures the packet before this one: 0.25 seconds go out as 25, and 360000 says that there is
  // no measured reply.
  keepAlive.SendC2S({{"uid", uid}, {"packetSpeed", int(keepAlive.packet_send_recv_Seconds() * 100)}});
}

void SessionController::CheckLink() {
  AsynchronousClient& client = Network().gameServer;
  // False until the first packet is sent, as an empty optional is less than any number.
  const bool isUnanswered = NetEventBase::Of(Rows::keepAlive).packet_send_time > client.lastReceiveTime;
  // Silence alone isn't enough: a packet must have gone out since something was last received.
  if (client.isConnected() && isUnanswered && Clock::Now() - client.lastReceiveTime >= silenceLimit)
    client.Stop("The server is silent");
  if (client.isConnected()) return;

  qDebug(" --------------------- >>>>>    disconnect !!!");
  if (!ServerStatus::Inst()->IsChoosing()) Network().Reconnect();
}

void SessionController::EndSession() {
  Service<NetSignIn>::Get().OnSignOut();
  emit Network().SignedOut();
}

void SessionController::RequestSignOut() {
  if (!UserMGR::Inst()->IsSignedIn()) return;
  EndSession();
  NetEventBase::Of(Rows::logout).SendC2S({{"uid", UserMGR::Inst()->mainUser()->uid}});
}

// The user's own sign-out is over by the time that its reply comes.
void SessionController::OnLogout() {
  UserMGR& users = *UserMGR::Inst();
  if (!users.IsSignedIn()) return;
  EndSession();
  users.isLogout = true;
  users.loginState = LoginState::logouted;
  UserFile::ClearAutoLoginInfo();
  // The flags change at once, but the player store is told only after a game in progress.
  StartSteps("FinishLogout", FinishLogoutAfterGame());
  MessageBox::ShowWarning(LocalizationHelper::Text(Texts::signedOutTitle), LocalizationHelper::Text(Texts::signedInElsewhere));
}

Steps SessionController::FinishLogoutAfterGame() {
  co_await Until([] { return !Whereabouts::IsInGame(); });
  UserMGR::Inst()->OnLogout(true);
}
