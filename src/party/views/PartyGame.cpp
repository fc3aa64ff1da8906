#include "party/views/PartyGame.h"
#include "board/input/KeyMapMGR.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "game/framework/records/CustomScore.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/effects/ShowTipsHandler.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "gamebox/GameBoxDisplay.h"
#include "party/protocol/AwardHandler.h"
#include "party/protocol/Client.h"
#include "party/protocol/PartyHost.h"
#include "party/views/PartyGameBox.h"
#include "party/views/PartyInput.h"
#include "party/views/PartyMatchController.h"
#include "party/views/PartyResults.h"
#include "party/views/PartySeats.h"
#include "party/views/PartyStream.h"
#include "players/UserInfo.h"
#include "shell/GameTable.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

using Sounds = GlobalPlaySoundsSystem;

// All in seconds.
constexpr double beforePrompt = 0.9;
constexpr int longerAfterBust = 1;  // taken off the prompt's own time
constexpr double bigMarksSeconds = 2.5;
constexpr double gameMusicDelay = 5;
constexpr double menuMusicDelay = 2;

QString Text(int id) { return LocalizationHelper::Text(id); }
PartyInput& Input() { return *PartyInput::Inst(); }
bool IsRemote() { return Client::Instance()->Mode == CLIENT_MODE::REMOTING; }

template <class Rule>
QString NameOf(Rule rule) {
  return rule == Rule::DOUBLE ? "double" : rule == Rule::MASTER ? "master" : "open";
}

// Where no match goes on.
void LeaveFor(void (*screen)()) {
  MatchGameRankingBtnController::ClearMatchGameData();
  screen();
}

void SilenceMusic(bool isSilent) {
  if (auto* player = SystemAudioTrackPlayer::Inst())
    player->InGameBackgroundTrackPlayer.SetVolume(isSilent ? 0 : Sounds::MainVolume());
}

}  // namespace

PartyGame::~PartyGame() {
  if (screen.isAwardFilmShown) SilenceMusic(false);
}

void PartyGame::Start() {
  GameRunner::Start();
  gameType = AwardHandler::GetGameType();
  if (!AwardHandler::FindCurrentPlayer()) return LeaveGame();  // the party was lost while the scene was loading
  if (GameTypeHelper::IsZeroOne(gameType) || GameTypeHelper::IsCricket(gameType)) delaySecondsToShowWiner = 0;
  Service<DartTaker>::Provide(this, this);
  Service<RunningGame>::Provide(this, this);
  Follow(*Client::Instance()->User);
  changerWatch = Input().canChange.addNotifier([this] { AfterShows(); });
  filmWatch = screen.isAwardFilmShown.addNotifier([this] { SilenceMusic(screen.isAwardFilmShown); });

  new PartyGameBox(this);
  turnPhase = TurnPhase::Open;
  ShowGame();
  ShowTipsHandler::SetStyle({}, gameType);
  DemoDeviceMGR::StartGame();
  DemoDeviceMGR::NextPlayer(ThrowersColor());
  Sounds::StartGameMusic();
  Sounds::StopInGameBackgroundAudio();
  Sounds::PlayInGameBackgroundAudio(GlobalData::Get().PlayerCount() == 1 ? 0 : gameMusicDelay);
  sides.size() > 1 && !IsRemote() ? ShowStart() : OnNextPlayerFinished();
  news.isAny = true;  // the placings may be there already
  AfterShows();
}

// ---- Keys and buttons.

bool PartyGame::TakesKeys() const { return IsListening() && !sides.isEmpty() && IsOwnTurn(); }

bool PartyGame::TakesTouchedDarts() const {
  const GlobalValues& app = GlobalData::Get();
  return IsRemote() && !screen.isScoreBoard && app.IsDeveloper() && !app.HasBoard();
}

bool PartyGame::CanUndo() const { return TakesKeys() && !screen.darts.value().isEmpty(); }

