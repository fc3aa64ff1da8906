/*
 * Runs start-up in a wide and an upright window with a content address that is announced only
 * after the game server is on, and waits until Aurora is more than the default effect. The update
 * list must have been requested just once by ten seconds after the update.
 */
#include "content/ContentTest.h"
#include "engine/App.h"
#include "engine/Content.h"
#include "pilot/PilotServer.h"
#include "server/ContentServer.h"

// Upright, start-up takes the short road, by the light ring.
class AnnouncedContent : public ContentTest, public testing::WithParamInterface<const char*> {};

TEST_P(AnnouncedContent, ComesOnceTheGameServerIsConnected) {
  Rig::ContentServer content;
  ASSERT_TRUE(content.Serve(Content::Path("styles/sample")));
  Play(QString("size ") + GetParam());
  pilot.Start(App::firstScene);
  Play("server on");
  PilotServer::Get().AnnounceContent(content.Url());
  EXPECT_TRUE(pilot.WaitFor([] { return AssetBundleMGR::EffectOf("Aurora") != AssetBundleMGR::EffectOf("Default"); }, 120));
  Play("content done ; wait 10");
  EXPECT_EQ(content.TakeRequests().count(UpdateList::remoteName), 1);
}

INSTANTIATE_TEST_SUITE_P(Content, AnnouncedContent, testing::Values("1920x1080", "1080x1920"),
                         [](const auto& size) { return size.param; });
