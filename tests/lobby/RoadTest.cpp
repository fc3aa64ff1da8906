#include "engine/Scenes.h"
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/setup/choice/LastChoice.h"
#include "game/setup/order/DragImage.h"
#include "game/setup/order/priority_offline2_Controller.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

// From the choice of games to the first dart, by finger.
class RoadTest : public AppTest {
protected:
  RoadTest() {
    StartResidents();
    SceneChanger::ToLogin();
    Play("until home ; board Tern ; tap play");
    Reach("chooseGame");
  }

  void Reach(const QString& screen) {
    pilot.WaitUntil(screen);
    pilot.WaitFor(SceneChanger::IsIdle);
    pilot.Frame();
  }
  void Go(const QString& lines, const QString& screen) {
    Play(lines);
    Reach(screen);
  }
  void ToOrder(const QString& lineUp) {
    Go("tap " + lineUp + " ; tap next", "playerSlots");
    Go("tap next", "throwOrder");
  }
  void SeatRobot(int seat) { Play(QString("tap seat%1/photo ; tap addRobot ; tap setRobot").arg(seat)); }

  static GameMGR& Manager() { return *GameMGR::Inst(); }
  static CreateGameParam& Param() { return Manager().getGameParam(); }
  static QString Order() {  // the guests' numbers
    QString order;
    for (const auto& player : Manager().OrderPlayers()) order += QString::number(-player->uid());
    return order;
  }
  QString ShownOrder() const {
    QString order;
    for (int place = 0; place < Param().PlayerCount(); ++place) order += pilot.Text(QString("place%1/name").arg(place)).back();
    return order;
  }
};

TEST_F(RoadTest, TheLampsNameTheRulesInForce) {
  Play("expect setUpTitle New game ; expect rulesInForce Open In · Open Out · Bull 50/50");
  Go("tap next", "playerSlots");
  Go("tap openRules", "ruleScreen");
  Go("tap out/double ; tap bull25 ; tap ok", "playerSlots");
  Play("expect rulesInForce Open In · Double Out · Bull 25/50");
}

TEST_F(RoadTest, AMatchSaysSoUntilItBegins) {
  Play("tap tab4 ; tap legs5 ; expect setUpTitle New game");
  Go("tap next", "playerSlots");
  Play("expect setUpTitle Best of 5");
  Go("tap next", "throwOrder");
  Play("expect setUpTitle Best of 5");
}

TEST_F(RoadTest, ADoubleTapSkipsNoScreenButStepsTwice) {
  Play("wait 1 ; double-tap next ; wait 1 ; expect-shown playerSlots yes");
  Go("tap openRules", "ruleScreen");
  Play("double-tap startScore/less ; double-tap ok ; wait 1 ; expect-shown playerSlots yes");
  EXPECT_EQ(Param().playerSettings[0]->points, 261);
}

TEST_F(RoadTest, ARobotTakesTheSeatAfterTheOneJustNamed) {
  Go("tap next", "playerSlots");
  Play("tap seat0/rename ; type Ann ; tap addRobot ; tap setRobot ; expect seat0/name Ann");
  EXPECT_TRUE(UserMGR::Inst()->GetPlayUser(1)->isAI);
}

TEST_F(RoadTest, UntilASeatIsChosenARobotTakesTheLastFreeOne) {
  Go("tap players4 ; tap next", "playerSlots");
  Play("tap addRobot ; tap setRobot ; expect seat3/name Robot-4 Lv1 ; expect seat0/name Player 1");
  Play("tap partners ; tap partner4 ; tap addRobot ; tap setRobot ; expect seat2/name Robot-3 Lv1 ; expect seat0/name CowBoy");
  Play("tap seat0 ; tap addRobot ; tap setRobot ; expect seat0/name Robot-1 Lv1");
  EXPECT_FALSE(pilot.Find("addRobot")->isEnabled());
}

