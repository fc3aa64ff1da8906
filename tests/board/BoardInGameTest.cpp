/*
 * Plays two-player games from 501 with a simulated board and checks when a lost board stops them.
 * Play runs the steps of a script in order and returns the answers of its queries, one to a line.
 * The tests then compare scores, boxes and services.
 */
#include "game/framework/GameMGR.h"
#include "shell/GlobalData.h"
#include "support/GameTest.h"

namespace {

class BoardInGame : public GameTest {
protected:
  BoardInGame() {
    StartGame("ZEROONE_501 players=2 scene=Checks/BareZeroOne");
    GlobalData::Get().BluetoothMessageBoxStatus = GlobalValues::Bluetooth_MessageBox_Status::InGamingMessage;
  }
};

TEST_F(BoardInGame, ATurnGoesOnWhereTheBoardWasLost) {
  Play("board Kite ; dart T20 ; board off ; wait 60 ; expect-shown boardLost yes ; board Kite ; dart S5");
  // 501 - 60 - 5 = 436: the darts thrown before and after the loss belong to one turn.
  EXPECT_EQ(Scores(), "436 501");
  EXPECT_EQ(State()["darts"].toArray().size(), 2);
}

TEST_F(BoardInGame, LeavingEndsTheGameSoThatTheBoardsKeysServeTheMenusAgain) {
  Play("dart T20 ; board off ; tap EXITGAME ; tap CANCEL ; until boardLost");
  Play("tap EXITGAME ; board Tern ; expect-shown messageBox no ; board off ; tap EXITGAME ; tap SUBMIT ; until home");
  EXPECT_FALSE(Service<DartTaker>::Get().IsGameRunning());
}

TEST_F(BoardInGame, FromItsFirstDartOnItTakesOnlyTheBoardThatThisCameFrom) {
  const QString another = "neighbour Kite ; wait 60 ; shown boardLost ; board Kite ; shown boardLost";
  Play("board Kite");
  EXPECT_EQ(Play(another), "no\nno");
  EXPECT_EQ(Play("dart T20 ; " + another), "yes\nno");
  // Taking back the one dart thrown unties the game from its board, so a neighbour's arrival
  // raises no box again.
  EXPECT_EQ(Play("dart BACK ; " + another), "no\nno");

  Play("dart T20 ; neighbour Kite ; wait 30 ; tap EXITGAME ; tap SUBMIT ; until home ; wait 15");
  EXPECT_TRUE(GlobalData::Get().HasBoard());
}

TEST_F(BoardInGame, AMissedTurnOrARobotsDartComesFromNoBoard) {
  Play("board Kite");
  StartGame("ZEROONE_501 players=2 robots=3,0");
  EXPECT_EQ(Play("until turnNotice ; wait 15 ; neighbour Kite ; wait 15 ; shown boardLost"), "no");
  // A score must have moved, or the missing box above would prove little.
  EXPECT_NE(Scores(), "501 501");
}

}  // namespace
