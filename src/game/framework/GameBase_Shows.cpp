/*
 * Calls the score of a turn, then settles, keeps and shows the result of a game. DoShowWiner stops
 * the play once and starts ShowWiner, which has the ranking made before it reads the best record
 * for the panel. The ranking sorts filled records with a comparison that a game can supply through
 * Rank.
 */
#include "game/framework/GameBase.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/robots/AIController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserFile.h"
#include "ui/Texts.h"

namespace {

// All in seconds.
struct Call {
  double picture;
  double filmDelay;
};
constexpr Call usualCall = {2, 3};
constexpr Call callOf180 = {4, 5};  // the band answers it

}  // namespace

// The film delay is set here from the call, so that an award film doesn't cut into it. A score of
// 0 is not called, and then the delay stays as it was.
void GameBase::PlayFenwickVoiceInGame() {
  const int score = CurrentRound().GetRoundScore();
  if (Manager().IsScoreBoardMode() || UserFile::Inst()->isMuteFenwickVoice || score < 1) return;
  const Call& call = score == 180 ? callOf180 : usualCall;
  delaySecond_PlayAwardAnimation = call.filmDelay;
  screen.calledScore = score;
  CallLater("CloseFenwickHead", call.picture, [this] { screen.calledScore = 0; });
  GlobalPlaySoundsSystem::PlayFenwickVoice(u"FenwickVoice/score_"_qs + QString::number(score));
}

void GameBase::DoShowWiner() {
  // Sets the phase and tests the old one in a single step, so a second call does nothing and the
  // winner is shown once.
  if (std::exchange(turnPhase, TurnPhase::Decided) == TurnPhase::Decided) return;
  if (AiController) AiController->SwitchOff();
  StopShows();
  PauseTimeOutForNextPlayer();
  ShowButtons();
  // Must follow StopShows, which takes a kept result back.
  Manager().KeepResult();
  StartSteps("ShowWiner", ShowWiner());
}

bool GameBase::IsDecided() const {
  if (Manager().IsParallel()) return HasWinner();  // the others may still be throwing
  // Without a winner yet, the game is also decided when the finished turn has won it or nobody is
  // left to throw.
  return HasWinner() || (Manager().GetCurGame() == this && IsTurnOver() && (IsWon() || NextThrower() < 0));
}

void GameBase::Conclude() {
  if (!HasWinner()) HandOver();
}

Steps GameBase::ShowWiner() {
  co_await Seconds{delaySecondsToShowWiner};
  Manager().TellRanking();
  const GameRecordMGR& records = *GameRecordMGR::Inst();
  ShowWinningFigure(*records.rankingRecords.front());
  co_await ShowWinnerPanel(records.FirstPlayers(), records.IsDrawn());
  Manager().DoFinishedGame();
}

// As the ranking has it.
void GameBase::ShowWinningFigure(const GameRecord& best) {
  const CustomScore decided = best.DecidingScore();
  screen.winnerFigure = decided.value;
  screen.winnerNote = decided.infoID == Texts::pointsScored ? QString() : decided.displaygName();
}

void GameBase::OnRanking() {
  Rank([](const GameRecord& a, const GameRecord& b) { return a.CompareTo(b) > 0; });
}

// Of the whole record every round counts; of a partner's own part, only the rounds in which he was
// the thrower.
QList<int> GameBase::RoundsIn(const GameRecord& record) {
  const int index = Manager().getPlayerIndexByUid(record.uid);
  const GameRecord& whole = *Manager().RecordOf(index);
  QList<int> rounds;
  for (int round = 0; round < whole.GetRoundCount(); ++round)
    if (&record == &whole || Manager().ThrowerOf(Manager().SideOf(index), round) == index) rounds << round;
  return rounds;
}

Records GameBase::FilledRecords() const {
  Records records = GameRecordMGR::Inst()->GetGameRecordsByIndex();
  for (const RecordPtr& record : records) FillResults(*record);
  if (!Manager().is2v2()) return records;
  // In doubles the ranked record is the team's, and each gets the player's own darts beside it.
  // The own part takes over the team's deciding value, unless it has a score text or no custom
  // scores.
  for (const RecordPtr& record : records) {
    const auto own = Manager().ThrownBy(Manager().getPlayerIndexByUid(record->uid));
    FillResults(*own);
    if (!own->customScores.empty() && !own->scoreText) own->customScores.back().value = record->DecidingScore().value;
    record->own = own;
  }
  return records;
}

void GameBase::Rank(const std::function<bool(const GameRecord&, const GameRecord&)>& isBetter) {
  Records records = FilledRecords();
  // Stable, so records that compare equal keep the order in which they came.
  std::ranges::stable_sort(records, [&](const RecordPtr& a, const RecordPtr& b) { return isBetter(*a, *b); });
  GameRecordMGR::Inst()->SetRanking(std::move(records), isBetter);
}
