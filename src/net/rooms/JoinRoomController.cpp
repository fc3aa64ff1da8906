/*
 * Lets the user answer invitations to other people's rooms, and locks this phone's screens while
 * he is in a partner's local room. One online invitation is held at a time and shown when the
 * phone is free; local ones open a question each, kept by room id. An acceptance of either kind
 * goes through AcceptInvitation to DoJoinRoom. For a local room the server's reply then sets the
 * lock in LockUIAtJoinGame, which also lifts it when he leaves, the room is removed or he is
 * signed out.
 */
#include "net/rooms/JoinRoomController.h"
#include "game/framework/GameMGR.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/partners/PartnerController.h"
#include "net/partners/PlayerInfoController.h"
#include "net/rooms/BeforeOnlineGame.h"
#include "net/rooms/OnlineGames.h"
#include "net/rooms/RoomController.h"
#include "net/rooms/RoomRows.h"
#include "players/JsonNumbers.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/widgets/EnableGMTool.h"
#include "ui/Texts.h"

using namespace JsonNumbers;

namespace {

constexpr double secondsBetweenLooks = 0.5;
constexpr double secondsToAskAgain = 30;    // nobody need tell this phone that the game is over
constexpr double secondsBetweenSigns = 10;  // that its user plays with his partner

QString Text(int id) { return LocalizationHelper::Text(id); }

}  // namespace

void JoinRoomController::Wake() {
  PartnerController::ListenStamped(this, Rows::joinRoomRequest, std::bind_front(&JoinRoomController::OnInvite, this));
  PartnerController::ListenStamped(this, Rows::joinRoomByQRCode, [this](const QJsonObject&) { emit CodeAccepted(); });
  NetEventBase::Of(Rows::joinRoom)
      .Listen(
          this,
          [this](const QJsonObject& reply) {
            OnAnswered(Rows::joinRoom);
            const QString roomId = NetEventBase::Text(reply["roomId"]);
            // Only a local acceptance stores an id, so an online room doesn't lock. The comparison
            // empties the stored id, so a repeated reply doesn't lock again.
            if (!roomId.isEmpty() && roomId == std::exchange(acceptedLocalRoom, {})) LockUIAtJoinGame(true, roomId);
          },
          [this](int code) {
            OnAnswered(Rows::joinRoom);
            // Whom he has invited himself may have accepted first: then their online game begins all the same.
            const GameMGR& manager = *GameMGR::Inst();
            const bool begins = manager.isOnlineMode() && manager.isFullOnlinePlayers() && !Whereabouts::IsAtRanking();
            if (!begins) Rows::joinRoom.errors.Warn(code);
          });
  NetEventBase::Of(Rows::exitPartnerRoom)
      .Listen(
          this, [this](const QJsonObject&) { LockUIAtJoinGame(false); },
          std::bind_front(&JoinRoomController::OnExitRefused, this));

  connect(PartnerController::Inst(), &PartnerController::PartnerRemoved, this, [this] { LockUIAtJoinGame(false); });
  connect(UserPhotos::Inst(), &UserPhotos::OnUpdatePhoto, this, &JoinRoomController::ShowPhoto);
  // A lost link drops the invitation but keeps the lock; signing out lifts that too.
  connect(QvNetworkController::Inst(), &QvNetworkController::onNotifyUI_GameServerDisconnected, this, [this] {
    mustStay = false;
    DropInvitation();
  });
  connect(QvNetworkController::Inst(), &QvNetworkController::SignedOut, this, [this] {
    LockUIAtJoinGame(false);
    DropInvitation();
    // The questions are moved out first, so that a handler which removes its own entry can't
    // disturb the loop.
    for (const MessageBox::IRequest& question : std::exchange(questions, {})) MessageBox::Remove(question);
  });
}

// ---- Invitations.

