/*
 * Plays whole games by way of the screen, the board's keys and the menu, and checks what must hold
 * at their edges. Most tests start a game from a line of options, throw darts as a string and then
 * read the scores, the screen or the player's stored account. Several cases build on what the ones
 * before them left in that account or in the running game, so their order matters.
 */
#include "game/framework/records/GameRecordMGR.h"
#include "players/AGSDHandler.h"
#include "support/GameTest.h"

namespace {

// The edges of a game: leaving it, covering it, playing it again, and what it leaves behind.
class Evening : public GameTest {
protected:
  // Reads the stored account, not the player in memory, so a value shows up here only once it has
  // been saved.
  static int Stored(const char* member) { return AGSDHandler::GetAccount(-1)[member].toInt(); }
  static UserInfo& First() { return *Manager().getPlayer(0)->userInfo; }
};

// Every round ends in a win for the first player, by reaching zero or by the limit of one round.
// The count goes on through all of them, so a win stored twice or not at all shows at once.
TEST_F(Evening, ADecidedGameCountsOnceHoweverItIsLeft) {
  const std::pair<const char*, const char*> games[] = {
      {"ZEROONE_501 points=120", "T20 S20 D20"},  // its film is still to come
      {"ZEROONE_501 points=60", "T20"},           // the winner is up at once, over the menu
      {"ZEROONE_501 rounds=1", "T20 | S1 S1 S1 PROMPT"},
  };
  int won = 0;
  for (const QString leave : {"board off ; tap EXITGAME", "tap menu ; tap EXITGAME", ""})
    for (const auto& [game, darts] : games) {
      // The QString makes this a comparison of texts; two plain char pointers would be compared by
      // address.
      if (leave.startsWith("tap menu") && darts == QString("T20")) continue;
      SCOPED_TRACE(qPrintable(leave + ' ' + game));
      Play("board Tern");
      StartGame(game);
      Throw(darts);
      if (leave.isEmpty()) {
        Restart();
      } else {
        Play(leave + " ; until ranking 2");
        EXPECT_TRUE(GameRecordMGR::Inst()->game_finished);
      }
      EXPECT_EQ(Stored("WinGame"), ++won);
    }
}

TEST_F(Evening, StatisticsAreStoredAsSoonAsTheLastDartIsFinal) {
  StartGame("ZEROONE_501 points=120");
  // The bounce takes back the winning D20, so after the turn has passed there is still nothing to
  // store. 120 - 60 - 20 leaves 40, which D20 finishes in the next round, and the game counts
  // without being left.
  Throw("T20 S20 D20 BOUNCE |");
  EXPECT_EQ(Stored("TotalGame"), 0);
  Throw("| D20");
  EXPECT_EQ(Stored("TotalGame"), 1);
}

TEST_F(Evening, TheBoardsKeysCloseWhatCoversTheGameAndDoNothingElse) {
  const std::pair<const char*, bool> covers[] = {
      {"tap gameRules", true}, {"tap menu ; tap GAMEDATA", true}, {"tap menu", false}, {"tap menu ; tap EXITGAME", false}};
  StartGame("ZEROONE_501");
  Play("dart T20");
  // BACK closes each cover. OK closes only those that merely inform and leaves the menu and the
  // question about leaving open, so these need a BACK before the next case. The T20 must remain
  // the only dart throughout: neither key may reach the game underneath.
  for (const auto& [open, onlyInforms] : covers) {
    SCOPED_TRACE(open);
    Play(open + QString(" ; dart BACK"));
    EXPECT_FALSE(Game().IsCovered());
    Play(open + QString(" ; dart OK"));
    EXPECT_NE(Game().IsCovered(), onlyInforms);
    if (!onlyInforms) Play("dart BACK");
    Play(R"(expect-state darts ["T20"])");
  }
  // A dart, unlike the keys, does count with the menu open: 501 - 60 - 5 = 436.
  Play("tap menu ; dart S5 ; expect-state players.0.score 436");

  StartGame("ZEROONE_501");
  Play("tap menu ; tap OPENSETTING ; dart OK ; expect-shown ruleScreen yes ; dart BACK ; expect-shown ruleScreen no");
}

TEST_F(Evening, TheLampIsDarkFromThePromptOnAndTheMenuUndoesWhileTheNextPlayerIsAnnounced) {
  auto isLampOn = [this] {
    // The lamp's state belongs to some item around the score, so the search climbs until a parent
    // knows the property "on".
    const QQuickItem* item = pilot.Find("score");
    while (!item->property("on").isValid()) item = item->parentItem();
    return item->property("on").toBool();
  };
  for (const char* game : {"BULLHUNTER_2550", "PARTY_LANDMINE", "PRACTICE_SHOOTOUT", "ZEROONE_501"}) {
    StartGame(game);
    EXPECT_TRUE(isLampOn()) << game;
    for (const char* lines : {"dart S1 S2 S3 ; until prompt", "dart OK ; expect-shown nextPlayer yes"}) {
      Play(lines);
      EXPECT_FALSE(isLampOn()) << game << lines;
    }
  }
  // Continues the last game of the loop, so ZEROONE_501 has to stay at the end of the list: 501 -
  // 3 = 498, with the first player throwing again.
  Play("tap menu ; tap BACKONEDART ; expect-state thrower 0 ; expect-state players.0.score 498");
}

TEST_F(Evening, AnUndoAskedForInTheMenuComesAfterTheFilm) {
  // The number is how many darts are left once the undo has come through, one fewer than were
  // thrown.
  const std::pair<const char*, int> cases[] = {{"T20 T20 T20", 2}, {"T20 S5 S1", 2}, {"T20 S5", 1}};
  for (const auto& [darts, left] : cases) {
    StartGame("ZEROONE_501");
    Throw(darts);
    Play("key escape ; tap BACKONEDART");
    EXPECT_TRUE(pilot.WaitFor([left = left] { return Game().DartsThrown() == left; })) << darts;
  }
  // Goes on from the last case, where the T20 is left. Two more darts make three, and asking twice
  // during the film takes back one dart, not two.
  Play("dart S5 T20 ; key escape ; tap BACKONEDART ; wait 1 ; key escape ; tap BACKONEDART ; wait 10");
  EXPECT_EQ(Game().DartsThrown(), 2) << "who asks again means the same dart";
  Throw("S1");
  // Passing on after asking cancels the undo: 501 - 60 - 5 - 1 = 435 still includes the S1.
  Play("key escape ; tap BACKONEDART ; tap next ; wait 10");
  EXPECT_EQ(Scores(), "435 501");

  StartGame("ZEROONE_501 points=180");
  Throw("T20 T20 T20");
  Play("key escape ; expect-shown EXITGAME yes ; expect-shown BACKONEDART no");
}

// The first case sets the average to 7 and the next three must leave it there, so the order
// counts. In the last one the person's three S5 give 5 a dart, and the robot mate's darts stay out
// of it.
TEST_F(Evening, OnlyDartsThatCountChangeAnAverage) {
  const std::tuple<const char*, const char*, float> cases[] = {
      {"ZEROONE_501", "S7", 7},
      {"BULLHUNTER_2550", "DB S1", 7},
      {"CRICKET_STCRICKET", "T20 T20", 7},
      {"ZEROONE_501", "T20 BACK", 7},
      {"ZEROONE_501 players=2v2 robots=0,5,0,0", "S5 S5 S5 | | 25", 5},
  };
  for (const auto& [game, darts, average] : cases) {
    StartGame(game);
    Throw(darts);
    Game().LeaveGame();
    EXPECT_EQ(First().PPD, average) << game << ' ' << darts;
  }
}

TEST_F(Evening, ARobotMatesAwardsAndFinishAreNotThePersons) {
  // S1 S1 S1 takes 183 down to 180, which the robot mate finishes in the team's next turn. The
  // person gets the win, but neither the 180 nor the finish.
  StartGame("ZEROONE_501 players=2v2 robots=0,5,0,0 points=183");
  Throw("S1 S1 S1 | | T20 T20 T20");
  WaitForRanking();
  EXPECT_EQ(Stored("WinGame"), 1);
  EXPECT_EQ(Stored("Ton80") + Stored("BestFinish"), 0);
}

TEST_F(Evening, PlayAgainKeepsBullAndHandicapsAndTheNextGameDoesNot) {
  StartGame("ZEROONE_501 points=60,301");
  // Set after the start, so it can last only if playing again carries it over. SB then takes 25
  // from 60 and leaves 35; at 50 for every bull it would leave 10.
  First().setting->bullscore_ingame = BULL::TYPE2550;
  Game().RestartGame();
  Throw("T20");
  Play("until ranking ; wait 1");
  EXPECT_TRUE(pilot.Text("rank0/statistics").simplified().endsWith("1 dart"));
  // The handicap is already gone from the settings at the ranking, so another game would start
  // without it, and yet playing again brings back 60 and 301.
  EXPECT_EQ(First().setting->points, 0);
  Play("tap playAgain ; until startShow");
  Throw("SB");
  EXPECT_EQ(Scores(), "35 301");
}

TEST_F(Evening, RobotsHitTheRoundsTarget) {
  StartGame("COUNTUP_CRICKET robots=5,5");
  ASSERT_TRUE(pilot.WaitFor([] { return Manager().curGameRoundIndex() == 5; }, 600));
  // The first round is taken off, so the points have to come from the four rounds after it.
  EXPECT_GT(Manager().RecordOf(0)->TotalScore() - Manager().RecordOf(0)->GetRound(0)->GetRoundScore(), 100);
}

TEST_F(Evening, NoScoreCricketHasNoAwardsForPoints) {
  StartGame("CRICKET_NOSCORE");
  // Worth 60 + 57 + 54 = 171 where points count, which would earn an award for points; here only
  // the one for three different triples may appear.
  Throw("T20 T19 T18");
  EXPECT_EQ(Screen().award.value(), "WhiteHorse");
  EXPECT_EQ(Manager().RecordOf(0)->AwardCount(Award::LowTon) + Manager().RecordOf(0)->AwardCount(Award::HighTon), 0);
}

}  // namespace
