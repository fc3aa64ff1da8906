/*
 * Plays online games with simulated cameras, peers and a relay, and checks who sees whose picture
 * and when a camera is open. The test picture has one red quarter, so the corner where it turns up
 * shows how a picture was turned or mirrored on its way. A peer's camera notes what it receives by
 * sender, and the seats of the live client hold what the app receives. Sign-in and pictures take
 * time, so tests wait for a state with a limit and then check the rest.
 */
#include <QPainter>
#include <random>
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/Pictures.h"
#include "net/OnlineTest.h"
#include "net/QvNetworkController.h"
#include "net/rooms/GameRelay.h"
#include "net/rooms/RoomController.h"
#include "server/Relay.h"
#include "shell/Deployment.h"
#include "shell/GlobalData.h"
#include "stream/LivePictures.h"
#include "stream/LiveStreamClient.h"
#include "stream/LiveTestPanel.h"

namespace {

// Blue, with a red quarter at the top left.
QImage Flag(QSize size = {640, 480}) {
  QImage flag(size, QImage::Format_RGB32);
  flag.fill(Qt::blue);
  QPainter(&flag).fillRect(QRect({}, size / 2), Qt::red);
  return flag;
}

QString RedCorner(const QImage& picture) {
  for (const int corner : {0, 1, 2, 3}) {
    // The samples lie in the middle of the four quarters: for 640 by 480, corner 3 is (480, 360).
    // They keep clear of the edges between the colours, which JPEG blurs.
    const QPoint at((1 + corner % 2 * 2) * picture.width() / 4, (1 + corner / 2 * 2) * picture.height() / 4);
    // JPEG changes colours slightly, hence a threshold and not pure red. A null picture has no
    // pixels to ask for and ends as "none".
    if (!picture.isNull() && picture.pixelColor(at).red() > 200)
      return QString(corner < 2 ? "top " : "bottom ") + (corner % 2 ? "right" : "left");
  }
  return "none";
}

class LivePanelTest : public OnlineTest {
protected:
  LivePanelTest() {
    // The simulated camera is in place before any game can ask for one.
    WebCameraProvider::Simulate(Flag());
    Play("relay on");
  }

  // Returns a reference, so that a test can change the peer's picture or look at what it has seen
  // while the game goes on.
  static Rig::PeerCamera& Filming(const QString& peer) {
    Rig::PeerCamera& camera = ChoosePeer(peer).camera;
    camera.picture = Pictures::EncodeJpeg(Flag({320, 240}));
    return camera;
  }
  static Rig::Relay& Relay() { return PilotServer::Get().Kept<Rig::Relay>(); }
  static LiveSeat& Seat(int index) { return *LiveStreamClient::Inst()->Seat(index); }
  // True only for a picture from the last half second, so an old one doesn't pass for a stream
  // that still runs.
  static bool SeesNow(const Rig::PeerCamera& camera) {
    return std::ranges::any_of(camera.seen, [](const auto& sight) { return Clock::Now() - sight.time < 0.5; });
  }

