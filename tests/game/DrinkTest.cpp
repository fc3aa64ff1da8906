/*
 * Plays the drinking party game from its first dart to its ranking, through the real game screen,
 * and checks scores, cups, sounds and texts. A fixture starts an evening with a given list of
 * sub-games, and the tests then throw darts as strings and wait for a phase or for a moving
 * reading before they look at the game's state. Fixed cases cover the single sub-games, while
 * random evenings recompute the cups from the result rows and compare them with the stored
 * records. The last tests need no running game, as they check the draw of the sub-games alone.
 */
#include "board/input/KeyMapMGR.h"
#include "engine/Files.h"
#include "engine/Random.h"
#include "game/party/drink/GameDrink.h"
#include "pilot/HeldDarts.h"
#include "shell/GameTypeList.h"
#include "support/GameTest.h"

namespace {

using enum GAME_TYPE;

// Everything here reads the running game through Host(), so it is usable only after Start. The
// cast in Host() is unchecked and holds because Start opens no game but PARTY_DRINK.
class DrinkTest : public GameTest {
protected:
  static GameDrink& Host() { return static_cast<GameDrink&>(Game()); }
  // games is a comma-separated list of sub-games, played in that order. players takes a number or
  // "2v2", and further options can follow it after a space, as the test with long names does.
  void Start(const QString& games, const QString& players = "2") {
    StartGame("PARTY_DRINK players=" + players + " games=" + games);
  }
  // An ASSERT inside a helper leaves only the helper: after a timeout the test is marked as failed
  // but goes on with its next line.
  void WaitFor(GameDrink::Phase phase) {
    ASSERT_TRUE(pilot.WaitFor([phase] { return Host().phase == phase; }, 20));
  }

  // Until the counter, digit or clock with this index shows the value.
  void WaitForReading(int index, double from, double to) {
    // While darts are held a throw could not stop the reading, so the wait for the value begins
    // only afterwards. The range includes from and excludes to.
    WaitWhileDartsAreHeld(pilot);
    ASSERT_TRUE(pilot.WaitFor([=] { return Host().readings.value()[index] >= from && Host().readings.value()[index] < to; }, 30));
  }

