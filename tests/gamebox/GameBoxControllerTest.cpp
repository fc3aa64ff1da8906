/*
 * Drives the game box controller call by call, without a running game, and checks what reaches the
 * accessory. The controller reads the test's game and averages through two callbacks, so a test
 * changes those members first and then makes the call that should show them. Small helpers bundle
 * the calls for a turn, a dart or an undo. Results are checked either as raw frames with Sent(),
 * which also uses up what was written so far, or as the text of a drawing.
 */
#include "gamebox/GameBoxController.h"
#include "gamebox/GameBoxFixture.h"
#include "shell/GameTypeList.h"

using enum GAME_TYPE;
using enum RoundCondition;

namespace {

// The flag handed on is isMiss, so a hit is false.
constexpr bool hit = false, miss = true;

// Plays the part of the listener.
class GameBoxCalls : public GameBoxFixture {
protected:
  void SetUp() override {
    GameBoxFixture::SetUp();
    // Both callbacks read the members at the time of the call, so a test may change game or
    // averages later without registering again. With four averages, thrower has to stay within 0
    // to 3.
    GameBoxController::Inst()->readGame = [this] { return game; };
    GameBoxController::Inst()->readAverages = [this] { return averages[game.thrower]; };
    Seat({501, 501});
  }

  static GameBoxController& Box() { return *GameBoxController::Inst(); }

  // Replaces the whole game, so the thrower goes back to its default too. Uid and side are worked
  // out before the append, while the size is still the new player's index: the third player gets
  // uid 102 and side 2.
  void Seat(const QList<int>& scores) {
    game = {};
    for (const int score : scores) {
      ShownGame::Player player;
      player.uid = 100 + game.players.size();
      player.side = int(game.players.size());
      player.startScore = player.score = score;
      player.setting.bullscore_ingame = BULL::TYPE2550;
      game.players.append(player);
    }
  }

  // Drops the frames of the start, so that the next Sent() holds just what later calls wrote.
  void Start(GAME_TYPE type) {
    Box().Re_GameBox_OnStartGame(type);
    Sent();
  }

  // The thrower has to be set first, because the calls take no player and can learn him only from
  // the game.
  void Turn(int thrower) {
    game.thrower = thrower;
    Box().Re_Gamebox_OnNextPlayerGameBoxDarts();
    Box().Re_GameBox_ChangePlayerGameBoxSignLight();
    Box().Re_GameBox_InitialGameBoxHitStepForGeneralMode();
    Box().Re_GameBox_ClearNextPlayerGameBoxHitMark();
    Box().Re_GameBox_InitialGameBoxHitStep();
  }

  void Throw(std::initializer_list<bool> darts) {
    for (const bool isMiss : darts) {
      Box().Re_GameBox_AddOneGameBoxDart();
      Box().Re_Record_AddOneDartRecord();
      Box().Re_GameBox_AddOneGameBoxHitMarkLight(isMiss);
    }
  }

  void Undo() {
    Box().Re_GameBox_RemoveOneGameBoxDart();
    Box().Re_Record_RemoveOneDartRecord();
    Box().Re_GameBox_RemoveOneGameBoxHitMarkLight();
  }

  // The clear call comes before the mark and gets the number of this dart, so dart 21 can empty
  // the slots and still light its own mark. A miss counts as a dart but lights nothing.
  void ThrowInGeneralMode(int count, bool isMiss) {
    Box().Re_GameBox_AddOneGameBoxDart();
    Box().Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(count);
    if (!isMiss) Box().Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(count);
  }

