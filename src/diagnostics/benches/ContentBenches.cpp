/*
 * Test benches for content, files, effects and sound, each with its controls and, where needed,
 * steps that run over several frames. The bundle benches fetch or open a bundle as soon as they
 * start, while the others mostly wait for a button. The effects bench runs its timed shows under
 * one name, so that a new show can end the one before. The sound bench does likewise with its
 * delayed clip. Failures end in a warning in the log, and the bench stays usable.
 */
#include "diagnostics/benches/ContentBenches.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/Deployment.h"
#include "shell/JsonController.h"
#include "shell/SceneChanger.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/content/ContentRequest.h"

// ---- Bundles.

namespace {
constexpr auto testBundle = "apk/TestBundle/Default.assetbundle";

QString SceneBundle() { return Deployment::Text("testSceneBundle", "TestScene.assetbundle"); }
}  // namespace

void TestAssetBundle::ListControls() {
  Group("", 1);
  ReadOut("path", "On the content server", [] { return testBundle; });
}

void TestAssetBundle::Start() { StartSteps("LoadAssets", LoadAssets()); }

Steps TestAssetBundle::LoadAssets() {
  const QString file = "TestBundle.assetbundle";
  // Asked for the server's sake: the path is replaced below by that of the test bundle.
  QUrl address = AssetBundleMGR::Inst()->AddressOf("Default.assetbundle");
  if (address.host().isEmpty()) co_return qWarning("There is no content server");
  address.setPath(QString("/") + testBundle);
  ContentRequest request(address, {.path = Files::Path(file), .isBundle = true});
  co_await request.Done();
  if (!request.Error().isEmpty()) co_return void(qWarning().noquote() << request.Error());
  qInfo(AssetBundle::Open(Files::Path(file)) ? "The bundle was fetched and opened" : "The bundle can't be opened");
  // Removed whether or not it opened, so that the next start fetches it afresh.
  Files::Remove(file);
}

void TestSceneLoader::ListControls() {
  Group("", 1);
  ReadOut("path", "Bundle file", SceneBundle);
}

void TestSceneLoader::Start() {
  // Anchored, so the whole name must be two words with one slash: "Game/Online" passes, "Game" and
  // "../Game/Online" don't.
  static const QRegularExpression sceneName(QRegularExpression::anchoredPattern(R"(\w+/\w+)"));
  const BundlePtr bundle = AssetBundle::Open(Files::Path(SceneBundle()));
  if (!bundle) return qWarning("The bundle can't be opened");
  const QString scene = bundle->Value("scenes")[0].toString();
  if (!scene.contains(sceneName) || !Scenes::Exists(scene)) return qWarning("The bundle names no scene of this app");
  SceneChanger::ToScene(scene);
}

// ---- Files.

void TestJsonPath::ListControls() {
  // Comes first so that the field below has a file to show.
  JsonController::CreateIfMissing();
  Group("", 1);
  ReadOut("obj", JsonController::fileName, [] { return QString::fromUtf8(Files::Read(JsonController::fileName).value_or("")); });
}

void MoveImage::ListControls() {
  Group("", 1);
  Field("path", "Picture file", Deployment::Text("testImagePath", "image1.jpg"));
  Button("ChangeTexture", "Load", [this] { ChangeTexture(); });
}

void MoveImage::Start() {
  constexpr int step = 2, farthest = 2000;
  // Steps by 2 up to 2000 and then begins again: 1998, 2000, 0.
  EveryFrame([this] { x = x + step > farthest ? 0 : x + step; });
}

void MoveImage::ChangeTexture() {
  const auto bytes = Files::Read(Text("path"));
  const QImage image = bytes ? Pictures::Decode(*bytes) : QImage();
  if (image.isNull()) return qWarning("There is no such picture");
  // Holds the former picture until the end of the method, so that its address stays valid until
  // img has the new one.
  const HeldPicture shown = std::exchange(picture, HeldPicture(image));
  img = picture.Url();
}

// ---- Shows.

Example::~Example() { ShowTipsHandler::EndEffect(); }