  void Await(const std::function<bool()>& test, double seconds = 25) {
    if (!pilot.WaitFor(test, seconds)) Pilot::Fail("what was awaited didn't come");
  }
  void AwaitPicture(int seat) {
    // A seat can keep its last picture after the signal is lost, so both are checked.
    Await([&] { return !Seat(seat).Picture().isNull() && !Seat(seat).noSignal; });
  }
  QString ShownCorner(const QString& name) {
    const QImage shot = pilot.Shot();
    const QQuickItem* item = pilot.Find(name);
    // The lowest fifth of the item is left out. The samples thus lie at 0.2 and 0.6 of its height.
    return RedCorner(shot.copy(item->mapRectToScene({0, 0, item->width(), 0.8 * item->height()}).toRect()));
  }
};

TEST(LivePictures, AnyCameraFitsIntoADatagram) {
  QImage noise(1000, 1000, QImage::Format_RGB32);
  std::mt19937 chance(1);
  // Each byte is 0 or 255 by chance, which JPEG packs very badly. The fixed seed gives the same
  // noise in each run.
  std::generate_n(noise.bits(), noise.sizeInBytes(), [&] { return chance() % 2 * 255; });
  EXPECT_EQ(LivePictures::Reduce(Flag({1920, 1080})).size(), QSize(512, 288));
  const QImage worst = LivePictures::Reduce(noise.copy(0, 0, 512, 512));
  // Makes sure that the picture is hard enough: with 51 it is longer than a datagram, so Encode
  // has to do more to get below the limit.
  ASSERT_GT(Pictures::EncodeJpeg(worst, 51).size(), LiveStream::longestDatagram);
  const QByteArray jpeg = LivePictures::Encode(worst, "1");
  EXPECT_LE(jpeg.size(), LiveStream::longestSentPicture);
  EXPECT_FALSE(LivePictures::Decode(jpeg, "1").isNull());
}

TEST(LivePictures, MarksTurnThem) {
  const QByteArray plain = Pictures::EncodeJpeg(Flag());
  // "@" turns the picture by half a circle and "$" mirrors it left to right. Only the first
  // character counts, so "$@42" is just mirrored. Encoding under a name undoes in advance what
  // decoding under it will do.
  for (const auto& [nickname, corner] :
       {std::pair{"42", "top left"}, {"@42", "bottom right"}, {"$42", "top right"}, {"$@42", "top right"}}) {
    EXPECT_EQ(RedCorner(LivePictures::Decode(plain, nickname)), corner) << nickname;
    EXPECT_EQ(RedCorner(LivePictures::Decode(LivePictures::Encode(Flag(), nickname), nickname)), "top left") << nickname;
  }
}

TEST_F(LivePanelTest, AnUprightPhoneKeepsItsMarkAndFlipsComeOnTop) {
  Rig::PeerCamera& bob = Filming("Bob");
  Play("size 1080x1920 ; peer marks @ ; game ZEROONE_501 online=Bob ; tap SUBMIT ; size 1920x1080");
  AwaitPicture(1);
  Await([&] { return SeesNow(bob); });
  // The window was upright when the question was answered and is wide by now, yet the name still
  // carries the mark from before.
  EXPECT_EQ(bob.seen.firstKey(), '$' + QByteArray::number(Ann()));
  // The bytes are decoded without regard to the name, so this is the corner as it was sent.
  EXPECT_EQ(RedCorner(QImage::fromData(bob.seen.first().jpeg)), "bottom left");
  EXPECT_EQ(ShownCorner("liveA"), "top left");
  EXPECT_EQ(ShownCorner("liveB"), "bottom right");

  // Bob's mark has put the corner at the bottom right. upsideDown moves it to the top right, and
  // mirrored then to the top left.
  Play("expect liveB/name Bob ; tap liveB ; tap upsideDown ; wait 0.5");
  EXPECT_EQ(ShownCorner("liveB"), "top right");
  Play("tap mirrored ; expect-shown next no ; wait 4.2 ; expect-shown next yes");
  EXPECT_EQ(ShownCorner("liveB"), "top left");
}

TEST_F(LivePanelTest, WhoHasASeatKeepsItAndAStrangerGetsNone) {
  Rig::PeerCamera &bob = Filming("Bob"), &cy = Filming("Cy");
  Play("game CRICKET_STCRICKET online=Bob,Cy ; tap SUBMIT");
  AwaitPicture(2);
  // Either peer may get the first seat, so the test finds out who did and sends that one away.
  const bool isBobFirst = Seat(1).name == "Bob";
  const QString stays = Seat(2).name;
  const QString room = Manager().getGameParam().gameRoomID;
  Play("tap liveB ; tap mirrored");
  (isBobFirst ? bob : cy).SignOut();
  Rig::PeerCamera spy;
  spy.SignIn(Relay().Place(), room, "4711");
  // The stranger has to be on the relay's list before the new list is asked for, or the test would
  // prove nothing.
  Await([] { return std::ranges::count(Relay().members, "4711", &Rig::Relay::Member::nickname) == 1; });
  Relay().members.removeIf([&](const auto& member) { return member.nickname.toLongLong() == Uid(isBobFirst ? "Bob" : "Cy"); });

  emit GameRelay::Inst()->AllEntered();  // in place of half a minute
  // Seat 1 becomes empty and nobody moves up: the player in seat 2 stays in liveC, and the
  // stranger gets no seat.
  Await([] { return Seat(1).name == ""; });
  pilot.Wait(0.2);
  spy.seen.clear();  // what the relay passed on before the list named him
  Play("wait 0.5 ; expect-shown liveB no ; expect-shown liveD no ; expect-shown mirrored no ; expect liveC/name " + stays);
  // The mirroring belonged to the player who left and must not wait for the next one in that seat.
  EXPECT_FALSE(Seat(1).isMirrored);
  EXPECT_FALSE(spy.seen.contains(QByteArray::number(Ann())));
}

TEST_F(LivePanelTest, ADamagedPictureLeavesTheOneBefore) {
  Rig::PeerCamera& bob = Filming("Bob");
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  Play("game ZEROONE_501 online=Bob ; tap SUBMIT");
  AwaitPicture(1);
  EXPECT_TRUE(pilot.Text("PlayX").endsWith(" K"));
  // Both damaged pictures are made from the sound one before the loop replaces it: one is cut in
  // half, the other has just four bytes.
  for (const QByteArray& damaged : {bob.picture.chopped(bob.picture.size() / 2), QByteArray("\xFF\xD8\xFF\xD9")}) {
    bob.picture = damaged;
    pilot.Wait(0.4);
    // This point lies near the lower right corner of 320 by 240, which half a picture wouldn't
    // fill. Blue there means that the whole old picture is still shown.
    EXPECT_GT(Seat(1).Picture().pixelColor(300, 230).blue(), 200);
  }
}

TEST_F(LivePanelTest, PicturesGoOnWithoutTheRelayAndEndWithTheGame) {
  Rig::PeerCamera& bob = Filming("Bob");
  Play("relay drop ; game ZEROONE_501 online=Bob ; tap SUBMIT");
  AwaitPicture(1);
  Await([&] { return SeesNow(bob); });
  Play("relay off");
  // With the relay off no new list can come, and the seats must keep the players they have.
  emit GameRelay::Inst()->AllEntered();
  Play("wait 3.5 ; expect-shown liveB/noSignal no");
  EXPECT_TRUE(SeesNow(bob));

  const auto isListed = [] {
    return std::ranges::count(Relay().members, QByteArray::number(Ann()), &Rig::Relay::Member::nickname);
  };
  Play("relay on ; expect-state camerasOpen 1");
  Manager().DoExitGame();
  // Leaving the game must also sign out at the relay, not just close the camera.
  Await([&] { return !isListed(); });
  Play("expect-state camerasOpen 0 ; expect-shown liveA no");
  EXPECT_FALSE(LiveStreamClient::Inst()->IsWorking());
}

TEST_F(LivePanelTest, TheCameraIsAskedForBeforeSomebodyIsInvitedOrAccepted) {
  Filming("Bob");
  const QString invitation = "peer invites select=8 roomType=2 ; until invitation ; wait 0.5 ; tap accept";
  for (const QString& way : {QString("tap row1 ; tap invite"), invitation}) {
    Play("restart ; until home ; board Tern");
    // Set again for each way, because the app has been restarted.
    WebCameraProvider::Simulate(Flag());
    if (way != invitation) ToLobby();
    Play(way + " ; until SUBMIT ; wait 8");
    // The question has been open for eight seconds, and until it is answered no game may start and
    // Bob may not be held in a room.
    EXPECT_FALSE(Manager().isStartGame() || RoomController::Inst()->Holds(Uid("Bob"))) << qPrintable(way);
    // The answer given beforehand counts for the game: no second question comes, and one camera is
    // open.
    Play("tap SUBMIT ; until liveB 60 ; expect-shown SUBMIT no ; expect-state camerasOpen 1");
  }
}

TEST_F(LivePanelTest, NoAnswerIsANoForTheWholeRun) {
  Rig::PeerCamera& bob = Filming("Bob");
  // The question doesn't hold up the game: T20 counts 60, which leaves 441 of 501.
  Play("game ZEROONE_501 online=Bob ; dart T20 ; expect-state players.0.score 441 ; expect-shown SUBMIT yes");
  Await([] { return !MessageBox::OnScreen(); }, 20);
  Play("peer exit ; until rank0 ; game ZEROONE_501 online=Bob ; expect-shown SUBMIT no");
  // Refusing the own camera doesn't stop Bob's picture from arriving. Only the own seat stays
  // without a signal, and Bob gets nothing.
  AwaitPicture(1);
  Play("expect-shown liveA/noSignal yes ; expect-state camerasOpen 0");
  EXPECT_TRUE(bob.seen.isEmpty());
}

TEST_F(LivePanelTest, EachAccountIsAskedOnceForItself) {
  const auto signIn = [&](const QString& email, const QString& name) {
    QvNetworkController::Inst()->Login(email, "secret");
    Await([&] { return UserMGR::Inst()->mainUser()->nickName() == name; });
  };
  Play("server account ben@x.y secret name=Ben");
  Play("game ZEROONE_501 online=Bob ; tap SUBMIT ; wait 0.1 ; expect-state camerasOpen 1 ; peer exit ; until rank0");
  signIn("ben@x.y", "Ben");
  // The tap on CANCEL finds its button only if Ben is asked, though Ann has agreed before him.
  // Ann's answer still holds when she comes back below.
  Play("game ZEROONE_501 online=Bob ; expect-state camerasOpen 0 ; tap CANCEL ; peer exit ; until rank0");
  signIn("ann@darts.test", "Ann");
  Play("game ZEROONE_501 online=Bob ; wait 0.1 ; expect-shown SUBMIT no ; expect-state camerasOpen 1");
}

TEST_F(LivePanelTest, AnOpenQuestionEndsWithItsGame) {
  Play("game ZEROONE_501 online=Bob");
  Manager().DoAbortGame();
  Play("until rank0 ; expect-shown SUBMIT no ; game ZEROONE_501 online=Bob ; dart BACK ; expect-shown SUBMIT no");
  Play("expect-state camerasOpen 0");
}

TEST_F(LivePanelTest, NoCameraOpensForNobody) {
  const QString none = " ; wait 1 ; expect-shown SUBMIT no ; expect-shown liveA no ; expect-state camerasOpen 0";
  Play("game ZEROONE_501" + none);
  Files::Write("deployment.json", R"({"VideoSwitch": false})");
  Play("game ZEROONE_501 online=Bob" + none);
  // Takes the switch back, so that the loop depends on the host alone.
  Files::Write("deployment.json", "{}");
  for (const char* host : {"", "relay.example"}) {
    Deployment::Override("HostPoint", host);
    Play("peer exit ; until rank0 ; game ZEROONE_501 online=Bob" + none);
  }
}

TEST_F(LivePanelTest, FourSeeEachOtherThoughOneIsHidden) {
  Rig::PeerCamera hidden;
  hidden.isHidden = true;
  // This camera belongs to no peer of the game server, so the test signs it in and drives it with
  // Tick() itself.
  hidden.picture = Pictures::EncodeJpeg(Flag());
  hidden.SignIn(Relay().Place(), "7", "hidden");

  QList<LiveTestPanel*> panels;
  QQmlComponent source(&Scenes::Get().engine, Scenes::UrlOf("Stream/LiveTest"));
  for (const char* nickname : {"1", "$2", "@3"}) {
    panels << Scenes::FindScript<LiveTestPanel>(Scenes::Get().Make(&source, Scenes::Get().Find(Pilot::residentScene)));
    panels.last()->OnClick("7", nickname);
    // A panel may find the question already answered, so there is not always a box to answer.
    if (const auto question = MessageBox::OnScreen()) question->DoAction(MessageBoxResult::SUBMIT);
  }
  Await([&] {
    hidden.Tick(Clock::Now());
    const auto seesAll = [](LiveTestPanel* panel) {
      // Seat 0 is the panel's own. It must be marked as relayed, since the hidden phone can't be
      // reached directly, and the other three seats must have pictures.
      return panel->Seat(0)->isRelayed &&
             std::ranges::none_of(std::array{1, 2, 3}, [&](int seat) { return panel->Seat(seat)->Picture().isNull(); });
    };
    // What is seen is kept by sender, so three entries mean that the hidden phone sees all three
    // panels.
    return hidden.seen.size() == 3 && std::ranges::all_of(panels, seesAll);
  });
  EXPECT_EQ(WebCameraProvider::OpenCount(), 3);
}

TEST_F(LivePanelTest, TheTestScreenSignsInAndOut) {
  // The room number is checked before the nickname: with both missing only the first is asked for.
  Play("scene Stream/LiveTest ; tap SignInButtonText ; expect Error \"Please enter the game room number\"");
  Play("fits all ; tap GameRoom ; type 7 ; tap SignInButtonText ; expect Error \"Please enter a nickname\"");
  Play("tap Nickname ; type é1 ; tap SignInButtonText ; tap SUBMIT ; expect SignInButtonText \"sign out\" ; wait 1.5");
  Play("expect liveA/name é1 ; expect-shown liveB no ; expect-state camerasOpen 1");
  Play("tap SignInButtonText ; expect-shown liveA no ; expect-state camerasOpen 0");
  Await([] { return Relay().members.isEmpty(); });
}

}  // namespace
