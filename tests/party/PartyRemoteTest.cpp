/*
 * Runs the party clients, a login user and a stream user against a socket server in the same
 * process, and checks how they connect, are cut off, come back and give up. The fixture writes the
 * server's port into deployment.json, then keeps engine, server, user frame and stage machine
 * going from one repeating call, so that waiting in a test drives both ends. Tests swap the serve
 * function to play a different service, and count connections to see who came back.
 */
#include "engine/Files.h"
#include "party/engine/Center.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/BotLobby.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyProtocol.h"
#include "party/protocol/PartySlots.h"
#include "party/views/PartyInput.h"
#include "remoting/console/CommandHandler.h"
#include "remoting/rig/TestServer.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

namespace {

using namespace Remoting;

// The party engine behind a socket, which deployment.json points the app at.
class PartyRemoteTest : public AppTest {
protected:
  PartyRemoteTest() {
    // The server has its port by now, since members are built before this body runs. The
    // deployment is written before the residents start.
    Files::Write("deployment.json", QString(R"({"GameIPAddress": "127.0.0.1", "GamePort": %1})").arg(server.Port()).toUtf8());
    StartResidents();
    // Calls whatever serve holds at that moment, so a test may replace it after the fixture is
    // built.
    server.ConnectedEvent.Add([this](const std::shared_ptr<ISoulBinder>& binder) {
      ++connections;
      serve(binder);
    });
    PartySlots::Inst()->CallEvery("Serve", 0.01, [this] {
      center.Update();
      server.Update();
      if (frame) frame->Update();
      machine.Update();
    });
    GlobalData::Get().ChoosePartyGame(GAME_TYPE::ZEROONE_501, PLAYER_TYPE::TWO);
    GlobalData::Get().GlobalClientMode = CLIENT_MODE::REMOTING;
  }
  ~PartyRemoteTest() override {
    // The repeating call captures this fixture, so it is cancelled before the members go. Then the
    // stage still on the machine is ended while what it uses exists.
    PartySlots::Inst()->CancelCall("Serve");
    machine.Termination();
  }

  void Await(const std::function<bool()>& test) {
    if (!pilot.WaitFor(test, 120)) Pilot::Fail("what was awaited didn't come");
  }
  static bool AreInLobby() { return !Client::Find(0)->PlayerId().isNull() && !Client::Find(1)->PlayerId().isNull(); }

  // Replaces the frame, subscribes to what the service offers and returns once connect has come;
  // online may still be null then. Use the reference only as long as the frame lives.
  LoginUser& SpawnLoginUser() {
    frame.emplace("remoting", UserFactories::RemoteUserFactory<LoginUser>());
    const auto user = frame->Users().Spawn<LoginUser>("seat");
    frame->Users().Select("seat");
    user->Remote.ConnectProvider.OnSupply(lifetime, [this](const auto& offered) { connect = offered; });
    user->Remote.OnlineProvider.OnSupply(lifetime, [this](const auto& offered) { online = offered; });
    Await([&] { return connect != nullptr; });
    return *user;
  }
  // Pushes one stage and returns the result it reports. The 0.2 seconds after the first result
  // leave time for a second one, which the size check would catch. The stage is ended before
  // results, which its handler refers to, goes out of scope.
  bool RunConnectStage(LoginUser& user, int port) {
    QList<bool> results;
    const auto stage = std::make_shared<ConnectStage>(user, connect, "127.0.0.1", port);
    stage->DoneEvent.Add([&](bool isReady) { results << isReady; });
    machine.Push(stage);
    Await([&] { return !results.isEmpty(); });
    pilot.Wait(0.2);
    machine.Termination();
    EXPECT_EQ(results.size(), 1);
    return results.first();
  }

