/*
 * Runs a game's room on the server, from the request through invitations and seating to the start
 * or the end. The kind of room that is wanted is set before the request, its id once the server
 * has answered, and the members as the server lists them. Messages arrive at the handlers that
 * Wake registers. Updates of a local room are passed to PartnerSeats, while that of an online room
 * sets up a new game, which toss, coin and start then follow. Named timers stand in for answers
 * that don't come, and ForgetRoom stops those that belong to the room.
 */
#include "net/rooms/RoomController.h"
#include <QJsonArray>
#include "engine/Scenes.h"
#include "game/framework/GameEvents.h"
#include "game/framework/GameMGR.h"
#include "game/framework/OnlineChoice.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/setup/order/priority_offline2_Controller.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/partners/PartnerController.h"
#include "net/results/GameOverMGR.h"
#include "net/rooms/JoinRoomController.h"
#include "net/rooms/OnlineGames.h"
#include "net/rooms/RoomRows.h"
#include "net/servers/ServerStatus.h"
#include "players/JsonNumbers.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChangeCore.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"
#include "ui/text/TextSource.h"

using namespace JsonNumbers;

namespace {

constexpr int matchRoomType = 5;
constexpr int mostPlayers = UserInfo::MAX_LOCAL_USER;

// All in seconds.
constexpr double sentNoticeSeconds = 2;
constexpr double beforeToss = 1;
constexpr double afterToss = 3;

GameMGR& Manager() { return *GameMGR::Inst(); }
CreateGameParam& Param() { return Manager().getGameParam(); }
UserMGR& Users() { return *UserMGR::Inst(); }
QString Text(int id) { return LocalizationHelper::Text(id); }

// In seat order; none unless all can be read, and each seat exists.
QList<qint64> UidsOf(const QJsonObject& room) {
  QList<qint64> uids;
  for (const QJsonValue member : room["uids"].toArray()) {
    const auto uid = Long(member);
    // One bad uid spoils the whole list, as the index is the seat: leaving it out would move the
    // others up.
    if (!uid || uids.size() == mostPlayers) return {};
    uids << *uid;
  }
  return uids;
}

bool AreOnlinePlayers(const QList<qint64>& uids) {
  // This phone's user must be among them, guests with their negative uids can't play online, and
  // nobody may sit twice.
  return uids.contains(Users().mainUser()->uid) &&
         std::ranges::all_of(uids, [&](qint64 uid) { return uid > 0 && uids.count(uid) == 1; });
}

// The bull is the room's on every phone, also where it decides whether a dart may finish.
void TakeRules(const QJsonObject& room) {
  // A missing out rule counts as 1, and one beyond the enum's ends is drawn to the nearer end.
  const int out = std::clamp(Int(room["gameSetting"]).value_or(1), int(RoundCondition::OPEN), int(RoundCondition::TRIPLE));
  // RequestRoom sends the bull as the enum's value plus one; 1 is 25/50 here, and so is a missing
  // value.
  Param().SetBullCondition(Int(room["bull"]).value_or(1) == 1 ? BULL::TYPE2550 : BULL::TYPE5050);
  for (const auto& setting : Param().playerSettings) setting->roundOUT = RoundCondition(out);
}

void SendRemoval(const QString& roomId) { NetEventBase::Of(Rows::removeRoomInfo).SendC2S({{"roomId", roomId}}); }

priority_offline2_Controller* ThrowOrder() { return Scenes::FindScript<priority_offline2_Controller>(); }

}  // namespace

bool RoomController::HasServer() { return QvNetworkController::IsSignedIn() && !Manager().isStandalone(); }

