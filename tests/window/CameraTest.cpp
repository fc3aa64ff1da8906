/*
 * Runs the camera provider against made-up GStreamer cameras that send one plain colour, so the
 * colour tells which of them is open. The tests start, switch and stop cameras in a real event
 * loop and count the ones still open. TestCameras::PlugIn has to come before the first use of the
 * provider in a test.
 */
#include "engine/media/WebCameraProvider.h"
#include "window/RealWindow.h"
#include "window/TestCameras.h"

namespace {

class RealCameras : public RealWindow {
protected:
  bool Sees(QColor color) {
    // Compares just the hue, at the middle of a 640x480 picture, because the conversion from YUV
    // shifts the colour slightly. Pictures come with the event loop, hence the wait.
    return RunUntil([&] { return camera.Newest() && QColor(camera.Newest()().pixel(320, 240)).hue() == color.hue(); });
  }

  WebCameraProvider camera;
};

TEST_F(RealCameras, OfTwoTheSecondIsTheUsersAndEachIsOffAsSoonAsItIsLeft) {
  TestCameras::PlugIn({"videotestsrc is-live=true pattern=blue", "videotestsrc is-live=true pattern=red"});
  ASSERT_EQ(WebCameraProvider::Count(), 2);
  camera.Start({.FrontFacing = true, .takesSecond = true});
  EXPECT_TRUE(Sees(Qt::red));
  camera.Start({.FrontFacing = false, .takesSecond = true});
  EXPECT_TRUE(Sees(Qt::blue));
  // Switching over must have closed the red camera, not merely stopped showing it.
  EXPECT_EQ(TestCameras::CountOpen(), 1);
  camera.Stop();
  EXPECT_FALSE(camera.Newest());
  EXPECT_EQ(TestCameras::CountOpen(), 0);
  EXPECT_EQ(WebCameraProvider::Count(), 2);
}

TEST_F(RealCameras, OneMayBeLeftAtAnyMomentAndOpenedAgain) {
  TestCameras::PlugIn({"videotestsrc is-live=true pattern=blue"});
  // Stops after 0, 20, 40 and so on up to 380 ms, to hit the different moments of opening.
  for (int millis = 0; millis < 400; millis += 20) {
    camera.Start({.device = 0});
    Rest(millis);
    camera.Stop();
  }
  camera.Start({.device = 0});
  EXPECT_TRUE(Sees(Qt::blue));
  EXPECT_EQ(TestCameras::CountOpen(), 1);
}

TEST_F(RealCameras, OneThatGivesNoPicturesSaysSoAndTheOtherStillCan) {
  // The second can't deliver, as /dev/null is no video device.
  TestCameras::PlugIn({"videotestsrc is-live=true pattern=blue", "v4l2src device=/dev/null"});
  camera.Start({.device = 1});
  EXPECT_TRUE(RunUntil([&] { return camera.IsBlind(); }));
  camera.Start({.device = 0});
  EXPECT_FALSE(camera.IsBlind());
  EXPECT_TRUE(Sees(Qt::blue));
}

TEST_F(RealCameras, OneThatFallsSilentLeavesNoStillPictureAndIsOpenedAgain) {
  // Ends after 30 pictures, about a second at 30 a second. The last check therefore needs the
  // camera to be opened a second time.
  TestCameras::PlugIn({"videotestsrc is-live=true pattern=blue num-buffers=30"});
  camera.Start({.device = 0});
  EXPECT_TRUE(Sees(Qt::blue));
  EXPECT_TRUE(RunUntil([&] { return camera.IsBlind(); }));
  EXPECT_FALSE(camera.Newest());
  EXPECT_TRUE(Sees(Qt::blue));
}

}  // namespace
