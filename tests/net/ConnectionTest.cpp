#include <QTcpServer>
#include "account/PrivateDataTool.h"
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerStatus.h"
#include "pilot/PilotServer.h"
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

TEST_F(ConnectionTest, WithoutANetworkTheSearchForTheServerRests) {
  SignIn();
  Play("server drop ; wait 1.5 ; network off ; wait 5");
  EXPECT_FALSE(QvNetworkController::IsConnected());
  Play("network on");
  EXPECT_TRUE(pilot.WaitFor([] { return QvNetworkController::IsSignedIn(); }));
}

TEST_F(ConnectionTest, OfflinePlayIsChosenWithTheGameAndOutlastsAQuickStart) {
  SignIn();
  Play("board Tern ; tap play ; until chooseGame ; wait 0.5 ; fits all ; tap standalone ; wait 0.5 ; tap SUBMIT");
  Play("expect-state standalone true ; tap quickStart ; until turnNotice ; server drop ; wait 30");
  EXPECT_FALSE(QvNetworkController::IsConnected());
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
