/*
 * Runs content updates against a test server: a test offers files with version numbers, lets a
 * check run, then looks at the requests, the files on disk and the bundle that a look-up gives.
 * The residents have to be started first, since the manager is used from then on. Finished
 * downloads are noted in the local list, so a restart and a second check show what would be
 * fetched again. Faults are set for single files before the check, and must spare the old file and
 * the downloads that follow.
 */
#include <sys/resource.h>
#include <csignal>
#include "content/ContentTest.h"
#include "engine/Content.h"
#include "players/UserInfo.h"

namespace {

using enum AssetContentType;

const QString style = "effect/effect_snow.assetbundle";
const QString defaultEffect = "Effect/Effect_Default.assetbundle";

// The mark stands in the entry that MarkOf reads and in the text of a hit, so both ways show which
// bundle is in use. The size pads the file, to give a fault room to strike in the middle.
QByteArray Effect(const QByteArray& mark, qsizetype size = 1000) {
  return Bundles::Pack(R"({"mark": ")" + mark + R"(", "segment": [{"text": ")" + mark + R"({hit}"}]})",
                       {{"a", QByteArray(size, 'x')}});
}

// A bundle without a mark counts as the packaged one.
QString MarkOf(const QString& effect) { return AssetBundleMGR::EffectOf(effect)->Value("mark").toString("packaged"); }

class ContentUpdate : public ContentTest {
protected:
  ContentUpdate() { StartResidents(); }

  // Comes back while the file is half on its way, with some bytes received, so the next steps meet
  // a running transfer.
  void StallAt(const QString& fileName) {
    Play("content answer " + fileName + " stall");
    Serve();
    ASSERT_TRUE(pilot.WaitFor([&] { return pilot.Text("UpdateFileName") == fileName && Manager().Traffic().received > 0; }));
  }
};

// The parameter names the fault. Four of them are answers of the server, while damaged spoils the
// offered bytes and full limits the size of files on this side.
class BadAnswer : public ContentUpdate, public testing::WithParamInterface<const char*> {};

}  // namespace

TEST_F(ContentUpdate, DefaultFilesAreCopiedOnceAndAgainWhenTheyAreBroken) {
  const QString film = "Animation/Default/Ton80.mp4", own = "Cover/ninja.jpg";
  EXPECT_EQ(MarkOf("Default"), "packaged") << "before any is copied";
  pilot.Wait(1);
  const QByteArray effect = Files::Read(defaultEffect).value();
  EXPECT_EQ(Files::List("Animation/Default").size(), 7);
  EXPECT_EQ(Files::List("Background").size(), 2);

  // Version 2 is noted in the local list. When the film is then emptied, the start puts the
  // packaged one back, and the next check must fetch version 2 again despite the note.
  Offer(film, 2, "newer");
  Check();
  Files::Write(film, "");
  Files::Write(own, "kept");
  Files::Write(defaultEffect, effect.chopped(1));
  Restart();
  pilot.Wait(1);
  EXPECT_TRUE(Files::Read(film) == Files::Read(Content::Path("films/Ton80.mp4")));
  EXPECT_TRUE(Files::Read(defaultEffect) == effect);
  EXPECT_EQ(Files::Read(own), "kept");
  EXPECT_EQ(Check(), QStringList{film}) << "the newer one was lost";
}

TEST_F(ContentUpdate, WithoutAnAddressItEndsAtOnceAndALaterOneStartsIt) {
  EXPECT_FALSE(Manager().isUpdateFinished);
  Manager().Init();
  EXPECT_TRUE(Manager().isUpdateFinished);
  Offer("a.txt", 1, "a");
  Serve();
  EXPECT_FALSE(Manager().isUpdateFinished);
  Manager().Init();
  Play("content done");
  Manager().Init();
  EXPECT_TRUE(Manager().isUpdateFinished);
  // The two lists and a.txt make three: the repeated calls of Init started no second round.
  EXPECT_EQ(Play("content got").split('\n').size(), 3);
}