TEST_F(RoadTest, ACharacterGetsHisNameBack) {
  Go("tap next", "playerSlots");
  Play("tap partners ; tap partner4 ; tap seat0/rename ; type A ; key backspace ; key escape ; expect seat0/name CowBoy");
  Play("tap seat0/rename ; type Ann ; key escape ; expect seat0/name Ann");
  Go("tap back", "chooseGame");
  Go("tap next", "playerSlots");
  Play("expect seat0/name CowBoy");
}

TEST_F(RoadTest, TheChoiceOpensAsItWasLeftWithFreshRules) {
  EXPECT_EQ(Param().gameTypes, QList{GAME_TYPE::ZEROONE_301});
  EXPECT_EQ(Param().PlayerCount(), 2);
  Go("tap ZEROONE_701 ; tap tab1 ; tap CRICKET_CUTTHROAT ; tap teams ; tap next", "playerSlots");
  Param().playerSettings[0]->points = 301;

  Go("key escape", "chooseGame");
  EXPECT_EQ(Param().gameTypes, QList{GAME_TYPE::CRICKET_CUTTHROAT});
  EXPECT_TRUE(Param().is_2vs2());
  EXPECT_EQ(Param().playerSettings[0]->points, 0);
  Play("tap tab0 ; tap players4");
  EXPECT_EQ(Param().gameTypes, QList{GAME_TYPE::ZEROONE_701});
  EXPECT_FALSE(Param().is_2vs2());
}

TEST_F(RoadTest, AGameOnlyOffersTheLineUpsThatCanPlayIt) {
  Play("tap players3 ; tap tab1 ; tap CRICKET_NOSCORE");
  EXPECT_EQ(Param().PlayerCount(), 2);
  EXPECT_TRUE(pilot.Find("players2")->property("chosen").toBool());
  EXPECT_FALSE(pilot.Find("players3")->isEnabled());
  EXPECT_TRUE(pilot.Find("teams")->isEnabled());
  Play("tap tab0");
  EXPECT_EQ(Param().PlayerCount(), 3);
}

TEST_F(RoadTest, WhatIsRememberedButNotOnOfferFallsBackToTheFirst) {
  Go("tap tab1 ; tap CRICKET_HIDDEN ; tap back", "home");
  Go("tap scoreBoard", "chooseGame");
  EXPECT_FALSE(pilot.IsShown("CRICKET_HIDDEN"));
  EXPECT_EQ(Param().GetGameType(0), GAME_TYPE::CRICKET_STCRICKET);

  Go("tap back", "home");
  LastChoice::Inst()->last_vyd_play_gameTitle_index = 9;
  LastChoice::Inst()->last_vyd_play_gameSelect_indexs[0] = 7;
  Go("tap play", "chooseGame");
  EXPECT_EQ(Param().GetGameType(0), GAME_TYPE::ZEROONE_301);
  EXPECT_FALSE(pilot.IsShown("messageBox"));
}

TEST_F(RoadTest, GamesOfOneTypeHaveRulesOfTheirOwn) {
  for (const auto& [game, words] : {std::pair{"PARTY_CASINO", "Stake up to"},
                                    {"dragonGate", "set the posts"},
                                    {"PARTY_DRINK", "Eight short games"},
                                    {"drinkSeries", "Eight games, drawn"}}) {
    Play(QString("tap tab6 ; tap %1 ; tap howToPlay").arg(game));
    EXPECT_TRUE(MessageBox::OnScreen()->message.contains(words)) << qPrintable(MessageBox::OnScreen()->message);
    Play("tap CONFIRM");
  }
}

TEST_F(RoadTest, ADifficultyLastsUntilAnotherGameIsChosen) {
  Play("tap tab3 ; tap hard ; wait 1");
  EXPECT_EQ(Param().gameDifficulty, Difficulty::HARD);
  Play("tap BULLHUNTER_5050");
  EXPECT_EQ(Param().gameDifficulty, Difficulty::NONE);
}