void Example::ListControls() {
  Group("Hit effects", 3);
  const QStringList rings = {"T", "D", "N"};
  for (const QString& ring : rings) Field(ring + "_series", ring, "20");
  // Counts down along the list, so the order of the rings matters: T gets 3, D 2 and N 1.
  for (int times = 3; const QString& ring : rings)
    Button("Set" + ring + "SeriesAnimation", "Show", [this, ring, multiplier = times--] {
      EndShows();
      const KeyMap* dart = KeyMapMGR::FindMultiple(Text(ring + "_series").toInt(), multiplier);
      if (dart) ShowTipsHandler::TestHitEffects(*dart);
    });

  Group("Big marks, 0 to 3", 4);
  const QStringList marks = {"Mark0", "Mark1", "Mark2"};
  for (const QString& mark : marks) Field(mark, mark, "3");
  Button("SetMarkAnimation", "Show", [this, marks] {
    QList<int> hits;
    // Text that is no number counts as 0, and 7 becomes 3.
    for (const QString& mark : marks) hits << std::clamp(Text(mark).toInt(), 0, 3);
    Play(ShowMarks(hits));
  });

  for (const bool hasFilm : {true, false}) {
    Group(hasFilm ? "Awards, with their films" : "Awards, in words alone", 3);
    for (const QString name : {"LowTon", "HighTon", "Ton80", "HatTrick", "ThreeInABed", "ThreeInTheBlack", "WhiteHorse"})
      Button((hasFilm ? "SetRewardAnimation_" : "SetArtRewardAnimation_") + name, name,
             [=, this] { Play(ShowAward(name, hasFilm)); });
  }
}

void Example::Play(Steps show) {
  // Clears what the earlier show left on the screen before the new one draws.
  EndShows();
  StartSteps("Show", show);
}

// Stops the running show and resets what it may have set. Shows call it as their last statement;
// nothing may follow it there, since it also stops the steps that call it.
void Example::EndShows() {
  StopSteps("Show");
  ShowTipsHandler::EndEffect();
  screen.bigMarks = QList<int>();
  screen.isAwardShown = screen.isAwardFilmShown = false;
  screen.awardFilm->Stop();
}

// Shows the award in words, then its film if wanted. The name is taken by value because the steps
// outlive the call, and a reference could dangle while they wait.
Steps Example::ShowAward(QString name, bool hasFilm) {
  constexpr double longestFilmPreparation = 3;
  screen.award = name;
  screen.isAwardShown = true;
  screen.awardFilm->SetSource(name);
  if (hasFilm) screen.awardFilm->Prepare();
  co_await Seconds{hasFilm ? 1.0 : 2.0};
  const double latest = Clock::Now() + longestFilmPreparation;
  // The film has been preparing during the first second and gets up to three more. One ready after
  // 2.5 seconds starts then; one that needs 5 is given up at 4, and the show ends with the words.
  // Without a film the condition holds at once.
  co_await Until([=, this] { return !hasFilm || screen.awardFilm->IsPrepared() || Clock::Now() >= latest; });
  if (hasFilm && screen.awardFilm->IsPrepared()) {
    screen.isAwardFilmShown = true;
    screen.awardFilm->SetVolume(GlobalPlaySoundsSystem::EffectVolume());
    screen.awardFilm->Play();
    co_await Seconds{screen.awardFilm->Length()};
  }
  EndShows();
}

// Reveals the marks one by one: 3, 0, 2 appears as [3], [3, 0] and [3, 0, 2] at half-second steps.
// The full row stays for 1.5 seconds, so the show takes 2.5.
Steps Example::ShowMarks(QList<int> marks) {
  constexpr double secondsEach = 0.5;
  for (int count = 1; count <= marks.size(); ++count) {
    screen.bigMarks = marks.first(count);
    co_await Seconds{secondsEach};
  }
  co_await Seconds{1};
  EndShows();
}

// ---- Sound.

void sTest::ListControls() {
  Group("", 2);
  Field("clip", "Clip", "WinnerTrackPlayer");
  Field("seconds", "Seconds", "1");
  Group("", 3);
  Button("_TestPlaySounds", "Warn", [] { qWarning("im from another class..."); });
  Button("_TestPlaySoundsBySeconds", "Play", [this] {
    if (!SoundTrack::Exists(Text("clip"))) return qWarning("There is no such clip");
    // Whole seconds from 0 to 65535; other text, such as "1.5" or "-1", gives 0 and the clip plays
    // without delay.
    StartSteps("Play", _TestPlaySoundsBySeconds(Text("clip"), Text("seconds").toUShort()));
  });
  Button("_TestStopSounds", "Stop", [this] {
    // Must stop the steps too, or a clip still waiting for its time would start after the button
    // was pressed.
    StopSteps("Play");
    source.Stop();
    source.SetClip({});
  });
}

// The seconds are the delay before the clip starts, not how long it plays. Clip and volume are set
// before the wait, so a volume changed meanwhile isn't picked up here.
Steps sTest::_TestPlaySoundsBySeconds(QString clip, double seconds) {
  source.SetClip(clip);
  source.SetVolume(GlobalPlaySoundsSystem::MainVolume());
  co_await Seconds{seconds};
  source.Play();
}