TEST_F(ContentUpdate, FetchesWhatIsMissingOrHasAnotherVersion) {
  // The percent sign, the hash and the question mark have a meaning in an address and must be
  // escaped to reach the server as part of the name.
  const QString odd = "Cover/50% #1?.png";
  Offer(style, 5, Effect("A"));
  Offer("a.txt", 1, "a");
  Offer(odd, 1, Bundles::Png(Qt::red), Player_Picture);
  EXPECT_EQ(Check(), QStringList({"Android/" + style, "a.txt", odd}));
  // Look-ups ignore case, both by file name and by the item's name, which Offer sets to Name.
  EXPECT_EQ(Manager().GetTexture2D(odd.toUpper()).pixelColor(0, 0), Qt::red);
  EXPECT_FALSE(Manager().GetTexture2D("NAME", Player_Picture).isNull());
  EXPECT_EQ(AssetBundleMGR::GetText("a.txt"), "a");

  Restart();
  EXPECT_EQ(MarkOf("SNOW"), "A") << "without any server";
  bool hasStarted = false;
  QObject::connect(&Manager(), &AssetBundleMGR::OnUpdateFileStart, [&] { hasStarted = true; });
  EXPECT_EQ(Check(), QStringList());
  EXPECT_FALSE(hasStarted);

  // A lower number counts as another version too, so a server can go back from 5 to 4.
  Offer(style, 4, Effect("B"));
  Files::Remove("a.txt");
  EXPECT_EQ(Check(), QStringList({"Android/" + style, "a.txt"}));
  EXPECT_EQ(MarkOf("Snow"), "B");
  EXPECT_TRUE(Files::Read(style + ".bak") == Effect("A"));
}

TEST_F(ContentUpdate, ANewBundleLeavesTheOthersAndReInitReadsAllAnew) {
  Offer(style, 1, Effect("A"));
  Check();
  Offer("effect/effect_default.assetbundle", 1, Effect("D"));
  Check();
  UserInfo user;
  user.SetInGameEffect("Snow");
  EXPECT_EQ(MarkOf(user.InGameEffect()), "A");
  EXPECT_EQ(MarkOf("Unknown"), "D");

  // Written behind the manager's back: it goes on with A until ReInit reads the file.
  Files::Write(style, Effect("C"));
  Offer("a.txt", 1, "a");
  Serve();
  Manager().ReInit();
  EXPECT_EQ(MarkOf("Snow"), "A") << "it waits for the check that is under way";
  EXPECT_EQ(Play("content done ; content got").count("a.txt"), 1);
  EXPECT_EQ(MarkOf("Snow"), "C");
}

TEST_F(ContentUpdate, AnUnreadableBundleGivesItsBackupAndThenTheDefault) {
  Files::Write(style + ".bak", Effect("A"));
  Bundles::Install(style, "damaged", Player_Effect);
  EXPECT_EQ(Manager().getAssetBundle(style)->Value("mark"), "A");
  Files::Write(style + ".bak", "damaged");
  Manager().ReInit();
  EXPECT_EQ(Manager().getAssetBundle(style), AssetBundleMGR::EffectOf("Default"));
}

TEST_F(ContentUpdate, LookUpsFallBackByTheirNameAndStayAmongTheContent) {
  EXPECT_EQ(Manager().getAssetBundle("x/EFFECT_none.assetbundle"), AssetBundleMGR::EffectOf("Default"));
  EXPECT_TRUE(Manager().getAssetBundle("BACKGROUND_none.assetbundle")->Value("background").isArray());
  // The fallback goes by a name that begins with effect_ or background_ in either case. These
  // begin with neither, so they give nothing.
  for (const char* name : {"AdsPanel.assetbundle", "Localization.csv"}) EXPECT_FALSE(Manager().getAssetBundle(name)) << name;
  for (const char* name : {"AdsPanel.assetbundle", "servers.info"}) Files::Write(name, Effect("A"));
  EXPECT_TRUE(Manager().getAssetBundle("AdsPanel.assetbundle"));
  // The file that was just found by its name is refused by its full path, and servers.info gives
  // no text although it exists.
  EXPECT_FALSE(Manager().getAssetBundle(Files::Path("AdsPanel.assetbundle")));
  EXPECT_EQ(AssetBundleMGR::GetText("servers.info"), "");
}

TEST_F(ContentUpdate, TheAppsOwnFilesAndTooLargeOnesAreLeftOut) {
  // The limit of 1 MB is 1,048,576 bytes: a file of just that size is kept, one byte more is too
  // much.
  Files::Write("deployment.json", R"({"contentFileMegabytes": 1})");
  Offer("servers.info", 1, "elsewhere");
  Offer("large.mp4", 1, QByteArray((1 << 20) + 1, 'x'));
  Offer("fits.mp4", 1, QByteArray(1 << 20, 'x'));
  // The large one is asked for but not kept; servers.info is not even asked for.
  EXPECT_EQ(Check(), QStringList({"large.mp4", "fits.mp4"}));
  EXPECT_EQ(Files::List(".").filter(".mp4"), QStringList{"fits.mp4"});
}

