/*
 * Drives the screen for the rules of a game by taps and compares what it shows with what ends up
 * in the game's parameters. From the lobby, a test seats players with Seats(), opens a scene, taps
 * and leaves with Save() or the escape key; during a game, OpenPanel() brings up the same rules as
 * a panel over the board. The two differ in when a choice is stored, and much of the checking is
 * about that. The parameters belong to the one game manager, so a scene opened a second time
 * starts from what the first one left.
 */
#include "game/framework/robots/AIControllerUIHelper.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/SceneChanger.h"
#include "support/GameTest.h"

namespace {

using enum GAME_TYPE;
using Marks = std::array<int, 6>;

class RuleScreenTest : public GameTest {
protected:
  static CreateGameParam& Param() { return Manager().getGameParam(); }
  static PlayerGameSetting& Seat(int seat) { return *Param().playerSettings.at(seat); }

  // Makes a fresh game for one player per level. The players must be counted before their ratings
  // are set, as the loop goes through the seats just made; the ratings are what "byLevel" turns
  // into handicaps.
  static void Seats(GAME_TYPE type, const QList<float>& levels, bool areTeams = false) {
    Manager().DoCreateGame(GAME_MODE::VYD_PLAY);
    Param().SetPlayerCount(int(levels.size()));
    if (areTeams) Param().gameZizOravType = GAME_VYD_PLAY_TYPE::VYD_PLAY_2V2;
    Param().SetGameType(0, type);
    for (int seat = 0; seat < levels.size(); ++seat) UserMGR::Inst()->GetPlayUser(seat)->Rating = levels[seat];
  }

  void Open(const QString& scene) {
    SceneChanger::ToScene(scene);
    Play("wait 2 ; until ruleScreen");
  }

  // Enters the number key by key on the screen's own keypad, so the bounds are checked as they are
  // for a player.
  void Type(const QString& digits) {
    Play("tap startScore/value");
    for (QChar digit : digits) Play(QString("tap key") + digit);
    Play("tap enter");
  }

  void OpenPanel() { Play("tap menu ; tap OPENSETTING ; until ruleScreen 1"); }
  void Save() { Play("tap ruleScreen/ok ; wait 2 ; expect-state scenes.1 \"Lobby/PlayerSlots\""); }

