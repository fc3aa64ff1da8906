/*
 * Checks that the accessory keeps up with local cricket games: targets, marks, closed numbers,
 * scores, and an accessory that is connected late. Darts come from scripts, while Next() asks the
 * running game to change the player and then waits for the change to settle.
 */
#include <gmock/gmock.h>
#include "game/framework/GameBase.h"
#include "gamebox/GameBoxFixture.h"

namespace {

class GameBoxInCricket : public GameBoxFixture {
protected:
  static GameBase& Game() { return *GameMGR::Inst()->GetCurGame(); }
  void Next() {
    Game().DoNextPlayer();
    Play("wait 4");
  }
  const std::string targets = "20 19 18 17 16 15 BL";
};

TEST_F(GameBoxInCricket, ShowsEveryDartUndoAndBounceOut) {
  // Two D20 make four marks: three close the number and the fourth scores 20. The third dart swaps
  // the targets for the average, 4 marks in one round, and an undo or the next turn brings them
  // back. Once both players have closed 20, both show X.
  Expect({
      {"game CRICKET_STCRICKET scene=Checks/BareCricket marks=000000,010000 points=0,30",
       "darts 0 | " + targets + " | *1 __0 ....... | _2 _30 .1....."},
      {"dart D20", "darts 1 | " + targets + " | *1 __0 2...... | _2 _30 .1....."},
      {"dart D20", "darts 2 | " + targets + " | *1 _20 3...... | _2 _30 .1....."},
      {"dart S3", "darts 3 | __ DT 03 __ MP 04 00 | *1 _20 3...... | _2 _30 .1....."},
      {"wait 3 ; dart BACK", "darts 2 | " + targets + " | *1 _20 3...... | _2 _30 .1....."},
      {"dart MISS ; wait 3 ; dart OK ; wait 4", "darts 0 | " + targets + " | _1 _20 3...... | *2 _30 .1....."},
      {"dart T20", "darts 1 | " + targets + " | _1 _20 X...... | *2 _30 X1....."},
  });
  // The bounce-out takes the three marks but not the dart, so 20 is open for player 2 again and
  // the X disappears on both sides.
  Game().DoBounce();
  Expect({{"wait 1", "darts 1 | " + targets + " | _1 _20 3...... | *2 _30 .1....."}});
}

TEST_F(GameBoxInCricket, ShowsTheScoresOfTheScreen) {
  // Player 3 is the one who hasn't closed 20, so the 60 points go to him.
  Play("game CRICKET_CUTTHROAT scene=Checks/BareCricket players=3 marks=300000,300000,000000 ; dart T20");
  EXPECT_EQ(Player(2), "_2 __0 3......");
  EXPECT_EQ(Player(3), "_3 _60 .......");
  Play("game CRICKET_NOSCORE scene=Checks/BareCricket ; dart D20 T20");
  EXPECT_EQ(Player(1), "*1 __1 3......");
  // Players 1 and 2 are partners here, so both rows show the same score and marks.
  Expect({{"game CRICKET_STCRICKET scene=Checks/BareCricket players=2v2 ; dart T20 S20",
           "darts 2 | " + targets + " | *1 _20 3...... | _2 _20 3...... | _3 __0 ....... | _4 __0 ......."}});
}

TEST_F(GameBoxInCricket, KeepsHiddenTargetsSecret) {
  Play("game CRICKET_HIDDEN scene=Checks/BareCricket");
  const std::string covered = Row();
  EXPECT_EQ(covered.find_first_of("0123456789B"), std::string::npos) << covered;
  Next();
  EXPECT_EQ(Row(), covered);
  // A hit may uncover its own target alone: the first two characters change to the number, and the
  // rest of the row has to stay covered.
  const int first = GameMGR::Inst()->WhiteHorseconditionKeys()[0];
  Play("dart S" + QString::number(first));
  EXPECT_EQ(QString::fromStdString(Row()).left(2).remove('_').toInt(), first);
  EXPECT_EQ(Row().substr(2), covered.substr(2));
}

TEST_F(GameBoxInCricket, OneThatIsPluggedInLaterIsLaidOutWithTheNextStep) {
  PlugIn(false);
  Play("game CRICKET_STCRICKET scene=Checks/BareCricket marks=300000,010000 points=0,30 ; dart T19 ; wait 1");
  EXPECT_EQ(Sent(), "");
  PlugIn(true);
  // The T19 fell while nothing was connected. It shows up now because this step draws the whole
  // state and not just its own dart.
  Expect({{"dart S20", "darts 2 | " + targets + " | *1 _20 33..... | _2 _30 .1....."}});
  PlugIn(false);  // between two turns, and perhaps another one
  PlugIn(true);
  Sent();
  // No dart fell during the gap, yet the start frame has to be sent again, since another accessory
  // would know nothing of the game.
  Play("dart MISS ; wait 3 ; dart OK ; wait 4");
  EXPECT_THAT(Sent(), testing::HasSubstr("51 39 05 00 00 99 99 99"));
}

TEST_F(GameBoxInCricket, FollowsScramIntoItsSecondHalf) {
  Expect(
      {{"game CRICKET_SCRAM scene=Checks/BareScram ; dart T20", "darts 1 | " + targets + " | *1 _60 3333333 | _2 __0 ......."}});
  // Player 2 closes three numbers a turn while player 1 passes. After six numbers only the bull is
  // open, and DB and SB close it with 2 + 1 marks.
  for (const char* darts : {"dart T20 T19 T18", "dart T17 T16 T15"}) {
    Next();
    Play(darts);
    Next();
  }
  EXPECT_EQ(Player(1), "*1 _60 XXXXXX3");
  Next();
  Play("dart DB SB");
  Next();
  // Player 2 throws again to open the second half, now with the full marks and able to score.
  Expect({{"dart S20", "darts 1 | " + targets + " | _1 _60 ....... | *2 _20 3333333"}});
}

}  // namespace
