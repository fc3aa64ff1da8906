/*
 * Plays 01 games by script and compares what the box shows after each step. Expect takes pairs of
 * script lines and the display they lead to: a row with the turn's darts, the rules and four
 * blocks, then a block per player with his score and a digit per turn, the thrower marked by an
 * asterisk. The row suggests a finish when the darts left allow one, and otherwise gives darts
 * thrown and average. Steps build on one another, so a changed dart shifts the numbers of those
 * after it.
 */
#include "game/framework/GameMGR.h"
#include "gamebox/GameBoxFixture.h"
#include "shell/SceneChanger.h"

namespace {

class GameBoxIn01 : public GameBoxFixture {};

constexpr auto nextTurn = "wait 12 ; dart OK ; wait 4";

TEST_F(GameBoxIn01, FollowsA501ForTwoFromStartToPlacings) {
  // Darts without points still count for the average: 20 and a miss give 10 00, and after the bust
  // on 24 it is (501 - 144) / 9 = 39 67. A turn's digit leaves them out: it stays at 1 after the
  // miss and at 2 after the bust. A suggestion adds up to the score, as 60 + 34 + 50 = 144.
  Expect({
      {"game ZEROONE_501 players=2 out=double bull=2550", "darts 0 DO | __ DT 00 __ PD 00 00 | *1 501 ....... | _2 501 ......."},
      {"dart T20", "darts 1 DO | __ DT 01 __ PD 60 00 | *1 441 1...... | _2 501 ......."},
      {"dart T20", "darts 2 DO | __ DT 02 __ PD 60 00 | *1 381 2...... | _2 501 ......."},
      {"dart T19", "darts 3 DO | __ DT 03 __ PD 59 00 | *1 324 3...... | _2 501 ......."},
      {nextTurn, "darts 0 DO | __ DT 00 __ PD 00 00 | _1 324 3...... | *2 501 ......."},
      {"dart S20", "darts 1 DO | __ DT 01 __ PD 20 00 | _1 324 3...... | *2 481 1......"},
      {"dart MISS ; wait 1", "darts 2 DO | __ DT 02 __ PD 10 00 | _1 324 3...... | *2 481 1......"},
      {"dart BACK", "darts 1 DO | __ DT 01 __ PD 20 00 | _1 324 3...... | *2 481 1......"},
      {"dart T20", "darts 2 DO | __ DT 02 __ PD 40 00 | _1 324 3...... | *2 421 2......"},
  });
  // The bounced T20 stays a thrown dart but loses its 60 points, so the average falls from 40 to
  // 10.
  GameMGR::Inst()->DoBounceOut();
  Expect({
      {"wait 1", "darts 2 DO | __ DT 02 __ PD 10 00 | _1 324 3...... | *2 481 1......"},
      {"dart S5", "darts 3 DO | __ DT 03 __ PD 08 33 | _1 324 3...... | *2 476 2......"},
      {nextTurn, "darts 0 DO | __ DT 03 __ PD 59 00 | *1 324 3...... | _2 476 2......"},
      {"dart T20 T20 T20", "darts 3 DO | __ DT 06 __ PD 59 50 | *1 144 33..... | _2 476 2......"},
      {nextTurn, "darts 0 DO | __ DT 03 __ PD 08 33 | _1 144 33..... | *2 476 2......"},
      {"dart S1 S2 S3", "darts 3 DO | __ DT 06 __ PD 05 17 | _1 144 33..... | *2 470 23....."},
      {nextTurn, "darts 0 DO | _# 20 _= 17 _= 25 __ | *1 144 33..... | _2 470 23....."},
      {"dart T20", "darts 1 DO | _= 17 _= 25 _- -- __ | *1 _84 331.... | _2 470 23....."},
      {"dart T20", "darts 2 DO | _= 12 _- -- _- -- __ | *1 _24 332.... | _2 470 23....."},
      {"dart T20", "darts 3 DO | __ DT 09 __ PD 39 67 | *1 144 332.... | _2 470 23....."},
      {"wait 5 ; dart BACK", "darts 2 DO | _= 12 _- -- _- -- __ | *1 _24 332.... | _2 470 23....."},
      {"dart D12", "darts 3 DO | __ DT 09 __ PD 55 67 | *1 __0 333.... | _2 470 23....."},
      {"wait 30", "darts 3 DO | __ DT 09 __ PD 55 67 | *1 1ST 333.... | _2 2ND 23....."},
  });
}

TEST_F(GameBoxIn01, FollowsHandicapsOwnRulesAndAStepBackIntoTheTurnBefore) {
  // The rules shown are the thrower's, MO for the first player and DO for the second. BACK at the
  // start of a turn reopens the one before without its S3: 981 becomes 984 and the average 117 / 2
  // = 58 50.
  Expect({
      {"game ZEROONE_301 players=2 points=1101,40 out=master,double bull=5050",
       "darts 0 MO 50/50 | __ DT 00 __ PD 00 00 | *1 1101 ....... | _2 _40 ......."},
      {"dart T20 T19 S3", "darts 3 MO 50/50 | __ DT 03 __ PD 40 00 | *1 981 3...... | _2 _40 ......."},
      {nextTurn, "darts 0 DO 50/50 | _= 20 _- -- _- -- __ | _1 981 3...... | *2 _40 ......."},
      {"dart BACK", "darts 2 MO 50/50 | __ DT 02 __ PD 58 50 | *1 984 2...... | _2 _40 ......."},
  });
}

TEST_F(GameBoxIn01, AStepBackIntoTheSeventhTurnKeepsTheMarksOfTheOthers) {
  Play("game ZEROONE_1501 players=2");
  // Thirteen turns are seven for player 1 and six for player 2. BACK then removes one of 21 single
  // ones, which leaves 1501 - 20 = 1481 and a 2 as the seventh digit.
  for (int turn = 0; turn < 13; ++turn) Play(QString("dart S1 S1 S1 ; ") + nextTurn);
  Play("dart BACK");
  EXPECT_EQ(Player(1), "*1 1481 3333332");
}

TEST_F(GameBoxIn01, GoesDarkWhenAMatchIsLeftFromItsOwnRanking) {
  Play("game MATCH_FRIENDLY legs=ZEROONE_301,ZEROONE_301 points=60 ; dart T20 ; until ranking ; wait 1 ; dart OK");
  Play("until matchRanking ; wait 1");
  EXPECT_EQ(Player(1), "*1 1ST 1......");
  Play("dart BACK ; until leaveMatch ; tap SUBMIT");
  EXPECT_EQ(Player(1), "");
}

TEST_F(GameBoxIn01, KeepsAMatchsPlacingsUpToTheNextLegUnlessTheMatchIsLeft) {
  const auto toThrowOrder = [this](const char* firstLeg) {
    Play(QString("game MATCH_FRIENDLY legs=ZEROONE_301,ZEROONE_301 points=60 ; %1 ; until ranking ; wait 1").arg(firstLeg));
    Play("dart OK ; until matchRanking ; wait 1 ; dart OK ; until throwOrder ; wait 1");
    // Without this check an empty block later on would prove nothing, as the box might have gone
    // dark before the match was left.
    EXPECT_NE(Player(1), "");
  };
  toThrowOrder("tap menu ; tap EXITGAME ; tap SUBMIT");
  EXPECT_EQ(Player(1), "*1 _60 .......");  // nobody has won that leg
  Play("dart BACK ; until playerSlots");
  EXPECT_EQ(Player(1), "");
  toThrowOrder("dart T20");
  SceneChanger::ToLogin();  // as after a sign-in elsewhere
  EXPECT_EQ(Player(1), "");
}

TEST_F(GameBoxIn01, BothBlocksOfATeamShowItsScoreAndItsPlace) {
  Expect({{"game ZEROONE_301 players=2v2 out=open bull=2550 ; dart T20 T20 T20",
           "darts 3 | __ DT 03 __ PD 60 00 | *1 121 3...... | _2 121 ....... | _3 301 ....... | _4 301 ......."},
          {"game ZEROONE_301 players=2v2 out=open bull=2550 points=60 ; dart T20 ; until ranking",
           "darts 1 | __ DT 01 __ PD 60 00 | *1 1ST 1...... | _2 1ST ....... | _3 2ND ....... | _4 2ND ......."}});
}

TEST_F(GameBoxIn01, APartnerGoesOnFromHisTeamsScore) {
  Play("game ZEROONE_301 players=2v2 points=100 out=double bull=2550");
  // One turn for each team, 20 + 19 + 21 = 60, leaves 40 and brings up the partner, who has no
  // digits of his own yet.
  for (int team = 0; team < 2; ++team) Play(QString("dart S20 S19 T7 ; ") + nextTurn);
  EXPECT_EQ(Row(), "_= 20 _- -- _- -- __");
  EXPECT_EQ(Player(2), "*2 _40 .......");
}

}  // namespace
