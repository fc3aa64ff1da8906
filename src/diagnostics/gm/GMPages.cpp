/*
 * Fills the tables of four developer pages: keys, board, app and scenes. Each ListControls
 * declares its groups, fields, buttons, switches and read-outs, and gives them callbacks that act
 * on the app's singletons. A control's name is also its address: Text reads a field by it and
 * SetText writes to a field or read-out, so the name must be the same in both places. Answers from
 * the board come later, by signals, and are written into the read-out of that name. State outside
 * the pages is read again by the callbacks rather than copied.
 */
#include "diagnostics/gm/GMPages.h"
#include "account/DeleteAccountController.h"
#include "board/input/GMToolController.h"
#include "board/link/BatteryState.h"
#include "board/link/BluetoothController.h"
#include "board/link/BoardPacket.h"
#include "board/link/KitePacketController.h"
#include "diagnostics/gm/GMPanel.h"
#include "engine/Preferences.h"
#include "engine/Window.h"
#include "engine/bluetooth/BLEController.h"
#include "game/framework/GameMGR.h"
#include "gamebox/GameBox.h"
#include "gamebox/GameBoxController.h"
#include "net/QvNetworkController.h"
#include "net/servers/ServerStatus.h"
#include "players/StoreCatalogue.h"
#include "remoting/console/CommandHandler.h"
#include "remoting/console/Console.h"
#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/log/LogMGR.h"
#include "ui/Texts.h"

namespace {

// The instance is not tested, so the panel must exist before a callback here runs; the same holds
// for Codec below.
GMPanel& Panel() { return *GMPanel::Inst(); }
KitePacketController& Codec() { return *KitePacketController::Inst(); }

// The three hits are made in one call, with no wait and no frame between them.
void Fast3Hits() {
  for (const char* value : {"1", "2", "3"}) Panel().Do_Hit(value);
}

// Every command between BeginPool and EndPool is marked Send::Pooled; one that is added belongs
// between them too. Both players get 301 points, and the two flags of SetPlayer differ just in the
// first, which is true for player 1.
void TestSendGameBox() {
  using namespace GameBox;
  BeginPool();
  OffAll(Send::Pooled);
  SetBull5050(Send::Pooled, true);
  SetDouble(Send::Pooled, true, true, false);
  for (const int player : {1, 2}) SetPlayer(Send::Pooled, player, player == 1, true);
  for (const int player : {1, 2}) SetPlayerScore(Send::Pooled, player, 301);
  SetShootIndex(Send::Pooled, 1);
  EndPool();
}

// One packet of each kind that a board sends. They are decoded and acknowledged, but no key reaches a game.
void TestRecv() {
  const auto hex = [](const char* digits) { return QByteArray::fromHex(digits); };
  // Each pair is a packet's command and its payload. The index is raised before use, so the
  // packets are numbered 1 to 13.
  const std::pair<quint8, QByteArray> packets[] = {
      {1, hex("01")},         {0, hex("0000dd")}, {0, hex("0000ff")}, {0, hex("0000ee")},
      {0, hex("0b0002")},     {0, hex("0d0601")}, {0, hex("0a0500")}, {0, hex("0c0801")},
      {0, hex("0000cc")},     {2, hex("01")},     {4, hex("3c")},     {5, QByteArray("Kite 2020-01-01") + '\0'},
      {3, QByteArray(37, 1)},
  };
  quint32 index = 0;
  for (const auto& [command, payload] : packets)
    if (const KeyMap* key = Codec().OnRecvPacket(BoardPacket{++index, command, payload}.Bytes()))
      GMToolController::ShowLog("----> Kite -->  recv kite key code = " + key->ToString());
}

}  // namespace

// ---- Keys.

void GMKeysPage::ListControls() {
  Group("Three darts at once", 2);
  Button("Fast3Hits", "1, 2, 3", Fast3Hits);
  Button("Fast3Hits_NextPlayer", "1, 2, 3, next", [] {
    Fast3Hits();
    Panel().Do_Hit("pass");
  });

  Group("Two keys, 0.1 s apart", 3);
  Button("DoTest_KeyCode_Miss_OK", "Miss, OK", [] { Panel().TestMissOKKeys("miss", "ok"); });
  Button("DoTest_KeyCode_OK_Miss", "OK, miss", [] { Panel().TestMissOKKeys("ok", "miss"); });
  Button("DoTest_KeyCode_Key1_Miss", "1, miss", [] { Panel().TestMissOKKeys("1", "miss"); });

  Group("Time-outs in ms", 2);
  GMToolController* router = GMToolController::Inst();
  // This must stay a reference. TimeOut keeps references to the filter's members for as long as
  // its controls live, and those of a local copy would be gone after this call.
  const KeyTimeFilter& filter = router->Filter();
  TimeOut("txt_timeout_key_key", "Do_TimeOut_Key_Key", "Key, key", filter.timeout_ms_key_key,
          std::bind_front(&GMToolController::Do_TimeOut_Key_Key, router));
  TimeOut("txt_timeout_miss_ok", "Do_TimeOut_Miss_OK", "Miss, OK", filter.timeout_ms_miss_ok,
          std::bind_front(&GMToolController::Do_TimeOut_Miss_OK, router));
  TimeOut("txt_timeout_key_miss", "Do_TimeOut_Key_Miss", "Key, miss", filter.timeout_ms_key_miss,
          std::bind_front(&GMToolController::Do_TimeOut_Key_Miss, router));
}

