/*
 * Opens the tester's tools and benches one by one and checks what they show, log, play or send.
 * Most tests open a tool from the panel's list, press its buttons through the pilot and compare
 * labels, log counts or the bytes written to the simulated board. TesterRadio exchanges that board
 * for the phone's own Bluetooth driver and therefore runs in real time. Benches lie one level
 * deeper, under TestScripts, and are reached through OpenBench.
 */
#include <QTemporaryDir>
#include "diagnostics/TesterTest.h"
#include "diagnostics/content/SuggestData.h"
#include "diagnostics/gm/GMPanel.h"
#include "engine/Clock.h"
#include "engine/Scenes.h"
#include "engine/bluetooth/BLEController.h"
#include "engine/media/Camera.h"
#include "remoting/console/Console.h"
#include "support/Bluez.h"
#include "support/Bundles.h"

namespace {

using testing::HasSubstr;
using testing::Not;

class TesterTools : public TesterTest {
protected:
  // With a tool already open, escape leads back to the list of benches; otherwise that list is
  // opened first. The cast to void gives both branches of the conditional the same type, since
  // Play returns a value and OpenTool does not.
  void OpenBench(const QString& name) {
    pilot.IsShown("tool") ? void(Play("key escape ; wait 0.1")) : OpenTool("TestScripts");
    Play("tap " + name + " ; wait 0.5");
  }
};

TEST_F(TesterTools, EachOpensFitsAndSurvivesTheMonkey) {
  Unlock();
  // Goes through the panel's own list, so a tool added there is covered without a change here.
  // Each tool starts from a fresh app, which also locks the panel, and OpenTool unlocks it again.
  // It is opened twice, as leaving and coming back is part of the check.
  for (const QVariant& tool : GMPanel::Tools()) {
    const QString scene = tool.toMap()["scene"].toString();
    SCOPED_TRACE(scene.toStdString());
    Play("restart ; until home ; wait 0.5");
    OpenTool(tool.toMap()["name"].toString());
    ASSERT_TRUE(Scenes::Get().Find(scene));
    Play("fits ; fits 1080x1920 en ; key escape ; until gmPanel ; wait 1 ; tap " + tool.toMap()["name"].toString() +
         " ; wait 1 ; monkey 25");
  }
}

TEST_F(TesterTools, TheDaduDodsPageSendsItsFrames) {
  Play("board Tern");
  OpenTool("TestGameBox");
  // A frame is 51 39, the number of bytes that follow, and groups of five bytes. 05 means one
  // group and 0F, which is 15, means three; seven groups therefore go out as 3 + 3 + 1. The bytes
  // must match exactly.
  const std::pair<const char*, const char*> cases[] = {
      {"B1", "51 39 05 17 07 99 99 99"},
      {"E7", "51 39 05 3B 07 99 99 99"},
      {"B7MarkSeal", "51 39 05 1D 04 99 99 99"},
      {"B7MaekClear", "51 39 05 1D 00 99 99 99"},
      {"TestB2HitLight2", "51 39 05 17 03 99 99 99"},
      {"TestPlayer1First", "51 39 05 20 00 06 49 78"},
      {"TestTurnOnPlayer1Light", "51 39 05 1F 01 5B 99 99"},
      {"TestTurnOffPlayer1Light", "51 39 05 1F 00 5B 99 99"},
      {"ClearIt", "51 39 05 00 00 99 99 99"},
      {"Test",
       "51 39 0F 00 00 99 99 99 01 05 99 99 99 02 01 99 99 99 51 39 0F 03 00 99 99 99 15 01 06 99 99 16 00 00 00 3F "
       "51 39 0F 1F 01 5B 99 99 20 00 00 00 3F 29 01 4F 99 99 51 39 0F 2A 00 00 00 3F 33 01 66 99 99 34 00 00 00 3F "
       "51 39 0F 0D 5B 3F 99 99 0E 06 6F 99 99 0F 06 7F 99 99 51 39 0F 10 06 27 99 99 11 06 7D 99 99 12 06 6D 99 99 "
       "51 39 05 13 7C 38 99 99"},
      {"TestShowPPD1",
       "51 39 0F 0D 00 00 99 99 0E 5E 78 99 99 0F 3F 06 99 99 51 39 0F 10 00 00 99 99 11 73 5E 99 99 12 5B 3F 99 99 "
       "51 39 05 13 4F 6D 99 99"},
      {"TestSuggestOut3Darts",
       "51 39 0F 0D 00 49 99 99 0E 5B 3F 99 99 0F 00 49 99 99 51 39 0F 10 5B 3F 99 99 11 00 49 99 99 12 5B 3F 99 99 "
       "51 39 05 13 00 00 99 99"},
      {"TestSuggestOut2Darts",
       "51 39 0F 0D 00 09 99 99 0E 5B 3F 99 99 0F 00 09 99 99 51 39 0F 10 5B 3F 99 99 11 00 40 99 99 12 40 40 99 99 "
       "51 39 05 13 00 00 99 99"},
  };
  for (const auto& [button, frames] : cases) {
    pilot.Tap(button);
    QByteArray sent;
    // The frames may be spread over several packets, so the wrapping is cut off, eight bytes in
    // front and one behind, and the rest joined. Taking the packets also empties the store, so the
    // next button starts from nothing.
    for (const QByteArray& packet : SimulatedBoard::Get().TakeWritten()) sent += packet.mid(8).chopped(1);
    EXPECT_EQ(IBLEController::HexText(sent), frames) << button;
  }
  Play("tap GetBoxState ; expect BoxState Disconnected");
}

TEST_F(TesterTools, TheOlderEncoderSendsItsPoolAsItWasWithPauses) {
  Play("board Kite");
  OpenTool("TestGameBox");
  // The pool makes three frames, and after 0.1 seconds just the first is out; the other two wait
  // for their pauses.
  Play("tap EndPool ; wait 0.1");
  EXPECT_EQ(Sent(), "51 39 0F 0D 5B 3F 99 99 0E 06 6F 99 99 0F 06 7F 99 99");
  Play("tap SetScoreType");  // which empties the pool
  EXPECT_THAT(Sent(), testing::StartsWith("51 39 05 0D 5B 3F 99 99\n"));
  // The waiting frames still carry the pool's contents from the moment of EndPool, although the
  // pool has been emptied since.
  Play("wait 1");
  EXPECT_EQ(Sent(), "51 39 0F 10 06 27 99 99 11 06 7D 99 99 12 06 6D 99 99\n51 39 05 13 7C 38 99 99");
  Play("tap EndPoolOld");
  EXPECT_THAT(Sent(), testing::EndsWith("12 06 6D 99 99\n51 39 05 13 7C 38 99 99")) << "without pauses";
}

TEST_F(TesterTools, TheBluetoothToolsSpeakToTheDriver) {
  Play("board Tern");
  OpenTool("Test_BLEModule_Simulator");
  // Drops the commands already sent by then, so that the list holds those of the six buttons.
  SimulatedBoard::Get().commands.clear();
  Play("tap Send_Cmd_Packet ; tap Set_APP_Poolling_10000 ; tap Set_APP_ResponseMode ; tap Set_APP_NoResponseMode");
  Play("tap Set_APP_SendCmdPacketInterval_50 ; tap Set_APP_Re_Send_Count_05_to_Discennect_");
  EXPECT_EQ(SimulatedBoard::Get().commands.join(' '), "05 10_10000 11 12 20_50 30_05");
  // The two modes exclude each other, and the one tapped last is marked.
  EXPECT_FALSE(pilot.Find("Set_APP_ResponseMode")->property("chosen").toBool());
  EXPECT_TRUE(pilot.Find("Set_APP_NoResponseMode")->property("chosen").toBool());

  Play("key escape ; until home ; tap TestRSSI_UUID ; wait 1 ; tap GetRSSI ; wait 0.1");
  EXPECT_THAT(Text("toolLog"), HasSubstr("OnBleDidReadRSSI : -60"));

  Play("key escape ; until home ; tap TestScript ; wait 1 ; tap Connect ; wait 0.1");
  // Connect has no effect before the driver is initialized, not even a line in the log.
  EXPECT_EQ(TimesLogged("Bluetooth LE"), 0);
  // Without an adapter the peripheral is refused, but the values are still updated and logged.
  Play("tap InitializePeripheral ; tap UpdateCharacteristicValue ; tap UpdateCharacteristicValue ; wait 0.1");
  EXPECT_THAT(Text("toolLog"), testing::AllOf(HasSubstr("refuses: No Bluetooth adapter"), HasSubstr("value 02 03 04")));
}

// With the phone's own radio in place of the simulated board.
class TesterRadio : public Bluez, public TesterTest {
protected:
  // The tool is opened while the simulated driver is still in place, and the factory is taken out
  // after that. The old factory is kept because it is static and shared with the tests that
  // follow.
  TesterRadio() {
    Do("plug in");
    OpenTool("TestScript");
    simulated = std::exchange(BLEController::makeDriver, nullptr);
  }
  ~TesterRadio() override { BLEController::makeDriver = simulated; }

