/*
 * Drives the home screen from start-up to quitting: who is signed in, which warnings come while
 * board or network is missing, and how play starts all the same. GoHome brings up the residents
 * and enters through ToLogin. A test that needs a certain adapter, device model or option on
 * arrival sets it first and enters home afterwards. Results are read from the screen, from the
 * shared game and user objects and from SimulatedBoard, which keeps the commands it was given.
 */
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "game/framework/GameMGR.h"
#include "lobby/home/LobbyGuard.h"
#include "pilot/SimulatedBoard.h"
#include "players/UserMGR.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/SceneChanger.h"
#include "support/AppTest.h"

class HomeTest : public AppTest {
protected:
  void GoHome() {
    StartResidents();
    SceneChanger::ToLogin();
    Play("until home ; wait 0.1");
  }
  // Looks the script up at each call and dereferences the result, so home has to be the current
  // scene.
  static LobbyGuard& Guard() { return *Scenes::FindScript<LobbyGuard>(); }
};

TEST_F(HomeTest, StartUpAndSignOutEndAsTheLocalGuest) {
  StartApp();
  Play("until home");
  EXPECT_TRUE(GameMGR::isStandaloneAndNotQuick());
  EXPECT_EQ(UserMGR::Inst()->mainUser()->uid, -1);
  EXPECT_EQ(UserMGR::Inst()->mainUser()->nickName(), "Player 1");

  // Leaving standalone first makes the check after DoLogout mean something: the sign-out itself
  // has to bring it back.
  AppMode::Inst()->SetStandalone(false);
  UserMGR::Inst()->DoLogout(false);
  Play("wait 1");
  EXPECT_TRUE(GameMGR::Inst()->isStandalone());
}

TEST_F(HomeTest, TheTourWaitsForANoticeOfMaintenance) {
  StartApp();
  Play("server on ; server maintenance ali \"Back at ten\" ; server maintenance azure \"Back at ten\" ; restart ; until home");
  Play("expect-shown maintenance yes ; expect-shown tour no ; wait 11 ; expect-shown maintenance no ; expect-shown tour yes");
}

TEST_F(HomeTest, TheWarningGetsLongerAfterHalfAMinuteAndOffersPlayByHand) {
  GoHome();
  // The first two taps fall within half a minute and get the short warning; the third comes after
  // 28 + 3 = 31 seconds and gets the longer one, whose SUBMIT leads to play in scoreboard mode.
  Play("tap play ; expect messageBox/title No board connected ; key escape ; wait 28");
  Play("tap play ; expect messageBox/title No board connected ; tap CANCEL ; wait 3");
  Play("tap play ; expect messageBox/title Still no connection ; tap SUBMIT ; until chooseGame");
  EXPECT_EQ(GameMGR::Inst()->gameMode(), GAME_MODE::VYD_SCOREBOARD_OFFLINE);
  EXPECT_TRUE(GlobalData::Get().IsScoreBoardMode());
}

TEST_F(HomeTest, WithoutBluetoothPlaySaysWhatTheBoardsRowSays) {
  StartResidents();
  SimulatedBoard::Get().adapterState = IBLEController::noAdapter;
  SceneChanger::ToLogin();
  const QString ofRow = Play("until home ; wait 6 ; tap boardSign ; text messageBox/text ; tap CONFIRM");
  EXPECT_TRUE(ofRow.contains("no Bluetooth"));
  EXPECT_EQ(Play("tap play ; text messageBox/text"), ofRow);
  SimulatedBoard::Get().adapterState = IBLEController::success;
  // The message stays open while the adapter changes, so its text has to follow the new state by
  // itself.
  EXPECT_TRUE(Play("wait 10 ; text messageBox/text").startsWith("Switch your board on"));
}

TEST_F(HomeTest, UprightTheRingRunsRoundAndThenRests) {
  GoHome();
  const auto chase = [this] { return pilot.Find("play/rim")->property("chase").toInt(); };
  // A chase of -1 means that the ring is at rest.
  EXPECT_EQ(chase(), -1);
  Play("size 1080x1920 ; wait 1");
  EXPECT_GT(chase(), 5);
  Play("wait 20");
  EXPECT_EQ(chase(), -1);
}

