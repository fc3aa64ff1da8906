/*
 * Enters darts by hand, over the number keys, the cricket keys, the drawn board and the key pad,
 * and checks which darts come out or how the game stands afterwards. Where only the dart's name
 * matters, a Listener takes the darts; elsewhere scripts of taps and waits run on a real game. The
 * waits in those scripts matter, since entry is locked while a turn passes and a decided game
 * holds back its result.
 */
#include <QQuickItem>
#include "board/input/CricketDoHit.h"
#include "board/input/DartTaker.h"
#include "board/input/KeyMapMGR.h"
#include "board/input/QuorKeyBoardScore.h"
#include "engine/Files.h"
#include "shell/GlobalData.h"
#include "support/GameTest.h"

namespace {

// Takes the darts in the game's place, so that no turn ends.
struct Listener : QObject, DartTaker {
  Listener() { Service<DartTaker>::Provide(this, this); }
  bool DoHit(const QString& keyCode) override {
    names << KeyMapMGR::GetKeyMapObjByKeyCode(keyCode)->name;
    return true;
  }
  // Empties the list as it reads it, so each case sees only its own darts.
  QString Take() { return std::exchange(names, {}).join(' '); }

  QStringList names;
};

class HandEntry : public GameTest {
protected:
  QRectF PlaceOf(const QString& name) const { return pilot.Find(name)->mapRectToScene(pilot.Find(name)->boundingRect()); }

