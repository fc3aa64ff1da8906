/*
 * Checks the rules of 01 on a local game: what darts take off, busts, ways to finish, awards, the
 * ranking and robots. Start passes the settings on, Throw plays the darts, and Outcome joins the
 * points left with a win or bust. The shared table runs through the same steps as the cases
 * written here, and further tests look at sounds, films and timing.
 */
#include "game/ZeroOneCases.h"
#include "game/framework/records/GameRecordMGR.h"
#include "support/GameTest.h"

namespace {

class ZeroOne : public GameTest {
protected:
  void Start(const QString& settings) { StartGame("ZEROONE_501 scene=Checks/BareZeroOne " + settings); }
  QString Outcome() const { return Scores() + (Game().HasWinner() ? " won" : Screen().isBust ? " bust" : ""); }
};

// Scores are points left. With points=0,301 the first player keeps the game's own 501, so S1
// leaves 500. Triple out busts on S4 from 6, as the 2 left can't be finished with a triple.
TEST_F(ZeroOne, DartsScoreByTheRules) {
  // A bust turn isn't filled up, so after "T20 T20 |" from 100 one BACK removes the bust dart and
  // D20 wins from 40. A player stays in after a bust: in "D20 T20 | | S1" the S1 counts without
  // another double.
  const struct {
    const char *settings, *darts, *outcome;
  } cases[] = {
      {"", "T20 S5 D16", "404 501"},
      {"points=0,301", "S1 | S1", "500 300"},
      // The rules that only local games have.
      {"points=40", "T20 S1", "40 40 bust"},
      {"points=6 out=triple", "S3 T1", "0 6 won"},
      {"points=6 out=triple", "D3", "6 6 bust"},
      {"points=6 out=triple", "S4", "6 6 bust"},
      {"in=triple", "D20 DB T1", "498 501"},
      {"in=double", "D20 BACK S20", "501 501"},
      {"in=double", "D20 BOUNCE S20", "501 501"},
      {"in=double points=50", "D20 T20 | | S1", "49 50"},
      // A bust, and the ways back from it.
      {"points=100", "T20 T20 | S1 | S1", "99 99"},
      {"points=100", "T20 T20 BACK", "40 100"},
      {"points=100", "T20 T20 | BACK D20", "0 100 won"},
      {"points=100", "T20 T20 BOUNCE 5 D20", "0 100 won"},
      {"points=100", "T20 T20 PROMPT BOUNCE D20", "0 100 won"},
      // Everybody keeps his own rules when the order changes.
      {"points=20 out=double,open swap=0,1", "S20", "0 20 won"},
      {"points=20 out=open,double swap=0,1", "S20", "20 20 bust"},
      {"bull=2550,5050 swap=0,1", "SB | SB", "451 476"},
      {"players=2v2 points=100", "T20 | T20 T20 | S20 | S1", "20 20 99 99"},
  };
  for (const auto& [settings, darts, outcome] : cases) {
    Start(settings);
    Throw(darts);
    EXPECT_EQ(Outcome(), outcome) << settings << ": " << darts;
  }
}

TEST_F(ZeroOne, DartsCountAsOnThePartyPath) {
  for (const ZeroOneCase& each : zeroOneCases) {
    const QString settings = QString("points=%1 in=%2 out=%3 bull=%4").arg(each.score).arg(each.in, each.out, each.bull);
    Start(settings);
    Throw(each.darts);
    // The second player hasn't thrown and keeps the starting points; trimmed drops the space an
    // empty outcome leaves.
    EXPECT_EQ(Outcome(), QString("%1 %2 %3").arg(each.left).arg(each.score).arg(each.outcome).trimmed())
        << settings << ": " << each.darts;
  }
}

// Aims are shown only if the darts left in the turn can finish: 170 is 60+60+50, but after S20 the
// 150 left is too much for two. A bounced dart is used up, so 98 gets T20 D19.
TEST_F(ZeroOne, TheWayToFinishFollowsTheDarts) {
  const struct {
    const char *settings, *darts, *aims;
  } cases[] = {
      {"out=double", "", ""},
      {"points=170 out=double", "", "T20 T20 DOUBLE BULL"},
      {"points=170 out=double", "T20", "T20 DOUBLE BULL"},
      {"points=170 out=double", "S20", ""},
      {"points=170 out=double", "T20 S1 BACK", "T20 DOUBLE BULL"},
      {"points=98 out=double", "T20 BOUNCE", "T20 D19"},
      {"points=100 out=double", "T20 S20", "D10"},
      {"points=100 out=double", "T20 D20 ", ""},
      {"points=40 out=double", "S20 S19", ""},
      {"points=501,32 out=double", "S1 |", "D16"},
  };
  for (const auto& [settings, darts, aims] : cases) {
    Start(settings);
    Throw(darts);
    EXPECT_EQ(Screen().aims.value().join(' '), aims) << settings << ": " << darts;
  }
}

TEST_F(ZeroOne, RandomGamesWithUndosLeaveNoTrace) {
  const QStringList darts = {"S1", "S20", "T20", "T20", "T19", "D20", "D16", "SB", "DB", "MISS"};
  for (const char* players : {"1", "2", "4", "2v2"})
    for (const char* rules : {"out=double", "in=double out=master", "in=triple out=triple bull=2550"})
      for (int game = 0; game < 3; ++game) {
        Start(QString("points=201 players=%1 %2").arg(players, rules));
        ExpectUndosLeaveNoTrace(darts, 150, [] { return QString::number(Screen().showsRuleSigns); });
      }
}

// The call of 140 comes with the third dart and the film between 2.9 and 3.2 seconds later. A win,
// a bust and a turn without points aren't called.
TEST_F(ZeroOne, TheCallerSpeaksBeforeTheFilm) {
  Start("");
  TakeSounds();
  Throw("T20 T20 S20");
  EXPECT_TRUE(TakeSounds().contains("FenwickVoice/score_140"));
  Throw("2.9");
  EXPECT_FALSE(Screen().isAwardFilmShown);
  Throw("0.3");
  EXPECT_TRUE(Screen().isAwardFilmShown);

  for (const char* darts : {"S20 S20 S20", "S20 S20 T20", "MISS MISS MISS"}) {  // a win, a bust, nothing
    Start("points=60");
    Throw(darts);
    EXPECT_TRUE(TakeSounds().filter("Fenwick").isEmpty()) << darts;
  }
  Start("");
  Throw("MISS MISS S1");
  EXPECT_TRUE(TakeSounds().contains("FenwickVoice/score_1"));
}

TEST_F(ZeroOne, ATurnBeforeThePlayerIsInEarnsNoAward) {
  Start("in=double");
  Throw("T20 T20 T20");
  EXPECT_EQ(Screen().award.value(), "");
  EXPECT_EQ(Manager().RecordOf(0)->AwardCount(Award::Ton80), 0);
}

// Five undos lead back to S1: three robot darts, the filler of the passed turn and S2. The waits
// of 2 seconds are too short for the robot to throw again.
TEST_F(ZeroOne, BacksOneAfterTheOtherGetPastARobot) {
  Start("robots=0,3");
  Throw("S1 S2 | PROMPT 6 BACK 2 BACK 2 BACK 2 BACK 2 BACK");
  EXPECT_EQ(Scores(), "500 501");
}

TEST_F(ZeroOne, AnUndoEndsTheShowOfABust) {
  Start("points=40");
  Throw("T20 0.5");
  EXPECT_EQ(Screen().bustStage, 1);
  Throw("BACK");
  TakeSounds();
  Throw("5");
  EXPECT_EQ(Screen().bustStage, 0);
  EXPECT_FALSE(Screen().isPromptShown || TakeSounds().contains("HitOverClip"));
}

// The winner needs nine darts, 180+180+141=501, hence 501/9=55.67. Seven of them are in the 20,
// and the finish of 141 is 60+57+24.
TEST_F(ZeroOne, TheResultTellsHowTheGameWent) {
  Start("out=double");
  Throw("T20 T20 T20 | MISS MISS MISS | T20 T20 T20 | S20 | T20 T19 D12");
  WaitForRanking();
  const GameRecord& winner = *Manager().RecordOf(0);
  EXPECT_EQ(winner.getCustomScoreValue("PPD"), "55.67");
  EXPECT_EQ(winner.customScores[1].name, "9 darts");
  EXPECT_EQ(winner.getCustomAwardValue("BEST FINISH"), "141");
  EXPECT_EQ(winner.getCustomAwardValue("Hit20"), "7");
  EXPECT_EQ(winner.getCustomAwardValue("Combot"), "9");
  const GameRecord& loser = *Manager().RecordOf(1);
  EXPECT_EQ(loser.customScores[1].value, "481");
  EXPECT_EQ(loser.getCustomAwardValue("3Miss"), "1");
}

// Player 1's second turn is a bust, so his total stays 20. He made it with five darts against six
// and ranks first at 80 each.
TEST_F(ZeroOne, AtTheRoundLimitBustsCountNothingAndTheBetterAverageBreaksATie) {
  Start("points=100 rounds=2");
  Throw("S20 MISS MISS | S20 | MISS MISS MISS | T20 T20 |");
  WaitForRanking();
  EXPECT_EQ(Scores(), "80 80");
  EXPECT_EQ(Manager().RecordOf(1)->TotalScore(), 20);
  EXPECT_EQ(Ranking(), "1 0");
}

// T20 and D20 come from two partners and together take 100 to 0, so both rank ahead of the other
// side.
TEST_F(ZeroOne, ATeamWinsTogether) {
  Start("players=2v2 points=100");
  Throw("S1 | T20 | S1 | D20");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "2 3 0 1");
  EXPECT_EQ(Manager().RecordOf(2)->customScores[1].value, "0");
  EXPECT_EQ(Manager().getOrderPlayer(2)->setting().points, 0) << "a handicap holds for one game";
}

TEST_F(ZeroOne, RobotsPlayAGameToItsEnd) {
  for (const char* players : {"4", "2v2"}) {
    Start(QString("out=double rounds=0 robots=2,3,4,5 players=") + players);
    ASSERT_TRUE(pilot.WaitFor([] { return !Manager().isStartGame(); }, 3600));
    EXPECT_EQ(GameRecordMGR::Inst()->rankingRecords.front()->CurScore, 0);
  }
}

// The robot's first dart falls between 5.9 and 6.1 seconds after the change. After an undo it
// throws the missing dart again within 3.1 seconds.
TEST_F(ZeroOne, ARobotTakesItsTimeAndThrowsAgainAfterAnUndo) {
  Start("robots=0,5");
  Throw("S1 S1 S1");
  Game().DoNextPlayer();
  Throw("5.9");
  EXPECT_EQ(Game().DartsThrown(), 0);
  Throw("0.2");
  EXPECT_EQ(Game().DartsThrown(), 1);
  Throw("PROMPT BACK 3.1");
  EXPECT_EQ(Game().DartsThrown(), 3);
  Throw("PROMPT 2.1");
  EXPECT_EQ(Manager().curOrderPlayerIndex(), 0);
}

}  // namespace