void RoomController::Wake() {
  const auto handler = [this](auto member) { return std::bind_front(member, this); };
  NetEventBase::Of(Rows::createRoomInfo).Listen(this, handler(&RoomController::OnCreated), [this](int code) {
    qWarning("createRoomInfo : error (%d)", code);
    // The waiting invitations are settled before the screens hear of the refusal.
    OnNoRoom();
    emit RoomRefused();
  });
  NetEventBase::Of(Rows::updateRoomInfo).Listen(this, handler(&RoomController::OnUpdated));
  NetEventBase::Of(Rows::removeRoomInfo).Listen(this, handler(&RoomController::OnRemoved), [](int code) {
    qInfo("removeRoomInfo : error (%d)", code);
  });
  NetEventBase::Of(Rows::wating).Listen(this);

  NetEventBase::Of(Rows::invitedPartnerToRoom)
      .Listen(
          this, [this](const QJsonObject&) { OnInvitationSent(); }, [this](int code) { OnInvitationNotSent(code); });
  NetEventBase& response = NetEventBase::Of(Rows::invitedPartnerToRoom_response);
  response.Listen(
      this,
      [this](const QJsonObject& reply) {
        CancelCall("InvitationUnanswered");
        Users().UpdatePartnerActionTime();
        // An invitee that can't be read becomes 0. IsPartner rejects that, so the entry seats
        // nobody.
        seats.Accept(Long(reply["invitee"]).value_or(0));
      },
      [this, &response](int code) { OnInvitationRefused(code, response.Refusal()); });

  NetEventBase::Of(Rows::gameStart_ZizOrav).Listen(this, handler(&RoomController::OnGameStart), [this](int code) {
    // For a local game a refusal is an answer like any other: the screen that waits for it may go
    // on.
    if (!Manager().isOnlineMode()) return emit LocalStartAnswered();
    // When the other has just left, that box is there already.
    if (IsBeforeOnlineGame()) NetEventBase::Of(Rows::gameStart_ZizOrav).Warn(code);
  });
  NetEventBase::Of(Rows::toss).Listen(this, [this](const QJsonObject&) { OnToss(); });
  NetEventBase::Of(Rows::tossOfCoin).Listen(this, handler(&RoomController::OnCoin));

  // Only the room of a running online game outlives its link.
  const QvNetworkController* network = QvNetworkController::Inst();
  connect(network, &QvNetworkController::onNotifyUI_GameServerDisconnected, this, [this] { OnLost(Texts::noServer); });
  // A new link gives a new room just while players are being chosen; at other steps
  // DoInvitedPartner asks for one when it is needed.
  connect(network, &QvNetworkController::SignedIn, this, [this] {
    if (HasServer() && GameMGR::appFollowStep() == AppFollowStep::player_select) RenewLocalRoom();
  });
  connect(network, &QvNetworkController::SignedOut, this, [this] {
    if (!Manager().isStartGame()) ForgetRoom();
  });
  // Who practises alone isn't busy: he can still be invited to play online.
  connect(&GameEvents::Get(), &GameEvents::Started, this, [this] {
    if (wanted == Kind::Local && IsOpen() && !IsStarted() && Param().PlayerCount() > 1) DoStartGame();
  });
  // The server closes a local room with its last result, which a guest doesn't send, and a match that is won early hasn't.
  connect(&GameEvents::Get(), &GameEvents::Ranked, this, [this] {
    const bool isMatchOver = Param().isMatchGame && GameRecordMGR::Inst()->isGameOverOfMatchGame();
    const bool isGuestsGame = Users().isGuest && !Param().isMatchGame && !Param().isDrinkGame;
    if (wanted == Kind::Local && (isMatchOver || isGuestsGame)) DoRemoveRoom();
  });
}

// ---- The room's life.

void RoomController::DoCreateRoomInfo(bool isOnline) {
  // The old room is forgotten before the seats are reset. A local game begins with guests alone,
  // uid -1 on seat 0, -2 on seat 1 and so on.
  ForgetRoom();
  if (!isOnline) {
    for (int seat = 0; seat < mostPlayers; ++seat) Users().SetPlayUser(seat, -1 - seat, false);
    return RenewLocalRoom();
  }
  wanted = Kind::Online;
  RequestRoom();
}

