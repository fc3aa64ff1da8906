/*
 * Plays three sports on the dart board, basketball, frisbee and a penalty shoot-out, and checks
 * scores, clocks, undo and rankings. SportTest gives each fixture access to its own game class, to
 * the results in the records and to random moves; the fixtures add a way to start the game with
 * fixed draws. Darts go in as words, with a number as a wait in seconds and "|" for the next
 * player, so one string holds both throws and timing. A game ignores darts while it holds them
 * back, so some tests first wait until it is free. Two value tests need no running game.
 */
#include "engine/App.h"
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "engine/Scenes.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/party/basketball/GameBasketball.h"
#include "game/party/frisbee/Game_ShootingFrisbee.h"
#include "game/party/soccer_pk/GamePartySoccerPk.h"
#include "game/party/soccer_pk/Penalty.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/menu/GameData.h"
#include "pilot/HeldDarts.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "support/GameTest.h"
#include "ui/Texts.h"

namespace {

using enum GAME_TYPE;

template <class Sport>
class SportTest : public GameTest {
protected:
  // The cast checks nothing at run time, so this may be used only while a game of the type Sport
  // is running.
  static Sport& Own() { return static_cast<Sport&>(Game()); }
  // A column can be a score or an award, so both are asked and their texts joined.
  static QString Result(int index, const QString& name) {
    return Manager().RecordOf(index)->getCustomScoreValue(name) + Manager().RecordOf(index)->getCustomAwardValue(name);
  }