  // The drawn board's fields by name, from the doubles inwards.
  static QStringList Fields() {
    QStringList names;
    for (const char* ring : {"D", "S", "T"})
      for (int number = 1; number <= 20; ++number) names << ring + QString::number(number);
    return names << "SB"
                 << "DB"
                 << "MISS";
  }
};

TEST_F(HandEntry, KeysMakeOneDartAtATime) {
  // Digits, D and T, B the bull, M a miss, C clear, = OK.
  const std::pair<const char*, const char*> cases[] = {
      {"18=", "S18"},   {"15D=", "D15"}, {"20T=", "T20"}, {"21=", "S2"},    {"37=", "S3"},      {"111=", "S11"}, {"0=", "MISS"},
      {"05D=", "MISS"}, {"B=", "SB"},    {"BD=", "DB"},   {"BT=", "SB"},    {"1B=", "SB"},      {"B5=", "SB"},   {"T20=", "S20"},
      {"=", ""},        {"D=", ""},      {"5C=", ""},     {"5DM=", "MISS"}, {"5T=5=", "T5 S5"},
  };
  // One listener serves all cases, but the keyboard is new for each, so nothing typed is carried
  // over. A digit that would lead past 20 is dropped: 21 stays 2, 111 stays 11. A leading 0 is a
  // miss whatever number follows, a ring pressed before the number does not count, and a ring
  // lasts for one dart, so 5T=5= gives T5 and then S5.
  Listener listener;
  for (const auto& [keys, darts] : cases) {
    QuorKeyBoardScore keyboard;
    for (const char key : std::string_view(keys)) {
      if (std::isdigit(key)) keyboard.SentInputScore_Keyboard(key - '0');
      if (key == 'D' || key == 'T') keyboard.PressMultiplier_Keyboard(key == 'D' ? 2 : 3);
      if (key == 'B') keyboard.PressBull();
      if (key == 'M') keyboard.PressMiss_Keyboard();
      if (key == 'C') keyboard.PressClear_Keyboard();
      if (key == '=') keyboard.PressOK_Keyboard();
    }
    EXPECT_EQ(listener.Take(), darts) << keys;
  }
}

TEST_F(HandEntry, KeysThatWouldGiveNoDartAreOff) {
  StartGame("ZEROONE_501 entry=hand");
  Play("tap switchEntry");
  // After 1 the keys 0, 1 and 9 make 10, 11 and 19; after 2 only the 0 fits, and after 3 no digit
  // does. A miss takes nothing more, and the bull has no triple.
  const std::pair<const char*, const char*> cases[] = {{"clear", "key0 key1 key9"},
                                                       {"key1", "key0 key1 key9 double triple"},
                                                       {"key2", "key0 double triple"},
                                                       {"key3", "double triple"},
                                                       {"key0", ""},
                                                       {"bull", "double"}};
  for (const auto& [first, usable] : cases) {
    Play(QString("tap clear ; tap ") + first);
    QStringList keys = {"key0", "key1", "key9", "double", "triple"};
    keys.removeIf([&](const QString& key) { return !pilot.Find(key)->isEnabled(); });
    EXPECT_EQ(keys.join(' '), usable) << first;
  }
}

TEST_F(HandEntry, NextEntersWhatIsTypedAndShowsAnAwardOrABust) {
  // On the party engine the turn's last dart leads to its sum, and a tap on.
  const auto goOn = [this] {
    Play("wait 2");
    if (pilot.IsShown("turnEnd")) Play("tap turnEnd ; wait 0.5");
  };
  for (const char* path : {"", " path=party"}) {
    SCOPED_TRACE(path);
    StartGame(QString("ZEROONE_501 entry=hand") + path);
    // Next enters the typed 20 and ends the turn after one dart: 501 - 20 = 481. Below, the third
    // 5 goes in the same way: 501 - 15 = 486.
    Play("tap switchEntry ; tap key2 ; tap key0 ; tap next");
    goOn();
    Play("expect-state players.0.score 481 ; expect-state thrower 1");
    Play("tap key5 ; tap enter ; tap key5 ; tap enter ; tap key5 ; tap next");
    goOn();
    Play("expect-state players.1.score 486 ; expect-state thrower 0");
    for (int dart = 0; dart < 3; ++dart) Play(QString("tap key2 ; tap key0 ; tap triple ; tap ") + (dart < 2 ? "enter" : "next"));
    Play("until awardFilm ; expect-state players.0.score 301");
  }
  // T20 is 60 against 40 left, so the turn is bust: the 40 stay and the other player throws.
  StartGame("ZEROONE_501 points=40,501 entry=hand");
  Play("tap switchEntry ; tap key2 ; tap key0 ; tap triple ; tap next ; wait 2 ; expect-shown turnEnd/\"Bust\" yes");
  Play("tap turnEnd ; wait 0.5 ; expect-state players.0.score 40 ; expect-state thrower 1");
}

TEST_F(HandEntry, TheSlotNamesTheMissRingInTheLanguage) {
  Play("language de");
  StartGame("ZEROONE_501 entry=hand");
  Play("hold MISS ; expect dart0 \"Daneben\" ; lift MISS ; expect dart0 \"Daneben\"");
}

TEST_F(HandEntry, CricketKeysKeepTheirRing) {
  Listener listener;
  CricketDoHit keys;
  // The ring holds over several hits: with 2, the numbers 20, 25, 0 and 7 give D20, DB, MISS and
  // D7. With 3 the 25 gives no dart, so twelve calls leave eleven names.
  for (const int multiplier : {1, 2, 3}) {
    keys.multiplier = multiplier;
    for (const int number : {20, 25, 0, 7}) keys.Do_Hit(number);
  }
  EXPECT_EQ(listener.Take(), "S20 SB MISS S7 D20 DB MISS D7 T20 MISS T7");
}

TEST_F(HandEntry, EveryFieldSendsItsDartAndTheLensNeverHidesUnderTheFinger) {
  StartGame("ZEROONE_501 entry=hand");
  // Set up once the game runs, so that the 126 darts of both window sizes come here and end no
  // turn.
  Listener listener;
  for (const QSize size : {QSize(1920, 1080), QSize(1080, 1920)}) {
    pilot.Resize(size);
    for (const QString& field : Fields()) {
      Play("hold " + field);
      EXPECT_TRUE(QRectF({}, size).contains(PlaceOf("lens"))) << qPrintable(field);
      EXPECT_FALSE(PlaceOf("lens").contains(PlaceOf(field).center())) << qPrintable(field);
      Play("lift " + field);
      EXPECT_EQ(listener.Take(), field);
    }
  }
}

TEST_F(HandEntry, TheTurnPassesByItselfWhereThatIsSet) {
  StartGame("ZEROONE_501 entry=hand prompt=3");
  // Nobody taps the sum away: the first player has 501 - 6 = 495, and after 6.5 seconds T20
  // already counts for the second, 501 - 60 = 441.
  Play("tap S1 ; tap S2 ; tap S3 ; wait 4 ; expect-shown turnEnd yes ; wait 2.5 ; tap T20");
  EXPECT_EQ(Scores(), "495 441");
}

TEST_F(HandEntry, ADecidedGameWaitsForWhoAsksForItsResult) {
  const struct {
    const char *game, *before, *last;
  } cases[] = {
      {"ZEROONE_301 points=40", "", "tap D20"},
      {"ZEROONE_301 points=40", "tap switchEntry", "tap key2 ; tap key0 ; tap double ; tap next"},
      {"ZEROONE_301 points=40 players=2v2", "tap S10", "tap S15 ; tap S15"},
      {"MATCH_FRIENDLY legs=ZEROONE_301 points=40", "", "tap D20"},
      {"ZEROONE_301 players=1 rounds=1", "tap S1 ; tap S2", "tap next"},
      {"BULLHUNTER_2550 players=1", "tap SB ; tap miss ; tap miss ; tap turnEnd ; wait 0.5 ; tap miss ; tap miss", "tap next"},
  };
  for (const auto& [game, before, last] : cases) {
    SCOPED_TRACE(std::string(game) + ": " + last);
    StartGame(QString(game) + " entry=hand");
    Play(before);
    // The state before the deciding step. That step can hold several darts, such as the two S15,
    // so undo is tapped until the count is back rather than once.
    const QString scores = Scores();
    const int darts = Game().DartsThrown();
    Play(QString(last) + " ; wait 5 ; expect-shown winner no ; expect-shown turnEnd/\"Result  →\" yes");
    while (Game().DartsThrown() > darts) Play("tap undo");
    EXPECT_EQ(Scores(), scores);
    EXPECT_EQ(Game().DartsThrown(), darts);
    Play(QString(last) + " ; wait 1 ; tap turnEnd ; until winner");
  }
  StartGame("ZEROONE_301 players=1 rounds=1 entry=hand");
  // The second half of a double tap must not count as asking for the result; a separate tap a
  // second later does.
  Play("tap S1 ; double-tap next ; wait 1 ; expect-shown winner no ; tap next ; until winner");
}

TEST_F(HandEntry, TheResultComesByItselfAfterARobotsDartAndWhereThatIsSet) {
  Play("game ZEROONE_301 robots=0,3 points=301,20 entry=hand ; tap next ; wait 1");
  Throw("S20");  // as the robot does
  Play("until winner 2 ; game ZEROONE_301 points=20 entry=hand prompt=3 ; tap S20 ; wait 4 ; expect-shown winner no");
  Play("until winner 2");
}

TEST_F(HandEntry, EntryAndNextAreOffWhileATurnPassesAndForARobot) {
  const auto usable = [this] {
    QStringList names = {"touchBoard", "keys", "miss", "next", "undo"};
    names.removeIf([&](const QString& name) { return !pilot.Find(name)->isEnabled(); });
    return names.join(' ');
  };
  StartGame("ZEROONE_501 players=3 robots=0,0,1 entry=hand");
  Play("tap S1 ; tap S1 ; tap next");
  EXPECT_EQ(usable(), "undo");
  ASSERT_TRUE(pilot.WaitFor([] { return Manager().curOrderPlayerIndex() == 1; }));
  // The next player is already set, but entry is still locked at this point and opens only shortly
  // after.
  Play("wait 0.3");
  EXPECT_EQ(usable(), "undo");
  Play("wait 0.15 ; tap S2 ; tap S2 ; tap S2 ; tap turnEnd ; wait 1");
  EXPECT_EQ(usable(), "undo");
  // A dart during the robot's turn scores nothing, so the third player stays at 501. Undo then
  // takes back the second player's last S2, and S3 replaces it: 501 - 2 - 2 - 3 = 494.
  Play("dart T20");
  EXPECT_EQ(Scores(), "499 495 501");
  Play("tap undo ; tap S3");
  EXPECT_EQ(Scores(), "499 494 501");
}

TEST_F(HandEntry, TheKeyPadPlaysBesideTheScreen) {
  StartGame("ZEROONE_501 entry=hand");
  GlobalData::Get().ProductDevice = GlobalValues::Product_Device::Heron;
  // AT scores 20 and DT 60. The 7 typed but not entered is dropped when the pad's dart comes,
  // while the entered 5 counts: 20 + 5 + 60 = 85.
  Play("tap switchEntry ; tap key7 ; type AT ; wait 1 ; tap key5 ; tap enter ; type DT ; wait 1 ; expect total 85");
}

using KeyPadUnit = AppTest;

// ZU is OK, ZX back and ZL a miss; the other pairs are ring and number.
TEST_F(KeyPadUnit, PlaysAWholeGameAndTheNextOne) {
  const auto press = [this](const QString& codes, int rest) {
    for (const QString& code : codes.split(' ')) Play("type " + code + " ; wait 1");
    Play(QString("wait %1").arg(rest));
  };
  Files::Write("device.info", "Heron=this");
  StartApp();
  Play("until IdleButton ; tap idle0 ; tap play ; tap RightArea ; until chooseGame ; wait 1");
  press("ZU ZU ZX ZU ZU", 8);
  press("DT DT DT ZU", 5);
  // The three DT above leave 301 - 180 = 121. Here the miss scores nothing and ZX takes ZA back,
  // so AZ and ZC make up the 56 from 301 down to 245.
  press("ZL ZA ZX AZ ZC ZU", 5);
  Play("expect-state players.0.score 121 ; expect-state players.1.score 245 ; expect-state round 2");
  press("DT BK AZ", 20);
  Play("expect-state scenes.1 Game/Ranking ; expect-state ranking.0 \"Player 1\"");

  press("ZU", 8);
  press("AT", 0);
  Play("expect-state players.0.score 281 ; expect-state players.1.score 301");
}

}  // namespace
