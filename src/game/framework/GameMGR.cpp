/*
 * Carries a game from its parameters to its ranking and on to the next leg or out of its screens.
 * PrepareGame clears what the last game left, SetCurGame takes over the new game object, and
 * DoRanking ends it. The result climbs one way, Open, Kept, Told, Ranked, Left, and Reach refuses
 * a step already passed, so that several roads to an ending can share the same methods without
 * saving or announcing twice. SetCurGame and TakeResultBack put it back to Open. Beside it,
 * isResultDue and isMatchResultDue note what RoomLink has yet to be given.
 */
#include "game/framework/GameMGR.h"
#include "engine/App.h"
#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/RoomLink.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/framework/replay/GameHistoryMGR.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/AGSDHandler.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double menuMusicDelay = 0.5;

ResultRow RowOf(const GameRecord& ranked, const GamePlayer& player, int team) {
  const GameRecord& record = ranked.Own();
  return {
      .uid = record.uid,
      .gameType = record.gameType,
      .isAI = player.userInfo->isAI,
      .team = team,
      .IsDraw = ranked.IsDraw,  // a mate's own record is older than the places
      .PPD = record.PPD(),
      .MPR = record.MPR(),
      .BPR = record.BPR(),
      .TotalVaildHits = record.TotalVaildHits(),
      .TotalScore = record.TotalScore(),
      .BestFinishScore = record.BestFinishScore(),
      .HatTrick = record.AwardCount(Award::HatTrick),
      .Ton80 = record.AwardCount(Award::Ton80),
      .WhiteHorse = record.AwardCount(Award::WhiteHorse),
      .ThreeInTheBlack = record.AwardCount(Award::ThreeInTheBlack),
      .HighTon = record.AwardCount(Award::HighTon),
      .LowTon = record.AwardCount(Award::LowTon),
      .ThreeInABed = record.AwardCount(Award::ThreeInABed),
  };
}

}  // namespace

// The three bases are private, so others can't convert a GameMGR to them and get these interfaces
// through Service.
void GameMGR::Wake() {
  Service<DartTaker>::Provide(this, this);
  Service<RunningGame>::Provide(this, this);
  Service<ShellGame>::Provide(this, this);
  // A decided game that still waits for its ranking is concluded on quitting. IsDecided is false
  // without a game and from Ranked on, so nothing is concluded then.
  connect(&App::Get(), &App::Quitting, this, [this] {
    if (IsDecided()) GetCurGame()->Conclude();
  });
}

void GameMGR::Start() { UserFile::Inst()->LoadOpenAppCount(); }

bool GameMGR::IsScoreBoardMode() const {
  return gameMode() == GAME_MODE::VYD_SCOREBOARD || gameMode() == GAME_MODE::VYD_SCOREBOARD_OFFLINE;
}

// Leans on the order of the enum: every type from this one on counts as basketball, also one added
// behind it.
bool GameMGR::isBasketBall() const { return gameType >= GAME_TYPE::APP_Basketball_ScoreByTime_30S; }

bool GameMGR::TakesTouchedDarts() const {
  return isOnlineMode() && GlobalData::Get().IsDeveloper() && !GlobalData::Get().HasBoard();
}

// The cast is unchecked and holds because SetCurGame accepts nothing but a GameBase. Null between
// PrepareGame and SetCurGame.
GameBase* GameMGR::GetCurGame() const { return static_cast<GameBase*>(curGame.Get()); }

void GameMGR::DoCreateGame(GAME_MODE mode) {
  gameParam = CreateGameParam(mode);
  leg = 0;
}

void GameMGR::ResetGameParam() {
  gameParam = CreateGameParam(gameMode());
  leg = 0;
}

bool GameMGR::DoStartGame() {
  const GAME_TYPE type = gameParam.GetGameType(leg);
  const bool isAllowed = GameTypeExtends::Allows(type).LineUp(GetGamePlayerCount(), is2v2());
  if (!isAllowed || (is2v2() && !SceneChanger::TakesTeams(type, gameParam.OtherSceneOf(type)))) {
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::lineUpTitle), LocalizationHelper::Text(Texts::lineUpText));
    return false;
  }
  // In an online room, true from RequestStart means that the start isn't made here; the method
  // still returns true, as the line-up was accepted.
  if (!isOnlineMode() || isStandalone() || !RoomLink::Get().RequestStart()) OnStartGame();
  return true;
}