TEST_F(RoadTest, TypedNamesLastUntilANewGameIsChosen) {
  Go("tap next", "playerSlots");
  Play("tap seat0/rename ; type Jörg ; tap seat1/rename ; type x ; key backspace ; key return");
  Go("tap next", "throwOrder");
  Go("expect place0/name Jörg ; expect place1/name Player 2 ; tap back", "playerSlots");
  // Half the emoji is too long.
  Go("expect seat0/name Jörg ; tap seat1/rename ; type Anna and Emily 😀 ; key return ; tap next", "throwOrder");
  EXPECT_EQ(pilot.Text("place1/name"), "Anna and Emily");
  Go("tap back", "playerSlots");
  Go("tap back", "chooseGame");
  Go("tap next", "playerSlots");
  EXPECT_EQ(pilot.Text("seat0/name"), "Player 1");
}

TEST_F(RoadTest, BackAndPanelsEndTheTypingAndKeepTheName) {
  Go("tap next", "playerSlots");
  for (const char* interruption : {"key escape", "tap addRobot ; type x ; key escape", "tap partners ; type x ; key escape"}) {
    Play(QString("tap seat0/rename ; type Anna ; %1 ; wait 1 ; type y").arg(interruption));
    EXPECT_EQ(pilot.Text("seat0/name"), "Anna") << interruption;
  }
  Go("key escape", "chooseGame");
}

TEST_F(RoadTest, ARobotHasTheColourOfItsTeamAndANameInTheAppsLanguage) {
  Go("tap teams ; tap next", "playerSlots");
  Play("tap seat2/photo ; tap addRobot ; wait 1");
  const QVariant third = pilot.Find("setRobot")->property("color");
  Play("tap stronger ; tap setRobot ; tap addRobot ; wait 1");
  EXPECT_EQ(pilot.Find("setRobot")->property("color"), third);

  Go("key escape ; key escape", "chooseGame");
  Play("language ja ; tap quickStart ; wait 1");
  EXPECT_EQ(Manager().getPlayer(2)->name(), "ロボット-3 Lv2");
}

TEST_F(RoadTest, APartnerTakesTheSelectedSeatAndOneWhoSitsChangesSeats) {
  Go("tap players3 ; tap next", "playerSlots");
  Play("tap seat2/rename ; type Emma ; tap seat0/photo ; tap partners ; tap partner6 ; tap partners ; tap partner2");
  Play("expect seat0/name Ninja ; expect seat1/name Emma ; expect seat2/name Player 2");
  Play("tap partners ; key escape ; wait 1 ; expect-shown partnerPanel no");
  Go("tap next", "throwOrder");
  EXPECT_EQ(Order(), "732");
}

TEST_F(RoadTest, ARobotKeepsItsSeatUntilItIsTapped) {
  Go("tap next", "playerSlots");
  SeatRobot(0);
  EXPECT_FALSE(pilot.Find("addRobot")->isEnabled());
  Go("tap back", "chooseGame");
  Go("tap tab1 ; tap next", "playerSlots");
  Go("tap next", "throwOrder");
  Go("expect place0/name Robot-1 Lv1 ; tap back", "playerSlots");
  Play("expect-shown addRobot no ; tap seat0 ; expect seat0/name Player 1");
}

TEST_F(RoadTest, SomebodyAlwaysStaysAPerson) {
  Go("tap players3 ; tap next", "playerSlots");
  SeatRobot(0);
  SeatRobot(1);
  Go("tap back", "chooseGame");
  Go("tap players2 ; tap next", "playerSlots");
  Play("expect seat0/name Player 1 ; expect seat1/name Robot-2 Lv1 ; tap seat1");
  SeatRobot(0);
  Go("tap back", "chooseGame");
  Play("tap players1 ; tap quickStart ; wait 1");
  EXPECT_TRUE(Manager().GetCurGame());
  EXPECT_EQ(Manager().getPlayer(0)->name(), "Player 1");
}

TEST_F(RoadTest, DraggingSwapsPlayersAndATapDoesNot) {
  ToOrder("players4");
  Play("tap place1 ; drag place0 place2 ; wait 0.5 ; drag place3 toss ; wait 0.5");
  EXPECT_EQ(Order(), "3214");
  EXPECT_EQ(ShownOrder(), "3214");
  EXPECT_EQ(pilot.Text("start/name"), "Player 3");
}

