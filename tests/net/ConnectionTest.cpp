#include <QTcpServer>
#include <QTcpSocket>
#include <QThread>
#include "account/PrivateDataTool.h"
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerStatus.h"
#include "pilot/PilotServer.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

namespace {
class ConnectionTest : public AppTest {
protected:
  void Open() {
    Play("server on ; server account t@x.y secret name=Ann");
    StartApp();
    Play("until signIn ; wait 1.1");
  }
  void SignIn() {
    Open();
    Play("tap account ; type t@x.y ; tap password ; type secret ; tap signIn ; until home ; wait 1");
  }
};
}  // namespace

TEST_F(ConnectionTest, AProbeThatIsNeverAnsweredEndsAfterTenSecondsAndNoSecondOneBeginsBefore) {
  QTcpServer silent;
  ASSERT_TRUE(silent.listen(QHostAddress::LocalHost));
  int probes = 0;
  QObject::connect(&silent, &QTcpServer::newConnection, [&] { ++probes; });
  const QString url = QString("http://127.0.0.1:%1/").arg(silent.serverPort());
  Files::Write("servers.info", R"({"list": [{"alias": "test", "ip": "127.0.0.1", "url": ")" + url.toUtf8() + "\"}]}");
  StartResidents();
  ServerStatus& status = *ServerStatus::Inst();
  const RealTimeHold hold;
  const double start = Clock::Now();
  status.DoQueryServerStatus();
  pilot.Wait(1);
  status.DoQueryServerStatus();
  ASSERT_TRUE(pilot.WaitFor([&] { return !status.IsProbing(); }));
  EXPECT_NEAR(Clock::Now() - start, 10, 0.1);
  EXPECT_EQ(probes, 1);
  EXPECT_EQ(std::ranges::find(status.lsServers, QString("test"), &EntryStatus::alias)->iTestSpeed, 0);
}