  // Leaves a count of one dart, from two hits and one undo, with player index 1 as the thrower.
  // The test without an accessory builds on both.
  void CallEverything() {
    Turn(1);
    Throw({hit, hit});
    Undo();
    Box().Re_GameBox_UpdatePlayerGameBoxScores(1);
    Box().Re_GameBox_UpdatePlayerGameBoxScoresForIndex(0, 1);
    Box().Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(1);
    Box().Re_GameBox_UpdatePlayerGameBoxInOutType(DOUBLE, DOUBLE);
    Box().Re_GameBox_ShowGameAverage();
    Box().Re_GameBox_ShowNextPlayerAverage();
    Box().Re_GameBox_ShowGameBoxAverageForGeneralMode(1, 1);
    Box().Re_GameBox_ShowSuggestOutOrAverage(double16, 32);
    Box().Re_GameBox_ShowNextPlayerSuggestOutOrAverage(double16);
    Box().Re_GameBox_ClearNextPlayerGameBoxHitMarkGeneralMode(21);
    Box().Re_GameBox_AddOneGameBoxHitMarkLightForGeneralMode(1);
    Box().Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(0);
    Box().Re_GameBox_CreateCricketTarget({20, 19, 18, 17, 16, 15, 25});
    Box().Re_GameBox_CreatePerCricketTarget(0, 20);
    Box().Re_GameBox_HitOneCricketMark(1, 1, 1);
    Box().Re_GameBox_CreateScramCricketHalfPartMarks();
    Box().Re_GameBox_ClearScramCricketMarks(1);
    Box().Re_GameBox_OnAllPlayerFinishedGame({100, 101});
  }

