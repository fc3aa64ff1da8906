/*
 * Checks that parts of a scene which may come later are missing at first, that one appears as soon
 * as it is asked for, and that another follows by itself shortly after the first picture.
 */
#include "support/AppTest.h"

namespace {

using Later = AppTest;

TEST_F(Later, APartComesAfterTheFirstPictureOrWhenItIsNeeded) {
  QQuickItem* scene = Load("Checks/LaterParts");
  pilot.Shot();
  EXPECT_FALSE(pilot.Find("asked"));
  scene->setProperty("isAsked", true);
  EXPECT_TRUE(pilot.Find("asked"));
  EXPECT_FALSE(pilot.Find("soon"));
  pilot.Wait(0.3);
  EXPECT_TRUE(pilot.Find("soon"));
}

}  // namespace
