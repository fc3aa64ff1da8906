/*
 * Carries a turn from its announcement through its clock to the handover to the next thrower.
 * OnNextPlayer prepares the turn, and the clock starts afresh once the announcement is finished.
 * After the last dart EndTurn waits for the films, then AfterShows chooses between the result and
 * the prompt to remove the darts. The turn phase links these steps: a passed turn skips the
 * prompt, and an undo opens it again. Long waits run as named steps, so that StopShows or a new
 * turn can end them by name.
 */
#include "board/input/KeyMapMGR.h"
#include "game/framework/GameBase.h"
#include "game/framework/RoomLink.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GlobalGameSetting.h"

namespace {

// All in seconds.
constexpr int robotPrompt = 2;
constexpr int onlinePrompt = 6;
constexpr double betweenPassedDarts = 0.2;
constexpr double beforeOnlyPassedDart = 0.5;
constexpr double betweenPassedDartsOnline = 0.5;
constexpr double okKeyRest = 1;

}  // namespace

// ---- The start of a turn.

void GameBase::OnNextRound(int newIndex) { qInfo("OnNextRound(%d)", newIndex + 1); }

void GameBase::OnNextPlayer(int newIndex) {
  GameMGR& manager = Manager();
  StopShows();
  StopPassing();
  if (!isOnBackToPrePlayer) {
    // Going back, the history already ends with this turn, and another entry would make the next
    // undo return to the same place.
    lsPlayIndexHistory.push_back(manager.CurrentTurn());
    // The very first turn has one entry and is not announced from here.
    if (lsPlayIndexHistory.size() > 1) {
      PauseTimeOutForNextPlayer();
      ShowNextPlayer();
    }
  }
  ShowTipsHandler::SetStyle(CurrentPlayer().userInfo->InGameEffect(), GameType);
  DemoDeviceMGR::NextPlayer(manager.ColorOf(newIndex));
  SwitchRobot();
  ShowSides();
  RefreshScreen();
}

void GameBase::OnNextPlayerFinished() {
  GameRunner::OnNextPlayerFinished();
  ShowButtons();
  ResetTimeOutForNextPlayer();
}

// ---- Its time.

void GameBase::ResetTimeOutForNextPlayer() {
  // Stopping comes first, so that the old countdown ends before the clock is replaced by one at
  // zero.
  PauseTimeOutForNextPlayer();
  turnClock = {};
  ResumeTimeOutForNextPlayer();
}

void GameBase::PauseTimeOutForNextPlayer() {
  isTurnTimed = false;
  RunTurnClock();
}

void GameBase::ResumeTimeOutForNextPlayer() {
  isTurnTimed = true;
  RunTurnClock();
}

void GameBase::OnCoverChanged() {
  RunTurnClock();
  ShowButtons();
}

void GameBase::RunTurnClock() {
  // The clock needs all three: a timed turn, darts that are not held, and running time. Whoever
  // changes one of them calls this again.
  const bool runs = isTurnTimed && !screen.areDartsHeld && IsTimeRunning();
  // An unchanged state leaves the countdown alone, so repeated calls don't restart it.
  if (runs == turnClock.IsRunning()) return;
  turnClock.Run(runs);
  StopSteps("CountTurnTime");
  if (runs && TimeOutSecondsForNextPlayer > 0) StartSteps("CountTurnTime", CountTurnTime());
}

Steps GameBase::CountTurnTime() {
  const double interval = CountdownTimeIntervalSeconds;
  auto left = [this] { return TimeOutSecondsForNextPlayer - turnClock.Passed(); };
  // Begins at the next tick after the time already used, so a resumed clock repeats none. With an
  // interval of 10, a limit of 30 and 12 passed, tick is 2: it waits 8, reports 10 left, then
  // waits out the rest. The grain keeps a clock that wakes a hair early from reporting the same
  // tick twice.
  for (int tick = int((turnClock.Passed() + Stopwatch::grain) / interval) + 1; tick * interval < TimeOutSecondsForNextPlayer;
       ++tick) {
    co_await Seconds{tick * interval - turnClock.Passed()};
    OnCountDownForNextPlayer(left());
  }
  co_await Seconds{left()};
  PauseTimeOutForNextPlayer();
  OnTimeoutForNextPlayer();
}

// ---- Its end.

void GameBase::Pass() {
  // A closed turn or a game with a winner can't be passed any more.
  if (turnPhase != TurnPhase::Closed && !HasWinner()) turnPhase = TurnPhase::Passing;
}

void GameBase::StopPassing() {
  if (IsPassing()) turnPhase = TurnPhase::Open;
}

// Film and prompt may be long, and the app may not live to their end.
Steps GameBase::KeepResult() {
  // StopShows stops this step and takes the kept result back, so an undo leaves no result behind.
  co_await EndOfFrame{};
  Manager().KeepResultForNow();
}

Steps GameBase::EndTurn() {
  if (Manager().isOnlineMode() && !Manager().IsParallel() && IsWon()) Manager().KeepResult();  // there it can't be undone
  co_await WaitForShows();
  AfterShows();
}

Steps GameBase::WaitForShows() {
  if (isWillPlayAwardAnimation) co_await PlayAwardVideo(CurrentPlayer().userInfo);
}

void GameBase::AfterShows() {
  if (IsResultAsked()) {
    if (IsPassing()) RestEntry(true);  // Next has ended the game: the second tap of a double one must not ask for the result
    StopPassing();
    ShowButtons();
  } else if (IsWon()) {
    return DoShowWiner();
  }
  DoShowRemoveDarts();
}

