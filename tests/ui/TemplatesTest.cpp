/*
 * Tests the app's own controls on a gallery scene: buttons, toggles, slider, lists, fields,
 * dialogs, boards and awards. The gallery writes what its controls report into its "events" text,
 * which TakeEvents reads and empties, so an expectation covers what happened since the last call.
 * Set changes a property of the scene, often its page, and gives it a second to settle. Looks are
 * judged by item positions and by pixels of a screenshot, and the fixture stands in for the button
 * sounds to record them.
 */
#include <QQuickItem>
#include <QQuickWindow>
#include "engine/Device.h"
#include "engine/Service.h"
#include "engine/media/Pictures.h"
#include "pilot/ErrorLog.h"
#include "pilot/PilotScreen.h"
#include "support/AppTest.h"
#include "ui/controls/ButtonSounds.h"
#include "ui/dartboard/BoardFace.h"

namespace {

// Compared exactly with pixels of a screenshot, so they must match the colours that the gallery
// draws.
const QColor lampColor("#fff1dc"), arenaColor("#0a050f");

class Templates : public AppTest, ButtonSounds {
protected:
  // The gallery is already loaded here, because members are initialised before the constructor's
  // body. The destructor withdraws the service, or it would go on pointing to a fixture that is
  // gone.
  Templates() { Service<ButtonSounds>::Provide(gallery, this); }
  ~Templates() override { Service<ButtonSounds>::Withdraw(this); }

  void Set(const char* property, const QVariant& value) {
    gallery->setProperty(property, value);
    pilot.Wait(1);
  }
  QString TakeEvents() {
    const QString events = gallery->property("events").toString();
    gallery->setProperty("events", "");
    return events;
  }
  // In scene coordinates and as of now; ask again after a change of page, a resize or a scroll.
  QRectF PlaceOf(const QString& name) const {
    const QQuickItem* item = pilot.Find(name);
    return item->mapRectToScene(item->boundingRect());
  }
  // Unlike the pilot's tap it presses whatever is there.
  void PressAt(QPointF at, std::optional<QPointF> leaveAt = {}) {
    const int finger = pilot.Screen().Touch(at);
    // The finger slides away before it is lifted, which has to cancel a press.
    if (leaveAt) pilot.Screen().Move(finger, *leaveAt);
    pilot.Screen().Lift(finger);
    pilot.Frame();
  }
  // True when the focus is on something inside the named item. An item isn't its own ancestor, so
  // it doesn't count if it holds the focus itself.
  bool HasFocus(const QString& name) const { return pilot.Find(name)->isAncestorOf(gallery->window()->activeFocusItem()); }
  bool TabTo(const QString& name) {
    // Gives up after 40 presses, so an item that can't be reached yields false instead of an
    // endless loop. No key is pressed if the focus is there already.
    for (int presses = 0; presses < 40 && !HasFocus(name); ++presses) pilot.Key(Qt::Key_Tab);
    return HasFocus(name);
  }
  // The colour of a board at a distance from its centre, in millimetres, and an angle from the top.
  QColor ColorOnBoard(const QString& name, double distance, double degrees) {
    const QRectF board = PlaceOf(name);
    // Half the board's width stands for 202 mm. Qt measures angles counterclockwise from three
    // o'clock, so 90 minus the angle turns them into clockwise from the top: 0 becomes 90,
    // straight up.
    const QLineF ray = QLineF::fromPolar(distance / 202 * board.width() / 2, 90 - degrees);
    return pilot.Shot().pixelColor((board.center() + ray.p2()).toPoint());
  }

