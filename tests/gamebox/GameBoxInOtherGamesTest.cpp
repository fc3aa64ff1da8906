/*
 * Checks practice games and the ways a game can end early: the accessory has to follow the score
 * on the screen and go dark when the game is left.
 */
#include "game/framework/GameBase.h"
#include "gamebox/GameBoxFixture.h"

namespace {

class GameBoxInOtherGames : public GameBoxFixture {};

TEST_F(GameBoxInOtherGames, ShowsScoresDartsAndRoundsUntilTheGameIsLeft) {
  Expect({
      {"game PRACTICE_SHANGHAI scene=Checks/BareTestGame points=0,3",
       "darts 0 | __ DT 00 __ RD 00 00 | *1 __0 ....... | _2 __3 ......."},
      {"dart S20 MISS ; wait 1 ; dart S5", "darts 3 | __ DT 03 __ RD 01 00 | *1 _25 2...... | _2 __3 ......."},
      {"wait 3 ; dart BACK", "darts 2 | __ DT 02 __ RD 01 00 | *1 _20 1...... | _2 __3 ......."},
  });
  // No dart belongs to this change, so the drawing has to follow the score itself.
  GameMGR::Inst()->GetCurGame()->Screen()->Side(0).score = 21;  // as at the end of a show
  EXPECT_EQ(Player(1), "*1 _21 1......");
  GameMGR::Inst()->DoAbortGame();
  EXPECT_EQ(Player(1), "");
}

TEST_F(GameBoxInOtherGames, AnUndoKeepsTheMarksOfTheTurnBefore) {
  Play("game PRACTICE_SHANGHAI scene=Checks/BareTestGame players=1");
  // Fills all seven slots, so the next dart belongs to an eighth turn. Its undo has to bring back
  // whatever it replaced.
  for (int turn = 0; turn < 7; ++turn) Play("dart S20 S20 S20 ; wait 12 ; dart OK ; wait 4");
  const std::string before = Player(1);
  Play("dart S20 ; wait 1 ; dart BACK");
  EXPECT_EQ(Player(1), before);
}

TEST_F(GameBoxInOtherGames, GoesDarkWhenAGameIsGivenUpForItsLostBoard) {
  Play("game ZEROONE_501 ; dart T20");
  // Makes sure that something was drawn, or the empty text below would prove nothing.
  EXPECT_NE(Player(1), "");
  Service<RunningGame>::Get().AbandonGame();
  EXPECT_EQ(Player(1), "");
}

}  // namespace
