/*
 * Runs the timed shows around a turn as named steps and keeps in turnPhase how far that turn is.
 * The shows write to `screen` and wait in between. Before a turn, the start show and the
 * announcement both end in OnNextPlayerFinished, which opens an announced turn. After the last
 * dart come film and prompt, and StopShows resets them before play goes on. Stopping steps by name
 * doesn't take back what they have put on the screen, so whoever stops them must also reset those
 * fields.
 */
#include "game/presentation/GameRunner.h"
#include <QFileInfo>
#include "board/input/GMToolController.h"
#include "engine/App.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserInfo.h"
#include "shell/dialogs/MessageBox.h"

namespace {

// All in seconds.
constexpr double startShowSeconds = 3;
constexpr double nextPlayerAnimation = 3.3;
constexpr double entryRest = 0.4;
constexpr double usualFilmDelay = 1.5;
constexpr double awardBeforeFilm = 1;
constexpr double longestFilmPreparation = 3;
constexpr double promptDelayAfterFilm = 0.5;
constexpr double firstBustStage = 0.8;
constexpr double secondBustStage = 2.2;
constexpr double beforeFirstMark = 0.4;
constexpr double betweenMarks = 0.6;
constexpr double promptLead = 0.1;
constexpr double promptAfterCover = 1;
constexpr double lookBehindCover = 0.1;

// The film in the player's own style if the phone has it, else the one that the app comes with.
QString FilmOf(const UserInfo& player, const QString& award) {
  // For an award "X" on an upright screen, "X-vydx.mp4" in the folder of the own film comes first,
  // even if "X.mp4" is missing there. Then comes "X.mp4", and last the bare name.
  const QString own = player.getAnimationURL(award + ".mp4");
  const QString upright = QFileInfo(own).path() + '/' + award + "-vydx.mp4";
  if (DemoDeviceMGR::isVydX() && QFileInfo::exists(upright)) return upright;
  return QFileInfo::exists(own) ? own : award;
}

}  // namespace

GameRunner::GameRunner() {
  // PlayAwardVideo waits for this flag as well as for a prepared film, so a file that can't be
  // played ends its wait early.
  connect(screen.awardFilm, &VideoPlayer::Failed, this, [this] { isAwardVideoLost = true; });
  const auto follow = [this] { screen.awardFilm->SetVolume(GlobalPlaySoundsSystem::EffectVolume()); };
  if (auto* sounds = GlobalPlaySoundsSystem::Inst()) connect(sounds, &GlobalPlaySoundsSystem::EffectVolumeChanged, this, follow);
}

void GameRunner::Start() {
  GMToolController::RegScreen({
      .screen = this,
      .back = [this] { emit androidBack(); },
      .ok = [this] { emit okPressed(); },
      .isCovered = [this] { return IsCovered(); },
      .isEntryOff = [this] { return screen.isEntryOff.value(); },
      // While he is announced the game itself refuses darts, and says so.
      .isRobotsTurn = [this] { return isReadyNextPlayer() && IsRobotsTurn(); },
  });
  screen.isCovered.setBinding(
      [this] { return isBehindPanel || App::Get().isSuspended || (MessageBox::Inst() && MessageBox::Inst()->isShown); });
  const auto runClock = [this] { playClock.Run(!IsCovered() || RunsOnBehindCover()); };
  runClock();
  // The notifier fires only on a change, hence the first call of runClock above. It lasts as long
  // as coverWatch is kept. The clock is set before OnCoverChanged, so an override finds it in its
  // new state.
  coverWatch = screen.isCovered.addNotifier([=, this] {
    runClock();
    OnCoverChanged();
  });
}

Steps GameRunner::PlaySeconds(double seconds) {
  const double end = PlayTime() + seconds;
  for (double left = seconds; left > Stopwatch::grain || !IsTimeRunning(); left = end - PlayTime())
    co_await Seconds{IsTimeRunning() ? left : std::max(left, lookBehindCover)};
}

bool GameRunner::CloseTurn() {
  if (turnPhase == TurnPhase::Closed || HasWinner()) return false;
  turnPhase = TurnPhase::Closed;
  return true;
}

// ---- Before a turn.

void GameRunner::ShowStart() { StartSteps("ShowStart", RunStartShow()); }

Steps GameRunner::RunStartShow() {
  screen.isStartShown = true;
  if (screen.seriesGame.value().isEmpty()) GlobalPlaySoundsSystem::PlayRound(GlobalPlaySoundsSystem::RoundEffect::GameStart);
  co_await Seconds{startShowSeconds};
  EndStartShow();
}