  ::Game::Center center;
  Rig::TestServer server{Data::PartyProtocol()};
  std::function<void(const std::shared_ptr<ISoulBinder>&)> serve = [this](const auto& binder) { center.AssignBinder(binder); };
  int connections = 0;
  std::optional<UserFrame> frame;
  std::shared_ptr<IConnect> connect;
  std::shared_ptr<IOnline> online;
  StageMachine machine;
  Lifetime lifetime;
};

TEST_F(PartyRemoteTest, AClientThatIsCutOffComesBackAndPlays) {
  Load(SceneNames::GameHost);
  Await(AreInLobby);
  const QUuid before = Client::Find(0)->PlayerId();
  Client::Find(0)->User->Agent->Disconnect();
  Await([&] { return Client::Find(0)->PlayerId() != before; });
  // Two connections at the start and one for the return.
  EXPECT_EQ(connections, 3);
  EXPECT_EQ(Client::Find(0)->Verification.Message.value(), "Successfully verified.");

  // He is the second in the lobby now, and so throws second, but keeps his slot.
  GlobalData::Get().IsQuickStart = true;
  Load(SceneNames::offline_connect);
  Await([] { return SceneChanger::IsIdle() && PartyInput::Inst() && PartyInput::Inst()->canThrow; });
  Play("wait 0.1 ; dart T20");
  // The other client throws first now, so the dart counts in slot 1: 501 - 60 = 441.
  Await([] { return AwardHandler::Inst()->Slots()[1].Score == 441; });
  EXPECT_EQ(AwardHandler::GetPlayers()[0], Client::Find(0)->PlayerId());
  Play("expect-state players.0.name \"Player 1\" ; expect-state players.1.name \"Player 2\"");
}

TEST_F(PartyRemoteTest, VerificationCodeAndLongestFrameAreTheDeployments) {
  // PartyProtocol reads the deployment when it is called, so overwriting the fixture's file is
  // enough. The code may mix upper and lower case, and 2 megabytes become 2 << 20 = 2097152 bytes.
  Files::Write("deployment.json", R"({"VerificationCode": "000102030405060708090a0b0c0d0eFF", "serviceFrameMegabytes": 2})");
  EXPECT_EQ(Data::PartyProtocol()->verificationCode.toHex(), "000102030405060708090a0b0c0d0eff");
  EXPECT_EQ(Data::PartyProtocol()->maxBodyBytes, 2 << 20);
}

TEST_F(PartyRemoteTest, AServiceThatKeepsHangingUpIsNotStormed) {
  // Connections are closed 0.1 seconds after they are made. Coming back at once would mean some
  // 200 per client in the 20 seconds below; the bounds allow 4 to 10.
  serve = [this](const auto&) { PartySlots::Inst()->CallLater("HangUp", 0.1, [this] { server.CloseAll(); }); };
  Load(SceneNames::GameHost);
  pilot.Wait(20);
  EXPECT_GE(connections, 2 * 4);  // of both clients
  EXPECT_LE(connections, 2 * 10);
  EXPECT_FALSE(Client::Instance()->Verification.Password.isNull());  // the service would be sent "none"
}

TEST_F(PartyRemoteTest, AFailedConnectIsTriedAgain) {
  GlobalData::Get().GamePort = -1;
  SceneChanger::ToPlayerPlay();
  Await([] { return Client::Instance() && Client::Instance()->Connection.Message.value() == "Connection failed."; });
  EXPECT_EQ(Client::Instance()->Ping(), 0);
  Play("until \"No connection yet\" ; fits all ; tap cancel ; until partyPlayers ; tap next ; until partyConnect ; wait 1");
  // The port is put right while the connect screen is open, and no tap follows, so the client has
  // to try again by itself.
  GlobalData::Get().GamePort = server.Port();
  Play("until partyOrder 120");
}

TEST_F(PartyRemoteTest, AnInvitationBeforeTheOthersSettingIsRepeated) {
  Load(SceneNames::GameHost);
  Await(AreInLobby);
  BotLobbyInvitee invitee(0);
  pilot.Wait(1);
  const BotLobbyAgree late(1);
  pilot.Wait(1);
  // The arrival of the second bot alone brings no Priority; it takes the repeated InviteAll.
  EXPECT_FALSE(invitee.Priority);
  invitee.InviteAll();
  Await([&] { return invitee.Priority != nullptr; });
}

TEST_F(PartyRemoteTest, TheStagesOfTheLoginService) {
  LoginUser& user = SpawnLoginUser();
  EXPECT_FALSE(RunConnectStage(user, -1));
  EXPECT_TRUE(RunConnectStage(user, server.Port()));
  Await([&] { return online != nullptr; });
  EXPECT_TRUE(RunConnectStage(user, server.Port()));  // it is ready already
  // The run with port -1 never reached the server, and the third run used the connection of the
  // second.
  EXPECT_EQ(connections, 1);

  bool isOffline = false;
  const auto stage = std::make_shared<DisconnectStage>(user, online);
  stage->DoneEvent.Add([&] { isOffline = true; });
  machine.Push(stage);
  Await([&] { return isOffline; });
  EXPECT_TRUE(MessageBox::OnScreen());
  machine.Termination();
  EXPECT_FALSE(MessageBox::OnScreen());

  serve = [](const auto&) {};  // never asks for a sign-in
  const double begin = Clock::Now();
  EXPECT_FALSE(RunConnectStage(user, server.Port()));
  // The stage gives up after 10 seconds. The 0.2 that RunConnectStage waits are in the measured
  // time too and fit in the margin of 0.5.
  EXPECT_NEAR(Clock::Now() - begin, 10, 0.5);
}

struct Editor : Data::IResourceEditor {
  Value<Data::Profile> QueryProfile() override { return Data::Profile{.Mail = "ann@x.y"}; }
  void SetBackground(const QString&) override {}
  void SetPhoto(const QByteArray&) override {}
  void SetRecordsSorting(GAME_RECORD_TYPE) override {}
};

struct Games : Data::IProfileHandler {
  void QueryAllGameRecords() override { QueryGameRecordsEvent.Raise(QList<Data::GameRecord>(2)); }
  Value<bool> UploadRecord(const Data::GameRecord&) override { return false; }
  Value<QList<Data::GameRankingScores>> QueryGameRanking(GAME_TYPE) override { return {}; }
};

TEST_F(PartyRemoteTest, TheConsoleSpeaksForALoginUser) {
  serve = [](const std::shared_ptr<ISoulBinder>& binder) {
    binder->Bind<Data::IResourceEditor>(std::make_shared<Editor>());
    binder->Bind<Data::IProfileHandler>(std::make_shared<Games>());
  };
  SpawnLoginUser();
  for (const auto& [line, answer] : {std::pair{QString("Connect 127.0.0.1 %1").arg(server.Port()), "connect result True"},
                                     {"QueryProfile", "Account Mail:ann@x.y"},
                                     {"QueryAllGameRecords", "This account has [2] game records."},
                                     {"Disconnect", "remove command QueryProfile "}}) {
    // A command exists only while its interface is supplied, so its first word is awaited before
    // the line is sent: QueryProfile comes with the connection. The answer must equal a whole
    // console line, trailing space included.
    Await([&] { return CommandHandler::Inst()->Find(line.section(' ', 0, 0)); });
    Console::Inst()->Send(line);
    Await([&] { return Console::Inst()->Lines().All().contains(answer); });
  }
}

TEST_F(PartyRemoteTest, AStreamUserIsReachedByItsAgent) {
  frame.emplace("remoting", UserFactories::RemoteUserFactory<StreamUser>());
  const auto user = frame->Users().Spawn<StreamUser>("stream");
  frame->Users().Select("stream");
  pilot.Wait(0.1);
  user->Agent->Connect("127.0.0.1", server.Port());
  Await([&] { return user->Agent->Connected() && connections == 1; });
  // Nothing calls Disconnect: dropping the frame with its user must close the connection.
  frame.reset();
  Await([&] { return server.ClientCount() == 0; });
}

}  // namespace