// Whoever sits here stays. Phones that were locked by the old room are free.
void RoomController::RenewLocalRoom() {
  // This comes first, as it also clears the wanted kind and the invitations. Whoever wants to
  // invite into the new room must note that after this call, not before.
  DoRemoveRoom();
  wanted = Kind::Local;
  for (int seat = Param().PlayerCount(); seat < mostPlayers; ++seat)
    if (Users().GetPlayUser(seat)->uid > 0) PartnerSeats::FreeSeat(seat);  // he has played there in an earlier game
  const qint64 uid = Users().mainUser()->uid;
  // The id made here serves until the server sends its own in OnCreated. The open room stays empty
  // meanwhile, which is how the two states are told apart.
  TakeRoom(QString("vyd_%1_%2").arg(uid).arg(QDateTime::currentDateTime().toString("yyyyMMdd-HHmmss")), uid);
  RequestRoom();
}

void RoomController::RenewStartedRoom() {
  // ForgetRoom leaves no kind wanted and no members, so after a closed room the last condition
  // below holds at once. A started room is kept if it has a partner in it and no free seat.
  const bool isClosed = wanted == Kind::None && HasServer();  // with a match that is played again
  if (!isClosed && !IsStarted()) return;
  if (PartnerSeats::FreeSeatFrom(0) >= 0 || std::ranges::none_of(members, PartnerSeats::IsPartner)) RenewLocalRoom();
}

void RoomController::RequestRoom() {
  const GAME_TYPE type = Param().isMatchGame ? GAME_TYPE::MATCH_FRIENDLY : Param().GetGameType(0);
  // The server's numbers begin at 1, hence the additions. A match has a room type of its own
  // instead of its game's.
  QJsonObject request = {{"roomType", Param().isMatchGame ? matchRoomType : GameTypeExtends::TitleIndex(type) + 1},
                         {"playerAmount", Param().PlayerCount()},
                         {"select", int(type) + 1},
                         {"gameType", int(wanted)}};
  // These go out for an online room alone, where TakeRules reads them back from the server's
  // reply.
  if (wanted == Kind::Online) {
    request["bull"] = 1 + int(Param().bullCondition());
    request["gameSetting"] = int(Param().playerSettings.front()->roundOUT);
  }
  NetEventBase::Of(Rows::createRoomInfo).SendC2S(request);
  // The clock starts again with each request, so an earlier one can't end the wait for this one.
  CancelCall("RoomRequested");
  CallLater("RoomRequested", AwaitedAnswers::answerSeconds, [this] { OnNoRoom(); });
}

void RoomController::OnNoRoom() {
  CancelCall("RoomRequested");
  // TakeUnsent stands first because it must run even during a game: it marks the invitations as
  // sent, so a room that comes late doesn't send them after all. However many were waiting, one
  // message is shown.
  if (!seats.TakeUnsent().isEmpty() && !Whereabouts::IsInGame()) OnInvitationNotSent(NetEventBase::serverError);
}

void RoomController::TakeRoom(const QString& roomId, qint64 owner) {
  // This sets what the game knows of its room. Whether the server has it open is kept apart, in
  // openRoom, which callers set themselves.
  Param().gameRoomID = roomId;
  Users().roomOwnerUid = owner;
  ServerStatus& servers = *ServerStatus::Inst();
  if (servers.curServer()) servers.createGameServerName = servers.curServerAlias();
}

void RoomController::DoRemoveRoom() {
  // The server has to be told first, as the id is gone after the next call.
  if (IsOpen()) SendRemoval(openRoom);
  ForgetRoom();
}

// Tells the server nothing. The game's own gameRoomID stays, because OnRemoved still compares it
// to close the results of a game whose room is already forgotten here.
void RoomController::ForgetRoom() {
  wanted = Kind::None;
  openRoom.clear();
  members.clear();
  seats.Forget();
  CancelCall("RoomRequested");
  CancelCall("SendToss");
  CancelCall("NotStarted");
  CancelCall("InvitationUnanswered");
  MessageBox::Remove(std::exchange(notStartedBox, {}));
  isTossed = false;
}