void JoinRoomController::OnInvite(const QJsonObject& push) {
  const auto inviter = Long(push["inviter"]);
  // An inviter who can't be read becomes 0 and is turned away below. A missing gameType counts as
  // a local game.
  const Invitation to{inviter.value_or(0), NetEventBase::Text(push["roomId"]), Int(push["gameType"]) == 1,
                      NetEventBase::Text(push["nickName"])};
  if (to.inviter <= 0 || to.roomId.isEmpty()) return qWarning("An invitation cannot be read");
  if (!to.isOnline) return AskToJoinLocalGame(to, push);

  const OnlineGame* offered = OnlineGame::Find(Int(push["select"]).value_or(0), Int(push["gameStting"]).value_or(1));
  // A game or setting that isn't found here is refused at once, without asking the user.
  if (!offered) return DoJoinRoom(Refuse, to);
  if (!CheckConnectBLE(to)) return;
  // The newer invitation wins, and the older room gets a refusal. A repeated one for the same room
  // just replaces what is held.
  if (invitation && invitation->roomId != to.roomId) DoJoinRoom(Refuse, *invitation);
  DropInvitation();

  invitation = to;
  inviterName = to.name;
  inviterRating = Float(push["rating"]).value_or(0);
  game = offered->Words();
  // A missing bull counts as 1, and a value other than 1, such as 7, as 2.
  bull = OnlineGame::BullWords(offered, Int(push["bull"]).value_or(1) == 1 ? 1 : 2);
  if (const qint64 photoId = Long(push["photoId"]).value_or(0); photoId > 0)
    PlayerInfoController::Inst()->DoGetNewestPhoto(to.inviter, photoId);
  ShowPhoto();
  CallEvery("ShowWhenFree", secondsBetweenLooks, [this] { ShowWhenFree(); });
  ShowWhenFree();
}

void JoinRoomController::AskToJoinLocalGame(const Invitation& to, const QJsonObject& push) {
  // select is one higher than GAME_TYPE: 3 gives type 2. Missing, zero or negative values give -1.
  const auto type = GAME_TYPE(std::max(0, Int(push["select"]).value_or(0)) - 1);
  const QString name = GameTypeExtends::isMatch(type) ? Text(Texts::match) : LocalizationHelper::GameName(type);
  const QString question = LocalizationHelper::Text(Texts::playWith, {name, to.name});
  MessageBox::Remove(questions.take(to.roomId));  // who is invited twice answers once
  questions[to.roomId] =
      MessageBox::ShowSubmit(Text(Texts::invitation), question.simplified(), Text(Texts::ok), Text(Texts::notNow));
  questions[to.roomId]->OnResult(this, [this, to](MessageBoxResult answer) {
    questions.remove(to.roomId);
    if (answer != MessageBoxResult::SUBMIT) return DoJoinRoom(Refuse, to);
    StartSteps("Accept" + to.roomId, AcceptInvitation(to));
  });
}

void JoinRoomController::ShowWhenFree() {
  const GameMGR& manager = *GameMGR::Inst();
  const AssetBundleMGR& content = *AssetBundleMGR::Inst();
  const bool hasContent = content.isUpdateFinished || !content.IsChecking();
  const bool isAboutToPlay = manager.isFullOnlinePlayers() && !Whereabouts::IsAtRanking();  // there he may be asked for a rematch
  // Worked out anew every half second, so an invitation already on screen is hidden again when a
  // game starts, and returns afterwards.
  isInvitationShown = hasContent && !Service<DartTaker>::Get().IsGameRunning() && !isAboutToPlay && !isLocked;
}

void JoinRoomController::ShowPhoto() {
  if (!invitation) return;
  const QByteArray jpeg = UserPhotos::Inst()->HeldPhoto(invitation->inviter);
  // Holds the old picture until the function ends, so it isn't released before inviterPhoto has
  // the new address.
  const HeldPicture shown = std::exchange(photo, HeldPicture(jpeg));
  inviterPhoto = photo.Url();
}

void JoinRoomController::DropInvitation() {
  CancelCall("ShowWhenFree");
  isInvitationShown = false;
  invitation.reset();
}

void JoinRoomController::DoResponseJoin(bool joins) {
  if (!invitation) return;
  // Copied, because DropInvitation clears the one that is held. The copy also goes into the
  // callback below, which may run much later.
  const Invitation to = *invitation;
  DropInvitation();
  if (!joins) return DoJoinRoom(Refuse, to);
  if (!CheckConnectBLE(to)) return;
  BeforeOnlineGame::Get().Settle(Bound([=, this] {
    if (Whereabouts::IsInGame()) AppMode::Inst()->appFollowStep = AppFollowStep::online_select;  // he is done with its ranking
    StartSteps("Accept" + to.roomId, AcceptInvitation(to));
  }));
}

// Who waits on the party path leaves that first: neither path knows of the other's game.
Steps JoinRoomController::AcceptInvitation(Invitation to) {
  if (Whereabouts::IsOnPartyPath() && !Service<DartTaker>::Get().IsGameRunning()) {
    MatchGameRankingBtnController::ClearMatchGameData();
    SceneChanger::ToPartyChoice();
    // The wait outlives the call, so the invitation is taken by value. While a game runs this path
    // isn't left, and the answer goes out directly.
    co_await Until([] { return !Whereabouts::IsOnPartyPath(); });
  }
  DoJoinRoom(Accept, to);
}

