/*
 * Leads one dart from the key that reports it to the decision about what follows, and takes it out
 * again on undo or bounce-out. A new dart is scored first, then shown, announced and sounded, and
 * DecideAfterDart starts the end of the turn once IsTurnOver holds. A back leaves OnHit after the
 * scoring, and OnBack does its screen step. Undo rests on the player states and the round limit
 * that each dart carries, so whatever scoring changes there can be restored.
 */
#include "board/input/KeyMapMGR.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/robots/AIController.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

// Two tests in a row: whether held darts block the key, then whether AcceptsKey allows it at this
// point of the turn. Back passes a hold, OK only with takesOkWhileHeld. While a return to the turn
// before is under way every key passes it, because Replay enters the darts as key codes.
bool GameBase::Takes(Key key) const {
  const bool isThrown = key == Key::Dart && !isOnBackToPrePlayer && !IsPassing();
  // Where the moment counts, a thrown dart is refused while the time stands still. Misses of a
  // passed turn and replayed darts are not thrown now, so isThrown leaves them out.
  if (countsTheMoment && isThrown && !IsTimeRunning()) return false;
  const bool passesHold = key == Key::Back || (key == Key::OK && takesOkWhileHeld) || isOnBackToPrePlayer;
  return (!screen.areDartsHeld || passesHold) && AcceptsKey(key);
}

void GameBase::HoldDarts(bool holds) {
  ShowHold(holds);
  RunTurnClock();
  ShowButtons();
}

bool GameBase::AcceptsKey(Key key) const {
  if (key == Key::Dart) return !IsTurnOver();
  if (key == Key::OK) return !IsCovered();  // there it would give away a turn unseen
  if (key != Key::Back) return true;
  if (Manager().isOnlineMode() && IsWon()) return false;  // a phone with a shorter film shows the winner already
  // With no dart in, Back means the turn before. The last history entry is the current turn, so
  // two are needed, and the one before the last is the turn to reopen.
  if (DartsThrown() == 0)
    return Manager().CanBack2PrePlayer() && lsPlayIndexHistory.size() >= 2 && CanReopen(lsPlayIndexHistory.end()[-2]);
  // Once the last dart is in, its call and its film come first; but a slip of the finger is mended at once.
  return DartsThrown() < MaxHit || Manager().IsScoreBoardMode() || IsPrompted() || isOnBackToPrePlayer;
}

bool GameBase::IsWon() const {
  const HitData* last = CurrentRound().LastValidHit();
  return (last && last->isGameFinish) || IsEndEarly();
}

bool GameBase::IsLastTurn() const {
  const GameMGR& manager = Manager();
  // Round and side indices count from 0: with 8 rounds and 2 sides, the last turn is round index
  // 7, side index 1.
  return manager.curGameRoundIndex() + 1 == CustomMaxRounds && manager.curOrderTeamIndex() == manager.SideCount() - 1;
}

bool GameBase::IsTurnOver() const { return DartsThrown() >= MaxHit || CurrentRound().isOver() || IsWon(); }

void GameBase::OnHit(HitData& hit) {
  const int hitIndex = Manager().curGameHitIndex();
  StopShows();
  DemoDeviceMGR::ResetHitTimeOut(Manager().ColorOf(Manager().curOrderPlayerIndex()));
  if (hit.isBack) TakeBack(*CurrentRound().GetLastInVaildHitData());
  Hit_Calculate(hitIndex, hit);
  const HitData* newest = CurrentRound().LastValidHit();
  DemoDeviceMGR::Hit(hit.Row(), newest ? &newest->Row() : nullptr);
  // A back ends here, since sounds, films and the end of a turn belong to a new dart only.
  if (hit.isBack) return;

  Hit_UpdateUI(hitIndex, hit);
  emit GameEvents::Get().DartThrown(hit);
  Hit_PlaySound(hitIndex, hit);
  if (!hit.isOver) Hit_PlayAnimation(hitIndex, hit);
  Hit_PlayEffect(hitIndex, hit);
  DecideAfterDart();
}

void GameBase::OnHitForParallel(qint64 uid, int hitIndex, double passSeconds, HitData& hit) {
  Hit_Calculate_ForParallel(uid, hitIndex, passSeconds, hit);
  Hit_PlayAnimation_ForParallel(uid, hitIndex, passSeconds, hit);
  Hit_PlayEffect_ForParallel(uid, hitIndex, passSeconds, hit);
  Hit_PlaySound_ForParallel(uid, hitIndex, passSeconds, hit);
  Hit_UpdateUI_ForParallel(uid, hitIndex, passSeconds, hit);
}

void GameBase::Hit_Calculate(int, HitData& hit) {
  isHitDart = true;
  if (hit.Row().isMiss()) hit.isMiss = true;
}

void GameBase::Hit_UpdateUI(int, HitData&) { RefreshScreen(); }

void GameBase::Hit_PlaySound(int, HitData& hit) { GlobalPlaySoundsSystem::PlayHitDartAudio(hit.keyCode); }