// Without a length a line that breaks looks like the end.
TEST_F(ContentUpdate, HalfAPictureReplacesNone) {
  const QByteArray png = Bundles::Png(Qt::red, {300, 300}), jpeg = Pictures::EncodeJpeg(Pictures::Decode(png));
  // Rises with each offer, since a version that is already noted would not be fetched again.
  int version = 0;
  for (const auto& [name, whole] : {std::pair{"Cover/a.png", png}, {"Cover/b.JPG", jpeg}}) {
    Files::Write(name, "old");
    // Even the first 30 bytes look like the start of a real picture, so a good beginning must not
    // be enough to replace the old file.
    for (const qsizetype size : {whole.size() * 9 / 10, whole.size() / 2, qsizetype(30)}) {
      Offer(name, ++version, whole.left(size));
      Play(QString("content answer %1 unannounced").arg(name));
      Check();
      EXPECT_EQ(Files::Read(name), "old") << name << ' ' << size;
    }
    Offer(name, ++version, whole);
    Play(QString("content answer %1 unannounced").arg(name));
    Check();
    EXPECT_TRUE(Files::Read(name) == whole) << name;
  }
}

TEST_F(ContentUpdate, ABodyWithoutALengthArrivesButNotBeyondTheLimit) {
  Files::Write("deployment.json", R"({"contentFileMegabytes": 1})");
  Offer(style, 1, Effect("A", 300'000));
  // Without a length the size shows only while the body arrives, so the limit must also be watched
  // during the transfer.
  Offer("large.txt", 1, QByteArray(2 << 20, 'x'));
  Play("content answer " + style + " unannounced ; content answer large.txt unannounced");
  Check();
  EXPECT_EQ(MarkOf("Snow"), "A");
  EXPECT_FALSE(Files::Exists("large.txt"));
}

TEST_F(ContentUpdate, AClosedAppGoesOnWithTheNextFile) {
  for (const char* name : {"a.mp4", "b.mp4", "c.mp4"}) Offer(name, 1, QByteArray(9000, 'x'));
  StallAt("b.mp4");
  EXPECT_TRUE(Files::Read(UpdateList::localName)->contains("a.mp4")) << "noted already, in case that the app is killed";
  EXPECT_FALSE(Files::Exists("b.mp4"));
  // Empties the record of requests, so that the check after the restart shows just its own.
  Play("content got");
  Restart();
  EXPECT_EQ(Check(), QStringList({"b.mp4", "c.mp4"}));
}

TEST_F(ContentUpdate, TheStripShowsProgressExceptDuringAGame) {
  for (const char* name : {"a.mp4", "b.mp4", "c.mp4"}) Offer(name, 1, QByteArray(2 << 20, 'x'));
  EXPECT_FALSE(pilot.IsShown("panel_update_files"));
  StallAt("b.mp4");
  // One of three files is done, which gives 33 %. The second stalls after half of its 2 MB.
  EXPECT_EQ(pilot.Text("text_update_file_value"), "33 %");
  EXPECT_TRUE(pilot.WaitFor([&] { return pilot.Text("UpdateFileSize") == "1.0 / 2.0 MB"; }, 10));
  EXPECT_TRUE(pilot.WaitFor([&] { return pilot.Text("UpdateFileSpeed").endsWith("B/s"); }, 10));
  Play("fits all");
  EXPECT_EQ(Play("shown panel_update_files ; game ZEROONE_501 ; wait 0.3 ; shown panel_update_files"), "yes\nno");
  Play("content off ; content done");
  EXPECT_TRUE(Manager().isUpdateFinished);
}

TEST_F(ContentUpdate, NewTextsAreOnTheLabelsWhenTheDownloadEnds) {
  Load("Lobby/Home");
  // The page is already loaded, so its label has to change in place when the new table arrives.
  Offer("Localization.csv", 1, Files::ReadPackaged("texts/Localization.csv")->replace(",Settings,", ",Knobs,"));
  Check();
  EXPECT_EQ(Play("shown \"Knobs\" ; shown panel_update_files"), "yes\nno");
}

TEST_F(ContentUpdate, AStyleThatArrivesDuringAGamePlaysFromItsOwnersNextTurn) {
  Offer(style, 1, Effect("A"));
  EXPECT_EQ(Play("board Tern ; game ZEROONE_501 effect=Snow,Default ; dart S1 ; text hitText"), "1");
  Check();
  // S2 belongs to the second player, who has Default and sees a plain 2. S3 opens the first
  // player's next turn, and Snow, which came meanwhile, gives A3.
  EXPECT_EQ(Play("dart OK OK ; wait 5 ; dart S2 ; text hitText ; dart OK OK ; wait 5 ; dart S3 ; text hitText"), "2\nA3");
  Offer(style, 2, Effect("B"));
  Check();
  // B is here, but the turn that began with S3 is still running and keeps A.
  EXPECT_EQ(Play("dart S4 ; text hitText"), "A4");
}

TEST_F(ContentUpdate, AMovingBackgroundComesToRest) {
  // The turning would go on until 600, far beyond the end of this test, so two equal shots mean
  // that it was brought to rest.
  const QByteArray json = R"({"background": [{"picture": "a.png", "turn": [[0, 0], [600, 9000]], "size": 0.9}]})";
  Bundles::Install("Background/background_mill.assetbundle", Bundles::Pack(json, {{"a.png", Bundles::Png(Qt::white)}}));
  Play("game ZEROONE_501 background=Mill ; wait 8");
  const QImage moving = pilot.Shot();
  pilot.Wait(2.1);
  const QImage resting = pilot.Shot();
  pilot.Wait(1.3);
  EXPECT_TRUE(moving != resting);
  EXPECT_TRUE(pilot.Shot() == resting);
}

TEST_P(BadAnswer, LeavesWhatWasThereAndTheNextFileArrives) {
  const QString fault = GetParam(), film = "Animation/Own/Ton80.mp4";
  Offer(style, 1, Effect("A"));
  Offer(film, 1, "old");
  Check();
  const QByteArray sound = Effect("B", 300'000);
  // The damaged bundle is offered one byte short, so its transfer succeeds and the fault shows
  // only when it is read.
  Offer(style, 2, fault == "damaged" ? sound.chopped(1) : sound);
  const bool hitsFilm = fault != "damaged" && fault != "stall";  // one silence takes long enough
  if (hitsFilm) Offer(film, 2, QByteArray(300'000, 'x'));
  Offer("next.txt", 1, "next");

  rlimit disk;
  getrlimit(RLIMIT_FSIZE, &disk);
  // Acts like a full disk: no file may grow beyond 200,000 bytes, so the two downloads of 300,000
  // fail and next.txt fits. Unless the signal is ignored, it ends the process before the write can
  // report its failure.
  if (fault == "full") {
    std::signal(SIGXFSZ, SIG_IGN);
    const rlimit small{200'000, disk.rlim_max};
    setrlimit(RLIMIT_FSIZE, &small);
  } else if (fault != "damaged") {
    Play("content answer Android/" + style + ' ' + fault);
    if (hitsFilm) Play("content answer " + film + ' ' + fault);
  }
  Check();
  // The hard limit was left alone, so the soft one may be raised again. Otherwise later writes
  // would fail as well.
  setrlimit(RLIMIT_FSIZE, &disk);
  EXPECT_EQ(MarkOf("Snow"), "A");
  EXPECT_TRUE(Files::Read(film) == "old");
  EXPECT_EQ(Files::Read("next.txt"), "next");
  EXPECT_EQ(Files::List("effect").size(), 1) << "no half file is left";

  // The same version again, now sound. Had the failed try been noted as done, B would never be
  // fetched.
  Offer(style, 2, sound);
  Restart();
  EXPECT_EQ(MarkOf("Snow"), "A");
  Check();
  EXPECT_EQ(MarkOf("Snow"), "B");
}

// A web page may come without its type, and a line may break within the first bytes: both are tried again.
TEST_F(ContentUpdate, ABundleForAnotherEngineIsAskedForOnceInEachVersion) {
  // The 9 MB behind the foreign header make it visible whether the transfer is broken off early:
  // the traffic must stay below the size of this one file.
  const QByteArray foreign = QByteArray("OtherFS\0\0\0\0\1", 12) + QByteArray(9 << 20, 'x');
  const QString asked = "Android/" + style, page = "effect/effect_page.assetbundle", cut = "effect/effect_cut.assetbundle";
  for (const char* mark : {"A", "B"}) {
    // The letter's code serves as the version, 65 for A and 66 for B, so 100 and 101 are both new.
    // The second round also leaves A as the backup.
    Offer(style, *mark, Effect(mark));
    Check();
  }
  const auto held = [] {
    return std::tuple(Files::Read(style), Files::Read(style + ".bak"), Files::Read(UpdateList::localName));
  };
  const auto before = held();

  Offer(style, 100, foreign);
  Offer(page, 1, "<!DOCTYPE html><html><body>Please sign in to use this network.</body></html>");
  Offer(cut, 1, foreign.left(7));
  const QStringList others{"Android/" + page, "Android/" + cut};
  EXPECT_EQ(Check(), QStringList(asked) + others);
  EXPECT_LT(Manager().Traffic().total, foreign.size());
  EXPECT_TRUE(held() == before);
  Restart();
  // The local list did not change, yet version 100 is not asked for after the restart, so the
  // refusal must be kept elsewhere. The page and the cut file are tried again.
  EXPECT_EQ(Check(), others);
  EXPECT_EQ(MarkOf("Snow"), "B");

  Offer(style, 101, Effect("C"));
  EXPECT_EQ(Check(), QStringList(asked) + others);
  EXPECT_EQ(MarkOf("Snow"), "C");
}

INSTANTIATE_TEST_SUITE_P(Content, BadAnswer, testing::Values("404", "html", "cut", "stall", "damaged", "full"),
                         [](const auto& fault) { return fault.param; });