  QQuickItem* gallery = Load("Checks/Gallery");
  std::vector<ButtonSound> sounds;

private:
  // Hides AppTest's Play, which is why the tests of this fixture call the pilot directly instead
  // of running command strings.
  void Play(ButtonSound sound) override { sounds.push_back(sound); }
};

TEST_F(Templates, ABoardWarnsOfAFieldThatItDoesNotHave) {
  BoardFace face;
  face.Light({"T20", "25", "BULL", "O7", "7"});
  EXPECT_EQ(ErrorLog::TakeErrors(), QStringList());
  // DB isn't a field of the board, BULL is. The known T20 beside it adds no error.
  face.Light({"T20", "DB"});
  EXPECT_EQ(ErrorLog::TakeErrors().size(), 1);
}

TEST_F(Templates, APressReachesOnlyWhatIsOnTop) {
  Set("page", "cover");
  pilot.Tap("over");
  // The panel takes the press although it has no action, so nothing behind it may report one.
  PressAt(PlaceOf("panel").center());
  EXPECT_EQ(TakeEvents(), "over;");

  // Just below the panel's lower right corner, where the button underneath is uncovered.
  const QPointF bare = PlaceOf("panel").bottomRight() + QPointF(-20, 20);
  PressAt(bare);
  EXPECT_EQ(TakeEvents(), "under;");

  Set("asking", true);
  PressAt(PlaceOf("over").center());
  PressAt(PlaceOf("back").center());
  EXPECT_EQ(TakeEvents(), "");
}

TEST_F(Templates, AFingerThatSlidesOffAndADisabledButtonDoNothing) {
  PressAt(PlaceOf("back").center(), QPointF(900, 20));
  PressAt(PlaceOf("disabled").center());
  PressAt(PlaceOf("group/choice3").center());
  PressAt(PlaceOf("less").center());
  EXPECT_EQ(TakeEvents(), "");
  // A press that does nothing must be silent too.
  EXPECT_TRUE(sounds.empty());
}

TEST_F(Templates, ALampIsRoundAndTakesPressesOnlyWithAnAction) {
  // Inside the lamp's bounding rectangle but outside its circle.
  PressAt(PlaceOf("lamp").bottomRight() - QPointF(30, 30));
  EXPECT_EQ(TakeEvents(), "");
  pilot.Tap("lamp");
  EXPECT_EQ(TakeEvents(), "lamp;");
  pilot.Find("lamp")->setProperty("action", "");
  PressAt(PlaceOf("lamp").center());
  EXPECT_EQ(TakeEvents(), "");
}

TEST_F(Templates, EachKindOfButtonHasItsSound) {
  for (auto* name : {"primary", "secondary", "group/choice0", "group/choice0", "back"}) pilot.Tap(name);
  using enum ButtonSound;
  // Five taps but four sounds: choosing what is chosen already makes none.
  EXPECT_EQ(sounds, (std::vector{Submit, Select, Option, Back}));
}

TEST_F(Templates, TogglesReportOffBeforeOnWhoeverChangesThem) {
  EXPECT_EQ(TakeEvents(), "");
  pilot.Tap("group/choice2");
  // Choice 1 was on from the start, and that wasn't reported, as the empty events above show.
  EXPECT_EQ(TakeEvents(), "off 1;on 2;");
  pilot.Tap("group/choice2");
  EXPECT_EQ(TakeEvents(), "");
  // A change by the owner goes through the same reports as a tap; -1 leaves nothing chosen, so
  // just an "off" follows.
  Set("choice", 0);
  EXPECT_EQ(TakeEvents(), "off 2;on 0;");
  Set("choice", -1);
  EXPECT_EQ(TakeEvents(), "off 0;");
}

TEST_F(Templates, ALevelFollowsTapsKeysAndItsOwner) {
  const QRectF slider = PlaceOf("slider");
  // At three tenths of its width a slider from 0 to 10 gives 3.
  PressAt({slider.left() + 0.3 * slider.width(), slider.center().y()});
  EXPECT_EQ(gallery->property("volume"), 3);
  Set("volume", 9);
  pilot.Find("slider")->forceActiveFocus();
  pilot.Key(Qt::Key_Right);
  pilot.Key(Qt::Key_Right);
  // From 9 the first key reaches 10, and the second must not go beyond it.
  EXPECT_EQ(gallery->property("volume"), 10);
}

TEST_F(Templates, ADropDownFollowsItsListAndItsOwner) {
  pilot.Tap("year");
  pilot.Wait(0.5);
  pilot.Tap("\"2017\"");
  pilot.Wait(0.5);
  // The list runs backwards from 2020 at index 0: 2017 is 3, 1960 is 60 and 1961 is 59.
  EXPECT_EQ(gallery->property("choice"), 3);
  EXPECT_FALSE(pilot.IsShown("\"2016\""));

  Set("choice", 60);
  EXPECT_EQ(pilot.Text("year"), "1960");
  pilot.Tap("year");
  pilot.Wait(0.5);
  // Tapped without scrolling, so the list has to open near the owner's choice, far down from its
  // top.
  pilot.Tap("\"1961\"");
  EXPECT_EQ(gallery->property("choice"), 59);
}

TEST_F(Templates, AFieldIsLitWhileItTakesKeys) {
  pilot.Tap("nickname");
  pilot.Type("Al");
  EXPECT_EQ(TakeEvents(), "A;Al;");
  EXPECT_TRUE(pilot.Find("nickname")->property("lit").toBool());
  Set("page", "game");
  // A field on a page that has been left must not go on taking keys.
  EXPECT_FALSE(HasFocus("nickname"));
}

TEST_F(Templates, TheNumberPadTakesThreeDigits) {
  Set("page", "hand");
  // Enter without digits reports nothing and a leading 0 takes up no place. Then 1, 8, 5 fill the
  // three places, the second 5 is ignored, erase leaves 18, and 0 makes it 180.
  for (auto* key : {"enter", "key0", "key1", "key8", "key5", "key5", "erase", "key0", "enter"}) pilot.Tap(key);
  EXPECT_EQ(TakeEvents(), "180;");
}

TEST_F(Templates, TheKeyboardReachesButtonsAndScrollsToThem) {
  pilot.Tap("primary");
  // The mark is for the keyboard: a tap doesn't show it, Tab does.
  EXPECT_FALSE(pilot.IsShown("focusMark"));
  ASSERT_TRUE(TabTo("secondary"));
  EXPECT_TRUE(pilot.IsShown("secondary/focusMark"));
  pilot.Key(Qt::Key_Space);
  EXPECT_EQ(TakeEvents(), "primary;secondary;");

  // Has to be out of view to begin with, or the check after tabbing would pass without any
  // scrolling.
  ASSERT_FALSE(PlaceOf("rows").contains(PlaceOf("last").center()));
  ASSERT_TRUE(TabTo("last"));
  // One unit of slack for rounding.
  EXPECT_LE(PlaceOf("last").bottom(), PlaceOf("rows").bottom() + 1);
}

TEST_F(Templates, TheHighlightOfASteppersValueLeavesItsWordsFree) {
  ASSERT_TRUE(TabTo("value"));
  // Takes the third child of the mark, so a change in the order of its children breaks this test.
  const QQuickItem* innerWire = pilot.Find("value/focusMark")->childItems().at(2);
  const QRectF inside = innerWire->mapRectToScene(innerWire->boundingRect()).adjusted(4, 4, -4, -4);
  EXPECT_LE(inside.left(), PlaceOf("value").left());
  EXPECT_GE(inside.right(), PlaceOf("value").right());
  EXPECT_FALSE(PlaceOf("value/focusMark").intersects(PlaceOf("less")));
}

TEST_F(Templates, OnlyTheAppsOwnNamesGetAsSmallAsItTakes) {
  Set("page", "marks");
  QQuickItem* tabs = pilot.Find("player0")->parentItem();
  // The app's own names must be shrunk until they fit whole, while names typed by people may be
  // cut. A space doesn't tell them apart, as "Alexandra K 77" shows, and both level words, Lv and
  // niv, count as the app's own.
  const std::pair<QString, bool> names[] = {{"Player 2", false},       {"Robot-1 Lv3", false},   {"Robot-1 niv3", false},
                                            {"Alexandra_K_77", true}, {"Alexandra K 77", true}, {"Alexandra K7", true}};
  for (const auto& [name, isCut] : names) {
    // Five players make the tabs narrow enough for the names to need shrinking or cutting.
    tabs->setProperty("players", QVariantList(5, QVariantList{name, "501", lampColor}));
    pilot.Frame();
    EXPECT_EQ(pilot.Find("player0")->childItems().at(0)->property("truncated"), isCut) << name;
  }
}

TEST_F(Templates, ADialogKeepsTheKeyboardToItself) {
  ASSERT_TRUE(TabTo("secondary"));
  Set("asking", true);
  pilot.Key(Qt::Key_Space);
  // Tab goes round within the dialog and comes back to its first field instead of leaving for the
  // page behind.
  for (auto* next : {"guestName", "answer0", "answer1", "guestName", "answer0"}) {
    pilot.Key(Qt::Key_Tab);
    EXPECT_TRUE(HasFocus(next)) << next;
  }
  pilot.Key(Qt::Key_Return);
  Set("asking", false);
  pilot.Key(Qt::Key_Return);
  // One answer from three keys: Space didn't reach the button behind the dialog, and Return after
  // closing pressed nothing.
  EXPECT_EQ(TakeEvents(), "answer 0;");
}

TEST_F(Templates, AnArenaTurnsWithTheScreenAndStaysInItsSafePart) {
  // Left, top, right, bottom, and different on each side, so that mixed up sides show. On
  // 1080x1920 the part left free is 920 wide and 1760 high.
  const QMargins notch(90, 110, 70, 50);
  Device::Get().SetSafeAreas(notch);
  for (QSize size : {QSize(1080, 1920), QSize(1280, 960), QSize(2400, 1080)}) {
    pilot.Resize(size);
    pilot.Wait(0.1);
    const QRectF safe = QRect({}, size) - notch;
    for (auto* name : {"back", "lamp", "rows"}) EXPECT_TRUE(safe.contains(PlaceOf(name))) << name << " " << size.width();
    EXPECT_FALSE(PlaceOf("lamp").intersects(PlaceOf("rows")));
    // Upright, the lamp lies above the rows; lying, it must not.
    EXPECT_EQ(PlaceOf("lamp").bottom() < PlaceOf("rows").top(), size.height() > size.width());
  }
  // The device outlives the test, and the margins would shift the screens of later ones.
  Device::Get().SetSafeAreas({});
}

// With GALLERY=folder it saves the pictures.
TEST_F(Templates, EveryPageComesToRestInBothOrientations) {
  for (QSize size : {QSize(1280, 720), QSize(720, 1280)}) {
    pilot.Resize(size);
    for (QString page : {"buttons", "game", "marks", "tables", "hand", "start", "award"}) {
      Set("page", page);
      // Set has waited a second already. If the same page looks different 0.7 seconds later,
      // something on it is still moving.
      const QImage picture = pilot.Shot();
      pilot.Wait(0.7);
      EXPECT_EQ(pilot.Shot(), picture) << page.toStdString();
      if (const QString folder = qEnvironmentVariable("GALLERY"); !folder.isEmpty())
        picture.save(QString("%1/%2-%3x%4.png").arg(folder, page).arg(size.width()).arg(size.height()));
    }
  }
}

TEST_F(Templates, TheRunningLightRestsWhileItIsHidden) {
  const QObject* rim = pilot.Find("searching")->property("rim").value<QObject*>();
  Set("page", "cover");
  // After the second that Set waits, the light has moved on from its start. Hidden, it goes to -1,
  // so it costs no redrawing.
  EXPECT_GT(rim->property("chase").toInt(), 1);
  Set("page", "game");
  EXPECT_EQ(rim->property("chase"), -1);
}

TEST_F(Templates, TheRimLightsTheNamedFields) {
  // A number spans 18 degrees with 20 centred at the top. So 234 / 18 = 13 steps clockwise lead to
  // 16, and 9 degrees is the border between 20 and 1, where the wire runs.
  Set("page", "game");
  EXPECT_EQ(ColorOnBoard("gameLamp", 171.5, 0), lampColor);    // T20, lit
  EXPECT_NE(ColorOnBoard("gameLamp", 198.5, 0), lampColor);    // D20
  EXPECT_EQ(ColorOnBoard("gameLamp", 198.5, 234), lampColor);  // D16, hit
  EXPECT_EQ(ColorOnBoard("gameLamp", 185, 96), QColor("#5cb0ff"));
  EXPECT_EQ(ColorOnBoard("gameLamp", 185, 114), QColor("#3fd17c"));
  EXPECT_EQ(ColorOnBoard("gameLamp", 185, 9), arenaColor);  // a wire

  // The new list replaces the old one: T20 must go dark as D20 lights up.
  pilot.Find("gameLamp")->setProperty("lit", QStringList{"D20"});
  EXPECT_NE(ColorOnBoard("gameLamp", 171.5, 0), lampColor);
  EXPECT_EQ(ColorOnBoard("gameLamp", 198.5, 0), lampColor);
}

TEST_F(Templates, TheTwoSinglesOfANumberLightApartOrTogether) {
  Set("page", "hand");
  QQuickItem* board = pilot.Find("touchBoard");
  auto litSingles = [&](const QString& field) {
    board->setProperty("targets", QStringList{field});
    // Straight up lies number 20; 60 mm is its inner single, between bull and triple, and 130 mm
    // its outer one.
    return QString(ColorOnBoard("touchBoard", 60, 0) == lampColor ? "I" : "") +
           (ColorOnBoard("touchBoard", 130, 0) == lampColor ? "O" : "");
  };
  EXPECT_EQ(litSingles("I20"), "I");
  EXPECT_EQ(litSingles("O20"), "O");
  EXPECT_EQ(litSingles("20"), "IO");
}

TEST_F(Templates, TheScoreIsLargeAndStaysOnItsLamp) {
  Set("page", "game");
  EXPECT_GE(PlaceOf("gameLamp/score").height(), 1080 / 4);
  const QImage before = pilot.Shot();
  // Eight digits are far wider than a usual score and must shrink to stay within three quarters of
  // the lamp.
  pilot.Find("gameLamp/score")->setProperty("text", "88888888");
  EXPECT_LT(PlaceOf("gameLamp/score").width(), 0.75 * PlaceOf("gameLamp").width());
  EXPECT_NE(pilot.Shot(), before);
  pilot.Find("gameLamp/score")->setProperty("text", "100");
  EXPECT_GT(pilot.Find("gameLamp/score")->scale(), 0.8) << "it moves in, but can be read at once";
  pilot.Wait(0.3);
  // The page began with 100, so once the movement is over the picture must be the same as before,
  // with nothing left of the shrinking.
  EXPECT_EQ(pilot.Shot(), before);
}

TEST_F(Templates, APhotoShowsItsPictureAndWithoutOneTheInitial) {
  Set("page", "marks");
  EXPECT_TRUE(pilot.IsShown("photo/\"É\""));
  QImage wide(300, 100, QImage::Format_RGB32);
  wide.fill(Qt::blue);
  const HeldPicture picture(wide);
  pilot.Find("photo")->setProperty("source", picture.Url());
  EXPECT_FALSE(pilot.IsShown("photo/\"É\""));
  // The picture is three times as wide as it is high. Fitted in whole it would leave bands above
  // and below, so blue this close to the corner means that it fills the frame.
  EXPECT_EQ(pilot.Shot().pixelColor(PlaceOf("photo").topLeft().toPoint() + QPoint(3, 3)), QColor(Qt::blue));
}

TEST_F(Templates, AnAwardCoversTheScreenAndGivesItBack) {
  Set("page", "award");
  EXPECT_EQ(TakeEvents(), "covered;");
  Set("page", "buttons");
  pilot.Tap("back");
  // The award reports its end on leaving, and the tap on "back" shows that it no longer takes the
  // presses.
  EXPECT_EQ(TakeEvents(), "finished;back;");
}

}  // namespace