bool PartyGame::DoHit(const QString& keyCode) {
  const KeyMap* key = KeyMapMGR::GetKeyMapObjByKeyCode(keyCode);
  if (!key || key->isStuck()) return false;
  if (key->kind == KeyMap::Kind::Coin) {
    ShowUnknownKey(keyCode);
  } else if (key->isBack()) {
    DoBack();
  } else if (!key->isOK()) {
    if (!TakesKeys() || screen.isEntryOff) {
      RefuseDart();
      return false;
    }
    HideNotices();
    return Input().Hit(key->location);
  } else if (screen.isStartShown) {
    HideNotices();
  } else if (areShowsRunning && isWillPlayAwardAnimation) {
    SkipFilm();
  } else {
    DoNextPlayer();
  }
  return false;
}

void PartyGame::ShowUnknownKey(const QString& keyCode) {
  const QString message = QString("%1(%2).").arg(Text(Texts::unknownSignal)).arg(keyCode.toInt(nullptr, 16));
  MessageBox::Remove(unknownKeyBox);
  unknownKeyBox = MessageBox::ShowConfirm(Text(Texts::didNotWork), message, Text(Texts::close));
}

void PartyGame::DoBack() {
  if (CanUndo()) Input().BackDarts();
}

void PartyGame::DoBounce() {
  if (!TakesKeys()) return;
  const bool wasPrompted = IsPrompted();
  HideNotices();
  Input().BounceOut();
  if (wasPrompted && screen.isTurnOver) Input().ChangePPl();  // the darts are already out of the board
}

void PartyGame::DoNextPlayer() {
  if (screen.isWinnerShown) return ToRanking();
  if (!TakesKeys() || IsCovered() || screen.isEntryOff) return;
  HideNotices();
  screen.isTurnOver ? Input().ChangePPl() : Input().PressNext();
}

void PartyGame::SkipFilm() {
  if (!std::exchange(areShowsRunning, false)) return;
  StopSteps("EndTurn");
  HideAwardVideo();
  AfterShows();
}

QString PartyGame::GetGameRules() const {
  const QString rules = GameTable::PartyRules(gameType);
  return GlobalData::Get().IMatchGameTypeList.size() > 2 ? LocalizationHelper::LegRules(gameType, rules) : rules;
}

// ---- What the engine says.

void PartyGame::Follow(const GameUser& user) {
  user.FollowDarts([this](const auto& provider, auto added, auto removed) {
    provider.OnSupply(this, [=, this](const auto& game) {
      (*game.*added).Add(this, [this](const Data::Record& dart) {
        news.hasDart = true;
        if (dart.Crash && !std::exchange(isBusting, true)) bustDarts = AwardHandler::Inst()->TurnDarts();
      });
      (*game.*removed).Add(this, [this] { news.hasTakenBack = true; });
      if constexpr (requires { game->CrashDartsEvent; })
        game->CrashDartsEvent.Add(this, [this] {
          isBusting = false;
          news.isAny = news.hasBust = true;
        });
    });
  });
  user.ZeroOneProvider.OnSupply(this, [this](const auto& game) {
    game->SuggesteDartEvent.Add(this, [this](const QList<Data::Dart>& darts) {
      suggestion.clear();
      for (const Data::Dart& dart : darts) {
        if (!KeyMapMGR::FindMultiple(dart.Group, dart.Muit)) break;  // a game service may name one that no board has
        suggestion.push_back({dart.Group, dart.Muit});
      }
      news.isAny = true;
    });
  });
  user.ZeroOnePlayerProvider.OnSupply(this, [this](const auto& player) {
    rules[player->Id()] = {NameOf(player->InType()), NameOf(player->OutType())};
  });
  user.CountUpPlayerProvider.OnSupply(this, [this](const auto& player) {
    if (gameType == GAME_TYPE::COUNTUP_STANDARD) rules[player->Id()] = {.in = NameOf(player->InType())};
  });
  user.PartyViewProvider.OnSupply(this, [this](const auto& party) {
    sides.clear();  // their slots are made anew
    party->ChangeEvent.Add(this, [this](const QUuid&, const Data::Profile&) {
      isBusting = false;  // a game service may not have closed the bust
      news = {.isAny = true, .hasChange = true};
    });
  });
  // The party plays by the bull rule of its first member; an invitation brings its own.
  user.PlayerProvider.OnSupply(this, [this](const auto& player) { bull = bull.value_or(player->Bull()); });
  AwardHandler::Inst()->ChangedEvent.Add(this, [this] { news.isAny = true; });
  connect(PartyStream::Inst(), &PartyStream::drew, this, [this] { news.isAny = true; });
  PartyHost::Inst()->TickEvent.Add(this, [this] { Settle(); });
}