void RoomController::OnCreated(const QJsonObject& room) {
  const QString roomId = NetEventBase::Text(room["roomId"]);
  const auto owner = Long(room["owner"]);
  if (roomId.isEmpty() || !owner) return qWarning("A room cannot be read");
  // The user may have gone elsewhere while the request was on its way. Such a room is closed on
  // the server at once, or it would stay open with nobody using it. A reply without a game type
  // counts as the wanted one.
  if (wanted == Kind::None || Int(room["gameType"]).value_or(int(wanted)) != int(wanted)) return SendRemoval(roomId);

  TakeRoom(openRoom = roomId, *owner);
  // With no earlier members, SeatPartners frees no seat, so partners who already sit here from the
  // room before keep theirs.
  members.clear();
  CancelCall("RoomRequested");
  if (wanted == Kind::Online) {
    TakeRules(room);
  } else if (!Manager().isStartGame()) {
    SeatPartners(UidsOf(room));
    // Invitations had to wait for this point: they carry the room's id, and TakeRoom has just
    // replaced the provisional one by the server's.
    for (const auto& [uid, seat] : seats.TakeUnsent()) SendInvitation(uid, seat);
  }
  emit RoomCreated();
}

void RoomController::OnUpdated(const QJsonObject& room) {
  // An online room's update means that its players are complete. Who is free begins the game, who
  // is busy declines.
  if (Int(room["gameType"]) == int(Kind::Online)) return Whereabouts::IsInGame() ? DeclineLateRoom(room) : BeginOnlineGame(room);
  const QString roomId = NetEventBase::Text(room["roomId"]);
  if (Manager().isStartGame()) {
    // A partner who is listed but has no place among the running game's players has come too late.
    // Closing the room is what releases his phone.
    const auto isLate = [](qint64 uid) { return PartnerSeats::IsPartner(uid) && Manager().getPlayerIndexByUid(uid) < 0; };
    if (roomId == openRoom && std::ranges::any_of(UidsOf(room), isLate)) DoRemoveRoom();  // he has his phone back
    return qInfo("A room's update is ignored during a game");
  }
  const qint64 self = Users().mainUser()->uid;
  // In another's local room this phone is locked while its user is listed. A game that runs here
  // isn't interrupted by a lock, but unlocking goes through even then.
  if (Long(room["owner"]) != self) {
    const bool hasSelf = UidsOf(room).contains(self);
    if (!hasSelf || !Whereabouts::IsInGame()) JoinRoomController::Inst()->LockUIAtJoinGame(hasSelf, roomId);
    return;
  }
  if (roomId == openRoom && wanted == Kind::Local) SeatPartners(UidsOf(room));
}

// He has begun another game since he accepted, and the others shouldn't wait for him.
void RoomController::DeclineLateRoom(const QJsonObject& room) {
  const QString roomId = NetEventBase::Text(room["roomId"]);
  // The room that is being played has to be left out, since an update of it can arrive during its
  // own game and would close it.
  if (roomId != Param().gameRoomID && AreOnlinePlayers(UidsOf(room))) SendRemoval(roomId);
}

// The server knows only the partners. Whoever else sits here, and where, is this phone's business.
void RoomController::SeatPartners(const QList<qint64>& uids) {
  // The new list must be in place before Follow is asked: if a partner finds no seat,
  // RenewLocalRoom clears it again for the next room.
  const QList<qint64> before = std::exchange(members, uids);
  if (!seats.Follow(before, members)) RenewLocalRoom();  // he has his phone back
  emit SeatsChanged();
  if (auto* screen = ThrowOrder()) screen->OnSeatsChanged();
}

void RoomController::SeatOthers() {
  // With the same list before and after, nobody has left or come. What remains is Follow's last
  // round, which seats members who have lost their seat.
  if (!seats.Follow(members, members)) RenewLocalRoom();
}

