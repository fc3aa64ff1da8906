/*
 * Plays the Cricket kinds by script and checks marks, points, endings, rankings, drawn colours,
 * sounds and pauses. Start() loads a bare scene and Throw() plays the darts, after which Table()
 * condenses the screen into one word for each side, while Results() reads the kept records. Tests
 * that look up drawn items by name call StartGame() directly and so do without the bare scene.
 * Scripts follow the order of turns, so a bar more or less gives the later darts to another
 * player.
 */
#include <set>
#include "engine/Scenes.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/presentation/menu/GameData.h"
#include "support/GameTest.h"

namespace {

// Compared for equality with colours read from drawn items, and indexed by a side's color, so both
// the values and their order have to match the screen.
const QColor lampColor("#fff1dc"), playerColors[] = {"#ff6852", "#ffc524", "#3fd17c", "#5cb0ff"};

// Closes 20 to 15 in two turns, while one opponent lets his pass.
#define SIX_CLOSED "T20 T19 T18 | | T17 T16 T15 | "

class CricketGame : public GameTest {
protected:
  // The kind has to lead the settings: it completes the name CRICKET_ and decides by its prefix
  // whether the Scram scene is loaded.
  void Start(const QString& kindAndSettings) {
    const bool isScram = kindAndSettings.startsWith("SCRAM");
    StartGame("CRICKET_" + kindAndSettings + (isScram ? " scene=Checks/BareScram" : " scene=Checks/BareCricket"));
  }

  // As the screen has them, a word for each side: "3X00000=40"; X is sealed, and ! is out.
  static QString Table() {
    QStringList sides;
    for (int side = 0; side < Screen().sideCount; ++side) {
      const SideState& shown = Screen().Side(side);
      QString word;
      // Sealing is kept for a target and not for a side, so an X replaces the marks in every
      // side's word. The slots run from 20 down to 15, then the bull, unless targets are drawn.
      for (int slot = 0; slot < 7; ++slot)
        word += Screen().sealedTargets.value()[slot] ? "X" : QString::number(shown.marks.value()[slot]);
      sides << word + '=' + QString::number(shown.score) + (shown.isOut ? "!" : "");
    }
    return sides.join(' ');
  }

  static QString Results(const char* line) {
    QStringList values;
    for (const RecordPtr& record : GameRecordMGR::Inst()->GetGameRecordsByIndex()) values << record->getCustomScoreValue(line);
    return values.join(' ');
  }