void PartyGame::Settle() {
  if (!news.isAny || isBusting || isLeft || !AwardHandler::FindCurrentPlayer()) return;
  const News told = std::exchange(news, {});
  const bool isTurnChanged = told.hasChange || told.hasDart || told.hasTakenBack;
  if (isTurnChanged && !told.hasBust) bustDarts.clear();
  if (isTurnChanged) StopShows();
  const qsizetype dartsBefore = screen.darts.value().size();
  RefreshScreen();

  const PartyDarts::Darts darts = bustDarts.isEmpty() ? AwardHandler::Inst()->TurnDarts() : bustDarts;
  if (told.hasChange) BeginTurn();
  // Without the dart that bust, those before it come anew.
  const bool isUndone = told.hasTakenBack && !told.hasBust && darts.size() < dartsBefore;
  if (told.hasDart && !darts.isEmpty() && !isUndone) {
    AnswerDart(darts.last(), told);
  } else if (told.hasTakenBack) {
    ShowTipsHandler::EndEffect();
    Sounds::PlayGameHitStateAudio(Sounds::HitState::BackOneDart);
  }
  if (told.hasBust) {  // a game service may call one without a dart
    if (!told.hasDart) ShowTipsHandler::EndEffect();
    Sounds::PlayBust();
    ShowBust();
  }

  if (!AwardHandler::Inst()->Ranks().isEmpty() && !HasWinner()) {
    turnPhase = TurnPhase::Decided;
    PartyResults::Inst()->Keep();
    AfterShows();
  }
  ShowButtons();
}

void PartyGame::BeginTurn() {
  HideNotices();
  ShowTipsHandler::EndEffect();
  screen.isFinalRoundCalled = screen.round == screen.roundLimit;
  ShowNextPlayer();
  Sounds::PlayRound(screen.isFinalRoundCalled ? Sounds::RoundEffect::FinalRound : Sounds::RoundEffect::RoundStart);
  DemoDeviceMGR::NextPlayer(ThrowersColor());
}

void PartyGame::OnNextPlayerFinished() {
  GameRunner::OnNextPlayerFinished();
  ShowButtons();
}

void PartyGame::AnswerDart(const Data::Record& dart, const News& told) {
  HideNotices();  // a dart from another phone has passed no guard here
  const AwardKind* earned = PartyDarts::KindOf(dart.Award);
  if (earned && earned->hasFilm) AnnounceAward(earned->name);
  ShowTipsHandler::EndEffect();
  if (const KeyMap* key = KeyMapMGR::Find(dart.Location)) {
    DemoDeviceMGR::ResetHitTimeOut(ThrowersColor());
    DemoDeviceMGR::Hit(*key);
    if (!isWillPlayAwardAnimation && !screen.isScoreBoard) ShowTipsHandler::TestHitEffects(*key);
    if (!told.hasBust) Sounds::PlayHitDartAudio(key->key);
  }
  if (told.hasTakenBack && !told.hasBust) Sounds::PlayGameHitStateAudio(Sounds::HitState::BounceOut);
  if (screen.isTurnOver) StartSteps("EndTurn", EndTurn(dart.Award));
}

// ---- The end of a turn.

Steps PartyGame::EndTurn(Data::AWARD award) {
  areShowsRunning = true;
  if (isWillPlayAwardAnimation) {
    const auto style = std::make_shared<UserInfo>();
    style->SetInGameAnimation(Thrower().GetAwardMovieStyleFolderName());
    co_await PlayAwardVideo(style);
  } else if (PartyDarts::KindOf(award) && !screen.isScoreBoard) {
    QList<int> marks;
    for (const Data::Record& dart : AwardHandler::Inst()->TurnDarts()) marks << PartyDarts::Marks(dart);
    ShowBigMarks(marks);
    co_await Seconds{bigMarksSeconds};
    isDelayShowRemoveDart = false;
  }
  areShowsRunning = false;
  AfterShows();
}