void GameRunner::EndStartShow() {
  StopSteps("ShowStart");
  screen.isStartShown = false;
  OnStartShowEnded();
  OnNextPlayerFinished();
}

// A hand that pulls darts from the board sets off its sensors; darts entered by hand need not wait.
void GameRunner::ShowNextPlayer() {
  if (turnPhase == TurnPhase::Open && !screen.isScoreBoard) turnPhase = TurnPhase::Announced;
  StopSteps("ShowNextPlayer");
  StartSteps("ShowNextPlayer", AnnounceNextPlayer());
  RestEntry(screen.isScoreBoard);
}

void GameRunner::RestEntry(bool rests) {
  isEntryResting = rests;
  // Passes the same refusal again just to work out isEntryOff anew. Refusal and rest are kept
  // apart, so the end of a rest doesn't lift a refusal.
  RefuseEntry(isEntryRefused);
  // The end of an earlier rest must not cut this one short.
  CancelCall("RestEntry");
  if (rests) CallLater("RestEntry", entryRest, [this] { RestEntry(false); });
}

void GameRunner::RefuseEntry(bool refuses) {
  isEntryRefused = refuses;
  screen.isEntryOff = screen.isScoreBoard && (isEntryRefused || isEntryResting);
}

Steps GameRunner::AnnounceNextPlayer() {
  SetTurnNotice(false);
  screen.isDartRefused = false;
  screen.isNextPlayerShown = true;
  GlobalPlaySoundsSystem::PlayNextPlayerAudio();
  co_await Seconds{nextPlayerAnimation};
  OnNextPlayerFinished();
}

// Once: a hand that pulls darts from the board sets off its sensors again and again.
void GameRunner::RefuseDart() {
  // Goes on only during the start show or an announcement. isDartRefused is also the guard against
  // repeats, until the next announcement begins or OnNextPlayerFinished clears it.
  if ((isReadyNextPlayer() && !screen.isStartShown) || screen.isDartRefused || !screen.waitsFor.value().isEmpty()) return;
  screen.isDartRefused = true;
  GlobalPlaySoundsSystem::PlayOneShot("TooEarly");
}

void GameRunner::OnNextPlayerFinished() {
  // Only an announced turn opens here: one that has been closed or decided meanwhile stays so.
  if (turnPhase == TurnPhase::Announced) turnPhase = TurnPhase::Open;
  screen.isNextPlayerShown = false;
  screen.isDartRefused = false;
  SetTurnNotice(!screen.isScoreBoard && !IsRobotsTurn());
}

void GameRunner::HideNotices() {
  if (screen.isStartShown) {
    GlobalPlaySoundsSystem::StopRound();
    EndStartShow();
  }
  if (screen.isNextPlayerShown) {
    StopSteps("ShowNextPlayer");
    OnNextPlayerFinished();
  }
  SetTurnNotice(false);
}

void GameRunner::SetTurnNotice(bool isDue) {
  // What is due is kept apart from what is shown, so that ShowHold(false) can bring back a notice
  // hidden by the hold.
  isTurnNoticeDue = isDue;
  screen.isTurnNoticeShown = isDue && !screen.areDartsHeld;
}

void GameRunner::ShowHold(bool holds) {
  screen.areDartsHeld = holds;
  SetTurnNotice(isTurnNoticeDue);
}

// ---- After it.

void GameRunner::ShowBust() { StartSteps("ShowBurstEffect", ShowBurstEffect()); }

Steps GameRunner::ShowBurstEffect() {
  screen.bustStage = 1;
  co_await Seconds{firstBustStage};
  screen.bustStage = 2;
  co_await Seconds{secondBustStage};
  screen.bustStage = 0;
}

void GameRunner::ShowBigMarks(const QList<int>& marks) { StartSteps("OpenBigMarks", OpenBigMarks(marks)); }

Steps GameRunner::OpenBigMarks(QList<int> marks) {
  // Three marks come up after 0.4, 1.0 and 1.6 s. The list shown is replaced by a longer one each
  // time, so the earlier marks stay.
  for (int dart = 0; dart < marks.size(); ++dart) {
    co_await Seconds{dart == 0 ? beforeFirstMark : betweenMarks};
    screen.bigMarks = marks.first(dart + 1);
    GlobalPlaySoundsSystem::PlayOneShot("Mark5Sound");
  }
}

void GameRunner::AnnounceAward(const QString& award) {
  screen.award = award;
  isWillPlayAwardAnimation = true;
}

