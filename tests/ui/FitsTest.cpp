/*
 * Tests the misfit finder itself on a scene with deliberate faults, which are hidden at first and
 * shown one at a time. It also checks that trying the shapes and languages leaves the app as it
 * was.
 */
#include <QQuickItem>
#include "engine/Scenes.h"
#include "pilot/Misfits.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"

namespace {

class FitsTest : public AppTest {
protected:
  FitsTest() {
    StartResidents();
    Load("Checks/Misfits");
  }
  // Lets a frame pass first, so that properties set just before are taken into account. An empty
  // result means that everything fits.
  QString Found() {
    pilot.Frame();
    return Misfits(Scenes::Get().Root()).join('\n');
  }
};

TEST_F(FitsTest, NamesWhatDoesNotFitUnlessItIsCovered) {
  EXPECT_EQ(Found(), "");
  const std::pair<const char*, const char*> cases[] = {{"outside", "lies outside the screen"},
                                                       {"cut", "is cut by"},
                                                       {"short", "is cut short"},
                                                       {"broken", "is cut short"},
                                                       {"over", "lies over"},
                                                       {"row", "lies over"}};
  for (const auto& [name, fault] : cases) {
    pilot.Find(name)->setVisible(true);
    EXPECT_TRUE(Found().contains(name) && Found().contains(fault)) << name << ": " << Found().toStdString();
    EXPECT_ANY_THROW(Play("fits")) << name;
    // With the dialog over it the same fault no longer counts, though the item is still visible.
    pilot.Find("dialog")->setVisible(true);
    EXPECT_EQ(Found(), "") << name;
    // Both are hidden again, or the next case would find this fault too.
    for (const char* shown : {name, "dialog"}) pilot.Find(shown)->setVisible(false);
  }
}

TEST_F(FitsTest, LeavesShapeAndLanguageAsTheyWere) {
  Play("size 1280x720 ; language fr ; fits all");
  EXPECT_EQ(Scenes::Get().Root()->size(), QSizeF(1280, 720));
  EXPECT_EQ(LocalizationHelper::LanguageID(), LocalizationHelper::French);
}

}  // namespace
