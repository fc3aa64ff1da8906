/*
 * Checks how a game type gets its scene and its random draws. A preference or a scene= setting can
 * put another scene in place of the usual one, and the tests then read the loaded scenes, the
 * rules and the team support back from the app. Games start through the pilot's script or
 * StartGame, and what they show is read once the scene change has settled.
 */
#include <QJSValue>
#include <QSet>
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "pilot/Items.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "support/GameTest.h"

namespace {

class GameChoiceTest : public GameTest {
protected:
  bool IsLoaded(const char* scene) { return State()["scenes"].toArray().contains(scene); }
  // Both conditions count: a current game must exist and the scene change must be idle.
  // ASSERT_TRUE leaves just this helper, so the calling test goes on after a timeout.
  void WaitForGame() {
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().GetCurGame() && SceneChanger::IsIdle(); }));
  }
};

TEST_F(GameChoiceTest, APreferenceGivesATypeAnotherScene) {
  Preferences::SetString("PracticeOver", "Checks/BareTestGame");
  // This scene isn't accepted, so the type keeps its usual Game/Casino.
  Preferences::SetString("PartyCasino", "Checks/Nowhere");
  EXPECT_EQ(SceneChanger::SceneOf(GAME_TYPE::PARTY_CASINO), "Game/Casino");

  SceneChanger::ToGameSelect();
  Play("until chooseGame ; wait 1 ; tap tab5 ; wait 1 ; tap PRACTICE_OVER ; tap quickStart");
  WaitForGame();
  EXPECT_TRUE(IsLoaded("Checks/BareTestGame"));
  EXPECT_EQ(State()["game"], "PRACTICE_OVER");
}

TEST_F(GameChoiceTest, AStandInBringsItsOwnRulesAndLineUps) {
  for (const auto& [scene, rules, takesTeams] :
       {std::tuple("", "Score more", true), {"Game/PartyOver", "Seven rounds.", false}}) {
    Preferences::SetString("PracticeOver", scene);
    EXPECT_TRUE(LocalizationHelper::GameRules(GAME_TYPE::PRACTICE_OVER).startsWith(rules));
    StartGame("PRACTICE_OVER");
    EXPECT_TRUE(Game().GetGameRules().startsWith(rules));
    EXPECT_EQ(SceneChanger::TakesTeams(GAME_TYPE::PRACTICE_OVER), takesTeams);
  }
}

TEST_F(GameChoiceTest, AllNamesOfATabAreWholeAndHaveOneSize) {
  SceneChanger::ToGameSelect();
  Play("until chooseGame ; wait 1");
  for (const char* language : {"en", "zh_CN", "zh_TW", "fr", "de", "ja", "ko", "es"})
    for (const char* tab : {"tab1", "tab2", "tab3", "tab5", "tab6"}) {
      SCOPED_TRACE(std::string(language) + ' ' + tab);
      Play(QString("language %1 ; tap %2 ; wait 0.2").arg(language, tab));
      QSet<int> sizes;
      for (QQuickItem* item : Items::ShownIn(pilot.Find("games"))) {
        if (!item->inherits("QQuickText") || Items::OwnText(item).isEmpty()) continue;
        EXPECT_FALSE(item->property("truncated").toBool()) << Items::OwnText(item);
        // fontInfo holds the size really used after fitting, so a single name that shrank would
        // add a second size to the set.
        sizes << item->property("fontInfo").value<QJSValue>().property("pixelSize").toInt();
      }
      EXPECT_EQ(sizes.size(), 1);
      EXPECT_GE(*sizes.begin(), 32);
    }
}

TEST_F(GameChoiceTest, PlayAgainStaysInTheOtherScene) {
  StartGame("COUNTUP_STANDARD players=1 rounds=5 scene=Checks/BareCountUp");
  Throw("T20 T20 T20 |");
  Manager().DoFinishedGame();
  Play("wait 3 ; expect-state players.0.results.Ton80 1 ; expect-state limit 5 ; dart OK");
  WaitForGame();
  EXPECT_TRUE(IsLoaded("Checks/BareCountUp"));
}

TEST_F(GameChoiceTest, GivenDrawsComeFirstAndLastForOneGame) {
  StartGame("ZEROONE_501 scene=Checks/BareZeroOne draw.gate=3,22 draw.grid=7 draw.left=9");
  // Below(1) can give just 0 and Between(1, 1) just 1, so 3 and 22 must come from the given list,
  // and the 1 shows that it is used up. The given 7 is taken out of the pool, which leaves 5. The
  // 9 for left stays unused and must not reach the next game.
  EXPECT_EQ(Random::Below(1, "other"), 0);
  for (const int result : {3, 22, 1}) EXPECT_EQ(Random::Between(1, 1, "gate"), result);
  QList<int> pool = {5, 7};
  for (const int result : {7, 5}) EXPECT_EQ(Random::TakeFrom(pool, "grid"), result);

  StartGame("ZEROONE_501 scene=Checks/BareZeroOne");
  EXPECT_EQ(Random::Below(1, "left"), 0);
}

TEST_F(GameChoiceTest, ThePilotThrowsAtEitherSingle) {
  StartGame("ZEROONE_501 scene=Checks/BareZeroOne");
  // The plain S7 lands as O7, while I7 and O7 stay as named.
  Play("dart I7 S7 O7");
  QString areas;
  for (const HitPtr& dart : Manager().RecordOf(0)->ValidDarts()) areas += dart->Row().area + dart->Row().value;
  EXPECT_EQ(areas, "I7O7O7");
}

}  // namespace
