/*
 * Runs the start screen against noted services and measures in seconds when it takes its steps.
 * Begin() puts the services and the location state in place before it loads the screen, because
 * the screen starts with the next frame. The services write their calls into one list, so its
 * order shows what came before what. SecondsUntil() then runs the app until a call turns up in
 * that list.
 */
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "engine/media/VideoPlayer.h"
#include "pilot/SimulatedBoard.h"
#include "shell/GlobalData.h"
#include "shell/SceneChanger.h"
#include "shell/ShellServices.h"
#include "support/AppTest.h"

namespace {
// Everything around the start screen. It notes what it is asked to do.
struct Surroundings : ShellSounds, ShellLightRing, ShellSignIn {
  void ApplySwitches(ShellPreferences::SoundSwitches switches) override {
    calls << (switches.isMuteMusicMain ? "mute" : "unmute");
  }
  void PlayMainBackgroundAudio(double after) override { calls << "music" + QString::number(after); }
  bool IsInUse() override { return hasRing; }
  void PlayStartAPPEffect() override { calls << "ring"; }
  void DoAutoConnectServer() override { calls << "connect"; }
  bool HasServer() override { return true; }
  void StartWithoutServer() override { calls << "offline"; }
  bool IsConnected() override { return isConnected; }
  void CheckContent() override { calls << "content"; }
  // The false lets start-up go on without an account; the tests then expect the switches to be
  // applied again and the music to play.
  bool DoAutoLogin() override {
    calls << "login";
    return false;
  }

  bool hasRing = false;
  bool isConnected = false;
  QStringList calls;
};
}  // namespace

class StartUpTest : public AppTest {
protected:
  // The start screen starts with the next frame.
  void Begin() {
    StartResidents();
    SimulatedBoard::Get().isLocationOn = location;
    Service<ShellSounds>::Provide(&owner, &around);
    Service<ShellLightRing>::Provide(&owner, &around);
    Service<ShellSignIn>::Provide(&owner, &around);
    screen = Scenes::Get().LoadNow(SceneNames::Start2);
  }

  // A call that is already in the list gives about 0, so this measures only steps still to come.
  double SecondsUntil(const QString& call) {
    const double from = Clock::Now();
    EXPECT_TRUE(pilot.WaitFor([&] { return around.calls.contains(call); })) << call;
    return Clock::Now() - from;
  }

  Surroundings around;
  QString location = "true";
  // Declared after around and therefore destroyed before it, so the services provided in its name
  // still exist when it goes.
  QObject owner;
  QQuickItem* screen = nullptr;
};

TEST_F(StartUpTest, ReachesHomeWithinSixSecondsWithoutANetwork) {
  pilot.Start(App::firstScene);
  const QStringList atHome = {"Shell/System", "Lobby/Home"};
  EXPECT_TRUE(pilot.WaitFor([&] { return Scenes::Get().Loaded() == atHome; }, 5.9));
  EXPECT_TRUE(Device::IsKeptAwake());

  const Ref<GlobalData> before = GlobalData::Inst();
  SceneChanger::InitialSystem();
  // InitialSystem() has replaced the global data at once: the Ref to the old object is empty
  // before another frame has run.
  EXPECT_FALSE(before);
  EXPECT_TRUE(pilot.WaitFor([&] { return Scenes::Get().Loaded() == atHome; }, 6));
}

TEST_F(StartUpTest, StoredSwitchesComeBeforeTheMusicAndTheSignInAfterTheConnection) {
  Preferences::SetString("MuteMusicMain", "true");
  Begin();
  SecondsUntil("connect");
  // Nine seconds stay below the ten after which start-up goes on offline, so the list must still
  // hold just three calls.
  pilot.Wait(9);
  EXPECT_EQ(around.calls, QStringList({"mute", "music0", "connect"}));

  around.isConnected = true;
  EXPECT_NEAR(SecondsUntil("login"), 2, 0.1);
  // mid(3) skips the calls checked above. The switches come before the music this time too, which
  // now gets 2 as its delay.
  EXPECT_EQ(around.calls.mid(3), QStringList({"content", "login", "mute", "music2"}));
}

TEST_F(StartUpTest, AMissingFilmHoldsNothingUp) {
  Begin();
  // The source is changed before the first frame, so the screen never plays its real film.
  Scenes::FindScript<VideoPlayer>(screen)->SetSource("NoSuchFilm");
  EXPECT_NEAR(SecondsUntil("connect"), 1, 0.2);
  TakeError("NoSuchFilm");
}

TEST_F(StartUpTest, TheLocationQuestionGoesAwayByItself) {
  location = "false";
  Begin();
  pilot.WaitUntil("messageBox");
  EXPECT_NEAR(SecondsUntil("connect"), 10, 0.4);
  EXPECT_FALSE(pilot.IsShown("messageBox"));
}

TEST_F(StartUpTest, GoesOnAsSoonAsLocationIsSwitchedOn) {
  location = "false";
  Begin();
  Play("until messageBox ; tap CONFIRM");
  EXPECT_TRUE(SimulatedBoard::Get().commands.contains("OpenGPSSetting"));
  // Only the state at the simulated board changes. The screen has to notice it and connect within
  // 0.55 s, not after the ten seconds of an unanswered question.
  SimulatedBoard::Get().isLocationOn = "true";
  EXPECT_LE(SecondsUntil("connect"), 0.55);
}

TEST_F(StartUpTest, WithTheLightRingOnlyItsEffectPlays) {
  around.hasRing = true;
  Begin();
  EXPECT_NEAR(SecondsUntil("connect"), 6, 0.1);
  // No music call may appear here: with the ring in use its effect takes the place of the music.
  EXPECT_EQ(around.calls, QStringList({"unmute", "ring", "connect"}));
  EXPECT_NEAR(SecondsUntil("offline"), 10, 0.1);
  EXPECT_TRUE(Device::IsKeptAwake());
}
