/*
 * Checks how requests for scenes are queued and run, and which scene belongs to which game type.
 * ToScene only puts a request in line and the old screen stays for a while, so tests call Settle()
 * before they look at the outcome. Mode and edition are shared state that changes the mapping from
 * game type to scene.
 */
#include "engine/Scenes.h"
#include "shell/AppMode.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/SceneChangeCore.h"
#include "shell/SceneChanger.h"
#include "support/AppTest.h"

using enum GAME_TYPE;

namespace {
const QString dialogs = "Checks/Dialogs";
const QString widgets = "Checks/ShellWidgets";
const QString plain = "Checks/OwnMessage";
}  // namespace

class SceneChangerTest : public AppTest {
protected:
  SceneChangerTest() { StartResidents(); }

  // The scenes that are there, without the resident one.
  QStringList Settle() {
    // The resident scene comes first in Loaded(), and mid(1) cuts it off. A queue that isn't idle
    // within a second fails here.
    EXPECT_TRUE(pilot.WaitFor(SceneChanger::IsIdle, 1));
    return Scenes::Get().Loaded().mid(1);
  }
};

TEST_F(SceneChangerTest, TheLoadingSceneTakesTheTapsWhileTheOldScreenIsStillThere) {
  Load(dialogs);
  SceneChanger::ToScene(widgets);
  // The request has just been made, so the old scene still exists, but a tap can no longer reach
  // its button.
  EXPECT_TRUE(Scenes::Get().Find(dialogs));
  EXPECT_FALSE(pilot.TryTap(pilot.Find("Warning")));
  EXPECT_EQ(Settle(), QStringList{widgets});
  EXPECT_EQ(SceneChangeCore::Inst()->ProgressRate.value(), 1);
}

TEST_F(SceneChangerTest, RequestsRunInOrderAndRepeatsAreDropped) {
  // The second widgets and the second dialogs are dropped although plain lies between them and
  // their first requests. That leaves plain as the last to run.
  for (const QString& scene : {dialogs, widgets, plain, widgets, dialogs}) SceneChanger::ToScene(scene);
  EXPECT_EQ(Settle(), QStringList{plain});
  EXPECT_EQ(TimesLogged("repeat scene status."), 2);
}

TEST_F(SceneChangerTest, TheScreenOnDisplayIsLoadedAnewOnlyOnRequest) {
  SceneChanger::ToScene(dialogs);
  Settle();
  // The Ref turns false when the item is destroyed. It thus tells the same screen from a new one
  // of the same name.
  const Ref<QQuickItem> first = Scenes::Get().Find(dialogs);
  SceneChanger::ToScene(dialogs);
  Settle();
  EXPECT_TRUE(first);

  SceneChangeCore::ForgetCurrent();
  SceneChanger::ToScene(dialogs);
  EXPECT_EQ(Settle(), QStringList{dialogs});
  EXPECT_FALSE(first);
}

TEST_F(SceneChangerTest, AMissingSceneLeavesTheScreenAndTheQueueAsTheyAre) {
  Load(dialogs);
  SceneChanger::ToScene("Checks/Nowhere");
  EXPECT_EQ(Settle(), QStringList{dialogs});
  EXPECT_EQ(TimesLogged("There is no scene"), 1);

  // The missing name is passed over and plain behind it is still loaded. The second list names
  // dialogs, which stays beside it.
  SceneChangeCore::Load({"Checks/Nowhere", plain}, {SceneNames::System, dialogs}, false);
  EXPECT_EQ(Settle(), QStringList({dialogs, plain}));
}

TEST_F(SceneChangerTest, TheSceneOfAGameDependsOnModeAndEdition) {
  EXPECT_EQ(SceneChanger::SceneOf(CRICKET_SCRAM), "Game/Scram");
  EXPECT_EQ(SceneChanger::SceneOf(CRICKET_HIDDEN), "Game/Cricket");
  EXPECT_EQ(SceneChanger::SceneOf(COUNTUP_BULL), "Game/CountUp");
  EXPECT_FALSE(SceneChanger::HasScene(MATCH_OPTION));

  SceneChanger::ToScoreBoard();
  EXPECT_EQ(SceneChanger::SceneOf(CRICKET_SCRAM), "Game/ScoreBoardCricket");
  EXPECT_EQ(SceneChanger::SceneOf(PARTY_CASINO), "Game/ScoreBoard");

  AppMode::Inst()->appGameName = AppGameName::Basketball;
  // An empty name means that this edition has no scene for the game.
  EXPECT_EQ(SceneChanger::SceneOf(ZEROONE_501), "");
  EXPECT_EQ(SceneChanger::SceneOf(APP_Basketball_Target_20Ball), "Game/BasketballTarget");
}

TEST_F(SceneChangerTest, HomeEndsTheStatesOfAGame) {
  using enum GlobalData::Bluetooth_MessageBox_Status;
  SceneChanger::ToGame(MATCH_OPTION);
  SceneChanger::ToScoreBoard();
  EXPECT_EQ(GlobalData::Get().BluetoothMessageBoxStatus.value(), InGamingMessage);
  SceneChanger::ToMain();
  EXPECT_EQ(GlobalData::Get().BluetoothMessageBoxStatus.value(), NotInGamingMessage);
  EXPECT_FALSE(GlobalData::Get().IsScoreBoardMode());
  EXPECT_EQ(Settle(), QStringList{"Lobby/Home"});
}