// A slip of the finger may have decided the game: by hand the result waits until it is asked for, beside the undo.
bool GameBase::IsResultAsked() const { return Manager().IsScoreBoardMode() && !IsRobotsTurn() && IsDecided(); }

void GameBase::DoShowRemoveDarts() {
  if (IsPassing()) return HandOver();
  StopSteps("EndTurn");
  // The prompt runs under the name of the step it replaces, so whatever stops "EndTurn" stops the
  // prompt too.
  StartSteps("EndTurn", ShowRemoveDarts());
}

bool GameBase::HasDartsInBoard() const {
  // Online, only the main user's darts can be in this board.
  return !IsRobotsTurn() && DartsThrown() > 0 && (!Manager().isOnlineMode() || Manager().IsMainUsersTurn());
}

Steps GameBase::ShowRemoveDarts() {
  const bool isOnline = Manager().isOnlineMode();
  const int seconds = isOnline ? onlinePrompt : IsRobotsTurn() ? robotPrompt : GlobalGameSetting::Get().switchRoundSec;
  screen.isBoardEmpty = !HasDartsInBoard();
  co_await ShowPrompt(seconds);
  if (isOnline && IsPassing()) co_return HandOver();
  ShowButtons();
  // Without a time the prompt stays until a key or an event hands over. Online, the end of another
  // player's turn comes through OnOnlineNextPlayer.
  if (seconds <= 0 || (isOnline && !Manager().IsMainUsersTurn())) co_return;
  co_await WaitAtPrompt(seconds, isOnline);
  if (isOnline) co_await Until([] { return RoomLink::Get().AreAllReady(); });
  HandOver();
}

void GameBase::StopShows() {
  GameRunner::StopShows();
  StopSteps("KeepResult");
  Manager().TakeResultBack();
  StopSteps("CloseFenwickHead");
  if (!IsPassing()) GlobalPlaySoundsSystem::StopFenwickVoice();  // else he calls it while the next player is announced
  screen.calledScore = 0;
}

void GameBase::DoNextPlayer() { Manager().DoPassTurn(); }

// With 2 sides, side 0 in round 3 is followed by side 1 in round 3, and side 1 by side 0 in round
// 4. Players who are out are not skipped here; NextThrower does that.
Turn GameBase::NextTurn() const {
  const GameMGR& manager = Manager();
  const int side = manager.curOrderTeamIndex() + 1;
  const int round = manager.curGameRoundIndex();
  if (side < manager.SideCount()) return {manager.ThrowerOf(side, round), round};
  return {manager.ThrowerOf(0, round + 1), round + 1};
}

void GameBase::HandOver() {
  if (IsWon()) return DoShowWiner();
  GameMGR& manager = Manager();
  if (manager.isOnlineMode() && manager.IsMainUsersTurn()) RoomLink::Get().TurnPassed(manager.curGameRoundIndex());
  StartNextTurn();
}

void GameBase::OnOnlineNextPlayer() {
  // Asked before Pass changes the phase. If the films are still due, the passed turn is only
  // marked, and DoShowRemoveDarts hands over after them; otherwise it is handed over at once.
  const bool areShowsDue = IsTurnOver() && !IsPrompted();
  Pass();
  if (!areShowsDue) HandOver();
}

void GameBase::StartNextTurn() {
  GameMGR& manager = Manager();
  const Turn next = NextTurn();
  if (next.round == manager.curGameRoundIndex())
    manager.DoNextPlayer(next.player);
  else
    manager.DoNextRound(next.player);
}

void GameBase::CloneGameRoundData(RoundData& clone, const RoundData& origin) const {
  clone.hitDatas = origin.hitDatas;
  clone.VaildHitDatas = origin.VaildHitDatas;
}

// ---- The OK key.

void GameBase::DoPassKey() {
  // A press during a running pass is dropped, so a double tap can't pass two turns.
  if (!isDoPassKeying()) StartSteps("DoPassKey", PassKey());
}

// OK does one of three things: it fills an unfinished turn with misses, hands over a finished one,
// or, offline, cuts the award film short and goes on as if it had ended.
Steps GameBase::PassKey() {
  if (!IsTurnOver()) {
    co_await PassDartsLeft();
  } else if (!screen.isAwardFilmShown) {
    // HandOver shows the winner instead if the turn has won the game.
    HandOver();
  } else if (!Manager().isOnlineMode()) {
    StopSteps("EndTurn");
    HideAwardVideo();
    AfterShows();
  }
  // The rest keeps the step alive for a second after the work is done; a scoreboard has none.
  co_await Seconds{Manager().IsScoreBoardMode() ? 0 : okKeyRest};
}

Steps GameBase::PassDartsLeft() {
  if (Manager().isOnlineMode()) {
    while (!IsTurnOver() && Manager().DoHit(KeyCode::miss)) co_await Seconds{betweenPassedDartsOnline};
    co_return;
  }
  // Both a new turn and an undo end the passing, and so the misses.
  Pass();
  ShowButtons();
  // A single missing dart would otherwise follow the key at once: with MaxHit 3 and two thrown,
  // the miss waits half a second.
  if (DartsThrown() == MaxHit - 1) co_await Seconds{beforeOnlyPassedDart};
  // Darts may be held between two misses: those left come as soon as they count.
  while (IsPassing() && !IsTurnOver() && (screen.areDartsHeld || Manager().DoHit(KeyCode::miss)))
    co_await Seconds{betweenPassedDarts};
}
