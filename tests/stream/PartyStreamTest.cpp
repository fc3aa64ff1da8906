/*
 * Runs the app against two servers in the test's own process, one for games and one for streams,
 * and checks what reaches the players' photos. Their ports go into the deployment file before the
 * residents start, and a repeated call keeps both servers moving while a test waits. OpenHost
 * comes first, as Offer needs the connection that it awaits; AwaitChannels then shows that the app
 * has named the party's channel to the Streamable. Pictures go the other way, raised as events on
 * the same object.
 */
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/WebCameraProvider.h"
#include "party/engine/Center.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyProtocol.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyGame.h"
#include "party/views/PartyInput.h"
#include "party/views/PartyStream.h"
#include "remoting/rig/TestServer.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "support/AppTest.h"

namespace {

using Channel = std::pair<QUuid, QUuid>;

struct Streamable : Data::IStreamable {
  void SetChannel(const QUuid& id, const QUuid& sender) override { channels.emplace_back(id, sender); }
  void Send(const QByteArray&) override { ADD_FAILURE() << "the app sends no pictures"; }
  std::vector<Channel> channels;
};

// The game service and the stream service, each behind a socket.
class PartyStreamTest : public AppTest {
protected:
  PartyStreamTest() {
    const QString settings =
        R"({"GameIPAddress": "127.0.0.1", "GamePort": %1, "StreamIPAddress": "127.0.0.1", "StreamPort": %2})";
    Files::Write("deployment.json", settings.arg(games.Port()).arg(streams.Port()).toUtf8());
    StartResidents();
    games.ConnectedEvent.Add([this](const auto& binder) { center.AssignBinder(binder); });
    streams.ConnectedEvent.Add([this](const auto& binder) { viewer = binder; });
    PartySlots::Inst()->CallEvery("Serve", 0.01, [this] {
      center.Update();
      games.Update();
      streams.Update();
    });
    GlobalData::Get().ChoosePartyGame(GAME_TYPE::ZEROONE_501, PLAYER_TYPE::TWO);
    GlobalData::Get().IsQuickStart = true;
  }
  // The repeated call captures this, so it must end before the members that it updates are
  // destroyed.
  ~PartyStreamTest() override { PartySlots::Inst()->CancelCall("Serve"); }

  void Await(const std::function<bool()>& test) {
    if (!pilot.WaitFor(test, 120)) Pilot::Fail("what was awaited didn't come");
  }
  // The mode is set before the scene loads, and the status handler keeps `party` at the latest ids
  // for AwaitChannels to compare.
  void OpenHost(CLIENT_MODE mode) {
    GlobalData::Get().GlobalClientMode = mode;
    Load(SceneNames::GameHost);
    Client::Instance()->User->PartyStatusProvider.OnSupply(lifetime, [this](const auto& status) {
      party = {status->PartyId(), status->MainPlayerId()};
    });
    Await([&] { return viewer != nullptr; });
  }
  void BeginParty() {
    Load(SceneNames::offline_connect);
    Await([] { return SceneChanger::IsIdle() && PartyInput::Inst() && PartyInput::Inst()->canThrow; });
  }
  void Offer() { viewer->Bind<Data::IStreamable>(stream); }
  // Waits for at least `count`, then wants it exactly: a second channel where one is due fails.
  void AwaitChannels(size_t count) {
    Await([&] { return stream->channels.size() >= count; });
    EXPECT_EQ(stream->channels.size(), count);
    EXPECT_EQ(stream->channels.back(), party);
  }
  // Bytes that must change nothing give no condition to await, so each sending gets half a second.
  void Stream(const QByteArray& bytes) {
    stream->StreamEvent.Raise(bytes);
    const RealTimeHold onItsWay;
    pilot.Wait(0.5);
  }
  static QUrl Photo(int side) { return PartyGame::Inst()->Screen()->Side(side).photo; }

  ::Game::Center center;
  Rig::TestServer games{Data::PartyProtocol()}, streams{Data::PartyProtocol()};
  std::shared_ptr<Remoting::ISoulBinder> viewer;
  std::shared_ptr<Streamable> stream = std::make_shared<Streamable>();
  Channel party;
  QByteArray picture = Pictures::EncodePng(QImage(":/assets/pictures/players/ninja.jpg"));
  Remoting::Lifetime lifetime;
};

TEST_F(PartyStreamTest, TheChannelIsSetAgainForANewPartyAndANewService) {
  OpenHost(CLIENT_MODE::REMOTING);
  Offer();
  pilot.Wait(1);
  EXPECT_TRUE(stream->channels.empty());
  BeginParty();
  AwaitChannels(1);

  const Channel first = party;
  SceneChanger::ToMain();  // each online game has a host of its own
  Await(SceneChanger::IsIdle);
  // OpenHost awaits a viewer that isn't null, so the old connection would satisfy it at once.
  viewer.reset();
  GlobalData::Get().IsQuickStart = true;
  OpenHost(CLIENT_MODE::REMOTING);
  Offer();
  BeginParty();
  AwaitChannels(2);
  EXPECT_NE(party, first);

  // The party goes on, but a new object has an empty list: it must be given the channel once,
  // without another BeginParty.
  viewer->Unbind<Data::IStreamable>(stream);
  stream = std::make_shared<Streamable>();
  Offer();
  AwaitChannels(1);
}

TEST_F(PartyStreamTest, APictureStandsInForThePhotoUntilTheTurnChanges) {
  OpenHost(CLIENT_MODE::REMOTING);
  BeginParty();
  Offer();
  AwaitChannels(1);
  const QUrl photos[] = {Photo(0), Photo(1)};
  Stream(picture);
  Await([&] { return Photo(0) != photos[0]; });
  const QUrl streamed = Photo(0);
  // Bytes that aren't a picture must leave the last good one in place.
  Stream("damaged");
  Play("dart T20");
  EXPECT_EQ(pilot.Find("throwerPhoto")->property("source").toUrl(), streamed);

  Play("dart OK ; until prompt 60 ; dart OK ; until nextPlayer 60");
  EXPECT_EQ(Photo(0), photos[0]);
  EXPECT_EQ(pilot.Find("throwerPhoto")->property("source").toUrl(), photos[1]);
  // It is now side 1's turn. An empty message isn't taken as damaged: it blanks the thrower's
  // photo.
  Stream({});
  Await([&] { return Photo(1).isEmpty(); });
}

TEST_F(PartyStreamTest, APartyOnThisPhoneKeepsItsPhotos) {
  OpenHost(CLIENT_MODE::STANDALONE);
  BeginParty();
  Offer();
  AwaitChannels(1);
  Stream(picture);
  EXPECT_FALSE(PartyStream::Inst()->Drawn());
}

TEST_F(PartyStreamTest, ACameraIsOpenFromStartToItsEnd) {
  auto camera = std::make_unique<WebCameraProvider>();
  camera->Start({.FrontFacing = true});
  EXPECT_FALSE(camera->Newest());
  WebCameraProvider::Simulate(QImage::fromData(picture));
  // Newest gives a function once there is a frame, and calling that gives the image.
  EXPECT_FALSE(camera->Newest()().isNull());
  camera.reset();
  EXPECT_EQ(WebCameraProvider::OpenCount(), 0);
}

}  // namespace
