/*
 * Adds to GameCricketBase what differs between the kinds of Cricket, chosen by GameType. The base
 * class replays the darts from Opening(), counts the new one and hands it to Judge(), which puts
 * beaten players out and says whether the game is over. The ranking and the no-score display are
 * worked out from the tally, the records and their darts.
 */
#include "game/standard/cricket/GameCricket.h"
#include <ranges>
#include "game/framework/robots/CricketAIController.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"

using enum GAME_TYPE;

GameCricket::GameCricket() {
  // With a greater weight a robot stays on the triple 20, and never goes for the bull.
  auto* robot = new CricketAIController;
  robot->markWeight = 1;
  UseRobot(robot);
}

GameBase::MenuEntries GameCricket::Check_OpenChangePlayerOrInOption_InGame() const {
  MenuEntries entries = GameCricketBase::Check_OpenChangePlayerOrInOption_InGame();
  if (GameType != CRICKET_STCRICKET) entries.openSetting = false;
  return entries;
}

void GameCricket::SetUp() {
  GameCricketBase::SetUp();
  CustomMaxRounds = GlobalGameSetting::Get().roundLimit;
  for (const Award forPoints : {Award::LowTon, Award::HighTon}) activeAwards.Set(forPoints, GameType != CRICKET_NOSCORE);
}

// A team has the handicap of its first member.
CricketTally GameCricket::Opening() const {
  const GameMGR& manager = Manager();
  CricketTally opening(GameType, targetCricketNumbers, manager.SideCount());
  for (int side = 0; side < manager.SideCount(); ++side) {
    const PlayerGameSetting& rules = manager.getOrderPlayer(manager.ThrowerOf(side, 0))->setting();
    // In cut-throat AddPoints gives the points to the opponents: with teams, a handicap of 50 puts
    // 50 on the other team. Without teams, cut-throat leaves out the handicap in points.
    if (GameType != CRICKET_CUTTHROAT || manager.is2v2()) opening.AddPoints(side, rules.points);
    // Marks go by slot, not by number: the first entry is for the 20 in the usual order, but for
    // the lowest number of a random draw. More than seven entries would run past the tally.
    for (int slot = 0; int given : rules.CricketMarkSetting) opening.AddMarks(side, slot++, given);
  }
  return opening;
}

void GameCricket::Judge(HitData& dart) {
  const GameMGR& manager = Manager();
  const CricketTally::Sides beaten = tally.Beaten();
  // Without teams a side's index is also its player's. This has to come before IsEndEarly(), which
  // passes over those who are out.
  if (!manager.is2v2())
    for (int side = 0; side < manager.SideCount(); ++side)
      if (beaten[side]) manager.getOrderPlayer(side)->State = GamePlayer::STATE::OUT;
  dart.isGameFinish = tally.IsDecided() || IsEndEarly();
}

// Cut-throat: all who are left have closed everything. That is the last one, or several who are level and can't score on
// each other; the numbers that those who are out left open will never be sealed.
bool GameCricket::IsEndEarly() const {
  const GameMGR& manager = Manager();
  auto isDone = [&](int index) { return manager.getOrderPlayer(index)->IsOut() || tally.HasClosedAll(manager.SideOf(index)); };
  return GameType == CRICKET_CUTTHROAT && std::ranges::all_of(std::views::iota(0, manager.GetGamePlayerCount()), isDone);
}

void GameCricket::RefreshScreen() {
  GameCricketBase::RefreshScreen();
  if (GameType != CRICKET_NOSCORE) return;
  // There are no points to show: a turn brings the numbers that it closes.
  for (int side = 0; side < Manager().SideCount(); ++side) screen.Side(side).roundScores = ClosedInEachRound(side);
  screen.turnScore = screen.Side(Manager().curOrderTeamIndex()).roundScores.value().last();
}

QList<int> GameCricket::ClosedInEachRound(int side) const {
  CricketTally counted = Opening();
  QList<int> closed;
  for (const RoundData& round : RecordOfSide(side).roundDatas) {
    // Score() is the number of closed slots only in the no-score kind. Slots closed by the
    // handicap are in the first value already, so no round shows them.
    const int before = counted.Score(side);
    for (const HitPtr& dart : round.VaildHitDatas)
      if (dart->CricketMarkCount > 0) counted.AddMarks(side, counted.SlotOf(dart->Row().number), dart->CricketMarkCount);
    closed << counted.Score(side) - before;
  }
  return closed;
}

RobotView GameCricket::LookAsRobot() const {
  RobotView view = GameCricketBase::LookAsRobot();
  if (GameType != CRICKET_HIDDEN) return view;
  for (int index = 0; index < Manager().GetGamePlayerCount(); ++index)
    for (const HitPtr& dart : Manager().RecordOf(index)->ValidDarts())
      if (!view.thrownNumbers.contains(dart->Row().number)) view.thrownNumbers << dart->Row().number;
  return view;
}

void GameCricket::OnRanking() {
  const GameMGR& manager = Manager();
  const bool isCutThroat = GameType == CRICKET_CUTTHROAT;
  const bool countsMPR = GameType != CRICKET_NOSCORE && !(isCutThroat && manager.is2v2());
  auto merits = [&](const GameRecord& record) {
    const int side = manager.SideOf(manager.getPlayerIndexByUid(record.uid));
    // At 0 to 0 between two sides the points decide nothing, so whoever has closed everything goes
    // first, before marks per round are compared.
    const bool hasWonAtNil = !isCutThroat && manager.SideCount() == 2 && record.CurScore == 0 && tally.HasClosedAll(side);
    // Compared from left to right. Cut-throat turns the sign, so 20 points rank above 45, as -20
    // is greater than -45.
    return std::tuple(isCutThroat ? -record.CurScore : record.CurScore, hasWonAtNil, countsMPR ? record.MPR() : 0);
  };
  Rank([&](const GameRecord& a, const GameRecord& b) { return merits(a) > merits(b); });
}
