/*
 * Plays a bull-hunting game with written darts and checks who is out, who throws and who wins.
 * Players gather hits on the bull and go out after a turn of misses; when the last ones are out,
 * the game ends, unless nobody has hit at all, in which case it goes on with everyone. Start()
 * uses a bare scene for the rules, Hunt() plays darts with a shorthand for three misses, and
 * Standing() condenses the round and the players for comparison. Much of it concerns undo, which
 * must also bring back who was out.
 */
#include "game/framework/records/GameRecordMGR.h"
#include "game/standard/bullhunter/GameBullHunter.h"
#include "support/GameTest.h"

namespace {

class BullHunter : public GameTest {
protected:
  void Start(const QString& settings = {}) { StartGame("BULLHUNTER_2550 scene=Checks/BareBullHunter " + settings); }
  static BullHunterScreenState& Hunt() { return *static_cast<GameBullHunter&>(Game()).Hunt(); }

  // "OUT" stands for three misses.
  void Hunt(QString darts) { Throw(darts.replace("OUT", "S1 T20 MISS")); }

  // "R2 x1 *3": the round, then each player's hits; x is out, * throws.
  static QString Standing() {
    QStringList words = {Game().HasWinner() ? "over" : "R" + QString::number(Manager().curGameRoundIndex() + 1)};
    // Goes by the order of throwing, in which the members of a team stand side by side: 0 and 1
    // against 2 and 3.
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
      words << QString(index == Manager().curOrderPlayerIndex() ? "*" : "") +
                   (Manager().getOrderPlayer(index)->IsOut() ? "x" : "") + QString::number(Manager().RecordOf(index)->CurScore);
    return words.join(' ');
  }
};

// Players who are out are skipped, so "OUT | SB |" comes straight to round 2 with the second
// player throwing again. BACK reaches across the change of turn: after "OUT | OUT | BACK" the
// general return is undone as well, and the first player is out again.
TEST_F(BullHunter, PlayersGoOutAndComeBackByTheRules) {
  const struct {
    const char *settings, *darts, *standing;
  } cases[] = {
      {"", "SB DB T20", "R1 *2 0"},
      {"points=100", "S1 S1 SB |", "R1 1 *0"},
      {"", "OUT", "R1 *x0 0"},
      {"", "OUT | SB |", "R2 x0 *1"},
      {"players=3", "SB | SB | OUT | SB | SB |", "R3 *2 2 x0"},
      {"", "SB | OUT | OUT", "over *x1 x0"},
      // Without a hit nobody stays out.
      {"players=1", "OUT |", "R2 *0"},
      {"players=1", "OUT | SB | OUT", "over *x1"},
      {"players=3", "OUT | OUT | OUT |", "R2 *0 0 0"},
      {"players=2v2", "OUT | OUT |", "R2 0 *0 0 0"},
      // On hard the second miss ends the turn.
      {"difficulty=hard", "S1 S1 SB", "R1 *x0 0"},
      {"difficulty=hard", "SB S1 S1 | SB SB |", "R2 x1 *2"},
      {"difficulty=hard", "S1 S1 | S1 S1 SB |", "R2 *0 0"},
      {"difficulty=hard prompt=5", "S1 S1 6", "R1 x0 *0"},
      {"difficulty=easy", "S1 S1 SB", "R1 *1 0"},
      // A team goes out together, and the other one's members take turns alone.
      {"players=2v2", "SB | OUT |", "R2 1 *1 x0 x0"},
      {"players=2v2", "SB | OUT | SB | SB |", "R4 3 *3 x0 x0"},
      {"players=2v2", "OUT | SB | SB |", "R3 x0 x0 *2 2"},
      {"players=2v2", "SB | OUT | OUT", "over x1 *x1 x0 x0"},
      // Undo, bounce-out and step back.
      {"", "OUT PROMPT BACK SB | |", "R2 *1 x0"},
      {"difficulty=hard", "S1 S1 BACK SB", "R1 *1 0"},
      {"", "S1 S1 SB BOUNCE", "R1 *x0 0"},
      {"", "S1 S1 SB PROMPT BOUNCE", "R1 x0 *0"},
      {"", "OUT | BACK", "R1 *0 0"},
      {"", "OUT | BACK S1", "R1 *x0 0"},
      {"", "OUT | OUT | BACK", "R1 x0 *0"},
      {"players=3", "SB | SB SB | OUT | SB | SB SB | BACK BACK", "R2 2 *3 x0"},
      {"players=2v2", "OUT | OUT | SB SB | BACK BACK", "R2 1 *1 0 0"},
      {"players=2v2", "SB | OUT | SB SB | BACK BACK", "R2 2 *2 x0 x0"},
  };
  for (const auto& [settings, darts, standing] : cases) {
    Start(settings);
    Hunt(darts);
    EXPECT_EQ(Standing(), standing) << settings << ": " << darts;
  }
}

// The first two players both have 100 points, DB DB against SB SB DB, so only the count of hits, 2
// against 3, puts the second one ahead.
TEST_F(BullHunter, TheMostHitsWinWhateverTheyAreWorth) {
  StartGame("BULLHUNTER_5050 scene=Checks/BareBullHunter players=4");
  Hunt("DB DB S1 | SB SB DB | OUT | SB S1 S1 | OUT | OUT | OUT");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0 3 2");
  const GameRecord& winner = *Manager().RecordOf(1);
  EXPECT_EQ(winner.getCustomScoreValue("BEST HITS"), "3");
  EXPECT_EQ(winner.getCustomAwardValue("SCORE"), "100");
  EXPECT_EQ(winner.getCustomAwardValue("INNER BULL"), "1");
  EXPECT_EQ(winner.getCustomAwardValue("OUTER BULL"), "2");
  EXPECT_EQ(winner.AwardCount(Award::HatTrick), 1);

  Start("players=2v2");
  Hunt("SB | DB | OUT | SB | OUT");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "2 3 0 1");
  // The score is the team's: 50 for the DB of one member and 25 for the SB of the other.
  EXPECT_EQ(Manager().RecordOf(3)->getCustomAwardValue("SCORE"), "75");
}