  static QList<int> Cups() {
    QList<int> cups;
    for (int side = 0; side < GameDrink::SideCount(); ++side) cups << Host().CupsOf(side);
    return cups;
  }
  // Sides whose result row is ranked "spared". The list stays empty when no side is better than
  // another.
  static QList<int> Spared() {
    QList<int> sides;
    for (int side = 0; side < GameDrink::SideCount(); ++side)
      if (Host().rows.value()[side].toMap()["rank"] == "spared") sides << side;
    return sides;
  }
};

// Scores are listed per player, so in 2v2 both mates show their side's total; cups and spared
// sides are counted per side. Cricket's 110 to 57: the first T20 only opens the 20, the second
// scores 60, and S20 adds nothing because the other side has opened it too; SB opens the bull and
// DB scores 50. Half-it's 60 to 45 starts from 40 each: 40 + 20 + 60 = 120 is halved for missing
// the bull, and 40 is halved to 20 before SB adds 25.
TEST_F(DrinkTest, SubGamesGiveTheirScoresAndCups) {
  const struct {
    const char *game, *players, *darts, *scores;
    QList<int> cups;
    QList<int> spared;
  } cases[] = {
      {"BULL_CHALLENGE", "3", "SB DB | S1 D2 T3 | MISS DB", "1 0 1", {0, 1, 0}, {0, 2}},
      {"DOUBLE_CHALLENGE", "2", "DB T20 S20 | D20", "0 1", {1, 0}, {1}},
      {"TRIPLE_CHALLENGE", "2", "T1 | T2", "1 1", {0, 0}, {}},
      {"TRIPLE_CHALLENGE", "2", "| OK", "0 0", {1, 1}, {}},
      {"BULL_CHALLENGE", "2v2", "SB BACK S1 SB | SB BOUNCE S1 S1", "1 1 0 0", {0, 1}, {0}},
      {"COUNTUP_STANDARD", "3", "T20 T20 T20 | SB DB S5 | S1 | | T20 D20 | S1 S1 S1", "180 180 4", {0, 0, 1}, {0, 1}},
      {"COUNTUP_STANDARD", "2v2", "S1 S2 S3 | S5 | S10 | T20 BOUNCE S1 S1", "16 16 7 7", {0, 1}, {0}},
      {"COUNTUP_MULYIPLE", "2", "S20 T20 DB | S1 S2 BACK S3 S4", "290 19", {0, 1}, {0}},
      {"NO_BULL_COUNTUP", "2", "DB SB S1 | S2 MISS DB", "1 2", {1, 0}, {1}},
      {"ONE_DART_COUNTUP", "2", "MISS S5 T20 | T20 BOUNCE S6 BACK S4", "5 4", {0, 1}, {0}},
      {"CRICKET_STCRICKET", "2", "T20 T20 S1 | S20 S19 D19 | S20 SB DB | S19 DB DB", "110 57", {0, 1}, {0}},
      {"CRICKET_STCRICKET", "3", "S19 | S19 | | T19 | S18 S19 | OK", "57 19 0", {0, 1, 1}, {0}},
      {"CRICKET_STCRICKET", "2v2", "S20 | S20 BACK S1 | S20 | S20 S20 S20", "20 20 0 0", {0, 1}, {0}},
      {"HALF_IT_20_AND_BULL", "2", "S20 T20 MISS | S1 S1 S1 | S20 S1 S1 | SB S1 S1", "60 45", {0, 1}, {0}},
      {"HALF_IT_15_AND_DOUBLE", "2", "S15 | S1 S1 S1 PROMPT BACK S15 | | DB S1 S1", "27 105", {1, 0}, {1}},
      {"HALF_IT_18_AND_TREPLE", "2v2", "S1 S1 S18 BOUNCE | S18 | T19 | S19 S1 S1", "77 77 29 29", {0, 1}, {0}},
      {"FORTUNE_COUNTUP", "2", "5 | 5 OK", "0 0", {0, 0}, {}},
      {"FORTUNE_DIGITS", "2", "5 | 5 OK", "0 0", {0, 0}, {}},
      {"SLOT_DRINK", "2", "3 S1 S1 | 3 OK", "0 0", {0, 0}, {}},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(std::string(each.game) + ": " + each.darts);
    Start(each.game, each.players);
    // Each bar gets 1.1 put in front of it, so "T1 | T2" is thrown as "T1 1.1 | T2".
    Throw(QString(each.darts).replace("|", "1.1 |"));
    WaitFor(GameDrink::Result);
    EXPECT_EQ(Scores(), each.scores);
    EXPECT_EQ(Cups(), each.cups);
    EXPECT_EQ(Spared(), each.spared);
  }
}

TEST_F(DrinkTest, EachNameOfSeveralStaysInOneLine) {
  Start("BULL_CHALLENGE", "4 names=Maximilian,Friederike,Hans-Joachim,Yuki");
  Throw("SB | SB | SB | OK");
  WaitFor(GameDrink::Result);
  const QString names = pilot.Find("subGameWinner")->property("text").toString();
  // Three of the four players hit the bull, and three names in one line each need exactly two line
  // breaks. A break right after a hyphen would mean that the hyphenated name was split.
  EXPECT_EQ(names.count('\n'), 2) << names;
  EXPECT_FALSE(names.contains("-\n")) << names;
}

TEST_F(DrinkTest, CricketListsTheThrowersMarks) {
  Start("CRICKET_STCRICKET");
  Throw("T20 D20 S1 | S18 | S19");
  // Three entries per round: T20, D20 and S1 give 3, 2 and 0 marks, then S19 opens the second
  // round with 1. Darts not yet thrown stand as -1, and the S18 of the other player doesn't
  // appear.
  EXPECT_EQ(Game().Screen()->roundMarks.value(), (QList{3, 2, 0, 1, -1, -1}));
  Play("expect-shown markHistory yes");
}

TEST_F(DrinkTest, TheHenIsGladOfADartThatMissesAChallengesTarget) {
  Start("BULL_CHALLENGE", "3");
  // The first TakeSounds throws away what was heard before, so that the answer holds nothing but
  // the sounds of these darts.
  auto heard = [this](const char* darts) {
    TakeSounds();
    Throw(darts);
    return TakeSounds().join(' ');
  };
  EXPECT_EQ(heard("S20"), "HitSingleClip DrinkCluck");
  EXPECT_EQ(heard("MISS"), "HitMissClip");
  // The three darts are one turn. Only the S20 makes the hen cluck: a dart off the board doesn't,
  // and the last dart without a hit gives DrinkOut instead.
  EXPECT_EQ(heard("D20"), "HitDoubleClip DrinkOut");
}

TEST_F(DrinkTest, TheSlotMachineNamesATeam) {
  Start("SLOT_DRINK", "2v2");
  Throw("3 S1 S1 S1");
  ASSERT_TRUE(pilot.WaitFor([] { return !Host().verdict.value().isEmpty(); }));
  // With two teams the first reel counts modulo 2: a reading of 3 gives 3 % 2 + 1, thus "Team 2 ".
  EXPECT_TRUE(Host().verdict.value().startsWith(QString("Team %1 ").arg(qRound(Host().readings.value()[0]) % 2 + 1)));
}

TEST_F(DrinkTest, TheCounterScoresWhatItShows) {
  Start("FORTUNE_COUNTUP");
  // A bounce before the counter runs must not use up a dart.
  Game().DoBounce();
  EXPECT_EQ(Game().DartsThrown(), 0) << "before it runs";
  int sum = 0;
  for (const int from : {55, 3, 88}) {
    WaitForReading(0, from, from + 5);
    // The counter moves on, so the expected sum takes the whole number shown just before the dart.
    // What the dart hits is irrelevant: even a MISS stops the counter and scores its reading.
    sum += int(Host().readings.value()[0]);
    Throw("MISS 0.6");
  }
  // Neither an undo nor a bounce changes a turn whose darts were timed: the sum stays, and OK then
  // passes to side 1.
  Throw("PROMPT BACK BOUNCE");
  EXPECT_EQ(Scores(), QString("%1 0").arg(sum));
  Throw("OK 0.1");
  EXPECT_EQ(GameDrink::Side(), 1);
}

// The 7 is stopped as units. The 9 is taken back and replaced by a 3 as tens, and the bounce that
// follows 0.4 later leaves the 3 alone. With 5 as hundreds this makes 537.
TEST_F(DrinkTest, DigitsAreStoppedFromTheUnitsUp) {
  Start("FORTUNE_DIGITS");
  WaitForReading(0, 7, 8);
  Throw("S1");
  WaitForReading(1, 9, 10);
  Throw("S1 BACK");
  WaitForReading(1, 3, 4);
  Throw("S1 0.4 BOUNCE");
  WaitForReading(2, 5, 6);
  Throw("MISS");
  EXPECT_EQ(Scores(), "537 0");
}

// The clock counts down through zero, and each side has its own run. Side 0 never stops it and
// scores "-"; side 1 stops it about 0.15 too late, side 2 with 7 to 8 left and side 3 with 8 to 9
// left. Only side 2 goes without a cup: being early by seven beats being late by a fraction, and
// among early sides the one nearer to zero wins.
TEST_F(DrinkTest, TheClockRanksLateAfterEarlyAndGivingUpLast) {
  Start("ZERO_STOP", "4");
  Throw("7 |");
  ASSERT_TRUE(pilot.WaitFor([] { return Host().isDoorShut.value(); }, 20));
  EXPECT_NEAR(Host().readings.value()[0], 6.1, 0.05);
  // The door stays shut from about 6.1 until a dart stops the clock, also past zero.
  WaitForReading(0, -0.2, -0.1);
  EXPECT_TRUE(Host().isDoorShut);
  Throw("S1");
  EXPECT_FALSE(Host().isDoorShut);
  Throw("PROMPT |");
  WaitForReading(0, 7, 8);
  Throw("S1 PROMPT |");
  WaitForReading(0, 8, 9);
  Throw("S1");
  WaitFor(GameDrink::Result);
  EXPECT_EQ(Cups(), (QList{1, 1, 0, 1}));
  EXPECT_EQ(Host().scores.value()[0], "-");
}

// The first reel modulo 4 names a side, or everybody when it is 3, which is why three players are
// needed. An odd second reel takes cups away, and the third modulo 4 says how many. Readings of 7,
// 4 and 6 give everyone two cups; 5, 3 and 2 take two from side 1.
TEST_F(DrinkTest, TheSlotMachineGivesWhatItsReelsShow) {
  for (int game = 0; game < 4; ++game) {
    Start("SLOT_DRINK", "3");
    QList<int> changes(3);
    for (int side = 0; side < 3; ++side) {
      // The random part of the pause makes the reels stop elsewhere each time. The second reel is
      // stopped, taken back and stopped again, so an undo has to work while the machine is still
      // running.
      for (const char* darts : {"S1", "S1 BACK 0.2 S1", "MISS"}) Throw(QString("%1 %2").arg(2 + Random::Share()).arg(darts));
      ASSERT_TRUE(pilot.WaitFor([] { return !Host().verdict.value().isEmpty(); }));
      pilot.Wait(0.1);
      const QList<double> reels = Host().readings;
      for (const int each : {0, 1, 2})
        if (int(reels[0]) % 4 == 3 || int(reels[0]) % 4 == each)
          changes[each] += (int(reels[1]) % 2 ? -1 : 1) * (int(reels[2]) % 4);
      // A bounce after the verdict must change nothing. The last side gets no bar, since the
      // result follows by itself.
      Throw(side < 2 ? "BOUNCE |" : "BOUNCE");
    }
    WaitFor(GameDrink::Result);
    // The three verdicts are added up first and cut off at zero afterwards: -3 and then +1 leaves
    // no cup, not one.
    for (const int side : {0, 1, 2}) EXPECT_EQ(Cups()[side], std::max(0, changes[side]));
  }
}

TEST_F(DrinkTest, TheMenuOffersAnUndoOnlyWhereTheGameTakesIt) {
  const auto isOffered = [this] { return Play("tap menu ; shown BACKONEDART ; key escape ; wait 0.1") == "yes"; };
  for (const char* game : {"NO_BULL_COUNTUP", "FORTUNE_COUNTUP"}) {
    SCOPED_TRACE(game);
    Start(game);
    Throw("S1");
    EXPECT_TRUE(isOffered());
    Throw("S1 S1 PROMPT");
    // With the turn complete, the undo is offered exactly when the game does not count the moment,
    // so the two games of the loop must answer differently here.
    EXPECT_NE(isOffered(), Game().countsTheMoment);
    Throw("| S1 S1 S1");
    WaitFor(GameDrink::Result);
    EXPECT_FALSE(isOffered());
  }
}

// Turns alternate between the sides, and the mates carry on across the games instead of starting
// over: 02 in the first game, 13 and 02 in the two rounds of cricket, 13 in the third and 02 in
// the fourth. That makes "0213021302", and the game after the four listed is number 5.
TEST_F(DrinkTest, TheMatesOfATeamTakeTurnsThroughAllGames) {
  Start("ONE_DART_COUNTUP,CRICKET_STCRICKET,TRIPLE_CHALLENGE,ONE_DART_COUNTUP", "2v2");
  // Game number, round and thrower together identify a turn. One of them alone may stay the same
  // from one turn to the next, as the round does when only the thrower changes.
  const auto turn = [] {
    return std::tuple(Host().number.value(), Manager().curGameRoundIndex(), Manager().curOrderPlayerIndex());
  };
  QString throwers;
  while (throwers.size() < 10) {
    throwers += QString::number(Manager().curOrderPlayerIndex());
    const auto before = turn();
    WaitForThrower();
    Throw("OK");
    ASSERT_TRUE(pilot.WaitFor([&] { return Host().phase == GameDrink::Play && turn() != before; }, 60)) << qPrintable(throwers);
  }
  EXPECT_EQ(throwers, "0213021302");
  EXPECT_EQ(Host().number.value(), 5);
}

// From the result until the next game is in play, every kind of input is tried again and again,
// and the old 1 1 has to stand. Then scores and round must be those of a fresh game.
TEST_F(DrinkTest, NothingCountsBetweenTwoGames) {
  Start("BULL_CHALLENGE,COUNTUP_STANDARD");
  Throw("SB | SB");
  WaitFor(GameDrink::Result);
  while (Host().phase != GameDrink::Play) {
    Throw("BACK OK");
    EXPECT_FALSE(Manager().DoHit(KeyCode::miss));
    Game().DoBounce();
    Game().DoNextPlayer();
    EXPECT_EQ(Scores(), "1 1");
    pilot.Wait(0.5);
  }
  EXPECT_EQ(Scores(), "0 0");
  EXPECT_EQ(Screen().round.value(), 1);
  EXPECT_EQ(Screen().roundLimit.value(), 2);
}

TEST_F(DrinkTest, RandomEveningsEndAfterEightGamesWithTheCupsOfTheirResults) {
  const QStringList moves = {"BACK", "BOUNCE", "OK", "T20", "D19", "SB", "S15", "MISS"};
  for (const char* players : {"3", "2v2"}) {
    Start("ZERO_STOP,SLOT_DRINK,FORTUNE_DIGITS,FORTUNE_COUNTUP,TRIPLE_CHALLENGE,CRICKET_STCRICKET", players);
    QList<int> cups(GameDrink::SideCount());
    int results = 0;
    for (int move = 0; move < 5000 && Manager().isStartGame(); ++move) {
      // A result stays up for several moves. Comparing the count with the game's number adds its
      // cups only once.
      if (Host().phase == GameDrink::Result && results < Host().number) {
        ++results;
        for (int side = 0; side < cups.size(); ++side) {
          // The stake rises every second game: (results + 1) / 2 gives 1, 1, 2, 2, 3, 3, 4, 4 cups
          // for those who drink. A row without a rank brings its own change, which may be
          // negative, so the total is cut off at zero after each game.
          const QVariantMap row = Host().rows.value()[side].toMap();
          cups[side] = std::max(0, cups[side] + (row["rank"] == "drinks" ? (results + 1) / 2
                                                 : row["rank"] == ""     ? row["change"].toInt()
                                                                         : 0));
        }
      }
      const QString word = moves[Random::Below(int(moves.size()))];
      // Hits are left out while darts are held, but BACK, BOUNCE and OK, the first three words,
      // are tried even then.
      if (Random::Below(8) == 0)
        Game().DoNextPlayer();
      else if (!Screen().areDartsHeld || moves.indexOf(word) < 3)
        Throw(word);
      pilot.Wait(0.5);
    }
    ASSERT_EQ(results, 8);
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index) {
      const int all = cups[Manager().SideOf(index)];
      // The record keeps beers in tens and single cups in units, three cups to a beer: 20 cups are
      // stored as 62.
      EXPECT_EQ(Manager().RecordOf(index)->CurScore, all / 3 * 10 + all % 3);
    }
    EXPECT_EQ(cups[Manager().SideOf(Ranking().left(1).toInt())], std::ranges::min(cups));
  }
}