// Makes a field and a button that do the same: hand the typed text to the setter, then write the
// filter's value back into the field. So the field ends up with the value in force, whatever the
// setter made of the text.
void GMKeysPage::TimeOut(const QString& field, const QString& operation, const QString& label, const int& milliseconds,
                         std::function<void(const QString&)> set) {
  // The capture by reference binds to the caller's integer, not to the parameter, so it stays
  // valid after the return. The setter and the field's name are local, and must be copied.
  const auto apply = [this, field, set, &milliseconds] {
    set(Text(field));
    SetText(field, QString::number(milliseconds));
  };
  Field(field, label, QString::number(milliseconds), apply);
  Button(operation, "Set", apply);
}

// ---- Board.

void GMBoardPage::ListControls() {
  ListSends();
  ListQueries();
  ListGameBox();
  ListPosition();

  Group("Codec", 3);
  Button("TestRecv", "13 packets", TestRecv);
  // One name serves the test, the start and the stop of the task; if they differed, the switch
  // could start it but not see it run.
  Switch(
      "StartSendTimer", "Timer", [this] { return IsRunning("SendTask"); },
      [this] { IsRunning("SendTask") ? StopSteps("SendTask") : StartSteps("SendTask", SendTask()); });
  Button("CountTest", "Count", [this] { ++count2; });
}

void GMBoardPage::ListSends() {
  Group("", 2);
  NumberButton("txt_sensitivity", "TestSend_sensitivity", "Sensitivity", 10,
               [](int value) { Codec().SendAppData_sensitivity(value); });
  NumberButton("txt_reactionTime", "TestSend_reactionTime", "Reaction time", 20,
               [](int value) { Codec().SendAppData_reactionTime(value); });
  // Goes to the app's own battery state as text, such as "100 %" for an empty field, and not to
  // the board.
  NumberButton("test_BatteryState", "b_test_BatteryState", "Phone's battery", 100,
               [](int level) { BatteryState::Inst()->onBatteryState(QString::number(level) + " %"); });

  // The answer's read-out is declared further down, which is no trouble: the callback looks it up
  // when it runs.
  const auto command = [this] { SetText("commandAnswer", BLEController::Command(Text("txt_command"))); };
  Field("txt_command", "Driver command", {}, command);
  Button("DoTestCommand", "Send", command);
  Field("txt_led", "Lights, in hex");
  // fromHex skips characters that are no hex digits, so "ff 00" and "ff00" give the same two
  // bytes.
  Button("TestSendLed", "Send", [this] { Codec().SendLightFrame(QByteArray::fromHex(Text("txt_led").toLatin1())); });
  ReadOut("commandAnswer", "Driver's answer");
}

// An empty field sends the fallback, which the label shows, as in "Sensitivity (10)". Commas are
// taken out first, so "1,000" sends 1000. Text that is no whole number sends nothing.
void GMBoardPage::NumberButton(const QString& field, const QString& operation, const QString& label, int fallback,
                               std::function<void(int)> send) {
  const auto apply = [=, this] {
    bool isNumber = true;
    const int value = Text(field).isEmpty() ? fallback : Text(field).remove(',').toInt(&isNumber);
    if (isNumber) send(value);
  };
  Field(field, QString("%1 (%2)").arg(label).arg(fallback), {}, apply);
  Button(operation, "Send", apply);
}

