/*
 * Shows the server's list of online players and lets the owner of a room invite one of them at a
 * time. Each request goes through Ask, which starts a wait for the answer; a reply becomes rows
 * through RowOf, while a refusal or silence ends in OnRefused. An invitation is kept in `invited`
 * and sent at once if the room is open, or else when RoomCreated comes. Leaving the screen or
 * taking an invitation back removes the room.
 */
#include "lobby/online/OnlineLobbyController.h"
#include <QJsonArray>
#include "board/input/GMToolController.h"
#include "game/framework/GameMGR.h"
#include "net/messages/AwaitedAnswers.h"
#include "net/messages/NetEventBase.h"
#include "net/rooms/BeforeOnlineGame.h"
#include "net/rooms/JoinRoomController.h"
#include "net/rooms/OnlineGames.h"
#include "net/rooms/RoomController.h"
#include "net/rooms/RoomRows.h"
#include "players/Countries.h"
#include "players/JsonNumbers.h"
#include "players/UserMGR.h"
#include "players/UserPhotos.h"
#include "shell/AppMode.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

using namespace JsonNumbers;

namespace {

constexpr int firstBasketballSelect = 101;
constexpr int shortestRoomId = 5;

RoomController& Room() { return *RoomController::Inst(); }
QString Text(int id) { return LocalizationHelper::Text(id); }
qint64 Self() { return UserMGR::Inst()->mainUser()->uid; }

// Empty for one that can't be read, or plays the other edition.
QVariantMap RowOf(const QJsonValue& user) {
  const auto uid = Long(user["uid"]);
  const auto connection = Int(user["connection"]);
  // The name need only be present, but uid, connection and rating have to read as numbers. A bad
  // entry costs its own row and not the whole list.
  if (!uid || !connection || !Float(user["rating"]) || user["name"].isUndefined()) {
    qWarning("Parser online list .. error , at %lld", uid.value_or(0));
    return {};
  }
  const int select = Int(user["select"]).value_or(0);
  // With the border at 101, a select of 100 is dropped in basketball mode and 101 outside it. A
  // missing select counts as 0.
  if ((select >= firstBasketballSelect) != AppMode::IsBasketball()) return {};

  const bool hasRoom = NetEventBase::Text(user["roomId"]).size() >= shortestRoomId;
  // With a room, `game` can still be null for a game that Find doesn't know; its words are then
  // empty, and BullWords is handed the null.
  const OnlineGame* game = hasRoom ? OnlineGame::Find(select, Int(user["gameSetting"]).value_or(0)) : nullptr;
  return {{"uid", *uid},
          {"name", NetEventBase::Text(user["name"])},
          {"isSelf", uid == Self()},
          {"rating", OnlineLobbyController::RatingText(user["rating"].toVariant().toDouble())},
          {"country", Countries::Name(NetEventBase::Text(user["location"]))},
          {"flag", Countries::Flag(Countries::ValueOf(NetEventBase::Text(user["location"])))},
          {"game", game ? game->Words() : QString()},
          {"bull", hasRoom ? OnlineGame::BullWords(game, Int(user["bull"]).value_or(0)) : QString()},
          {"connection", std::clamp(*connection, 0, 10)},
          {"play", std::clamp(Int(user["play"]).value_or(0), 0, 10)}};
}

}  // namespace

// Cuts digits off where a format with two decimals would round: 12.348 becomes "12.348000" and
// then "12.34", not "12.35".
QString OnlineLobbyController::RatingText(double rating) { return QString::number(rating, 'f', 6).chopped(4); }

void OnlineLobbyController::Start() {
  GMToolController::RegUIEvent(this, [this] { DoBack(); });
  AppMode::Inst()->appFollowStep = AppFollowStep::online_lobby;
  const CreateGameParam& param = GameMGR::Inst()->getGameParam();
  const OnlineGame game = {param.GetGameType(0), param.playerSettings.front()->roundOUT};
  ownGame = game.Words();
  ownBull = OnlineGame::BullWords(&game, 1 + int(param.bullCondition()));
  FollowInvitation();

  // Both requests bring the same kind of list and share one handler. The listeners have to stand
  // before DoView sends the first request.
  for (const NetRow* row : {&Rows::onlineLobbyList, &Rows::findUserForOnlineLobbyList})
    NetEventBase::Of(*row).Listen(this, std::bind_front(&OnlineLobbyController::OnGetOnlineLobbyList, this),
                                  [this, row](int code) { OnRefused(*row, code); });
  DoView(0);
}

void OnlineLobbyController::Ask(const NetRow& row, const QJsonObject& body) {
  isLoading = true;
  isListed = false;
  NetEventBase::Of(row).SendC2S(body);
  // The wait begins anew with each request, so the time limit of an earlier one can't end a later
  // one. The call keeps a reference to `row`, which must therefore outlive this method, as the
  // entries of Rows do.
  CancelCall("NoAnswer");
  CallLater("NoAnswer", AwaitedAnswers::answerSeconds, [this, &row] { OnRefused(row, NetEventBase::serverError); });
}