bool JoinRoomController::CheckConnectBLE(const Invitation& to) {
  const GlobalValues& app = GlobalData::Get();
  const bool isOwnBoard = app.ProductDevice.value() == GlobalValues::Product_Device::Heron;
  // One of these is enough. Otherwise the inviter is told NoBoard and the user is warned here, so
  // a caller that gets false has nothing more to send.
  if (app.HasBoard() || isOwnBoard || app.IsDeveloper() || EnableGMTool::isEnable) return true;
  DoJoinRoom(NoBoard, to);
  MessageBox::ShowWarning(Text(Texts::noBoard),
                          LocalizationHelper::Text(Texts::invitesToPlay, {to.name}) + '\n' + Text(Texts::switchBoardOn));
  return false;
}

void JoinRoomController::DoJoinRoom(Flag flag, const Invitation& to) {
  const QJsonObject body = {{"flag", flag}, {"inviterUid", to.inviter}, {"roomId", to.roomId}, {"index", -1}};
  if (flag != Accept) return void(NetEventBase::Of(Rows::joinRoom).SendC2S(body));
  // Stored before the request goes out, as the reply is compared with it. A refusal is sent
  // without waiting for an answer.
  if (!to.isOnline) acceptedLocalRoom = to.roomId;
  Request(Rows::joinRoom, body);
}

// Once he is in the room its answer doesn't matter.
void JoinRoomController::OnNoAnswer() {
  if (!isLocked && !RoomController::Inst()->IsOpen()) AwaitedAnswers::OnNoAnswer();
}

void JoinRoomController::DoJoinRoomByQRcode(qint64 inviterUid, const QString& roomId, int seat) {
  PartnerController::SendStamped(Rows::joinRoomByQRCode, {{"InviterUid", inviterUid}, {"roomId", roomId}, {"index", seat}});
}

// ---- The lock.

void JoinRoomController::LockUIAtJoinGame(bool locks, const QString& roomId) {
  // A wait left over from leaving an earlier room would otherwise lift the new lock.
  CancelCall("LeaveAnyway");
  isLocked = locks;
  mustStay = false;
  CancelCall("PartnerAction");
  if (locks) CallEvery("PartnerAction", secondsBetweenSigns, [] { UserMGR::Inst()->UpdatePartnerActionTime(); });
  joinRoomId = locks ? roomId : QString();
  // Nobody is in two rooms: the one that he was setting up is gone.
  if (!locks || !RoomController::Inst()->IsOpen() || Whereabouts::IsInGame()) return;
  RoomController::Inst()->ForgetRoom();
  SceneChanger::ToMain();
}

void JoinRoomController::OnRoomRemoved(const QString& roomId) {
  // The id may belong to the room he is in, the invitation held or an open question, so the three
  // are looked at separately.
  if (roomId == joinRoomId) LockUIAtJoinGame(false);
  if (invitation && invitation->roomId == roomId) DropInvitation();
  MessageBox::Remove(questions.take(roomId));
}

void JoinRoomController::DoExitCurPartnerRoom() {
  if (!QvNetworkController::IsSignedIn()) return LockUIAtJoinGame(false);
  // While the first request waits, further ones send nothing. If no answer comes within
  // longestWait, the lock is lifted all the same.
  if (IsRunning("LeaveAnyway")) return;
  NetEventBase::Of(Rows::exitPartnerRoom).SendC2S({{"uid", UserMGR::Inst()->mainUser()->uid}, {"roomId", joinRoomId}});
  CallLater("LeaveAnyway", RoomController::longestWait, [this] { LockUIAtJoinGame(false); });
}

void JoinRoomController::OnExitRefused(int code) {
  enum { gameRuns = 1 };
  // With code 1 the room's game still runs, so the lock stays. For any other code there is nothing
  // to stay for, and it is lifted.
  if (code != gameRuns) return LockUIAtJoinGame(false);
  CancelCall("LeaveAnyway");
  // The lock may have been lifted before this refusal arrived, and then there is no need to stay.
  // After 30 seconds mustStay falls back to false, while the lock itself remains.
  mustStay = isLocked.value();
  CancelCall("AskAgain");
  CallLater("AskAgain", secondsToAskAgain, [this] { mustStay = false; });
}
