#include <QProcess>
#include "engine/Content.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/FilmDecoder.h"
#include "engine/media/Mixer.h"
#include "engine/media/Pictures.h"
#include "engine/media/SoundTrack.h"
#include "engine/media/VideoPlayer.h"
#include "engine/media/WebCameraProvider.h"
#include "support/AppTest.h"

namespace {

class Media : public AppTest {
protected:
  Media() {
    track.SetClip("Ton80");
    QObject::connect(&track, &SoundTrack::Ended, [this] { events << "sound ended"; });
    QObject::connect(&film, &VideoPlayer::Prepared, [this] { events << "prepared"; });
    QObject::connect(&film, &VideoPlayer::Failed, [this] { events << "failed"; });
    QObject::connect(&film, &VideoPlayer::Ended, [this] { events << "ended"; });
  }
  static QImage Filled(QSize size, QColor color) {
    QImage image(size, QImage::Format_RGB32);
    image.fill(color);
    return image;
  }
  QStringList events;
  SoundTrack track;
  VideoPlayer film;
};

TEST(Cameras, TheOneOnTheWantedSideIsOpenedAndTheSwitchAlwaysGoesToAnother) {
  using enum WebCameraProvider::Side;
  struct Phone {
    QList<WebCameraProvider::Side> sides;
    int front, back;
  };
  const Phone phones[] = {{{Back, Front}, 1, 0},      {{Front, Back}, 0, 1},   {{Back, Back, Front}, 2, 0},
                          {{Unknown, Unknown}, 1, 0}, {{Unknown, Back}, 0, 1}, {{Back, Unknown}, 1, 0},
                          {{Front, Unknown}, 0, 1},   {{Unknown, Front}, 1, 0}, {{Unknown}, 0, 0},
                          {{Back}, 0, 0},             {{Front}, 0, 0}};
  for (const Phone& phone : phones) {
    SCOPED_TRACE(&phone - phones);
    EXPECT_EQ(WebCameraProvider::Choose(phone.sides, 0, {.FrontFacing = true, .takesSecond = true}), phone.front);
    EXPECT_EQ(WebCameraProvider::Choose(phone.sides, 0, {.takesSecond = true}), phone.back);
  }
  EXPECT_EQ(WebCameraProvider::Choose({Back, Unknown, Unknown}, 2, {.FrontFacing = true}), 2);
  EXPECT_EQ(WebCameraProvider::Choose({Back, Front}, 0, {.FrontFacing = true, .device = 0}), 0);
}

TEST_F(Media, AMutedSoundRunsOnAndEndsOnTime) {
  track.Play();
  track.SetMuted(true);
  pilot.Wait(track.Length() - 0.1);
  EXPECT_TRUE(track.IsPlaying());
  EXPECT_NEAR(track.Position(), track.Length() - 0.1, 0.02);
  pilot.Wait(0.15);
  EXPECT_FALSE(track.IsPlaying());
  EXPECT_EQ(events, QStringList("sound ended"));
}

TEST_F(Media, ALoopEndsOnlyOnceItIsNone) {
  track.SetLoops(true);
  track.Play();
  pilot.Wait(3 * track.Length() + 1);
  track.SetLoops(false);
  EXPECT_NEAR(track.Position(), 1, 0.02);
  EXPECT_EQ(events, QStringList());
  pilot.Wait(track.Length());
  EXPECT_FALSE(track.IsPlaying());
}

TEST_F(Media, AOneShotCutsNothingOffAndPlayStartsAnew) {
  track.Play();
  pilot.Wait(1);
  track.Play();
  pilot.Wait(0.5);
  track.PlayOneShot("FenwickVoice/score_180");
  EXPECT_EQ(TakeSounds(), QStringList({"Ton80", "Ton80", "FenwickVoice/score_180"}));
  EXPECT_NEAR(track.Position(), 0.5, 0.04);
}

TEST_F(Media, AMissingSoundIsNamedOnce) {
  track.SetClip("NoSuchClip");
  track.Play();
  track.Play();
  EXPECT_FALSE(track.IsPlaying());
  EXPECT_EQ(TimesLogged("NoSuchClip"), 1);
}

TEST_F(Media, TheMixerAddsClipsAndLoops) {
  const qint16 music[] = {100, 200, 300}, shout[] = {32700, -1000};
  const int one = 0, other = 0;
  Mixer mixer;
  mixer.Add({.owner = &one, .samples = music, .position = 1, .loops = true});
  mixer.Add({.owner = &other, .isOneShot = true, .samples = shout});
  std::array<qint16, 4> out;
  mixer.Mix(out);
  EXPECT_EQ(out, (std::array<qint16, 4>{32767, -700, 100, 200}));
  mixer.isHeld = true;
  EXPECT_FALSE(mixer.Mix(out));
  EXPECT_EQ(out, (std::array<qint16, 4>{}));
  mixer.isHeld = false;
  mixer.Adjust(&one, 0.5, false);
  mixer.Mix(out);
  EXPECT_EQ(out, (std::array<qint16, 4>{150, 0, 0, 0}));
  EXPECT_FALSE(mixer.Mix(out));
}

TEST_F(Media, PromptSoundsAreMixedApartFromTheRest) {
  const qint16 music[] = {100, 200}, dart[] = {5, 6};
  Mixer mixer;
  mixer.Add({.owner = this, .samples = music});
  mixer.Add({.owner = this, .samples = dart, .isPrompt = true});
  std::array<qint16, 2> out;
  EXPECT_TRUE(mixer.Mix(out, Mixer::Part::Prompt));
  EXPECT_EQ(out, (std::array<qint16, 2>{5, 6}));
  EXPECT_FALSE(mixer.Mix(out, Mixer::Part::Prompt));
  EXPECT_TRUE(mixer.Mix(out, Mixer::Part::Steady));
  EXPECT_EQ(out, (std::array<qint16, 2>{100, 200}));
}

TEST_F(Media, AStoppedSoundFadesWithoutAClick) {
  const std::vector<qint16> tone(10, 10'000);
  Mixer mixer;
  mixer.Add({.owner = this, .samples = tone, .loops = true});
  mixer.Remove(this, true);
  std::vector<qint16> out(Mixer::rate / 50);
  mixer.Mix(out);
  EXPECT_GT(out.front(), 9'900);
  EXPECT_TRUE(std::ranges::is_sorted(out, std::greater()));
  EXPECT_EQ(out.back(), 0);
  EXPECT_FALSE(mixer.Mix(out));
}

TEST_F(Media, TheMixerTakesEveryClipButNoDamagedOne) {
  int clips = 0;
  for (const QByteArray& line : Files::Read(Content::Path("lengths.csv"))->split('\n')) {
    const QString file = line.split(',')[0];
    if (!file.endsWith(".wav")) continue;
    ++clips;
    EXPECT_NEAR(Mixer::SamplesOf(*Files::Read(Content::Path(file))).size(), *Content::Length(file) * Mixer::rate, 5) << file;
  }
  EXPECT_GT(clips, 200);
  const QByteArray wav = *Files::Read(Content::Path("sounds/HitSingleClip.wav"));
  for (int size : {0, 11, 20, 43, 1000}) EXPECT_TRUE(Mixer::SamplesOf(wav.left(size)).empty()) << size;
  EXPECT_TRUE(Mixer::SamplesOf(QByteArray(wav).replace(22, 1, "\2")).empty()) << "stereo";
}

TEST_F(Media, AFilmPreparesPlaysAndEnds) {
  film.SetSource("LowTon");
  film.Prepare();
  EXPECT_EQ(events, QStringList());
  pilot.Wait(1);
  EXPECT_NEAR(film.Length(), 3, 0.05);
  EXPECT_FALSE(film.IsPlaying());
  film.Play();
  pilot.Wait(2.9);
  EXPECT_TRUE(film.IsPlaying());
  pilot.Wait(0.2);
  EXPECT_FALSE(film.IsPlaying());
  EXPECT_EQ(events, QStringList({"prepared", "ended"}));
}

TEST_F(Media, AStoppedFilmSaysNothingAndAMissingOneFailsOnce) {
  film.SetSource("LowTon");
  film.Play();
  film.Stop();
  pilot.Wait(5);
  film.SetSource("NoSuchFilm");
  film.Prepare();
  film.Play();
  pilot.Wait(20);
  EXPECT_EQ(events, QStringList("failed"));
  EXPECT_EQ(TimesLogged("NoSuchFilm"), 1);
}

TEST_F(Media, AFilmByPathShowsThePictureThatIsDue) {
  Load("Checks/Media");
  Files::Write("own.mp4", *Files::Read(Content::Path("films/LowTon.mp4")));
  auto* shown = Scenes::FindScript<VideoPlayer>();
  const QImage empty = pilot.Shot();
  shown->SetSource(Files::Path("own.mp4"));
  shown->Play();
  pilot.Wait(0.5);
  EXPECT_EQ(shown->Length(), 3);
  const QImage early = pilot.Shot();
  pilot.Wait(1);
  EXPECT_NE(early, empty);
  EXPECT_NE(pilot.Shot(), early);
  shown->Play();
  pilot.Wait(0.5 - 1 / 60.0);
  EXPECT_EQ(pilot.Shot(), early);
  pilot.Wait(3);
  EXPECT_EQ(pilot.Shot(), empty);
}

TEST_F(Media, AFilmThatBreaksOffEndsThere) {
  const QByteArray whole = *Files::Read(Content::Path("films/Ton80.mp4"));
  Files::Write("half.mp4", whole.left(whole.size() / 2));
  film.SetSource(Files::Path("half.mp4"));
  film.Play();
  pilot.Wait(0.5);
  EXPECT_TRUE(film.IsPlaying());
  pilot.Wait(4);
  EXPECT_EQ(events, QStringList({"prepared", "ended"}));
}

TEST_F(Media, OnlyMp4WithH264AndAacOfModestSizeIsRead) {
  const std::pair<const char*, const char*> cases[] = {
      {"-s 64x64 -c:v libx264 -c:a aac -ar 44100 -ac 2 -f mp4", "prepared"},
      {"-s 64x64 -c:v libx264 -an -f mp4", "prepared"},
      {"-s 64x64 -c:v libx264 -c:a aac -f matroska", "failed"},
      {"-s 64x64 -c:v mpeg4 -c:a aac -f mp4", "failed"},
      {"-s 64x64 -c:v libx264 -c:a ac3 -f mp4", "failed"},
      {"-s 4098x16 -c:v libx264 -c:a aac -f mp4", "failed"},
  };
  for (const auto& [options, outcome] : cases) {
    ASSERT_TRUE(Files::Write("made.mp4", {}));
    const QString line = QString("-v error -y -f lavfi -i color -f lavfi -i sine -t 0.2 ") + options;
    ASSERT_EQ(QProcess::execute("ffmpeg", line.split(' ') << Files::Path("made.mp4")), 0);
    film.SetSource(Files::Path("made.mp4"));
    film.Prepare();
    pilot.Wait(0.1);
    EXPECT_EQ(std::exchange(events, {}), QStringList(outcome)) << options;
  }
}

TEST_F(Media, AFilmFillsTheScreenButItsMiddleSquareStaysInSight) {
  EXPECT_EQ(FilmDecoder::PlaceOf({160, 90}, {120, 90}), QRectF(-20, 0, 160, 90));
  EXPECT_EQ(FilmDecoder::PlaceOf({160, 90}, {320, 140}), QRectF(0, -20, 320, 180));
  EXPECT_EQ(FilmDecoder::PlaceOf({160, 90}, {90, 160}), QRectF(-35, 35, 160, 90));
}

TEST_F(Media, PicturesBeyondALimitOrDamagedAreRefused) {
  const QImage red = Filled({40, 30}, Qt::red);
  for (const QByteArray& bytes : {Pictures::EncodePng(red), Pictures::EncodeJpeg(red)}) {
    EXPECT_EQ(Pictures::Decode(bytes, {.bytes = bytes.size(), .pixels = 1200}).size(), red.size());
    EXPECT_TRUE(Pictures::Decode(bytes, {.pixels = 1199}).isNull());
    EXPECT_TRUE(Pictures::Decode(bytes, {.bytes = bytes.size() - 1}).isNull());
    EXPECT_TRUE(Pictures::Decode(bytes.left(20)).isNull());
  }
  EXPECT_TRUE(Pictures::Decode("<svg xmlns='http://www.w3.org/2000/svg' width='1' height='1'/>").isNull());
}

TEST_F(Media, QmlShowsAHeldPicture) {
  Load("Checks/Media");
  const HeldPicture held(Filled({40, 30}, Qt::green));
  Scenes::FindItem("photo")->setProperty("source", held.Url());
  EXPECT_EQ(pilot.Shot().pixelColor(39, 29), QColor(Qt::green));
}

}  // namespace
