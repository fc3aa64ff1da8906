/*
 * Plays drinking series, in which games follow one another and the losers collect cups and beers.
 * Start() opens a series, WinWith() decides a one-round Count-Up, NextGame() moves on, and Drunk()
 * reads the tally by seat. A result has to be read between the end of a game and NextGame().
 * ExpectOver() checks that leaving the series has also reset the shared game parameters and the
 * host scene. The last suite runs the same course for each game type a series can hold.
 */
#include "engine/Scenes.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/party/drink_series/GamePartyDrink.h"
#include "pilot/HeldDarts.h"
#include "shell/GlobalGameSetting.h"
#include "shell/SceneChanger.h"
#include "support/GameTest.h"

namespace {

class DrinkSeries : public GameTest {
protected:
  void Start(const QString& settings) { StartGame("PARTY_DRINK series=yes names=Ann,Bob,Cy,Di " + settings); }
  void NextGame() {
    Play("until nextGame 40 ; dart OK");
    // The dart merely asks for the next game. Without waiting for the game and for the scene
    // change, the following throws could come too early.
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().GetCurGame() && SceneChanger::IsIdle(); }));
    Game().HideNotices();
  }
  // Beers and cups by seat: "0.1 1.0".
  QString Drunk() const {
    const QJsonValue drink = State()["drink"];
    QStringList all;
    for (int seat = 0; seat < drink["beers"].toArray().size(); ++seat)
      all << QString("%1.%2").arg(drink["beers"][seat].toInt()).arg(drink["cups"][seat].toInt());
    return all.join(' ');
  }
  // A Count-Up of one round.
  void WinWith(int side) {
    for (int each = 0; each < Manager().SideCount(); ++each) Throw(each == side ? "S20 |" : "|");
  }
  static void ExpectOver() {
    EXPECT_FALSE(Scenes::Get().Find(GamePartyDrink::scene));
    EXPECT_EQ(SceneChanger::Inst()->gameHost, SceneNames::GameHost);
    EXPECT_FALSE(Manager().getGameParam().isDrinkGame || Manager().getGameParam().isExitDrinkGame || Manager().isStartGame());
  }

  const QString countUps = "games=" + QStringList(8, "COUNTUP_STANDARD").join(',');
};

// The first two games cost the loser a cup each, the fourth costs two, and the sixth to eighth a
// whole beer each. Bob is at 0.2 after two games and at 1.0 after the third, with no cups left
// over. The last game takes Ann from 2 beers to 3.
TEST_F(DrinkSeries, TheStakesGrowOddCupsAreForgivenAndTheEighthCountsToo) {
  Start(countUps);
  const std::pair<int, const char*> games[] = {{0, "0.0 0.1"}, {0, "0.0 0.2"}, {0, "0.0 1.0"}, {1, "0.2 1.0"},
                                               {1, "1.0 1.0"}, {0, "1.0 2.0"}, {1, "2.0 2.0"}};
  for (const auto& [winner, drunk] : games) {
    WinWith(winner);
    Play("until drinkResult");
    EXPECT_EQ(Drunk(), drunk);
    NextGame();
  }
  WinWith(1);
  Play("until ranking ; expect rank0/beers 2 ; expect rank1/beers 3 ; expect-shown rank0/light yes ; expect-shown rank1/light no");
  EXPECT_EQ(State()["ranking"], (QJsonArray{"Bob", "Ann"}));
  ExpectOver();

  Play("wait 1 ; tap playAgain");
  NextGame();
  Play("expect-state drink.number 1");
  EXPECT_EQ(Drunk(), "0.0 0.0");
  // Playing again does not repeat the eight Count-Ups: nine different types are drawn.
  const Drink::Types drawn = Manager().getGameParam().gameTypes;
  EXPECT_EQ(QSet(drawn.begin(), drawn.end()).size(), 9);
}

TEST_F(DrinkSeries, WhoSharesTheFirstPlaceDrinksNothing) {
  for (const auto& [darts, drunk, winner] : {std::tuple{"S20 | S20 | S1 |", "0.0 0.0 0.1", "\"Ann\u00a0& Bob\""},
                                             {"| | |", "0.0 0.0 0.0", "Draw"},
                                             {"S20 | | |", "0.0 0.1 0.1", "Ann"}}) {
    Start(countUps + " players=3");
    Throw(darts);
    Play("until drinkResult ; expect subGameWinner " + QString(winner));
    EXPECT_EQ(Drunk(), drunk);
  }
}

