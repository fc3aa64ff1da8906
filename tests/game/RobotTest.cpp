/*
 * Tests the computer players in three layers. The RobotTable and RobotAim tests are plain: they
 * build a table and a view by hand and ask a controller for a target or its weight. RobotThrows
 * runs the timing, partly with a bare controller whose look and doHit are replaced, partly in a
 * real game. RobotSeats works the panel that puts robots on seats. Views are often changed step by
 * step within a test, so later expectations rest on the earlier changes.
 */
#include <set>
#include "board/input/KeyMapMGR.h"
#include "engine/Scenes.h"
#include "game/framework/robots/AIControllerUIHelper.h"
#include "game/framework/robots/BullHunterAIController.h"
#include "game/framework/robots/CountupAIController.h"
#include "game/framework/robots/CricketAIController.h"
#include "game/framework/robots/CricketScramAIController.h"
#include "game/framework/robots/ZeroAIController.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "support/AppTest.h"

namespace {

using enum RoundCondition;

// A target without outcomes is enough for weighing, though not for throwing. Its weight of 10 is
// part of the expected values below: 10 means that no rule has applied.
RobotTable::Target TargetOf(const char* name, int weight = 10) {
  return {KeyMapMGR::GetKeyMapObjByKeyCode(KeyMapMGR::KeyCodeOfName(name)), weight, {}};
}

RobotView ViewOf(GAME_TYPE type, const QList<RobotView::Player>& players) {
  RobotView view;
  view.gameType = type;
  view.players = players;
  return view;
}

// The view is empty and hits are only collected, so these tests are about when a dart falls and
// not where.
class RobotThrows : public AppTest {
protected:
  RobotThrows() {
    StartResidents();
    robot.look = [] { return RobotView(); };
    robot.doHit = [this](const QString& keyCode) { darts.append(keyCode); };
  }

  // Returns all darts since the test began, not just those of this wait.
  int DartsAfter(double seconds) {
    Play(QString("wait %1").arg(seconds));
    return int(darts.size());
  }

  AIController robot;
  QStringList darts;
};

class RobotSeats : public AppTest {
protected:
  // Has to run before helper or On() is used, as helper is null until the scene is loaded.
  void Open(GAME_TYPE type, int players, bool isMatch = false) {
    StartResidents();
    Load("Checks/RobotSeats");
    helper = Scenes::FindScript<AIControllerUIHelper>();
    helper->SetGame(type, players, isMatch);
  }

  static UserInfo& On(int seat) { return *UserMGR::Inst()->GetPlayUser(seat); }

  AIControllerUIHelper* helper = nullptr;
};

}  // namespace

TEST(RobotTable, ReadsRowsAndLeavesOutWhatIsWrong) {
  // The first row lands on a, b and c with chances of 60, 30 and 10: the unknown name is skipped,
  // and the empty one ends the list before b,99. The row without a name and the one with number 21
  // are dropped. Row b has no outcomes and so is no target, but others can land on it.
  const RobotTable table = RobotTable::Read(
      "a,20,t,18,a,60,nowhere,5,b,30,c,10,,b,99\n"
      ",1,i,1,a,1\n"
      "b,25,i,10\n"
      "c,7,D,3,c,0\n"
      "d,21,t,99,a,1\n");
  ASSERT_EQ(table.targets.size(), 2u);
  const RobotTable::Target& first = table.targets[0];
  EXPECT_EQ(first.outcomes.back().runningRate, 100);
  // Draws run from 0 to 99 against running sums of 60, 90 and 100, so 59 is the last to hit a and
  // 60 the first to hit b.
  for (const auto& [draw, points] : {std::pair{0, 60}, {59, 60}, {60, 50}, {89, 50}, {90, 7}, {99, 7}})
    EXPECT_EQ(first.Landing(draw).Points(), points) << draw;
  // The only outcome of row c has a chance of 0, and the throw must still land somewhere.
  EXPECT_EQ(table.targets[1].Throw().location, LOCATION::NUMBER_7_ONE_INSIDE);
}

