/*
 * Follows games from start to ranking and into the stored statistics: what is booked, when, for
 * whom, and what undoing the last dart takes back. The tests throw darts through the fixture, wait
 * for the ranking, and compare the accounts with the players' averages in memory. Others cover the
 * robot, the lost board, the OK key and a match of several legs. Booked totals grow over the games
 * of one test, so expected numbers depend on the games before.
 */
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "engine/Files.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "players/AGSDHandler.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "shell/SceneChanger.h"
#include "support/GameTest.h"

namespace {

class GameLife : public GameTest {
protected:
  // Games played and won, as the statistics have them.
  static QString Booked(qint64 uid) {
    // The text reads played/won: "2/1" is two games with one win.
    const QJsonObject account = AGSDHandler::GetAccount(uid);
    return QString("%1/%2").arg(account["TotalGame"].toInt()).arg(account["WinGame"].toInt());
  }
  void WaitForGame() {
    ASSERT_TRUE(pilot.WaitFor([] { return Manager().GetCurGame() && SceneChanger::IsIdle(); }));
  }
};

TEST_F(GameLife, FinishedGamesAreBookedOnceAndOutliveARestart) {
  // Player 2 wins the first game with 60 and player 1 the cricket game, so both end at 2/1. The
  // third game is aborted and adds no game, yet its average stays: T20 and S20 are 80 points in 2
  // darts, the 40 checked after the restart.
  StartGame("ZEROONE_501 points=60");
  Throw("S1 | T20");
  WaitForRanking();
  StartGame("CRICKET_STCRICKET");
  Throw("T20 T19 T18 | | T17 T16 T15 | | DB DB");
  WaitForRanking();
  StartGame("ZEROONE_301");
  Throw("T20 S20");
  Manager().DoAbortGame();
  UserFile::Inst()->isMuteSounds = true;
  UserFile::Inst()->SaveSoundMusicSetting();

  Restart();
  EXPECT_EQ(Booked(-1), "2/1");
  EXPECT_EQ(Booked(-2), "2/1");
  EXPECT_FLOAT_EQ(UserMGR::Inst()->GetDefaultLocalUser(0)->PPD, 40);
  // Seven scoring triples and doubles' worth of marks over eight darts come to more than 7 marks
  // per three darts.
  EXPECT_GT(UserMGR::Inst()->GetDefaultLocalUser(0)->MPR, 7);
  EXPECT_TRUE(UserFile::Inst()->isMuteSounds);
}

TEST_F(GameLife, LeavingAtTheWinnerPanelBooksTheGameOnce) {
  StartGame("ZEROONE_501 players=2v2 points=60 robots=0,0,3,0");
  // The last dart wins and the winner panel is up. Aborting there neither loses the result nor
  // books it again during the 10 seconds that follow. The robot in the third place gets no
  // booking, while its mate gets the defeat.
  Throw("T20 1");
  Manager().DoAbortGame();
  Throw("10");
  EXPECT_EQ(QStringList({Booked(-1), Booked(-2), Booked(-3), Booked(-4)}).join(' '), "1/1 1/1 0/0 1/0");
}

TEST_F(GameLife, AMatesDartsAreNotHisPartners) {
  StartGame("ZEROONE_301 players=2v2");
  // The team finishes with 180 + 3 + 118 = 301. The first mate has 298 points in 6 darts with the
  // finish of 118, the second 3 points in 3 darts. A figure taken from the team's record would
  // give nine darts to both.
  Throw("T20 T20 T20 | | S1 S1 S1 | | T20 S18 D20");
  WaitForRanking();
  const struct {
    qint64 uid;
    float average;
    int darts, ton80, finish;
  } mates[] = {{-1, 298 / 6.f, 6, 1, 118}, {-2, 1, 3, 0, 0}};
  for (const auto& [uid, average, darts, ton80, finish] : mates) {
    const QJsonObject account = AGSDHandler::GetAccount(uid), figures = account["01Game"].toObject();
    EXPECT_FLOAT_EQ(float(figures["PointPerDart"].toDouble()), average);
    EXPECT_FLOAT_EQ(Manager().getOrderPlayerByUID(uid)->userInfo->PPD, average);
    EXPECT_EQ(figures["LessDarts"], darts);
    EXPECT_EQ(account["Ton80"], ton80);
    EXPECT_EQ(account["BestFinish"], finish);
  }
  Play("expect-shown ranking/\"Longest run\" no");  // the team's has nine darts
}

// The app may not live to the end of film or prompt.
TEST_F(GameLife, ADecidedGameIsKeptWithItsLastDartAndGoesWithIt) {
  // A snapshot of the stored file and the averages in memory. Comparing the text shows a change in
  // either, down to one figure.
  const auto kept = [] {
    QStringList all = {Files::Read("localrecords.json").value_or("none")};
    for (const auto& player : Manager().OrderPlayers())
      all << QString("%1 %2 %3").arg(player->userInfo->PPD).arg(player->userInfo->MPR).arg(player->userInfo->Rating);
    return all.join('\n');
  };
  // In the fourth case 40 points are followed by 60 with 90 to go, a bust that ends the single
  // round. In the last one seven turns pass empty before the deciding dart of the eighth.
  const struct {
    const char *settings, *before, *last;
  } cases[] = {
      {"ZEROONE_501 points=120 entry=hand", "T20 S20", "D20"},
      {"ZEROONE_501 points=120 entry=hand players=2v2", "T20 S20", "D20"},
      {"MATCH_FRIENDLY legs=ZEROONE_301 points=120 entry=hand", "T20 S20", "D20"},
      {"ZEROONE_301 rounds=1 points=90 entry=hand", "| S20 S20", "T20"},  // by a bust
      {"COUNTUP_STANDARD players=1 entry=hand", "| 1 | 1 | 1 | 1 | 1 | 1 | 1 T20 T20", "T20"},
  };
  for (int games = 0; const auto& [settings, before, last] : cases) {
    SCOPED_TRACE(settings);
    StartGame(settings);
    Throw(before);
    const QString then = kept(), scores = Scores();
    // The game is booked 0.2 seconds after the dart, before there is a winner. BACK must then
    // restore file, averages and scores exactly, and throwing the dart again must not count the
    // game twice. The counter runs on over the cases because they share one account.
    Throw(last + QString(" 0.2"));
    EXPECT_FALSE(Game().HasWinner());
    EXPECT_EQ(Booked(-1).section('/', 0, 0).toInt(), ++games);
    Throw("BACK 0.2");
    EXPECT_EQ(kept(), then);
    EXPECT_EQ(Scores(), scores);
    Throw(last + QString(" |"));
    WaitForRanking();
    EXPECT_EQ(Booked(-1).section('/', 0, 0).toInt(), games);
  }
}

TEST_F(GameLife, NeitherARobotNorOKPlaysBehindTheMenuOrTheRounds) {
  StartGame("ZEROONE_501 robots=3,0");
  Play("tap menu ; dart OK ; wait 10 ; tap GAMEDATA ; wait 10");
  EXPECT_EQ(Manager().RecordOf(0)->TotalVaildHits(), 0);
  // Escape closes the rounds, and the robot's first dart falls within the 3.1 seconds after it.
  Play("key escape ; wait 3.1");
  EXPECT_EQ(Game().DartsThrown(), 1);
}

TEST_F(GameLife, OnlyAGameMissesALostBoard) {
  StartGame("ZEROONE_501 points=60");
  // The notice appears while the winning dart's game is still on and must be gone at the ranking.
  // The next game starts with the board still off, so the notice returns until a board is
  // connected.
  Play("dart T20 ; board off ; until boardLost ; until ranking ; wait 1 ; expect-shown boardLost no");
  EXPECT_EQ(Booked(-1), "1/1");
  Play("tap playAgain ; until boardLost ; board Tern ; wait 1 ; expect-shown boardLost no");
}

// He who presses OK to end his turn must not lose the result.
TEST_F(GameLife, OKThatMeetsTheRankingByChanceLeavesItThere) {
  const char* games[] = {"game ZEROONE_501 players=1 points=60 ; dart T20",
                         "game ZEROONE_301 path=party players=1 points=181 ; dart T20 T20 S1 ; until prompt ; dart OK ; "
                         "until turnNotice ; dart T20 ; until winner ; dart OK"};
  for (const char* game : games) {
    Play(game);
    Play("until ranking");
    // The key arrives just as the ranking appears and must have no effect. A second later the same
    // key closes it.
    GMToolController::Inst()->OnRecvKey(KeyCode::ok);
    Play("wait 1 ; expect-shown ranking yes ; dart OK ; wait 1 ; expect-shown ranking no");
  }
}

TEST_F(GameLife, OKInTheStartShowOnlyEndsIt) {
  StartGame("ZEROONE_501 intro=on");
  // In a running turn OK would add misses. Here it ends the show and its sound, and 5 seconds
  // later there is still no dart.
  Throw("OK");
  EXPECT_FALSE(Screen().isStartShown);
  EXPECT_FALSE(SystemAudioTrackPlayer::Inst()->RoundEffectsTrackPlayer.IsPlaying());
  Throw("5");
  EXPECT_EQ(Manager().RecordOf(0)->TotalVaildHits(), 0);
}

TEST_F(GameLife, ABustLeavesNoPointsInTheStoredAverage) {
  StartGame("ZEROONE_501 points=100");
  // Player 2 throws 120 with 100 to go, so the whole turn is void and the average is 0, not 60.
  Throw("S20 | T20 T20 | T20 S20");
  WaitForRanking();
  EXPECT_EQ(Manager().getOrderPlayer(1)->userInfo->PPD, 0);
}

TEST_F(GameLife, AMatchOfThreeLegsFollowsThePlayers) {
  StartGame("ZEROONE_301 names=Ann,Bob");
  CreateGameParam& param = Manager().getGameParam();
  // The first entry turns the running set-up into a match and the three legs are appended behind
  // it, so they are played in this order.
  param.SetGameType(0, GAME_TYPE::MATCH_OPTION);
  for (GAME_TYPE leg : {GAME_TYPE::ZEROONE_301, GAME_TYPE::ZEROONE_501, GAME_TYPE::ZEROONE_301}) param.AddGameType(leg);
  AppMode::Inst()->isQuickStart = true;
  const GameRecordMGR& records = *GameRecordMGR::Inst();

  ASSERT_TRUE(Manager().DoStartGame());
  WaitForGame();
  // 180 + 121 makes 301. The second leg ends with 180 + 180 + 141 = 501 and levels the match, so
  // it isn't over yet.
  Throw("T20 T20 T20 | | T20 T20 S1");
  WaitForRanking();
  EXPECT_EQ(records.GetVSofMatchGame(), (std::array{1, 0}));

  ASSERT_TRUE(Manager().DoNextGame());
  WaitForGame();
  EXPECT_EQ(Manager().getOrderPlayer(0)->name(), "Bob") << "who is behind throws first";
  EXPECT_EQ(Scores(), "501 501");
  Throw("T20 T20 T20 | | T20 T20 T20 | | T20 T19 D12");
  WaitForRanking();
  EXPECT_FALSE(records.isGameOverOfMatchGame());

  ASSERT_TRUE(Manager().DoNextGame());  // the last leg waits for its own set-up
  Manager().DoStartGame();
  WaitForGame();
  Throw("| T20 T20 T20 | | T20 T20 S1");
  WaitForRanking();
  EXPECT_EQ(records.GetVSofMatchGame(), (std::array{1, 2}));
  EXPECT_TRUE(records.isGameOverOfMatchGame());
  EXPECT_EQ(Booked(-1), "3/2");
}

}  // namespace
