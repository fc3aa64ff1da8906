/*
 * Plays board reports into the hidden board test and reads its counters, its log and the colours
 * of its fields. Open goes there through the settings and keeps the screen's script in test, so it
 * must run before Report and the helpers that use this pointer. The counters show the fields left,
 * the hits and the total score. A run goes in order, at random or over the points of the circuit
 * board, and starts anew after its banner or when a board connects.
 */
#include "board/input/KeyMapMGR.h"
#include "diagnostics/TesterTest.h"
#include "diagnostics/boardtest/BluetoothDartTarget.h"
#include "engine/Scenes.h"

namespace {

using testing::HasSubstr;

class BoardTest : public TesterTest {
protected:
  void Open(const QString& board = "Tern") {
    Play("board " + board + " ; tap settings ; until settingsScreen ; wait 0.5 ; tap appTab");
    EXPECT_THAT(Text("boardName"), HasSubstr(board.toStdString()));
    Tap("boardName", 2, 1);
    Play("expect-shown boardTest no ; tap boardName ; until boardTest ; wait 1");
    test = Scenes::FindScript<BluetoothDartTarget>();
  }
  // All within one frame: the test has no key filter.
  void Report(const QString& names) {
    for (const QString& name : names.split(' '))
      SimulatedBoard::Get().Press(*KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name)));
    pilot.Frame();
  }
  // Goes clockwise from 20 through each ring in the order of the letters, as the run in order
  // wants it. Four letters give 80 names.
  static QString Rings(const QString& letters) {
    QString names;
    for (const QChar ring : letters)
      for (const int number : {20, 1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9, 12, 5})
        names += ring + QString::number(number) + ' ';
    return names.trimmed();
  }
  std::string Counts() const { return Text("AREAno") + " " + Text("DARTno") + " " + Text("Fraction"); }
  std::string NewestEntry() const { return test->MessageLog()->stringList().value(0).toStdString(); }
  std::string Fields(QColor color) const { return test->colors.value().keys(color).join(' ').toStdString(); }

  BluetoothDartTarget* test = nullptr;
};

TEST_F(BoardTest, InOrderOnlyTheNextSegmentCountsAndEachKeyOnce) {
  Open();
  TakeSounds();
  // The run starts with D20, so D1 is a miss. The 82 fields are 80 segments and the two bulls.
  Report("D1");
  EXPECT_EQ(Counts(), "82 0 0");
  EXPECT_THAT(NewestEntry(), testing::StartsWith("0. DOUBLE 1        [ D - 1 ]\n    Score: 2        Total score: 0\n    BLE: "));
  EXPECT_THAT(TakeSounds(), testing::Contains("HitMissClip"));

  Report("D20");
  Play("expect NowFraction 40 ; expect NowFractionQ 20");
  Report("BACK");
  EXPECT_TRUE(test->isRight);
  // Both were reported before, so neither counts again: one hit and 40 points remain.
  Report("BACK D20");
  EXPECT_FALSE(test->isRight);
  EXPECT_EQ(Counts() + ' ' + Fields(test->hitColor), "81 1 40 BACK D20");
  Play("wait 1.4 ; expect NowFraction D20 ; wait 0.2");
  EXPECT_EQ(Text("NowFraction"), "");

  // The first four characters are D20 and its blank, already counted. The numbers 1 to 20 add up
  // to 210, taken 2 + 1 + 3 + 1 times that is 1470, and the bulls add 75: 1545.
  Report(Rings("DOTI").mid(4) + " SB DB OK");
  EXPECT_EQ(Counts(), "0 82 1545");
  EXPECT_THAT(NewestEntry(), HasSubstr("82. DOUBLE BULL 25")) << "what comes after the last is ignored";
  Play("wait 4.3 ; expect-shown SuccessfullyEnded yes ; wait 0.3 ; expect-shown SuccessfullyEnded no");
  EXPECT_EQ(Counts() + Fields(test->hitColor) + NewestEntry(), "82 0 0");
}

TEST_F(BoardTest, AtRandomEachTargetCountsOnceAndTheRunCompletesOnce) {
  Open();
  Play("tap OnRandom");
  Report("T20 T20");
  // At random MISS, BACK and OK are targets too, which makes 85. They carry no points, so the full
  // total is again 1545.
  EXPECT_EQ(Counts(), "84 1 60");
  EXPECT_TRUE(test->isRight);
  Report("MISS BACK OK DB SB " + Rings("TIDO"));
  EXPECT_EQ(Counts(), "0 85 1545");
  // T20 falls into the finished run and is ignored. D5 comes after the new start and gives 10.
  Play("wait 3 ; dart T20 ; wait 0.6 ; dart D5 ; wait 5");
  EXPECT_EQ(Counts(), "84 1 10");
  EXPECT_EQ(TakeSounds().count("WinnerTrackPlayer"), 1);
}

