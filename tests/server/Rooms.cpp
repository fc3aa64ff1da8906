/*
 * Leads rooms from their creation to their end. Create makes one, Join and JoinByCode fill it
 * through Seat, and a full online room goes on to the toss if it has two seats, or straight to the
 * game if it has more. LeaveRoom is the common way out for requests, lost links and long silence,
 * and it calls CloseRoom when the room can't go on. CloseRoom destroys the room, so no reference
 * to it may be used afterwards.
 */
#include "server/Rooms.h"
#include "server/Subjects.h"

namespace Rig {

using enum Room::Stage;

// Tells the server's own ids from those a phone made up: an unknown id that starts like this is
// refused, while others may belong to a local game.
static const QString idStart = "room-";
// An app offers its player after a minute to wait for longer. That must be worth something.
constexpr double longestAbsence = 100, longestWayOfText = 10;

// Index 0 gives -1 and index 3 gives -4. Real uids are positive, so the sign tells whether a seat
// is free.
static qint64 FreeSeat(qsizetype index) { return -1 - index; }

static QJsonArray Array(const QList<qint64>& uids) {
  QJsonArray array;
  for (qint64 uid : uids) array << uid;
  return array;
}

QList<qint64> Room::Members() const {
  // The owner of a local room has no seat, while that of an online room has one. Putting him first
  // and skipping him among the seats counts him once in both: owner 5 with seats -1 and 7 gives 5
  // and 7.
  QList<qint64> members = {owner};
  std::ranges::copy_if(seats, std::back_inserter(members), [this](qint64 uid) { return uid > 0 && uid != owner; });
  return members;
}

QJsonObject Room::Record() const {
  QList<qint64> uids = seats;
  // Online records leave out free seats, while playerAmount still counts them: seats 5 and -2 give
  // an amount of 2 and the uids 5. Local records keep the negative numbers.
  if (IsOnline()) uids.removeIf([](qint64 uid) { return uid < 0; });
  return Joined(rules, {{"roomId", id}, {"owner", owner}, {"playerAmount", seats.size()}, {"uids", Array(uids)}});
}

Room* Rooms::Find(const QJsonValue& id) {
  const auto found = std::ranges::find(all, id.toString(), &Room::id);
  return found == all.end() ? nullptr : &*found;
}

// Create and Seat make a player leave his former room first, so there is one room at most to find.
Room* Rooms::Of(qint64 uid) {
  const auto found = std::ranges::find_if(all, [uid](const Room& room) { return room.Has(uid); });
  return found == all.end() ? nullptr : &*found;
}

bool Rooms::IsPlaying(qint64 uid) {
  const Room* room = Of(uid);
  return room && (room->stage == Tossing || room->stage == Playing);
}

// The default 0 leaves nobody out, as it is no account's uid.
static void Tell(GameServer& server, const Room& room, const QString& message, const QJsonObject& body, qint64 untold = 0) {
  for (qint64 uid : room.Members())
    if (uid != untold) server.PushTo(uid, message, body);
}

void SetStage(GameServer& server, Room& room, Room::Stage stage) {
  // Asked before and after the change, because presence is told only when playing begins or ends.
  // Waiting to Tossing tells it; Tossing to Playing doesn't.
  const bool wasPlaying = server.Kept<Rooms>().IsPlaying(room.owner);
  room.stage = stage;
  if (server.Kept<Rooms>().IsPlaying(room.owner) == wasPlaying) return;
  for (qint64 uid : room.Members()) TellPresence(server, uid);
}

void CloseRoom(GameServer& server, Room& room, qint64 untold) {
  // Members and invited players are told while the room still knows them.
  Tell(server, room, "removeRoomInfo", {{"roomId", room.id}}, untold);
  for (qint64 uid : room.invited.keys()) server.PushTo(uid, "removeRoomInfo", {{"roomId", room.id}});
  // The room must still be in the list here, or IsPlaying couldn't find it and compare.
  SetStage(server, room, Over);
  // Lets late texts to this room pass without an error until EndAbsences forgets the id.
  server.Kept<Rooms>().closed[room.id] = Clock::Now();
  // Compares addresses, so exactly this room goes. The reference is dead from here on.
  server.Kept<Rooms>().all.remove_if([&room](const Room& known) { return &known == &room; });
}

void LeaveRoom(GameServer& server, qint64 uid) {
  Room* room = server.Kept<Rooms>().Of(uid);
  if (!room) return;
  if (room->IsOnline() && room->stage == Playing)
    Tell(server, *room, "pushMsgToRoomPlayers", {{"uid", uid}, {"roomId", room->id}, {"msg", "@ExitGame@"}}, uid);
  // No room goes on without its owner, and a toss needs both players. The room is gone after this,
  // hence the return.
  if (uid == room->owner || (room->IsOnline() && room->stage == Tossing)) return CloseRoom(server, *room, uid);
  // Whoever gets here is in the room but doesn't own it, so he has a seat and the index is valid.
  const qsizetype index = room->seats.indexOf(uid);
  // Freed before the others are told, so the record shows the seat as free and he gets no message
  // himself.
  room->seats[index] = FreeSeat(index);
  if (!room->IsOnline())
    Tell(server, *room, "updateRoomInfo", room->Record());
  else if (room->stage == Playing)
    SetStage(server, *room, Over);
}

static void Create(GameServer& server, const Request& request, Account& sender) {
  const qint64 count = Number(request["playerAmount"]);
  if (count < 1 || count > 4) return request.Refuse(1);
  // Comes after the check, so a refused request doesn't cost him his present room.
  LeaveRoom(server, sender.uid);
  Rooms& rooms = server.Kept<Rooms>();
  Room& room = rooms.all.emplace_back();
  // The first id is room-1001.
  room.id = idStart + QString::number(++rooms.lastNumber);
  room.owner = sender.uid;
  // IsOnline reads gameType from the rules, so they must be set before the seats are made. An
  // amount of 1 gives an online room two seats, the first for the owner, but a local room one free
  // seat.
  room.rules = Picked(request.body, {"roomType", "gameType", "select", "bull", "gameSetting"});
  while (room.seats.size() < (room.IsOnline() ? std::max<qint64>(count, 2) : count)) room.seats << FreeSeat(room.seats.size());
  if (room.IsOnline()) room.seats[0] = sender.uid;
  request.Reply(room.Record());
}

static void Remove(GameServer& server, const Request& request, Account& sender) {
  Room* room = server.Kept<Rooms>().Find(request["roomId"]);
  // Anyone in an online room may close it, but only the owner a local one.
  if (!room || !(room->IsOnline() ? room->Has(sender.uid) : room->owner == sender.uid)) return request.Refuse(1);
  // Nobody is left out here, so the sender gets removeRoomInfo like the others.
  CloseRoom(server, *room);
}

enum InvitationFault { Offline = 1, Busy, NoRoom };

static void Invite(GameServer& server, const Request& request, Account& sender) {
  Rooms& rooms = server.Kept<Rooms>();
  Room* room = rooms.Find(request["roomId"]);
  const qint64 uid = Number(request["partnerUid"]);
  if (!room || room->owner != sender.uid) return request.Refuse(NoRoom);
  if (!server.PhoneOf(uid)) return request.Refuse(Offline);
  if (rooms.IsPlaying(uid) || room->Has(uid)) return request.Refuse(Busy);
  // The index isn't checked yet; SeatFor does that when he joins. A second invitation replaces the
  // seat of the first.
  room->invited[uid] = Number(request["index"]);
  request.Reply();
  // The setting goes out under the name gameStting, and as 1 if the rules have no number for it.
  server.PushTo(uid, "joinRoomRequest",
                Joined(Picked(room->rules, {"roomType", "select", "gameType", "bull"}),
                       {{"inviter", sender.uid},
                        {"nickName", sender.Name()},
                        {"roomId", room->id},
                        {"playAmount", room->seats.size()},
                        {"gameStting", room->rules.value("gameSetting").toInt(1)},
                        {"photoId", sender.profile.value("photoId")},
                        {"rating", Averages(server.records, sender.uid).value("Rating")}}));
}

// Who is gone answers no more.
static void EndInvitations(GameServer& server, qint64 uid) {
  // remove gives how many entries went, so only owners who had invited him are told.
  for (Room& room : server.Kept<Rooms>().all)
    if (room.invited.remove(uid)) server.PushTo(room.owner, "invitedPartnerToRoom", {{"rs", Offline}});
}

static void StartOnlineGame(GameServer& server, Room& room) {
  SetStage(server, room, Playing);
  // The uids are in seat order, which a toss may have swapped.
  Tell(server, room, "gameStart_ZizOrav", {{"roomId", room.id}, {"uids", Array(room.seats)}, {"round", 1}});
}

// The wished seat if it is free, else the first free one; -1 when he can't come in.
static qsizetype SeatFor(const Room* room, qint64 uid, qsizetype wished) {
  // A missing room also gives -1, so a caller who has checked the seat may use the room.
  if (!room || room->stage != Waiting || room->Has(uid)) return -1;
  // value gives 0 for an index out of range, which isn't free. With seats 7, -2 and -3 a wish for
  // 9 therefore ends at seat 1.
  if (room->seats.value(wished) < 0) return wished;
  const auto free = std::ranges::find_if(room->seats, [](qint64 seated) { return seated < 0; });
  return free == room->seats.end() ? -1 : free - room->seats.begin();
}

static void Seat(GameServer& server, Room& room, qint64 uid, qsizetype seat) {
  // SeatFor has turned away whoever is in this room already, so only another room can be closed
  // here and the reference stays good.
  LeaveRoom(server, uid);
  room.seats[seat] = uid;
  // For an online room the update begins the game, so it waits for the last player.
  if (room.IsOnline() && room.Members().size() < room.seats.size()) return;
  Tell(server, room, "updateRoomInfo", room.Record());
  if (!room.IsOnline()) return;
  // Three or four players skip the toss and play in the order of their seats.
  room.seats.size() == 2 ? SetStage(server, room, Tossing) : StartOnlineGame(server, room);
}

static void Join(GameServer& server, const Request& request, Account& sender) {
  Room* room = server.Kept<Rooms>().Find(request["roomId"]);
  const int flag = Number(request["flag"]);
  // Flag 0 accepts and any other value declines. Declining an invitation that is gone gets code 0,
  // so it is no error.
  if (!room || !room->invited.contains(sender.uid)) return request.Refuse(flag == 0 ? 1 : 0);
  // take uses up the invitation whatever comes next, so after a full room or a refusal he must be
  // invited again.
  const qsizetype seat = SeatFor(room, sender.uid, room->invited.take(sender.uid));
  if (flag == 0 && seat < 0) return request.Refuse(1);
  request.Reply(flag == 0 ? Picked(room->Record(), {"roomId", "gameType"}) : QJsonObject());
  // The owner hears the answer before Seat sends him the changed room.
  server.PushTo(room->owner, "invitedPartnerToRoom_response",
                {{"rs", flag}, {"invitee", sender.uid}, {"inviteeName", sender.Name()}});
  if (flag == 0) Seat(server, *room, sender.uid, seat);
}

// Only the owner's partners: his phone seats nobody else.
static void JoinByCode(GameServer& server, const Request& request, Account& sender) {
  Room* room = server.Kept<Rooms>().Find(request["roomId"]);
  const qsizetype seat = SeatFor(room, sender.uid, Number(request["index"]));
  // The seat is tested first because it is -1 when there is no room.
  if (seat < 0 || room->owner != Number(request["InviterUid"]) || !sender.partners.contains(room->owner)) return request.Refuse(1);
  request.Reply({{"roomId", room->id}});
  Seat(server, *room, sender.uid, seat);
}

static void Exit(GameServer& server, const Request& request, Account& sender) {
  // These codes hide the file's own: NoRoom is 2 here but 3 for Invite.
  enum { GameRuns = 1, NoRoom };
  const Room* room = server.Kept<Rooms>().Find(request["roomId"]);
  if (!room || !room->Has(sender.uid)) return request.Refuse(NoRoom);
  // A running game can't be left this way. Leaving during the toss is possible and closes the
  // online room.
  if (room->stage == Playing) return request.Refuse(GameRuns);
  LeaveRoom(server, sender.uid);
  request.Reply();
}

// A local game may start under an id that the phone has made up.
static void Start(GameServer& server, const Request& request, Account& sender) {
  enum { NotOwner = 1, NoRoom, PlayerMissing, GameRuns = 5 };
  Room* room = server.Kept<Rooms>().Find(request["roomId"]);
  if (!room && request["roomId"].toString().startsWith(idStart)) return request.Refuse(NoRoom);
  if (room && room->owner != sender.uid) return request.Refuse(NotOwner);
  if (room && room->IsOnline()) {
    // Waiting gives 3, while Playing and Over give 5.
    if (room->stage != Tossing) return request.Refuse(room->stage == Waiting ? PlayerMissing : GameRuns);
    // The stage stays Tossing; the game begins when the owner sends tossOfCoin without asking for
    // a coin.
    return Tell(server, *room, "toss", {});
  }
  QJsonArray uids;
  for (const QJsonValue seat : request["gameSetting"].toArray()) uids << seat["uid"];
  request.Reply({{"roomId", request["roomId"]}, {"uids", uids}, {"round", 1}});
  // Goes to the sender's phone alone, as a local game is played on it.
  if (uids.size() == 2) request.phone.Push("toss");
  if (room) SetStage(server, *room, Playing);
}

static void Toss(GameServer& server, const Request& request, Account& sender) {
  Rooms& rooms = server.Kept<Rooms>();
  Room* room = rooms.Find(request["roomId"]);
  // With rs 1 the sender wants a coin; any other value starts the online game.
  const bool isAsked = Number(request["rs"]) == 1;
  if (!room || !room->IsOnline()) {
    if (isAsked && !room && request["roomId"].toString().startsWith(idStart)) return request.Refuse(1);
    // A local game gets its coin without uids, so the phone has to order its players itself.
    if (isAsked) request.Reply({{"coin", rooms.tossCoin()}, {"uids", QJsonArray()}});
    return;
  }
  if (room->owner != sender.uid || room->stage != Tossing) return;
  if (!isAsked) return StartOnlineGame(server, *room);
  const int coin = rooms.tossCoin();
  // Only rooms with two seats reach Tossing, so both indexes exist. Each coin of 1 swaps again:
  // two of them restore the first order.
  if (coin == 1) room->seats.swapItemsAt(0, 1);
  Tell(server, *room, "tossOfCoin", {{"coin", coin}, {"uids", Array(room->seats)}});
}

// To all of the room, the sender too. False when he isn't in it.
static bool PassOn(GameServer& server, const Request& request, const Account& sender) {
  Room* room = server.Kept<Rooms>().Find(request["roomId"]);
  if (!room || !room->Has(sender.uid)) return false;
  Tell(server, *room, request.replyName, Joined(request.body, {{"uid", sender.uid}}));
  // The room stays in the list as Over, so its members can still leave it or send texts.
  if (request["msg"] == "@ExitGame@") SetStage(server, *room, Over);
  return true;
}

// Who has signed in elsewhere can still say here that he leaves: his game was here.
static const Account* SenderOfText(GameServer& server, const Request& request) {
  const Phone& phone = request.phone;
  // phone.uid is 0 when nobody is signed in on this phone. movedUid then counts for the exit text
  // alone.
  return server.records.Find(phone.uid == 0 && request["msg"] == "@ExitGame@" ? phone.movedUid : phone.uid);
}

// A phone says at least every ten seconds that it is there; a peer needn't.
static bool IsAbsent(const GameServer& server, Room& room, qint64 uid) {
  const Phone* phone = server.PhoneOf(uid);
  // A player without an entry starts at 0, which the code below replaces by the present time, so
  // he isn't absent at once.
  double& lastSign = room.lastSigns[uid];
  if (phone) lastSign = phone->isPeer ? Clock::Now() : phone->lastHeard;
  if (lastSign == 0) lastSign = Clock::Now();
  // Without a phone the last sign stays and grows old: heard last at 500, he is absent from 600
  // on.
  return Clock::Now() - lastSign >= longestAbsence;
}

static void EndAbsences(GameServer& server) {
  Rooms& rooms = server.Kept<Rooms>();
  rooms.closed.removeIf([](auto entry) { return Clock::Now() - entry.value() >= longestWayOfText; });
  // Collected first, because LeaveRoom may erase a room from the list that the loop goes through.
  QList<qint64> absent;
  for (Room& room : rooms.all) {
    if (!room.IsOnline() || room.stage != Playing) continue;
    for (qint64 uid : room.Members())
      if (IsAbsent(server, room, uid)) absent << uid;
  }
  // If two are absent from one room, the first may close it. LeaveRoom then finds no room for the
  // second and does nothing.
  for (qint64 uid : absent) LeaveRoom(server, uid);
}

void LearnRooms(GameServer& server) {
  const std::pair<const char*, void (*)(GameServer&, const Request&, Account&)> messages[] = {
      {"createRoomInfo", Create},       {"removeRoomInfo", Remove}, {"invitedPartnerToRoom", Invite}, {"joinRoom", Join},
      {"joinRoomByQRCode", JoinByCode}, {"exitPartnerRoom", Exit},  {"gameStart_ZizOrav", Start},     {"tossOfCoin", Toss}};
  // bind_front copies its arguments, so the server goes in by reference and must outlive the
  // handlers.
  for (const auto& [name, handle] : messages) server.Learn(name, std::bind_front(handle, std::ref(server)));

  server.Learn("shoot", [&](const Request& request, Account& sender) {
    if (!PassOn(server, request, sender)) request.Refuse(1);
  });
  // Takes no account, unlike the handlers above, because the sender may be signed out here and is
  // looked up by SenderOfText.
  server.Learn("pushMsgToRoomPlayers", [&](const Request& request) {
    const bool isJustClosed = server.Kept<Rooms>().closed.contains(request["roomId"].toString());
    const Account* sender = SenderOfText(server, request);
    if (!sender) return request.Refuse(500);
    // A text to a room that closed a moment ago is dropped without an answer.
    if (!PassOn(server, request, *sender) && !isJustClosed) request.Refuse(1);
  });
  server.onUpdate.push_back([&] { EndAbsences(server); });
  server.Learn("userDartStatus", [](const Request& request) { request.Reply(); });
  server.onPresence.push_back([&](qint64 uid, bool isThere) {
    if (!isThere) EndInvitations(server, uid);
    const Room* room = server.Kept<Rooms>().Of(uid);
    // A lost link ends the stay at once, except in a running online game. There EndAbsences waits,
    // so he can come back.
    if (!isThere && room && !(room->IsOnline() && room->stage == Playing)) LeaveRoom(server, uid);
  });
}

}  // namespace Rig