// In the first row both have 0 points, and 3 marks against 1 over two rounds give 1.50 and 0.50.
// No average is shown with three players, with equal averages or where the points differ.
TEST_F(DrinkSeries, TheAverageStandsWhereItDecidesBetweenTwoWithTheSameScore) {
  const std::tuple<QString, QString, QString> cases[] = {
      {"CRICKET_STCRICKET", "T20 | S19 | | |", "MPR 1.50,MPR 0.50"},
      {"CRICKET_STCRICKET players=3", "T20 S20 | T19 | S1 | | | |", ",,"},
      {"CRICKET_STCRICKET", "T20 | T19 | | |", ","},
      {"COUNTUP_STANDARD", "S20 | S1 |", ","},
  };
  for (const auto& [game, darts, averages] : cases) {
    SCOPED_TRACE(qPrintable(game + ": " + darts));
    Start("games=" + game);
    Throw(darts);
    Play("until drinkResult");
    QStringList shown;
    for (const QVariant& row : GamePartyDrink::Inst()->lastResult) shown << row.toMap()["average"].toString();
    EXPECT_EQ(shown.join(','), averages);
  }
}

TEST_F(DrinkSeries, CupsStayWithTheirPlayersAndTeamsWhenTheyChangePlaces) {
  for (const auto& [players, first, second] :
       {std::tuple{"2", "0.0 0.1", "0.1 0.1"}, {"2v2", "0.0 0.0 0.1 0.1", "0.1 0.1 0.1 0.1"}}) {
    Start(countUps + " players=" + players);
    WinWith(0);
    NextGame();
    // The tally by seat must not change with the exchange, while the first side on the screen now
    // has the loser's cup. WinWith(0) then lets that loser win, so the other one gets his cup too.
    Play("tap menu ; tap EXCAHNGEPLAYER ; wait 4");
    EXPECT_EQ(Drunk(), first);
    EXPECT_EQ(Screen().drinkSides.value()[0].toMap()["cups"], 1);
    WinWith(0);
    NextGame();
    EXPECT_EQ(Drunk(), second);

    Play("dart T20 ; tap menu ; tap EXITGAME ; tap SUBMIT ; until ranking");
    EXPECT_EQ(Manager().RecordOf(0)->CurScore, 1) << "a game that is left costs nothing";
    ExpectOver();
  }
}

TEST_F(DrinkSeries, TheBoardsKeysLeadOnOnceAndOut) {
  Start(countUps);
  WinWith(1);
  Play("until drinkResult ; dart OK T20 ; until nextGame ; dart BACK ; expect-shown leaveSeries yes ; dart BACK");
  Play("expect-shown leaveSeries no ; dart BACK OK ; expect-shown leaveSeries no");
  // Two OKs in a row must lead on by one game and not by two.
  Play("dart OK OK ; expect-state drink.number 2");
  WinWith(1);
  Play("until nextGame 40 ; dart BACK ; tap SUBMIT ; until ranking");
  EXPECT_EQ(State()["ranking"], (QJsonArray{"Bob", "Ann"}));
  ExpectOver();

  // Leaving during the first game, with none finished, leads home and not to a ranking.
  Play("wait 1 ; tap playAgain ; until nextGame ; board off ; until EXITGAME ; tap EXITGAME ; tap SUBMIT ; until home");
  ExpectOver();
}

TEST_F(DrinkSeries, HalfItAndBobKeepEachRoundsDrawnTargetAndOnlyItCounts) {
  Start("games=PRACTICE_HALFIT,PRACTICE_BOBS27 draw.halfIt=7,2 draw.bob=5,12");
  // The two BACKs take back D3 and the other side's S20, across the border between the rounds. The
  // second round's target has to be the same when it is reached again.
  Throw("S15 S20 S20 | S20 | D3 BACK BACK");
  Play("expect-state round 1");
  Throw("S20 | D3 S16 | S16 S16 S16");
  EXPECT_EQ(Scores(), "86 40");
  NextGame();
  // The drawn doubles are 5 and 12. From 27, D5 adds 10 and D12 adds 24, which makes 61; D1 and
  // the second D5 change nothing. The other side misses D5 once: 27 - 10 = 17.
  Throw("D1 D5 | | D5 D12");
  EXPECT_EQ(Scores(), "61 17");
}