void RoomController::BeginOnlineGame(const QJsonObject& room) {
  const QList<qint64> uids = UidsOf(room);
  // The out rule doesn't matter here, as nothing but the type is taken from the entry; TakeRules
  // reads the rule from the room itself.
  const OnlineGame* game = OnlineGame::Find(Int(room["select"]).value_or(0), 0);
  const auto owner = Long(room["owner"]);
  // Everything is checked before anything is changed, so a room that is turned away leaves the
  // present game as it was. Three readable uids with a playerAmount of 2, for example, end here.
  if (!game || !owner || !AreOnlinePlayers(uids) || Int(room["playerAmount"]) != int(uids.size()))
    return qWarning("An online room cannot be played here");

  // This must come before the members are set, as it empties them and stops the timers of the
  // former room.
  ForgetRoom();
  MessageBox::Remove(std::exchange(refusedNotice, {}));  // he who has said no may have invited, too
  members = uids;
  GameMGR& manager = Manager();
  AppMode::Inst()->isQuickStart = false;
  if (manager.isStandalone()) QvNetworkController::Inst()->SetStandalone(false);
  AppMode::Inst()->appFollowStep = AppFollowStep::online_lobby;
  GlobalData::Get().ScoreBoardMode = GlobalData::Score_Board_Mode::ScoreBoardModeOff;
  manager.DoCreateGame(GAME_MODE::VYD_ONLINE);
  Param().SetPlayerCount(int(uids.size()));
  Param().AddGameType(game->type);
  TakeRules(room);
  TakeRoom(openRoom = NetEventBase::Text(room["roomId"]), *owner);

  manager.ReserGamePlayer();
  Users().ResetOnlineUsers();
  // The server's order gives the seats, and the same index joins each user to his settings.
  for (int seat = 0; seat < uids.size(); ++seat) {
    Users().SetPlayUser(seat, uids[seat], true);
    // A partner may have chosen another photo or style since he was listed, and this phone counts its user's last game alone.
    if (uids[seat] == Users().mainUser()->uid || Users().GetPartnerByUid(uids[seat])) Users().DoGetPlayerInfo(uids[seat]);
    manager.AddGamePlayer(Users().GetOnlineUser(seat), Param().playerSettings[seat]);
  }
  // The toss is between two. With another number the game is set up, but neither the clock nor the
  // throw-order screen is started.
  if (uids.size() != 2) return;
  AwaitStart();
  SceneChangeCore::ForgetCurrent();  // the screen may be open for a local game
  SceneChanger::ToPriorityOffline2();
}

void RoomController::OnRemoved(const QJsonObject& reply) {
  const QString roomId = NetEventBase::Text(reply["roomId"]);
  // He is told of whichever room was closed, as it may be the one that locks this phone.
  JoinRoomController::Inst()->OnRoomRemoved(roomId);
  if (roomId == Param().gameRoomID) GameOverMGR::Inst()->OwnerReports();  // he closes it when his game has ended
  if (roomId == openRoom) OnLost(Texts::otherHasLeft);
}

void RoomController::OnLost(int messageText) {
  // A running online game goes on without its room or link.
  if (!IsOpen() || (Manager().isOnlineMode() && Manager().isStartGame())) return;
  // A local room loses just its id. Its kind, members and invitations stay, so the partners keep
  // their seats on the screen until a new room is asked for.
  openRoom.clear();
  if (!Manager().isOnlineMode()) return emit SeatsChanged();
  ForgetRoom();
  MessageBox::ShowNoConnection(Text(Texts::roomClosed), Text(messageText));
  ToOnlineChoice();
}

// ---- Invitations from here.

void RoomController::DoInvitedPartner(qint64 uid, int seat) {
  if (wanted == Kind::Online) return SendInvitation(uid, seat);
  // A started room can't take anybody in, so it counts like none.
  const bool isRoomDue = !IsOpen() || IsStarted();
  // Two partners may be invited in a row while there is no room: the first call asks for one, the
  // second sees the request running and only joins the queue, and OnCreated then sends both.
  // Asking again would forget the first.
  if (isRoomDue && !IsRunning("RoomRequested")) RenewLocalRoom();
  seats.Invite(uid, seat, !isRoomDue);
  if (!isRoomDue) SendInvitation(uid, seat);
}