TEST(RobotTable, EachLevelScoresItsAverage) {
  constexpr int turns = 5000;
  const ZeroAIController robot;
  const RobotView view = ViewOf(GAME_TYPE::ZEROONE_501, {{501}});
  for (int level = 1; level <= RobotTable::levels; ++level) {
    const RobotTable table = RobotTable::OfLevel(level);
    EXPECT_EQ(table.targets.size(), 62u);
    double points = 0;
    // The view keeps its 501, so no checkout ever changes the aim. A turn is worth 0 to 180, which
    // limits the spread of the mean of 5000 turns to about 1.3, against the 2.5 allowed.
    for (int dart = 0; dart < 3 * turns; ++dart) points += robot.Aim(table, view)->Throw().Points();
    EXPECT_NEAR(points / turns, RobotTable::averages[level - 1], 2.5);
  }
}

TEST(RobotAim, NeverBeginsACheckoutWithADartThatBusts) {
  ZeroAIController robot;
  // Changed so that the suggested darts decide the aim; otherwise a target's own weight could
  // outdo them.
  robot.special = 20;
  robot.out = 0;
  const RobotTable table = RobotTable::OfLevel(3);
  for (RoundCondition rule : {OPEN, DOUBLE, MASTER, TRIPLE})
    for (int score = 1; score <= 180; ++score) {
      const auto checkout = EndedSuggesterTable::Find(score, rule, 0);
      if (checkout.empty()) continue;
      RobotView view = ViewOf(GAME_TYPE::ZEROONE_501, {{score}});
      view.roundOUT = rule;
      view.suggestion = {checkout.begin(), checkout.end()};
      const KeyMap& aim = *robot.Aim(table, view)->field;
      const int left = score - aim.Points();
      EXPECT_TRUE(view.suggestion.contains(EndedSuggesterTable::Dart{aim.number, aim.multiplier})) << score;
      // What is left must still allow a finish: at least 1 with any field, 2 where a double will
      // do, 3 where only a triple does. From 3 under DOUBLE, for example, the first dart may take
      // 1 but not 2. A checkout of one dart leaves 0 and is exempt.
      EXPECT_TRUE(checkout.size() == 1 || left >= (rule == OPEN ? 1 : rule == TRIPLE ? 3 : 2)) << score << " under " << int(rule);
    }
}

// Fields 2 and 4 share the highest weight of 5. In 100 darts both must turn up, and 1 and 3 must
// not.
TEST(RobotAim, ChoosesAmongTheBestOnly) {
  const RobotTable table = RobotTable::Read("a,1,o,4,a,1\nb,2,o,5,b,1\nc,3,o,3,c,1\nd,4,o,5,d,1\n");
  const AIController robot;
  std::set<int> chosen;
  for (int dart = 0; dart < 100; ++dart) chosen.insert(robot.Aim(table, {})->field->number);
  EXPECT_EQ(chosen, (std::set{2, 4}));
  EXPECT_EQ(robot.Aim({}, {}), nullptr);
}

TEST(RobotAim, ZeroOne) {
  const ZeroAIController robot;
  RobotView view = ViewOf(GAME_TYPE::ZEROONE_501, {{501}, {40}});
  // Player 1 with his 40 is the thrower. D20 is suggested and gains 10, while T14 would take 42
  // and loses 10. The rule for getting in matters only while isIn is false, and then adds 20 to a
  // field that fulfils it.
  view.thrower = 1;
  view.roundOUT = DOUBLE;
  view.suggestion = {{20, 2}};
  EXPECT_EQ(robot.CalculateWeights(TargetOf("D20"), view), 20);
  EXPECT_EQ(robot.CalculateWeights(TargetOf("T14"), view), 0);
  view.roundIN = TRIPLE;
  EXPECT_EQ(robot.CalculateWeights(TargetOf("T5"), view), 10);
  view.isIn = false;
  EXPECT_EQ(robot.CalculateWeights(TargetOf("T5"), view), 30);
  view.roundIN = MASTER;
  view.roundOUT = OPEN;
  view.suggestion.clear();
  view.thrower = 0;
  EXPECT_EQ(robot.Aim(RobotTable::OfLevel(1), view)->field->name, "T20") << "a single bull of 25 would not get it in";
}