Steps GameRunner::PlayAwardVideo(std::shared_ptr<const UserInfo> thrower) {
  co_await NextFrame();  // the dart's own frame is not held up by opening a file
  isAwardVideoLost = false;
  screen.awardFilm->SetSource(FilmOf(*thrower, screen.award));
  screen.awardFilm->SetVolume(GlobalPlaySoundsSystem::EffectVolume());
  screen.awardFilm->Prepare();
  // With the usual 1.5 s the award appears after 0.5 s and its film is due 1 s later; the player
  // can prepare the file meanwhile.
  co_await Seconds{delaySecond_PlayAwardAnimation - awardBeforeFilm};
  screen.isAwardShown = true;
  co_await Seconds{awardBeforeFilm};

  // Without this limit a film that neither gets ready nor fails would hold up the turn for good.
  // HideAwardVideo cancels the call, or it could mark the next film as lost.
  CallLater("AwardVideoLate", longestFilmPreparation, [this] { isAwardVideoLost = true; });
  co_await Until([this] { return screen.awardFilm->IsPrepared() || isAwardVideoLost; });
  if (screen.awardFilm->IsPrepared()) {
    screen.isAwardFilmShown = true;
    screen.awardFilm->Play();
    co_await Seconds{screen.awardFilm->Length()};
  }
  HideAwardVideo();
}

void GameRunner::HideAwardVideo() {
  CancelCall("AwardVideoLate");
  screen.isAwardShown = false;
  screen.isAwardFilmShown = false;
  screen.awardFilm->Stop();
}

Steps GameRunner::ShowPrompt(int seconds) {
  // With the default settings the prompt comes after 0.1 s if no delay is wanted, 0.6 s if there
  // is a film, and else 2.1 s.
  const double delay = !isDelayShowRemoveDart ? 0 : isWillPlayAwardAnimation ? promptDelayAfterFilm : delaySecond_ShowRemoveDarts;
  co_await Seconds{delay + promptLead};
  screen.promptSeconds = seconds;
  // A turn that is passing or decided keeps its phase, though the prompt comes up all the same.
  if (turnPhase == TurnPhase::Open) turnPhase = TurnPhase::Prompted;
  screen.isPromptShown = true;
  if (!screen.isBoardEmpty) GlobalPlaySoundsSystem::PlayOneShot("RemoveDartsEffect");
}

// Who has opened the menu to undo a dart finds his turn as it was. Another phone doesn't wait for him.
Steps GameRunner::WaitAtPrompt(int seconds, bool isOnline) {
  co_await Seconds{double(seconds)};
  // Where the play clock stands behind the cover, this second starts to count only when the cover
  // is gone.
  if (IsCovered() && !isOnline) co_await PlaySeconds(promptAfterCover);
}

void GameRunner::EndPrompt() {
  if (IsPrompted()) turnPhase = TurnPhase::Open;
  screen.isPromptShown = false;
}

Steps GameRunner::ShowWinnerPanel(QList<int> winners, bool isDraw) {
  screen.winners = winners;
  screen.isDraw = isDraw;
  screen.isWinnerShown = true;
  GlobalPlaySoundsSystem::PlayWinnerAudio();
  co_await Seconds{winnerPanelSeconds};
}

void GameRunner::StopShows() {
  // The steps go first, or a waiting film or prompt could still come up after the reset. The film
  // is stopped before its flag falls, because the flag tells whether there is one.
  StopSteps("EndTurn");
  if (isWillPlayAwardAnimation) HideAwardVideo();
  isWillPlayAwardAnimation = false;
  isDelayShowRemoveDart = true;
  delaySecond_PlayAwardAnimation = usualFilmDelay;
  EndPrompt();
  screen.award = QString();
  StopSteps("OpenBigMarks");
  screen.bigMarks = QList<int>();
  if (screen.bustStage != 0) GlobalPlaySoundsSystem::StopBust();
  StopSteps("ShowBurstEffect");
  screen.bustStage = 0;
}

// StopShows leaves the shows before a turn alone, so their steps and fields are cleared here.
// EndPrompt turns a prompted turn back to open on the way; a turn already closed stays closed.
void GameRunner::StopAllShows() {
  StopShows();
  StopAllSteps();
  GlobalPlaySoundsSystem::StopRound();
  GlobalPlaySoundsSystem::StopOneShots();
  screen.isStartShown = false;
  screen.isNextPlayerShown = false;
  screen.isDartRefused = false;
  screen.areDartsHeld = false;
  SetTurnNotice(false);
}
