/*
 * Tests the way of a guest's photo from an album file or the camera, through the editor, to the
 * bytes stored for the guest. Test pictures have a different colour in each quarter, so four
 * corner letters tell how a photo was turned, mirrored, shifted or cut. Framing is checked by
 * itself first; the PhotoRoad tests then drive the real screens by pilot commands, with Pick
 * bringing a file in and Use accepting it and reading back what was stored.
 */
#include <QtGui/qtestsupport_gui.h>
#include "diagnostics/uncalled/AppOperations.h"
#include "engine/Scenes.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "shell/photo/PlayerPhotoChooser.h"
#include "support/AppTest.h"
#include "support/Photos.h"
#include "ui/Texts.h"

using namespace Photos;

namespace {

// Letters go top left, top right, bottom left, bottom right. Of the 1600x800 picture the square
// shows the middle 800x800, hence "rgbw"; a shift of 0.5 moves the picture half a square to the
// right, which leaves its left half in view, "rrbb". One quarter is a clockwise turn: bottom left
// comes to top left, "brwg". At zoom 0.5 the square is 1600 high, so its corners lie on the ground
// above and below the picture.
TEST(Framing, PaintsWhatLiesInTheSquare) {
  const struct {
    Framing framing;
    const char* corners;
  } cases[] = {
      {{}, "rgbw"},
      {{.quarters = 1}, "brwg"},
      {{.quarters = 4}, "rgbw"},
      {{.zoom = 0.5}, "...."},
      {{.shift = {0.5, 0}}, "rrbb"},
      {{.shift = {9, 9}, .zoom = 10}, "rrrr"},
      {{.shift = {0, -99}, .quarters = 1}, "wgwg"},
      {{.shift = {99, 99}, .quarters = 3}, "gwgw"},
  };
  const QImage picture = Quartered({1600, 800});
  for (const auto& [framing, corners] : cases) {
    // Limited pulls far shifts back to the picture's edge. A shift is measured after the turn:
    // with one quarter the picture stands upright, and -99 upwards ends at its lower half, "wgwg".
    const QImage photo = framing.Limited(picture.size()).Crop(picture, Qt::black);
    EXPECT_EQ(photo.size(), QSize(512, 512));
    EXPECT_EQ(Corners(photo), corners) << framing.shift.x() << ' ' << framing.zoom << ' ' << framing.quarters;
  }
}

// The second of the guests gets the photo.
class PhotoRoad : public AppTest {
protected:
  // Ends on the player slots, where the chooser's script lives and the seats have their photo
  // buttons.
  PhotoRoad() {
    StartApp();
    Play("until home ; board Tern ; tap play ; until chooseGame ; wait 0.1 ; tap next ; until playerSlots ; wait 0.5");
  }
  // Counted from zero, so 1 is the same guest as seat1 in the commands.
  static UserInfo& Guest() { return *UserMGR::Inst()->GetPlayUser(1); }
  PlayerPhotoChooser& Chooser() { return *Scenes::FindScript<PlayerPhotoChooser>(pilot.Find("playerSlots")); }
  // The album has to be set before it is tapped. Whether the editor opens is left to the caller,
  // since damaged files come this way too.
  void Pick(const QByteArray& file) { Play("album " + Saved(file) + " ; tap seat1/takeGuestPhoto ; tap album ; wait 0.1"); }
  // Reads the stored bytes back, so the corners are those of the saved photo and not of the
  // preview. Both screens must be gone by then.
  QString Use() {
    Play("tap usePhoto ; expect-shown photoEditor no ; expect-shown photoCamera no");
    return Corners(Pictures::Decode(Guest().bsPhoto));
  }
};

TEST_F(PhotoRoad, EveryKindOfPictureComesUprightAndFillsTheSquare) {
  const QByteArray jpeg = Pictures::EncodeJpeg(Quartered({400, 300}));
  // Expected corners for the EXIF orientations 1 to 8. Orientation 6, for example, needs a quarter
  // turn clockwise, which makes "brwg" of "rgbw".
  const char* oriented[] = {"rgbw", "grwb", "wbgr", "bwrg", "rbgw", "brwg", "wgbr", "gwrb"};
  for (char orientation = 1; orientation <= 8; ++orientation) {
    Pick(Oriented(jpeg, orientation));
    EXPECT_EQ(Use(), oriented[orientation - 1]) << int(orientation);
  }

  // The extreme shape: the middle square is a single pixel wide and still has to fill the whole
  // photo.
  QImage thread(1, 5000, QImage::Format_RGB32);
  thread.fill(Qt::green);
  Pick(Pictures::EncodePng(thread));
  EXPECT_EQ(Use(), "gggg");

  QImage glass(64, 64, QImage::Format_ARGB32);
  glass.fill(Qt::transparent);
  Pick(Pictures::EncodePng(glass));
  Use();
  // Where the picture is transparent, the editor's ground shows through. A few steps of difference
  // in the colour are allowed.
  EXPECT_NEAR(Pictures::Decode(Guest().bsPhoto).pixelColor(256, 256).blue(), Chooser().editor->ground.blue(), 4);
}

TEST_F(PhotoRoad, AHundredMillionPixelsAreReadScaled) {
  QImage huge(12'000, 8'400, QImage::Format_Grayscale8);
  huge.fill(Qt::white);
  Pick(Oriented(Pictures::EncodeJpeg(huge), 6));
  // Orientation 6 makes the 12000x8400 picture 8400 wide and 12000 high. With the long side
  // brought to 2048 the width is 8400 / 12000 * 2048 = 1433.6, logged as 1433.
  EXPECT_EQ(TimesLogged("1433 x 2048"), 1);
  EXPECT_EQ(Use(), "wwww");

  huge = QImage(9000, 6000, QImage::Format_RGB888);  // more than Qt reads whole
  huge.fill(Qt::red);
  Pick(Pictures::EncodePng(huge));
  EXPECT_EQ(Use(), "rrrr");
}

TEST_F(PhotoRoad, WhatCannotBeReadOrIsCancelledChangesNothing) {
  const QByteArray before = Guest().bsPhoto, jpeg = Pictures::EncodeJpeg(Quartered({64, 64}));
  // No bytes at all, a JPEG broken off after 40 bytes, and a picture in a format that isn't taken,
  // which gets a message of its own.
  for (const auto& [file, why] : {std::pair<QByteArray, int>{"", Texts::photoDamaged},
                                  {jpeg.left(40), Texts::photoDamaged},
                                  {"<svg width='9' height='9'/>", Texts::photoOtherFormat}}) {
    Pick(file);
    // Must stop the test here, as the next line reads the message through this result.
    ASSERT_TRUE(MessageBox::OnScreen());
    EXPECT_EQ(MessageBox::OnScreen()->message, LocalizationHelper::Text(why));
    // After the message one is back at the camera screen, which has no camera in this test and so
    // offers no shutter; BACK leaves it for the next round.
    Play("tap CONFIRM ; expect-shown photoEditor no ; expect-shown noCamera yes ; expect-shown takePhoto no ; dart BACK");
  }
  Play("album \"\" ; tap seat1/takeGuestPhoto ; tap album ; expect-shown photoCamera yes ; key escape");
  Pick(jpeg);
  // This picture is good and already turned in the editor, yet leaving with BACK must drop it.
  Play("tap turn ; dart BACK ; expect-shown photoEditor no ; expect-shown photoCamera no ; expect-shown playerSlots yes");
  EXPECT_EQ(Guest().bsPhoto, before);
  EXPECT_FALSE(Guest().isUseCustomGuestPhoto);
}

TEST_F(PhotoRoad, TheCameraGivesItsMiddleSquareInQuarterTurns) {
  // The coloured square sits in the middle, (800 - 480) / 2 = 160 from the top, with black above
  // and below. A crop that strays would bring black into the corners.
  QImage seen(480, 800, QImage::Format_RGB32);
  seen.fill(Qt::black);
  QPainter(&seen).drawImage(0, 160, Quartered({480, 480}));
  Camera::Simulate(seen);
  Play("tap seat1/takeGuestPhoto ; expect-shown switchCamera no ; tap mirror ; tap flip ; tap turnPhoto");
  // Throws away the sounds of the taps so far, so that the shutter is the only one left to
  // compare.
  TakeSounds();
  Play("tap takePhoto ; wait 0.1");
  EXPECT_EQ(TakeSounds(), QStringList{"CameraShutter"});
  EXPECT_FALSE(pilot.Find("photoCamera"));
  // Mirror, flip and turn together must come out as one quarter clockwise from the upright "rgbw".
  EXPECT_EQ(Use(), "brwg");
  EXPECT_EQ(Pictures::Decode(Guest().bsPhoto).size(), QSize(512, 512));
  EXPECT_TRUE(Guest().isUseCustomGuestPhoto);
}

TEST_F(PhotoRoad, ThePhotoIsWhatTheSquareShowsAndTheNextStartsAnew) {
  const QByteArray png = Pictures::EncodePng(Quartered({800, 400}));
  Pick(png);
  Play("tap zoom ; drag picture back ; tap turn ; wait 1");
  const QQuickItem* glass = pilot.Find("picture");
  // The square is the one inscribed in the round glass, whose side is the diameter times the root
  // of one half. A glass 1000 wide gives a margin of 146 and a side of about 707.
  const double margin = glass->width() * (1 - M_SQRT1_2) / 2;
  const QRectF square = glass->mapRectToScene(glass->boundingRect().adjusted(margin, margin, -margin, -margin));
  // Dragging towards the top left brings the white lower right quarter into the square, and the
  // turn afterwards keeps it there. Screen and stored photo must agree.
  EXPECT_EQ(Corners(pilot.Shot().copy(square.toRect())), "wwww");
  EXPECT_EQ(Use(), "wwww");

  // The second picture comes while the chooser still exists. Had the zoom, shift or turn of the
  // first survived, the corners would not be "rgbw".
  Uncalled::_LoadImage(Chooser(), png.toBase64());
  Play("until photoEditor ; wait 0.1");
  EXPECT_EQ(Use(), "rgbw");
}

TEST_F(PhotoRoad, TwoFingersAddToTheZoomWithinItsLimits) {
  Pick(Pictures::EncodePng(Quartered({64, 64})));
  QQuickItem* glass = pilot.Find("picture");
  const QPointingDevice* screen = QTest::createTouchDevice();
  // Puts both fingers at equal distances from the glass's middle, so the pinch has no sideways
  // movement, and returns the zoom that follows. The ids 1 and 2 must stay the same from press to
  // release.
  const auto touch = [&](QEventPoint::State state, double apart) {
    const QPointF middle = glass->mapToScene(glass->boundingRect().center()), half(apart / 2, 0);
    qt_handleTouchEvent(glass->window(), screen,
                        {{1, state, middle - half, middle - half}, {2, state, middle + half, middle + half}});
    pilot.Shot();  // moves are delivered with a drawn frame
    return Chooser().editor->zoom.value();
  };
  touch(QEventPoint::Pressed, 200);
  const double begun = touch(QEventPoint::Updated, 300);
  // The zoom grows by the difference of the distances, not by their ratio: 450 - 300 = 150 more
  // adds 1.5. The next two steps go far past both ends and stop at 10 and 0.5.
  EXPECT_DOUBLE_EQ(touch(QEventPoint::Updated, 450), begun + 1.5);
  EXPECT_DOUBLE_EQ(touch(QEventPoint::Updated, 1800), 10);
  EXPECT_DOUBLE_EQ(touch(QEventPoint::Updated, 40), 0.5);
  touch(QEventPoint::Released, 40);

  Play("drag picture back");
  // At zoom 0.5 the square picture takes up half the frame, so from the middle it can move (1 -
  // 0.5) / 2 = 0.25 before it meets the edge.
  EXPECT_EQ(Chooser().editor->shift.value(), QPointF(-0.25, -0.25));
}

TEST_F(AppTest, AScreenShotIsShownOnTwoItems) {
  StartResidents();
  Load("Checks/ScreenShots");
  pilot.Shot();
  Play("wait 0.1");
  // The size shows that both items got a picture of the whole window.
  for (const char* target : {"targetLeft", "targetRight"})
    EXPECT_EQ(pilot.Find(target)->property("sourceSize"), Pilot::usualSize);
}

}  // namespace