TEST(RobotAim, CountUp) {
  using enum GAME_TYPE;
  const CountupAIController robot;
  // A field that serves the variant gets 20 on top of its 10: a number of the current targets, the
  // bull, or a ring with which the player gets in.
  const std::tuple<GAME_TYPE, RoundCondition, const char*, int> cases[] = {
      {COUNTUP_CRICKET, OPEN, "T14", 10},   {COUNTUP_CRICKET, OPEN, "S15", 30},  {COUNTUP_CRICKET, OPEN, "T20", 10},
      {COUNTUP_BULL, OPEN, "DB", 30},       {COUNTUP_BULL, OPEN, "T20", 10},     {COUNTUP_STANDARD, DOUBLE, "D3", 30},
      {COUNTUP_STANDARD, DOUBLE, "T3", 10}, {COUNTUP_STANDARD, MASTER, "T3", 30}};
  for (const auto& [type, rule, field, weight] : cases) {
    RobotView view = ViewOf(type, {{}});
    view.targets = {15};
    view.roundIN = rule;
    view.isIn = false;
    EXPECT_EQ(robot.CalculateWeights(TargetOf(field), view), weight) << field;
  }
}

TEST(RobotAim, BullHunterAimsAtTheBullUntilAPersonIsOut) {
  const BullHunterAIController robot;
  const RobotTable table = RobotTable::OfLevel(5);
  // The thrower is the robot at index 0, and the other two are persons. As soon as one of them is
  // out, the aim leaves the bull and T20 gains 20.
  RobotView view = ViewOf(GAME_TYPE::BULLHUNTER_2550, {{.isRobot = true}, {}, {}});
  EXPECT_TRUE(robot.Aim(table, view)->field->isBull());
  view.players[1].isOut = true;
  EXPECT_FALSE(robot.Aim(table, view)->field->isBull());
  EXPECT_EQ(robot.CalculateWeights(TargetOf("T20"), view), 30);
}

TEST(RobotAim, Cricket) {
  using enum GAME_TYPE;
  const CricketAIController robot;
  // T20 is weighed with the marks of both players on the 20. All sums share 210; the rest depends
  // on marks and points. A lead of 50 is the border: at 49 the weight rises by 50, at 50 only by
  // 15. In cutthroat points are bad, so there the other player's 50 is the lead.
  const struct {
    GAME_TYPE type;
    int own, other;
    QList<int> marks;
    int weight;
  } cases[] = {
      {CRICKET_NOSCORE, 0, 0, {2, 0}, 210 + 125},        {CRICKET_NOSCORE, 0, 0, {3, 0}, 210 - 25},
      {CRICKET_STCRICKET, 0, 20, {2, 1}, 210 + 30 + 10}, {CRICKET_STCRICKET, 50, 0, {2, 1}, 210 + 15},
      {CRICKET_STCRICKET, 49, 0, {2, 1}, 210 + 50},      {CRICKET_STCRICKET, 49, 0, {3, 1}, 210 + 45 + 10},
      {CRICKET_CUTTHROAT, 0, 50, {2, 1}, 210 + 15},      {CRICKET_CUTTHROAT, 50, 0, {2, 1}, 210 + 30 + 10},
  };
  for (const auto& c : cases) {
    RobotView view = ViewOf(c.type, {{c.own}, {c.other}});
    view.hitIndex = 1;
    view.numbers = {{20, c.marks}};
    EXPECT_EQ(robot.CalculateWeights(TargetOf("T20"), view), c.weight) << int(c.type) << " at " << c.own;
  }
}

