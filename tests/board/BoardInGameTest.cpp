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
  EXPECT_EQ(Scores(), "436 501");
  EXPECT_EQ(State()["darts"].toArray().size(), 2);
}

TEST_F(BoardInGame, LeavingEndsTheGameSoThatTheBoardsKeysServeTheMenusAgain) {
  Play("dart T20 ; board off ; tap EXITGAME ; tap CANCEL ; until boardLost");
  Play("tap EXITGAME ; board Tern ; expect-shown messageBox no ; board off ; tap EXITGAME ; tap SUBMIT ; until home");
  EXPECT_FALSE(Service<DartTaker>::Get().IsGameRunning());
}

}  // namespace