void RoomController::SendInvitation(qint64 uid, int seat) {
  PartnerController::SendStamped(Rows::invitedPartnerToRoom,
                                 {{"partnerUid", uid}, {"roomId", Param().gameRoomID}, {"index", seat}});
  // One clock serves all invitations: a new one starts it afresh, and a reply to one of them stops
  // it.
  CancelCall("InvitationUnanswered");
  CallLater("InvitationUnanswered", AwaitedAnswers::answerSeconds, [this] {
    if (!Whereabouts::IsInGame()) OnInvitationNotSent(NetEventBase::serverError);  // else it has begun without him
  });
}

// The lobby of an online game shows its invitation as long as that is out.
void RoomController::OnInvitationSent() {
  CancelCall("InvitationUnanswered");
  Users().UpdatePartnerActionTime();
  if (Manager().isOnlineMode()) return;
  // A second invitation replaces the notice of the first, and the clock below is restarted so that
  // the new one has its full two seconds.
  MessageBox::Replace(sentNotice, MessageBox::ShowWarning(Text(Texts::invitationIsOut), Text(Texts::theirTurnToAnswer)));
  CancelCall("HideSentNotice");
  CallLater("HideSentNotice", sentNoticeSeconds, [this] { MessageBox::Remove(sentNotice); });
}

void RoomController::OnInvitationNotSent(int code) {
  CancelCall("InvitationUnanswered");
  Users().UpdatePartnerActionTime();
  // The failure doesn't say whose invitation it was, so 0 stands for an unknown partner; a refusal
  // below names him.
  emit InvitationFailed(0);
  Rows::invitedPartnerToRoom.errors.Warn(code);
}

void RoomController::OnInvitationRefused(int code, const QJsonObject& reply) {
  enum { declined = 1, noBoard };
  CancelCall("InvitationUnanswered");
  Users().UpdatePartnerActionTime();
  // Once the others are complete, a late no concerns nobody.
  if (Manager().isOnlineMode() && Manager().isFullOnlinePlayers()) return;
  MessageBox::Remove(sentNotice);
  emit InvitationFailed(Long(reply["invitee"]).value_or(0));
  // The two codes are answers of the one who was invited and get a notice with his name. The rest
  // are errors and go the usual way.
  if (code != declined && code != noBoard) return Rows::invitedPartnerToRoom_response.errors.Warn(code);
  const QString name = NetEventBase::Text(reply["inviteeName"]);
  const QString why =
      code == declined ? TextSource::Join(Text(Texts::declinedBy), name) : TextSource::Join(name, Text(Texts::hasNoBoard));
  refusedNotice = MessageBox::ShowWarning(Text(Texts::nobodyJoined), why);
}

// ---- Toss and start.

void RoomController::DoStartGame() {
  // Without a server's room the game still needs an id for its messages, so one is made from the
  // user and the time.
  if (Param().gameRoomID.isEmpty())
    Param().gameRoomID =
        QString("VYD_%1_%2").arg(Users().mainUser()->uid).arg(NetEventBase::Time(QDateTime::currentDateTime(), "yyyyMMdd%1mmss"));
  QJsonArray settings;
  // Users and rules are joined by the seat, and an empty seat is sent as uid 0 so that the list
  // keeps its length.
  for (int seat = 0; seat < Param().PlayerCount(); ++seat) {
    const UserPtr user = Manager().isOnlineMode() ? Users().GetOnlineUser(seat) : Users().GetPlayUser(seat);
    const PlayerGameSetting& rules = *Param().playerSettings[seat];
    settings << QJsonObject{
        {"uid", user ? user->uid : 0}, {"in", int(rules.roundIN)}, {"out", int(rules.roundOUT)}, {"points", rules.points}};
  }
  startedRoom = Param().gameRoomID;
  NetEventBase::Of(Rows::gameStart_ZizOrav).SendC2S({{"rs", 0}, {"roomId", startedRoom}, {"gameSetting", settings}});
}