// The level tables put the bull far behind the triple 20, and markWeight multiplies that gap.
TEST(RobotAim, WithALowMarkWeightCricketIsClosedAgainstSomebodyWhoNeverHits) {
  CricketAIController robot;
  robot.markWeight = 1;
  const RobotTable table = RobotTable::OfLevel(4);
  RobotView view = ViewOf(GAME_TYPE::CRICKET_STCRICKET, {{}, {}});
  for (int value : {20, 19, 18, 17, 16, 15, 25}) view.numbers.append({value, {0, 0}});
  for (int dart = 0; dart < 120; ++dart) {
    view.hitIndex = dart % 3;
    const KeyMap& hit = robot.Aim(table, view)->Throw();
    // Up to three marks close the number, and further ones score: T20 on two marks closes it with
    // the first and adds 40 with the others.
    for (RobotView::Number& number : view.numbers)
      for (int mark = 0; number.value == hit.number && mark < hit.multiplier; ++mark)
        number.marks[0] < 3 ? ++number.marks[0] : view.players[0].score += number.value;
  }
  // The opponent stays at no marks throughout, so scoring on the 20 would go on paying. The robot
  // still has to close all seven numbers within 120 darts.
  for (const RobotView::Number& number : view.numbers) EXPECT_EQ(number.marks[0], 3) << number.value;
}

// The covered 3 must weigh the same as the 6, which is no target at all, or the robot would give
// away what it can't know. The closed 4 and the 5 that has been tried both drop to -100.
TEST(RobotAim, HiddenCricketUsesOnlyWhatHasBeenSeen) {
  const CricketAIController robot;
  RobotView view = ViewOf(GAME_TYPE::CRICKET_HIDDEN, {{}, {}});
  view.numbers = {{.value = 3, .marks = {0, 0}, .isCovered = true}, {.value = 4, .marks = {3, 3}, .isClosed = true}};
  view.thrownNumbers = {4, 5};
  for (const auto& [field, weight] : {std::pair{"S3", 10}, {"S4", -100}, {"S5", -100}, {"S6", 10}})
    EXPECT_EQ(robot.CalculateWeights(TargetOf(field), view), weight) << field;
}

TEST(RobotAim, ScramCricket) {
  const CricketScramAIController robot;
  RobotView view = ViewOf(GAME_TYPE::CRICKET_SCRAM, {{}, {}});
  view.numbers = {{20, {2, 1}}, {19, {3, 0}, true}};
  EXPECT_EQ(robot.CalculateWeights(TargetOf("T20"), view), 210 + 40 + 5);
  EXPECT_EQ(robot.CalculateWeights(TargetOf("T19"), view), 10);
}

TEST_F(RobotThrows, ADartAfterEachWaitWhileItIsOn) {
  // The number given to SwitchOn is not the wait. The first dart falls after 3 seconds and the
  // second after 6, although 5 was given in between.
  robot.SwitchOn(3);
  EXPECT_EQ(DartsAfter(2.9), 0);
  EXPECT_EQ(DartsAfter(0.2), 1);
  robot.SwitchOn(5);
  EXPECT_EQ(DartsAfter(3), 2);
  robot.SwitchOff();
  EXPECT_EQ(DartsAfter(10), 2);
}

// Two seconds before the pause and 0.9 after it are not enough, but 0.2 more pass the three
// seconds; the ten seconds while it is off don't count.
TEST_F(RobotThrows, APauseKeepsTheTimeThatItHasThought) {
  robot.SwitchOn(1);
  Play("wait 2");
  robot.SwitchOff();
  EXPECT_EQ(DartsAfter(10), 0);
  robot.SwitchOn(3);
  EXPECT_EQ(DartsAfter(0.9), 0);
  EXPECT_EQ(DartsAfter(0.2), 1);
}

TEST_F(RobotThrows, ItsOwnDartMayHandTheTurnToTheNextRobot) {
  // Switches off and on again from within the throw, as a game does when the turn goes to another
  // robot. The time must be back at zero before doHit runs, or SwitchOff would keep it and the
  // next dart would follow at once. Darts at 3, 6 and 9 seconds make three.
  robot.doHit = [this](const QString& keyCode) {
    darts.append(keyCode);
    robot.SwitchOff();
    robot.SwitchOn(2);
  };
  robot.SwitchOn(1);
  EXPECT_EQ(DartsAfter(9.5), 3);
}