void GMBoardPage::ListQueries() {
  using Kite = KitePacketController;
  Group("Ask the board", 2);
  // The name given here makes the button's name and is the read-out's name, so the handlers below
  // must use the same one in SetText. The inner callback copies the member pointer, as it runs
  // long after this call has ended.
  const auto query = [this](const QString& name, const QString& label, void (Kite::*send)()) {
    Button("TestSend_get" + name, label, [send] { (Codec().*send)(); });
    ReadOut(name, "Answer");
  };
  query("BatteryLevel", "Battery", &Kite::SendAppData_getBatteryLevel);
  query("DartModel", "Model", &Kite::SendAppData_getDartModel);
  query("FirwireVerson", "Firmware", &Kite::SendAppData_getFirwireVerson);
  query("GameLog", "Game log", &Kite::SendAppData_getGameLog);
  // These listen to the codec and not to the buttons, so an answer is shown whoever asked for it.
  // With the page as their context they end when it does.
  connect(&Codec(), &Kite::OnRecvBattery, this, [this](int level) { SetText("BatteryLevel", QString::number(level)); });
  connect(&Codec(), &Kite::OnRecvDartModel, this, [this](int model) { SetText("DartModel", QString::number(model)); });
  connect(&Codec(), &Kite::OnRecvFirwire, this, [this](QString text) { SetText("FirwireVerson", text.remove(QChar::Null)); });
  // A space parts the bytes: 0a 05 rather than 0a05.
  connect(&Codec(), &Kite::OnRecvGameLog, this, [this](const QByteArray& log) { SetText("GameLog", log.toHex(' ')); });
}

void GMBoardPage::ListGameBox() {
  // Static, so that the callbacks can use it after this call without a capture. Both halves of the
  // picture are given all seven targets.
  static constexpr std::array targets = {20, 19, 18, 17, 16, 15, 25};
  // This is the function itself, not its result: the controller is looked up at each press, and
  // need not exist when the page is built.
  const auto box = GameBoxController::Inst;
  Group("Dadu Dod", 1);
  Button("TestSendGameBox", "Test picture", TestSendGameBox);
  Group("Dadu Dod, during a standard game", 2);
  Button("CreateCricketTargetUpPart", "Targets 1 to 4", [box] { box()->Re_GameBox_CreateCricketTargetUpPart(targets); });
  Button("CreateCricketTargetDownPart", "Targets 5 to 7", [box] { box()->Re_GameBox_CreateCricketTargetDownPart(targets); });
  Button("CreateScramCricketMarksUpPart", "Marks 1 to 4", [box] { box()->Re_GameBox_CreateScramCricketMarksUpPart(1); });
  Button("CreateScramCricketMarksDownPart", "Marks 5 to 7", [box] { box()->Re_GameBox_CreateScramCricketMarksDownPart(1); });
}

void GMBoardPage::ListPosition() {
  BluetoothController* link = BluetoothController::Inst();
  Group("Phone's position, then a scan", 2);
  Button("updateGps", "Find", [link] { link->updateGps(); });
  Button("StopGPS", "Stop", [link] { link->StopGPS(); });
  Group("", 1);
  ReadOut("ShowGPS", "Position", [link] { return link->gps.value(); });
  // The notifier must be kept in a member, since its destructor ends the notification. Refresh
  // then makes the read-out above show the new position.
  position = link->gps.addNotifier([this] { Refresh(); });
}

// It sends nothing, and ends with the page: its lines show how evenly the app comes round.
Steps GMBoardPage::SendTask() {
  // The number comes from the time passed, not from a count of rounds: 0.13 s after the start it
  // is 1 + int(6.5) = 7. Rounds that come late therefore show as gaps in the numbers.
  constexpr double tick = 0.02;
  co_await Seconds{1};
  for (const double start = Clock::Now();; co_await Seconds{tick}) {
    qDebug("====== timer : %d", 1 + int((Clock::Now() - start) / tick));
    // Read anew each round, so a press on "Count" shows in the next line.
    qDebug("====== count : %d", count2);
  }
}

// ---- App.

