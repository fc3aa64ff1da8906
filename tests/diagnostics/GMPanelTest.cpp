/*
 * Works the GM panel as a tester would: unlocks it, throws darts with its buttons, sets the key
 * filter, exchanges packets with the simulated board and pages through its logs. Scripts given to
 * Play run their steps in order, and what they leave behind in shared objects such as
 * GMToolController, Window and Device is then checked directly. btn_ShowHide both opens and closes
 * the panel, so the meaning of each tap on it depends on the taps before.
 */
#include "board/input/GMToolController.h"
#include "diagnostics/TesterTest.h"
#include "diagnostics/gm/GMPanel.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/LocationService.h"
#include "engine/Service.h"
#include "engine/Window.h"
#include "players/StoreCatalogue.h"

namespace {

using testing::HasSubstr;
using testing::Not;

class GMTool : public TesterTest {
protected:
  // Unlocking leaves the panel open over the screen. The first tap on btn_ShowHide hides it while
  // the game starts, the second brings it back for the test.
  void OpenInGame() {
    Unlock();
    Play("tap btn_ShowHide ; game ZEROONE_501 ; wait 1 ; tap btn_ShowHide");
  }
  // Takes button names separated by single spaces. The second after each tap keeps two presses too
  // far apart for the key filter to drop the later one.
  void Press(const QString& names) {
    for (const QString& name : names.split(' ')) Play("tap " + name + " ; wait 1");
  }
};

TEST_F(GMTool, FiveTapsUnlockItOnlyWithinThreeSeconds) {
  // The fifth tap comes 4 x 0.8 = 3.2 seconds after the first, too late. It does not open a new
  // series either: counted as a first tap, it would let the next four unlock the tool within 2.3
  // seconds.
  Tap("version", 5, 0.8);
  Tap("version", 4, 0.5);
  Play("expect-state gmTool false ; key 0 ; expect-shown DebugShow no ; expect-shown btn_ShowHide no");
  Play("tap version ; expect-state gmTool true ; expect-shown gmPanel yes");
  EXPECT_THAT(Text("version"), HasSubstr("Developer On"));
  Play("restart ; until home ; expect-state gmTool false ; expect-shown btn_ShowHide no");
}

TEST_F(GMTool, AfterEveryFifthHideItsButtonIsUnseenButWorks) {
  Unlock();
  // The panel starts open, so the odd taps hide it and the ninth is the fifth hide. Tap ten opens
  // the panel through the unseen button, and tap eleven hides it with the label back.
  Tap("btn_ShowHide", 9);
  EXPECT_EQ(Text("btn_ShowHide"), "");
  Tap("btn_ShowHide", 2);
  Play("expect btn_ShowHide GM ; expect-shown gmPanel no");
}

TEST_F(GMTool, ManualHitsPlayAGameThroughTheKeyFilter) {
  OpenInGame();
  // A triple 20 takes 60 from 501 and leaves 441. Taking it back and hitting the inner bull gives
  // 501 - 50 = 451.
  Press("Do_Hit_X3 btn_hit_20");
  Play("expect-state players.0.score 441 ; expect-shown btn_hit_25 no");
  Press("btn_hit_back Do_Hit_in btn_hit_25");
  Play("expect-state players.0.score 451 ; tap Toggle_Hit_Dock ; tap btn_hit_5 ; expect-shown messageBox yes ; wait 1.5");
  // With the bull taken back the score is 501 again. Of the three fast hits the filter lets just
  // the first through, worth 1, which leaves 500.
  Press("Toggle_Hit_Dock btn_hit_back Keys Fast3Hits");
  Play("expect-state players.0.score 500");

  Press("DoTest_KeyCode_Key1_Miss");
  // A time-out of -1 turns this filter off. From 501 all three fast hits now count, 6 points
  // together, and the score falls to 495.
  Enter("txt_timeout_key_key", "-1");
  Press("Do_TimeOut_Key_Key Hits btn_hit_back btn_hit_back");
  Play("expect-state players.0.score 501");
  Press("Keys Fast3Hits");
  Play("expect-state players.0.score 495");

  // Text that is no number is put back to the value in force, and the restart shows that this
  // value was stored.
  Enter("txt_timeout_key_key", "soon");
  Play("key return ; expect txt_timeout_key_key -1 ; restart");
  EXPECT_EQ(GMToolController::Inst()->Filter().timeout_ms_key_key, -1);
}

TEST_F(GMTool, EachTimeOutIsSetByItsButtonAndKept) {
  Unlock();
  Press("Keys");
  // Three different values reveal a button that sets the wrong time-out. The field's name is the
  // button's suffix in small letters: Key_Key gives txt_timeout_key_key.
  for (const auto& [name, value] : {std::pair("Key_Key", "111"), {"Miss_OK", "222"}, {"Key_Miss", "333"}}) {
    Enter("txt_timeout_" + QString(name).toLower(), value);
    Press("Do_TimeOut_" + QString(name));
  }
  Play("restart");
  const KeyTimeFilter& filter = GMToolController::Inst()->Filter();
  EXPECT_EQ(std::tuple(filter.timeout_ms_key_key, filter.timeout_ms_miss_ok, filter.timeout_ms_key_miss),
            std::tuple(111, 222, 333));
}

TEST_F(GMTool, SendsTheBoardItsSettingsAndShowsItsAnswers) {
  Play("board Kite");
  Unlock();
  Press("DoShowHide_BT_Setting TestSend_sensitivity");
  Enter("txt_reactionTime", "x");
  Press("TestSend_reactionTime");
  Enter("txt_reactionTime", " +1,025 ");
  Press("TestSend_reactionTime TestSend_getDartModel");
  // Each packet begins with a running number of four bytes, low byte first, then the count of
  // bytes that follow. The refused "x" uses up no number, so the next packet is 02. The input "
  // +1,025 " is read as 1025, hex 0401, and goes out as 01 04.
  EXPECT_EQ(Sent(), "01 00 00 00 03 02 0A 0C\n02 00 00 00 03 03 01 04\n03 00 00 00 02 05 05");
  Press("TestSendGameBox");
  EXPECT_THAT(Sent(), HasSubstr("51 39 05 16 00 4F 3F 06 51 39 05 20 00 4F 3F 06"));

  Press("TestRecv");
  EXPECT_EQ(Play("board sent").split('\n').size(), 13);
  Play("expect BatteryLevel 60 ; expect DartModel 1 ; expect-shown messageBox no");

  Device::Get().simulated->batteryStatus = BatteryStatus::Discharging;
  Enter("test_BatteryState", "10");
  Press("b_test_BatteryState");
  EXPECT_THAT(Text("messageBox/title"), HasSubstr("(10 %)"));
}

TEST_F(GMTool, TheBoardPageCountsTicksAndFindsThePhone) {
  Unlock();
  Press("DoShowHide_BT_Setting CountTest CountTest StartSendTimer");
  const int lines = TimesLogged("====== count : 2");
  EXPECT_GT(lines, 0);
  // The same button stops the timer, so the number of ticks must stay the same over a further
  // second.
  Press("StartSendTimer");
  const int ticks = TimesLogged("====== timer : ");
  pilot.Wait(1);
  EXPECT_EQ(TimesLogged("====== timer : "), ticks);

  // A location service with a fixed reading. Both 48.125 and 11.5 are exact in binary, so they are
  // shown without rounding.
  struct : LocationService {
    void Start() override { isOn = true; }
    void Stop() override { isOn = false; }
    State Status() const override { return State::Running; }
    Reading LastReading() const override { return {48.125, 11.5, 7}; }
    bool isOn = false;
  } somewhere;
  Service<LocationService>::Provide(GMToolController::Inst(), &somewhere);
  Play("tap updateGps ; expect ShowGPS \"N:48.125 E:11.5 Time:7\"");
  EXPECT_TRUE(somewhere.isOn);
  Press("StopGPS");
  EXPECT_FALSE(somewhere.isOn);
}

TEST_F(GMTool, FetchesTheContentAnewAndShowsTestItems) {
  Play("content sample ; content done ; content got");
  Unlock();
  Press("App DoReRunUpdateFiles");
  EXPECT_THAT(Play("content done ; content got").toStdString(), HasSubstr("StoreItemList.csv"));
  EXPECT_FALSE(StoreCatalogue::Inst()->isShowTestStoreItems());
  Press("ShowTestStoreItems");
  EXPECT_TRUE(StoreCatalogue::Inst()->isShowTestStoreItems());
}

TEST_F(GMTool, SwitchesTheEditionForGoodAlsoOutOfAGame) {
  OpenInGame();
  Play(
      "tap App ; expect-shown DoSetStandAlone no ; tap toggle_basketball ; until edition ; tap Hits ; expect-shown Do_Hit_X3 no");
  // The restart shows that the edition was stored. It also locks the tool again, hence the second
  // Unlock.
  Play("restart ; until edition ; wait 0.5");
  Unlock();
  Play("tap App ; tap toggle_tern ; wait 1 ; expect-shown scoreBoard yes");
}

TEST_F(GMTool, CountsFramesOnlyOnItsPageAndStartsUnlocked) {
  Unlock();
  EXPECT_FALSE(App::Get().WantsFrames());
  Press("App");
  Play("expect txt_lock_fps 60.0 ; expect txt_server_ip 0.0.0.0");
  EXPECT_EQ(Window::targetFrameRate, 0);
  Press("Toggle_lock_fps");
  EXPECT_EQ(Window::targetFrameRate, 30);
  Press("btn_ShowHide");
  // Hiding the panel must end the demand for frames, or an idle app would go on drawing.
  EXPECT_FALSE(App::Get().WantsFrames());
}

TEST_F(GMTool, ItsLogIsPagedLockedAndSaved) {
  OpenInGame();
  Press("btn_hit_7 DebugOpenClose");
  GMToolController::ShowLog("keepAlive");
  EXPECT_THAT(Text("Text_Debug_XX"), testing::AllOf(HasSubstr("OnHit() --> S7"), Not(HasSubstr("keepAlive"))));
  // A text as long as a whole page cannot share the first page with the hit, so a second one
  // begins. Pages are counted from 0: "1 / 1" is the second of two.
  GMToolController::ShowLog(QString(LogPages::pageSize, 'x'));
  Play(R"(expect txt_debug_log_page_info "0 / 1" ; tap DoDebugLogPage_Next ; expect txt_debug_log_page_info "1 / 1")");
  Play(R"(tap DoDebugLogPage_First ; expect txt_debug_log_page_info "0 / 1")");
  Play(R"(tap DoDebugLogPage_Last ; expect txt_debug_log_page_info "1 / 1")");

  // Locking freezes the view but not the log: "the end" is not shown, yet it is the last line of
  // the saved file. Saving then starts an empty log, "0 / 0".
  Press("DoLockLog");
  GMToolController::ShowLog("the end");
  EXPECT_THAT(Text("Text_Debug_XX"), Not(HasSubstr("the end")));
  Press("DoDebugLogSave");
  EXPECT_TRUE(Files::Read("Log/" + Files::List("Log").value(0)).value_or("").endsWith("the end\n"));
  Play(R"(expect txt_debug_log_page_info "0 / 0")");
}

TEST_F(GMTool, KeyZeroLaysTheNewestMessagesOverTheScreenAsPlainText) {
  Unlock();
  // While a text field has the focus, 0 is typed text and opens no overlay. With the panel hidden
  // the same key opens it.
  Play("tap Keys ; tap txt_timeout_key_key ; key 0 ; expect-shown DebugShow no ; tap btn_ShowHide ; key 0");
  // The overlay cuts the path down to the part from src/ on. Messages without a place and those
  // saying keepAlive are left out, and tags appear as typed.
  const QMessageLogger here("/home/ann/darts/src/board/Place.cpp", 7, "Throw()");
  here.warning("<b>Ann</b>");
  Play("key 9");
  here.info("keepAlive");
  QMessageLogger().info("from nowhere");
  Play("wait 0.1");
  EXPECT_THAT(Text("m_logs"), HasSubstr("【—Warning—】:  <b>Ann</b>\nThrow()\t\nsrc/board/Place.cpp:7"));
  EXPECT_THAT(Text("m_logs"), Not(testing::AnyOf(HasSubstr("keepAlive"), HasSubstr("nowhere"))));

  // One message of 8192 characters is enough to push the older warning out of the overlay.
  here.info("%s", QByteArray(8192, 'x').constData());
  Play("wait 0.1");
  EXPECT_THAT(Text("m_logs"), Not(HasSubstr("Ann")));
  Play("tap clearLog ; key 0 ; expect-shown DebugShow no");
}

}  // namespace