TEST_F(RobotThrows, ItWaitsForItsTurnAndNeverHearsThatItIsTooEarly) {
  Play("game ZEROONE_501 robots=0,3 ; dart S1 S1 S1 ; until prompt ; dart OK ; until nextPlayer");
  // Empties the list, so that the check below sees only the sounds from the robot's turn.
  TakeSounds();
  Play("until turnNotice ; wait 4");
  EXPECT_FALSE(TakeSounds().contains("TooEarly"));
}

TEST_F(RobotThrows, NoDartOfTheBoardCountsInItsTurnButBackAndOKDo) {
  for (const QString dart : {"T20", "MISS"}) {
    Play("game ZEROONE_301 robots=0,3 ; dart S1 S1 S1 ; until prompt ; dart OK ; until nextPlayer ; wait 3.4");
    Play("expect gameName 301 ; dart " + dart + " ; expect-state darts []");
  }
  // Three times BACK takes away only the robot's own darts; the turn stays with it and doesn't go
  // back to the person.
  Play("until prompt ; until turnNotice ; dart BACK BACK BACK ; expect-state thrower 1 ; expect-state darts []");
  // A bounce-out with no dart in the turn enters a miss, and OK then ends the turn early.
  Play("tap bounceOut ; expect-state darts [\"MISS\"] ; dart OK ; wait 1 ; expect-state thrower 0");
}

TEST_F(RobotSeats, ThePanelSeatsARobotOfTheChosenLevel) {
  Open(GAME_TYPE::ZEROONE_501, 2);
  helper->Select(1);
  // The levels go round: weaker leads from 1 to 5, and stronger twice from 5 over 1 to 2. The
  // expected text holds the answers to text and shown, one on each line.
  EXPECT_EQ(Play("tap addRobot ; tap weaker ; text AILevelText ; tap stronger ; tap stronger ; tap setRobot ; shown AIPanel"),
            "Robot Lv5\nno");
  EXPECT_EQ(On(1).ShownName(), "Robot-2 Lv2");
  EXPECT_EQ(On(1).Level, 2);
  helper->UnDoAI(1);
  EXPECT_FALSE(On(1).isAI);
  EXPECT_TRUE(helper->canSeatRobot);
}

TEST_F(RobotSeats, OneSeatStaysAPersonsAndAnAccountKeepsItsOwn) {
  Open(GAME_TYPE::ZEROONE_301, 4);
  // Tries to seat a robot on every seat in turn and notes who sits where. ReLocalUserAI clears the
  // robots again, so the next call starts from persons only.
  const auto seatAll = [&] {
    QString robots;
    for (int seat = 0; seat < 4; ++seat) {
      helper->Select(seat);
      helper->DoSetAI();
      robots += On(seat).isAI ? 'R' : '-';
    }
    AIControllerUIHelper::ReLocalUserAI();
    return robots;
  };
  EXPECT_EQ(seatAll(), "RRR-");
  // The seat with an account refuses a robot and is now the person's, so the last seat may have
  // one.
  On(1).uid = 7;
  EXPECT_EQ(seatAll(), "R-RR");
}

TEST_F(RobotSeats, OnlyA01GameForSeveralOutsideAMatchOffersThem) {
  using enum GAME_TYPE;
  Open(ZEROONE_501, 2);
  // Each case breaks one condition: the kind of game, the number of players, or being outside a
  // match. DoSetAI is called as well, since the refusal must not rest on the closed panel alone.
  for (const auto& [type, players, isMatch] :
       {std::tuple{CRICKET_STCRICKET, 2, false}, {ZEROONE_501, 1, false}, {ZEROONE_501, 2, true}}) {
    helper->SetGame(type, players, isMatch);
    helper->OpenAIPanel();
    helper->DoSetAI();
    EXPECT_FALSE(helper->isPanelOpen || On(0).isAI);
  }
}
