/*
 * Plays local count-up and bull hunter games by script and compares the whole drawing after each
 * step. The steps of a story share one running game, so each expected text depends on all the
 * darts, undos and turn changes before it.
 */
#include "game/framework/GameMGR.h"
#include "gamebox/GameBoxFixture.h"

namespace {

class GameBoxInCountUp : public GameBoxFixture {};

constexpr auto nextTurn = "wait 12 ; dart OK ; wait 4";

TEST_F(GameBoxInCountUp, FollowsAGameForTwoFromStartToPlacings) {
  Expect({
      {"game COUNTUP_STANDARD scene=Checks/BareCountUp in=open,double bull=5050",
       "darts 0 50/50 | __ DT 00 __ PD 00 00 | *1 __0 ....... | _2 __0 ......."},
      {"dart T20", "darts 1 50/50 | __ DT 01 __ PD 60 00 | *1 _60 1...... | _2 __0 ......."},
      {"dart MISS ; wait 1", "darts 2 50/50 | __ DT 02 __ PD 30 00 | *1 _60 1...... | _2 __0 ......."},
      {"dart BACK", "darts 1 50/50 | __ DT 01 __ PD 60 00 | *1 _60 1...... | _2 __0 ......."},
      {"dart SB", "darts 2 50/50 | __ DT 02 __ PD 55 00 | *1 110 2...... | _2 __0 ......."},
  });
  // Takes the bull's 50 points but not its dart: 60 points over 2 darts give 30.00.
  GameMGR::Inst()->DoBounceOut();
  // BACK after a turn change returns to the previous thrower and takes his last dart. Player 2
  // needs a double to get in, so S20 D20 T20 brings him 40 + 60 points, which is 33.33 over 3
  // darts, though all three darts light a mark.
  Expect({
      {"wait 1", "darts 2 50/50 | __ DT 02 __ PD 30 00 | *1 _60 1...... | _2 __0 ......."},
      // Still in the first slot: the bounce-out has left no second record.
      {"dart S5", "darts 3 50/50 | __ DT 03 __ PD 21 67 | *1 _65 2...... | _2 __0 ......."},
      {nextTurn, "darts 0 DI 50/50 | __ DT 00 __ PD 00 00 | _1 _65 2...... | *2 __0 ......."},
      {"dart BACK", "darts 2 50/50 | __ DT 02 __ PD 30 00 | *1 _60 1...... | _2 __0 ......."},
      {"dart S6", "darts 3 50/50 | __ DT 03 __ PD 22 00 | *1 _66 2...... | _2 __0 ......."},
      {nextTurn, "darts 0 DI 50/50 | __ DT 00 __ PD 00 00 | _1 _66 2...... | *2 __0 ......."},
      {"dart S20 D20 T20", "darts 3 DI 50/50 | __ DT 03 __ PD 33 33 | _1 _66 2...... | *2 100 3......"},
      {nextTurn, "darts 0 50/50 | __ DT 03 __ PD 22 00 | *1 _66 2...... | _2 100 3......"},
      {"dart S2", "darts 1 50/50 | __ DT 04 __ PD 17 00 | *1 _68 21..... | _2 100 3......"},
  });
  // Each player has seven turns left, so 14 passes end the game. Passed turns light no marks.
  for (int turn = 0; turn < 14; ++turn) {
    GameMGR::Inst()->DoPassTurn();
    Play("wait 4");
  }
  EXPECT_EQ(Player(1), "_1 2ND 21.....");
  EXPECT_EQ(Player(2), "*2 1ST 3......");
}

TEST_F(GameBoxInCountUp, BullHunterShowsHitsAndBullsPerRound) {
  // Score and average count bulls, and a round that has begun counts in full: 1 bull in 2 darts is
  // 01 00. The mark slots stay dark.
  Expect({
      {"game BULLHUNTER_2550 scene=Checks/BareBullHunter", "darts 0 | __ DT 00 __ BR 00 00 | *1 __0 ....... | _2 __0 ......."},
      {"dart SB T20 SB", "darts 3 | __ DT 03 __ BR 02 00 | *1 __2 ....... | _2 __0 ......."},
      {"wait 3 ; dart BACK", "darts 2 | __ DT 02 __ BR 01 00 | *1 __1 ....... | _2 __0 ......."},
      {"dart S1", "darts 3 | __ DT 03 __ BR 01 00 | *1 __1 ....... | _2 __0 ......."},
      {nextTurn, "darts 0 | __ DT 00 __ BR 00 00 | _1 __1 ....... | *2 __0 ......."},
      {"dart S1 S2 S3", "darts 3 | __ DT 03 __ BR 00 00 | _1 __1 ....... | *2 __0 ......."},
      {nextTurn, "darts 0 | __ DT 03 __ BR 01 00 | *1 __1 ....... | _2 __0 ......."},
  });
}

}  // namespace
