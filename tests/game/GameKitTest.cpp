/*
 * Checks what the game base offers through a test game whose rules are set per test: holding
 * darts, the turn clock, own words and timings, and an own look. Start stores the rules and then
 * loads the game's screen; the tests act through thrown darts, the pilot's taps or the game object
 * itself. Several checks depend on time left over from earlier steps, so the waits belong
 * together.
 */
#include "board/input/KeyMapMGR.h"
#include "engine/Content.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "game/presentation/menu/GameData.h"
#include "scenes/TestGame.h"
#include "support/GameTest.h"

namespace {

// What the base offers a game beyond the standard ones.
class GameKit : public GameTest {
protected:
  void Start(TestGame::Rules rules, const QString& settings = "ZEROONE_301") {
    // The rules are static and must be set before StartGame, which brings up the game that uses
    // them.
    TestGame::rules = rules;
    StartGame(settings + " scene=Checks/TestGameScreen");
  }
  // The cast is unchecked and holds just for a game begun through Start.
  static TestGame& Tested() { return static_cast<TestGame&>(Game()); }
};

TEST_F(GameKit, WhileDartsAreHeldOnlyBackCounts) {
  Start({.leadIn = 5});
  Play("expect-shown holdNotice yes ; expect-shown turnNotice no");
  EXPECT_FALSE(Screen().canPassTurn || Screen().canBounceOut);
  EXPECT_FALSE(Manager().DoHit(KeyMapMGR::KeyCodeOfName("T20")));
  // OK, a bounce and the end of turn are ignored too. With the 0.6 seconds below, 5.1 have passed
  // and the hold of 5 is over.
  Throw("OK BOUNCE | 4.5");
  EXPECT_EQ(Game().DartsThrown(), 0);
  Play("wait 0.6 ; expect-shown holdNotice no");

  Throw("S1 S2 S3 |");
  Play("expect-shown turnNotice no ; wait 5.1 ; expect-shown turnNotice yes");
  Tested().HoldDarts(true);
  // Taking back S3 replays S1 and S2, which gives 3 although darts are held. The later S5 waits
  // for LetGo and makes it 8.
  Throw("BACK");
  EXPECT_EQ(Scores(), "3 0") << "the darts of a replay are not held";
  Game().CallLater("LetGo", 20, [] { Tested().HoldDarts(false); });
  Play("dart S5");
  EXPECT_EQ(Scores(), "8 0") << "the pilot waits";
}

TEST_F(GameKit, TheMissesOfOKWaitForAHold) {
  Start({});
  // OK fills the turn with misses one after another. The hold stops it after the first, and
  // releasing it lets the other two follow and pass the turn.
  Throw("OK");
  Tested().HoldDarts(true);
  Throw("5");
  EXPECT_EQ(Game().DartsThrown(), 1);
  Tested().HoldDarts(false);
  Throw("1");
  EXPECT_EQ(Manager().curOrderPlayerIndex(), 1);
}

TEST_F(GameKit, WaitsAndTheTurnClockStandStillBehindMenuAndRounds) {
  Start({.secondsPerTurn = 3, .leadIn = 2});
  Play("wait 1 ; tap menu ; wait 20 ; tap GAMEDATA ; wait 20 ; tap rounds/back");
  EXPECT_TRUE(Screen().areDartsHeld);
  EXPECT_LT(Game().passSecondsForNextPlayer(), 0.01);
  // One second of the lead-in was left when the menu opened, so these 2.3 seconds give 1.3 to the
  // clock, which calls "2". After the menu, 2 more make 3.3 of 3: "1" and "over".
  Play("wait 2.3 ; tap menu ; wait 20");
  EXPECT_EQ(Tested().clockCalls.join(' '), "2");
  Play("tap RESUME ; wait 2");
  EXPECT_EQ(Tested().clockCalls.join(' '), "2 1 over");
}

TEST_F(GameKit, NextCountsTheDartsLeftAsMisses) {
  Start({});
  Play("dart T20 ; tap next ; wait 1 ; expect-state thrower 1 ; expect-state players.0.ppd 20");
}

TEST_F(GameKit, AGameHasItsOwnWordsTimesAndRanking) {
  // Three singles leave 60 of the goal of 63, and a T20 later meets it exactly.
  Start({.goal = 63, .hasOwnLook = true}, "PARTY_LANDMINE players=1");
  EXPECT_EQ(Screen().title.value(), "Party");
  Play("expect-shown gameRules no ; expect-shown backgroundFilm no");
  Throw("S1 S1 S1 5.9");
  EXPECT_FALSE(Screen().isPromptShown);
  EXPECT_EQ(Screen().dartWords.value().join(' '), "+1 +1 +1");
  Play("expect average \"60 to go\"");
  const QQuickItem* list = Scenes::Get().Root()->findChild<QQuickItem*>("roundList");
  EXPECT_EQ(list->property("heads").toStringList().mid(0, 2).join(' '), "BULL 2");
  EXPECT_EQ(list->property("scores").toList().value(0).toStringList().join('|'), "+1 −2");
  Throw("0.3");
  EXPECT_TRUE(Screen().isPromptShown);
  Throw("|");
  Play("tap menu ; tap GAMEDATA");
  EXPECT_EQ(Scenes::FindScript<GameData>()->rows.value().value(0).toStringList().join('|'), "BULL|1|1|1|+1 −2");

  Play("tap rounds/back");
  Throw("T20 1.9");
  EXPECT_FALSE(Screen().isWinnerShown);
  Throw("4.9");
  EXPECT_TRUE(Screen().isWinnerShown && Manager().isStartGame());
  Play("until innings9 ; expect-shown rank0 no");
  EXPECT_EQ(Play("text innings9/awards").simplified(), "Shanghai MISS 2 Hits 3");
}

TEST_F(GameKit, TheHitEffectLeavesAGamesFootFree) {
  Start({});
  Play("dart T20 ; expect-shown hitText no");
}

TEST_F(GameKit, AGamesFilmLoopsBehindTheArena) {
  ASSERT_TRUE(Files::Write("Background/test.mp4", *Files::Read(Content::Path("films/Ton80.mp4"))));
  Start({.hasOwnLook = true});
  Play("wait 30 ; expect-shown backgroundFilm yes");
  const VideoPlayer* film = Scenes::FindScript<VideoPlayer>(Scenes::Get().Find("Checks/TestGameScreen"));
  ASSERT_TRUE(film);
  EXPECT_TRUE(film->loops);
  EXPECT_EQ(film->Source(), Files::Path("Background/test.mp4"));
}

}  // namespace