TEST_F(ConnectionTest, AnEndlessStatusPageIsNotReadOn) {
  std::atomic<quint16> port = 0;
  std::atomic<qint64> taken = 0;
  const std::unique_ptr<QThread> endless(QThread::create([&] {
    QTcpServer server;
    server.listen(QHostAddress::LocalHost);
    port = server.serverPort();
    if (!server.waitForNewConnection(30'000)) return;
    QTcpSocket& socket = *server.nextPendingConnection();
    socket.write("HTTP/1.1 200 OK\r\n\r\n");
    for (const QByteArray piece(1 << 16, 'x'); socket.write(piece) > 0 && socket.waitForBytesWritten(1000);)
      taken += piece.size();
  }));
  endless->start();
  while (!port) QThread::msleep(1);
  Files::Write(
      "servers.info",
      QString(R"({"list": [{"alias": "test", "ip": "127.0.0.1", "url": "http://127.0.0.1:%1/"}]})").arg(port.load()).toUtf8());
  StartResidents();
  const RealTimeHold hold;
  ServerStatus::Inst()->DoQueryServerStatus();
  for (int frame = 0; frame < 5; ++frame) {
    pilot.Frame();
    QThread::msleep(200);  // a phone that is busy with its game
  }
  EXPECT_TRUE(pilot.WaitFor([] { return !ServerStatus::Inst()->IsProbing(); }));
  EXPECT_TRUE(endless->wait(10'000));
  EXPECT_GT(taken, 1 << 20);
  EXPECT_LT(taken, 32 << 20);
}

TEST_F(ConnectionTest, WithoutANetworkTheSearchForTheServerRests) {
  SignIn();
  Play("server drop ; wait 1.5 ; network off ; wait 5");
  EXPECT_FALSE(QvNetworkController::IsConnected());
  Play("network on");
  EXPECT_TRUE(pilot.WaitFor([] { return QvNetworkController::IsSignedIn(); }));
}

TEST_F(ConnectionTest, WhoAsksToReconnectIsToldOfMaintenanceAgain) {
  SignIn();
  Play("network off ; wait 1 ; tap serverName ; wait 0.5 ; tap playOffline ; network on");
  Play("server maintenance ali Back at noon ; server maintenance azure Back at noon");
  for (int time = 0; time < 2; ++time) Play("wait 15 ; tap serverName ; wait 0.5 ; tap reconnect ; until maintenance 5");
  Play("expect-shown disconnected no");

  PilotServer::Get().statusNotices = {};
  Play("wait 15 ; tap serverName ; wait 0.5 ; tap reconnect ; wait 3");
  EXPECT_TRUE(QvNetworkController::IsSignedIn());
}

TEST_F(ConnectionTest, WhoHasStartedWhileAllServersWereClosedFindsThemBack) {
  Play("server on ; server maintenance ali Back at noon ; server maintenance azure Back at noon");
  StartApp();
  Play("until home ; expect-state standalone true");
  PilotServer::Get().statusNotices = {};
  Play("wait 15 ; tap serverName ; wait 0.5 ; tap reconnect ; until signIn ; wait 3");
  EXPECT_TRUE(QvNetworkController::IsConnected());
}

TEST_F(ConnectionTest, WhoIsOnHisWayToAGameHasHisLinkAgainOnceTheServersAreBack) {
  SignIn();
  Play("board Tern ; tap play ; until chooseGame ; server maintenance ali Back at noon");
  Play("server maintenance azure Back at noon ; server drop ; wait 15");
  EXPECT_FALSE(QvNetworkController::IsConnected());
  PilotServer::Get().statusNotices = {};
  Play("wait 15");
  EXPECT_TRUE(QvNetworkController::IsSignedIn());
}

TEST_F(ConnectionTest, OfflinePlayIsChosenWithTheGameAndOutlastsAQuickStart) {
  SignIn();
  Play("board Tern ; tap play ; until chooseGame ; wait 0.5 ; fits all ; tap standalone ; wait 0.5 ; tap SUBMIT");
  Play("expect-state standalone true ; tap quickStart ; until turnNotice ; server drop ; wait 30");
  EXPECT_FALSE(QvNetworkController::IsConnected());
}

TEST_F(ConnectionTest, WhoPlaysOfflineWithTheLinkUpIsBackAtOnce) {
  SignIn();
  Play("board Tern ; tap play ; until chooseGame ; wait 0.5 ; tap standalone ; wait 0.5 ; tap SUBMIT ; key escape ; until home");
  Play("wait 0.5 ; expect-state standalone true ; tap online ; wait 0.5 ; tap reconnect ; wait 1 ; expect-shown disconnected no");
  Play("expect-state standalone false");
  EXPECT_TRUE(QvNetworkController::IsSignedIn());
}

TEST_F(ConnectionTest, AfterAQuickStartTheSwitchStillLeadsOffline) {
  SignIn();
  Play("board Tern ; tap play ; until chooseGame ; wait 0.5 ; tap quickStart ; until turnNotice");
  Play("key escape ; wait 0.5 ; tap EXITGAME ; wait 0.5 ; tap SUBMIT ; until chooseGame ; wait 0.5");
  Play("tap standalone ; wait 0.5 ; tap SUBMIT");
  EXPECT_TRUE(QvNetworkController::IsStandalone());
}

TEST_F(ConnectionTest, ASignInElsewhereTakesNoPartyGameAway) {
  SignIn();
  Play("game ZEROONE_501 path=party ; dart T20 ; server push logout {} ; until messageBox ; wait 0.5 ; tap CONFIRM ; wait 5");
  Play("dart T20 ; expect-state players.0.score 381 ; tap menu ; tap EXITGAME ; tap SUBMIT ; until signIn");
}

TEST_F(ConnectionTest, ASignInElsewhereEndsAnOnlineGame) {
  SignIn();
  Play("game ZEROONE_501 online=Bob ; dart T20 ; server push logout {} ; until ranking ; expect messageBox/title Logout");
  Play("wait 0.5 ; tap CONFIRM ; wait 3 ; tap leave ; until signIn");
}

TEST_F(ConnectionTest, WhoIsAskedWhetherToCloseTheAppCanStillDoSoAfterASignInElsewhere) {
  SignIn();
  Play("key escape ; wait 0.5 ; server push logout {} ; until login ; wait 0.5 ; tap SUBMIT");
  EXPECT_TRUE(App::Get().IsQuitAsked());
}

TEST_F(ConnectionTest, NoNewVersionIsOfferedInAGame) {
  SignIn();
  PilotServer::Get().versions = {{"Android", "99.0"}};
  Play("game ZEROONE_301 ; dart T20 ; server drop");
  EXPECT_TRUE(pilot.WaitFor([] { return !QvNetworkController::IsConnected(); }));
  EXPECT_TRUE(pilot.WaitFor([] { return QvNetworkController::IsSignedIn(); }));
  Play("expect-shown messageBox no");
}

TEST_F(ConnectionTest, TheDevelopersListStopsEveryReconnect) {
  SignIn();
  ServerStatus::Inst()->DoShowServerSelector(true);
  Play("server drop ; wait 30");
  EXPECT_FALSE(QvNetworkController::IsConnected());
  ServerStatus::Inst()->DoShowServerSelector(false);
  EXPECT_TRUE(pilot.WaitFor([] { return QvNetworkController::IsSignedIn(); }));
}

TEST_F(ConnectionTest, TheDevelopersSignInScramblesThePasswordToo) {
  Open();
  QvNetworkController::Inst()->Login("t@x.y", "secret");
  const QString request = Play("until home ; expect-state user.name Ann ; server got login");
  EXPECT_TRUE(request.contains(PrivateDataTool::Encode("secret")));
  EXPECT_FALSE(request.contains("secret"));
}

TEST_F(ConnectionTest, OnlyAnAndroidPhoneReportsHowItFoundItsBoard) {
  SignIn();
  EXPECT_EQ(Play("board Tern ; wait 5 ; board off ; wait 1 ; server got androidBleScanMode"), "");
  Device::Get().simulated->platform = DevicePlatform::Android;
  const QString reports = Play("restart ; until home ; board Tern ; wait 10 ; server got androidBleScanMode");
  EXPECT_TRUE(reports.contains(R"("dartDeviceBleName":"Tern")")) << qPrintable(reports);
  EXPECT_TRUE(reports.contains(R"("scanMode_success":"scan_mode_a")"));
}

TEST_F(ConnectionTest, ARefusedSignInIsRepeatedUntilItSucceedsAndDisturbsNobody) {
  SignIn();
  const auto sitThrough = [this](const char* screen) {
    SCOPED_TRACE(screen);
    Play("server got");
    for (const char* answer : {"500", "never", "500", "500", "500", "500"}) Play(QString("server answer login ") + answer);
    Play("server drop");
    const double start = Clock::Now();
    EXPECT_TRUE(pilot.WaitFor([] { return !QvNetworkController::IsConnected(); }));
    EXPECT_TRUE(pilot.WaitFor([] { return QvNetworkController::IsSignedIn(); }, 300));
    EXPECT_NEAR(Clock::Now() - start, 5 + 10 + 20 + 40 + 60 + 60, 20);
    EXPECT_EQ(Play("server got login").count("login_C2S"), 7);
    Play(QString("expect-shown messageBox no ; expect-shown %1 yes").arg(screen));
  };
  sitThrough("home");
  Play("game ZEROONE_501 points=61 ; dart S1");
  sitThrough("menu");
  Play("dart T20 ; until ranking 30 ; wait 1");
  sitThrough("ranking");
}

TEST_F(ConnectionTest, TheLoginScreenLeadsHomeByItselfOnlyWhileNobodyTypes) {
  SignIn();
  Play("server answer login 2 ; restart ; until messageBox ; wait 0.5 ; tap CONFIRM ; until signIn ; wait 1 ; server drop");
  Play("until home 15 ; expect-state user.name Ann ; wait 1");

  Play("server answer login 2 ; restart ; until messageBox ; wait 0.5 ; tap CONFIRM ; until signIn ; wait 1");
  Play("server answer login late ; server drop ; wait 4 ; tap password ; type x ; server release ; wait 1");
  Play("expect-shown login yes ; expect-state user.name Ann ; server drop ; wait 5 ; expect-shown login yes ; key escape");
  Play("until home ; wait 1");
  EXPECT_TRUE(QvNetworkController::IsSignedIn());
}

TEST_F(ConnectionTest, HomeSignsNobodyInWhoseVersionIsTooOld) {
  SignIn();
  PilotServer::Get().versions = {{"Min_Android", "99"}};
  Play("server drop ; until messageBox ; wait 0.5 ; tap CONFIRM ; wait 0.5 ; tap settings ; until appTab ; wait 0.5 ; key escape");
  Play("until home ; wait 2");
  EXPECT_TRUE(QvNetworkController::IsConnected());
  EXPECT_FALSE(QvNetworkController::IsSignedIn());
}

TEST_F(ConnectionTest, ASignInGoesOverTheNextLineOnceAndThenTellsOfTheTrouble) {
  Open();
  Play("tap account ; type t@x.y ; tap password ; type secret ; server got");
  for (int line = 0; line < 2; ++line) Play("server answer login never");
  Play(
      "tap signIn ; wait 1 ; server drop ; until signingIn ; wait 0.5 ; server drop ; until messageBox ; wait 0.5 ; tap CONFIRM");
  EXPECT_EQ(Play("server got login").count("login_C2S"), 2);
  Play("expect account t@x.y ; server answer login never ; tap signIn ; wait 1 ; network off ; until messageBox");
  Play("expect messageBox/title \"No connection\"");
}

TEST_F(ConnectionTest, HomeLeadsToNewTermsAndToAPasswordThatNoLongerFits) {
  SignIn();
  Play("server answer login 100 ; server drop ; wait 5 ; expect serverName \"Tap to accept the new terms\" ; fits all");
  Play("tap serverName ; until consent ; wait 0.5 ; tap acceptTerms ; tap acceptPrivacy ; tap agree ; until home ; wait 0.5");
  Play(
      "server answer login 2 ; server drop ; wait 5 ; expect serverName \"Tap to sign in "
      "again\"");
  Play("fits all ; tap online ; until login ; wait 0.5 ; expect-shown consent no ; key escape ; until home ; wait 0.5");
  Play("tap serverName ; until signIn ; wait 0.5 ; expect account t@x.y ; tap signIn ; until home ; wait 0.5");
  EXPECT_TRUE(QvNetworkController::IsSignedIn());
  Play("expect-shown messageBox no");
}

TEST_F(ConnectionTest, WhoIsNeededForASignInIsNotKeptInAnOnlineGame) {
  SignIn();
  Play("game ZEROONE_501 online=Bob ; dart T20 ; server answer login 100 ; server drop ; until messageBox");
  Play("expect messageBox/title \"Online game interrupted\" ; fits all ; tap CONFIRM ; until ranking ; wait 3 ; tap leave");
  Play("until onlinePick ; wait 0.5 ; tap back ; until home ; expect serverName \"Tap to accept the new terms\"");
}

TEST_F(ConnectionTest, AServerInTroubleSpeaksOnceUntilItIsWellAgain) {
  SignIn();
  for (int trouble = 0; trouble < 2; ++trouble) {
    for (int time = 0; time < 4; ++time) Play("server answer keepAlive 500");
    Play("server answer playerInfo 500 ; until messageBox 11 ; wait 0.5 ; tap CONFIRM ; tap settings ; until appTab ; wait 0.5");
    Play("key escape ; until home ; wait 50");
    EXPECT_EQ(MessageBox::OnScreen() ? MessageBox::OnScreen()->title + MessageBox::OnScreen()->message : "", "");
  }
}

TEST_F(ConnectionTest, WhoHasBegunAGameStaysInItWhenHisSignOutIsDone) {
  SignIn();
  Play("peer Bob ; peer partner ; wait 1 ; server answer removePartner never");
  Play("tap settings ; until appTab ; wait 0.5 ; tap appTab ; tap signOut ; wait 0.5 ; tap SUBMIT ; wait 0.5");
  Play("game ZEROONE_501 ; dart T20 ; wait 10 ; dart T20 ; expect-state players.0.score 381");
  Play("tap menu ; tap EXITGAME ; tap SUBMIT ; until chooseGame ; wait 1 ; key escape ; until login");
}

TEST_F(ConnectionTest, OnlyPhotosThatWereAskedForAreKept) {
  SignIn();
  const auto kept = [] { return Files::List("preferences").filter("userPhoto").size(); };
  const auto before = kept();
  Play(R"(server push getUserPhoto {"uid": 999, "photoId": 5, "type": 0, "slotId": 0, "photoVersion": 0, "photo": "FFD8"})");
  Play("wait 1");
  EXPECT_EQ(kept(), before);
}
