/*
 * Checks small widgets in a loaded scene by their text, visibility, picture source and opacity.
 * The resident scene is started first, and a test then loads the scene with the widget it needs.
 * Properties and methods of the items are reached by name through Qt's meta-object system, so a
 * renamed one fails only at run time.
 */
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/Pictures.h"
#include "shell/GlobalData.h"
#include "shell/ShellServices.h"
#include "support/AppTest.h"

class ShellWidgetsTest : public AppTest {
protected:
  ShellWidgetsTest() { StartResidents(); }
};

TEST_F(ShellWidgetsTest, TheProfileCardShowsAnAccountOrAGuest) {
  Load("Checks/ShellWidgets");
  EXPECT_EQ(pilot.Text("member/ID"), "ID : 00009876");
  EXPECT_EQ(pilot.Text("member/averages"), "PPD : 22.22   MPR : 0.00");
  Play("expect-shown member/add no ; expect-shown guest/add yes ; expect-shown guest/ID no");
}

TEST_F(ShellWidgetsTest, TheVersionLabelFollowsDeveloperMode) {
  Load("Checks/Dialogs");
  EXPECT_TRUE(pilot.Text("version").startsWith("V" + QCoreApplication::applicationVersion()));
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  EXPECT_TRUE(pilot.Text("version").endsWith("Developer On"));
}

TEST_F(ShellWidgetsTest, TheBackKeyPressesItsButton) {
  struct : ShellKeys {
    void RegUIEvent(Script*, std::function<void()> onBack, std::function<void()> onOk, double) override {
      // Each registration replaces the one before. The order is turned round here, so the test
      // runs the OK action first and the back action second.
      actions = {onOk, onBack};
    }
    std::vector<std::function<void()>> actions;
  } keys;
  QObject owner;
  // The service has to be there before the scene loads, since the button registers its keys with
  // it.
  Service<ShellKeys>::Provide(&owner, &keys);
  Load("Checks/ShellWidgets");
  for (const auto& action : keys.actions) action();
  Play("expect-shown note yes ; wait 0.2 ; expect-shown note no");
}

TEST_F(ShellWidgetsTest, AStubOrAFailureLeavesTheOldPicture) {
  Load("Checks/ShellWidgets");
  QQuickItem* picture = pilot.Find("picture");
  // Writes a picture file, lets the item load it and returns the file name that the item then
  // shows. An empty size writes bytes that are no picture.
  const auto shownAfter = [&](const QString& name, QSize size) {
    QImage image(size, QImage::Format_RGB32);
    image.fill(Qt::red);
    Files::Write(name, size.isEmpty() ? "damaged" : Pictures::EncodePng(image));
    picture->setProperty("path", QUrl::fromLocalFile(Files::Path(name)));
    QMetaObject::invokeMethod(picture, "doLoad");
    pilot.Frame();
    return picture->property("source").toUrl().fileName();
  };
  EXPECT_EQ(shownAfter("first.png", {9, 9}), "first.png");
  // A side of 8 pixels is too small even with the other at 64, while 9 by 9 above was accepted.
  // The picture before stays.
  EXPECT_EQ(shownAfter("stub.png", {8, 64}), "first.png");
  EXPECT_EQ(shownAfter("damaged.png", {}), "first.png");
  TakeError("damaged.png");
  EXPECT_EQ(shownAfter("second.png", {20, 20}), "second.png");
  EXPECT_FALSE(pilot.IsShown("loadingLight"));
}

TEST_F(ShellWidgetsTest, EffectsGoBySeconds) {
  Load("Checks/ShellWidgets");
  const auto opacity = [&](const char* name) { return pilot.Find(name)->opacity(); };
  QMetaObject::invokeMethod(pilot.Find("dissolve"), "play");
  // The checks come 0.25, 1.25 and 1.75 s after play. Dissolve is half gone at the first and stays
  // at 0 later, whereas flash goes up and comes down again.
  pilot.Wait(0.25);
  EXPECT_NEAR(opacity("flash"), 0.5, 0.1);
  EXPECT_NEAR(opacity("dissolve"), 0.5, 0.1);
  EXPECT_EQ(opacity("cursor"), 1);
  pilot.Wait(1);
  EXPECT_EQ(opacity("flash"), 1);
  EXPECT_EQ(opacity("dissolve"), 0);
  EXPECT_EQ(opacity("cursor"), 0);
  pilot.Wait(0.5);
  EXPECT_NEAR(opacity("flash"), 0.5, 0.1);
}
