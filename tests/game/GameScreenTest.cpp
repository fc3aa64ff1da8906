/*
 * Checks what a player sees and can tap from the first dart to the ranking: score, backgrounds,
 * award films, prompts, menu, rounds, winner panel and ranking. Most tests start a game with fixed
 * settings, throw a line of darts in which numbers are waits in seconds, and compare shown texts
 * or pixels of the pilot's picture. Order matters, since films, calls and prompts follow one
 * another and a tap has its effect just while its item is there. Tables of cases state settings,
 * darts and the expected words side by side.
 */
#include <gmock/gmock.h>
#include <QFont>
#include <QQuickItem>
#include <set>
#include "board/input/KeyMapMGR.h"
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/Pictures.h"
#include "engine/media/SoundTrack.h"
#include "game/presentation/menu/GameData.h"
#include "players/UserFile.h"
#include "shell/dialogs/MessageBox.h"
#include "support/Bundles.h"
#include "support/GameTest.h"

namespace {

class GameScreenTest : public GameTest {
protected:
  // The settings are appended to the fixed ones, so callers pass words separated by blanks,
  // without a game name.
  void Start501(const QString& settings = {}) { StartGame("ZEROONE_501 names=Alex,Emma " + settings); }
  // Gives the names of the open box's entries in order, or an empty string when no box is open.
  QString Menu() const { return MessageBox::OnScreen() ? MessageBox::OnScreen()->Names().join(' ') : QString(); }

