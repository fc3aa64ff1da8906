/*
 * Runs the 01 screen, its shows and its menu with a runner of its own instead of the game manager.
 * Darts go straight to that runner as points, while the pilot taps what the screen offers and
 * reads the result.
 */
#include "engine/Scenes.h"
#include "game/framework/GameMGR.h"
#include "game/presentation/menu/GameData.h"
#include "scenes/Plain501.h"
#include "support/AppTest.h"

namespace {

// The screen of 01, its shows and its menu, run by somebody who is no local game.
class OtherRunner : public AppTest {
protected:
  OtherRunner() {
    StartResidents();
    Load("Checks/Plain501Screen");
  }
  // Nothing here may start a local game by the way, and this checks it after each test.
  ~OtherRunner() override { EXPECT_EQ(GameMGR::Inst()->GetCurGame(), nullptr); }

  static void Throw(const QList<int>& darts) {
    for (int points : darts) Plain501::Inst()->Hit(points);
  }
};

TEST_F(OtherRunner, AWholeGameIsShown) {
  Play("expect-shown startShow yes ; until turnNotice ; wait 1");
  Throw({60, 60, 60});
  Play(
      "expect zeroOne/score 321 ; until awardFilm ; until prompt ; wait 1 ; tap promptNext ; until nextPlayer ; until "
      "turnNotice");
  Throw({1, 2, 3});
  // The second player has 501 - 6 = 495. Taking back the 3 gives 498, and the bounced 2 gives 500.
  Play("until prompt ; wait 1 ; tap promptBack ; expect zeroOne/score 498 ; wait 1 ; tap bounceOut ; expect zeroOne/score 500");
  Play("tap next");
  Throw({321});
  Play("until winner ; wait 3.1");
  EXPECT_TRUE(Play("text winner").contains("Ann"));
  EXPECT_TRUE(Plain501::Inst()->isOver);
}

TEST_F(OtherRunner, TheMenuAsksIt) {
  // The menu then takes back the 1, which leaves 20 and 5 with a sum of 25.
  Throw({20, 5, 1});
  Play("wait 1 ; tap menu ; expect-shown OPENSETTING no ; tap BACKONEDART ; tap menu ; tap GAMEDATA");
  EXPECT_EQ(Scenes::FindScript<GameData>()->rows.value().value(0).toStringList().join('|'), "R1|20|5||25");
  Play("tap rounds/back ; tap gameRules ; tap CONFIRM ; tap menu ; tap EXITGAME ; tap SUBMIT");
  EXPECT_TRUE(Plain501::Inst()->isOver);
}

}  // namespace
