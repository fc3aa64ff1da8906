/*
 * Plays short written commands against the scene Checks/Input and compares what the scene noted
 * with what was to be expected. Play() runs the lines and throws when one fails, FailureOf() turns
 * that exception into text, and Pressed() reads the scene's own list of handled presses. The later
 * tests turn the screen or load another scene, or let a monkey press at random, whose path depends
 * on the seed.
 */
#include <gmock/gmock.h>
#include <QQuickItem>
#include "engine/Device.h"
#include "engine/Random.h"
#include "engine/Scenes.h"
#include "support/AppTest.h"

namespace {

using testing::HasSubstr;

class PilotLines : public AppTest {
protected:
  QString Pressed() const { return scene->property("pressed").toString(); }
  // Gives "none" when the lines go through, so a missing failure shows up as a readable mismatch.
  std::string FailureOf(const QString& lines) {
    try {
      Play(lines);
    } catch (const std::exception& failure) {
      return failure.what();
    }
    return "none";
  }
  QQuickItem* scene = Load("Checks/Input");
};

TEST_F(PilotLines, ATapReachesWhatAFingerWould) {
  Play("tap ok ; tap \"OK\" ; tap tapper");
  pilot.Find("plain")->setVisible(true);
  Play("tap under");  // a plain rectangle lets presses through, for a finger too
  pilot.Find("cover")->setVisible(true);
  EXPECT_THAT(FailureOf("tap under"), HasSubstr("is covered by cover"));
  // The second tap on under failed and left no word, so under stands here once although it was
  // tapped twice.
  EXPECT_EQ(Pressed(), "ok ok tap under ");
}

TEST_F(PilotLines, ALineThatFailsSaysWhy) {
  const std::pair<const char*, const char*> cases[] = {
      {"tap off", "is off"},
      {"tap cover", "isn't shown"},
      {"tap nothing", "there is no nothing"},
      {"tap end", "takes no press"},
      {"tap", "a word is missing"},
      {"until cover 5", "wasn't shown"},
      {"wait soon", "no number"},
      {"key nokey", "no key"},
      {"size 0x5", "no size"},
      {"fly", "knows no line"},
      {"expect ok \"Fine\"", R"(ok is "OK", not "Fine")"},
      {"expect-shown cover yes", R"(is "no")"},
      {"expect-state scenes.1 x", "has no scenes.1"},
  };
  for (auto [line, why] : cases) EXPECT_THAT(FailureOf(line), HasSubstr(why));
}

TEST_F(PilotLines, WhatIsOnTheScreenIsPrinted) {
  // An unknown name merely counts as not shown here, whereas a tap on it fails.
  EXPECT_EQ(Play("text flick/\"line 3\" ; shown ok ; shown cover ; shown nothing"), "line 3\nyes\nno\nno");
  EXPECT_THAT(Play("tree").toStdString(), HasSubstr("off \"Off\" (off)"));
  Play("# a remark\nexpect-state scenes.0 Checks/Input\nexpect end \"end\"");
}

TEST_F(PilotLines, DragsTypesAndKeys) {
  Play("drag slider end ; drag \"line 4\" \"line 0\" ; tap field ; type Jörg  10 🎯 ; key escape");
  EXPECT_EQ(pilot.Find("slider")->property("value").toDouble(), 100);
  EXPECT_GT(pilot.Find("flick")->property("contentY").toDouble(), 50);
  EXPECT_EQ(pilot.Text("field"), "Jörg  10 🎯");
  EXPECT_EQ(Pressed(), "back ");
}

TEST_F(PilotLines, ADialogCoversTheScreenUntilItIsClosed) {
  Play("tap ask ; until dialog ; wait 1");
  EXPECT_THAT(FailureOf("tap ok"), HasSubstr("ok "));
  Play("key escape ; wait 1 ; expect-shown dialog no ; tap ok");
  EXPECT_THAT(Pressed().toStdString(), testing::EndsWith("ok "));
}

TEST_F(PilotLines, AFailingHandlerIsLoggedAndThePressGoesOn) {
  Play("tap bad ; tap ok");
  EXPECT_EQ(Pressed(), "after ok ");
  EXPECT_TRUE(TakeError("out of darts"));
}

TEST_F(PilotLines, TurningThePhoneResizesScenesAndShots) {
  Play("size 1080x1920");
  EXPECT_TRUE(Device::IsPortrait());
  EXPECT_EQ(scene->size(), QSizeF(1080, 1920));
  EXPECT_EQ(pilot.Shot().size(), QSize(1080, 1920));
}

TEST_F(PilotLines, TheMonkeyFindsAnErrorAndADeadEnd) {
  EXPECT_THAT(FailureOf("monkey 500"), HasSubstr("out of darts"));
  EXPECT_TRUE(TakeError("out of darts"));
  EXPECT_THAT(FailureOf("scene Checks/DeadEnd ; monkey 500"), HasSubstr("no way out"));
}

TEST_F(PilotLines, TheSameSeedGivesTheSameMonkey) {
  auto run = [this](int seed) {
    Play("scene Checks/Input");
    // Pressed() reads through this pointer, so it has to follow the scene just loaded and not stay
    // with that of the previous run.
    scene = Scenes::Get().Find("Checks/Input");
    // Left on, this item could end the run early with its error.
    pilot.Find("bad")->setEnabled(false);
    // Seeded right before the monkey, so that random numbers used while loading can't shift its
    // path.
    Random::Seed(seed);
    Play("monkey 100");
    return Pressed();
  };
  const QString first = run(7);
  EXPECT_EQ(run(7), first);
  EXPECT_NE(run(8), first);
}

}  // namespace