TEST_F(DrinkTest, ExchangingPlayersBeginsAnewAndLeavingEarlyGivesNoRanking) {
  Start("ZERO_STOP");
  Throw("11");
  const QString first = Manager().getOrderPlayer(0)->name();
  // Has to come before the exchange, which draws the games anew and takes this one as the first.
  // Its darts count once, twice and three times, so S1 S1 S1 makes 6.
  Random::Give(Drink::givenGames, {int(COUNTUP_MULYIPLE)});
  Game().ExchangePlayers();
  WaitFor(GameDrink::Play);
  Throw("S1 S1 S1");
  EXPECT_EQ(Scores(), "6 0");
  EXPECT_EQ(Host().number.value(), 1);
  EXPECT_EQ(Manager().getOrderPlayer(1)->name(), first);
  Throw("| S1 S1 S1");
  Game().LeaveGame();
  Play("until chooseGame");
}

TEST_F(DrinkTest, DrawResultAndRankingFitAndTheGameCanBePlayedAgain) {
  Start(QStringList(8, "ONE_DART_COUNTUP").join(','), "2v2");
  for (int game = 1; game <= 8; ++game) {
    Throw("S1 | T20");
    WaitFor(GameDrink::Result);
    if (game == 7) Play("fits all ; until drinkDraw ; wait 2.6 ; fits all");
  }
  Game().LeaveGame();  // it is decided
  // The losers drink in all eight games, 1+1+2+2+3+3+4+4 = 20 cups, which are 6 full beers.
  // Leaving at the last result still leads to the ranking, unlike leaving in the middle of an
  // evening.
  Play("until ranking ; wait 1 ; fits all ; expect rank1/beers \"6\"");
  EXPECT_EQ(Ranking(), "2 3 0 1");
  Play("tap playAgain ; until drinkDraw ; expect-state drink.number 1 ; expect-state drink.beers.0 0");
}