  ShownGame game;
  std::array<ShownGame::Averages, 4> averages;
  const QList<GameBoxDart> double16 = {{16, 2}};
};

TEST_F(GameBoxCalls, StartOf501IsOnePacketOfFifteenFrames) {
  game.players[0].setting.roundOUT = DOUBLE;
  // Not Start(), which would use up the frames. A line break in the expected text separates
  // packets, so the last frame travels in a packet of its own.
  Box().Re_GameBox_OnStartGame(ZEROONE_501);
  EXPECT_EQ(Sent(),
            "51 39 05 00 00 99 99 99 51 39 05 01 02 99 99 99 51 39 05 02 00 99 99 99 51 39 05 03 00 99 99 99 "
            "51 39 05 15 01 06 99 99 51 39 05 16 00 6D 3F 06 51 39 05 1F 00 5B 99 99 51 39 05 20 00 6D 3F 06 "
            "51 39 05 0D 00 00 99 99 51 39 05 0E 5E 78 99 99 51 39 05 0F 3F 3F 99 99 51 39 05 10 00 00 99 99 "
            "51 39 05 11 73 5E 99 99 51 39 05 12 3F 3F 99 99 51 39 05 13 3F 3F 99 99\n"
            "51 39 05 03 00 99 99 99");
}

TEST_F(GameBoxCalls, EachFamilyHasItsStartLayout) {
  Seat({1101, 40});
  // The settings are the same for each case, so the differences come from the game type. Count-up
  // leaves out the out lamp, cricket lights none, and BULLHUNTER_2550 stays without 50/50 although
  // the setting is TYPE5050. Practice begins at 0 instead of 1101 and 40.
  game.players[0].setting = {.roundIN = DOUBLE, .roundOUT = MASTER, .bullscore_ingame = BULL::TYPE5050};
  const std::string players = " | *1 1101 ....... | _2 _40 .......";
  const std::pair<GAME_TYPE, std::string> cases[] = {
      {ZEROONE_1101, "darts 0 DI MO 50/50 | __ DT 00 __ PD 00 00" + players},
      {COUNTUP_BULL, "darts 0 DI 50/50 | __ DT 00 __ PD 00 00" + players},
      {BULLHUNTER_2550, "darts 0 | __ DT 00 __ BR 00 00" + players},
      {BULLHUNTER_5050, "darts 0 50/50 | __ DT 00 __ BR 00 00" + players},
      {CRICKET_HIDDEN, "darts 0 | __ __ __ __ __ __ __" + players},
      {PRACTICE_HALFIT, "darts 0 | __ DT 00 __ RD 00 00 | *1 __0 ....... | _2 __0 ......."},
  };
  for (const auto& [type, shown] : cases) {
    Start(type);
    EXPECT_EQ(Shown(), shown);
  }
}

TEST_F(GameBoxCalls, MasterInIsDarkAtTheStartAndLitLater) {
  game.players[0].setting.roundIN = MASTER;
  Start(ZEROONE_501);
  EXPECT_EQ(Lamps(), "darts 0");
  Box().Re_GameBox_UpdatePlayerGameBoxInOutType(MASTER, TRIPLE);
  EXPECT_EQ(Lamps(), "darts 0 DI");
  Box().Re_GameBox_UpdatePlayerGameBoxInOutType(OPEN, MASTER);
  EXPECT_EQ(Lamps(), "darts 0 MO");
}

TEST_F(GameBoxCalls, OtherGamesAndLockedOnesSendNothing) {
  for (const GAME_TYPE type : {UNKNOW, MATCH_FRIENDLY, MATCH_OPTION, BULL_CHALLENGE, APP_Basketball_CountUp_30S}) {
    // Not Start() here, because the start itself must send nothing either.
    Box().Re_GameBox_OnStartGame(type);
    CallEverything();
    EXPECT_EQ(Sent(), "") << int(type);
    EXPECT_EQ(Box().Re_GameBox_GetCurrentGameBoxDart(), 0);
  }
  // Starts a game that does send, so that the silence afterwards is due to the lock.
  Start(ZEROONE_501);
  Box().Lock();
  CallEverything();
  EXPECT_EQ(Sent(), "");
}

TEST_F(GameBoxCalls, WithoutAnAccessoryNothingIsWrittenButDartsAreCounted) {
  Play("board off");
  Play("board Kite");
  Box().Re_GameBox_OnStartGame(ZEROONE_501);
  CallEverything();
  Box().ClearGameBox();
  EXPECT_EQ(Sent(), "");
  EXPECT_EQ(Box().Re_GameBox_GetCurrentGameBoxDart(), 1);

  Play("board 02 00 00 00 03 01 01 02");
  // The count of 1 was kept, so this is the second dart of the turn and the second mark in its
  // slot. Just the two packets of the dart are written, without a start layout.
  Throw({hit});
  EXPECT_EQ(Sent(), "51 39 05 03 01 99 99 99\n51 39 05 21 03 99 99 99");
}

TEST_F(GameBoxCalls, AMissLightsNoMarkAndItsUndoTakesNone) {
  Start(ZEROONE_501);
  Throw({hit, miss, hit});
  EXPECT_EQ(Lamps() + Player(1), "darts 3*1 501 2......");
  Undo();
  EXPECT_EQ(Lamps() + Player(1), "darts 2*1 501 1......");
  Sent();
  // Takes back the miss: the count falls from 2 to 1, and the mark slot is written again with the
  // one mark it had.
  Undo();
  EXPECT_EQ(Sent(), "51 39 05 03 02 99 99 99\n51 39 05 17 02 99 99 99");
  Undo();
  // No dart is left to take back, so this must change nothing. In the same way the fourth dart
  // below leaves the count at 3.
  Undo();
  EXPECT_EQ(Lamps() + Player(1), "darts 0*1 501 .......");
  Throw({hit, hit, hit, hit});
  EXPECT_EQ(Box().Re_GameBox_GetCurrentGameBoxDart(), 3);
}

TEST_F(GameBoxCalls, MarksFillSevenSlotsAndGoDarkAtTheEighthTurn) {
  Start(ZEROONE_501);
  for (int round = 0; round < 7; ++round) {
    Turn(0);
    // The second flag means a miss in even rounds, so those turns give 1 mark and the odd ones 2,
    // which makes 1212121.
    Throw({hit, round % 2 == 0, miss});
    Turn(1);
    Throw({hit, hit, hit});
  }
  EXPECT_EQ(Player(1), "_1 501 1212121");
  // The eighth turn empties the thrower's slots alone; player 2 keeps his seven.
  Turn(0);
  Throw({hit});
  EXPECT_EQ(Player(1), "*1 501 1......");
  EXPECT_EQ(Player(2), "_2 501 3333333");
}

TEST_F(GameBoxCalls, TheGeneralModeClearsWithTheTwentyFirstDart) {
  Start(PRACTICE_HALFIT);
  for (int count = 1; count <= 20; ++count) {
    // Darts 1, 4, 7 and so on up to 19 begin a turn, so dart 20, the miss, is the second of the
    // seventh turn.
    if (count % 3 == 1) Turn(1);
    ThrowInGeneralMode(count, count == 20);
  }
  Box().Re_GameBox_UpdatePlayerGameBoxScoresForGeneralMode(40);
  // Must leave no trace: in this mode the score comes from the call above, and 40 stays.
  Box().Re_GameBox_UpdatePlayerGameBoxScores(77);
  // The dart field has two digits, so 120 shows as 99.
  Box().Re_GameBox_ShowGameBoxAverageForGeneralMode(120, 7);
  Box().Re_GameBox_RemoveOneGameBoxDart();
  // The argument is the number of darts left after the undo: 19 darts make six full slots and one
  // mark in the seventh.
  Box().Re_GameBox_RemoveOneGameBoxHitMarkLightForGeneralMode(19);
  EXPECT_EQ(Shown(), "darts 1 | __ DT 99 __ RD 07 00 | _1 __0 ....... | *2 _40 3333331");
  ThrowInGeneralMode(20, hit);
  // Clears the slots and then lights the seventh, which holds three marks by now.
  ThrowInGeneralMode(21, hit);
  EXPECT_EQ(Player(2), "*2 _40 ......3");
}

TEST_F(GameBoxCalls, AveragesRoundHalvesUpAndArePaddedAfterwards) {
  Start(ZEROONE_501);
  // 107 / 40.f is a float slightly below 2.675 and must still show as 02 68, so the rounding has
  // to tolerate that error. 9.996 carries over into the whole part.
  const std::tuple<int, double, std::string> cases[] = {
      {3, 100.0 / 3, "03 __ PD 33 33"}, {8, 0.125, "08 __ PD 00 13"},  {40, 107 / 40.f, "40 __ PD 02 68"},
      {99, 9.996, "99 __ PD 10 00"},    {120, 60.0, "99 __ PD 60 00"}, {0, 0.0, "00 __ PD 00 00"},
  };
  for (const auto& [darts, average, row] : cases) {
    averages[0].darts = darts;
    averages[0].ppd = average;
    Box().Re_GameBox_ShowGameAverage();
    EXPECT_EQ(Row(), "__ DT " + row);
  }
}

TEST_F(GameBoxCalls, EachFamilyShowsItsOwnAverage) {
  game.thrower = 1;
  averages[1].darts = 6;
  averages[1].ppd = 16.5;
  averages[1].mpr = 2.5;
  averages[1].bpr = 1.5;
  const std::tuple<GAME_TYPE, std::string, std::string> cases[] = {
      {COUNTUP_STANDARD, "__ DT 06 __ PD 16 50", "__ DT 06 __ PD 16 50"},
      {BULLHUNTER_2550, "__ DT 06 __ BR 01 50", "__ DT 06 __ BR 01 50"},
      {CRICKET_STCRICKET, "__ __ __ __ __ __ __", "__ DT 06 __ MP 02 50"},
  };
  for (const auto& [type, afterDart, atTurnStart] : cases) {
    Start(type);
    Box().Re_GameBox_ShowGameAverage();
    EXPECT_EQ(Row(), afterDart);
    // The new start resets the row; otherwise the result of the call above could pass for the one
    // below.
    Start(type);
    Box().Re_GameBox_ShowNextPlayerAverage();
    EXPECT_EQ(Row(), atTurnStart);
  }
}

TEST_F(GameBoxCalls, TheFinishShowsFrom180DownWithADartInHand) {
  // bigFish adds up to 170 and is nevertheless shown for 180. The row depends on the limit, on a
  // dart in hand and on a list that isn't empty, not on the sum.
  const QList<GameBoxDart> bigFish = {{20, 3}, {20, 3}, {25, 2}}, singleFirst = {{5, 1}, {4, 2}};
  const std::string average = "__ DT 00 __ PD 00 00";
  Start(ZEROONE_501);
  Box().Re_GameBox_ShowSuggestOutOrAverage(double16, 32);
  EXPECT_EQ(Sent(),
            "51 39 05 0D 00 09 99 99 51 39 05 0E 06 7D 99 99 51 39 05 0F 00 40 99 99 51 39 05 10 40 40 99 99 "
            "51 39 05 11 00 40 99 99 51 39 05 12 40 40 99 99 51 39 05 13 00 00 99 99");
  Box().Re_GameBox_ShowSuggestOutOrAverage(bigFish, 181);
  EXPECT_EQ(Row(), average);
  Box().Re_GameBox_ShowSuggestOutOrAverage(bigFish, 180);
  EXPECT_EQ(Row(), "_# 20 _# 20 _= 25 __");
  Box().Re_GameBox_ShowSuggestOutOrAverage({}, 169);
  EXPECT_EQ(Row(), average);
  Throw({hit, hit});
  // One dart is in hand and the suggestion needs two, yet it is shown as given, with dashes in the
  // last place.
  Box().Re_GameBox_ShowSuggestOutOrAverage(singleFirst, 13);
  EXPECT_EQ(Row(), "__ 05 _= 04 _- -- __");
  Throw({hit});
  Box().Re_GameBox_ShowSuggestOutOrAverage(double16, 32);
  EXPECT_EQ(Row(), average);
}

TEST_F(GameBoxCalls, AThrowerWithoutDartsGetsHisOwnRow) {
  Seat({501, 32, 301});
  Start(ZEROONE_501);
  Turn(1);
  // This call gets no score, so it has to come from the seated player: 32 is within the limit and
  // shows the finish, while 301 shows the average.
  Box().Re_GameBox_ShowNextPlayerSuggestOutOrAverage(double16);
  EXPECT_EQ(Row(), "_= 16 _- -- _- -- __");
  Turn(2);
  Box().Re_GameBox_ShowNextPlayerSuggestOutOrAverage(double16);
  EXPECT_EQ(Shown(), "darts 0 | __ DT 00 __ PD 00 00 | _1 501 ....... | _2 _32 ....... | *3 301 .......");
}

TEST_F(GameBoxCalls, CricketShowsTargetsMarksAndClosedNumbers) {
  Seat({0, 0});
  Start(CRICKET_HIDDEN);
  // A target of -1 shows as dashes, and both 50 and 25 show as BL.
  Box().Re_GameBox_CreateCricketTarget({20, -1, 5, -1, 50, 15, 25});
  // Targets count from 0 here, so 7 lands in the fourth place. HitOneCricketMark numbers players
  // and slots from 1, and its fourth mark shows as X.
  Box().Re_GameBox_CreatePerCricketTarget(3, 7);
  for (int marks = 1; marks <= 4; ++marks) Box().Re_GameBox_HitOneCricketMark(2, marks, marks);
  Box().Re_GameBox_UpdatePlayerGameBoxScoresForIndex(1, 60);
  EXPECT_EQ(Shown(), "darts 0 | 20 -- 05 07 BL 15 BL | *1 __0 ....... | _2 _60 123X...");
}

TEST_F(GameBoxCalls, ScramHandsTheFullMarksToTheOtherPlayer) {
  Start(CRICKET_SCRAM);
  Box().Re_GameBox_CreateScramCricketMarks(1);
  EXPECT_EQ(Player(1), "*1 501 3333333");
  Box().Re_GameBox_ClearScramCricketMarks(1);
  Box().Re_GameBox_CreateScramCricketHalfPartMarks();
  EXPECT_EQ(Player(1) + Player(2), "*1 501 ......._2 501 3333333");
  Sent();
  // Two players are seated, so there is no number 3 to clear.
  Box().Re_GameBox_ClearScramCricketMarks(3);
  EXPECT_EQ(Sent(), "");
}

TEST_F(GameBoxCalls, TargetsAndMarksAlsoComeInTwoParts) {
  Seat({0, 0});
  Start(CRICKET_SCRAM);
  // Both parts get all seven targets: the upper one draws the first four, the lower one the last
  // three.
  Box().Re_GameBox_CreateCricketTargetUpPart({1, 2, 3, 4, 5, 6, 7});
  Box().Re_GameBox_CreateCricketTargetDownPart({20, 19, 18, 17, 16, 15, 25});
  Box().Re_GameBox_CreateScramCricketMarksUpPart(1);
  Box().Re_GameBox_CreateScramCricketMarksDownPart(2);
  EXPECT_EQ(Shown(), "darts 0 | 01 02 03 04 16 15 BL | *1 __0 3333... | _2 __0 ....333");
}

TEST_F(GameBoxCalls, PlacingsReplaceTheScoresUntilAllGoesDark) {
  Seat({301, 301, 1101, 301});
  Start(ZEROONE_301);
  // The list holds uids in finishing order: 101 leads, so the second seat shows 1ST, and 100 comes
  // third, so the first seat shows 3RD.
  Box().Re_GameBox_OnAllPlayerFinishedGame({101, 102, 100, 103});
  EXPECT_EQ(Shown(), "darts 0 | __ DT 00 __ PD 00 00 | *1 3RD ....... | _2 1ST ....... | _3 2ND ....... | _4 4TH .......");
  Sent();
  Box().Lock();
  // Clearing has to get through the lock, or the finished game would stay lit.
  Box().ClearGameBox();
  EXPECT_EQ(Sent(), "51 39 05 00 00 99 99 99");
}

}  // namespace