TEST_F(BoardTest, TheCircuitBoardHasThirteenPointsAndAResetEndsTheBanner) {
  Open();
  Play("tap OnPCBA");
  EXPECT_EQ(Fields(test->pointColor), "BULL D2 D9 I1 I20 I5 O11 O14 O6 OK T16 T4 T8");
  Report("T4 T4 T5 MISS");
  EXPECT_EQ(Counts() + ' ' + Fields(test->hitColor), "12 1 12 T4");
  Report("OK O6 I1 I20 DB I5 D2 D9 O14 O11 T8 T16");
  // The last wait outlasts the banner's own time. The reset must cancel the restart that was due
  // then, or the hit on T8 would be lost.
  Play("wait 1 ; expect-shown SuccessfullyEnded yes ; tap ClearFraction ; expect-shown SuccessfullyEnded no ; dart T8 ; wait 5");
  EXPECT_EQ(Counts(), "12 1 24");
}

TEST_F(BoardTest, AStuckSegmentIsNamedOrItsReportShown) {
  Open();
  Play("board 3E FF 62 ; wait 1 ; board 3E FF 54 ; expect NowFraction STUCK ; wait 1");
  EXPECT_THAT(Text("messageBox"), HasSubstr("Ring(T) , Number(20) , Code(3eff54)\nTRIPLE 20"));
  EXPECT_EQ(NewestEntry(), "0. TRIPLE 20        [ T - 20 ]\n    Statu: STUCK          Total score: 0\n    BLE: 3eff54");
  Play("wait 0.6 ; expect-shown messageBox no ; board 3E FF 00 ; expect NowFraction STUCK ; expect-shown messageBox no");

  // This report is not matched to a segment, so the box shows its bytes. Stuck reports count no
  // hit.
  Play("board Kite ; board 09 00 00 00 05 00 00 00 CC CC ; wait 0.5");
  EXPECT_THAT(Text("messageBox"), HasSubstr("Code(0900000005000000cccc)"));
  EXPECT_EQ(Counts(), "82 0 0");
}

TEST_F(BoardTest, ABoardThatComesBackStartsANewRunAndOnlyEscapeLeaves) {
  Open("Kite");
  Play("dart D20 BACK ; expect RSSItext \"rssi:-60 distance:2.51188643150958m\" ; board off ; wait 1");
  EXPECT_EQ(Counts(), "81 1 40");
  Play("board Rook-2 ; wait 1");
  EXPECT_EQ(Counts(), "82 0 0");
  // BACK is a key under test here and must not leave the screen. In the settings it leads home
  // again.
  Play("dart D20 ; expect DARTno 1 ; key escape ; until settingsScreen ; wait 1 ; dart BACK ; until home");
}

TEST_F(BoardTest, ItsButtonsAskForTheLinkAndScanAnew) {
  Open();
  Play("dart D20 ; tap BluetoothConnection");
  EXPECT_EQ(NewestEntry(), "Connected");
  // Asking for the link while connected just adds an entry. After a disconnect it starts a scan,
  // and the board that is found begins a new run.
  Play("expect DARTno 1 ; tap BluetoothDisconnect ; tap BluetoothConnection");
  EXPECT_EQ(NewestEntry(), "Disconnected") << "a scan lets go of the board";
  Play("wait 5 ; expect-shown boardTest yes ; expect DARTno 0 ; dart D20 ; expect DARTno 1");
}

TEST_F(BoardTest, TheGMPanelsHitsReachIt) {
  OpenTool("DartTarget");
  Play("tap btn_ShowHide ; tap Hits ; tap Do_Hit_X2 ; tap btn_hit_20 ; expect DARTno 1");
  // With the dock switch on, the panel's hit arrives as stuck, so the count stays at 1.
  Play("tap Toggle_Hit_Dock ; tap btn_hit_1 ; expect NowFraction STUCK ; expect DARTno 1 ; wait 2");
  Play("key escape ; expect-shown boardTest yes ; key escape ; until home ; expect-shown gmPanel yes");
}

TEST(BoardTestRun, TheTotalLoses9999At10000) {
  // 9990 + 60 is 10050, which has reached 10000, so 9999 comes off and 51 remains.
  SensorRun run{.TestMode = SensorRun::Random, .FractionN = 9990};
  run.Take(*KeyMapMGR::Find(20, IArea::TRIPLE));
  EXPECT_EQ(run.FractionN, 51);
}

}  // namespace