  // The rows of the picture, within the item, that hold ink.
  int InkHeight(const QString& name) {
    const QQuickItem* item = pilot.Find(name);
    // The item's rectangle is mapped to the scene and cut out of the picture, which works because
    // both use the same coordinates. A row counts when one pixel in it is nearly black, with a
    // grey below 30, so gaps between rows of ink are not counted.
    const QImage part = pilot.Shot().copy(item->mapRectToScene(item->boundingRect()).toRect());
    auto hasInk = [&](int y) {
      return std::ranges::any_of(std::views::iota(0, part.width()), [&](int x) { return qGray(part.pixel(x, y)) < 30; });
    };
    return int(std::ranges::count_if(std::views::iota(0, part.height()), hasInk));
  }
};

TEST_F(GameScreenTest, RunningScoreIsReadFromTheLine) {
  for (const char* game : {"ZEROONE_501 players=1", "ZEROONE_501 players=2", "ZEROONE_501 players=4"}) {
    StartGame(game);
    for (const QSize size : {QSize(960, 540), QSize(540, 960), QSize(640, 480), QSize(480, 640), QSize(1260, 540)}) {
      pilot.Resize(size);
      // The digits must fill a quarter of the shorter side: at 960x540 at least 135 rows with ink.
      pilot.Wait(1);
      EXPECT_GE(InkHeight("score"), std::min(size.width(), size.height()) / 4)
          << game << " at " << size.width() << "x" << size.height();
    }
  }
}

TEST_F(GameScreenTest, ScoreIsThereWithTheNextFrameAndThenNothingMoves) {
  Start501();
  pilot.Wait(1);
  Manager().DoHit(KeyMapMGR::KeyCodeOfName("T20"));
  // One frame must be enough for 501 - 60 = 441. After 4 seconds the hit's effects are over, and
  // two pictures 0.3 seconds apart must match pixel for pixel, so an animation still running would
  // fail.
  pilot.Frame();
  EXPECT_EQ(pilot.Text("score"), "441");
  EXPECT_EQ(pilot.Text("dart0"), "T20");
  EXPECT_TRUE(pilot.IsShown("\"TRIPLE 20\""));
  pilot.Wait(4);
  const QImage still = pilot.Shot();
  pilot.Wait(0.3);
  EXPECT_TRUE(pilot.Shot() == still);
}

TEST_F(GameScreenTest, TheThrowersBackgroundIsOneOfThoseThereAre) {
  // Two layers with the same picture are used so that the brightness check below can tell whether
  // layers add up.
  const QByteArray lawn =
      Bundles::Pack(R"({"background": [{"picture": "a.png"}, {"picture": "a.png"}]})", {{"a.png", Bundles::Png(Qt::green)}});
  for (const char* name : {"Lawn", "Brantmoor"})
    Bundles::Install(QString("Background/background_%1.assetbundle").arg(name), lawn);
  Files::Write("private.assetbundle", lawn);
  Bundles::Install("Background/background_torn.assetbundle", lawn.chopped(1));
  const auto choose = [](int index, const QString& name) {
    Manager().getOrderPlayer(index)->userInfo->SetInGameBackground(name);
  };
  // The pixel lies near the top right corner, where the background shows. More than 40 means the
  // picture is there and less than 60 that it is dimmed.
  const auto isGreen = [this] { return qGreen(pilot.Shot().pixel(1915, 5)) > 40; };

  Start501();
  // The name is found although its case differs from the installed one. The restart makes the game
  // take up the new choice.
  choose(0, "LAWN");
  Game().RestartGame();
  Throw("4");
  EXPECT_TRUE(isGreen());
  EXPECT_LT(qGreen(pilot.Shot().pixel(1915, 5)), 60) << "two layers are as dim as one";
  // The turn passes to the second player, who has chosen nothing, so the green goes and returns
  // with the first player's next turn.
  Throw("|");
  EXPECT_FALSE(isGreen());
  Throw("|");
  EXPECT_TRUE(isGreen());

  // None of these gives a background: a path out of the folder, an installed one that is still
  // turned down, a wildcard, a bundle one byte short, and no name.
  for (const char* name : {"/../../private", "Brantmoor", "*", "torn", ""}) {
    choose(0, name);
    Game().RestartGame();
    EXPECT_EQ(Screen().background.value().value<EffectAnimation*>(), nullptr) << name;
  }

  for (const char* plain : {"PRACTICE_SHOOTOUT", "ZEROONE_501 entry=hand"}) {
    StartGame(plain);
    choose(0, "Lawn");
    Game().RestartGame();
    EXPECT_EQ(Screen().background.value().value<EffectAnimation*>(), nullptr) << plain;
  }
}

TEST_F(GameScreenTest, ANewScoreMovesIn) {
  Start501();
  Throw("4");
  Manager().DoHit(KeyMapMGR::KeyCodeOfName("T20"));
  pilot.Frame();
  const QQuickItem* score = pilot.Find("zeroOne/score");
  EXPECT_EQ(pilot.Text("zeroOne/score"), "441");
  // The text has its final value at once and just the scale moves, so reading the score doesn't
  // depend on the animation.
  EXPECT_LT(score->scale(), 1);
  pilot.Wait(0.5);
  EXPECT_EQ(score->scale(), 1);
}

TEST_F(GameScreenTest, AnUprightFilmIsTakenOnlyFromTheThrowersOwnStyle) {
  Play("size 1080x1920");
  for (const QString film : {"Default/Ton80-vydx.mp4", "Own/Ton80.mp4"}) Files::Write("Animation/" + film, "film");
  // Each call starts a new game and throws a 180, so the film is chosen again from the files
  // present at that moment. The files hold no real film, since the source path is what is
  // compared.
  const auto filmOf180 = [this] {
    Start501();
    Manager().getOrderPlayer(0)->userInfo->SetInGameAnimation("Own");
    Throw("T20 T20 T20 0.5");
    return Screen().awardFilm->Source();
  };
  // The default style has an upright film, but the thrower's own plain film wins over it. Once his
  // own style has an upright one, that is taken.
  EXPECT_EQ(filmOf180(), Files::Path("Animation/Own/Ton80.mp4"));
  Files::Write("Animation/Own/Ton80-vydx.mp4", "film");
  EXPECT_EQ(filmOf180(), Files::Path("Animation/Own/Ton80-vydx.mp4"));
}

TEST_F(GameScreenTest, PromptCountsItsLastTenSeconds) {
  Start501("prompt=30");
  // Of 30 seconds, 10.2 are left here and no count is shown. At 20.2 the remaining 9.8 are rounded
  // up to "10", at 29.7 the last 0.3 read "1", and at 30.2 the prompt is gone.
  Throw("S1 S1 S2 PROMPT 19.8");
  EXPECT_FALSE(pilot.IsShown("promptCount"));
  Throw("0.4");
  EXPECT_EQ(pilot.Text("promptCount"), "10");
  Throw("9.5");
  EXPECT_EQ(pilot.Text("promptCount"), "1");
  Throw("0.5");
  EXPECT_FALSE(pilot.IsShown("prompt"));

  WaitForThrower();
  Throw("S1 S1 S2 PROMPT 1");
  EXPECT_FALSE(pilot.IsShown("promptCount")) << "each prompt counts anew";
}

TEST_F(GameScreenTest, PromptWithoutATimeWaits) {
  // A time of 0 stands for no limit, not for a prompt that ends at once.
  Start501("prompt=0");
  Throw("S1 S1 S2 PROMPT 100");
  EXPECT_TRUE(pilot.IsShown("prompt"));
  EXPECT_FALSE(pilot.IsShown("promptCount"));
}

TEST_F(GameScreenTest, HitCallAndFilmFollowEachOther) {
  // The calls follow the sum of the turn: 180, then 60 + 57 + 20 = 137, then 60 + 60 + 57 = 177.
  for (const auto& [darts, last, call] :
       {std::tuple{"T20 T20", "T20", "score_180"}, {"T20 T19", "S20", "score_137"}, {"T20 T20", "T19", "score_177"}}) {
    Start501();
    Throw(QString("4 %1 2").arg(darts));
    // Drops the sounds of the start and the first two darts, so that the next call returns just
    // those of the third.
    TakeSounds();
    const double thrown = Clock::Now();
    Manager().DoHit(KeyMapMGR::KeyCodeOfName(last));
    const QString clip = QString("FenwickVoice/") + call;
    const QStringList atOnce = TakeSounds();
    EXPECT_EQ(atOnce.size(), 2) << "the hit, and the call, whose clip begins with silence";
    EXPECT_TRUE(atOnce.contains(clip));

    ASSERT_TRUE(pilot.WaitFor([] { return Screen().isAwardFilmShown.value(); }));
    // The film may start no earlier than the call's clip could end, counted from the dart.
    EXPECT_GE(Clock::Now() - thrown, SoundTrack::LengthOf(clip)) << call;
    EXPECT_FALSE(pilot.IsShown("caller"));
    ASSERT_TRUE(pilot.WaitFor([] { return !Screen().isAwardFilmShown; }));
    EXPECT_EQ(TakeSounds(), QStringList()) << "nothing starts during the film";
  }
}

TEST_F(GameScreenTest, TapEndsTheFilmButNotTheTurn) {
  Start501();
  Throw("T20 T20 T20");
  // The tap cuts the film short, so the prompt must come within a second. Its back button still
  // takes the third dart back, which leaves 501 - 120 = 381.
  Play("until awardFilm ; wait 1 ; tap awardFilm ; until prompt 1 ; wait 0.5 ; expect-shown award no ; tap promptBack");
  EXPECT_EQ(Scores(), "381 501");
}

TEST_F(GameScreenTest, MenuAsksTheGameAtEachOpening) {
  Start501();
  Play("wait 1 ; tap menu");
  EXPECT_TRUE(Menu().contains("EXCAHNGEPLAYER"));
  EXPECT_FALSE(Menu().contains("BACKONEDART"));

  // A dart that lands while it is open must not be lost to an entry that no longer holds.
  Throw("T20");
  // The entry was offered before the dart and no longer holds, so the tap must change nothing and
  // the score stays 441. The next opening lists taking back a dart in its place.
  Play("tap EXCAHNGEPLAYER");
  EXPECT_EQ(Scores(), "441 501");

  Play("key escape");
  EXPECT_EQ(Menu(), "RESUME BACKONEDART GAMEDATA BACKGROUNDSOUND EFFECTSOUND EXITGAME");
  Play("tap BACKONEDART");
  EXPECT_EQ(Scores(), "501 501");
}

TEST_F(GameScreenTest, SwitchesToggleAndTheMenuStays) {
  Start501();
  // Both switches are tapped after a single opening, which works just if the menu stays open after
  // the first.
  Play("wait 1 ; tap menu ; tap BACKGROUNDSOUND ; tap EFFECTSOUND");
  EXPECT_TRUE(UserFile::Inst()->isMuteMusicInGame);
  EXPECT_TRUE(UserFile::Inst()->isMuteSounds);
  Play("tap BACKGROUNDSOUND ; tap EFFECTSOUND ; tap RESUME");
  EXPECT_FALSE(UserFile::Inst()->isMuteMusicInGame);
  EXPECT_FALSE(UserFile::Inst()->isMuteSounds);
  EXPECT_EQ(Menu(), "");
}

TEST_F(GameScreenTest, BackKeyClosesWhatIsOpen) {
  Start501();
  Throw("T20 S20 S10 | S1 | T5 S7 BACK");
  // With nothing open, escape opens the menu. From the rounds it goes back to the game, not to the
  // menu.
  Play("key escape ; tap GAMEDATA");
  EXPECT_TRUE(pilot.IsShown("rounds/row1"));
  const QVariantList rows = Scenes::FindScript<GameData>()->rows;
  EXPECT_EQ(rows.value(0).toStringList().join('|'), "R1|T20|20|10|90");
  // S7 was taken back, so its cell and the third are empty and the sum is the 15 of T5 alone.
  EXPECT_EQ(rows.value(1).toStringList().join('|'), "R2|T5|||15");
  Play("key escape ; expect-shown rounds no");
  EXPECT_EQ(Menu(), "");

  Play("tap gameRules");
  EXPECT_TRUE(pilot.Text("messageBox/text").contains("501"));
  Play("key escape ; key escape ; expect-shown TemplateOptions yes ; key escape ; expect-shown TemplateOptions no");
}

TEST_F(GameScreenTest, TheRoundsHaveTheGamesOwnFigures) {
  const std::tuple<const char*, const char*, const char*> cases[] = {
      {"PARTY_3_INLINE draw.numbers=17,4,9,12,20,7,25,18,1", "T17 D4 S3", "R1|T17|D4|3|5"},
      {"PARTY_SHOOTING_FRISBEE draw.group=0,0,0", "T20 S1 S3", "R1|T20|1|3|2"},
      {"PARTY_SOCCER_PK angles=120 draw.row=7", "S5 S18 S20", "R1|5|18|20|38"},
  };
  for (const auto& [game, darts, row] : cases) {
    // In the first case T17 and D4 hit drawn numbers and S3 doesn't, so the row ends with 3 + 2 =
    // 5. In the last the first dart isn't part of the sum: 18 + 20 = 38.
    StartGame(game);
    Throw(darts);
    Play("tap menu ; tap GAMEDATA");
    EXPECT_EQ(Scenes::FindScript<GameData>()->rows.value()[0].toStringList().join('|'), row);
  }
}

TEST_F(GameScreenTest, LeavingAsksFirst) {
  Start501();
  Play("key escape ; tap EXITGAME ; tap CANCEL");
  EXPECT_TRUE(Manager().isStartGame());
  Play("key escape ; tap EXITGAME ; tap SUBMIT");
  EXPECT_FALSE(Manager().isStartGame());
  EXPECT_TRUE(Manager().isAbortGame());
}

TEST_F(GameScreenTest, MenuDoesNotOutliveItsGame) {
  Start501("points=20");
  Play("key escape");
  Throw("S20");
  // The menu must close by itself when the winner is shown, and likewise when a game starts
  // underneath it.
  Play("until winner");
  EXPECT_EQ(Menu(), "");

  Start501();
  Play("key escape");
  Manager().OnStartGame();
  pilot.Wait(3);
  EXPECT_EQ(Menu(), "");
}

TEST_F(GameScreenTest, TheWinnersLampComesWithTheFigureThatHasWon) {
  // The figure is the winning dart after a finish, the points left after the last round (501 - 20
  // = 481), and the number of darts for a player alone. A draw names two players but not three.
  const struct {
    QString settings, darts, lamp, figure;
  } cases[] = {
      {"points=40 out=double", "D20", "Ann wins! 501 · 1 dart", "D20"},
      {"points=70 players=2v2", "S20 DB", "Ann Bob win! 501 · 2 darts", "BULL"},
      {"points=40 players=1", "S20 S20", "Ann 501 darts · PPD 20.00", "2"},
      {"rounds=1", "S20 | S1 |", "Ann wins! 501", "481"},
      {"rounds=1", "S20 | S20 |", "Draw Ann · Bob 501", "481"},
      {"rounds=1 players=3", "S20 | S20 | S20 |", "Draw 501", "481"},
      {"points=40 entry=hand", "D20", "Ann wins! 501 · 1 dart", "D20"},
  };
  for (const auto& [settings, darts, lamp, figure] : cases) {
    SCOPED_TRACE(qPrintable(settings + ": " + darts));
    StartGame("ZEROONE_501 names=Ann,Bob,Cy,Di " + settings);
    Throw(darts);
    // With entry by hand the turn doesn't end by itself, so the winner would not appear without
    // this tap.
    if (settings.contains("hand")) Play("tap turnEnd");
    Play("until winner");
    EXPECT_EQ(pilot.Text("winner").simplified(), lamp);
    EXPECT_EQ(pilot.Text("winnerFigure"), figure);
  }
}

// What is the same at the end of every game of his stands beside it, or nowhere.
TEST_F(GameScreenTest, WhoPlaysAloneGetsAFigureToCompareWithHisNextGame) {
  // Worked numbers: DB and SB are three marks in three darts, hence 3.00. The clock takes 21 hits
  // with 22 darts, 95%, and one hit in two darts is 50.00%. The last column lists what stands
  // beside the figure in the ranking, without repeating it.
  const struct {
    QString settings, darts, figure, note, beside;
  } cases[] = {
      {"ZEROONE_501 points=40", "S20 S20", "2", "darts · PPD 20.00", "PPD Best finish 20s hit"},
      {"CRICKET_STCRICKET marks=333333 points=20", "DB MISS SB", "3.00", "MPR", ""},
      {"CRICKET_RANDOM rounds=1", "|", "0.00", "MPR", ""},
      {"PRACTICE_TARGET areas=T20 hits=1", "MISS T20", "50.00%", "Hit rate · MPR 1.50", "MPR Hits Misses"},
      {"PRACTICE_ROUNDACLOCK", "S1 S18 MISS | S4 S13 S6 | S10 S15 S2 | S17 S3 S19 | S7 S16 S8 | S11 S14 S9 | S12 S5 S20 | SB",
       "95%", "Hit rate", "Hits Misses Darts"},
      {"PARTY_LANDMINE mines=I7,T7,S7,D7,I6", "I7 T7 S7 | D7 I6", "0", "Lives", "Mines"},
  };
  for (const auto& [settings, darts, figure, note, beside] : cases) {
    SCOPED_TRACE(qPrintable(settings));
    StartGame(settings + " players=1");
    Throw(darts);
    Play("until winner");
    EXPECT_EQ(pilot.Text("winnerFigure"), figure);
    EXPECT_EQ(pilot.Text("winnerNote").simplified(), note);
    Play("until ranking ; wait 1");
    EXPECT_EQ(pilot.Text("rank0/figure"), figure);
    EXPECT_EQ(pilot.Text("soloFigures").simplified(), beside);
  }
}

TEST_F(GameScreenTest, TheRankingsLampBeginsAsTheWinnersLampEnds) {
  pilot.Resize(QSize(1280, 720));
  for (const char* settings : {"points=40 names=Ann,Bob", "points=40 players=2v2", "rounds=1 names=Ann,Bob"}) {
    SCOPED_TRACE(settings);
    StartGame("ZEROONE_501 " + QString(settings));
    Throw(QString(settings).startsWith("rounds") ? "S20 | S20 |" : "D20");
    // The wait lets the winner panel finish moving, so that the picture taken next is its final
    // state.
    Play("until winner ; wait 1.5");
    // Just the left half of the 1280x720 window is compared, as the ranking's list comes in on the
    // right.
    const auto lamp = [this] { return pilot.Shot().copy(0, 0, 640, 720); };
    const QImage before = lamp();
    Play("until ranking");
    const QImage after = lamp();
    int changed = 0;
    for (int y = 0; y < before.height(); ++y)
      for (int x = 0; x < before.width(); ++x) changed += std::abs(qGray(before.pixel(x, y)) - qGray(after.pixel(x, y))) > 40;
    // A pixel has changed when its grey differs by more than 40. Up to 1% may do so, 4608 of
    // 460800, which leaves room for small differences but not for a jump of the lamp.
    EXPECT_LT(changed, 640 * 720 / 100);
    EXPECT_FALSE(pilot.IsShown("\"Play again  →\""));
    Play("wait 0.6");
    EXPECT_TRUE(pilot.IsShown("\"Play again  →\""));
  }
}

// Cricket has no room for a second line: there a long one gets smaller.
TEST_F(GameScreenTest, TheNamesOfAllOtherGamesHaveOneSize) {
  std::set<int> sizes;
  for (const char* game : {"ZEROONE_501", "COUNTUP_CRICKET", "BULLHUNTER_2550", "PRACTICE_RANDOM_CHECKOUT"}) {
    StartGame(QString(game) + " players=3 intro=off");
    Play("dart S20 ; wait 1");
    // The set keeps distinct sizes, so one entry at the end means that the games agree.
    sizes.insert(pilot.Find("gameName")->property("font").value<QFont>().pixelSize());
  }
  EXPECT_EQ(sizes.size(), 1);
}

TEST_F(GameScreenTest, ByHandNobodyIsCalledAfterADartThatWins) {
  Start501("points=180 entry=hand");
  // These 180 points win, so the button that ends the turn must not announce the next player,
  // although the film hasn't run and the turn is still open.
  Throw("T20 T20 T20");
  EXPECT_FALSE(pilot.Text("turnEnd").contains("Emma"));  // the film is still to come
  Play("until awardFilm ; wait 0.5 ; tap awardFilm ; wait 0.5 ; tap turnEnd ; until winner");
}

TEST_F(GameScreenTest, MatesAreRankedTogetherWithFiguresOfTheirOwn) {
  Start501("players=2v2 names=Alex,Emma,Robin,Yuki points=243,501,243,501");
  // The team needs 243: 180 and the last 60 come from one mate, 240 in 4 darts, and 3 in 3 darts
  // from the other. Their averages are 60.00 and 1.00, and the 180 is listed for the first alone.
  Throw("T20 T20 T20 | S20 | S1 S1 S1 | S5 | T20");
  Play("until ranking ; wait 1 ; expect rank0/figure 0");
  EXPECT_EQ(pilot.Text("rank0/player0/statistics").simplified(), "PPD 60.00 · 4 darts");
  EXPECT_TRUE(pilot.Text("rank0/player0/awards").simplified().contains("Ton 80 × 1"));
  EXPECT_EQ(pilot.Text("rank0/player1/statistics").simplified(), "PPD 1.00 · 3 darts");
  EXPECT_FALSE(pilot.IsShown("rank0/player1/awards"));
}

TEST_F(GameScreenTest, EachMatesFiguresComeFromHisOwnTurnsIfHeHadAny) {
  const std::tuple<QString, QString, QString, QString> cases[] = {
      {"PRACTICE_OVER", "T20 T20 T20 | S1 S1 S1 | S1 S1 S1 | S1 S1 S1 |", "Best turn 180", "Best turn 3"},
      {"PRACTICE_RANDOM_CHECKOUT draw.target=40,40,40", "D20 | S1 | S1 | S1 |", "Best finish 40", ""},
      {"PRACTICE_OVER", "S20 S20 S20 |", "Best turn 60", ""},
  };
  for (const auto& [game, darts, first, mate] : cases) {
    SCOPED_TRACE(qPrintable(game + ": " + darts));
    StartGame(game + " players=2v2 intro=off");
    Throw(darts);
    // The ranking is asked for directly, so the games need not be played to their end.
    Manager().DoRanking();
    Play("until ranking ; wait 1");
    EXPECT_THAT(pilot.Text("rank0/player0/awards").simplified().toStdString(), testing::HasSubstr(first.toStdString()));
    // An empty expected text is contained in every string, so for those cases the next line does
    // the work: the mate must not show the first player's award.
    EXPECT_THAT(pilot.Text("rank0/player1/awards").simplified().toStdString(), testing::HasSubstr(mate.toStdString()));
    EXPECT_EQ(pilot.Text("rank0/player1/awards").contains(first), false);
  }
}

TEST_F(GameScreenTest, WhereAnAverageDecidesBetweenLevelFiguresItIsShown) {
  // An average appears when the main figures are level and the averages differ. In the first case
  // both check out 40, with one dart (40.00) or three (13.33), and the better average ranks first.
  // Equal averages, or figures that already differ, leave it out. For the 2v2 pair, 80 points in 3
  // darts beat 80 in 4.
  const std::tuple<QString, QString, QString, QString> cases[] = {
      {"PRACTICE_RANDOM_CHECKOUT draw.target=40", "S20 S10 S10 | D20 |", "PPD 40.00 · Checkouts", "PPD 13.33 · Checkouts"},
      {"PRACTICE_RANDOM_CHECKOUT draw.target=40", "D20 | D20 |", "Checkouts", "Checkouts"},
      {"PRACTICE_RANDOM_CHECKOUT draw.target=40", "D20 | S1 |", "Checkouts", "Checkouts"},
      {"PRACTICE_RANDOM_CHECKOUT players=2v2 draw.target=40,40", "D20 | S20 S20 | S20 S20 | S20 S20 |", "PPD 26.67 · Checkouts",
       "PPD 20.00 · Checkouts"},
      {"PRACTICE_HALFIT points=0,15", "S15 | D15 |", "PPD 10.00", "PPD 5.00"},
      {"PRACTICE_OVER", "S20 S5 MISS | S20 S20 S20 |", "PPD 20.00 · Lives", "PPD 8.33 · Lives"},
      {"PARTY_CASINO scene=Game/DragonGate", "S1 S13 S20 | S1 MISS |", "PPD -1.67 · Gold", "PPD -2.50 · Gold"},
      {"PARTY_CASINO scene=Game/DragonGate", "S1 S20 S7 | S1 S20 S7 | S1 MISS | S1 S13 S20 |", "Gold", "Gold"},
      {"BULLHUNTER_2550", "SB SB MISS | SB SB", "2 darts", "3 darts"},
      {"PARTY_LANDMINE mines=D7", "SB DB MISS | MISS", "3 darts · Lives", "1 dart · Lives"},
      {"PRACTICE_SHOOTOUT", "S1 | D1 |", "", ""},
  };
  for (const auto& [game, darts, first, second] : cases) {
    SCOPED_TRACE(qPrintable(game + ": " + darts));
    StartGame(game);
    Throw(darts);
    Manager().DoRanking();
    Play("until ranking ; wait 1");
    EXPECT_EQ(pilot.Text("rank0/player0/statistics").simplified(), first);
    EXPECT_EQ(pilot.Text("rank1/player0/statistics").simplified(), second);
  }
}

TEST_F(GameScreenTest, RankingListsPlacesAndAwards) {
  // Emma finishes her 200 with 180 and 20 in 4 darts, an average of 50.00. Alex has 501 - 5 = 496
  // left.
  Start501("points=501,200");
  Throw("S1 S1 S2 | T20 T20 T20 | S1 | S20");
  Play("until ranking ; wait 1");
  EXPECT_EQ(pilot.Text("winnerName"), "Emma");
  EXPECT_EQ(pilot.Text("rank1/name"), "Alex");
  EXPECT_EQ(pilot.Text("rank1/figure"), "496");
  EXPECT_EQ(pilot.Text("rank0/statistics").simplified(), "PPD 50.00 · 4 darts");
  EXPECT_TRUE(pilot.Text("rank0/awards").simplified().contains("Ton 80 × 1"));
  EXPECT_FALSE(pilot.IsShown("rank1/awards")) << "awards with the value 0 have no line";

  for (int shots = 1; shots <= 2; ++shots) {
    Play("tap share");
    pilot.Shot();
    pilot.Wait(0.1);
    // The second share must write a file of its own and not replace the first.
    ASSERT_EQ(Files::List("Screenshots").size(), shots);
    // The message ends with the file's path, taken here as what follows the first colon and blank.
    const QString file = pilot.Text("messageBox/text").section(": ", 1);
    EXPECT_TRUE(file.endsWith(".png"));
    EXPECT_EQ(Pictures::Decode(Files::Read(file).value_or("")).size(), Pilot::usualSize);
    Play("tap CONFIRM");
  }
  EXPECT_EQ(pilot.Text("share"), "Saved");

  Play("tap playAgain ; until startShow");
  EXPECT_TRUE(Manager().isStartGame());
}

TEST_F(GameScreenTest, WhoTapsTheWinnerDoesNotSkipTheRankingThatFollows) {
  for (const char* goesOn : {"hold playAgain ; lift playAgain", "key down ; key return"}) {
    Start501("points=20,200");
    Throw("S20");
    // The button is pressed as soon as the ranking appears, as by someone still tapping the winner
    // panel, and this press must be ignored.
    Play("until ranking ; hold playAgain ; wait 0.2 ; lift playAgain ; wait 0.2 ; expect-shown ranking yes");
    // The first letter tells the pointer case from the keys: a touch needs 0.7 seconds more before
    // it counts, the keys don't.
    if (*goesOn == 'h') Play("wait 0.7");  // the keys of a remote control are meant
    Play(QString(goesOn) + " ; until startShow 3");
  }
}

}  // namespace