bool RoomController::IsBeforeOnlineGame() const {
  // The members tell a complete room from one that still waits in the lobby: OnCreated leaves them
  // empty, and BeginOnlineGame fills them.
  return Manager().isOnlineMode() && !Manager().isStartGame() && IsOpen() && !members.isEmpty();
}

// Toss, coin and start follow each other within seconds, unless the server or the owner's phone is gone.
void RoomController::AwaitStart() {
  // Each sign of life comes through here again, which takes down the question and gives the server
  // the full time for its next step.
  CancelCall("NotStarted");
  MessageBox::Remove(std::exchange(notStartedBox, {}));
  CallLater("NotStarted", AwaitedAnswers::answerSeconds, [this] {
    if (!IsBeforeOnlineGame()) return;
    notStartedBox = MessageBox::ShowLeave(Text(Texts::notStarted), Text(Texts::nobodyAnswers), Text(Texts::keepWaiting),
                                          Text(Texts::leaveRoom));
    notStartedBox->OnResult(this, [this](MessageBoxResult answer) {
      // CANCEL means to keep waiting, so the question can come back after another full wait. Other
      // answers close the room for everybody.
      if (answer == MessageBoxResult::CANCEL) return AwaitStart();
      DoRemoveRoom();
      ToOnlineChoice();
    });
  });
}

// A local game starts on its throw-order screen.
void RoomController::OnGameStart(const QJsonObject& reply) {
  const QList<qint64> uids = UidsOf(reply);
  // The order may differ, but the people must be the same: a start that belongs to another room,
  // or can't be read, is dropped.
  if (!IsBeforeOnlineGame() || !std::ranges::is_permutation(uids, members)) return;
  // Each place is filled by a swap with whoever holds it. If A and B sit in that order and the
  // server names B, A, the first step swaps them and the second finds A already in place.
  if (!isTossed)  // else the server may name them as they sit
    for (int place = 0; place < uids.size(); ++place)
      Manager().SwitchGamePlayer(place, Manager().getPlayerIndexByUid(uids[place]));
  CancelCall("NotStarted");
  MessageBox::Remove(std::exchange(notStartedBox, {}));
  emit OnlineGameStarts();
  Manager().OnStartGame();
}

void RoomController::OnToss() {
  // The same message serves both modes: online it opens the toss, and for a local game it counts
  // as the answer to its start.
  if (IsBeforeOnlineGame()) {
    AwaitStart();
    return SendTossAfter(beforeToss, true);
  }
  if (!Manager().isOnlineMode()) emit LocalStartAnswered();
}

void RoomController::OnCoin(const QJsonObject& reply) {
  const auto coin = Int(reply["coin"]);
  if (!coin) return qInfo("tossOfCoin_S2C ... is no data");
  if (!IsBeforeOnlineGame()) return;
  AwaitStart();
  // With coin 1 the second player begins. If the same coin came twice and were obeyed twice, the
  // second swap would undo the first, and this phone would disagree with the other about who
  // throws.
  if (coin == 1 && !isTossed) Manager().SwitchGamePlayer(0, 1);  // whoever has asked for it may hear it twice
  isTossed = members.size() == 2;
  // The screen is told of a repeated coin too, since showing it again changes no order.
  if (auto* screen = ThrowOrder()) screen->OnToss(coin == 1);
  SendTossAfter(afterToss, false);
}

void RoomController::SendTossAfter(double seconds, bool bToss) {
  // Both phones run through the same steps, so without this line each request would go out twice.
  // The owner sends rs 1 a second after the toss message and rs 0 three seconds after the coin.
  if (!Users().isRoomOwner()) return;
  // A request that is still waiting gives way to the newer one, so a repeated message doesn't lead
  // to two.
  CancelCall("SendToss");
  CallLater("SendToss", seconds, [this, bToss] {
    NetEventBase::Of(Rows::tossOfCoin).SendC2S({{"rs", int(bToss)}, {"roomId", openRoom}});
  });
}