  static QString Triple(int target) { return target == 25 ? "DB" : "T" + QString::number(target); }
  // Both numbers count from zero, and the first is the player's seat: "1/2" is seat 1 in the third
  // round. In 2v2, seats 0 and 1 are partners, as are 2 and 3.
  static QString Turn() { return QString("%1/%2").arg(Manager().curOrderPlayerIndex()).arg(Manager().curGameRoundIndex()); }
};

// D20 T20 S20 makes six marks: three close the 20, and three more score 3 x 20 = 60. SB DB DB
// likewise leaves two marks over, 2 x 25 = 50. With marks=321000 the 19 needs one more, so T19
// closes it and scores 2 x 19 = 38. In cut-throat the surplus goes to those who are still open, in
// no-score the closed targets are counted, and in Scram the first side scores on what the other
// has not yet closed. In 2v2 the handicap of a side's first seat applies.
TEST_F(CricketGame, DartsMarkAndScoreByTheRules) {
  const struct {
    const char *settings, *darts, *table;
  } cases[] = {
      {"STCRICKET", "S20 D19 T14", "1200000=0 0000000=0"},
      {"STCRICKET", "D20 T20 S20", "3000000=60 0000000=0"},
      {"STCRICKET", "SB DB DB", "0000003=50 0000000=0"},
      {"STCRICKET", "T19 | D19 T19 T19 | T19", "0X00000=0 0X00000=0"},
      {"STCRICKET players=1", "D20 T20 T20", "X000000=0"},
      {"STCRICKET players=3", "T20 | T20 S20 | D20 | S20", "3000000=20 3000000=20 2000000=0"},
      {"STCRICKET", "T20 T20 BACK S19", "3100000=0 0000000=0"},
      {"STCRICKET", "T20 | T20 BOUNCE | S20", "3000000=20 0000000=0"},
      // Handicaps.
      {"STCRICKET marks=321000,300002 points=0,80", "T19 T20", "X310000=38 X000020=80"},
      {"STCRICKET players=2v2 marks=100000,222222,030000,222222 points=10,20,30,40", "", "1000000=10 0300000=30"},
      {"STCRICKET players=2v2 points=10,20,30,40", "D20 | S1 | D20 | T19 S19", "3000000=30 0300000=49"},
      // Cut-throat.
      {"CUTTHROAT players=3 points=50", "T20 | T20 | S20 | T20", "3000000=0 3000000=0 1000000=60"},
      {"CUTTHROAT players=3", "T20 S20 | T20 | | S20", "3000000=0 3000000=20 0000000=40"},
      {"CUTTHROAT players=2v2", "T20 S20 | T19 | S20 | S19", "3000000=19 0300000=40"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB", "3333333=0 3000000=0 0000000=20!"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB | | T20", "3333333=0 3000000=0 0000000=20!"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB | BACK", "3333332=0 3000000=0 0000000=20"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB BOUNCE", "3333332=0 3000000=0 0000000=20"},
      // No-score.
      {"NOSCORE marks=330000,000000", "", "3300000=2 0000000=0"},
      {"NOSCORE", "D20 T20 T20", "3000000=1 0000000=0"},
      {"NOSCORE", "T20 T19 BACK", "3000000=1 0000000=0"},
      {"NOSCORE players=2v2", "D20 | T19 | S20 T18", "3030000=2 0300000=1"},
      // Scram.
      {"SCRAM points=100 marks=111111", "T20 DB S7", "3333333=110 0000000=0"},
      {"SCRAM", "S20 | S20 T20 D19 | T20 S19", "X333333=39 X200000=0"},
      {"SCRAM", "| S20 T20 BACK", "3333333=0 1000000=0"},
      {"SCRAM players=2v2", "S20 | D20 | S20 | S20 | S20", "X333333=40 X000000=0"},
  };
  for (const auto& [settings, darts, table] : cases) {
    Start(settings);
    Throw(darts);
    EXPECT_EQ(Table(), table) << settings << ": " << darts;
    // A side that closes everything or drops out must not cut a turn short: a turn that is over
    // here has had its three darts.
    EXPECT_FALSE(Game().IsTurnOver() && Game().DartsThrown() < 3) << settings << ": " << darts;
    EXPECT_FALSE(Game().HasWinner()) << settings << ": " << darts;
  }
}

// The average is marks x 3 / darts. After SIX_CLOSED, DB DB brings the marks to 18 + 4 = 22 in 8
// darts, which is 8.25, and the fourth bull mark scores 25. The winner's unthrown third dart is
// not counted, but passed turns count in full: in the first SCRAM row one mark in three turns
// gives 1 x 3 / 9 = 0.33. There the second side draws level with S20, S1 changes nothing, and S15
// wins at 35.
TEST_F(CricketGame, GamesEndAndAreRanked) {
  const struct {
    const char *settings, *darts, *scores, *averages, *ranking;
  } cases[] = {
      {"STCRICKET", SIX_CLOSED "| DB DB", "25 0", "8.25 0.00", "0 1"},
      // Behind, or level above nil, he has to score on.
      {"STCRICKET points=0,25", SIX_CLOSED "| DB DB S1 | | SB", "50 25", "6.90 0.00", "0 1"},
      // At 0:0 closing everything wins, against the better average.
      {"STCRICKET", "T20 T19 T18 | T20 T19 T18 | T17 T16 T15 | T17 T16 T15 | MISS DB SB", "0 0", "7.00 9.00", "0 1"},
      {"STCRICKET players=1", "T20 T19 T18 | T17 T16 T15 | DB DB", "0", "7.88", "0"},
      // Three play until everything is sealed.
      {"STCRICKET players=3 marks=333333", "DB SB | DB DB | S1 DB DB", "0 25 0", "3.00 4.00 3.00", "1 0 2"},
      {"STCRICKET players=4 rounds=1", "S20 | T19 S19 | D20 | |", "0 19 0 0", "1.00 4.00 2.00 0.00", "1 2 0 3"},
      {"STCRICKET players=2v2 marks=000000,000000,333333,000000", "S20 | DB S20 | S1 | SB", "0 0 20 20", "0.50 0.50 3.00 3.00",
       "2 3 0 1"},
      {"CUTTHROAT marks=333333,000000", "DB SB S1 | | S15", "0 15", "3.00 0.00", "0 1"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB | | S19", "0 19 20", "3.75 0.00 0.00", "0 1 2"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "| | T19 | S20 DB SB | | S19", "0 19 20", "2.14 0.00 3.00", "0 1 2"},
      // The last two are level and have nothing left to throw at: without a limit it would never end.
      {"CUTTHROAT players=3 rounds=0 marks=333333,333333,000000", "S20 DB SB | DB SB", "0 0 20", "4.00 4.50 0.00", "1 0 2"},
      {"CUTTHROAT players=2v2 marks=000000,000000,333333,000000", "| DB DB", "25 25 0 0", "0.00 0.00 6.00 6.00", "2 3 0 1"},
      {"NOSCORE marks=300000,333333", "T20 | DB DB", "1 7", "0.00 6.00", "1 0"},
      {"NOSCORE players=2v2 rounds=1", "T20 | T19 T18 |", "1 1 2 2", "3.00 3.00 6.00 6.00", "2 3 0 1"},
      // Level is not enough for the second side; one point more is.
      {"SCRAM", "S20 | " SIX_CLOSED "| DB SB PROMPT | S20 S1 S15", "20 35", "0.33 6.27", "1 0"},
      {"SCRAM", "T20 | " SIX_CLOSED "| DB SB PROMPT | S20 | " SIX_CLOSED "| DB SB", "60 20", "4.24 3.88", "0 1"},
  };
  for (const auto& [settings, darts, scores, averages, ranking] : cases) {
    SCOPED_TRACE(std::string(settings) + ": " + darts);
    Start(settings);
    Throw(darts);
    // Some games end after a pause, so the records are read once the winner is shown. A failure
    // here leaves the test, and the remaining rows are not played.
    ASSERT_TRUE(pilot.WaitFor([] { return Screen().isWinnerShown.value(); }));
    EXPECT_EQ(Scores(), scores);
    EXPECT_EQ(Results("SCORE"), scores);
    EXPECT_EQ(Results("MPR"), averages);
    EXPECT_EQ(Ranking(), ranking);
  }
}

TEST_F(CricketGame, ANoScoreTurnBringsTheNumbersItCloses) {
  Start("NOSCORE marks=003000");
  // The handicap has already closed the 18, so T18 brings nothing; D20 and T20 together close the
  // 20, which makes 1.
  Throw("T18 D20 T20");
  EXPECT_EQ(Screen().turnScore, 1);

  StartGame("CRICKET_NOSCORE players=2v2 marks=200000");
  // T20 and T18 each close a number while D19 leaves the 19 one short, hence 2. The two bars pass
  // the opponent and reach the partner, whose T19 completes the shared 19 for 1.
  Throw("T20 D19 T18 | | T19");
  Play("key escape ; tap GAMEDATA");
  EXPECT_EQ(Scenes::Get().FindScript<GameData>()->rows.value(),
            QVariantList({QStringList{"R1", "T20", "D19", "T18", "2"}, QStringList{"R2", "T19", "", "", "1"}}));
}

TEST_F(CricketGame, RandomTargetsAreDrawnForEveryGame) {
  std::set<QList<int>> draws;
  std::set<int> numbers;
  Start("RANDOM");
  for (int game = 0; game < 40; ++game) {
    Game().RestartGame();
    const QList<int> targets = Screen().targets;
    // The search looks for a neighbour that is equal or smaller. Finding none proves both the
    // rising order and that no number is drawn twice.
    EXPECT_EQ(std::ranges::adjacent_find(targets, std::greater_equal()), targets.end()) << "seven different ones, rising";
    EXPECT_EQ(Manager().WhiteHorseconditionKeys(), targets);
    draws.insert(targets);
    numbers.insert(targets.begin(), targets.end());
  }
  EXPECT_EQ(draws.size(), 40u);
  EXPECT_EQ(numbers.size(), 21u);
  EXPECT_EQ(*numbers.rbegin(), 25);
}

TEST_F(CricketGame, AHiddenTargetShowsOnceItIsMarked) {
  Start("HIDDEN");
  const QList<int> covered(7, -1);
  // The screen shows -1 for a covered target, so the number to throw at has to come from the game
  // itself.
  const int third = Manager().WhiteHorseconditionKeys()[2];
  EXPECT_EQ(Screen().targets.value(), covered);
  EXPECT_TRUE(Screen().litFields.value().isEmpty());
  // The bar hands the dart to the opponent: a mark by either side uncovers the target for both.
  Throw("| S" + QString::number(third));
  EXPECT_EQ(Screen().targets.value(), QList<int>({-1, -1, third, -1, -1, -1, -1}));
  EXPECT_EQ(Screen().litFields.value(), QStringList{QString::number(third)});
  Throw("BACK");
  EXPECT_EQ(Screen().targets.value(), covered);
}

// L is lit: the thrower has to close it. P has his colour, and brings him points. X is out, - is dark. The rim lights those that
// he has to close, and after them the others.
TEST_F(CricketGame, TheBandSaysWhatATargetIsWorthToTheThrower) {
  // In the first row the 20 is closed by both sides and is X. The thrower has closed the 19 and
  // the opponent has one mark there, so it is P. The 18 is closed by the opponent alone and still
  // L for the thrower, who lacks one mark. A bar at the end of a script switches to the next
  // player's view.
  const struct {
    const char *settings, *darts, *fields;
  } cases[] = {
      {"STCRICKET marks=332010,313023", "", "XPLLLLL"},
      {"STCRICKET marks=332010,313023", "T19 T18", "XPXLLLL"},
      {"STCRICKET marks=332010,313023", "T19 | 4", "XLPLLPL"},
      {"STCRICKET players=3 marks=333000,300000,330000 entry=hand", "|", "XLLLLLL"},
      {"CUTTHROAT players=4 marks=300000", "", "XLLLLLL"},
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB", "XPPPPPP"},  // only who is out has 20 open
      {"CUTTHROAT players=3 marks=333333,300000,000000", "S20 DB SB |", "XLLLLLL"},
      {"NOSCORE marks=332010,313023", "", "X-LLLLL"},
      {"HIDDEN", "", "-------"},
      {"SCRAM", "S20", "PPPPPPP"},
      {"SCRAM", "| 4 T20", "XLLLLLL"},
  };
  for (const auto& [settings, darts, fields] : cases) {
    SCOPED_TRACE(std::string(settings) + ": " + darts);
    StartGame(QString("CRICKET_") + settings);
    Throw(darts + QString(" 0.5"));
    const QColor own = playerColors[Screen().Side(Screen().throwingSide).color];
    QString shown;
    for (int slot = 0; slot < 7; ++slot) {
      const QColor color = pilot.Find(QString("target%1").arg(slot))->property("color").value<QColor>();
      // The order of the tests matters: lamp and own colour are matched first, then a colour with
      // almost no alpha is taken as X, and what is left is dark.
      shown += color == lampColor ? 'L' : color == own ? 'P' : color.alpha() < 9 ? 'X' : '-';
    }
    EXPECT_EQ(shown, fields);
    QString lit;
    for (const int target : Screen().targets.value()) lit += Screen().litFields.value().contains(QString::number(target)) ? 'x' : '.';
    // While one target is still to be closed, the rim may light those alone; P takes over when
    // there is no L. So "XPLLLLL" expects "..xxxxx", and "PPPPPPP" expects all seven lit.
    const QChar aim = shown.contains('L') ? 'L' : 'P';
    // This overwrites the letters in place, so the comparison with the row's fields has to come
    // before it.
    for (QChar& field : shown) field = field == aim ? 'x' : '.';
    EXPECT_EQ(lit, shown);
  }
}

TEST_F(CricketGame, PastRoundsStayInTheirPlayersColour) {
  StartGame("CRICKET_STCRICKET");
  Throw("T20 | | S19");
  for (const auto& [round, hue] : {std::pair("historyRound0", playerColors[0].hueF()), {"historyRound1", lampColor.hueF()}}) {
    QColor mark;
    // The named item is just the way into its row; the marks are among its siblings. If none has
    // hits, the colour stays invalid and the brightness check fails.
    for (const QQuickItem* item : pilot.Find(round)->parentItem()->childItems())
      if (item->property("hits").toInt() > 0) mark = item->property("player").value<QColor>();
    EXPECT_NEAR(mark.hueF(), hue, 0.03) << round;
    EXPECT_GT(mark.valueF(), 0.6) << round;
  }
}

TEST_F(CricketGame, ScramsRoleLeavesThePointsToBeatInView) {
  StartGame("CRICKET_SCRAM");
  auto placeOf = [this](const char* name) {
    const QQuickItem* item = pilot.Find(name);
    return item->mapRectToScene(item->boundingRect());
  };
  EXPECT_LT(placeOf("scramRole").bottom(), placeOf("side1").top());
}

TEST_F(CricketGame, AJapaneseNameCanBeReadBesideTheRound) {
  Play("size 1920x1080 ; language ja");
  StartGame("CRICKET_CUTTHROAT");
  Throw("S1");
  EXPECT_GT(pilot.Find("gameName")->property("font").value<QFont>().pixelSize(), 24);
  Play("fits");
}

TEST_F(CricketGame, ADartSoundsAndIsWrittenByWhatItMarked) {
  Start("STCRICKET");
  auto soundOf = [this](const char* dart) {
    TakeSounds();
    Throw(dart);
    return TakeSounds().value(0);
  };
  const QString miss = soundOf("MISS");
  EXPECT_EQ(soundOf("T14"), miss);
  EXPECT_EQ(soundOf("T20"), "HitTriple20Clip");
  Throw("|");
  EXPECT_EQ(soundOf("T20"), "CloseLineSound");
  EXPECT_EQ(soundOf("T20"), miss);
  EXPECT_EQ(Screen().dartsCount.value(), QList<bool>({true, false}));
  Throw("|");
  // The first three entries are his first turn, MISS, T14 and T20, of which only the last marked.
  // -1 stands for a dart not yet thrown in the turn that has just begun.
  EXPECT_EQ(Screen().roundMarks.value(), QList<int>({0, 0, 3, -1, -1, -1}));
}

TEST_F(CricketGame, FiveMarksComeUpOneByOneBeforeThePrompt) {
  Start("STCRICKET");
  Throw("S20 T20 S20");
  TakeSounds();
  // The readings come after 0.3, 0.9, 1.5 and 2.1 of waiting, so each step must find exactly one
  // mark more. Clearing the sounds beforehand keeps those of the throws out of the count.
  for (const QList<int>& shown : {QList<int>{}, {1}, {1, 3}, {1, 3, 1}}) {
    pilot.Wait(shown.isEmpty() ? 0.3 : 0.6);
    EXPECT_EQ(Screen().bigMarks.value(), shown);
  }
  EXPECT_EQ(TakeSounds().count("Mark5Sound"), 3);
  Throw("0.3");
  EXPECT_FALSE(Screen().isPromptShown);
  Throw("0.4");
  EXPECT_TRUE(Screen().isPromptShown);
  Throw("BACK");
  EXPECT_TRUE(Screen().bigMarks.value().isEmpty());
}

TEST_F(CricketGame, BigMarksGiveWay) {
  // S20 D19 S18 has only 1 + 2 + 1 = 4 marks. The other refusals have enough of them but meet an
  // award, a bounce in the same turn or entry by hand. A bounce in the opponent's turn does not
  // matter.
  const struct {
    const char *settings, *darts;
    bool areShown;
  } cases[] = {
      {"", "S20 D19 S18", false},           {"", "T20 T19 T18", false},  // White Horse
      {"", "T20 T20 T20", false},           {"", "DB DB SB", false},
      {"", "S1 BOUNCE T20 T19", false},     {"", "T20 T19 S1 BOUNCE", false},
      {"", "S1 BOUNCE | T20 T19 S1", true}, {"entry=hand", "T20 T19 S1", false},
  };
  for (const auto& [settings, darts, areShown] : cases) {
    Start(QString("STCRICKET ") + settings);
    Throw(darts + QString(" 0.5"));
    EXPECT_EQ(!Screen().bigMarks.value().isEmpty(), areShown) << darts;
  }
}

TEST_F(CricketGame, BigMarksComeBeforeAFilmAndTheWinner) {
  Start("STCRICKET marks=330000,000000");
  Throw("T20 T19 S1 2");
  EXPECT_EQ(Screen().award.value(), "LowTon");
  EXPECT_EQ(Screen().bigMarks.value().size(), 3);
  EXPECT_FALSE(Screen().isAwardFilmShown);
  Throw("1");
  EXPECT_FALSE(Screen().isPromptShown) << "only the film's end ends the turn";

  Start("STCRICKET marks=333330,000000");
  // T15 closes the 15 and DB SB the bull, which wins at 0:0. The six marks of this turn still hold
  // the winner back past 2.4.
  Throw("T15 DB SB 2.4");
  EXPECT_FALSE(Screen().isWinnerShown);
  Throw("0.2");
  EXPECT_TRUE(Screen().isWinnerShown);
}

TEST_F(CricketGame, OnlyStandardCricketOffersItsRules) {
  for (const QString kind : {"STCRICKET", "CUTTHROAT", "HIDDEN", "SCRAM"}) {
    Start(kind);
    EXPECT_EQ(Game().Check_OpenChangePlayerOrInOption_InGame().openSetting, kind == "STCRICKET");
  }
}

TEST_F(CricketGame, ScramChangesRolesAfterAPauseThatABackCancels) {
  Start("SCRAM");
  EXPECT_TRUE(Screen().isRoleShown);
  Throw("T20 S7");
  EXPECT_FALSE(Screen().isRoleShown);
  EXPECT_EQ(Screen().targetRings.value(), QList<int>({3, 0}));
  // SB closes the last target and starts the pause before the change. BACK within it has to stop
  // the change for good: even after 5 more it is still seat 1 in the third round, with two marks
  // on the bull.
  Throw("| " SIX_CLOSED "| S1 DB SB 0.4 BACK 5");
  EXPECT_EQ(Turn(), "1/2");
  EXPECT_EQ(Table(), "XXXXXX3=60 XXXXXX2=0");

  // The same SB again, and PROMPT cuts the pause short. The closer now starts the second half as
  // the scorer, so the 3s move to his word while the 60 points stay.
  Throw("SB PROMPT |");
  EXPECT_EQ(Turn(), "1/3");
  EXPECT_EQ(Table(), "0000000=60 3333333=0");
  EXPECT_TRUE(Screen().isRoleShown);
  Throw("10 BACK");
  EXPECT_EQ(Turn(), "1/3") << "the first half stays shut";

  Throw("S20 S19 |");
  EXPECT_EQ(Turn(), "0/4");
  EXPECT_TRUE(Screen().isRoleShown);
  Throw("BACK BACK");
  EXPECT_EQ(Turn(), "1/3");
  EXPECT_EQ(Table(), "0000000=60 3333333=20");
  Throw("| |");
  EXPECT_FALSE(Screen().isRoleShown);
}

TEST_F(CricketGame, ScramsSecondHalfWaitsForBigMarksAndPicksTheRightPartner) {
  Start("SCRAM players=2v2");
  // Seat 2 closes the bull with a turn of 3 + 2 + 1 = 6 marks, so the big marks delay the prompt
  // as in the other kinds. His partner in seat 3 has to open the second half, and not seat 2
  // again.
  Throw("T20 | T20 T19 T18 | | T17 T16 | | T15 DB SB 2.4");
  EXPECT_FALSE(Screen().isPromptShown);
  Throw("0.3");
  EXPECT_TRUE(Screen().isPromptShown);
  Throw("|");
  EXPECT_EQ(Turn(), "3/3");
  Throw("4 S20 | S20 | S20");
  EXPECT_EQ(Turn(), "2/4");
  EXPECT_EQ(Scores(), "60 60 40 40");
}

TEST_F(CricketGame, UndosLeaveNoTrace) {
  for (const char* settings : {"STCRICKET players=1", "STCRICKET players=2v2 points=5,6,7,8", "STCRICKET players=4 marks=123012",
                               "CUTTHROAT players=4 marks=333332,300000,033300,000000", "CUTTHROAT players=2v2", "NOSCORE",
                               "HIDDEN players=3", "SCRAM", "SCRAM players=2v2"}) {
    SCOPED_TRACE(settings);
    Start(settings);
    // Built after Start(), because the targets belong to the game that was started. MISS and S1
    // add darts that usually mark nothing.
    QStringList darts = {"MISS", "S1", "DB"};
    for (int target : Manager().WhiteHorseconditionKeys())
      darts << Triple(target) << (target == 25 ? "SB" : "S" + QString::number(target));
    ExpectUndosLeaveNoTrace(darts, 300, [] { return Table() + QString::number(Screen().targets.value().count(-1)); });
  }
}

TEST_F(CricketGame, RobotsPlayEveryKindToItsEnd) {
  for (const QString kind : {"STCRICKET", "CUTTHROAT", "NOSCORE", "RANDOM", "HIDDEN", "SCRAM"}) {
    Start(kind + " robots=5 rounds=99");
    EXPECT_TRUE(pilot.WaitFor([] { return Game().HasWinner(); }, 3000)) << kind.toStdString();
    // The limit is 99 rounds, so ending before index 70 shows that the robots finished by play and
    // did not run into the limit.
    EXPECT_LT(Manager().curGameRoundIndex(), 70) << kind.toStdString() << ' ' << Table().toStdString();
  }
}

}  // namespace