  void WaitUntilFree() { WaitWhileDartsAreHeld(pilot); }
  void MakeRandomMove(const QStringList& darts) {
    const char* others[] = {"BACK", "BACK", "BOUNCE", "OK", "1", "4"};
    // Of 16 lots, six are special moves, with BACK drawn twice as often as the others, and one
    // ends the turn. The other nine throw a dart, unless the turn is over, when they pass it on as
    // well.
    const int lot = Random::Below(16);
    if (lot < std::ssize(others))
      Throw(others[lot]);
    else if (lot == 6 || Game().IsTurnOver())
      Game().DoNextPlayer();
    else
      Throw(darts[Random::Below(int(darts.size()))]);
    pilot.Wait(0.4);
  }
};

// ---- Basketball.

class Basketball : public SportTest<GameBasketball> {
protected:
  void Start(const QString& game) {
    StartGame("APP_Basketball_" + game + " names=Alex,Emma");
    WaitUntilFree();
  }
};

TEST(BasketballValues, ABasketCountsByItsBallAndItsMoment) {
  // In the games by time a basket is worth 3 in the last ten seconds: of 30 s, 19.99 still gives 2
  // and 20 gives 3. Counting up gives 3 from the start.
  const struct {
    GAME_TYPE type;
    double passed;
    int value;
  } cases[] = {
      {APP_Basketball_ScoreByTime_30S, 19.99, 2}, {APP_Basketball_ScoreByTime_30S, 20, 3},
      {APP_Basketball_ScoreByTime_45S, 34.99, 2}, {APP_Basketball_ScoreByTime_45S, 35, 3},
      {APP_Basketball_ScoreByTime_60S, 49.99, 2}, {APP_Basketball_ScoreByTime_60S, 50, 3},
      {APP_Basketball_CountUp_45S, 0, 3},         {APP_Basketball_Target_20Ball, 500, 2},
      {APP_Basketball_Shootout_60S, 0, 1},
  };
  for (const auto& row : cases) EXPECT_EQ(BasketballRules::Of(row.type).BasketValue(0, row.passed), row.value) << row.passed;

  const BasketballRules shootout = BasketballRules::Of(APP_Basketball_Shootout_60S);
  // In the shootout a full ten seconds still belong to the lower value: at 20 s a basket counts 2,
  // at 20.01 s it counts 3, and after 50 s it reaches 6.
  for (int tens = 1; tens <= 5; ++tens) {
    EXPECT_EQ(shootout.BasketValue(0, 10 * tens), tens);
    EXPECT_EQ(shootout.BasketValue(0, 10 * tens + 0.01), tens + 1);
  }
  QString racks;
  for (int ball = 0; ball < 26; ++ball)
    racks += QString::number(BasketballRules::Of(APP_Basketball_3Point_60S).BasketValue(ball, 0));
  // Four racks of 1 1 1 1 2, then a fifth with 2 for every ball, and 0 for the ball after the
  // 25th.
  EXPECT_EQ(racks, "11112111121111211112222220");
}

TEST_F(Basketball, TheLabelSaysWhatCountsAndNothingCountsOutsideTheTime) {
  StartGame("APP_Basketball_Shootout_60S");
  EXPECT_EQ(GlobalData::Get().BluetoothMessageBoxStatus, GlobalData::Bluetooth_MessageBox_Status::InGamingMessage);
  // Before the start the game must refuse a dart, or it would score while the clock stands still.
  EXPECT_FALSE(Manager().DoHit("5000"));
  WaitUntilFree();
  Play("wait 0.5 ; expect clock/figure 60 ; wait 1 ; expect clock/figure 59");
  for (int ball = 0; ball < 80; ++ball) {
    // The label is read before the throw, as the wait after the dart may carry the clock into the
    // next value. Eighty waits of 0.71 s take 56.8 s, which with the 1.5 s above stays within the
    // 60.
    const int expected = Manager().RecordOf(0)->CurScore + Own().basketValue;
    Throw("DB 0.71");
    ASSERT_EQ(Manager().RecordOf(0)->CurScore, expected) << Game().passSecondsForNextPlayer();
  }
  pilot.Wait(3);
  EXPECT_EQ(Manager().curOrderPlayerIndex(), 1);
  Play("expect clock/figure 60");
  // Only the first dart counts: T20 is no basket, and after 60.1 s the time is over.
  Throw("SB T20 60.1 SB");
  EXPECT_TRUE(Game().HasWinner());
  EXPECT_EQ(Manager().RecordOf(1)->CurScore, 1);
}

TEST_F(Basketball, EveryDartTakesABallOffTheRack) {
  Start("3Point_60S");
  // Each step goes on from the one before, and a ball already thrown shows as 0. After "SB MISS"
  // two are gone; T20, DB and SB then use up the rack for 0 + 1 + 2, so the score is 4 and the
  // second rack appears. BACK returns the last ball with its 2 points.
  const struct {
    const char* darts;
    int number;
    QList<int> rack;
    int score;
  } steps[] = {
      {"SB MISS", 1, {0, 0, 1, 1, 2}, 1},
      {"T20 DB SB", 2, {1, 1, 1, 1, 2}, 4},
      {"BACK", 1, {0, 0, 0, 0, 2}, 2},
      {"SB BOUNCE SB SB SB SB SB SB SB SB SB SB SB SB SB SB SB", 5, {2, 2, 2, 2, 2}, 20},
      {"SB SB SB SB SB SB", 5, {0, 0, 0, 0, 0}, 30},
  };
  for (const auto& step : steps) {
    Throw(step.darts);
    EXPECT_EQ(Own().rackNumber, step.number) << step.darts;
    EXPECT_EQ(Own().rack.value(), step.rack) << step.darts;
    EXPECT_EQ(Manager().RecordOf(0)->CurScore, step.score) << step.darts;
  }
  Throw("1" + QString(" SB").repeated(25) + " 1");
  EXPECT_TRUE(Game().HasWinner());
  EXPECT_EQ(Scores(), "30 34");
}

TEST_F(Basketball, TheRoundsShowEveryBall) {
  Start("CountUp_30S");
  Throw("SB DB MISS SB SB");
  Play("tap menu ; tap GAMEDATA");
  // Three balls fit on a line, and the total stands on the last one: four baskets of 3 make 12.
  EXPECT_EQ(Scenes::Get().FindScript<GameData>()->rows.value(),
            QVariantList({QStringList{"R1", "S-B", "D-B", "Miss", ""}, QStringList{"", "S-B", "S-B", "", "12"}}));
}

TEST_F(Basketball, TheTargetGameGoesByTimeAndWhoGivesUpHasNone) {
  Start("Target_10Ball");
  Throw("SB SB SB SB BACK");
  Play("expect ballsLeft/figure 7/10");
  Throw("25.7 SB SB SB");
  Play("expect standing0/figure 12975");
  // S1 uses up a ball without a basket, so these four end the ten. The other player throws ten
  // misses at once and wins by the shorter time.
  Throw("S1 S1 S1 S1 1" + QString(" MISS").repeated(10));
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0");
  EXPECT_EQ(Result(0, "TIME"), "25.7");

  Start("Target_10Ball");
  // OK gives up after one ball. The other takes more than 30 s and hits once, but still wins, as a
  // player who gave up has no time at all.
  Throw("SB OK 1 SB 30" + QString(" MISS").repeated(9));
  WaitForRanking();
  EXPECT_EQ(Ranking(), "1 0");
  EXPECT_EQ(Result(0, "TIME"), "-");
  EXPECT_EQ(Manager().RecordOf(0)->TotalVaildHits(), 1);
}

TEST_F(Basketball, TheBestScoreGoesToWhoBeatsIt) {
  Start("CountUp_30S");
  Throw("SB");
  Play("expect-shown best no");
  Throw("| SB |");
  Play("until ranking");
  EXPECT_EQ(Ranking(), "1 0");

  Start("CountUp_30S");
  Throw("SB");
  // One basket of 3 only equals Emma's best, so her name stays. The second makes 6 and beats it,
  // and BACK must give the best score back to her.
  Play(R"(expect best/name "Best: Emma")");
  Throw("SB");
  Play(R"(expect best/name "Best: Alex" ; expect best/score 6 ; expect standing0/name Alex)");
  Throw("BACK");
  Play(R"(expect best/name "Best: Emma")");
}

TEST_F(Basketball, TheClockWaitsForTheMenuAndACall) {
  Start("CountUp_30S");
  ExpectStillBehindMenuAndDisconnectBox([] { return Game().passSecondsForNextPlayer(); });
  App::Get().isSuspended = true;
  const double atTheCall = Game().passSecondsForNextPlayer();
  // Longer than the whole 30 s, so a clock that went on during the call would have ended the turn.
  Play("wait 40");
  EXPECT_EQ(Game().passSecondsForNextPlayer(), atTheCall);
  App::Get().isSuspended = false;
  Play("wait 1");
  EXPECT_GT(Game().passSecondsForNextPlayer(), atTheCall);
}

using BasketballEdition = AppTest;

TEST_F(BasketballEdition, ComesFromAPreferenceAndHasNoPlayByHand) {
  // Must come before StartApp(), so that the app finds the edition when it starts; hence the plain
  // AppTest, which leaves the start to the test.
  Preferences::SetInt("appGameName", int(AppGameName::Basketball));
  StartApp();
  Play("until home ; expect-shown edition yes ; expect-shown scoreBoard no ; tap play ; wait 1");
  EXPECT_FALSE(Play("tree").contains(LocalizationHelper::Text(Texts::playWithoutBoard)));
  EXPECT_TRUE(MessageBox::OnScreen());
}

// ---- Frisbee.

class Frisbee : public SportTest<Game_ShootingFrisbee> {
protected:
  void Start(const QString& settings) { StartGame("PARTY_SHOOTING_FRISBEE " + settings); }
  // A round needs one turn per side, so six rounds of three single players are 18 turns.
  void MissRounds(int rounds) { Throw(QString("MISS MISS MISS | ").repeated(rounds * Manager().SideCount())); }