void GameMGR::OnStartGame() {
  PrepareGame();
  SceneChanger::ToGameAnew(gameType, gameParam.OtherSceneOf(gameType));
}

// The settings come back first: LeaveForRanking has reset them, and SetCurGame takes its snapshot
// of whatever stands by then.
void GameMGR::DoPlayAgain() {
  RestoreSettings();
  OnStartGame();
}

void GameMGR::RestoreSettings() {
  for (const auto& player : orderPlayers) player->setting() = player->before.setting;
}

// The old game is stopped while it can still be reached. TakeFirstLegsRules needs the new
// gameType's leg and, through IsLevelLeg, the records of the leg just played, so it stands before
// ResetGamePlayState.
void GameMGR::PrepareGame() {
  if (GameBase* old = GetCurGame()) old->StopPlay();
  curGame = nullptr;
  AppMode::Inst()->appFollowStep = AppFollowStep::in_game;
  gameStart = QDateTime::currentDateTime();
  // Later legs keep the time at which the first one began.
  if (leg == 0) matchStart = gameStart;
  // Marks the first throw as settled for this leg, so that HandOverFirstThrow does nothing if it
  // is asked for the same leg later.
  legOfFirstThrow = leg;
  isResultDue = isMatchResultDue = false;
  leaver.reset();
  isRunning = true;
  gameType = gameParam.GetGameType(leg);
  if (gameParam.isMatchGame) KeepMatchColors();
  TakeFirstLegsRules();
  ResetGamePlayState();
}

// Runs in PrepareGame and again in SetCurGame, so records are to be made after the latter or they
// are reset with the rest.
void GameMGR::ResetGamePlayState() {
  GameRecordMGR::Inst()->ResetGameRecord();
  turn = {};
  hitIndex = 0;
  whiteHorseKeys.clear();
  for (const auto& player : orderPlayers) player->State = GamePlayer::STATE::ALIVE;
}

void GameMGR::SetCurGame(GameBase* game) {
  qInfo().noquote() << "SetCurGame :" << GameTypeExtends::Name(gameType);
  curGame = game;
  result = Result::Open;
  beforeResult.reset();
  // What RestoreSettings goes back to, unless LeaveForRanking replaces the setting with a later
  // one.
  for (const auto& player : orderPlayers) player->before = {player->setting(), player->userInfo->PPD, player->userInfo->MPR};
  ResetGamePlayState();
  emit HandleWhenAssignGame();
}

// Needs a current game. Each record is filled completely before it moves to GameRecordMGR, filed
// under the uid of the player at that place in the throwing order.
void GameMGR::DoMakeGameRecords() {
  GameBase& game = *GetCurGame();
  for (int index = 0; index < GetGamePlayerCount(); ++index) {
    RecordPtr record = game.MakeGameRecord(index);
    record->gameType = gameType;
    record->gameName = game.GetGameName();
    record->gameTitle = game.GetGameTitleName();
    record->isShowMPR = game.isShowMPR;
    record->rankingView = game.rankingView;
    record->activeAwards = game.activeAwards;
    record->InitCustomAwards(game.customAwards);
    record->InitCustomScores(game.customScores);
    record->scoreText = GetGamePlayerCount() > 1 ? game.scoreText : 0;  // alone it ends the same every time
    GameRecordMGR::Inst()->AddGameRecord(orderPlayers[index]->uid(), std::move(record));
  }
}

// Compares by the order of Result: Open, Kept and Told pass, Ranked and Left don't.
bool GameMGR::IsDecided() const { return GetCurGame() && result < Result::Ranked && GetCurGame()->IsDecided(); }

bool GameMGR::HasDarts() const {
  if (result == Result::Ranked) return gameParam.isMatchGame || gameParam.isDrinkGame;  // the next game follows
  if (!GetCurGame() || result == Result::Left) return false;
  const int firstLeg = gameParam.isDrinkGame ? 1 : 0;
  // A later leg counts without a dart in the current one. A match at leg 1 is true here, while a
  // drinking series at leg 1 still has to show a dart or earlier rounds.
  if (leg > firstLeg || GetCurGame()->roundsBefore > 0) return true;
  const auto hasThrown = [this](const auto& player) {
    // Online only the main user's darts count, else those of everybody who isn't a robot.
    const bool isHere = isOnlineMode() ? player->uid() == UserMGR::Inst()->mainUser()->uid : !player->userInfo->isAI;
    const GameRecord* record = GameRecordMGR::Inst()->GetGameRecord(player->uid());
    return isHere && record && record->TotalVaildHits() > 0;
  };
  return std::ranges::any_of(orderPlayers, hasThrown);
}

