#include "pilot/lines/PeerLines.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Clock.h"
#include "pilot/PilotParty.h"
#include "pilot/PilotServer.h"
#include "server/Relay.h"
#include "server/Rooms.h"
#include "server/Subjects.h"
#include "shell/Deployment.h"

namespace {

using Rig::Peer;

struct Peers {
  std::map<QString, std::unique_ptr<Peer>> all;
  Peer* chosen = nullptr;
};

struct RelaySettings {
  ~RelaySettings() { Deployment::Override("HostPoint", QJsonValue::Undefined); }
};

void Await(const std::function<bool()>& test, const QString& failure) {
  constexpr double longest = 60;
  if (!Pilot::Get().WaitFor(test, longest)) Pilot::Fail(failure);
}

qint64 AppUid() {
  const auto uid = [] { return PilotServer::Get().Apps().isEmpty() ? 0 : PilotServer::Get().Apps().last()->uid; };
  Await(uid, "nobody is signed in on this phone");
  return uid();
}

// The members of the room's request may follow: peer invites select=8 roomType=2 bull=2
QJsonObject RoomWishes(const PilotWords& words) {
  QJsonObject wishes;
  for (const QString& word : words.mid(1)) wishes[word.section('=', 0, 0)] = word.section('=', 1).toInt();
  return wishes;
}

void Invite(Peer& peer, const PilotWords& words) {
  const qint64 app = AppUid();
  peer.OpenRoom(RoomWishes(words));
  PilotServer::Settle();
  peer.Invite(app);
  for (const auto& [name, other] : PilotServer::Get().Kept<Peers>().all)
    if (other.get() != &peer && RoomWishes(words).value("playerAmount").toInt() > 2) peer.Invite(other->uid);
}

void AwaitTurn(Peer& peer) {
  Await([&] { return peer.IsItsTurn(); }, "it isn't the peer's turn");
}

void Throw(Peer& peer, const PilotWords& words) {
  for (const QString& name : words.mid(1)) {
    const QString code = KeyMapMGR::KeyCodeOfName(name);
    if (code.isEmpty()) Pilot::Fail(name + " is no dart");
    AwaitTurn(peer);
    peer.Throw(code, name == "BACK");
    PilotServer::Settle();
    Pilot::Get().Wait(1);
  }
}

void HandOver(Peer& peer, const PilotWords&) {
  AwaitTurn(peer);
  peer.HandOver();
}

void JoinByCode(Peer& peer, const PilotWords& words) {
  const qint64 app = AppUid();
  const Rig::Room* room = PilotServer::Get().Kept<Rig::Rooms>().Of(app);
  if (!room) Pilot::Fail("this phone has no room");
  peer.Send("joinRoomByQRCode", {{"InviterUid", app}, {"roomId", room->id}, {"index", words.Number(1)}});
}

void BecomePartner(Peer& peer, const PilotWords&) {
  Rig::GameServer& server = PilotServer::Get();
  MakePartners(server, *server.records.Find(AppUid()), *server.records.Find(peer.uid));
}

void PrintReceived(Peer& peer, const PilotWords& words) {
  PilotServer::Settle();
  for (const Rig::Message& message : peer.TakeReceived())
    if (words.size() == 1 || words.contains(message.name.chopped(4))) Pilot::Get().Print(message.Line());
}

void Camera(Peer& peer, const PilotWords& words) {
  peer.camera.picture = words.Word(1) == "off" ? QByteArray() : PilotServer::Jpeg(PilotWords::Unquoted(words[1]));
  peer.camera.isCompressing = words.contains("compressed");
}

void Saw(Peer& peer, const PilotWords& words) {
  const QByteArray app = QByteArray::number(AppUid());
  for (const auto& [nickname, sight] : peer.camera.seen.asKeyValueRange()) {
    if (!nickname.endsWith(app) || Clock::Now() - sight.time > 1) continue;
    if (!QImage::fromData(sight.jpeg, "JPEG").save(PilotWords::Unquoted(words.Word(1))))
      Pilot::Fail("the picture can't be saved");
    return;
  }
  Pilot::Fail("the peer doesn't see this phone");
}

const std::map<QString, void (*)(Peer&, const PilotWords&)> commands = {
    {"dart", Throw},
    {"next", HandOver},
    {"invites", Invite},
    {"waits", [](Peer& peer, const PilotWords& words) { peer.OpenRoom(RoomWishes(words)); }},
    {"exit", [](Peer& peer, const PilotWords&) { peer.Exit(); }},
    {"lost", [](Peer& peer, const PilotWords&) { peer.LoseLink(); }},
    {"back", [](Peer& peer, const PilotWords&) { peer.RegainLink(); }},
    {"accepts", [](Peer& peer, const PilotWords&) { peer.invitationFlag = 0; }},
    {"refuses", [](Peer& peer, const PilotWords&) { peer.invitationFlag = 1; }},
    {"boardless", [](Peer& peer, const PilotWords&) { peer.invitationFlag = 2; }},
    {"ignores", [](Peer& peer, const PilotWords&) { peer.invitationFlag = -1; }},
    {"joins", JoinByCode},
    {"partner", BecomePartner},
    {"asks",
     [](Peer& peer, const PilotWords&) {
       peer.Send("addPartner", {{"email", QString::number(AppUid())}});
     }},
    {"says", [](Peer& peer, const PilotWords& words) { peer.Say(words.Word(1)); }},
    {"send", [](Peer& peer, const PilotWords& words) { peer.Send(words.Word(1), PilotServer::Body(words)); }},
    {"got", PrintReceived},
    {"camera", Camera},
    {"hidden", [](Peer& peer, const PilotWords&) { peer.camera.isHidden = true; }},
    {"marks", [](Peer& peer, const PilotWords& words) { peer.marks = words.Word(1); }},
    {"saw", Saw},
};

const PilotLine peerLine("peer", [](Pilot&, const PilotWords& words) {
  if (PilotParty::TakePeerLine(words)) return;
  if (words.Word(0).front().isUpper()) return void(ChoosePeer(words[0]));
  const auto command = commands.find(words[0]);
  if (command == commands.end()) Pilot::Fail("a peer knows no \"" + words[0] + "\"; its name begins with a capital");
  Peer* peer = PilotServer::Get().Kept<Peers>().chosen;
  if (!peer) Pilot::Fail("there is no peer");
  command->second(*peer, words);
  PilotServer::Settle();
});

const PilotLine relayLine("relay", [](Pilot& pilot, const PilotWords& words) {
  Rig::Relay& relay = PilotServer::Get().Kept<Rig::Relay>();
  const QString command = words.Word(0);
  if (command == "on") {
    if (const QString error = relay.Open(Rig::GameServer::OwnAddress(0)); !error.isEmpty()) Pilot::Fail(error);
    PilotServer::Get().Kept<RelaySettings>();
    Deployment::Override("HostPoint", relay.Place().address.toString());
  } else if (command == "off") {
    relay.Close();
  } else if (command == "drop") {
    relay.DropNextListRequest();
  } else if (command == "echo") {
    relay.SendToApps([](const auto&) { return Rig::Live::Item("83", "echo"); });
  } else if (command == "delay") {
    relay.SendToApps([](const auto& member) { return Rig::Live::Item("9B", member.nickname + ";0;relay"); });
  } else if (command == "got") {
    for (const QByteArray& answer : relay.TakeAnswers()) {
      const Rig::Live::Items items = Rig::Live::ReadItems(answer);
      pilot.Print(items.firstKey() + ' ' + items.first());
    }
  } else {
    Pilot::Fail("the relay knows no \"" + command + '"');
  }
  PilotServer::Settle();
});

}  // namespace

Peer& ChoosePeer(const QString& name) {
  if (!PilotServer::IsInUse()) PilotServer::SwitchOn();
  PilotParty::ChooseNoPeer();
  Peers& peers = PilotServer::Get().Kept<Peers>();
  std::unique_ptr<Peer>& peer = peers.all[name];
  if (!peer) {
    peer = std::make_unique<Peer>(PilotServer::Get(), name, Clock::Now);
    PilotServer::Settle();
    Await([&] { return peer->IsSignedIn(); }, name + " can't sign in");
  }
  return *(peers.chosen = peer.get());
}