  // "R8/8 *3 x1": round and limit, then each player's hits; x is out, * throws.
  static QString Standing() {
    QStringList words = {Game().HasWinner() ? "over" : QString("R%1/%2").arg(Screen().round).arg(Manager().roundLimit())};
    for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
      words << QString(index == Manager().curOrderPlayerIndex() ? "*" : "") +
                   (Manager().getOrderPlayer(index)->IsOut() ? "x" : "") + QString::number(Manager().RecordOf(index)->CurScore);
    return words.join(' ');
  }
};

TEST_F(Frisbee, ADartHitsInALitNumberWhileItFlies) {
  // A target stays for about six seconds: a second dart hits after 5.9 s and fails after 6.02 s.
  // One that nobody shoots at costs a dart, so "SB 6.2" counts two as thrown. After BACK less time
  // is left: at 3.9 s no dart is lost yet, at 4.3 s one is.
  const struct {
    const char *settings, *darts, *standing;
    int thrown;
  } cases[] = {
      {"draw.group=0,3,2", "T20 S9 S20", "R1/7 *2 0", 3},
      {"draw.group=0,1,9 difficulty=hard", "S20 D20 DB", "R1/7 *2 0", 3},
      {"", "SB 5.9 SB", "R1/7 *2 0", 2},
      {"", "SB 6.02 SB", "R1/7 *1 0", 2},  // it has just gone
      {"", "SB 6.2", "R1/7 *1 0", 2},      // nobody has shot at the second
      {"", "MISS 5.9", "R1/7 *0 0", 1},
      {"", "SB 3.3 OK 2", "R1/7 *1 0", 2},
      {"", "SB BACK 3.9", "R1/7 *0 0", 0},
      {"", "SB BACK 4.3", "R1/7 *0 0", 1},
      {"", "SB 3.3 BOUNCE 5.5", "R1/7 *0 0", 1},
      {"", "SB SB SB PROMPT BOUNCE 8.5", "R1/7 2 *0", 0},
      {"draw.group=0,1,2", "S20 S20 S2 | BACK", "R1/7 *1 0", 2},
      {"draw.group=0,1,2,3", "S20 S20 S2 | BACK S9", "R1/7 *2 0", 3},
  };
  for (const auto& row : cases) {
    Start(row.settings);
    Throw(row.darts);
    EXPECT_EQ(Standing(), row.standing) << row.darts;
    EXPECT_EQ(Game().DartsThrown(), row.thrown) << row.darts;
  }
}

TEST_F(Frisbee, TheFlightWaitsForTheMenu) {
  Start("");
  WaitUntilFree();
  ExpectStillBehindMenuAndDisconnectBox([] { return Own().flight.value(); });
}

TEST_F(Frisbee, LevelLeadersThrowOnAlone) {
  Start("players=3");
  MissRounds(6);
  Throw("SB MISS MISS | MISS MISS MISS | MISS MISS SB");
  // Seven rounds are the limit, but the first and third player are level with one hit each. The
  // limit becomes 8 and the second player is out.
  EXPECT_EQ(Standing(), "R7/8 1 x0 *1");
  Throw("| BACK");
  // Undoing the dart that tied must also take back the extra round and let the second player in
  // again.
  EXPECT_EQ(Standing(), "R7/7 1 0 *0");
  Throw("SB | SB SB MISS |");
  EXPECT_EQ(Standing(), "R8/8 3 x0 *1");
  Play("expect-shown round8 yes");
  // Two more hits bring the third player level at 3, so there is a ninth round, which ends 6 to 5.
  // His 5 hits in 9 * 3 = 27 darts are 19%.
  Throw("SB SB MISS | SB SB SB | SB SB MISS");
  WaitForRanking();
  EXPECT_EQ(Ranking(), "0 2 1");
  EXPECT_EQ(Result(0, "HITS"), "6");
  EXPECT_EQ(Result(2, "HIT RATE"), "19%");
}

TEST_F(Frisbee, ABounceOutOfTheTyingDartDecidesTheGame) {
  Start("players=2v2");
  MissRounds(6);
  Throw("SB MISS MISS | MISS MISS SB PROMPT");
  // Partners share their score, so one hit shows twice. The last dart ties the teams and the limit
  // goes to 8.
  EXPECT_EQ(Standing(), "R7/8 1 1 *1 1");
  Throw("BOUNCE");
  // Without that hit the seventh round has a winner after all, so the game must end at once
  // instead of playing on.
  EXPECT_EQ(Standing(), "over 1 1 *0 0");
}

TEST_F(Frisbee, ItCountsInWithBeepsAndTheGunReplacesTheHitSound) {
  Start("");
  WaitUntilFree();
  EXPECT_EQ(TakeSounds().count("CountSound"), 3);
  ExpectStillBehindMenuAndDisconnectBox([] { return Own().flight.value(); });
  // Drops whatever sounded during the menu check, so the list below holds only those of the one
  // shot.
  TakeSounds();
  Throw("SB 1.5");
  EXPECT_EQ(TakeSounds(), QStringList({"FrisbeeGun", "FrisbeeHit"}));
}

TEST_F(Frisbee, UndosLeaveNoTrace) {
  Start("players=2v2");
  ExpectUndosLeaveNoTrace({"SB", "T20", "S3", "MISS"}, 150);
}

TEST_F(Frisbee, InRandomPlayTheHitsAddUp) {
  Start("players=3");
  // The limit on moves keeps a game that never ends from hanging the test; the check after the
  // loop then fails.
  for (int move = 0; move < 2000 && !Game().HasWinner(); ++move) {
    MakeRandomMove({"SB", "T20", "S3", "MISS"});
    for (int index = 0; index < 3; ++index) {
      const GameRecord& record = *Manager().RecordOf(index);
      // The score is kept as a running sum, while the darts are counted afresh after each move, so
      // an undo or bounce-out that misses one of the two shows at once.
      ASSERT_EQ(record.CurScore, std::ranges::count_if(record.ValidDarts(), &HitData::isMark));
    }
  }
  EXPECT_TRUE(Game().HasWinner());
}

// ---- The penalty shoot-out.

class Soccer : public SportTest<GamePartySoccerPk> {
protected:
  // Every range is 10 to 30.
  void Start(const QString& players = "2") {
    // Gives 31 angles and 31 rows in advance, one for each turn of the wheel, so long shoot-outs
    // and repeated turns stay predictable.
    StartGame("PARTY_SOCCER_PK players=" + players + " angles=60" + QString(",60").repeated(30) + " draw.row=0" +
              QString(",0").repeated(30));
  }
  // "o" is a goal, "x" a save. It stops at the prompt, or the result, of the last.
  void Shoot(const QString& penalties) {
    for (const QChar penalty : penalties) {
      // The next penalty starts only after the prompt of the last one is dismissed. This is done
      // before a shot and not after it, so the caller can look at the state in between.
      if (Screen().isPromptShown) Throw("|");
      // The first dart stops the wheel and does not count. The other two make 20, which lies
      // within 10 to 30, or 60, which is too much.
      Throw(penalty == 'o' ? "S1 S10 S10" : "S1 T20");
      pilot.WaitFor([] { return Screen().isPromptShown || Game().HasWinner(); });
    }
  }
};

TEST(SoccerWheel, TheAngleGivesPathAndDifficulty) {
  using enum Penalty::Path;
  // Below 40 degrees the shot goes right, from 40 to 140 inclusive through the middle, and beyond
  // that left. The lower maximum of 44 holds from 50 up to 70 and from 110 up to 130, with the
  // upper ends excluded.
  const struct {
    double angle;
    Penalty::Path path;
    int most;
  } cases[] = {{39.9, Right, 74},   {40, Middle, 74},  {49.9, Middle, 74},  {50, Middle, 44},
               {69.9, Middle, 44},  {70, Middle, 74},  {109.9, Middle, 74}, {110, Middle, 44},
               {129.9, Middle, 44}, {130, Middle, 74}, {140, Middle, 74},   {140.1, Left, 74}};
  for (const auto& row : cases) {
    // At() draws a row each time, so one has to be given for every case.
    Random::Give("row", {2});
    const Penalty penalty = Penalty::At(row.angle);
    EXPECT_EQ(penalty.path, row.path) << row.angle;
    EXPECT_EQ(penalty.most, row.most) << row.angle;
  }
}

TEST_F(Soccer, TheSumOfTheValidDartsDecides) {
  // Only the second and third dart are added up, and both ends of the range count: 5 + 5 = 10 and
  // 20 + 10 = 30 are goals, 9 and 31 are not. "S1 D16 S1" is over the top at 32 after two darts,
  // so the third is not taken.
  const struct {
    const char *darts, *scores;
    int thrown;
  } cases[] = {
      {"T20 S5 S4", "0 0", 3},
      {"T20 S5 S5", "1 0", 3},
      {"MISS S20 S10", "1 0", 3},
      {"S1 S20 S11", "0 0", 3},
      {"S1 D15 MISS", "1 0", 3},
      {"S1 D16 S1", "0 0", 2},
      {"S1 S20 S10 1 BACK BOUNCE OK |", "1 0", 3},  // nothing counts during the shot
      {"S1 S20 S10 PROMPT MISS BACK S1", "1 0", 3},
      {"S1 S20 S10 PROMPT BACK S20", "0 0", 3},
      {"S1 S20 S20 PROMPT BOUNCE", "1 0", 3},
      {"S1 S5 S20 PROMPT BOUNCE", "0 0", 3},
      {"S1 S20 MISS PROMPT BOUNCE", "1 0", 3},
      {"S1 T20 PROMPT BOUNCE S20", "1 0", 3},
      {"S1 2 BOUNCE S20 S1", "1 0", 3},
      {"S1 S5 BACK BACK S20 S5 S5", "1 0", 3},
  };
  for (const auto& row : cases) {
    Start();
    Throw(QString(row.darts) + " PROMPT");
    EXPECT_EQ(Scores(), row.scores) << row.darts;
    EXPECT_EQ(Game().DartsThrown(), row.thrown) << row.darts;
  }
}

TEST_F(Soccer, OkWaitsForTheWheelAndThenTakesTheShot) {
  for (const char* darts : {"OK", "S1 0.3 OK", "S1 S20 OK"}) {
    Start();
    Throw(darts);
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().curOrderPlayerIndex() == 1; }, 20)) << darts;
    // OK ends the turn with the darts thrown so far: 20 is within the range, while no scoring dart
    // means a save. The list must hold one shot, even when the wheel was still turning.
    EXPECT_EQ(Penalty::AllOf(*Manager().RecordOf(0)), QList{QString(darts).contains("S20")}) << darts;
  }
}

