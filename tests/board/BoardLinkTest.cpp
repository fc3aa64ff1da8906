/*
 * Drives the link to the dart board from search to loss through a simulated Bluetooth driver. A
 * test scripts the board with Play, or sets the driver's fields and emits its signals, lets time
 * pass with pilot.Wait, and then reads what came of it: darts taken, message boxes, link status,
 * console and record. Conditions such as a switched-off adapter are set before OpenHome, which
 * already lets the first half second pass. The box about a lost board needs OpenGameScene first.
 */
#include "board/BoardTest.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BluetoothController.h"
#include "board/link/BluetoothLog.h"
#include "board/link/DummyBLEController.h"
#include "board/link/RunningGame.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/LocationService.h"
#include "remoting/console/CommandHandler.h"
#include "remoting/console/Console.h"

namespace {

using Status = BluetoothController::Status;

// The fixture is itself a RunningGame, so a test that provides it as that service can count how
// often the game is abandoned.
class BoardLink : public BoardTest, public RunningGame {
protected:
  // The edition is set before the scene loads, because it decides whether a board is looked for at
  // all. The half second spent here counts towards the times that the tests measure.
  void OpenHome(GlobalValues::Product_Device edition = GlobalValues::Product_Device::Tern) {
    GlobalData::Get().ProductDevice = edition;
    Load("Checks/BoardHome");
    pilot.Wait(0.5);
  }
  void AbandonGame() override { ++abandoned; }

  static Status Link() { return BluetoothController::Inst()->ConnectStatus; }
  static bool IsBoardKnownConnected() {
    return GlobalData::Get().BluetoothStatus.value() == GlobalValues::Bluetooth_Status::Connected;
  }
  static bool IsGameBoxConnected() {
    return GlobalData::Get().BluetoothGameBoxStatus.value() == GlobalValues::Bluetooth_Game_Box_Status::Connected;
  }