bool GameMGR::FinishIfDecided() {
  if (!IsDecided()) return false;
  GetCurGame()->Conclude();
  DoFinishedGame();
  return true;
}

// FinishIfDecided stands last in the condition because it acts: it ranks a decided game as
// finished. Otherwise MarkAsLeft must precede DoRanking, since KeepResult and LeaveForRanking read
// leaver.
void GameMGR::DoAbortGame() {
  if (!GetCurGame() || result >= Result::Ranked || FinishIfDecided()) return;
  MarkAsLeft();
  DoRanking();
  DismissRobots();
}

// Steps may be skipped, but not made up for: DoExitGame goes straight to Ranked, after which Kept
// and Told are refused.
bool GameMGR::Reach(Result step) {
  if (result >= step) return false;
  result = step;
  return true;
}

// Also completes a result that was kept or told earlier; those two steps then do nothing.
void GameMGR::DoRanking() {
  if (!GetCurGame() || result >= Result::Ranked) return;
  GetCurGame()->StopPlay();
  KeepResult();
  TellRanking();
  Reach(Result::Ranked);
  LeaveForRanking();
  if (isOnlineMode() && !isStandalone()) RoomLink::Get().GameEnded();
}

void GameMGR::LeaveForRanking() {
  GlobalPlaySoundsSystem::StopInGameBackgroundAudio();
  GlobalPlaySoundsSystem::PlayMainBackgroundAudio(menuMusicDelay);
  for (const auto& player : orderPlayers) {
    player->before.setting = player->setting();  // its menu sets the bull without a restart
    player->setting().Reset();
  }
  if (gameParam.isDrinkGame) return emit HandleOnRankingForDrink();  // the series runs on
  // False before the scene changes, as ScreenChanges takes a running game for one that goes on and
  // wouldn't announce Left.
  isRunning = false;
  // Only a game that was left, offline and outside a match, goes back to the selection without a
  // ranking.
  if (isOnlineMode() || gameParam.isMatchGame || !leaver) return SceneChanger::ToRanking();
  SceneChanger::ToGameSelect();
}

void GameMGR::KeepResult() {
  if (!Reach(Result::Kept)) return;
  CloneData();
  GetCurGame()->OnRanking();
  for (int index = 0; index < GetGamePlayerCount(); ++index) StoreAverages(index);  // the last dart may not be in them yet
  GameRecordMGR::Inst()->game_finished = !leaver;
  // A replay is ranked for the screen but saves nothing and leaves nothing due.
  if (GameHistoryMGR::isRePlay()) return;
  if (!leaver) SaveStatistics();
  // A single offline game that was left gives false here, so HandOverResult sends nothing and no
  // match result falls due.
  isResultDue = !leaver || isOnlineMode() || gameParam.isDrinkGame;
  if (gameParam.isDrinkGame) return emit HandleResultKeptForDrink();  // the series has one result, also when it is left
  if (gameParam.isMatchGame && isResultDue) KeepLeg();
  isMatchResultDue = HandOverResult() && gameParam.isMatchGame;
  if (GameRecordMGR::Inst()->isGameOverOfMatchGame()) HandOverMatch();
}

// The ranking is worked out anew when the winner comes up, as a game may go on counting until then.
struct GameMGR::BeforeResult {
  // Puts back the statistics as they stood at the snapshot.
  std::function<void()> restoreStatistics;
  std::vector<std::pair<UserPtr, UserSummary>> averages;
  std::vector<std::pair<HitPtr, int>> scores;  // that the ranking has taken from the turn's darts, as it does in a bust
  int keptLegs = 0;
};

// Everything is noted before KeepResult, which changes and saves it. Does nothing if a result is
// already kept, or in a replay.
void GameMGR::KeepResultForNow() {
  if (result != Result::Open || GameHistoryMGR::isRePlay()) return;
  auto before = std::make_shared<BeforeResult>();
  before->restoreStatistics = AGSDHandler::Snapshot();
  for (const auto& player : orderPlayers) before->averages.emplace_back(player->userInfo, player->userInfo->Summary());
  for (const HitPtr& dart : curGameRecord()->GetLastRound()->VaildHitDatas) before->scores.emplace_back(dart, dart->score);
  before->keptLegs = GameRecordMGR::Inst()->KeptLegs();
  KeepResult();
  // Only darts that the ranking changed remain. One that went from 20 to 0 gets its 20 back later;
  // an untouched one is dropped, so a later change to its score isn't overwritten.
  std::erase_if(before->scores, [](const auto& dart) { return dart.first->score == dart.second; });
  beforeResult = std::move(before);
}

