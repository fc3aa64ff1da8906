/*
 * Plays a second phone over a real socket to the server. A timer runs Tick, which retries the
 * connection, runs the one delayed step set by After and drives the camera, while arriving frames
 * go to Take, which answers them. Take keeps the latest room body and hands game starts to
 * StartGame and texts to TakeText. A filled order means that a game is on; thrower, round and
 * hitIndex are the peer's own count, moved by its throws and by the texts that it sends and hears.
 */
#include "server/Peer.h"
#include "server/Relay.h"

namespace Rig {

constexpr auto password = "secret";
constexpr double secondsBeforeToss = 1, secondsAfterToss = 3;
constexpr int firstParallelGame = 101;

static QString EmailOf(const QString& name) { return name.toLower() + "@peer.test"; }

// A name that is already known gets its old account back, and names that differ only in case share
// one, since EmailOf lowers them.
static qint64 UidOf(Records& records, const QString& name) {
  const Account* known = records.FindByEmail(EmailOf(name));
  return known ? known->uid : records.Add(EmailOf(name), password, name).uid;
}

Peer::Peer(GameServer& gameServer, const QString& name, std::function<double()> clock)
    : uid(UidOf(gameServer.records, name)), server(gameServer), email(EmailOf(name)), now(clock) {
  // The server keeps this callback after the peer is gone; the QPointer is null then and the
  // answer is false.
  server.alsoInFlight.push_back([self = QPointer(this)] { return self && self->HasInFlight(); });
  connect(&socket, &QTcpSocket::connected, this, [this] {
    socket.setSocketOption(QAbstractSocket::LowDelayOption, 1);
    Send("login", {{"loginType", Custom}, {"email", email}, {"pwd", Scrambled(password, server.scramblerKey)}});
  });
  connect(&socket, &QTcpSocket::disconnected, this, [this] { isSignedIn = false; });
  connect(&socket, &QTcpSocket::readyRead, this, [this] {
    reader.Add(socket.readAll());
    // One read can bring several frames or part of one, so all that are complete are taken.
    // chopped(4) turns login_S2C into login.
    while (const auto message = reader.Next()) {
      received << *message;
      Take(message->name.chopped(4), message->body);
    }
  });
  // The clock may be a simulated one, so it is read at every turn of the event loop.
  connect(&ticks, &QTimer::timeout, this, &Peer::Tick);
  ticks.start(0);
  Connect();
}

void Peer::Connect() {
  // Set before the checks, so a turn that can't connect also waits a second before the next one.
  nextAttempt = now() + 1;
  if (isLost || socket.state() != QAbstractSocket::UnconnectedState || server.OpenAliases().isEmpty()) return;
  // Half a frame from the old link must not be joined to the first bytes of the new one.
  reader = {};
  // The server's Phone recognises a peer by this address.
  socket.bind(peerHost);
  socket.connectToHost(server.AddressOf(server.OpenAliases().first()), gamePort);
}

void Peer::Tick() {
  if (now() >= nextAttempt) Connect();
  // The step is taken out before it runs, so that it can call After itself without its new step
  // being wiped.
  if (due.second && now() >= due.first) std::exchange(due.second, {})();
  camera.Tick(now());
}

// There is room for one step: a later call replaces the one that is waiting.
void Peer::After(double seconds, std::function<void()> step) { due = {now() + seconds, step}; }

bool Peer::HasInFlight() const { return socket.state() == QAbstractSocket::ConnectingState || Rig::HasInFlight(socket); }

void Peer::Send(const QString& message, const QJsonObject& body) {
  if (socket.state() != QAbstractSocket::ConnectedState) return;
  // Members of body win over these two, which lets joinRoom name the inviter's room instead of its
  // own.
  socket.write(Message{message + "_C2S", Joined({{"uid", uid}, {"roomId", room.value("roomId")}}, body)}.Frame());
  socket.flush();
}

void Peer::Say(const QString& text) { Send("pushMsgToRoomPlayers", {{"msg", text}}); }

void Peer::OpenRoom(const QJsonObject& wished) {
  EndGame();
  wishes = wished;
  Send("createRoomInfo",
       Joined({{"roomType", 1}, {"playerAmount", 2}, {"select", 2}, {"gameType", 1}, {"bull", 1}, {"gameSetting", 1}}, wished));
}

void Peer::Invite(qint64 other) { Send("invitedPartnerToRoom", {{"partnerUid", other}, {"index", 0}}); }

bool Peer::IsItsTurn() const {
  return IsPlaying() && !entered.isEmpty() && (thrower == uid || Number(room["select"]) >= firstParallelGame);
}

void Peer::Throw(const QString& keyCode, bool isBack) {
  const double seconds = Number(room["select"]) >= firstParallelGame ? now() - startTime : 0;
  Send("shoot", {{"hitIndex", hitIndex}, {"keyCode", keyCode}, {"passSeconds", seconds}});
  // The index that was sent is the one before this change: after a first dart at 0 it is 1, and
  // taking a dart back sends 1 and returns to 0.
  hitIndex = isBack ? std::max(0, hitIndex - 1) : hitIndex + 1;
}

void Peer::HandOver() {
  Say("@NextPlayer@RoundIndex=" + QString::number(round));
  PassTurn(uid);
}

// Needs a game, as order must not be empty. With order 5, 9 a turn passed by 9 ends the round and
// gives the throw to 5.
void Peer::PassTurn(qint64 from) {
  hitIndex = 0;
  if (from == order.last()) ++round;
  thrower = order[(order.indexOf(from) + 1) % order.size()];
}

void Peer::Exit() {
  if (IsPlaying()) Say("@ExitGame@");
  OpenRoom(wishes);
}

void Peer::LoseLink() {
  // Keeps Tick from connecting again until RegainLink.
  isLost = true;
  socket.abort();
}

void Peer::RegainLink() {
  isLost = false;
  Connect();
}

void Peer::StartGame(const QJsonArray& uids) {
  EndGame();
  for (const QJsonValue player : uids) order << Number(player);
  thrower = order.value(0);
  round = hitIndex = 0;
  if (const Live::Place relay = server.Kept<Relay>().Place(); relay.port != 0)
    camera.SignIn(relay, room.value("roomId").toString(), marks + QString::number(uid));
}

void Peer::EndGame() {
  // Drops a waiting toss or start, which would otherwise be sent for a room or game that is over.
  due = {};
  order.clear();
  entered.clear();
  camera.SignOut();
}

// An app hears texts only once its game is on the screen, so the peer enters when the app does.
void Peer::TakeText(qint64 sender, const QString& text) {
  if (sender == uid || !order.contains(sender)) return;
  if (text.contains("@NextPlayer@")) PassTurn(sender);
  if (text.contains("@ExitGame@")) camera.SignOut();
  // Each sender is answered once; two peers would otherwise greet each other without end.
  if (!text.contains("@EnterGame@") || entered.contains(sender)) return;
  entered << sender;
  startTime = now();
  Say("@EnterGame@");
}

void Peer::Take(const QString& message, const QJsonObject& body) {
  if (Number(body["rs"]) != 0) return;
  if (message == "login") {
    isSignedIn = true;
    // After a lost link a running game goes on; without one the peer asks for a room with its last
    // wishes.
    if (!IsPlaying()) OpenRoom(wishes);
  } else if (message == "addPartnerRequest") {
    Send("addPartnerResponse", {{"flag", std::min(invitationFlag, 1)}, {"inviterUid", body["inviter"]}});
  } else if (message == "joinRoomRequest" && invitationFlag >= 0) {
    Send("joinRoom", {{"flag", invitationFlag}, {"inviterUid", body["inviter"]}, {"roomId", body["roomId"]}, {"index", -1}});
  } else if (message == "createRoomInfo" || message == "updateRoomInfo") {
    room = body;
    if (message == "updateRoomInfo" && IsOwner() && Number(body["gameType"]) == 1 && body["uids"].toArray().size() == 2)
      After(secondsBeforeToss, [this] { Send("gameStart_ZizOrav", {{"rs", 0}}); });
  } else if (message == "toss" && IsOwner()) {
    After(secondsBeforeToss, [this] { Send("tossOfCoin", {{"rs", 1}}); });
  } else if (message == "tossOfCoin" && IsOwner()) {
    After(secondsAfterToss, [this] { Send("tossOfCoin", {{"rs", 0}}); });
  } else if (message == "gameStart_ZizOrav") {
    StartGame(body["uids"].toArray());
  } else if (message == "pushMsgToRoomPlayers") {
    TakeText(Number(body["uid"]), body["msg"].toString());
  } else if (message == "removeRoomInfo" || message == "exitPartnerRoom") {
    OpenRoom(wishes);
  }
}

}  // namespace Rig