  // Lists the stored points by seat, not by throwing order. A 0 stands for a player without a
  // start score of his own, who begins with the game's usual one.
  static QString Points() {
    QStringList points;
    for (const auto& setting : Param().playerSettings) points << QString::number(setting->points);
    return points.join(' ');
  }
};

TEST_F(RuleScreenTest, AllSetsEverybodyAndATabOnePlayer) {
  Seats(ZEROONE_501, {0, 0, 0});
  Open(SceneNames::Setting01);
  // The first tap is for all, those after side1 for the second player alone. Back on "all", the
  // field shows the span of the differing scores: 501 less one step is 481, so "481–501".
  Play("tap out/double ; tap side1 ; tap in/triple ; tap out/master ; tap startScore/less ; tap all");
  EXPECT_TRUE(Play("tree ruleScreen").contains("501 rules"));
  EXPECT_EQ(Play("text startScore/value"), "481–501");
  Save();
  EXPECT_EQ(Points(), "0 481 0");
  EXPECT_EQ(Seat(0).roundOUT, RoundCondition::DOUBLE);
  EXPECT_EQ(Seat(1).roundOUT, RoundCondition::MASTER);
  EXPECT_EQ(Seat(2).roundOUT, RoundCondition::DOUBLE);
  EXPECT_EQ(Seat(1).roundIN, RoundCondition::TRIPLE);
  EXPECT_EQ(Seat(2).roundIN, RoundCondition::OPEN);

  Open(SceneNames::Setting01);
  Save();
  EXPECT_EQ(Points(), "0 481 0") << "a second look loses nothing";
  EXPECT_EQ(Seat(1).roundOUT, RoundCondition::MASTER);
}

TEST_F(RuleScreenTest, TypedStartScoresKeepToTheirBounds) {
  struct Case {
    GAME_TYPE type;
    const char* typed;
    bool isTaken;
  };
  // The edges of both ranges: 301 takes 181 to 301 and refuses 180 and 302, while cricket takes 0
  // to 280 and refuses 281.
  const Case cases[] = {{ZEROONE_301, "180", false},      {ZEROONE_301, "181", true},       {ZEROONE_301, "301", true},
                        {ZEROONE_301, "302", false},      {ZEROONE_1501, "1111", true},     {CRICKET_STCRICKET, "0", true},
                        {CRICKET_STCRICKET, "280", true}, {CRICKET_STCRICKET, "281", false}};
  for (const auto& [type, typed, isTaken] : cases) {
    SCOPED_TRACE(typed);
    Seats(type, {0});
    Open(type == CRICKET_STCRICKET ? SceneNames::SettingCricket : SceneNames::Setting01);
    Type(typed);
    if (!isTaken) Play("expect messageBox/title \"Starting score\" ; tap CONFIRM ; key escape");
    // A refused number leaves the field as it was before typing: 301 for that game and 0 for
    // cricket.
    EXPECT_EQ(Play("text startScore/value"), isTaken ? typed : type == ZEROONE_301 ? "301" : "0");
    Save();
  }
}

TEST_F(RuleScreenTest, AHandicapBelowTheBoundsStaysGoodUnlessItIsManual) {
  Seats(ZEROONE_501, {18, 0, 15.6f});
  Open(SceneNames::Setting01);
  // Going from byLevel to byHand keeps the computed numbers but puts them under the bounds for
  // typed ones, so the 3 of the weakest player is now refused.
  Play("tap byLevel ; tap byHand ; tap out/double ; tap ruleScreen/ok ; tap CONFIRM");
  EXPECT_EQ(Play("text startScore/value"), "3") << "the refused player is shown";
  EXPECT_EQ(Seat(1).points, 0);
  // The refused OK has stored the out rule but not the points.
  EXPECT_EQ(Seat(1).roundOUT, RoundCondition::DOUBLE);

  Play("tap byLevel");
  Save();
  EXPECT_EQ(Points(), "0 3 441");
  // Opening and saving again must not check the 3 as if it had been typed, or a handicap by level
  // could be saved only once.
  Open(SceneNames::Setting01);
  Save();
  EXPECT_EQ(Points(), "0 3 441");
}

TEST_F(RuleScreenTest, BackKeepsOnlyTheBullAndDefaultsClearAll) {
  Seats(ZEROONE_501, {0, 0});
  Seat(0).points = 301;
  Open(SceneNames::Setting01);
  // Here the bull is stored by the tap itself and outlives the escape key, while the out rule
  // waits for OK and is lost.
  Play("tap bull25 ; tap out/double ; key escape ; wait 2 ; expect-state scenes.1 \"Lobby/PlayerSlots\"");
  EXPECT_EQ(Seat(1).bullscore_ingame, BULL::TYPE2550);
  EXPECT_EQ(Seat(1).roundOUT, RoundCondition::OPEN);

  Open(SceneNames::Setting01);
  Play("tap defaults");
  EXPECT_EQ(Seat(1).bullscore_ingame, BULL::TYPE5050);
  // The defaults act without OK in the lobby: the 301 given to the first seat is gone already.
  EXPECT_EQ(Points(), "0 0");
}

TEST_F(RuleScreenTest, CricketTeamsGetWhatTheirTabShows) {
  Seats(CRICKET_STCRICKET, {14, 16, 11, 13}, true);
  Open(SceneNames::SettingCricket);
  // Teams have one tab each, so there is no side2: side0 writes to seats 0 and 1, side1 to seats 2
  // and 3.
  Play("expect-shown side2 no ; tap byLevel ; tap side1 ; tap mark18 ; tap side0 ; tap mark20");
  Save();
  EXPECT_EQ(Points(), "0 0 24 24");
  for (int seat : {0, 1}) EXPECT_EQ(Seat(seat).CricketMarkSetting, (Marks{1, 0, 0, 0, 0, 0}));
  // The marks run from 20 down, so 18 is the third value and 17 the fourth. Nobody tapped 17, so
  // its mark comes from the level.
  for (int seat : {2, 3}) EXPECT_EQ(Seat(seat).CricketMarkSetting, (Marks{0, 0, 3, 1, 0, 0}));

  Open(SceneNames::SettingCricket);
  Play("tap mark17 ; tap mark15 ; tap mark15");  // for all: where they differ, the first tap clears
  Save();
  EXPECT_EQ(Seat(0).CricketMarkSetting, (Marks{1, 0, 0, 0, 0, 2}));
  EXPECT_EQ(Seat(3).CricketMarkSetting, (Marks{0, 0, 3, 0, 0, 2}));

  Open(SceneNames::SettingCricket);
  // The way through byLevel back to byHand leaves the second team its 24 points but none of the
  // marks set before.
  Play("tap byLevel ; tap byHand");
  Save();
  EXPECT_EQ(Points(), "0 0 24 24");
  EXPECT_EQ(Seat(3).CricketMarkSetting, Marks{});
}

TEST_F(RuleScreenTest, AGameWithNothingToSetIsNoDeadEnd) {
  const std::pair<GAME_TYPE, const char*> cases[] = {{COUNTUP_STANDARD, SceneNames::Setting01},
                                                     {CRICKET_CUTTHROAT, SceneNames::SettingCricket},
                                                     {PRACTICE_HALFIT, SceneNames::SettingBullHunter}};
  for (const auto& [type, scene] : cases) {
    Seats(type, {0, 0});
    Open(scene);
    // With nothing to choose, a notice takes the place of the fields, and OK must still lead back
    // to the lobby.
    Play("expect-shown noRules yes ; expect-shown startScore no ; expect-shown bull25 no");
    Save();
  }
}

TEST_F(RuleScreenTest, OtherGamesTakeDifficultyAndBullAtOnce) {
  Seats(PRACTICE_ROUNDACLOCK, {0});
  Open(SceneNames::SettingBullHunter);
  Play("expect-shown bull25 no ; tap \"Backwards\"");
  // Read before Save(), because the tap alone has to store the difficulty.
  EXPECT_EQ(Param().gameDifficulty, Difficulty::MIDDLE);
  Save();

  Seats(BULLHUNTER_2550, {0});
  Open(SceneNames::SettingBullHunter);
  Play("expect-shown bull25 no ; tap \"Hard\"");
  EXPECT_EQ(GameMGR::Inst()->getGameParam().gameDifficulty, Difficulty::HARD);
  Play("tap ok ; wait 2");

  Seats(COUNTUP_BULL, {0});
  Open(SceneNames::SettingBullHunter);
  Play("expect-shown difficulty no ; tap bull25");
  EXPECT_FALSE(GlobalGameSetting::Get().singleBullScore_50());
}

TEST_F(RuleScreenTest, ARobotHasTheLevelOfItsAverage) {
  Seats(ZEROONE_501, {18, 18, 0});
  // The second player's own rating of 18 equals the first one's and would give no handicap; the
  // 351 below shows that the robot's level is used instead.
  for (const int seat : {1, 2}) AIControllerUIHelper::SeatRobot(seat, seat == 1 ? 5 : 3);
  Open(SceneNames::Setting01);
  Play("tap byLevel");
  Save();
  EXPECT_EQ(Points(), "0 351 141");
}

TEST_F(RuleScreenTest, InAGameTabsAreInThrowingOrderAndOkStartsAnew) {
  Play("game ZEROONE_501 players=2 ; tap menu ; tap EXCAHNGEPLAYER ; wait 7");
  UserMGR::Inst()->GetPlayUser(0)->Rating = 5;
  OpenPanel();
  Play("tap byLevel ; tap side0 ; tap out/master ; tap ruleScreen/ok ; wait 7 ; expect-shown ruleScreen no");
  // Scores() goes by throwing order and Points() by seat. After the exchange seat 1 throws first,
  // so its 351 stands first here and second there, and the tab side0 has written to seat 1.
  EXPECT_EQ(Scores(), "351 501");
  EXPECT_EQ(Points(), "0 351");
  EXPECT_EQ(Seat(1).roundOUT, RoundCondition::MASTER);
  EXPECT_EQ(Screen().outRule.value(), "master");
}

TEST_F(RuleScreenTest, InAGameBackChangesNothingAndLeavesTheMenuItsKey) {
  Play("game ZEROONE_501 players=2 points=301,501");
  OpenPanel();
  // Unlike in the lobby, even the defaults wait for OK here, so the running game keeps its 301.
  Play("tap defaults ; tap out/double ; key escape ; expect-shown ruleScreen no");
  EXPECT_EQ(Seat(0).points, 301);
  EXPECT_EQ(Seat(0).roundOUT, RoundCondition::OPEN);

  // Once the panel has gone, the same key must reach the menu again, or OPENSETTING could not be
  // tapped.
  Play("key escape ; tap OPENSETTING ; expect startScore/value \"301–501\" ; tap ruleScreen/back ; expect-shown ruleScreen no");
}

TEST_F(RuleScreenTest, CricketStartsAnewWithTheGivenMarksAndPoints) {
  Play("game CRICKET_STCRICKET players=2");
  OpenPanel();
  Play("tap side0 ; tap mark20 ; tap mark20 ; tap startScore/more ; tap ruleScreen/ok ; wait 7");
  Throw("D20");
  // Two given marks and the two of D20 make four: three close the 20 and the fourth scores 20,
  // which with the 10 from one step of the start score makes 30.
  EXPECT_EQ(Scores(), "30 0");
}

TEST_F(RuleScreenTest, CountUpTakesTheSingleBullFromItsPanel) {
  Play("game COUNTUP_STANDARD players=2 bull=5050");
  OpenPanel();
  Play("tap bull25 ; tap ruleScreen/ok ; wait 7");
  Throw("SB");
  EXPECT_EQ(Scores(), "25 0");
}

TEST_F(RuleScreenTest, TheFirstDartClosesThePanel) {
  Play("game ZEROONE_501 players=2");
  OpenPanel();
  Throw("T20");
  Play("expect-shown ruleScreen no");
  // The dart that closes the panel also counts: 501 - 60 = 441.
  EXPECT_EQ(Scores(), "441 501");
}

}  // namespace