TEST_F(BullHunter, GoingOutIsToldAtOnceAndEarnsNoAward) {
  Start();
  Throw("T20 T20 T20 0.4");
  EXPECT_EQ(Screen().darts.value().join(' '), "Miss Miss Miss");
  EXPECT_EQ(Screen().award.value(), "");
  // While the second player is still in, this is a plain failure; everyone's return shows only
  // after his own three misses below.
  EXPECT_TRUE(Screen().isPromptShown && Hunt().isFailed && !Hunt().isRevived);
  EXPECT_TRUE(TakeSounds().contains("HitFail"));
  Throw("|");
  EXPECT_FALSE(Hunt().isFailed);
  Hunt("OUT");
  EXPECT_TRUE(Hunt().isRevived);
}

TEST_F(BullHunter, CountersAndFlamesAreThoseOfThePlayerShown) {
  Start();
  Throw("SB SB DB | SB | SB DB");
  EXPECT_EQ(Hunt().bullScore.value(), 175);
  EXPECT_EQ(Screen().Side(0).average.value(), 2);
  EXPECT_EQ(Screen().Side(1).average.value(), 1);
  // Three marks for each of the shown player's rounds: 1 for the outer bull, 2 for the inner one,
  // −1 for a dart not thrown yet.
  EXPECT_EQ(Screen().roundMarks.value(), QList({1, 1, 2, 1, 2, -1}));
  EXPECT_EQ(Screen().roundLimit.value(), 0);
  QList<int> flames = {Hunt().flames};
  for (const char* darts : {"SB", "|", "SB | SB SB SB | SB | SB", "SB", "BACK"}) {
    Throw(darts);
    flames << Hunt().flames;
  }
  // The first player's flames grow with his hits: none at 5, one at 6, still one at 10, two at 11,
  // and one again when BACK takes the eleventh. The 0 in between is the other player's.
  EXPECT_EQ(flames, QList({0, 1, 0, 1, 2, 1}));
}

TEST_F(BullHunter, FlamesFlickerWhileTheyFlareUpAndThenStandStill) {
  StartGame("BULLHUNTER_2550 players=1");
  Throw("SB SB | SB SB | SB SB");
  const auto faintest = [this] {
    // Starts at full opacity, so a result of 1 means that none of the 30 frames was fainter.
    double opacity = 1;
    for (int frame = 0; frame < 30; ++frame) {
      pilot.Frame();
      opacity = std::min(opacity, pilot.Find("smallFire")->opacity());
    }
    return opacity;
  };
  EXPECT_LT(faintest(), 0.7);
  pilot.Wait(3);
  EXPECT_EQ(faintest(), 1);
}

TEST_F(BullHunter, TheLastPlayerLeftIsPresentedOnce) {
  // Where false is expected, the whole limit of 8 is waited out, so a late presentation would be
  // caught too.
  auto isPresented = [&] { return pilot.WaitFor([] { return Hunt().isChallengerShown.value(); }, 8); };
  Start("players=3");
  Hunt("SB | OUT |");
  EXPECT_FALSE(isPresented());
  Hunt("OUT | BACK");  // before he was presented
  EXPECT_FALSE(isPresented());
  // The undone third miss is thrown again; only now is he alone for long enough to be presented.
  Throw("MISS |");
  EXPECT_TRUE(isPresented());
  EXPECT_EQ(Screen().throwingSide.value(), 0);
  Throw("3.1");
  EXPECT_FALSE(Hunt().isChallengerShown);
  Throw("SB |");
  EXPECT_FALSE(isPresented());

  Start("players=1");
  EXPECT_FALSE(isPresented());
}

TEST_F(BullHunter, UndosLeaveNoTrace) {
  // The values of this game that undo must restore besides the common ones.
  auto hunt = [] {
    return QString("%1 %2 %3").arg(Hunt().bullScore.value()).arg(Hunt().isFailed.value()).arg(Hunt().flames.value());
  };
  for (const char* settings : {"players=4", "players=2v2", "players=3 difficulty=hard", "players=2v2 difficulty=hard"})
    for (const QStringList& darts : {QStringList{"SB", "DB", "T20"}, QStringList{"SB", "S1", "S5", "T20", "MISS", "MISS"}}) {
      SCOPED_TRACE(settings);
      Start(settings);
      ExpectUndosLeaveNoTrace(darts, 100, hunt);
    }
}

TEST_F(BullHunter, ARobotEndsItsTurnWhenItIsOutAndTheGameEnds) {
  Start("robots=0,3 difficulty=hard");
  // On hard the second miss ends the turn, so the first player is out with one hit before the long
  // wait in which the game has to finish by itself.
  Hunt("SB S1 S1 | 300");
  EXPECT_FALSE(Manager().isStartGame());
}

}  // namespace