  int abandoned = 0;
};

TEST_F(BoardLink, EveryKindOfBoardGivesItsDarts) {
  for (const QString name : {"Tern", "tern 12", "Rook-2", "Rook-2-Pro", "KITE", "VYD-BT-0042"}) {
    Play("board " + name + " ; dart T20 S5 D16 S10 SB DB MISS BACK OK");
    EXPECT_EQ(TakeHits(), "T20 S5 D16 S10 SB DB MISS BACK OK") << name;
  }
}

TEST_F(BoardLink, ADamagedPacketCostsNoDartAndAStatusRepeatsNone) {
  Play("board Kite");
  Board().packetsToDamage = 2;
  // The status packet reads: index 0A 00 00 00, length 3, command 02, value 07, checksum 02 + 07 =
  // 09.
  Play("dart T19 ; board 0A 00 00 00 03 02 07 09 ; wait 1");
  EXPECT_EQ(TakeHits(), "T19");
  // One acknowledgement answers the dart and one the status. The two damaged arrivals get none,
  // which is why the dart has to come again.
  EXPECT_EQ(Play("board sent"), "01 10 00 00 02 FF FF\n0A 00 00 00 02 FF FF");
  EXPECT_EQ(BLEControllerEventHandler::Inst()->BluetoothDevicesType, 7);
}

TEST_F(BoardLink, GarbledNotificationsAreLoggedAndGiveNoDart) {
  Play("board Tern");
  // In turn: nothing, half a code, no hex digits, a missing space, a value above one byte, a
  // negative one, and two proper bytes that name no key.
  for (const char* text : {"", "54", "54 FF ZZ", "54FF", "54 FF 100", "-1 FF", "00 00"}) emit Board().DidReceiveData(text);
  EXPECT_EQ(TakeHits(), "");
  // Extra spaces around and between the bytes do no harm, and 50 E0 is the second form of the code
  // for T20.
  emit Board().DidReceiveData(" 50  E0 ");
  EXPECT_EQ(TakeHits(), "T20");
  const QString record = BluetoothLog::BluetoothLowEnergyRecord();
  EXPECT_TRUE(record.contains("Parse error at : 00 00") && record.contains("50e0... T-20")) << record;
}

TEST_F(BoardLink, ABoardSwitchedOnLaterIsFoundAmongOtherDevicesAndConnectedOnce) {
  // Neither this blank entry nor the nameless neighbour below may lead to a connection. "My Tern"
  // shows that a board's name further on in a device's name is not enough.
  BluetoothController::Inst()->devices << " ";
  Board().neighbours = {"Toaster", "", "My Tern"};
  OpenHome();
  pilot.Wait(25);
  EXPECT_EQ(Link(), Status::CONNECTING);
  const QStringList console = Remoting::Console::Inst()->Lines().All();
  for (const char* line : {"Bluetooth initial...", "Begin scan peripherals", "not found device My Tern,4D-79-20-54-65-72-6E "})
    EXPECT_TRUE(console.contains(line)) << line;

  Board().neighbours << "Kite 1";
  Board().SwitchOn("Kite 1");
  pilot.Wait(11);
  EXPECT_EQ(Link(), Status::ONLINE);
  // "Kite 1" is now both a neighbour and the board switched on, yet it is connected just once, and
  // no other device was tried.
  EXPECT_EQ(Board().connects, QStringList{"Kite 1"});
}

TEST_F(BoardLink, AConnectWithoutAnAnswerIsGivenUpAfterTwentySeconds) {
  Board().answersConnect = false;
  Board().SwitchOn("Tern");
  OpenHome();
  // Answers are back on once the first attempt is under way, so that attempt alone stays
  // unanswered and the next one can succeed.
  Board().answersConnect = true;
  // With the half second of OpenHome this makes 19.5 seconds, just short of the limit. Two more
  // make 21.5, enough to give up and connect anew.
  pilot.Wait(19);
  EXPECT_EQ(Link(), Status::CONNECTING);
  pilot.Wait(2);
  EXPECT_EQ(Link(), Status::ONLINE);
}

TEST_F(BoardLink, WithoutBluetoothItTriesCalmlyAndSaysWhyOnlyWhenAsked) {
  Board().adapterState = IBLEController::switchedOff;
  Board().SwitchOn("Tern");
  OpenHome();
  pilot.Wait(10);
  // Four tries in 10.5 seconds, but one line in the log and no box until the player taps the sign.
  EXPECT_EQ(Board().initialisations, 4);
  EXPECT_EQ(TimesLogged("Bluetooth is off"), 1);
  EXPECT_EQ(BoxTitle(), "");
  EXPECT_EQ(Play("text boardSign ; tap boardSign"), "Board Not connected");
  EXPECT_TRUE(BoxMessage().startsWith("Bluetooth is off"));

  Board().adapterState = IBLEController::success;
  // Nothing has to be restarted by hand: within four seconds the next try finds the adapter on and
  // connects the board.
  EXPECT_EQ(Play("tap CONFIRM ; wait 4 ; text boardSign ; tap boardSign"), "Board Connected");
  EXPECT_EQ(BoxMessage(), "Connected and ready to play.");
}

TEST_F(BoardLink, TheAdviceOfItsRowGoesWhenTheBoardIsThere) {
  OpenHome();
  for (const QString bluetooth : {"off", "on"}) {
    Play("board off ; bluetooth " + bluetooth + " ; wait 4 ; tap boardSign");
    // The tap gives the reason that fits the adapter: off, there is no board to be had; on, the
    // search is offered with its scan mode.
    EXPECT_EQ(BoxTitle(), bluetooth == "off" ? "No board connected" : "Board search: Standard");
    Play("bluetooth on ; board Tern");
    EXPECT_EQ(BoxTitle(), "");
  }
}

TEST_F(BoardLink, TheConsoleCanSkipBluetoothAndRunItsStepsByHand) {
  // Runs a console command, gives it five seconds to take effect and returns what Run returned,
  // which is 0 once the command is no longer there.
  const auto run = [this](const QString& command, const QStringList& words = {}) {
    const int found = Remoting::CommandHandler::Inst()->command.Run(command, words);
    pilot.Wait(5);
    return found;
  };
  Board().adapterState = IBLEController::switchedOff;
  Board().SwitchOn("Kite");
  OpenHome();
  EXPECT_EQ(run("SkipBluetooth"), 1);
  EXPECT_EQ(run("SkipBluetooth"), 0);
  // Ten seconds have passed with the adapter off. Without the skip, further tries would have
  // raised this count.
  EXPECT_EQ(Board().initialisations, 1);

  Board().adapterState = IBLEController::success;
  // After the skip nothing goes on by itself, so scanning and connecting are asked for in this
  // order. A name that no device has connects nothing.
  run("ScanPeripherals", {"true"});
  run("ConnectPeripheralByName", {"Toaster"});
  EXPECT_FALSE(Board().IsDeviceConnected());
  run("ConnectPeripheralByName", {"Kite"});
  EXPECT_TRUE(IsBoardKnownConnected());
  EXPECT_EQ(Link(), Status::ONLINE);

  run("DumpDevices");
  EXPECT_TRUE(Remoting::Console::Inst()->Lines().All().contains(R"({"data":["Kite"]})"));
}

TEST_F(BoardLink, TheKeyPadsEditionLooksForNoBoard) {
  OpenHome(GlobalValues::Product_Device::Heron);
  EXPECT_EQ(Board().initialisations, 0);
  EXPECT_FALSE(pilot.IsShown("boardSign"));
}

TEST_F(BoardLink, TheIndicatorBlinksWhileSearchingAndAnIdleBoardCostsNoFrames) {
  OpenHome();
  // Samples at 0.25, 0.75 and 1.25 seconds after the scene has settled catch the light on, off and
  // on again.
  EXPECT_EQ(Play("wait 0.25 ; shown boardSign/lit ; wait 0.5 ; shown boardSign/lit ; wait 0.5 ; shown boardSign/lit"),
            "yes\nno\nyes");
  Play("board Tern ; wait 1");
  const auto before = App::Get().Resumptions();
  EXPECT_EQ(Play("wait 60 ; shown boardSign/lit"), "yes");
  EXPECT_FALSE(App::Get().WantsFrames());
  // Fewer than 30 resumptions in 60 seconds means less than one every two seconds on average while
  // the board is idle.
  EXPECT_LT(App::Get().Resumptions() - before, 30u);
}

TEST_F(BoardLink, OnlyAScanModeThatWorkedIsTheNextStarts) {
  for (const bool works : {false, true}) {
    OpenHome();
    Play("tap boardSign");
    // In the second round this also proves that mode B, chosen in the first round without finding
    // a board, did not outlast the restart.
    EXPECT_EQ(BoxTitle(), "Board search: Standard");
    Play(works ? "tap SCAN_MODE_B ; board Tern" : "tap SCAN_MODE_B");
    EXPECT_EQ(Board().GetScanMode(), "scan_mode_b");
    Restart();
  }
  // The second round did connect a board in mode B, so this start begins with it.
  OpenHome();
  EXPECT_EQ(Board().GetScanMode(), "scan_mode_b");

  // The phone's name is found although its line has spaces around it and ends in a carriage
  // return. Its entry outweighs the stored mode B, and the blank line between the modes is
  // dropped, giving "One,Two".
  Files::Write("oldScanAPI4MobilePhone.txt", "Other\r\n  Simulated phone \r\n");
  Files::Write("oldScanMode4MobilePhone.txt", "One\n \nTwo\n");
  Restart();
  OpenHome();
  EXPECT_EQ(Board().GetScanMode(), "scan_mode_d");
  EXPECT_TRUE(Board().commands.contains("oldScanMode4SpecialMobile,One,Two"));
}

TEST_F(BoardLink, HoweverTheLinkIsLostAGameIsToldUntilTheBoardIsBack) {
  // The third way adds the driver's own disconnect signal to a silent death, so the loss is
  // reported on a link that was already dead.
  const std::function<void()> losses[] = {
      [] { Board().SwitchOff(); },
      [] { Board().DieSilently(); },
      [] {
        Board().DieSilently();
        emit Board().DidDisconnect("Error 133");
      },
  };
  OpenGameScene();
  Play("board Kite");
  for (const auto& lose : losses) {
    lose();
    // The box must come within 5.1 seconds even if the driver says nothing, and Escape must not
    // close it while the board is away.
    Play("until boardLost 5.1 ; key escape");
    EXPECT_FALSE(IsBoardKnownConnected());
    EXPECT_EQ(Link(), Status::CONNECTING);
    EXPECT_EQ(Play("shown boardLost ; board Kite ; shown boardLost ; dart T20"), "yes\nno");
    EXPECT_TRUE(IsBoardKnownConnected());
    EXPECT_EQ(TakeHits(), "T20");
  }
}

TEST_F(BoardLink, TheBoxStaysAfterAReportAndItsExitAbandonsTheGame) {
  Service<RunningGame>::Provide(&owner, this);
  OpenGameScene();
  Play("deployment supportAddress help@darts.test ; board Tern ; board off ; tap report");
  EXPECT_FALSE(pilot.Find("report")->isEnabled());
  const QString mail = QUrl::fromPercentEncoding(Play("opened").toLatin1());
  EXPECT_TRUE(mail.startsWith("mailto:help@darts.test?subject=Vyd problem - Bluetooth or board&body="));
  EXPECT_TRUE(mail.contains("Bluetooth BLE Disconnect...Success") && mail.contains("simulated board")) << mail;
  // The button was disabled by the first tap. After 2.1 seconds it works again, and the second tap
  // makes a second report.
  Play("wait 2.1 ; tap report");
  EXPECT_EQ(Board().reports, 2);
  EXPECT_EQ(Play("tap EXITGAME ; tap SUBMIT ; shown boardLost"), "no");
  EXPECT_EQ(abandoned, 1);
}

TEST_F(BoardLink, ALogThatNoMailAppTakesIsToldOfBeforeTheBoxComesBack) {
  OpenGameScene();
  // Without a support address there is nowhere to send a report, so the box offers no button for
  // it.
  EXPECT_EQ(Play("board Tern ; board off ; shown report ; board Tern"), "no");
  Play("deployment supportAddress help@darts.test ; board off");
  const auto phone = std::exchange(Device::Get().simulated, {});  // the platform without a screen opens nothing
  Play("tap report");
  Device::Get().simulated = phone;
  EXPECT_EQ(BoxTitle(), "No mail app opened");
  EXPECT_EQ(Play("tap CONFIRM ; shown boardLost"), "yes");
}

TEST_F(BoardLink, AGameIsToldThatBluetoothIsOffForAsLongAsItIs) {
  const QString advice = "Switch it on again. Your game waits, and goes on when the board is back.";
  OpenGameScene();
  EXPECT_EQ(Play("board Tern ; bluetooth off ; text boardLost/text"), advice);
  // The general advice stands at first. By the time a new try has failed, the text names the
  // reason, and it returns to the advice once Bluetooth is on.
  EXPECT_TRUE(Play("wait 4 ; text boardLost/text").startsWith("Bluetooth is off. Turn it on"));
  EXPECT_EQ(Play("board off ; bluetooth on ; wait 4 ; text boardLost/text"), advice);
  EXPECT_EQ(Play("board Tern ; shown boardLost"), "no");
}

TEST_F(BoardLink, MenusAndGamesScoredByHandAreNotInterrupted) {
  // Two losses are played, one with no game scene open and one with the score board mode on.
  // Neither may raise a box.
  Play("board Tern ; board off");
  OpenGameScene();
  GlobalData::Get().ScoreBoardMode = GlobalValues::Score_Board_Mode::ScoreBoardModeOn;
  Play("board Tern ; board off");
  EXPECT_EQ(BoxTitle(), "");
}

TEST_F(BoardLink, TheScoreDisplayComesAndGoesWithItsBoard) {
  OpenGameScene();
  // Command 01 with value 01 and checksum 01 + 01 = 02 reports the display as connected.
  Play("board Kite ; board 01 00 00 00 03 01 01 02");
  EXPECT_TRUE(IsGameBoxConnected());
  emit Board().WriteFailed("GBX - OFF");
  emit Board().GameBoxStateChanged("Disconnected");
  EXPECT_EQ(BoxTitle(), "Score display disconnected");
  // The same report under a new index brings the display back and closes the box by itself.
  Play("board 02 00 00 00 03 01 01 02");
  EXPECT_EQ(BoxTitle(), "");

  // Losing the board takes its display along without a box of its own, and a board that returns
  // does not bring the display until it reports one.
  Play("board off ; board Kite");
  EXPECT_FALSE(IsGameBoxConnected());
  EXPECT_EQ(BoxTitle(), "");
}

TEST_F(BoardLink, TheBatteryIsWarnedOfOnceAtEachLevel) {
  QStringList warnings;
  // Holds each level, given in percent, for 31 seconds and notes the last word of the title, such
  // as "(20%)". The box is then removed, so that one warning is not counted again at the next
  // level.
  const auto drain = [&](BatteryStatus status, std::initializer_list<int> levels) {
    for (const int level : levels) {
      Device::Get().simulated->batteryStatus = status;
      Device::Get().simulated->batteryLevel = level / 100.0;
      pilot.Wait(31);
      if (MessageBox::OnScreen()) warnings << BoxTitle().section(' ', -1);
      MessageBox::Remove(MessageBox::OnScreen());
    }
  };
  // 25 is still enough; 20, 10 and 3 each warn once, while the second 20 and the 19 belong to a
  // level already warned of. The charging round below adds nothing.
  drain(BatteryStatus::Discharging, {25, 20, 20, 19, 10, 3});
  EXPECT_EQ(GlobalData::Get().BatteryPowerStatus.value(), GlobalValues::Battery_Power_Status::BatteryPowerLow);
  drain(BatteryStatus::Charging, {10, 20, 50});
  EXPECT_EQ(GlobalData::Get().BatteryPowerStatus.value(), GlobalValues::Battery_Power_Status::BatteryPowerEnough);
  EXPECT_EQ(warnings.join(' '), "(20%) (10%) (3%)");
}

TEST_F(BoardLink, TheBluetoothRecordKeepsItsNewestWholeLines) {
  // The ü takes two bytes in UTF-8, so a line with a four-digit number has 12 bytes and all lines
  // together about 119,000, well over the limit.
  for (int line = 0; line < 10'000; ++line) BluetoothLog::Add(QString("key %1 ü").arg(line));
  const QByteArray record = BluetoothLog::BluetoothLowEnergyRecord().toUtf8();
  EXPECT_LE(record.size(), 65536);
  // The record is cut at line ends yet stays nearly full: 5461 lines of 12 bytes make 65,532, the
  // most that fit into 65,536.
  EXPECT_GT(record.size(), 65500);
  EXPECT_TRUE(record.startsWith("key ") && record.endsWith("key 9999 ü\n"));
}

TEST_F(BoardLink, TheDummyDriverOnlyWritesWhatItIsAsked) {
  DummyBLEController dummy(&owner);
  dummy.InitBLEFramework("scan_mode_a");
  dummy.ScanForPeripherals();
  EXPECT_TRUE(dummy.GetListOfDevices().isEmpty());
  // The first call returns false, so || goes on to the second, whose line the record must end
  // with.
  EXPECT_FALSE(dummy.ConnectPeripheralAtIndex(0) || dummy.IsDeviceConnected());
  EXPECT_TRUE(BluetoothLog::BluetoothLowEnergyRecord().endsWith(
      "Bluetooth control Init BLE Framework [IBLEController.InitBLEFramework]\n"
      "Bluetooth control Scan For Peripherals [IBLEController.ScanForPeripherals]\n"
      "Bluetooth control Get List Of Devices [IBLEController.GetListOfDevices]\n"
      "Bluetooth control Connect Peripheral At Index [IBLEController.ConnectPeripheralAtIndex]\n"
      "Bluetooth control Is Device Connected [IBLEController.IsDeviceConnected]\n"))
      << BluetoothLog::BluetoothLowEnergyRecord();
}

TEST_F(BoardLink, ThePositionIsShownButNeverLogged) {
  // Stands in for the device's location with one fixed reading, so the text shown can be compared
  // exactly.
  struct : LocationService {
    void Start() override {}
    State Status() const override { return State::Running; }
    Reading LastReading() const override { return {48.125, 11.5, 7}; }
  } somewhere;
  Service<LocationService>::Provide(&owner, &somewhere);
  BluetoothController::Inst()->updateGps();
  pilot.Wait(101);
  EXPECT_EQ(BluetoothController::Inst()->gps.value(), "N:48.125 E:11.5 Time:7");
  // In 101 seconds the log gets a single line saying that a position was read, and the coordinates
  // themselves stay out of it.
  EXPECT_EQ(TimesLogged("position read"), 1);
  EXPECT_EQ(TimesLogged("48.125"), 0);
  EXPECT_EQ(Link(), Status::CONNECTING);
}

}  // namespace
