/*
 * Scripts whole and partial Count-Up games and compares scores, dart labels, rankings, awards and
 * sounds with literal text. The kind and its options travel in one settings string to Start().
 * Throw() then plays a script in which a bar ends the turn and a plain number lets time pass, and
 * the assertions read Screen(), Game() and Manager(). Each Start() begins a new game, so a table
 * row does not carry on the score of the row before it.
 */
#include "game/framework/records/GameRecordMGR.h"
#include "support/GameTest.h"

namespace {

class CountUp : public GameTest {
protected:
  // The kind has to come first in the settings, because it is glued to COUNTUP_; options such as
  // players=3 follow after a blank.
  void Start(const QString& settings) { StartGame("COUNTUP_" + settings + " scene=Checks/BareCountUp"); }
  void PassTurns(int turns) { Throw(QString("| ").repeated(turns)); }
  static QString Darts() { return Screen().darts.value().join(' '); }

  // "PPD 20.00, Score 480, INNER BULL 0, OUTER BULL 0"
  static QString Result(int index) {
    QStringList lines;
    for (const CustomScore& line : Manager().RecordOf(index)->customScores) lines << line.name + ' ' + line.value;
    for (const CustomScore& line : Manager().RecordOf(index)->customAwards) lines << line.name + ' ' + line.value;
    return lines.join(", ");
  }
};

// With in=double, S20 and S5 are lost, D10 opens with 20, and the S3 of his next turn makes 23. At
// bull=2550 an SB does not open, while at 5050 it does and brings 50. Partners share a total: T20
// and S1 give both of them 61. The CRICKET rows reach a later target by passing, so T18 after two
// bars meets the 18 of round three.
TEST_F(CountUp, DartsScoreByTheRules) {
  const struct {
    const char *settings, *darts, *scores, *shown;
  } cases[] = {
      {"STANDARD", "T20 S5 D16", "97 0", "T20 5 D16"},
      {"STANDARD bull=2550", "SB DB MISS", "75 0", "S-B D-B Miss"},
      {"STANDARD bull=5050", "SB DB", "100 0", "S-B D-B"},
      {"STANDARD points=100", "S1", "1 0", "1"},
      {"STANDARD in=double", "S20 S5 D10 | | S3", "23 0", "3"},
      {"STANDARD in=double bull=2550", "T20 SB DB", "50 0", "T20 S-B D-B"},
      {"STANDARD in=double bull=5050", "SB", "50 0", "S-B"},
      {"STANDARD in=double", "D20 BACK S20", "0 0", "20"},
      {"STANDARD in=double", "D20 BOUNCE S20", "0 0", "Miss 20"},
      {"STANDARD in=master,open", "S20 T20 S20 | S7", "80 7", "7"},
      {"STANDARD in=triple", "S20", "20 0", "20"},
      {"STANDARD players=2v2", "T20 | S5 | S1 | S2", "61 61 7 7", "2"},
      {"CRICKET in=double", "S20 T19 D20", "60 0", "20 Miss D20"},
      {"CRICKET players=1", "| | T18 S19", "54", "T18 Miss"},
      {"CRICKET players=1 bull=2550", "| | | | | | SB T20 DB", "75", "S-B Miss D-B"},
      {"CRICKET players=1 bull=5050", "| | | | | | | S14 SB", "50", "Miss S-B"},
      {"CRICKET players=1", "| | | | | | | S15 T20", "75", "15 T20"},
      {"CRICKET", "T19 S20 S20 | BACK", "20 0", "Miss 20"},
      {"BULL bull=2550", "SB T20 DB", "75 0", "S-B Miss D-B"},
      {"BULL bull=5050", "SB DB BOUNCE", "50 0", "S-B Miss"},
  };
  for (const auto& [settings, darts, scores, shown] : cases) {
    Start(settings);
    Throw(darts);
    EXPECT_EQ(Scores(), scores) << settings << ": " << darts;
    EXPECT_EQ(Darts(), shown) << settings << ": " << darts;
  }
}

// PPD divides by 8 x 3 = 24 darts: 52 points a round make 416, and 416 / 24 = 17.33. The row with
// rounds=3 still plays eight rounds.
TEST_F(CountUp, WholeGamesEndWithTheLastDartOfTheEighthRound) {
  const struct {
    const char* settings;
    QStringList turns;  // of each side, the same in every round
    const char *ranking, *winner;
  } cases[] = {
      {"STANDARD players=1", {"S20 S20 S20"}, "0", "PPD 20.00, Score 480, INNER BULL 0, OUTER BULL 0"},
      {"STANDARD players=2 rounds=3", {"S1 S1 S1", "DB S1 S1"}, "1 0", "PPD 17.33, Score 416, INNER BULL 0, OUTER BULL 0"},
      // Level on points: the better average wins.
      {"STANDARD players=3", {"S1 S1 S1", "S9", "S3 S3 S3"}, "1 2 0", "PPD 3.00, Score 72, INNER BULL 0, OUTER BULL 0"},
      {"STANDARD players=2v2", {"S1 S2 S3", "S4 S5 S6"}, "2 3 0 1", "PPD 5.00, Score 120, INNER BULL 0, OUTER BULL 0"},
      // 20 counts in the first and the last round: 2 x (60 + 20) and 2 x 19, with 10 marks in 24 darts.
      {"CRICKET players=4",
       {"S15 S1 S1", "T20 S20 S19", "S1 S1 S1", "S16 S1 S1"},
       "1 3 0 2",
       "MPR 1.25, Score 198, INNER BULL 0, OUTER BULL 0"},
      {"CRICKET players=2v2", {"D17 S1 S1", "S17 S1 S1"}, "0 1 2 3", "MPR 0.50, Score 68, INNER BULL 0, OUTER BULL 0"},
      {"BULL players=2 bull=2550", {"T20 T20 SB", "SB SB DB"}, "1 0", "PPD 33.33, Score 800, INNER BULL 8, OUTER BULL 16"},
      {"BULL players=2v2 bull=5050", {"SB S1 S1", "S1 S1 S1"}, "0 1 2 3", "PPD 16.67, Score 400, INNER BULL 0, OUTER BULL 8"},
  };
  for (const auto& [settings, turns, ranking, winner] : cases) {
    SCOPED_TRACE(settings);
    Start(settings);
    for (int turn = 0; turn < 8 * turns.size(); ++turn) {
      ASSERT_FALSE(Game().HasWinner());
      // The bar stands in front of a turn and not behind it, so the last script ends with a third
      // dart, and that dart has to finish the game.
      Throw((turn > 0 ? "| " : "") + turns[turn % turns.size()]);
    }
    WaitForRanking();
    EXPECT_EQ(Ranking(), ranking);
    EXPECT_EQ(Result(Ranking().left(1).toInt()), winner);
  }
}

TEST_F(CountUp, EndsAlsoWhenTheLastTurnIsPassed) {
  Start("CRICKET");
  Throw("| S20");
  // The first bar used up turn 1 and S20 fell in turn 2; these fifteen bars end turns 2 to 16, the
  // last of 8 rounds for two sides.
  PassTurns(15);
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0");
}

TEST_F(CountUp, AnExactTargetVoidsDartsThatPassIt) {
  StartGame("COUNTUP_STANDARD scene=Checks/ExactCountUp");
  // T20 lifts the side from 230 to 290. S20 would make 310, beyond the 300 reached below, so it
  // leaves 290 standing and is flagged as both miss and pass.
  Throw("T20 S20");
  EXPECT_EQ(Scores(), "290 230");
  EXPECT_TRUE(Game().CurrentRound().LastValidHit()->isMiss && Game().CurrentRound().LastValidHit()->isPass);
  Throw("| | S10");
  WaitForRanking();
  EXPECT_EQ(Scores(), "300 230");
}

TEST_F(CountUp, TheCricketKindShowsEachRoundsTarget) {
  Start("CRICKET players=1");
  EXPECT_EQ(Screen().litFields.value().join(' '), "20 D20 T20");
  QStringList aims = Screen().aims;
  for (int round = 2; round <= 8; ++round) {
    Throw("|");
    aims << Screen().aims;
  }
  EXPECT_EQ(aims.join(','), "20,19,18,17,16,15,BULL,15-20 BULL");
}

// Darts that do not count add nothing to an award: three T20 before a double has opened bring
// none. Fourteen bars take two players through seven rounds, to the last one, where 20, 19 and 18
// all count and make a White Horse.
TEST_F(CountUp, AwardsGoByTheKind) {
  const struct {
    const char *settings, *darts, *award;
  } cases[] = {
      {"STANDARD", "T20 T19 T18", "HighTon"},
      {"STANDARD in=double", "T20 T20 T20", ""},
      {"CRICKET", "T20 T20 S20", ""},
      {"CRICKET", "T19 T19 T19", ""},
      {"CRICKET players=2", "| | | | | | | | | | | | | | T20 T19 T18", "WhiteHorse"},
      {"BULL", "T20 T20 T20", ""},
      {"BULL", "SB DB SB", "HatTrick"},
  };
  for (const auto& [settings, darts, award] : cases) {
    Start(settings);
    Throw(darts);
    EXPECT_EQ(Screen().award.value(), award) << settings << ": " << darts;
  }
}

TEST_F(CountUp, FiveMarksHoldThePromptBack) {
  Start("CRICKET");
  Throw("T20 S1 D20 2");
  EXPECT_EQ(Screen().bigMarks.value(), QList({3, 0, 2}));
  Throw("2.4");
  EXPECT_FALSE(Screen().isPromptShown);
  Throw("0.4");
  EXPECT_TRUE(Screen().isPromptShown);
}

TEST_F(CountUp, WhatDoesNotCountSoundsLikeAMissAndTurnsAreCalled) {
  auto soundsOf = [&](const char* darts) {
    TakeSounds();
    Throw(darts);
    return TakeSounds();
  };
  Start("STANDARD in=double");
  const QStringList miss = soundsOf("MISS");
  EXPECT_EQ(soundsOf("T20"), miss);
  // This third dart completes the turn, so the call for the whole turn follows: a miss, an
  // unopened T20 and D20 make 40.
  const QStringList last = soundsOf("D20");
  EXPECT_TRUE(last.contains("FenwickVoice/score_40"));
  EXPECT_FALSE(last.contains(miss.value(0)));
  Start("BULL");
  EXPECT_EQ(soundsOf("T20"), miss);
}

TEST_F(CountUp, UndosLeaveNoTrace) {
  for (const char* settings : {"STANDARD players=3 in=double", "CRICKET players=2v2", "BULL players=1"}) {
    SCOPED_TRACE(settings);
    Start(settings);
    ExpectUndosLeaveNoTrace({"T20", "D19", "S18", "S3", "SB", "DB", "MISS"}, 150,
                            [] { return QDebug::toString(Screen().roundMarks.value()) + Screen().aims.value().join(' '); });
  }
}

TEST_F(CountUp, RobotsPlayEveryKindToItsEnd) {
  for (const QString kind : {"STANDARD", "CRICKET", "BULL"}) {
    Start(kind + " players=1 robots=5 in=double");
    Throw("240");
    EXPECT_FALSE(Manager().isStartGame()) << kind.toStdString();
    // toInt() yields 0 for a text of several numbers, so this check relies on there being a single
    // side.
    EXPECT_GT(Scores().toInt(), 0) << kind.toStdString();
  }
}

}  // namespace
