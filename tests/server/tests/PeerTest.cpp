/*
 * Tests the scripted peer, the picture relay and both together under pilot lines. The peer meets a
 * raw phone in a room and trades turns with it; the relay is fed hand-written datagrams first and
 * then whole cameras. Clocks in the peer and camera tests are plain numbers moved on with each
 * look, so long waits pass quickly. Receiving is awaited with Eventually, while silence is shown
 * by what arrives next or by an empty socket.
 */
#include "server/Peer.h"
#include "server/Relay.h"
#include "server/tests/ServerTest.h"
#include "support/AppTest.h"

namespace {

using namespace Rig;

// Its clock runs ahead with every look at it.
struct ServerPeer : ServerTest {
  // Must be initialised before bob, whose clock reads and changes it.
  double time = 0;
  Peer bob{server, "Bob", [this] { return time += 0.01; }};
};

TEST_F(ServerPeer, InvitesTossesAndTakesItsTurns) {
  RawPhone ann;
  SignIn(ann, "ann");
  // Bob signs in on his own time. While the list is empty, at(0) gives an empty object and the
  // question is asked again.
  ASSERT_TRUE(Eventually([&] { return ann.Ask("onlineLobbyList")["userList"].toArray().at(0).toObject().contains("roomId"); }));
  bob.Invite(ann.uid);
  const QJsonObject room = Picked(ann.Await("joinRoomRequest"), {"roomId"});
  ann.Send("joinRoom", Joined(room, {{"flag", 0}}));
  // Bob invited, so his uid comes first. He still has to wait until Ann has entered the game.
  EXPECT_EQ(ann.Await("gameStart_ZizOrav")["uids"], (QJsonArray{bob.uid, ann.uid}));
  EXPECT_FALSE(bob.IsItsTurn());
  ann.Ask("pushMsgToRoomPlayers", Joined(room, {{"msg", "@EnterGame@"}}));
  EXPECT_EQ(ann.Await("pushMsgToRoomPlayers")["uid"], bob.uid);
  ASSERT_TRUE(bob.IsItsTurn());
  bob.HandOver();
  EXPECT_EQ(ann.Await("pushMsgToRoomPlayers")["msg"], "@NextPlayer@RoundIndex=0");
  EXPECT_FALSE(bob.IsItsTurn());

  // The link breaks in the middle of the game. Back on the server, Bob must still take the turn
  // that Ann then hands him.
  bob.LoseLink();
  bob.RegainLink();
  ASSERT_TRUE(Eventually([&] { return bob.IsSignedIn(); }));
  ann.Ask("pushMsgToRoomPlayers", Joined(room, {{"msg", "@NextPlayer@RoundIndex=0"}}));
  ASSERT_TRUE(Eventually([&] { return bob.IsItsTurn(); }));
  bob.Throw("0102", false);
  EXPECT_EQ(ann.Await("shoot")["keyCode"], "0102");
  bob.Exit();
  EXPECT_EQ(ann.Await("pushMsgToRoomPlayers")["msg"], "@ExitGame@");
  for (const Message& request : server.TakeRequests()) EXPECT_NE(request.name, "shoot_C2S") << "a peer's aren't noted";
}

TEST(ServerRelay, ListsARoomAndPassesPicturesOnWithinIt) {
  Relay relay;
  // Port 0 lets the system choose a free one, and Place() tells which.
  ASSERT_EQ(relay.Open(QHostAddress::LocalHost, 0), "");
  QUdpSocket ann, bob, eve;
  const auto send = [&](QUdpSocket& from, const char* hex) {
    from.writeDatagram(QByteArray::fromHex(hex), relay.Place().address, relay.Place().port);
  };
  const auto next = [](QUdpSocket& at) {
    return Eventually([&] { return at.hasPendingDatagrams(); }) ? at.receiveDatagram().data() : QByteArray();
  };
  // Ann and Bob sign in with the same room bytes, 3132, and Eve with 3133, so nothing may pass
  // between her and them.
  send(ann, "89 02 3132 5F20 02 3334 5F50 03 613A31 9F40 06 5369676E496E");
  send(bob, "89 02 3132 5F20 02 3335 5F50 03 623A32 9F40 06 5369676E496E");
  send(eve, "89 02 3133 5F20 02 3336 5F50 03 633A33 9F40 06 5369676E496E");
  // Bob's first list request is swallowed. His second claims 5 bytes where 4 follow and is
  // ignored, so the next thing he receives is Ann's picture and not a list.
  relay.DropNextListRequest();
  send(bob, "89 02 3132 9F4F 04 4C697374");
  send(bob, "89 02 3132 9F4F 05 4C697374");
  // Eve sends under Ann's number, 3334. Had the relay passed it on, Bob would have got BAD0 first.
  send(eve, "03 3334 01 BAD0");
  send(ann, "03 3334 01 FFD8");
  EXPECT_EQ(next(bob), QByteArray::fromHex("03 3334 01 FFD8"));
  send(ann, "89 02 3132 9F4F 04 4C697374");
  const QByteArray list =
      QString("List,34,127.0.0.1:%1,a:1,35,127.0.0.1:%2,b:2").arg(ann.localPort()).arg(bob.localPort()).toUtf8();
  EXPECT_EQ(next(ann), "\x9F\x4F" + QByteArray(1, char(list.size())) + list);
  EXPECT_FALSE(eve.hasPendingDatagrams());
}

TEST(ServerRelay, CamerasSeeEachOtherStraightAndAHiddenOneThroughTheRelay) {
  Relay relay;
  ASSERT_EQ(relay.Open(QHostAddress::LocalHost, 0), "");
  std::array<PeerCamera, 3> cameras;
  for (int i = 0; i < 3; ++i) {
    cameras[i].picture = QByteArray(300, char('a' + i));
    cameras[i].SignIn(relay.Place(), "room", QString::number(i));
  }
  // Number 1 sends compressed and number 2 is hidden, so pairs with number 2 need the relay,
  // whichever side is watching.
  cameras[1].isCompressing = cameras[2].isHidden = true;
  double time = 0;
  const auto sees = [&](int viewer, int shown, Live::Kind kind) {
    return Eventually([&] {
      // Each look moves the clock by 0.02 and ticks the cameras, since their exchange goes on in
      // Tick.
      time += 0.02;
      for (PeerCamera& camera : cameras) camera.Tick(time);
      const PeerCamera::Sight sight = cameras[viewer].seen.value(QByteArray::number(shown));
      return sight.jpeg == cameras[shown].picture && sight.kind == kind;
    });
  };
  EXPECT_TRUE(sees(0, 2, Live::Relayed));
  EXPECT_TRUE(sees(2, 1, Live::Relayed));
  // Once the hidden camera is gone, the other two are expected to see each other directly, and
  // number 1's picture arrives unpacked to its original bytes.
  cameras[2].SignOut();
  EXPECT_TRUE(sees(1, 0, Live::Plain));
  EXPECT_TRUE(sees(0, 1, Live::Compressed));
}

using ServerLines = AppTest;

TEST_F(ServerLines, TwoPeersMeetOnThePilotsServer) {
  Play("relay on ; peer Ann ; peer Bob ; peer got ; server coin 1");
  // Bob was chosen last, so he is the one who invites Ann. The coin set to 1 still puts her first
  // in the list of uids.
  Play(R"(peer send invitedPartnerToRoom {"partnerUid": 5000000001} ; wait 12)");
  EXPECT_TRUE(Play("peer got gameStart_ZizOrav").contains("[5000000001,5000000002]"));
  Play("peer says @EnterGame@ ; peer Ann ; peer dart T20 ; peer next ; peer Bob ; peer dart S5");
  // One throw by Ann and one by Bob: a shot is also sent back to whoever threw it.
  EXPECT_EQ(Play("peer got shoot").count("shoot_S2C"), 2);
  Play(R"(peer send VerifySms {"ToPhone": "0123456", "Body": "654321"})");
  EXPECT_EQ(Play("server mails"), "0123456 654321");
  // Both peers have to find their way back after the server's restart, and the game must go on
  // with Bob's next dart.
  Play("server off ; wait 2 ; server on ; wait 2 ; peer dart S1");
  EXPECT_EQ(Play("peer got shoot").count("shoot_S2C"), 1);
}

}  // namespace
