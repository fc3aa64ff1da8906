#include "game/framework/GameBase.h"
#include "game/framework/GameEvents.h"
#include "game/framework/RoomLink.h"
#include "game/framework/robots/AIController.h"
#include "game/framework/robots/RobotView.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserMGR.h"
#include "shell/GameTable.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

namespace {

constexpr double partnerReportSeconds = 10;

Steps OnceAllHaveEntered(std::function<void()> go) {
  co_await Until([] { return RoomLink::Get().AreAllReady(); });
  go();
}

}  // namespace

QString GameBase::GetGameTitleName() const { return GameTable::FamilyName(GameTable::Of(GameType).family); }
QString GameBase::GetGameName() const { return LocalizationHelper::GameName(GameType); }

int GameBase::ChosenNumber() const { return GameTable::Of(GameType).NumberOf(Manager().getGameParam().gameDifficulty); }

QString GameBase::GetGameRules() const {
  const CreateGameParam& param = Manager().getGameParam();
  const QString rules =
      rulesText ? LocalizationHelper::Text(rulesText) : LocalizationHelper::GameRules(GameType, param.OtherSceneOf(GameType));
  return param.isMatchGame && param.GameNumber() > 2 ? LocalizationHelper::LegRules(GameType, rules) : rules;
}

RecordPtr GameBase::MakeGameRecord(int index) const {
  auto record = std::make_shared<GameRecord>(GameType);
  record->InitScore = record->CurScore = Manager().getOrderPlayer(index)->setting().points;
  return record;
}

void GameBase::Start() {
  GameRunner::Start();
  // The server may tell who the others are only now.
  connect(UserMGR::Inst(), &UserMGR::PlayerInfoUpdated, this, [this] {
    if (Manager().isOnlineMode() && Manager().GetCurGame() == this) ShowPlayers();
  });
  RestartGame();
}

void GameBase::RestartGame() {
  GameMGR& manager = Manager();
  if (!manager.isStartGame()) return;  // it was left while its scene was loading
  // Home was still to come when a server out of step began the game, and has sent its players away.
  if (manager.GetGamePlayerCount() == 0) {
    manager.DoExitGame();
    return SceneChanger::ToMain();
  }
  StopPlay();
  lsPlayIndexHistory.clear();
  turnPhase = TurnPhase::Closed;
  isHitDart = false;
  screen.isWinnerShown = false;

  GameType = manager.curGameType();
  manager.SetCurGame(this);
  SetUp();
  manager.DoMakeGameRecords();
  ShowPlayers();
  ShowStart();
  emit GameEvents::Get().Started();
  OnStartGame();

  // Playing counts as being there: else the partners would be sent away in the middle of a long game.
  if (!manager.isOnlineMode())
    CallEvery("PartnerAction", partnerReportSeconds, [] { UserMGR::Inst()->UpdatePartnerActionTime(); });
}

void GameBase::OnStartGame() {
  DemoDeviceMGR::StartGame();
  GlobalPlaySoundsSystem::StartGameMusic();
  turnPhase = TurnPhase::Open;
  Manager().OpenFirstRound();
  if (!Manager().isOnlineMode() || Manager().IsParallel()) return;
  HoldDarts(true);  // another phone may still show its start
  StartSteps("AwaitPhones", OnceAllHaveEntered([this] { HoldDarts(false); }));
}

void GameBase::BeginNewRecords() {
  GameMGR& manager = Manager();
  lsPlayIndexHistory.clear();
  manager.SetCurGame(this);
  manager.DoMakeGameRecords();
  turnPhase = TurnPhase::Open;
  manager.OpenFirstRound();
  OnNextPlayerFinished();
}

void GameBase::OnStartShowEnded() {
  DoStatingAni();
  if (Manager().isOnlineMode()) RoomLink::Get().GameEntered();
}

void GameBase::StopPlay() {
  CloseTurn();
  PauseTimeOutForNextPlayer();
  StopAllShows();
  CancelCall("PartnerAction");
  if (AiController) AiController->SwitchOff();
}

GameBase::MenuEntries GameBase::Check_OpenChangePlayerOrInOption_InGame() const {
  const GameMGR& manager = Manager();
  if (manager.isOnlineMode() || HasWinner()) return {};
  const bool hasRuleScreen = !manager.IsScoreBoardMode();
  return {
      .backOneDart = manager.GetCurGame() == this && (Takes(Key::Back) || (DartsThrown() > 0 && !IsWon())),
      .openSetting = !isHitDart && hasRuleScreen,
      .exchangePlayer = !isHitDart && (manager.is2v2() || (manager.GetGamePlayerCount() == 2 && hasRuleScreen)),
  };
}

void GameBase::ExchangePlayers() {
  Manager().SwitchGamePlayer(0, Manager().is2v2() ? 2 : 1);
  RestartGame();
}

QList<QStringList> GameBase::DartsByRound() const {
  QList<QStringList> rounds;
  if (Manager().GetCurGame() != this) return rounds;
  for (const RoundData& round : CurrentRecord().roundDatas) {
    QStringList& darts = rounds.emplace_back();
    for (const HitPtr& dart : round.VaildHitDatas) darts << dart->ToString();
  }
  return rounds;
}

GameRecord& GameBase::RecordOfSide(int side) {
  return *Manager().RecordOf(Manager().ThrowerOf(side, Manager().curGameRoundIndex()));
}

void GameBase::UseRobot(AIController* robot) {
  AiController = robot;
  robot->setParent(this);
  robot->look = [this] { return LookAsRobot(); };
  robot->doHit = [this](const QString& keyCode) {
    // The game doesn't run away behind the menu, and a robot can wait for its turn.
    if (isReadyNextPlayer() && !IsCovered()) Manager().DoHit(keyCode);
  };
}

void GameBase::SwitchRobot() {
  if (!AiController) return;
  if (IsRobotsTurn() && !IsTurnOver())
    AiController->SwitchOn(std::clamp(CurrentPlayer().userInfo->Level, 1, AIController::highestLevel));
  else
    AiController->SwitchOff();
}

bool GameBase::IsRobotsTurn() const {
  if (Manager().GetCurGame() != this) return false;
  return CurrentPlayer().userInfo->isAI || (IsUseP2AI && Manager().curOrderPlayerIndex() == 1);
}

bool GameBase::CanOpenP2AI() const {
  const GameMGR& manager = Manager();
  return AiController && manager.GetCurGame() == this && !manager.isOnlineMode() && manager.GetGamePlayerCount() > 1;
}

void GameBase::DoOpenP2AI() {
  if (!CanOpenP2AI()) return;
  IsUseP2AI = !IsUseP2AI;
  SwitchRobot();
  ShowButtons();
}

RobotView GameBase::LookAsRobot() const {
  const GameMGR& manager = Manager();
  const PlayerGameSetting& rules = CurrentPlayer().setting();
  RobotView view{
      .gameType = GameType,
      .thrower = manager.curOrderPlayerIndex(),
      .hitIndex = manager.curGameHitIndex(),
      .roundIN = rules.roundIN,
      .roundOUT = rules.roundOUT,
      .isIn = rules.roundIN == RoundCondition::OPEN || CurrentRecord().HasInHit(rules.roundIN, rules.bullscore_ingame),
  };
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) {
    const GamePlayer& player = *manager.getOrderPlayer(index);
    view.players << RobotView::Player{manager.RecordOf(index)->CurScore, player.userInfo->isAI, player.IsOut()};
  }
  return view;
}