void GameMGR::TakeResultBack() {
  // Emptied at once, so a second call finds nothing to take back.
  const auto before = std::exchange(beforeResult, {});
  if (!before) return;
  RoomLink::Get().TakeGameOverBack();
  before->restoreStatistics();
  for (const auto& [user, average] : before->averages) {
    std::tie(user->PPD, user->MPR, user->Rating) = std::tie(average.PPD, average.MPR, average.Rating);
    UserFile::Inst()->SaveUserInfo(*user);
  }
  for (const auto& [dart, score] : before->scores) dart->score = score;
  GameRecordMGR::Inst()->TakeRankingBack(before->keptLegs);
  isResultDue = isMatchResultDue = false;
  // Open again, or KeepResult would refuse the next ending of this game.
  result = Result::Open;
}

// Passes from Open too, and KeepResult would then be refused, so the result has to be kept first.
void GameMGR::TellRanking() {
  if (!Reach(Result::Told)) return;
  emit GameEvents::Get().Ranked();
  DemoDeviceMGR::Rank();
}

// Between the legs of a match its scores stay.
void GameMGR::ScreenChanges(const QString& scene) {
  using namespace SceneNames;
  const bool goesOn =
      isRunning || scene == gameRanking || scene == GameMatchRanking || scene == GameMatchOption || scene == priority_offline2;
  // Left comes once for a game, however many scenes follow, and not before the first game, as
  // result starts out as Left.
  if (!goesOn && Reach(Result::Left)) emit GameEvents::Get().Left();
}

void GameMGR::SaveStatistics() const {
  if (!GetCurGame()->savesStatistics) return;
  std::vector<ResultRow> rows;
  for (const RecordPtr& record : GameRecordMGR::Inst()->rankingRecords) {
    // The rows follow the ranking, but the side comes from the throwing order: indices 0 and 1 are
    // side 0, 2 and 3 side 1.
    const int index = getPlayerIndexByUid(record->uid);
    rows.push_back(RowOf(*record, *orderPlayers[index], is2v2() ? SideOf(index) : ResultRow::noTeam));
  }
  AGSDHandler::Save(rows);
}

bool GameMGR::HandOverResult() {
  // The flag falls before the call, so the result goes out once even if this is reached again
  // meanwhile.
  if (!std::exchange(isResultDue, false)) return false;
  RoomLink::Get().DoGameOver();
  return true;
}

void GameMGR::HandOverMatch() {
  if (std::exchange(isMatchResultDue, false)) RoomLink::Get().DoMatchGameOver();
}

bool GameMGR::DoNextGame() {
  if (gameParam.isMatchGame)
    OpenNextLeg();
  else if (gameParam.isDrinkGame)
    ++leg;  // a Drink series starts its next game itself
  return gameParam.isMatchGame || gameParam.isDrinkGame;
}

void GameMGR::ReturnToFirstGame() {
  leg = 0;
  gameType = gameParam.GetGameType(leg);
}

void GameMGR::DoExitGame() {
  if (GameBase* game = GetCurGame()) game->OnExitGame();
  isRunning = false;
  Reach(Result::Ranked);
  GlobalPlaySoundsSystem::StopInGameBackgroundAudio();
  emit HandleExitGame();
}

void GameMGR::MarkAsLeft() {
  if (isOnlineMode()) RoomLink::Get().GameLeft();
  leaver = UserMGR::Inst()->mainUser()->uid;
  gameParam.isExitDrinkGame = gameParam.isDrinkGame;
}

// With 0 leaver still holds a value: isAbortGame is true although nobody is named.
void GameMGR::BreakOff(qint64 by) {
  GetCurGame()->StopPlay();
  leaver = by;
}

// A decided game gets its ranking instead. Otherwise DoExitGame comes before the change to the
// main scene, so that isRunning is false by then.
void GameMGR::AbandonGame() {
  if (FinishIfDecided()) return;
  MarkAsLeft();
  DoExitGame();
  DismissRobots();
  SceneChanger::ToMain();
}