TEST_F(DrinkSeries, RandomCheckoutGetsHarderByTheRoundAndLeavesTheDifficultyAlone) {
  Start("games=PRACTICE_RANDOM_CHECKOUT draw.difficulty=1");
  EXPECT_EQ(Screen().aims.value().size(), 2);
  // Two bars end the round for both sides, and the next checkout takes three darts where the first
  // took two.
  Throw("| |");
  EXPECT_EQ(Screen().aims.value().size(), 3);
  EXPECT_EQ(Manager().getGameParam().gameDifficulty, Difficulty::NONE);
}

TEST_F(DrinkSeries, ARuleThatIsChosenInAGameEndsWithIt) {
  Start("games=PARTY_LANDMINE,PRACTICE_ROUNDACLOCK,COUNTUP_BULL");
  Play("tap menu ; tap OPENSETTING ; wait 0.5 ; tap choice1 ; tap ok ; wait 4");
  EXPECT_EQ(Manager().getGameParam().gameDifficulty, Difficulty::MIDDLE);
  Throw("| | | |");
  NextGame();
  EXPECT_EQ(Manager().getGameParam().gameDifficulty, Difficulty::NONE);
  // Set during the second game to show that the change does not reach the third, where SB scores
  // 50 again.
  GlobalGameSetting::Get().singleBull = BULL::TYPE2550;
  Throw("| | | |");
  NextGame();
  Throw("SB");
  EXPECT_EQ(Scores(), "50 0");
  // Changed once more, this time to show that leaving the series restores the setting as well.
  GlobalGameSetting::Get().singleBull = BULL::TYPE2550;
  Play("tap menu ; tap EXITGAME ; tap SUBMIT ; until ranking");
  EXPECT_EQ(GlobalGameSetting::Get().singleBull, BULL::TYPE5050);
}

TEST_F(DrinkSeries, TheGlassesLeaveRoomForTheOthersPointsInCricket) {
  Start("players=4 games=CRICKET_STCRICKET");
  Play("size 1920x1080 ; wait 1 ; expect-shown drinkStrip yes");
  EXPECT_GT(pilot.Find("side1/score")->height(), 100);
}

class GameOfASeries : public DrinkSeries, public testing::WithParamInterface<GAME_TYPE> {};
// The generated test names come from the game types, so those names have to be unique and free of
// characters that GoogleTest does not accept.
INSTANTIATE_TEST_SUITE_P(Drink, GameOfASeries, testing::ValuesIn(GamePartyDrink::TotalGameType()),
                         [](const auto& row) { return GameTypeExtends::Name(row.param).toStdString(); });

TEST_P(GameOfASeries, IsNamedCutShortAndLeadsToTheNext) {
  Start("players=4 intro=on games=" + GameTypeExtends::Name(GetParam()));
  Play("until nextGame ; tap nextGame ; until InfoPanel ; expect-shown startShow no ; wait 3.5 ; expect-shown InfoPanel no");
  EXPECT_EQ(Manager().roundLimit(), GamePartyDrink::GetGameRoundByGameType(GetParam()));
  // The first letter is left out so that the text matches with a capital or a small one.
  EXPECT_TRUE(Game().GetGameRules().contains(Manager().roundLimit() == 1 ? "ne round" : "wo rounds"));
  Throw("DB");
  EXPECT_EQ(Game().DartsThrown(), 1);
  Play("wait 1 ; fits 1920x1080 1080x1920 768x1024 1024x768");
  for (const char* size : {"1080x1920", "1920x1080"})
    Play(QString("size %1 ; expect-shown drinkStrip/\"Ann\" yes ; expect-shown drinkStrip/\"Di\" yes").arg(size));

  // OK goes through the turns until there is no current game. The limit of 100 makes a game that
  // never ends fail instead of hang.
  for (int move = 0; move < 100 && Manager().GetCurGame(); ++move) {
    WaitWhileDartsAreHeld(pilot);
    Play("dart OK ; wait 3.5");
  }
  Play("until nextGame");
  const qsizetype first = GameRecordMGR::Inst()->FirstPlayers().size();
  // The first game costs one cup, and whoever shares the first place drinks nothing: with one
  // winner three of the four have "0.1", with two winners two.
  EXPECT_EQ(Drunk().count("0.1"), 4 - first) << qPrintable(Drunk());
}

}  // namespace
