/*
 * Runs an event loop against one real window that main opens and shares with the tests. A test
 * starts something on a script, a scene or a player, then waits with RunUntil for a condition or
 * with Rest for a time, and checks counters that its callbacks have filled. The sound tests close
 * the speaker and draw from its mixer by hand, so they can measure what would have been heard.
 */
#include <gtest/gtest.h>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QProcess>
#include <QTemporaryDir>
#include <thread>
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "engine/Window.h"
#include "engine/media/SoundTrack.h"
#include "engine/media/Speaker.h"
#include "engine/media/VideoPlayer.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "window/RealWindow.h"

namespace {

// Points at a local of main, set before the tests start and valid until they have all run.
Window* window;

TEST_F(RealWindow, ACallMadeAfterALongRestIsNotEarly) {
  Rest(500);
  QElapsedTimer since;
  since.start();
  qint64 calledAfter = -1;
  script.CallLater("later", 0.3, [&] { calledAfter = since.elapsed(); });
  ASSERT_TRUE(RunUntil([&] { return calledAfter >= 0; }));
  // 0.3 s is 300 ms; 10 ms are allowed for rounding and timer slack.
  EXPECT_GE(calledAfter, 290);
}

// The steps keep only the pointers, so both bools must outlive them.
Steps AwaitFlag(const bool* flag, bool* isDone) {
  co_await Until([flag] { return *flag; });
  *isDone = true;
}

TEST_F(RealWindow, ConditionsAndPostedWorkDoNotWaitForAFarCall) {
  bool flag = false, isDone = false, isPosted = false;
  // An hour away: a loop that slept until its next due call would notice neither the flag nor the
  // posted work in time.
  script.CallLater("far", 3600, [] {});
  script.StartSteps("await", AwaitFlag(&flag, &isDone));
  Rest(100);
  flag = true;
  EXPECT_TRUE(RunUntil([&] { return isDone; }));
  const std::jthread other([&] { App::Get().Post([&] { isPosted = true; }); });
  EXPECT_TRUE(RunUntil([&] { return isPosted; }));
}

TEST_F(RealWindow, FramesOfCodeAloneComeNoFasterThanDrawnOnes) {
  int frames = 0;
  QElapsedTimer since;
  since.start();
  script.CallEvery("spin", 0, [&] { ++frames; });
  ASSERT_TRUE(RunUntil([&] { return frames >= 20; }));
  // 20 frames in 200 ms means at least 10 ms a frame on average.
  EXPECT_GE(since.elapsed(), 200);
}

TEST_F(RealWindow, BetweenTwoScreensTheOldPictureStaysUnlessADialogComesUp) {
  Scenes::Get().LoadNow(SceneNames::System);
  ASSERT_TRUE(RunUntil([] { return SceneChanger::Inst() && MessageBox::Inst(); }));
  QElapsedTimer since;
  int drawn = 0, between = 0, early = 0;
  // The window outlives this test and the locals captured here, so the connection is tied to
  // script as well.
  QObject::connect(window, &QQuickWindow::frameSwapped, &script, [&] {
    ++drawn;
    between += !SceneChanger::IsIdle();
    early += !SceneChanger::IsIdle() && since.elapsed() < 900;
  });
  window->update();
  ASSERT_TRUE(RunUntil([&] { return drawn > 0; }));  // the window's first picture may still be on its way
  since.start();
  SceneChanger::ToScene(SceneNames::Terms);
  ASSERT_TRUE(RunUntil(SceneChanger::IsIdle));
  EXPECT_EQ(early, 0);
  // Counting afresh makes the next wait ask for a picture drawn after the change has ended.
  drawn = between = 0;
  EXPECT_TRUE(RunUntil([&] { return drawn > 0; }));

  SceneChanger::ToScene(SceneNames::Setting);
  MessageBox::ShowWarning("Board lost", "");
  ASSERT_TRUE(RunUntil(SceneChanger::IsIdle));
  EXPECT_GT(between, 0);
}

TEST_F(RealWindow, PreferencesReachTheDiskWithoutBeingAsked) {
  for (int value : {1, 2, 3}) {
    Preferences::SetInt("round", value);
    Rest(20);
  }
  // Nothing is connected to this timer. Its ticks keep the event loop turning, since a file
  // reaching the disk raises no event here.
  QTimer look;
  look.start(20);
  EXPECT_TRUE(RunUntil([] { return Files::Read("preferences/round") == "i3"; }));
}

TEST_F(RealWindow, AFilmIsDrawnAndEndsOverTheMusic) {
  auto* music = Scenes::FindScript<SoundTrack>();
  auto* film = Scenes::FindScript<VideoPlayer>();
  bool hasEnded = false, wasSeen = false;
  QObject::connect(film, &VideoPlayer::Ended, &script, [&] { hasEnded = true; });
  // Once a grab has found a pixel that isn't black, the short circuit spares the later grabs.
  script.CallEvery("look", 0.5, [&] { wasSeen = wasSeen || window->grabWindow().pixelColor(640, 360) != Qt::black; });
  music->Play();
  film->Play();
  ASSERT_TRUE(RunUntil([&] { return hasEnded; }));
  EXPECT_TRUE(wasSeen);
  EXPECT_TRUE(music->IsPlaying());
}

TEST_F(RealWindow, AFilmThatHasWaitedGivesAllItsSoundAndItsPicturesInOrder) {
  // Each of its pictures is brighter than the last.
  ASSERT_TRUE(Files::Write("dawn.mp4", {}));
  // 3 s at 30 pictures a second are 90, just the length of the fade from black to white. The path
  // is appended after the split, so it may contain spaces; -y is needed because the file already
  // exists.
  const QString making = "-v error -y -f lavfi -i color=white:s=64x36:r=30,fade=in:0:90 -f lavfi -i sine=r=48000 -t 3";
  ASSERT_EQ(QProcess::execute("ffmpeg", making.split(' ') << Files::Path("dawn.mp4")), 0);
  Speaker::Get().Close();
  VideoPlayer film;
  std::vector<int> brightness;
  QObject::connect(&film, &VideoPlayer::PictureChanged, &script, [&] {
    if (!film.Picture().isNull()) brightness.push_back(film.Picture().pixelColor(32, 18).value());
  });
  film.SetSource(Files::Path("dawn.mp4"));
  film.Prepare();
  ASSERT_TRUE(RunUntil([&] { return film.IsPrepared(); }));
  // As long as the whole film: a prepared film must neither run on nor sound meanwhile.
  Rest(3000);
  std::vector<qint16> tenth(Mixer::rate / 10);
  EXPECT_FALSE(Speaker::Get().mixer.Mix(tenth));

  film.SetVolume(0.5);
  film.Play();
  ASSERT_TRUE(RunUntil([&] { return !film.IsPlaying(); }));
  film.Stop();
  int tenths = 0;
  // Nobody drew from the mixer while the film ran, so its 3 s are still waiting: 30 buffers of a
  // tenth each, until Mix returns false.
  for (; Speaker::Get().mixer.Mix(tenth); ++tenths) {
    constexpr int halfOfTheTone = 2048;
    EXPECT_NEAR(std::ranges::max(tenth), halfOfTheTone, 400) << tenths;
  }
  EXPECT_EQ(tenths, 30);
  ASSERT_FALSE(brightness.empty());
  // The fade climbs by about 255 / 90, or 3, a picture, so a value under 5 shows that the film
  // began at its start.
  EXPECT_LT(brightness.front(), 5);
  EXPECT_GT(brightness.back(), brightness.front());
  EXPECT_TRUE(std::ranges::is_sorted(brightness));
}

TEST_F(RealWindow, WhatCanNotBeHeardHasNoVoiceAndLaterJoinsIn) {
  Speaker::Get().Close();
  SoundTrack music;
  music.SetClip("Ton80");
  music.SetLoops(true);
  std::vector<qint16> tenth(Mixer::rate / 10);
  const auto sounds = [&] { return Speaker::Get().mixer.Mix(tenth); };
  music.SetMuted(true);
  music.Play();
  EXPECT_FALSE(sounds());
  music.SetMuted(false);
  EXPECT_TRUE(sounds());
  EXPECT_TRUE(sounds());
  music.SetVolume(0);
  sounds();  // fades out
  EXPECT_FALSE(sounds());
  EXPECT_TRUE(music.IsPlaying());
}

TEST_F(RealWindow, TheMusicStandsStillInAPhonesBackgroundButNotBehindAnotherWindow) {
  Speaker::Get().Close();
  SoundTrack music;
  music.SetClip("Ton80");
  music.SetLoops(true);
  music.Play();
  std::vector<qint16> tenth(Mixer::rate / 10);
  // Active comes last, so the tests that follow don't start in a suspended application.
  for (const auto& [state, sounds] :
       {std::pair{Qt::ApplicationInactive, true}, {Qt::ApplicationSuspended, false}, {Qt::ApplicationActive, true}}) {
    emit qApp->applicationStateChanged(state);
    EXPECT_EQ(Speaker::Get().mixer.Mix(tenth), sounds) << state;
  }
}

TEST_F(RealWindow, ADamagedFilmFailsOnce) {
  Files::Write("damaged.mp4", QByteArray(5000, 'x'));
  VideoPlayer film;
  int failures = 0;
  QObject::connect(&film, &VideoPlayer::Failed, [&] { ++failures; });
  film.SetSource(Files::Path("damaged.mp4"));
  film.Play();
  ASSERT_TRUE(RunUntil([&] { return failures > 0; }));
  // Leaves time for a second failure to arrive.
  Rest(300);
  EXPECT_EQ(failures, 1);
}

}  // namespace

// QT_QPA_PLATFORM=xcb runs them on a display and its GPU.
int main(int argc, char** argv) {
  testing::InitGoogleTest(&argc, argv);
  // Qt reads the platform when the application is constructed, so this has to come first.
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  if (qgetenv("QT_QPA_PLATFORM") == "offscreen") QQuickWindow::setGraphicsApi(QSGRendererInterface::Software);
  Window::ChooseBackends();
  QGuiApplication app(argc, argv);
  const QTemporaryDir data;
  Files::SetDataFolder(data.path());
  App::AddFonts();
  Window shown;
  window = &shown;
  shown.Open();
  return RUN_ALL_TESTS();
}
