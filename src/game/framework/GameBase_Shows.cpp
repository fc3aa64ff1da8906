#include <QFileInfo>
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/robots/AIController.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserFile.h"

namespace {

// All in seconds.
constexpr double longestFilmPreparation = 3;
constexpr double awardBeforeFilm = 1;

struct Call {
  double picture;
  double filmDelay;
};
constexpr Call usualCall = {2, 3};
constexpr Call callOf180 = {4, 5};  // the band answers it

// The film in the player's own style if the phone has it, else the one that the app comes with.
QString FilmOf(const UserInfo& player, const QString& award) {
  const QString upright = player.getAnimationURL(award + "-vydx.mp4");
  if (DemoDeviceMGR::isVydX() && QFileInfo::exists(upright)) return upright;
  const QString own = player.getAnimationURL(award + ".mp4");
  return QFileInfo::exists(own) ? own : award;
}

}  // namespace

void GameBase::PlayFenwickVoiceInGame() {
  const int score = CurrentRound().GetRoundScore();
  if (Manager().IsScoreBoardMode() || UserFile::Inst()->isMuteFenwickVoice || score < 1) return;
  const Call& call = score == 180 ? callOf180 : usualCall;
  delaySecond_PlayAwardAnimation = call.filmDelay;
  isCalling = true;
  screen.calledScore = score;
  CallLater("CloseFenwickHead", call.picture, [this] { screen.calledScore = 0; });
  GlobalPlaySoundsSystem::PlayFenwickVoice(u"FenwickVoice/score_"_qs + QString::number(score));
}

Steps GameBase::PlayAwardVideo() {
  co_await NextFrame();  // the dart's own frame is not held up by opening a file
  isAwardVideoLost = false;
  screen.awardFilm->SetSource(FilmOf(*CurrentPlayer().userInfo, screen.award));
  screen.awardFilm->Prepare();
  co_await Seconds{delaySecond_PlayAwardAnimation - awardBeforeFilm};
  screen.isAwardShown = true;
  co_await Seconds{awardBeforeFilm};

  CallLater("AwardVideoLate", longestFilmPreparation, [this] { isAwardVideoLost = true; });
  co_await Until([this] { return screen.awardFilm->IsPrepared() || isAwardVideoLost; });
  if (screen.awardFilm->IsPrepared()) {
    screen.isAwardFilmShown = true;
    screen.awardFilm->SetVolume(GlobalPlaySoundsSystem::EffectVolume());
    screen.awardFilm->Play();
    co_await Seconds{screen.awardFilm->Length()};
  }
  HideAwardVideo();
}

void GameBase::HideAwardVideo() {
  CancelCall("AwardVideoLate");
  screen.isAwardShown = false;
  screen.isAwardFilmShown = false;
  screen.awardFilm->Stop();
}

void GameBase::DoShowWiner() {
  if (std::exchange(hasWinner, true)) return;
  Manager().EnableDoHit = false;
  if (AiController) AiController->SwitchOff();
  StopShows();
  PauseTimeOutForNextPlayer();
  ShowButtons();
  StartSteps("ShowWiner", ShowWiner());
}

Steps GameBase::ShowWiner() {
  co_await Seconds{delaySecondsToShowWiner};
  RankRecords();
  screen.winner = Manager().getPlayerIndexByUid(GameRecordMGR::Inst()->rankingRecords.front()->uid);
  screen.isDraw = GameRecordMGR::Inst()->rankingRecords.front()->IsDraw;
  screen.isWinnerShown = true;
  GlobalPlaySoundsSystem::PlayWinnerAudio();
  co_await Seconds{winnerPanelSeconds};
  Manager().DoFinishedGame();
}

void GameBase::RankRecords() {
  if (std::exchange(hasRanking, true)) return;
  Manager().CloneData();
  OnRanking();
  emit GameEvents::Get().Ranked();
  DemoDeviceMGR::Rank();
}

void GameBase::OnRanking() {
  Rank([](const GameRecord& a, const GameRecord& b) { return a.CompareTo(b) > 0; });
}

void GameBase::Rank(const std::function<bool(const GameRecord&, const GameRecord&)>& isBetter) {
  Records records = GameRecordMGR::Inst()->GetGameRecordsByIndex();
  std::ranges::stable_sort(records, [&](const RecordPtr& a, const RecordPtr& b) { return isBetter(*a, *b); });
  GameRecordMGR::Inst()->rankingRecords = std::move(records);
}