TEST_F(Soccer, TheMomentOfTheDartStopsTheWheel) {
  // No angles are given here, so the time of the dart decides. Two rows are drawn because the
  // wheel is stopped twice.
  StartGame("PARTY_SOCCER_PK draw.row=0,0");
  WaitUntilFree();
  Throw("0.5 S1 1.1");
  EXPECT_NEAR(Own().angle, 120, 5);
  EXPECT_EQ(Own().range.value(), QList({10, 30}));
  Throw("BACK 0.5 S1 1.1");  // to the left end, and back
  // After BACK the wheel starts from where it stood and passes the same angle on its return, with
  // more room for error over the longer way.
  EXPECT_NEAR(Own().angle, 120, 10);
  Throw("BACK");
  ExpectStillBehindMenuAndDisconnectBox([] { return Own().angle.value(); });
}

TEST_F(Soccer, ItEndsWhenASideCannotCatchUp) {
  const struct {
    const char *penalties, *ranking;
  } cases[] = {{"oxoxox", "0 1"}, {"xoxoxo", "1 0"}, {"oxoxooo", "0 1"}, {"xxxxxxxxxo", "1 0"}, {"ooooxxxxxxxxxxox", "0 1"}};
  // The shots alternate, and a game ends as soon as the shots left of five cannot make up the gap:
  // after "oxoxox" it is 3 to 0 with two left. The last case is level after five each, so a goal
  // there decides only when the other side has failed to answer it.
  for (const auto& row : cases) {
    Start();
    const QString penalties = row.penalties;
    Shoot(penalties.chopped(1));
    ASSERT_FALSE(Game().HasWinner()) << row.penalties;
    Shoot(penalties.last(1));
    ASSERT_TRUE(Game().HasWinner()) << row.penalties;
    WaitForRanking();
    EXPECT_EQ(Ranking(), row.ranking) << row.penalties;
  }
}

