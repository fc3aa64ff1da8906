/*
 * Plays the practice games dart by dart and compares scores, result lines, pictures and sounds
 * with fixed values. Most tests hand a table of settings, darts and expected standing to
 * ExpectStandings, which starts a new game for a row, sends its darts word by word and compares
 * one short string. The running game, its manager and the screen are shared state, so the game of
 * a table's last row is still there afterwards, and several tests go on with it to the ranking.
 * The parameterised test at the end hands OwnState to the undo check, so that undone darts are
 * judged by the whole state and not by the score alone.
 */
#include "game/standard/over/Game_Over.h"
#include "game/standard/randomcheckout/CheckoutAdvice.h"
#include "game/standard/randomcheckout/GamePracticeRandomCheckout.h"
#include "game/standard/shootout/GamePracticeShootOutA.h"
#include "game/standard/shootout/GamePracticeShootOutB.h"
#include "game/standard/target/Game_Target.h"
#include "shell/GlobalGameSetting.h"
#include "support/GameTest.h"

namespace {

// The twenty numbers clockwise round the board, beginning with 1. The last turn has only two darts
// and the text ends in a space, so a test can append a third: with SB it makes 21 hits in seven
// turns.
const QString clockOrder = "S1 S18 S4 | S13 S6 S10 | S15 S2 S17 | S3 S19 S7 | S16 S8 S11 | S14 S9 S12 | S5 S20 ";
// Number n is hit as the n-th block and counts n times, so the sum is 1 + 4 + 9 + ... + 400 =
// 2870. The last turn has room for one more dart here too.
const QString twentyBlocks = "S1 S2 S3 | S4 S5 S6 | S7 S8 S9 | S10 S11 S12 | S13 S14 S15 | S16 S17 S18 | S19 S20 ";  // 2870

class Practice : public GameTest {
protected:
  // One row of a table: the standing is what Standing() must return once the darts have been
  // thrown in a game with these settings.
  struct Case {
    QString settings, darts, standing;
  };

  // The cast is unchecked, so the game started last must really be of the class Rules; with
  // another one the reference must not be used.
  template <class Rules>
  static Rules& As() {
    return static_cast<Rules&>(Game());
  }

  void Start(const QString& game) { StartGame("PRACTICE_" + game); }

  // "PASS" presses Over's button.
  void Run(const QString& darts) {
    // Words go one at a time because PASS is no dart and has to reach the game between two of
    // them. A text that ends in a space, such as the repeated "| ", yields an empty last word,
    // which goes to Throw as well.
    for (const QString& word : darts.split(' ')) word == "PASS" ? As<Game_Over>().HitPass() : Throw(word);
  }

  // "R2 40 *20": the round, then each player's score; * throws. A game that is decided reads "over".
  static QString Standing() {
    // Either sign will do: a game can be decided while its winner is still held back by a show, as
    // in the last turn of HALFIT.
    const bool isOver = Game().HasWinner() || Game().IsDecided();
    QStringList words = {isOver ? "over" : "R" + QString::number(Manager().curGameRoundIndex() + 1)};
    // The scores stand in the order of the records and not in that of throwing. With 2v2, records
    // 0 and 1 are partners, as are 2 and 3, and the turns go 0, 2, 1, 3; so the star jumps between
    // the pairs.
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
      words << (index == Manager().curOrderPlayerIndex() && !isOver ? "*" : "") +
                   QString::number(Manager().RecordOf(index)->CurScore);
    return words.join(' ');
  }

  // Rows don't depend on each other, since Start begins a new game for each. Nothing ends the last
  // one, and a test may call WaitForRanking right after the table.
  void ExpectStandings(const QString& game, const std::vector<Case>& cases) {
    for (const auto& [settings, darts, standing] : cases) {
      Start(game + ' ' + settings);
      Run(darts);
      EXPECT_EQ(Standing(), standing) << settings.toStdString() << ": " << darts.toStdString();
    }
  }

  // "SCORE=20 MISS=3", in the order of the result screen.
  static QString Results(int index) {
    // Scores come first and awards after them, each as name=value, so a changed order fails a test
    // just as a changed value does.
    QStringList lines;
    for (const CustomScore& line : Manager().RecordOf(index)->customScores) lines << line.name + '=' + line.value;
    for (const CustomAward& line : Manager().RecordOf(index)->customAwards) lines << line.name + '=' + line.value;
    return lines.join(' ');
  }