TEST_F(RoadTest, DraggingOntoTheOtherTeamMovesBothTeams) {
  ToOrder("teams");
  Play("drag place0 place2 ; wait 0.5");
  EXPECT_EQ(ShownOrder(), "3412");
  Play("drag place1 place0");
  EXPECT_EQ(Order(), "4312");
}

TEST_F(RoadTest, NothingCanBeChangedWhileTheCoinIsInTheAir) {
  ToOrder("players4");
  for (int toss = 0; toss < 5; ++toss) {
    const QString before = Order();
    Play("tap toss");
    const QString drawn = Order();
    Play("drag place0 place1");
    Scenes::FindScript<priority_offline2_Controller>()->OrderGamePlayer();
    Play("wait 1.1");
    EXPECT_EQ(ShownOrder(), before);
    Play("wait 0.5");
    EXPECT_EQ(Order(), drawn);
    EXPECT_EQ(ShownOrder(), drawn);
    EXPECT_EQ(pilot.Text("start/name"), "Player " + drawn.left(1));
  }
  EXPECT_NE(Order(), "1234");
}

TEST_F(RoadTest, AMatchSaysNothingOfRobots) {
  Go("tap players1 ; tap next", "playerSlots");
  EXPECT_TRUE(pilot.IsShown("playerSlots/hint"));
  Go("tap back", "chooseGame");
  Go("tap tab4 ; wait 0.5 ; tap next", "playerSlots");
  Play("expect-shown playerSlots/hint no ; expect-shown addRobot no");
}

TEST_F(RoadTest, InAMatchTheOtherSideBeginsUnlessTheFirstIsBehind) {
  ToOrder("players2");
  Param().isMatchGame = true;
  Param().gameTypes.resize(7, Param().GetGameType(0));
  const auto afterLegWonBy = [&](qint64 uid) {
    GameRecordMGR& records = *GameRecordMGR::Inst();
    records.rankingRecords = {std::make_shared<GameRecord>(), std::make_shared<GameRecord>()};
    records.rankingRecords[0]->uid = uid;
    records.AddMultiGamesRecords();
    Manager().DoNextGame();
    Load(SceneNames::priority_offline2);
    return ShownOrder();
  };
  EXPECT_EQ(afterLegWonBy(-1), "21");
  EXPECT_EQ(afterLegWonBy(-2), "12");
  EXPECT_EQ(afterLegWonBy(-2), "12");
}

TEST_F(RoadTest, AnOnlineRoomOnlyShowsItsOrder) {
  ToOrder("players2");
  Param().gameMode = GAME_MODE::VYD_ONLINE;
  Load(SceneNames::priority_offline2);
  Play("drag place0 place1 ; dart OK");
  EXPECT_EQ(Order(), "12");
  EXPECT_FALSE(pilot.Find("toss")->isEnabled());
  EXPECT_FALSE(Manager().isStartGame());
}

using DragImageTest = AppTest;

TEST_F(DragImageTest, WhereADroppedPictureComesToRest) {
  using enum DragImage::DropImageMoveToType;
  const struct {
    DragImage::DropImageMoveToType moveTo;
    bool canDrag;
    bool lock_Y;
    QPointF shift;
  } cases[] = {{Start, true, false, {}},
               {Common, true, false, {450, 40}},
               {Common, true, true, {450, 0}},
               {Target, true, false, {400, 40}},
               {Target, false, false, {}}};
  StartResidents();
  for (const auto& [moveTo, canDrag, lock_Y, shift] : cases) {
    Load("Checks/Drags");
    auto& picture = *qobject_cast<DragImage*>(pilot.Find("left"));
    picture.dropMoveTo = moveTo;
    picture.canDrag = canDrag;
    picture.lock_Y = lock_Y;
    int droppedOn = -1;
    QObject::connect(&picture, &DragImage::draggedToObjectByIndex, [&](int, int target) { droppedOn = target; });
    Play("drag left right");
    EXPECT_EQ(picture.shift.value(), shift);
    EXPECT_EQ(droppedOn, canDrag ? 1 : -1);
  }
}
