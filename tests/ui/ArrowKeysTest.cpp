/*
 * Presses keys in the whole running app and checks which control has the focus after each. Keys
 * gives those names in a row, so an expectation is a path; OutOfReach compares what Tab reaches
 * with what the arrows reach. Sliders, fields and open lists are tested for the keys they keep to
 * themselves.
 */
#include "engine/Scenes.h"
#include "pilot/Items.h"
#include "support/AppTest.h"

class ArrowKeysTest : public AppTest {
protected:
  ArrowKeysTest() {
    StartApp();
    Play("until home ; wait 0.5");
  }
  // Who has the keys after each of them.
  QString Keys(const QString& keys) {
    // A focus without a name adds an empty one, so the line may begin or end with a space.
    QStringList names;
    for (const QString& key : keys.split(' ')) Play("key " + key), names << State()["focus"].toString();
    return names.join(' ');
  }
  static QQuickItem* Focused() { return Scenes::Get().Root()->window()->activeFocusItem(); }

  // The controls that Tab finds, and the arrows don't.
  QStringList OutOfReach() {
    QMap<QQuickItem*, QString> all;
    // Tab goes round, so the first control met twice ends this.
    for (Play("key tab"); !all.contains(Focused()); Play("key tab")) all[Focused()] = State()["focus"].toString();
    QList<QQuickItem*> reached = {Focused()};
    // `reached` grows while it is walked, hence the index. A control gets the focus back before
    // each of the four arrows, and what they newly find joins the end: if right leads from A to B,
    // B is tried in its turn.
    for (qsizetype next = 0; next < reached.size(); ++next)
      for (const int key : {Qt::Key_Left, Qt::Key_Up, Qt::Key_Right, Qt::Key_Down}) {
        reached[next]->forceActiveFocus();
        pilot.Key(key);
        if (!reached.contains(Focused())) reached << Focused();
      }
    for (QQuickItem* control : reached) all.remove(control);
    return all.values();
  }
};

TEST_F(ArrowKeysTest, MoveAlongAColumnOverToItsNeighbourAndRound) {
  Play("tap ClickSkip");
  EXPECT_EQ(Keys("return down right down left right right"), " play boardSign scoreBoard play boardSign play");
  EXPECT_EQ(Keys("right up down"), "boardSign settings boardSign");
}

TEST_F(ArrowKeysTest, ADialogTakesThemAndGivesThemBack) {
  EXPECT_EQ(Keys("down return up up right return"), "play play CANCEL SUBMIT CANCEL ");
  // CANCEL has left nothing named in focus, yet the next arrow goes back to play.
  EXPECT_EQ(Keys("right"), "play");
}

TEST_F(ArrowKeysTest, PassOverAControlThatHasNoRoom) {
  Play("tap ClickSkip");
  QQuickItem* play = pilot.Find("play");
  // One wide, but in the Tab order. On the stack, it is gone before the app closes.
  QQuickItem sliver(play->parentItem());
  sliver.setSize({1, play->height()});
  sliver.setActiveFocusOnTab(true);
  EXPECT_EQ(Keys("down right right"), "play boardSign play");
}

TEST_F(ArrowKeysTest, SlidersFieldsAndOpenListsKeepTheirs) {
  Play("tap settings ; until settingsScreen ; tap toSound");
  EXPECT_EQ(Keys("down right left left"), "HIDE slider slider slider");
  EXPECT_EQ(pilot.Find("volume")->property("value").toInt(), 3);
  EXPECT_NE(Keys("down"), "slider");

  Play("key escape ; scene Account/Register ; wait 0.5 ; tap firstName ; type ac ; key left ; type b");
  // Left moved the cursor, not the focus: b went between a and c.
  EXPECT_EQ(pilot.Text("firstName"), "abc");
  // Return opens the list; the two downs then move in it, while the focus still reads year.
  EXPECT_EQ(Keys("down return down down"), "year year year year");
  Play("expect-shown choice1 yes ; key return ; expect-shown choice1 no");
  EXPECT_NE(pilot.Text("year"), "");
  EXPECT_EQ(Keys("up"), "firstName");
}

TEST_F(ArrowKeysTest, ScrollALongText) {
  Play("scene Game/Terms ; wait 0.5");
  const auto top = [this] { return pilot.Find("reading")->mapToScene({}).y(); };
  const double atFirst = top();
  Keys("down");
  EXPECT_LT(top(), atFirst);
  // One up more than the downs: the text must stop at its top.
  Keys("up up");
  EXPECT_EQ(top(), atFirst);
}

TEST_F(ArrowKeysTest, ASwitchInAGamesMenuKeepsTheHighlight) {
  Play("game ZEROONE_501 ; wait 5 ; tap menu ; wait 0.5");
  // The doubled names are the presses of return, which keep the focus.
  const QString sound =
      "GAMEDATA OPENSETTING EXCAHNGEPLAYER BACKGROUNDSOUND BACKGROUNDSOUND EFFECTSOUND EFFECTSOUND BACKGROUNDSOUND";
  EXPECT_EQ(Keys("down right down down down return down return up"), "RESUME " + sound);
}

TEST_F(ArrowKeysTest, ARowThatScrollsSidewaysFollowsTheHighlight) {
  Play("tap ClickSkip ; tap scoreBoard ; until chooseGame ; wait 1 ; tap tab4 ; tap ownLegs ; tap next ; until matchSelect");
  Play("tap more ; tap more ; tap more ; tap more ; wait 0.5 ; tap leg0 ; wait 0.5");
  EXPECT_EQ(Keys("down right down right right right right right"), "value less leg2 leg3 leg4 leg5 leg6 leg7");
  const QQuickItem* row = pilot.Find("legs");
  // The focused control must lie within the row, with one pixel to spare on each side.
  EXPECT_TRUE(QRectF({-1, -1}, row->size() + QSizeF(2, 2)).contains(Focused()->mapRectToItem(row, Focused()->boundingRect())));
  EXPECT_EQ(Keys("left left left left left left left"), "leg6 leg5 leg4 leg3 leg2 leg1 leg0");
}

TEST_F(ArrowKeysTest, LeadFromTheLampToTheTopOfItsSettings) {
  Play("tap ClickSkip ; tap scoreBoard ; until chooseGame ; tap players4 ; tap ZEROONE_501 ; tap next ; until playerSlots");
  Play("tap openRules ; until ruleScreen ; wait 0.5");
  EXPECT_EQ(Keys("tab right"), "ok all");
}

TEST_F(ArrowKeysTest, ReachEveryControl) {
  // Each way goes on from the screen that the one before it left, so their order matters.
  for (const char* way :
       {"wait 0", "tap settings ; until settingsScreen", "tap appTab",
        "tap back ; until home ; tap scoreBoard ; until chooseGame", "tap next ; until playerSlots",
        "tap next ; until throwOrder", "game ZEROONE_501 entry=hand ; tap switchEntry",
        "game CRICKET_STCRICKET entry=hand ; tap switchEntry", "board Tern ; game ZEROONE_501 ; dart S1 S1 S1 ; wait 4",
        "tap menu", "key escape ; scene Account/Register"}) {
    Play(way);
    for (const char* size : {"1080x1920", "1920x1080"}) {
      Play(QString("size %1 ; wait 1").arg(size));
      EXPECT_EQ(OutOfReach(), QStringList()) << way << ' ' << size;
    }
  }
}