class DrinkShapes : public DrinkTest, public testing::WithParamInterface<const char*> {};

// Four players and one dart, so the layout is measured with scores on the screen and not only in
// its starting state.
TEST_P(DrinkShapes, TheSubGameFits) {
  Start(GetParam(), "4");
  Throw("S20 0.2");
  Play("fits all");
}

class TimedDrink : public DrinkTest, public testing::WithParamInterface<const char*> {};

// The first reading stands for all that moves by itself; it must stand still while something
// covers the game.
TEST_P(TimedDrink, NothingMovesOrCountsBehindTheMenu) {
  Start(GetParam());
  WaitWhileDartsAreHeld(pilot);
  ExpectStillBehindMenuAndDisconnectBox([] { return Host().readings.value()[0]; });
}

INSTANTIATE_TEST_SUITE_P(DrinkTest, TimedDrink, testing::Values("FORTUNE_COUNTUP", "FORTUNE_DIGITS", "ZERO_STOP", "SLOT_DRINK"),
                         [](const auto& test) { return test.param; });

INSTANTIATE_TEST_SUITE_P(DrinkTest, DrinkShapes,
                         testing::Values("DOUBLE_CHALLENGE", "NO_BULL_COUNTUP", "CRICKET_STCRICKET", "HALF_IT_17_AND_DOUBLE",
                                         "FORTUNE_COUNTUP", "FORTUNE_DIGITS", "ZERO_STOP", "SLOT_DRINK"),
                         [](const auto& test) { return test.param; });