// Also whenever a changer comes or goes: what waited for the last one ends.
void PartyGame::AfterShows() {
  StopSteps("Prompt");
  EndPrompt();
  if (areShowsRunning || isLeft || screen.isWinnerShown || IsRunning("ShowWinner")) return;
  if (HasWinner()) return StartSteps("ShowWinner", ShowWinner());
  if (Input().canChange && screen.isTurnOver) StartSteps("Prompt", Prompt());
}

Steps PartyGame::Prompt() {
  const int later = screen.isBust ? longerAfterBust : 0;
  const int seconds = std::max(0, 2 * int(GlobalData::SwitchRoundMode()) - later);
  delaySecond_ShowRemoveDarts = beforePrompt + later;
  co_await ShowPrompt(seconds);
  if (seconds == 0) co_return;
  co_await WaitAtPrompt(seconds, IsRemote());
  Input().ChangePPl();
}

void PartyGame::StopShows() {
  GameRunner::StopShows();
  StopSteps("Prompt");
  areShowsRunning = false;
}

// ---- The end of the game.

Steps PartyGame::ShowWinner() {
  co_await Seconds{delaySecondsToShowWiner};
  StopShows();
  QList<int> places;
  for (const GamePlayerInfomation* side : sides) places << AwardHandler::GetRank(side->Index);
  emit ranked(places);
  DemoDeviceMGR::Rank();
  QList<int> first;
  for (int side = 0; side < places.size(); ++side)
    if (places[side] == 1) first << side;
  ShowWinningFigure(*sides[first.value(0)]);
  co_await ShowWinnerPanel(first, PartySeats::IsDraw(AwardHandler::FirstPlayers()));
}

// The dart that has checked out, else the score. Alone there is none in Cricket, but the average.
void PartyGame::ShowWinningFigure(const GamePlayerInfomation& best) {
  if (sides.size() == 1 && GameTypeHelper::IsCricket(gameType)) {
    screen.winnerFigure = PartyDarts::AverageFigure(best);
    screen.winnerNote = PartyDarts::AverageName(gameType);
    return;
  }
  const PartyDarts::Darts& newestFirst = *best.Game->Records;
  const bool isOut = GameTypeHelper::IsZeroOne(gameType) && best.Score == 0 && !newestFirst.isEmpty();
  screen.winnerFigure = isOut ? PartyDarts::ShortText(newestFirst.first()) : QString::number(best.Score);
  screen.winnerNote = isOut ? CustomScore::InDarts(int(newestFirst.size())) : QString();
}

bool PartyGame::End() {
  if (std::exchange(isLeft, true)) return false;
  CloseTurn();
  StopAllShows();
  ShowButtons();
  DemoDeviceMGR::Rank();
  Sounds::StopInGameBackgroundAudio();
  Sounds::PlayMainBackgroundAudio(menuMusicDelay);
  if (!HasWinner()) GameBoxDisplay::Clear();
  return true;
}

void PartyGame::ToRanking() {
  if (End()) SceneChanger::ToPartyRanking();
}

// A leg that is left is played again, and those that are won stay.
void PartyGame::LeaveGame() {
  if (!End()) return;
  if (HasWinner()) return SceneChanger::ToPartyRanking();
  if (!PartyMatchController::ReturnToRanking()) LeaveFor(SceneChanger::ToPartyChoice);
}

bool PartyGame::HasDarts() const {
  const auto hasThrown = [](const auto* side) { return side->Index < Client::PlayerCount() && !side->Game->Records->isEmpty(); };
  return std::ranges::any_of(sides, hasThrown);
}

void PartyGame::AbandonGame() {
  if (End()) HasWinner() ? SceneChanger::ToPartyRanking() : LeaveFor(SceneChanger::ToMain);
}
