/*
 * Checks how the app notices the network and the game server, how a player leaves standalone mode,
 * and how pings are sent and timed out. Most tests run on the app's simulated time through pilot
 * and Play; the echo test holds real time, since its answer comes from the operating system. What
 * a test simulates or provides is set before StartResidents.
 */
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Pinger.h"
#include "engine/Scenes.h"
#include "engine/Service.h"
#include "game/framework/GameMGR.h"
#include "net/NetworkState.h"
#include "net/PingMGR.h"
#include "net/StandanloneModeController.h"
#include "players/UserMGR.h"
#include "shell/SceneChanger.h"
#include "support/AppTest.h"

using StandaloneTest = AppTest;

TEST_F(StandaloneTest, OnlyTheExactWordsMeanOnline) {
  Device::Get().simulated->reachability = Reachability::ViaLocalNetwork;
  StartResidents();
  Load("Checks/NetworkSigns");
  Play("expect-shown withInternet yes ; expect-shown withServer no");
  // Near misses in case or spacing count as offline. Comparing with a QString compares the text,
  // where two char pointers would compare addresses.
  for (const char* state : {"Off Line", "On Line", "", "on line"}) {
    NetworkState::onNetState(state);
    EXPECT_EQ(pilot.IsShown("withInternet"), state == QString("On Line")) << state;
  }
  NetworkState::Inst()->isGameServerConnected = true;
  EXPECT_TRUE(pilot.IsShown("withServer"));
}

TEST_F(StandaloneTest, TheSwitchAsksAndSignsTheLocalGuestOut) {
  StartResidents();
  Load("Checks/NetworkSigns");
  // Nobody has signed in yet, so the click must not bring up the question.
  Scenes::FindScript<StandanloneModeController>()->ClickStandaloneMode();
  Play("expect-shown messageBox no");

  SceneChanger::ToLogin();
  Play("until home ; wait 0.1");
  // Going to the login changed the scene, so the controller is looked up anew in the freshly
  // loaded one.
  auto& toggle = *Scenes::FindScript<StandanloneModeController>(Load("Checks/NetworkSigns"));
  toggle.ClickStandaloneMode();
  Play("until messageBox ; tap CANCEL");
  // CANCEL leaves both the switch and the game mode as they were.
  EXPECT_TRUE(toggle.showsStandalone && GameMGR::Inst()->isStandalone());

  toggle.ClickStandaloneMode();
  Play("until messageBox ; tap SUBMIT");
  EXPECT_FALSE(GameMGR::Inst()->isStandalone());
  EXPECT_TRUE(pilot.WaitFor([] { return UserMGR::Inst()->isLogout; }, 1));
}

TEST_F(StandaloneTest, ThisMachineAnswersAnEchoRequest) {
  const RealTimeHold hold;
  Pinger pinger;
  int answers = 0;
  // A bad address is refused by the return value, so the empty callback is not needed.
  EXPECT_FALSE(pinger.Ping("no address", {}));
  if (!pinger.Ping("127.0.0.1", [&](int) { ++answers; })) GTEST_SKIP() << "this user may send no echo request";
  EXPECT_TRUE(pilot.WaitFor([&] { return answers == 1; }));
}

TEST_F(StandaloneTest, APingIsGivenUpAndALateAnswerIgnored) {
  struct : Pinger {
    // Keeps the callback for the test to call later; the result is true if there is one.
    bool Ping(const QString&, std::function<void(int)> answered) override { return bool(answer = answered); }
    std::function<void(int)> answer;
  } phone;
  QObject owner;
  // Has to come before StartResidents, so that PingMGR sends its pings through phone.
  Service<Pinger>::Provide(&owner, &phone);
  StartResidents();
  const PingMGR& ping = *PingMGR::Inst();
  using enum PingMGR::PingState;

  // At 62 seconds the ping is still open, and by 62.5 it has been given up. The answer that comes
  // after that must not change the state.
  pilot.Wait(62);
  EXPECT_EQ(ping.m_PingResServerState, PingIng);
  pilot.Wait(0.5);
  phone.answer(2500);
  EXPECT_EQ(ping.m_PingResServerState, CanNotConnectServer);
  // By 120.5 seconds a new ping has put its own callback into phone, and this one is answered in
  // time. The five seconds after it show that an answered ping is not given up later.
  pilot.Wait(58);
  phone.answer(40);
  pilot.Wait(5);
  EXPECT_EQ(ping.m_PingResServerState, PingOK);
  EXPECT_EQ(ping.pingTime, 40);
}
