/*
 * Checks where a key goes once it has arrived: to the running game as a dart, to a message box, or
 * to the back and OK actions of a screen. Keys come in through the simulated board, through
 * GMToolController directly, or from the keyboard. On the way a time filter drops keys that follow
 * too closely and holds a miss back for a moment. The flag isGameRunning decides between game and
 * screen, and TakeHits and TakeActions show which of them got the key.
 */
#include "board/BoardTest.h"
#include "board/input/GMToolController.h"
#include "engine/Scenes.h"
#include "players/UserFile.h"

namespace {

class HitRouter : public BoardTest {
protected:
  // A screen whose back and OK actions write its name down.
  QQuickItem* OpenScreen(const QString& name) {
    QQmlComponent source(&Scenes::Get().engine);
    source.setData("import QtQuick; import Darts.Board; Item { ReportBleLog {} }", {});
    QQuickItem* screen = Scenes::Get().Make(&source, GMToolController::Inst()->Item());
    // The actions are registered for the Script inside the screen, and the newest registration
    // whose screen is shown gets the keys.
    GMToolController::RegUIEvent(
        screen->findChild<Script*>(), [this, name] { actions << name + " back"; }, [this, name] { actions << name + " ok"; });
    return screen;
  }
  QString TakeActions() { return std::exchange(actions, {}).join(", "); }