TEST_F(Soccer, WhoLeavesBeforeTheLastShotIsShownFindsItCounted) {
  const struct {
    const char *penalties, *darts, *ranking;
  } cases[] = {
      {"xxxxxxxxx", "S1 S10 S10", "1 0"}, {"oxoxo", "S1 T20", "0 1"}, {"xxxxxxxxx", "S1 T20", ""}, {"oxox", "S1 S10 S10", ""}};
  for (const auto& row : cases) {
    Start();
    Shoot(row.penalties);
    Throw("|");
    const QString shown = QString::number(Screen().Side(0).score) + ' ' + QString::number(Screen().Side(1).score);
    Throw(row.darts);
    // An empty ranking marks a game still open. "oxox" and a goal make 3 to 0, but the other side
    // has three shots left; "oxoxo" and a save leave it only two.
    const bool isDecided = *row.ranking;
    // The screen must not give the result away before the film of the shot, although the game
    // knows it already.
    EXPECT_EQ(QString::number(Screen().Side(0).score) + ' ' + QString::number(Screen().Side(1).score), shown);
    EXPECT_EQ(Game().IsDecided(), isDecided) << row.penalties << ' ' << row.darts;
    Game().LeaveGame();
    // Leaving now counts as breaking off only if the winner is open; otherwise the ranking is made
    // as if the shot had been seen.
    EXPECT_EQ(Manager().isAbortGame(), !isDecided);
    if (isDecided) EXPECT_EQ(Ranking(), row.ranking);
    Play(isDecided ? "until ranking" : "until chooseGame");
  }
}