  // Waits for the count of matching lines to grow instead of for the text alone, so a line left by
  // an earlier press cannot satisfy it.
  void Press(const QString& button, const char* logged) {
    const int before = TimesLogged(logged);
    Play("tap " + button);
    EXPECT_TRUE(pilot.WaitFor([&] { return TimesLogged(logged) > before; }, 30)) << button << '\n' << Text("toolLog");
  }

private:
  // As a member it is set up before the constructor's body and released after the destructor's, so
  // it covers the whole test.
  const RealTimeHold realTime;
  decltype(BLEController::makeDriver) simulated;
};

TEST_F(TesterRadio, TheCentralsButtonsWorkOnTheFirstDeviceFound) {
  Press("InitializeCentral", "Bluetooth LE: central");
  // Scanning for 1851 yields no device to connect to, so Connect does nothing here and the list of
  // connected devices is still empty.
  Play("tap ScanFor1851 ; tap StopScan ; tap Connect");
  Press("RetrieveConnected", "connected devices: none");
  Press("ScanForAny", "found 11:22:33:44:55:66 Kite 7");
  Press("Connect", "Bluetooth LE: connected");
  EXPECT_TRUE(pilot.WaitFor([&] { return Text("Devices").find("ffe2") != std::string::npos; }, 30)) << Text("Devices");

  Enter("serviceUUID", "FFE0");
  Enter("characteristicUUID", "FFE1");
  // Subscribing to FFE1 has to come before the write to FFE2, because the board's reply is
  // reported as a received value and would otherwise be missed.
  Play("tap SubscribeCharacteristic");
  Enter("characteristicUUID", "FFE2");
  Press("WriteCharacteristic", "received 00 01 02 03");
  Press("ReadCharacteristic", "read 2A");
  Press("RetrieveConnected", "connected devices: 11:22:33:44:55:66");
  Press("Disconnect", "Bluetooth LE: disconnected");
  // The fields still name FFE0 and FFE2, so the message is due to the lost connection and not to a
  // wrong id.
  Press("ReadCharacteristic", "no connected device has FFE0 / FFE2");
  Press("DeInitialize", "Bluetooth LE: closed");
}

TEST_F(TesterTools, ACameraIsStartedFromTheConsoleByItsNumber) {
  // The camera must exist before the tool opens, because the tool lists the cameras and registers
  // its command then.
  Camera::Simulate(Pictures::Decode(Bundles::Png(Qt::red)));
  OpenTool("WebCameraProfile");
  Remoting::Console& console = *Remoting::Console::Inst();
  EXPECT_THAT(console.Lines().All(),
              testing::IsSupersetOf({"get camera 0 name [Simulated camera]", "add command CreateCamera [i:int]"}));
  // Cameras count from 0, so with one camera the number 1 is refused and no picture appears.
  EXPECT_FALSE(console.Send("CreateCamera 1"));
  Play("expect-shown View no ; expect LastFrameSize 0");
  EXPECT_TRUE(console.Send("createcamera 0"));
  Play("expect-shown View yes");
  // The expected size is computed by encoding the same picture here, since it depends on the
  // encoder; the 51 must equal the value the tool uses.
  EXPECT_EQ(pilot.Text("LastFrameSize").toInt(), Pictures::EncodeJpeg(Pictures::Decode(Bundles::Png(Qt::red)), 51).size());
}

TEST_F(TesterTools, AChartSkipsABadScoreOrEndsAtIt) {
  // Holds a row without a score, one with a bad score, and one whose dart has a small t. The
  // three-dart chart skips the first two and ends at the third, so 62 is not read and 50 and 60
  // remain. The two-dart chart ends at the first bad score and keeps 50 alone.
  const QByteArray chart = "head\r\n50,D25,25,T1,x\r\n,\r\nx,1,1,1\r\n60,T20,1,50\r\n61,t20,1,1\r\n62,1,1,1\r\n";
  for (const char* name : {"Open-out-3", "Open-out-2", "master-out-50_50-1"})
    Files::Write(QString("Suggest/%1.csv").arg(name), chart);
  OpenTool("SuggestData");
  auto* charts = Scenes::FindScript<SuggestData>();
  // Loading the same chart twice must replace its rows; appending would give four instead of two.
  Play("tap doLoad_open_out_3 ; tap doLoad_open_out_3 ; tap doLoad_open_out_2");
  ASSERT_EQ(charts->lsData["open_out_3"].size(), 2);
  EXPECT_EQ(charts->lsData["open_out_3"][1].ToString(), "score : 60 , Dart1: 3-20 , Dart2: 0-1 , Dart3: 0-50 , ");
  ASSERT_EQ(charts->lsData["open_out_2"].size(), 1);
  // The third dart stays 0-0 although the row names T1, as this chart reads two darts.
  EXPECT_EQ(charts->lsData["open_out_2"][0].ToString(), "score : 50 , Dart1: 2-25 , Dart2: 0-25 , Dart3: 0-0 , ");
  EXPECT_EQ(charts->Test()->rowCount(), 5 + 5 + 3);
  EXPECT_EQ(TimesLogged("error i = 3"), 2);
  EXPECT_EQ(TimesLogged("score :"), 0);

  // This chart has bare line feeds and a row with a single dart, and both are accepted.
  Files::Write("Suggest/master-out-25_50-1.csv", "head\n40,D20\n");
  Play("tap DoLoadAll");
  EXPECT_EQ(charts->lsData.size(), 2 + 6);
  EXPECT_EQ(TimesLogged(" master-out-25_50-1 : score : 40 , Dart1: 2-20"), 1);
}

TEST_F(TesterTools, ABundleIsFetchedAndMayNameOnlyASceneOfTheApp) {
  const QTemporaryDir server;
  // The bundle lies in the server's folder, so opening the bench has to fetch it first.
  Files::Write(server.filePath("apk/TestBundle/Default.assetbundle"), Bundles::Pack("{}"));
  Play("content " + server.path() + " ; content done");
  OpenBench("TestAssetBundle");
  EXPECT_TRUE(pilot.WaitFor([&] { return TimesLogged("fetched and opened"); })) << Text("toolLog");

  // The name must match a scene of the app exactly. A path that leads to a real scene by a detour
  // through ".." is refused.
  Files::Write("TestScene.assetbundle", Bundles::Pack(R"({"scenes": ["../Darts/Game/Settings"]})"));
  OpenBench("TestSceneLoader");
  EXPECT_THAT(Text("toolLog"), HasSubstr("names no scene"));
  // Of two valid names the first is opened.
  Files::Write("TestScene.assetbundle", Bundles::Pack(R"({"scenes": ["Game/Settings", "Lobby/Home"]})"));
  OpenBench("TestSceneLoader");
  Play("until settingsScreen");
}

TEST_F(TesterTools, TheEditionSwitchShowsWhatThisEditionKeeps) {
  // Shows the parts kept in this edition, then those of another one chosen by button.
  OpenTool("SwitchObj");
  EXPECT_EQ(Text("parts"), "Default DefaultObjects Custom_QUILLMARK");
  Play("tap ShowDefault_QUILLMARK");
  EXPECT_EQ(Text("parts"), "Custom_BRANTMOORs Custom_QUILLMARK");
}

TEST_F(TesterTools, TheBenchesDoWhatTheirRowsSay) {
  OpenBench("TestJsonPath");
  EXPECT_THAT(Text("obj"), HasSubstr("\"RoundLimit\":3"));

  OpenBench("UITest");
  Play("tap DoShowHide_A ; tap DoShowHide_B ; expect panel B ; tap DoBack ; expect panel A ; tap DoBack ; expect panel A");

  OpenBench("UITest1");
  // Each color reads as # and six hex digits, seven characters. The left seven therefore belong to
  // t and the right seven to Text.
  const auto colors = [&] {
    return pilot.Find("t")->property("color").toString() + pilot.Find("Text")->property("color").toString();
  };
  const QString before = colors();
  Play("tap DoBlue");
  // DoBlue must leave t alone and change Text; bUpdate then makes the two equal.
  EXPECT_EQ(colors().left(7), before.left(7));
  EXPECT_TRUE(colors().endsWith("ff")) << "any blue is full";
  Play("tap bUpdate");
  EXPECT_EQ(colors().left(7), colors().right(7));

  OpenBench("TestUI_ShowButtons");
  Play("tap ShowPanel_2 ; expect panel \"Panel 2\" ; tap ShowTopLevelPanel ; key down ; expect-state focus HideTopLevelPanel");
  Play("key return ; expect-shown topLevel_Panel no");

  OpenBench("TestIns");
  // Two key presses throw two darts, so the third field stays empty. The sum is compared with the
  // total, which holds whatever the darts score.
  Play("key a ; key a ; wait 0.1 ; expect Text_ROUND R1 ; expect Text_D3 \"\"");
  EXPECT_EQ(Scenes::FindItems("StyleW").size(), 2);
  EXPECT_EQ(pilot.Text("Text_D1").toInt() + pilot.Text("Text_D2").toInt(), pilot.Text("Text_TOTOAL").toInt());

  OpenBench("TestInputKey");
  Play("key f5 ; wait 0.1");
  EXPECT_EQ(TimesLogged("Key down : F5"), 1);

  OpenBench("TestAlignController");
  Play("tap MoveTarget ; wait 0.1");
  // Checked first, because two items both still at the origin would also have equal positions.
  EXPECT_NE(pilot.Find("sourceObj")->position(), QPointF());
  EXPECT_EQ(pilot.Find("sourceObj")->position(), pilot.Find("targetObj")->position());

  OpenBench("TestSwitchImage");
  Play("drag Image0 Image2");
  EXPECT_EQ(TimesLogged("TestSwitchImage : (Image0) ---> (Image2)"), 1);
  const double width = pilot.Find("Image1")->width();
  // Three taps enlarge the image to 1.6 times its width, and the fourth returns it to exactly the
  // width it had.
  Tap("Image1", 3);
  EXPECT_NEAR(pilot.Find("Image1")->width(), 1.6 * width, 0.01);
  Tap("Image1", 1);
  EXPECT_EQ(pilot.Find("Image1")->width(), width);
  // One tap followed by a second's pause must not count as half of the double tap that comes next.
  Play("tap DoubleClick ; wait 1 ; expect DoubleClick \"Double taps: 0\"");
  Play("double-tap DoubleClick ; expect DoubleClick \"Double taps: 1\"");

  OpenBench("sTest");
  TakeSounds();
  // The stop comes before the first sound is due, and the two seconds would let it play if the
  // stop failed. Just the second start may be heard, hence a count of 1.
  Play("tap _TestPlaySoundsBySeconds ; tap _TestStopSounds ; wait 2 ; tap _TestPlaySoundsBySeconds ; wait 1.1");
  EXPECT_EQ(TakeSounds().count("WinnerTrackPlayer"), 1);

  OpenBench("Example");
  Play("tap SetTSeriesAnimation ; expect hitText T20 ; tap SetMarkAnimation ; until bigMark2 2");
  // The film must also go away by itself, without a tap.
  Play("tap SetRewardAnimation_Ton80 ; until awardFilm 3 ; wait 10 ; expect-shown awardFilm no");

  // PNG data under a .jpg name: the width of 16 shows that the picture was read by its contents,
  // not by its ending.
  Files::Write("image1.jpg", Bundles::Png(Qt::red));
  OpenBench("MoveImage");
  Play("tap ChangeTexture");
  EXPECT_EQ(pilot.Find("img")->implicitWidth(), 16);
  EXPECT_GT(pilot.Find("obj")->x(), 0);
}

}  // namespace