// 196 of 400 draws is a share of 49 percent. Chance alone spreads that by about 10, so a tolerance
// of 40 is hardly ever exceeded.
TEST_F(DrinkTest, TheDrawGivesEightDifferentGamesAndTheSlotMachineOnlyLast) {
  int slotMachines = 0;
  for (int draw = 0; draw < 400; ++draw) {
    const Drink::Types drawn = Drink::Draw(Drink::SubGameTypes());
    ASSERT_EQ(QSet(drawn.begin(), drawn.end()).size(), 8);
    ASSERT_FALSE(drawn.first(7).contains(SLOT_DRINK));
    slotMachines += drawn.last() == SLOT_DRINK;
  }
  EXPECT_NEAR(slotMachines, 196, 40);
}

TEST_F(DrinkTest, DamagedLinesAreNotDrawn) {
  const Drink::Types types = Drink::SubGameTypes();
  EXPECT_EQ(Drink::DrawLine(types, Files::ReadPackaged("Drink_Random.csv").value()).size(), 8);
  EXPECT_EQ(TimesLogged("damaged line"), 0);
  // Three ways to be damaged: too few entries, a word among the first eight, and an index beyond
  // the list of types.
  const QString damaged = "0,1,2\n0,1,2,x,4,5,6,7,8\n0,1,2,3,4,5,6,99\n";
  EXPECT_TRUE(Drink::DrawLine(types, damaged).isEmpty());
  // Only the first eight entries of a line count, so the x in ninth place and the carriage return
  // do no harm. As this is the one usable line, the draw must end there, and its indices 0 to 7
  // pick the first eight types.
  EXPECT_TRUE(Drink::DrawLine(types, damaged + "0,1,2,3,4,5,6,7,x\r\n") == types.first(8));
}

}  // namespace