// The rows of the last good list stay on show; isListed remains false, as Ask has set it.
void OnlineLobbyController::OnRefused(const NetRow& row, int code) {
  CancelCall("NoAnswer");
  isLoading = false;
  row.errors.Warn(code);
}

void OnlineLobbyController::DoView(int type) {
  viewType = type;
  Ask(Rows::onlineLobbyList, {{"uid", Self()}, {"viewType", type}, {"searchName", searchName}});
}

void OnlineLobbyController::DoFind() {
  if (searchName.isEmpty()) return DoRefresh();
  Ask(Rows::findUserForOnlineLobbyList, {{"uid", Self()}, {"findValue", searchName}});
}

void OnlineLobbyController::OnGetOnlineLobbyList(const QJsonObject& reply) {
  QVariantList listed;
  // One's own row goes to the front and the others keep the order of the reply: A, self, B is
  // listed as self, A, B.
  for (const QJsonValue user : reply["userList"].toArray())
    if (const QVariantMap row = RowOf(user); !row.isEmpty()) listed.insert(row["isSelf"].toBool() ? 0 : listed.size(), row);
  // The choice follows the player and not the position: if he moves from row 3 to row 1,
  // `selected` becomes 1, and -1 if he has gone. His uid must be read before `rows` is replaced.
  const QVariant chosen = rows.value().value(selected).toMap()["uid"];
  const auto kept = std::ranges::find_if(listed, [&](const QVariant& row) { return row.toMap()["uid"] == chosen; });
  selected = kept == listed.end() ? -1 : int(kept - listed.begin());
  rows = listed;
  CancelCall("NoAnswer");
  isLoading = false;
  isListed = true;
}

void OnlineLobbyController::DoBack() {
  Room().DoRemoveRoom();
  SceneChanger::ToOnlineGameSelect();
}

// ---- The invitation that is out.

void OnlineLobbyController::FollowInvitation() {
  // A room may also open with nobody invited; SendInvitation then finds uid 0 and sends nothing.
  connect(&Room(), &RoomController::RoomCreated, this, [this] { SendInvitation(); });
  connect(&Room(), &RoomController::RoomRefused, this, &OnlineLobbyController::LeaveWithoutRoom);
  connect(&Room(), &RoomController::InvitationFailed, this, [this](qint64 invitee) {
    // An invitee of 0 ends whichever invitation is out. Otherwise the uid has to match, so a late
    // failure of an earlier invitation leaves the present one alone.
    if (invitee == 0 || invitee == invited.value()["uid"].toLongLong()) invited = QVariantMap();
  });
}

void OnlineLobbyController::LeaveWithoutRoom() {
  MessageBox::ShowWarning(Text(Texts::didNotWork), Text(Texts::serverFault));
  SceneChanger::ToOnlineGameSelect();
}

void OnlineLobbyController::DoInvite() {
  const QVariantMap row = rows.value().value(selected).toMap();
  if (row.isEmpty() || !invited.value().isEmpty()) return;
  if (row["isSelf"].toBool()) return void(MessageBox::ShowWarning(Text(Texts::invitationToSelf), Text(Texts::thatIsYou)));
  // The row is captured by copy, so the player chosen here is the one invited even if a new list
  // has replaced `rows` by then.
  BeforeOnlineGame::Get().Settle(Bound([=, this] { Invite(row); }));
}

void OnlineLobbyController::Invite(const QVariantMap& row) {
  const QByteArray jpeg = UserPhotos::Inst()->HeldPhoto(row["uid"].toLongLong());
  photo = HeldPicture(jpeg);
  invitedPhoto = photo.Url();
  invited = row;
  if (Room().IsOpen()) SendInvitation();
}

void OnlineLobbyController::SendInvitation() {
  if (const qint64 uid = invited.value()["uid"].toLongLong()) Room().DoInvitedPartner(uid, 0);
}

// No message takes an invitation back: it ends with its room. Who has just accepted another may be in that one's room by now.
void OnlineLobbyController::DoTakeBack() {
  if (JoinRoomController::Inst()->isAwaitingAnswer) return;
  // Cleared before the new room is asked for, or its RoomCreated would send the same invitation
  // again. If that room isn't open after answerSeconds, the screen is left.
  invited = QVariantMap();
  if (!Room().IsOpen()) return;
  Room().DoRemoveRoom();
  Room().DoCreateRoomInfo(true);
  CancelCall("NoRoom");
  CallLater("NoRoom", AwaitedAnswers::answerSeconds, [] {
    if (!Room().IsOpen()) LeaveWithoutRoom();
  });
}