void GameBase::Hit_PlayAnimation(int, HitData&) {
  if (!IsTurnOver()) return;
  // The first match wins, so the order of awardKinds decides which film plays when a round earns
  // several awards.
  auto earned = std::ranges::find_if(awardKinds, [this](const AwardKind& kind) {
    return kind.hasFilm && activeAwards.Has(kind.award) && CurrentRound().Earns(kind.award);
  });
  if (earned != awardKinds.end()) AnnounceAward(QString::fromLatin1(earned->name));
}

void GameBase::Hit_PlayEffect(int, HitData& hit) {
  if (isWillPlayAwardAnimation) return ShowTipsHandler::EndEffect();  // else that of the dart before would stand for this one
  if (!Manager().IsScoreBoardMode()) ShowTipsHandler::TestHitEffects(hit.Row());
}

void GameBase::DecideAfterDart() {
  SwitchRobot();
  OnDartsLeft(MaxHit - DartsThrown());
  if (!IsTurnOver()) return;
  // Only a local game is kept this early, because an undo may still change the result. Both steps
  // run side by side, and StopShows stops the keeping again.
  if (IsDecided() && !Manager().isOnlineMode()) StartSteps("KeepResult", KeepResult());
  StartSteps("EndTurn", EndTurn());
}

bool GameBase::CheckIsDraw(HitData* hit) {
  // True means that this call has not finished the game, not that the score is level. A back, an
  // earlier turn, an unfinished turn or a lone side all leave by this way.
  if ((hit && hit->isBack) || !IsLastTurn() || !IsTurnOver() || Manager().SideCount() < 2) return true;
  if (IsLevel()) {
    // A level score buys one more round: a limit of 8 becomes 9, and IsLastTurn is false again.
    // Undo brings back the old limit from maxRoundsBefore.
    ++CustomMaxRounds;
    return true;
  }
  if (hit) hit->isGameFinish = true;
  return false;
}

// ---- Undo and bounce-out.

void GameBase::DoBack() { Manager().DoHit(KeyCode::back); }
void GameBase::DoBounce() { Manager().DoBounceOut(); }

void GameBase::NoteForUndo(HitData& dart) const {
  for (const auto& player : Manager().OrderPlayers()) dart.PlayerStates << player->State;
  dart.maxRoundsBefore = CustomMaxRounds;
}

void GameBase::RestoreFromUndo(const HitData& dart) {
  // The states lie in order index, just as NoteForUndo appended them, so both loops must keep the
  // same order.
  for (int index = 0; index < dart.PlayerStates.size(); ++index)
    Manager().getOrderPlayer(index)->State = dart.PlayerStates[index];
  CustomMaxRounds = dart.maxRoundsBefore;
}

void GameBase::TakeBack(const HitData&) {
  ShowTipsHandler::EndEffect();
  StopPassing();
}

void GameBase::OnBack(int dartsBefore, HitData& back) {
  Hit_UpdateUI(dartsBefore, back);
  GlobalPlaySoundsSystem::PlayGameHitStateAudio(GlobalPlaySoundsSystem::HitState::BackOneDart);
  SwitchRobot();
  if (AiController) AiController->ThinkAnew();  // or it would throw between two backs
}

void GameBase::OnBackToPrePlayer() {
  // While this is set, OnNextPlayer adds no history entry and announces nobody, and Takes lets
  // keys through a hold. The guard clears it on every way out.
  isOnBackToPrePlayer = true;
  const auto done = qScopeGuard([this] { isOnBackToPrePlayer = false; });
  // The turn being left goes first, so that back() is the one to return to.
  lsPlayIndexHistory.pop_back();
  Manager().ReturnTo(lsPlayIndexHistory.back());
  Replay();
}

// Takes all darts of the turn back, and throws all but the last again.
void GameBase::Replay() {
  // The key codes are copied before any dart is taken back. After three darts A, B and C, three
  // backs empty the turn, then A and B are entered again, which leaves C undone.
  QStringList thrown;
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) thrown << dart->thrownKeyCode;
  if (thrown.isEmpty()) return;
  for (qsizetype count = thrown.size(); count > 0; --count) Manager().DoHit(KeyCode::back);
  thrown.removeLast();
  for (const QString& keyCode : thrown) Manager().DoHit(keyCode);
}

void GameBase::OnBounceOut() {
  // Asked before StopShows, which ends the shows of this turn.
  const bool wasPrompted = IsPrompted();
  const int hitIndex = DartsThrown() - 1;
  HitData& dart = *CurrentRound().LastValidHit();
  StopShows();
  // The dart is scored a second time as a bounce-out, so the players must first stand as they did
  // before it. Otherwise its first scoring would remain beneath the second.
  RestoreFromUndo(dart);
  TakeBack(dart);
  CurrentRecord().DoBounce();
  Hit_Calculate(hitIndex, dart);
  Hit_UpdateUI(hitIndex, dart);
  emit GameEvents::Get().DartBouncedOut(dart);
  GlobalPlaySoundsSystem::PlayGameHitStateAudio(GlobalPlaySoundsSystem::HitState::BounceOut);
  // At the prompt the darts are already out of the board.
  if (wasPrompted && IsTurnOver() && !repeatsShowsAfterBounce) return HandOver();
  DecideAfterDart();
}