void GMAppPage::ListControls() {
  Group("", 2);
  // Both switches read the same flag, each for its own value, so exactly one of them is on.
  for (const bool basketball : {false, true})
    Switch(
        basketball ? "toggle_basketball" : "toggle_tern", basketball ? "Basketball" : "Darts",
        [basketball] { return Panel().isBasketball == basketball; }, [basketball] { Panel().SelectDevice(basketball); });

  Group("", 3);
  // Wraps the action so that the panel is hidden before the other screen opens.
  const auto opener = [this](const QString& name, const QString& text, Action open) {
    Button(name, text, [open] {
      Panel().Hide();
      open();
    });
  };
  opener("DoShowDebugView", "App's log", [] { LogMGR::Inst()->DebugOpenClose(); });
  opener("Console", "Console", [] { Remoting::Console::Inst()->show = true; });
  opener("CommandHandler", "Commands", [] { Remoting::CommandHandler::Inst()->show = true; });

  QvNetworkController* network = QvNetworkController::Inst();
  // The state is read from the game manager but set through the network controller, so the switch
  // shows what the games go by and not what was last asked for.
  const auto isStandalone = [] { return GameMGR::Inst()->isStandalone(); };
  Switch("DoSetStandAlone", "Standalone", isStandalone, [=] { network->SetStandalone(!isStandalone()); });
  Switch(
      "DoSetListenPacket", "Packets", [network] { return network->isListenerShown.value(); },
      [network] { network->isListenerShown = !network->isListenerShown; });
  StoreCatalogue* store = StoreCatalogue::Inst();
  Switch(
      "ShowTestStoreItems", "Test items", [store] { return store->isShowTestStoreItems(); },
      [store] { store->SetShowTestStoreItems(!store->isShowTestStoreItems()); });

  Group("", 2);
  Button("DoReRunUpdateFiles", "Update content", [] { AssetBundleMGR::Inst()->ReInit(); });
  Button("DoDelAccount", "Delete account", [this] { DoDelAccount(); });
  ReadOut("txt_server_ip", "Server", [] {
    const EntryStatus* server = ServerStatus::Inst()->curServer();
    return server ? server->ip : "0.0.0.0";
  });
  ListFrameRate();
}

void GMAppPage::ListFrameRate() {
  // A mean frame of 0.02 s reads "50.0". Until a frame has been measured deltaTime is 0, and the
  // test avoids dividing by it.
  ReadOut("txt_lock_fps", "Frames a second", [this] { return QString::number(deltaTime > 0 ? 1 / deltaTime : 0, 'f', 1); });
  Group("", 4);
  // A target of 0 means no lock. Unlocking leaves iLockFPS as it is, so after 60, off and on again
  // the target is 60; before a rate is chosen it is 30.
  Switch(
      "Toggle_lock_fps", "Lock", [] { return Window::targetFrameRate > 0; },
      [this] { Window::targetFrameRate = Window::targetFrameRate > 0 ? 0 : iLockFPS; });
  for (const int fps : {15, 30, 60})
    Switch(
        QString("DoLockFPS_%1").arg(fps), QString::number(fps), [fps] { return Window::targetFrameRate == fps; },
        [this, fps] { Window::targetFrameRate = iLockFPS = fps; });
}

void GMAppPage::Start() {
  EveryFrame([this] { CountFrame(); });
}

// Keeps a smoothed frame time for the read-out. The first measured frame is taken whole, and each
// later one moves the mean by a tenth of the difference: from 0.020 s, a frame of 0.030 s leads to
// 0.021 s.
void GMAppPage::CountFrame() {
  constexpr double smoothing = 0.1, secondsBetweenReadOuts = 0.2, longestFrame = 1;
  // The exchange stores the new time even if the frame is then left out, so the next one is
  // measured from here and not from before the gap.
  const double now = Clock::Now(), frame = now - std::exchange(lastFrame, now);
  if (frame > longestFrame) return;  // the page was hidden
  deltaTime += (frame - deltaTime) * (deltaTime > 0 ? smoothing : 1);
  // Refreshing the page on each frame would make the figure unreadable, so it waits for more than
  // 0.2 s.
  if (now - preUnScalTime <= secondsBetweenReadOuts) return;
  preUnScalTime = now;
  Refresh();
}

// Only asks; the deletion starts later, when the box reports SUBMIT, and any other answer leaves
// the account alone.
void GMAppPage::DoDelAccount() {
  MessageBox::ShowSubmit(LocalizationHelper::Text(Texts::deleteAccount), LocalizationHelper::Text(Texts::deleteAccountText),
                         LocalizationHelper::Text(Texts::ok), LocalizationHelper::Text(Texts::notNow))
      ->OnResult(this, [](MessageBoxResult answer) {
        if (answer == MessageBoxResult::SUBMIT) DeleteAccountController::DoDeleteAccount();
      });
}

// ---- Scenes.

void GMScenesPage::ListControls() {
  for (const StandIn& each : GameTable::StandIns()) {
    const QString preference = each.preference;
    // The preference holds the name of the scene that stands in, and having none means the usual
    // game. So switching off removes it instead of storing an empty name. The callbacks copy the
    // entry, and don't depend on the loop's reference.
    const auto standsIn = [=] { return Preferences::GetString(preference) == each.scene; };
    Group(LocalizationHelper::GameName(each.type) + ", from the next game on", 1);
    Switch(preference, each.name, standsIn,
           [=] { standsIn() ? Preferences::Remove(preference) : Preferences::SetString(preference, each.scene); });
  }
}