  // All that a game's class adds to the screen state, but for what a show or chance decides.
  static QString OwnState() {
    // These properties change with time or by a draw, so two equal positions may differ in them;
    // compared, they would report an undo that has in fact worked.
    const QStringList passing = {"cutStage", "hole",      "passTotal", "passSeconds", "isBustShown",
                                 "hitHoles", "missHoles", "award",     "felled",      "area"};
    QString text;
    QDebug out(&text);
    // propertyOffset is the index of the first property that PracticeGame itself declares. The
    // loop therefore covers PracticeGame and the class of the running game, but nothing that
    // PracticeGame inherits.
    const QMetaObject& type = *Game().metaObject();
    for (int index = PracticeGame::staticMetaObject.propertyOffset(); index < type.propertyCount(); ++index)
      if (!passing.contains(type.property(index).name())) out << type.property(index).read(&Game());
    // These two belong to the screen and not to the game, so the loop above can't find them,
    // though an undo has to bring them back too.
    out << Screen().aims.value() << Screen().litFields.value();
    return text;
  }
};

// A dart counts only on the number whose turn it is, with any ring: S18 T1 I18 gives 2, since 18
// is not wanted before 1. A bounced dart is used up as a miss, while BACK gives it back.
// Thirty-nine empty turns lead to round 40 and not to an end.
TEST_F(Practice, RoundTheClockGoesFromTargetToTarget) {
  ExpectStandings("ROUNDACLOCK", {
                                     {"", "S18 T1 I18", "R1 *2 0"},
                                     {"", "S1 BACK S18", "R1 *0 0"},
                                     {"", "S1 S18 BOUNCE S18", "R1 *2 0"},
                                     {"difficulty=middle", "S1 DB S20 | SB", "R1 2 *1"},
                                     {"players=2v2", "S1 | S1 S18 | S18 S4", "R2 3 *3 2 2"},
                                     {"players=1", clockOrder + "SB", "over 21"},
                                     {"players=1", QString("| ").repeated(39), "R40 *0"},
                                 });
  Start("ROUNDACLOCK players=1");
  Play("expect counters0/rate 100%");
  Throw("S1 S5 S5");
  // One hit in three darts makes 33.33%, and the target has moved on from 1 to 18.
  Play("expect counters0/rate 33.33% ; expect counters0/misses 2 ; expect round1 1 .5 .5 ; expect roundTheClock/target 18");
}

// A turn without a hit halves the score, and a half goes to the even neighbour. The points are
// taken off the starting 40: -5 gives 45, which becomes 22, and -7 gives 47, which becomes 24.
// Both 1 and -1 end as 1, but 0 stays 0 and -5 becomes -2. Taking back the third dart takes back
// the halving, so S15 then makes 55 out of 40 and not 35 out of 20.
TEST_F(Practice, HalfItHalvesToTheEvenNeighbour) {
  ExpectStandings("HALFIT", {
                                {"", "T15 S16 I15", "R1 *100 40"},
                                {"", "S1 S1 S1", "R1 *20 40"},
                                {"players=4 points=-5,-7,39,41", "| | | |", "R2 *22 24 1 1"},
                                {"points=40,45", "| |", "R2 *0 -2"},
                                {"", "S1 S1 S1 PROMPT BACK S15", "R1 *55 40"},
                                {"", "S1 S1 S1 1 BOUNCE 5", "R1 *20 40"},
                                {"", "S1 S1 S15 BOUNCE", "R1 *20 40"},
                                {"", "| | BACK S15", "R1 20 *55"},
                                {"players=1", "| | DB T20 D1", "R3 *12"},
                                {"players=1", "S15 | S16 | D1 | S17 | S18 | T20 | S19 | S20 | SB DB S1", "over 282"},
                                {"players=2v2", "S15 | | S16", "R2 71 *71 20 20"},
                            });
}

TEST_F(Practice, TheCutShowsTheOldScoreAndTheWinnerWaitsForIt) {
  Start("HALFIT players=1");
  // The replacement puts a turn's end after each dart, so eight turns of one hit and two misses
  // raise the score to 40 + 167 = 207, and the ninth turn lacks only its third dart.
  Throw(QString("S15 S16 D1 S17 S18 T20 S19 S20 ").replace(" ", " | ") + "S1 S1");
  TakeSounds();
  Throw("S1 1.5");
  // The old 207 must stay in view while the ghost is there, although the third miss has already
  // decided the halving.
  Play("expect-shown ghost yes ; expect halfIt/score 207 ; wait 1 ; expect-shown ghost no ; expect-shown cut yes");
  EXPECT_FALSE(Game().HasWinner());
  EXPECT_EQ(TakeSounds(), (QStringList{"HitMissClip", "GostSound", "NifeSound"}));
  WaitForRanking();
  // Half of 207 is 103.5, which goes to the even 104. The 19 misses are two in each of the first
  // eight turns and three in the last.
  EXPECT_EQ(Results(0), "SCORE=104 MISS=19 HALF=1");

  Start("HALFIT");
  // The turn is passed on while the cut is still running. The next player must see his own 40 and
  // nothing of the other's show.
  Throw("S1 S1 S1 1.5 |");
  Play("expect-shown cut no ; expect halfIt/score 40");
}

// Only the round's own number counts, by its ring: T1 and D1 make 5, and S2 in round 2 makes 7.
// Easy begins at 5, middle at 10 and hard at 15, so hard reaches 20 in its sixth round. Single,
// double and triple in one turn end the game at once, and a bounce of the third dart takes that
// back: 30 becomes 25.
TEST_F(Practice, ShanghaiCountsTheRoundsNumber) {
  ExpectStandings("SHANGHAI", {
                                  {"", "T1 T20 D1 | | S1 S2", "R2 *7 0"},
                                  {"difficulty=easy", "D5 T5 S5", "over 30 0"},
                                  {"difficulty=easy", "D5 T5 S5 BOUNCE", "R1 *25 0"},
                                  {"difficulty=middle", "S10 S10 D10", "R1 *40 0"},
                                  {"difficulty=hard players=1", "| | | | | S20 S1 S1", "over 20"},
                              });
  Start("SHANGHAI");
  Throw("D1");
  EXPECT_EQ(Game().property("paperMarks"), 0);
  // With the double hit, the single and the triple are what a Shanghai still needs.
  EXPECT_EQ(Screen().aims.value(), (QStringList{"1", "T1"}));
  Throw("S1 T20");
  EXPECT_EQ(Game().property("paperMarks"), 2);
  EXPECT_EQ(Screen().dartWords.value().last(), "Miss");
}

TEST_F(Practice, AShanghaiBeatsAllPointsAndThePartnerComesSecond) {
  Start("SHANGHAI difficulty=hard players=2v2");
  // The turns go to players 0, 2, 1 and 3. The first pair has 135 + 48 = 183 points against 96,
  // and still loses to the Shanghai of player 3. The closing number is a wait in seconds: the
  // winner is not yet shown after 2.8 and is shown 0.4 later.
  Throw("T15 T15 T15 | SB DB | T16 | S16 D16 T16 2.8");
  EXPECT_FALSE(Screen().isWinnerShown);
  Throw("0.4");
  EXPECT_TRUE(Screen().isWinnerShown);
  WaitForRanking();
  EXPECT_EQ(Ranking(), "3 2 0 1");
  // The three misses are the partner's turn, so the result lines are the pair's, while the mark
  // below belongs to the thrower alone.
  EXPECT_EQ(Results(3), "SCORE=96 MISS=3 SINGEL=1 DOUBLE=1 TRIPLE=1");
  EXPECT_EQ(Manager().RecordOf(3)->mark, "Shanghai");
  EXPECT_EQ(Manager().RecordOf(2)->mark, "");
  EXPECT_EQ(Manager().getGameParam().gameDifficulty, Difficulty::HARD);
}

// A hit counts one whatever its ring, and just in the chosen area: with SB chosen, DB gives
// nothing. Partners share the count, so three hits and two more reach the five together.
TEST_F(Practice, TargetCountsOneForEachChosenArea) {
  ExpectStandings("TARGET areas=T20,S20,I7,SB hits=5", {
                                                           {"", "T20 I20 O20", "R1 *2 0"},
                                                           {"", "O7 I7 DB | SB", "R1 1 *1"},
                                                           {"players=2v2", "SB SB SB | | SB SB", "over 5 5 0 0"},
                                                       });
  WaitForRanking();
  EXPECT_EQ(Results(0), "MPR=3.00 HIT RATE=100.00% O=5 X=0");

  Start("TARGET areas=SB hits=5");
  TakeSounds();
  Throw("SB DB BACK BACK");
  EXPECT_EQ(TakeSounds().first(2), (QStringList{"TargetShot", "HitMissClip"}));
  Play("expect counters0/rate - ; expect-shown hole no");
}

// Until areas and hits are confirmed, darts choose areas instead of scoring, and a second hit or
// tap on an area takes it out again. I20 and SB come twice here and are gone; DB, T19 and O3 stay.
TEST_F(Practice, TargetsChoiceNeedsAreaAndCountAndOutlastsARestart) {
  Start("TARGET");
  auto areas = [] { return As<Game_Target>().Choice()->areas.value(); };
  Throw("T20 | OK BOUNCE 2");
  EXPECT_EQ(Game().DartsThrown(), 0);
  Play("tap ok ; expect ok Choose a segment");
  Play("board Tern ; dart I20 DB MISS I20 ; tap T19 ; tap SB ; tap O3 ; tap SB");
  EXPECT_EQ(areas(), (QStringList{"DB", "T19", "O3"}));
  Play("expect ok Choose how many hits ; tap clear ; tap cricket ; tap master ; tap master");
  EXPECT_EQ(areas().join(' '), "O15 I15 O16 I16 O17 I17 O18 I18 O19 I19 O20 I20");
  // Clear empties the areas, but the next tap on doubles still counts as its second one and adds
  // nothing.
  Play("tap doubles ; tap clear ; tap doubles");
  EXPECT_EQ(areas(), QStringList());
  Play("tap triples ; tap hits5 ; tap ok");
  // Changing the players restarts the game, yet the choice stands: T1 scores as one of the
  // triples, and S1 doesn't.
  Game().ExchangePlayers();
  Play("wait 4 ; dart T1 S1");
  EXPECT_EQ(Standing(), "R1 *1 0");
}

// A total has to be higher than the last one, and an equal one costs a life. The first total has
// to beat 20: S20 fails and S20 S1 does not. The last total becomes the target even if it has
// failed, so 16 is enough after a 15. A pass is open for ten seconds, before the first dart, and
// only to a player whose own last total beats the target: 80 against 60 may pass, 60 against 60
// may not.
TEST_F(Practice, OverCostsALifeUnlessTheLastTotalIsBeaten) {
  ExpectStandings("OVER", {
                              {"points=3", "S20 |", "R1 6 *7"},
                              {"", "S20 S1 | S20 S1 |", "R2 *7 6"},
                              {"", "S15 | S16 |", "R2 *6 7"},
                              {"", "S1 S1 S1 PROMPT BACK S1", "R1 *6 7"},
                              {"", "S1 S1 S1 PROMPT BACK T20", "R1 *7 7"},
                              {"", "S1 S1 T20 BOUNCE", "R1 *6 7"},
                              {"", "S1 S1 S1 | BACK T20 | T20 S2 |", "R2 *7 6"},
                              {"players=2v2", "| | S1 |", "R2 6 6 6 *6"},
                              // A pass keeps the target; none follows a pass, or a total that wouldn't do.
                              {"", "T20 S20 | T20 | PASS | T20 S1 |", "R3 *7 6"},
                              {"", "T20 S20 | S1 | PASS | S2 | PASS", "R3 *7 6"},
                              {"", "T20 | T20 | PASS |", "R2 6 *6"},
                              {"", "T20 | S1 | 10.1 PASS |", "R2 6 *6"},
                              {"", "T20 | S1 | MISS PASS |", "R2 6 *6"},
                              {"", "T20 | S1 | PASS BACK |", "R2 6 *6"},
                              {"", "T20 | S1 | PASS BOUNCE | BACK", "R2 7 *6"},
                              {"", "T20 | S1 | PASS BACK PASS |", "R2 7 *6"},
                          });
}

TEST_F(Practice, OverCountsThePassesLastSecondsAndEndsWithTheLastLife) {
  Start("OVER");
  Throw("T20 T20 | S1 | 4.5");
  // After 5.5 of the ten seconds 4.5 are left, shown as 4; one second earlier the number was still
  // hidden.
  Play("expect-shown pass yes ; expect-shown passSeconds no ; wait 1 ; expect passSeconds 4 ; tap pass ; until prompt");
  EXPECT_TRUE(Screen().isBoardEmpty);
  // The first bar confirms the pass, and nine empty turns follow, none of which beats the total
  // before it: five cost player 1 his lives down to 1, four take player 0 from 7 to 3. Then S1
  // beats 0 and T20 beats 1.
  Throw("| | | | | | | | | | S1 | MISS MISS T20 PROMPT");
  EXPECT_EQ(Standing(), "R7 3 *1");
  // Without T20 the turn is worth 0 against 1, which costs the last life and ends the game.
  Throw("BOUNCE");
  WaitForRanking();
  EXPECT_EQ(Results(0), "LIFE=3 OVER=3 PASS=1 HIGH SCORE=120");
  EXPECT_EQ(Results(1), "LIFE=0 OVER=0 PASS=0 HIGH SCORE=1");
}

TEST_F(Practice, OverKeepsItsTargetThroughASkippedTurn) {
  Start("OVER");
  Throw("T20 |");
  // The second player's turn is skipped and not lost: he keeps his seven lives, and the 60 still
  // has to be beaten.
  As<Game_Over>().DelayChangePlayer();
  EXPECT_EQ(Standing(), "R2 *7 7");
  EXPECT_EQ(As<Game_Over>().target, 60);
}

// The number to finish belongs to the round, so both sides get 40 first and 50 next. Reaching 0
// scores one and going below it scores none, and either way later darts of the turn are ignored.
// With bull=5050 a single bull finishes 50; with bull=2550 it leaves 25.
TEST_F(Practice, RandomCheckoutEndsATurnAtOrBelowZero) {
  ExpectStandings("RANDOM_CHECKOUT draw.target=40,50", {
                                                           {"", "S20 S20 MISS S1", "R1 *1 0"},
                                                           {"", "T20 D20 | D20", "R1 0 *1"},
                                                           {"", "D20 BACK", "R1 *0 0"},
                                                           {"", "T20 BACK D20", "R1 *1 0"},
                                                           {"", "T20 BOUNCE D20", "R1 *1 0"},
                                                           {"", "S10 S10 S20 BOUNCE", "R1 *0 0"},
                                                           {"", "S10 S10 S10 BACK S20", "R1 *1 0"},
                                                           {"bull=5050", "| | SB", "R2 *1 0"},
                                                           {"bull=2550", "| | SB", "R2 *0 0"},
                                                           {"players=2v2", "D20 | | DB", "R2 2 *2 0 0"},
                                                       });
  Start("RANDOM_CHECKOUT players=1 draw.target=40,101,2,2,2,2,2,2");
  Throw("T20");
  // The notice goes first, and the prompt comes only some seconds after it.
  Play("expect rest -20 ; expect notice BUSTED ; wait 3.1 ; expect-shown notice no ; expect-shown prompt no ; wait 3.1");
  Play("expect-shown prompt yes");
  Throw("| T17");
  EXPECT_EQ(Screen().aims.value(), QStringList("DOUBLE BULL"));
  // T17 and DB finish 101 in two darts. With one dart in the first turn, fifteen in the five empty
  // ones and one D1 at the end, 1 + 2 + 15 + 1 = 19 darts are used.
  Throw("DB | | | | | | D1");
  WaitForRanking();
  EXPECT_EQ(Results(0), "CHECKOUT=2 BUSTED=1 USED DARTS=19 BEST FINISH=101");
}

TEST_F(Practice, RandomCheckoutDrawsWhatItsDartsCanFinish) {
  for (const auto& [difficulty, count, lowest] : {std::tuple("easy", 43, 1), {"middle", 50, 61}, {"hard", 51, 121}}) {
    Start(QString("RANDOM_CHECKOUT difficulty=") + difficulty);
    std::set<int> drawn;
    // If all values are equally likely, 500 draws miss one of some fifty values in well under one
    // run in a hundred.
    for (int draw = 0; draw < 500; ++draw) {
      Game().RestartGame();
      drawn.insert(As<GamePracticeRandomCheckout>().rest);
    }
    EXPECT_EQ(drawn.size(), count) << difficulty;
    EXPECT_EQ(*drawn.begin(), lowest);
    EXPECT_FALSE(drawn.contains(101));
  }
}

TEST(CheckoutAdvice, EveryFinishAddsUp) {
  for (const bool is50 : {false, true}) {
    const CheckoutAdvice advice{is50};
    QList<int> without;
    for (int score = -5; score <= 181; ++score) {
      // No finish is an empty list with the sum 0. Scores of 0 and less, and 181, are in the range
      // to show that they get no darts.
      for (const QStringList& darts : {advice.BestDartboard(score), advice.BestTwoDarts(score), advice.BestThreeDarts(score)}) {
        int sum = 0;
        // A single is written without a letter, so mid() cuts nothing off it. Only a plain 25
        // depends on the rule for the bull; D25 is 50 either way.
        for (const QString& dart : darts)
          sum += dart == "25" && is50 ? 50 : dart.mid(dart[0].isLetter()).toInt() * (dart[0] == 'T' ? 3 : dart[0] == 'D' ? 2 : 1);
        EXPECT_EQ(sum, darts.isEmpty() ? 0 : score);
      }
      if (score > 0 && advice.BestThreeDarts(score).isEmpty()) without << score;
    }
    EXPECT_EQ(without, (QList{163, 166, 169, 172, 173, 175, 176, 178, 179, 181}));
  }
  EXPECT_EQ(CheckoutAdvice().BestThreeDarts(101).join(' '), "T20 D20 1");
  EXPECT_EQ(CheckoutAdvice().BestTwoDarts(101).join(' '), "D25 T17");
  EXPECT_EQ(CheckoutAdvice{true}.BestThreeDarts(145).join(' '), "T20 T15 D20");
}

// Double n adds 2n for each hit, and a turn without one takes 2n off. From 27, four empty turns
// leave 27 - 2 - 4 - 6 - 8 = 7, and the fifth leads to -3, which ends the game. All twenty doubles
// give 27 + 420 = 447; the closing bull round then takes off 50 or adds 50.
TEST_F(Practice, BobAddsEachDoubleAndTakesOffAnEmptyTurn) {
  QString doubles;
  for (int number = 1; number <= 20; ++number) doubles += QString("D%1 | ").arg(number);
  ExpectStandings("BOBS27", {
                                {"points=5", "D1 S2 D1", "R1 *31 27"},
                                {"", "S2 T1 MISS", "R1 *25 27"},
                                {"", "D1 BACK |", "R1 25 *27"},
                                {"", "S1 S1 D1 BOUNCE", "R1 *25 27"},
                                {"", "| | BACK D1", "R1 25 *29"},
                                {"", "| | | | | | | | S1 S1 S1", "over -3 7"},
                                {"players=1", doubles + "SB SB SB", "over 397"},
                                {"players=1", doubles + "SB DB SB", "over 497"},
                            });
  WaitForRanking();
  EXPECT_EQ(Results(0), "SCORE=497 DOUBLE=21 MISS=42");

  Start("BOBS27");
  Throw("S1 D1 S1 PROMPT");
  Play("expect-shown paper no");
  Throw("BACK 1");
  Play("expect-shown paper yes ; expect-shown hole1 yes ; expect-shown hole2 no");
}

// A number counts once, times a multiplier that grows by one with each new block: S20 D20 T19 is
// 20 + 0 + 57 * 2 = 134. After all blocks the multiplier stays at 21 and the bull counts again:
// 2870 + 525 + 2100 = 5495.
TEST_F(Practice, ShootOutMultipliesEachBlockOnce) {
  ExpectStandings("SHOOTOUT", {
                                  {"", "S20 D20 T19", "R1 *134 0"},
                                  {"", "SB DB | DB", "R1 25 *50"},
                                  {"", "S1 S2 S3 BOUNCE | | S3", "R2 *14 0"},
                                  {"", "S1 S1 SB | BACK DB", "R1 *101 0"},
                                  {"players=2v2", "S1 S2 | | S3 BACK S2 S3", "R2 14 *14 0 0"},
                                  {"players=1", twentyBlocks + "SB | SB DB SB", "over 5495"},
                                  {"players=1", QString(twentyBlocks).replace("S20", "SB") + "| SB S20 SB", "over 4440"},
                                  // The dart that raises the multiplier to 21 doesn't bring the bull back; the next does.
                                  {"players=1", QString(twentyBlocks).replace("S19 S20", "SB") + "| S19 SB SB", "over 3489"},
                              });
  Start("SHOOTOUT");
  Throw("T7 S7 BOUNCE");
  // The bounced S7 was worth nothing before, so only T7 has taken a block: 20 of 21 are left. The
  // bounce still uses a dart, and 22 of 24 remain.
  Play("expect multiplier x2 ; expect ball0 x1 ; expect ball1 x00 ; expect-shown block7 no");
  EXPECT_EQ(As<GamePracticeShootOutB>().dartsLeft, 22);
  EXPECT_EQ(As<GamePracticeShootOutB>().blocksLeft, 20);
}

// A game may count a dart as a miss and still show it, or call one a miss that has hit a field.
TEST_F(Practice, TheWinnersBoardLightsUpFromTheDartThatIsShown) {
  Start("SHOOTOUT");
  Throw("T7 S7");
  EXPECT_EQ(Screen().lastField, "7");
  // This is no practice game, so it can't go through Start, which would put PRACTICE_ before its
  // name.
  StartGame("BULLHUNTER_2550");
  Throw("D16");
  EXPECT_EQ(Screen().lastField, "");
  Throw("DB");
  EXPECT_EQ(Screen().lastField, "BULL");
}

// Each side counts down from 20, less its points: with 5 it begins at 15. S5 T5 takes off exactly
// 20 and wins. The last row has sixteen turns, eight for each side, and ends there although the
// round limit is set to 15 and stays so.
TEST_F(Practice, TheCountDownEndsAtZeroAndRanksTheLowestFirst) {
  const QString game = "SHOOTOUT scene=Game/ShootOutA ";
  ExpectStandings(game, {
                            {"points=0,5", "T7 S5", "R1 *15 15"},
                            {"", "S5 T5", "over 0 20"},
                            {"rounds=15", "| S1 " + QString("| ").repeated(15), "over 20 19"},
                        });
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0");
  EXPECT_EQ(GlobalGameSetting::Get().roundLimit, 15);

  Start(game + "draw.area=19");
  // The area runs on from the drawn 19 and wraps from 20 to 1; the bull comes on top.
  EXPECT_EQ(As<GamePracticeShootOutA>().area.value(), (QList{19, 20, 1, 2, 25}));
  // A player who doesn't throw loses a dart to the clock, which stands still under the menu: 14
  // and 1.5 seconds of play cost the first dart, the thirty between them nothing. The second is
  // still there 11 seconds later and gone after 12.
  Play("wait 14 ; tap menu ; wait 30 ; key escape");
  EXPECT_EQ(Game().DartsThrown(), 0);
  Throw("1.5");
  EXPECT_EQ(Game().DartsThrown(), 1);
  Throw("11");
  EXPECT_EQ(Game().DartsThrown(), 1);
  Throw("1");
  EXPECT_EQ(Game().DartsThrown(), 2);
}

// The three texts are the name of the test, the game with its settings, and the darts to draw on.
class PracticeUndo : public Practice, public testing::WithParamInterface<std::array<const char*, 3>> {};

TEST_P(PracticeUndo, LeavesNoTrace) {
  const auto [name, game, darts] = GetParam();
  // Three single players and two pairs differ in who shares a score and whose turn an undo returns
  // to, so both are played.
  for (const char* players : {"3", "2v2"}) {
    Start(QString(game) + " players=" + players);
    ExpectUndosLeaveNoTrace(QString(darts).split(' '), 120, OwnState);
  }
}

// The names become parts of test names, so they must be unique and hold only letters and digits.
// The fixed 40s let D20 finish and T20 bust in any round.
const std::array<const char*, 3> undoGames[] = {
    {"RoundTheClock", "ROUNDACLOCK", "S1 D18 T4 S13 S6 MISS"},
    {"HalfIt", "HALFIT", "S15 T16 D17 S18 T1 MISS S1"},
    {"Shanghai", "SHANGHAI difficulty=hard", "S15 D15 S16 D16 T17 S18 MISS"},
    {"Target", "TARGET areas=T20,I7,SB hits=30", "T20 I7 O7 SB DB MISS"},
    {"Over", "OVER", "T20 S20 S5 S1 MISS"},
    {"RandomCheckout", "RANDOM_CHECKOUT draw.target=40,40,40,40,40,40,40,40", "S20 D20 S10 T20 MISS"},
    {"Bobs27", "BOBS27", "D1 D2 D3 D4 D5 S2 MISS"},
    {"ShootOut", "SHOOTOUT", "S1 D1 T2 S3 S4 S5 SB DB MISS"},
    {"CountDown", "SHOOTOUT scene=Game/ShootOutA", "S1 D1 T20 T19 MISS"},
};
INSTANTIATE_TEST_SUITE_P(Games, PracticeUndo, testing::ValuesIn(undoGames), [](const auto& test) { return test.param[0]; });

}  // namespace
