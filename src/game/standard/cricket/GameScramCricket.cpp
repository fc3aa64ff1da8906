/*
 * Counts a two-part contest by keeping one number, `halfStartRound`, from which the scoring side
 * follows: 0 means side 0 scores, more means side 1 does. Once the tally is all sealed, the turn
 * ends, NextTurn hands side 1 the following round, and BeforeCounting swaps in a new tally that
 * carries side 0's points. Judge can end the game only in the second half.
 */
#include "game/standard/cricket/GameScramCricket.h"
#include "engine/Clock.h"
#include "game/framework/robots/CricketScramAIController.h"

namespace {

constexpr int sideCount = 2;
constexpr double halfTimePause = 0.5;

}  // namespace

GameScramCricket::GameScramCricket() {
  CustomMaxRounds = noRoundLimit;
  auto* robot = new CricketScramAIController;
  robot->markWeight = 1;  // as in Cricket: else it never goes for the bull
  UseRobot(robot);
}

GameBase::MenuEntries GameScramCricket::Check_OpenChangePlayerOrInOption_InGame() const {
  MenuEntries entries = GameCricketBase::Check_OpenChangePlayerOrInOption_InGame();
  entries.openSetting = false;
  return entries;
}

// The scorer starts with every slot closed, so the other side's sealing is all that is left to do.
CricketTally GameScramCricket::OpeningFor(int scorer) const {
  CricketTally opening(GameType, targetCricketNumbers, sideCount);
  for (int slot = 0; slot < CricketTally::slotCount; ++slot) opening.AddMarks(scorer, slot, CricketTally::marksToClose);
  return opening;
}

// The second half begins with the round after the one that sealed the last number.
void GameScramCricket::BeforeCounting(int round) {
  // A count from round 0 starts in the first half again, so an undo past the break also undoes the
  // change of sides. It must precede ScoringSide(), which reads this field.
  if (round == 0) halfStartRound = 0;
  if (ScoringSide() == 1 || !tally.AreAllSealed()) return;
  // Read before the tally is replaced, or the total to beat would be lost.
  const int toBeat = tally.Score(0);
  halfStartRound = round;
  tally = OpeningFor(1);
  tally.AddPoints(0, toBeat);
}

void GameScramCricket::Judge(HitData& dart) {
  if (HasSealed(dart)) dart.isMark = false;  // it counts towards no award
  // A level score plays on: against 120, side 1 continues at 120 and wins with the first point
  // beyond it.
  dart.isGameFinish = ScoringSide() == 1 && (tally.Score(1) > tally.Score(0) || tally.AreAllSealed());
}

// ---- The end of a half.

bool GameScramCricket::IsTurnOver() const { return GameCricketBase::IsTurnOver() || tally.AreAllSealed(); }

// The turn is over once all is sealed, yet Back still has to undo the sealing dart.
bool GameScramCricket::AcceptsKey(Key key) const {
  return (key == Key::Back && tally.AreAllSealed()) || GameCricketBase::AcceptsKey(key);
}

Steps GameScramCricket::WaitForShows() {
  // Taken before the base waits, so its shows count towards the pause and only the remainder is
  // added.
  const double earliest = Clock::Now() + halfTimePause;
  co_await GameCricketBase::WaitForShows();
  if (tally.AreAllSealed() && Clock::Now() < earliest) co_await Seconds{earliest - Clock::Now()};
}

Turn GameScramCricket::NextTurn() const {
  if (!tally.AreAllSealed()) return GameCricketBase::NextTurn();
  // Sealed in round 6, the next turn is side 1's in round 7, so side 0 skips that round.
  const int round = Manager().curGameRoundIndex() + 1;
  return {Manager().ThrowerOf(1, round), round};
}

// ---- The screen.

bool GameScramCricket::IsFirstTurnOfHalf() const {
  // In the second half side 0 comes in one round after side 1, hence the added 1.
  const bool sitsOutARound = Manager().curOrderTeamIndex() < ScoringSide();
  return Manager().curGameRoundIndex() == halfStartRound + sitsOutARound;
}

void GameScramCricket::RefreshScreen() {
  GameCricketBase::RefreshScreen();
  screen.scoringSide = ScoringSide();
  screen.isRoleShown = IsFirstTurnOfHalf() && DartsThrown() == 0 && !Manager().IsScoreBoardMode();
  QList<int> rings;
  for (const HitPtr& dart : CurrentRound().VaildHitDatas)
    rings << (tally.SlotOf(dart->Row().number) < 0 ? 0 : dart->Row().multiplier);
  screen.targetRings = rings;
}