TEST_F(Soccer, AnExtraRoundGoesWithTheShotThatBroughtIt) {
  Start("2v2");
  Shoot("ooxxxxxxxx");
  // Each team has one goal after five shots, so a sixth round is added; BACK takes away the shot
  // that led to it and the round with it.
  EXPECT_EQ(Manager().roundLimit(), 6);
  Throw("BACK");
  EXPECT_EQ(Manager().roundLimit(), 5);
  Throw("| 4");  // its misses are a save, and so the sudden death again
  Throw("| 4");
  EXPECT_EQ(Manager().roundLimit(), 6);
  Shoot("o");
  Play(R"(until soccerResult ; expect soccerResult/winnerName "Team 2" ; until ranking ; expect winnerName "Team 2")");
  EXPECT_EQ(Ranking(), "2 3 0 1");
  // Partners share the record: one goal early and one in the sudden death make 2, and the other
  // four of the six shots are fails.
  EXPECT_EQ(Result(2, "SCORE") + ' ' + Result(2, "GOAL") + ' ' + Result(2, "FAIL"), "2.00 2 4");
}

TEST_F(Soccer, AFilmComesBeforeTheShotAndSkippingItLosesNoGoal) {
  for (const char* skip : {"OK", "|"}) {
    StartGame("PARTY_SOCCER_PK angles=90 draw.row=0");
    // The first T20 only stops the wheel; the other darts make 70, which is a goal at this angle.
    // The film must be running while the shot has not begun, and skipping it must leave the goal
    // to be counted.
    Throw("T20 T20 S10");
    ASSERT_TRUE(pilot.WaitFor([] { return Screen().isAwardFilmShown.value(); }));
    EXPECT_EQ(Own().shot, 0);
    Throw(QString(skip) + " PROMPT");
    EXPECT_EQ(Scores(), "1 0");
  }
}