TEST_F(HomeTest, TheSettingsOfAnUprightPhoneShowItsCentre) {
  GoHome();
  Play("tap settings ; until settingsScreen ; tap appTab ; expect-shown showCenter no");
  Play("size 1080x1920 ; expect-shown centerMarks no ; tap showCenter/on ; expect-shown centerMarks yes");
  Play("tap showCenter/off ; expect-shown centerMarks no");
}

TEST_F(HomeTest, ThereIsOneWarningAndItGoesWhenTheBoardComes) {
  GoHome();
  // Two checks in a row must not stack two boxes: when the board comes, a second one would still
  // be showing.
  Guard().DoBLECheckForZizOrav();
  Guard().DoBLECheckForZizOrav();
  Play("board Tern ; expect-shown messageBox no ; tap play ; until chooseGame");
  EXPECT_EQ(GameMGR::Inst()->gameMode(), GAME_MODE::VYD_PLAY_OFFLINE);
  EXPECT_FALSE(GlobalData::Get().IsScoreBoardMode());
}

TEST_F(HomeTest, OnlinePlayNeedsBoardAndNetworkUnlessOneIsADeveloper) {
  GoHome();
  Play("board Tern");
  Guard().DoNetworkAndBLECheckForOnline();
  EXPECT_EQ(pilot.Text("messageBox/title"), "Not quite ready");
  Guard().DoNetworkCheckForOnline();
  Play("wait 0.1 ; expect messageBox/title No internet ; tap CONFIRM ; board off");
  EXPECT_FALSE(Guard().isCanOnline);

  // By now both board and network are gone, so it is developer mode alone that turns isCanOnline
  // to true.
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  Guard().DoNetworkAndBLECheckForOnline();
  EXPECT_TRUE(Guard().isCanOnline);
  Play("until onlinePick ; wait 0.5 ; tap back ; until home ; wait 0.5 ; tap play ; until chooseGame");
}

TEST_F(HomeTest, AUnitIsKnownByItsModelOrByTheMarkerFile) {
  // The model is compared exactly, so the same name in small letters fails. The marker is more
  // lenient: spaces around the value and its case don't matter, and it may be the model or the
  // word \"this\". A value with a second equals sign matches neither, and another key doesn't
  // count.
  const struct {
    const char* model;
    const char* marker;
    bool isUnit;
  } cases[] = {{"PIPO N7", "", true},
               {"pipo n7", "", false},
               {"Pipo N8", "a=b\r\nHeron= PIPO n8 \r\n", true},
               {"Any", "Heron=This", true},
               {"Any", "Heron=other=this\nTern=this", false}};
  for (const auto& [model, marker, isUnit] : cases) {
    Device::Get().simulated->model = model;
    Files::Write("device.info", marker);
    EXPECT_EQ(LobbyGuard::IsHeronProductDevice(), isUnit) << model << marker;
  }
}

TEST_F(HomeTest, AUnitPlaysWithoutLookingForABoard) {
  Device::Get().simulated->model = "PIPO N7";
  GoHome();
  Play("expect-shown boardSign no ; tap play ; until chooseGame");
  EXPECT_EQ(SimulatedBoard::Get().initialisations, 0);
}

TEST_F(HomeTest, BringsBackTheSavedOptionsAndAsksBeforeQuitting) {
  StartResidents();
  // Both values are set wrong on purpose before home is entered; arriving there has to put the
  // round limit back to 20 and end the quick start.
  GlobalGameSetting::Get().roundLimit = 10;
  AppMode::Inst()->isQuickStart = true;
  SceneChanger::ToMain();
  Play("until home ; wait 0.1 ; key escape ; tap CANCEL");
  EXPECT_EQ(GlobalGameSetting::Get().roundLimit, 20);
  EXPECT_FALSE(AppMode::Inst()->isQuickStart);
  // Escape alone only asks. The command to quit reaches the board after SUBMIT, not after CANCEL.
  EXPECT_FALSE(SimulatedBoard::Get().commands.contains("ExitAPP"));
  Play("key escape ; tap SUBMIT");
  EXPECT_TRUE(SimulatedBoard::Get().commands.contains("ExitAPP"));
}
