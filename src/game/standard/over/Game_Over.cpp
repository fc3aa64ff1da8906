/*
 * Rates each turn against the last whole, unpassed turn before it, whichever side threw that.
 * Targets, lives and results are all worked out from the recorded turns, so they follow an undo. A
 * pass is offered by timed steps, and HitPass replays the earlier darts through the manager, with
 * `isPassing` telling Judge to stamp them. `passTotal` is both what the screen shows and the gate
 * for HitPass.
 */
#include "game/standard/over/Game_Over.h"
#include <QScopedValueRollback>
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "ui/Texts.h"

namespace {

constexpr int firstTarget = 20;

// All in seconds.
constexpr int offerSeconds = 10;
constexpr int countedSeconds = 5;
constexpr double verdictDelay = 0.35;
constexpr double toppleSeconds = 1.5;

// One passed dart makes the whole turn a passed one.
bool IsPassed(const RoundData& turn) { return std::ranges::any_of(turn.VaildHitDatas, &HitData::isPass); }

}  // namespace

Game_Over::Game_Over() {
  savesStatistics = true;
  delaySecondsToShowWiner = toppleSeconds;
  customScores = {{"LIFE", Texts::lives}};
  customAwards = {{{"OVER", Texts::overs}}, {{"PASS", Texts::passes}}, {{"HIGH SCORE", Texts::bestTurn}}};
}

// ---- The rules.

// The total of the last turn before this one that was thrown to its end.
int Game_Over::TargetOf(int side, int round) {
  const int sides = Manager().SideCount();
  // Turns are numbered in playing order across the sides: with two sides, side 0 in round 3 is
  // place 6, so the search starts at 5, side 1 in round 2.
  for (int place = round * sides + side - 1; place >= 0; --place)
    if (const RoundData& turn = TurnOf(place % sides, place / sides); IsWhole(turn) && !IsPassed(turn))
      return turn.GetRoundScore();
  return firstTarget;
}

int Game_Over::CountTurns(const GameRecord& record, bool over) {
  const int side = SideOf(record);
  int count = 0;
  // An unfinished turn counts neither as over nor as not over.
  for (const int round : RoundsIn(record)) count += IsWhole(TurnOf(side, round)) && IsOver(side, round) == over;
  return count;
}

void Game_Over::Judge(HitData& dart) {
  dart.isMark = true;
  dart.isPass = isPassing;
  dart.score = GetScore(dart.Row());
}

// Only whole turns cost a life, and equalling the target costs one too. The seventh such turn
// brings the score to 0, which ends the game.
int Game_Over::ScoreOf(const GameRecord& record) const { return lives - CountTurns(record, false); }

void Game_Over::FillResults(GameRecord& record) const {
  SetResult(record, "LIFE", record.CurScore);
  SetResult(record, "OVER", CountTurns(record, true));
  SetResult(record, "PASS", int(std::ranges::count_if(record.roundDatas, IsPassed)));
  int highest = 0;
  for (const RoundData& turn : record.roundDatas) highest = std::max(highest, turn.GetRoundScore());
  SetResult(record, "HIGH SCORE", highest);
}

void Game_Over::DelayChangePlayer() {
  if (Takes(Key::Dart)) HandOver();
}

// ---- The pass.

bool Game_Over::MayPass() const {
  const int side = Manager().curOrderTeamIndex(), round = RoundIndex();
  // The first round has no earlier turn to repeat, and the offer lapses with the first dart.
  if (round == 0 || DartsThrown() > 0) return false;
  const RoundData& last = TurnOf(side, round - 1);
  // Having passed last time rules out passing again. A 60 that beat its target may be repeated if
  // the target is now 55, but not if it is 60.
  return IsWhole(last) && !IsPassed(last) && IsOver(side, round - 1) && last.GetRoundScore() > TargetOf(side, round);
}

void Game_Over::OnNextPlayerFinished() {
  PracticeGame::OnNextPlayerFinished();
  if (MayPass()) StartSteps("OfferPass", OfferPass());
}

Steps Game_Over::OfferPass() {
  // The first five seconds run without a number, then 4, 3, 2, 1 and 0 stand for one second each.
  passSeconds = -1;
  passTotal = TurnOf(Manager().curOrderTeamIndex(), RoundIndex() - 1).GetRoundScore();
  co_await PlaySeconds(offerSeconds - countedSeconds);
  for (int left = countedSeconds - 1; left >= 0; --left) {
    passSeconds = left;
    co_await PlaySeconds(1);
  }
  passTotal = 0;
}

void Game_Over::HitPass() {
  if (passTotal == 0) return;
  // Holds only while the darts are replayed and is put back on leaving, so darts thrown later are
  // not stamped.
  const QScopedValueRollback passing(isPassing, true);
  for (const HitPtr& dart : TurnOf(Manager().curOrderTeamIndex(), RoundIndex() - 1).VaildHitDatas)
    Manager().DoHit(dart->thrownKeyCode);
}

// No dart of a pass is in the board: none can fall out, and it can be taken back at once.
bool Game_Over::AcceptsKey(Key key) const {
  // During a passed turn Back is accepted without asking the base, and BounceOut is refused.
  if (IsPassed(CurrentRound()) && (key == Key::Back || key == Key::BounceOut)) return key == Key::Back;
  return PracticeGame::AcceptsKey(key);
}

bool Game_Over::HasDartsInBoard() const { return !IsPassed(CurrentRound()) && PracticeGame::HasDartsInBoard(); }

void Game_Over::OnBack(int dartsBefore, HitData& back) {
  PracticeGame::OnBack(dartsBefore, back);
  // A pass is undone as a whole: while one of its darts still stands, go back again. After the
  // last one the offer starts afresh with its full time.
  if (IsPassed(CurrentRound())) return DoBack();
  if (CurrentRound().GetLastInVaildHitData()->isPass) StartSteps("OfferPass", OfferPass());
}

bool Game_Over::CanReopen(Turn previous) const { return !IsPassed(TurnOf(Manager().SideOf(previous.player), previous.round)); }

// ---- What is shown and heard.

QStringList Game_Over::RoundEntries(const RoundData& darts, int round) const {
  // Shown as soon as the total is over, even before the third dart.
  if (IsOver(Manager().curOrderTeamIndex(), round)) return {"^"};
  return {Greyed(QString::number(darts.GetRoundScore()), IsWhole(darts))};
}

void Game_Over::Hit_PlaySound(int hitIndex, HitData& hit) {
  PracticeGame::Hit_PlaySound(hitIndex, hit);
  const int total = CurrentRound().GetRoundScore();
  // The cheer belongs to the dart that crosses the target: against 50, going from 45 to 65 cheers,
  // and a further dart stays silent.
  if (isLost || (total > target && total - hit.score <= target))
    GlobalPlaySoundsSystem::PublicPlayAudio(isLost ? "OverTopple" : "OverCheer", verdictDelay);
}

void Game_Over::StopShows() {
  PracticeGame::StopShows();
  StopSteps("OfferPass");
  // The stopped steps no longer reach their own reset, and HitPass would still work with a total
  // left here.
  passTotal = 0;
}

void Game_Over::RefreshScreen() {
  PracticeGame::RefreshScreen();
  target = TargetOf(Manager().curOrderTeamIndex(), RoundIndex());
  isLost = IsWhole(CurrentRound()) && CurrentRound().GetRoundScore() <= target;
}