TEST_F(Soccer, TheDartsEffectIsOverBeforeTheRunUp) {
  Start();
  Throw("S1 S10 S10");
  // A value of 0 or more means that an effect is on screen, a negative one that there is none; the
  // two must not overlap with the run-up.
  EXPECT_GE(ShowTipsHandler::Inst()->shown, 0);
  ASSERT_TRUE(pilot.WaitFor([] { return Own().shot > 0; }));
  EXPECT_LT(ShowTipsHandler::Inst()->shown, 0);
}

TEST_F(Soccer, InRandomPlayTheGoalsAddUp) {
  StartGame("PARTY_SOCCER_PK players=2v2");
  for (int move = 0; move < 3000 && !Game().HasWinner(); ++move) {
    MakeRandomMove({"SB", "T20", "D15", "S20", "MISS"});
    for (int index = 0; index < 4; ++index) {
      const GameRecord& record = *Manager().RecordOf(index);
      ASSERT_EQ(record.CurScore, Penalty::AllOf(record).count(true));
      // Each round gone by must have left a shot in the record, whichever random mix of BACK, OK
      // and next player led there.
      ASSERT_GE(Penalty::AllOf(record).size(), Manager().curGameRoundIndex()) << "a turn has passed without its shot";
    }
  }
  EXPECT_TRUE(Game().HasWinner());
}

}  // namespace