  QStringList actions;
};

TEST_F(HitRouter, TheFilterSortsOutWhatFollowsTooClosely) {
  // A miss is held for about half a second: nothing has come after 0.45, but it is there after
  // 0.55. After a dart, a miss is dropped at 0.7 seconds and counts at 0.9.
  const std::pair<const char*, const char*> cases[] = {
      {"S1 0.1 S2 0.25 S3", "S1 S3"},  // the gaps add up
      {"MISS 0.45", ""},
      {"MISS 0.55", "MISS"},
      {"MISS 0.1 OK 1", "OK"},    // pressing a key shakes the miss sensor
      {"5000 0.1 T20 1", "T20"},  // a miss in the codes' second form
      {"S1 0.7 MISS 1", "S1"},
      {"S1 0.9 MISS 1", "S1 MISS"},
      {"MISS 0.1 MISS 1", ""},
  };
  Play("board Tern");
  for (const auto& [steps, expected] : cases) {
    for (const QString& step : QString(steps).split(' ')) {
      // Codes are tried before numbers, as "5000" would otherwise be taken for a waiting time.
      if (KeyMapMGR::GetKeyMapObjByKeyCode(step))
        GMToolController::Inst()->OnRecvKey(step);
      else if (step[0].isDigit())
        pilot.Wait(step.toDouble());
      else
        GMToolController::Inst()->OnRecvKey(KeyMapMGR::KeyCodeOfName(step));
    }
    EXPECT_EQ(TakeHits(), expected) << steps;
    // Lets out a miss that is still held, as in "MISS 0.45", and throws it away, so that no case
    // reaches into the next.
    pilot.Wait(2);
    TakeHits();
  }
}

TEST(KeyFilter, TheFirstDartPassesAlthoughTheClockHasOnlyJustStarted) {
  EXPECT_EQ(KeyTimeFilter().Judge(false, 0), KeyTimeFilter::Verdict::Pass);
}

TEST_F(HitRouter, AHeldBackMissCountsNeitherForTheNextPlayerNorWithoutAGame) {
  GMToolController::Inst()->Do_Hit("0");
  GMToolController::Inst()->DropHeldMiss();
  pilot.Wait(1);
  GMToolController::Inst()->Do_Hit("miss");
  // The game ends while the miss is held, and the miss must notice that when its time comes.
  isGameRunning = false;
  pilot.Wait(1);
  EXPECT_EQ(TakeHits(), "");
}

TEST_F(HitRouter, ManualHitsNameTheirKeyByValue) {
  GMToolController::Inst()->_IArea = IArea::TRIPLE;
  for (const char* value : {"20", "25", "pass", "back", "", "stuck", "21"}) {
    GMToolController::Inst()->Do_Hit(value);
    // The pause lets a held miss out before the next value. Seven values give four hits; the
    // others name no key and are passed over.
    pilot.Wait(1);
  }
  EXPECT_EQ(TakeHits(), "T20 OK BACK MISS");
}

TEST_F(HitRouter, StoredTimeOutsHold) {
  // With 1500 stored, S2 comes too soon after S1 and S3 does not. "soon" is no number, and the
  // miss still gets through.
  UserFile::SetBLETimeoutKeyKey("1500");
  UserFile::SetBLETimeoutMissOk("soon");
  Restart();
  Service<DartTaker>::Provide(&owner, this);
  Play("dart S1 S2 S3 MISS");
  EXPECT_EQ(TakeHits(), "S1 S3 MISS");
}

TEST_F(HitRouter, OutsideAGameBackAndOkGoToTheNewestScreenThatIsShown) {
  isGameRunning = false;
  OpenScreen("lobby");
  QQuickItem* panel = OpenScreen("panel");
  Play("dart T20 MISS OK BACK");
  EXPECT_EQ(TakeActions(), "panel ok, panel back");
  EXPECT_EQ(TakeHits(), "");

  // A hidden screen is passed over but keeps its place: shown again it comes first, and once
  // destroyed it leaves the keys to the lobby.
  panel->setVisible(false);
  Play("dart BACK");
  panel->setVisible(true);
  Play("dart BACK");
  Destroy(panel);
  Play("dart BACK");
  EXPECT_EQ(TakeActions(), "lobby back, panel back, lobby back");
}

TEST_F(HitRouter, InAGameOnlyEscapeReachesTheScreen) {
  OpenScreen("game");
  Play("dart BACK OK ; key escape");
  EXPECT_EQ(TakeActions(), "game back");
  EXPECT_EQ(TakeHits(), "BACK OK");
}

TEST_F(HitRouter, KeysDoNotReachTheScreenBehindADialog) {
  isGameRunning = false;
  OpenScreen("lobby");
  MessageBox::ShowSubmit("Sure?", "", "Yes", "No")->OnResult(&owner, [this](auto answer) {
    actions << (answer == MessageBoxResult::CANCEL ? "no" : "yes");
  });
  // The board's OK neither answers the question nor reaches the lobby. The first Escape cancels
  // the box, and the second finds the lobby free.
  Play("dart OK ; key escape ; key escape");
  EXPECT_EQ(TakeActions(), "no, lobby back");
}

TEST_F(HitRouter, ABoxWithNothingToChooseGoesWithEveryKeyButNeverOutOfTheApp) {
  OpenScreen("lobby");
  for (const bool runs : {false, true}) {
    isGameRunning = runs;
    for (const char* key : {"dart OK", "dart BACK", "key escape", "key return"}) {
      MessageBox::ShowConfirm("Signed out", "", "OK"), MessageBox::ShowConfirmEx("Too late", "", "OK");
      // Three presses meet three boxes. The two plain ones go, while the one made with true as its
      // last argument stays and has to be removed by hand.
      const auto toTheStore = MessageBox::ShowConfirm("New version", "", "OK", {}, true);
      Play(QString("%1 ; wait 1 ; %1 ; wait 1 ; %1 ; wait 1").arg(key));
      EXPECT_EQ(BoxTitle(), "New version") << key << runs;
      MessageBox::Remove(toTheStore);
    }
  }
  EXPECT_EQ(TakeActions() + TakeHits(), "");
}

TEST_F(HitRouter, AStuckSegmentIsNamedForASecondAndScoresNothing) {
  // 3E FF announces a stuck key and 62 is the segment, the first byte of the code for the inner
  // single 1.
  Play("board 3E FF 62");
  EXPECT_EQ(BoxMessage(), "1 single inner");
  // The second report comes at 0.8 seconds and gets a full second of its own: it still stands at
  // 1.6 and is gone at 1.9.
  Play("wait 0.8 ; board 50 3E E0 ; wait 0.8");
  EXPECT_EQ(BoxMessage(), "20 triple");
  Play("wait 0.3");
  EXPECT_EQ(BoxTitle(), "");

  // Without a segment there is nothing to name, and the Kite packet, with its checksum 0B + 08 +
  // CC = DF, raises no box either.
  Play("board 3E FF ; board Kite ; board 09 00 00 00 05 00 0B 08 CC DF");
  EXPECT_EQ(BoxTitle(), "");
  EXPECT_EQ(TimesLogged("is stuck"), 1);
  EXPECT_EQ(TakeHits(), "");
}

TEST_F(HitRouter, TheKeyPadTypesDartsAndFindsItsStepAgain) {
  Load("Checks/BoardHome");
  Play("type AT ; wait 1");
  EXPECT_EQ(TakeHits(), "") << "only in its own edition";

  GlobalData::Get().ProductDevice = GlobalValues::Product_Device::Heron;
  // In "AAR" the stray first A is dropped and AR gives S18. "d" and "t" make T20 in spite of the
  // five seconds between them, and ZV, the stuck key, scores nothing.
  Play("type AT ; wait 1 ; type AAR ; wait 1 ; type d ; wait 5 ; type t ; wait 1 ; type ZV ; wait 1 ; type ZL ; wait 1");
  EXPECT_EQ(TakeHits(), "S20 S18 T20 MISS");

  // Letters typed into a text field belong to the field and throw no darts.
  Play("tap field ; type AT ; wait 1");
  EXPECT_EQ(TakeHits(), "");
}

}  // namespace
