#include "game/framework/GameBase.h"
#include "board/input/GMToolController.h"
#include "game/framework/GameEvents.h"
#include "game/framework/RoomLink.h"
#include "game/framework/robots/AIController.h"
#include "game/framework/robots/RobotView.h"
#include "game/presentation/effects/DemoDeviceMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/MessageBox.h"

namespace {

constexpr int practiceTitle = 310;
constexpr int partyTitle = 311;
constexpr int matchRules = 492;
constexpr double startShowSeconds = 3;
constexpr double partnerReportSeconds = 10;

}  // namespace

GameBase::GameBase() {
  connect(screen.awardFilm, &VideoPlayer::Failed, this, [this] { isAwardVideoLost = true; });
}

QString GameBase::GetGameTitleName() const {
  if (GameTypeExtends::isPractice(GameType)) return LocalizationHelper::Text(practiceTitle);
  return GameTypeExtends::isParty(GameType) ? LocalizationHelper::Text(partyTitle) : GameTypeExtends::TitleName(GameType);
}

QString GameBase::GetGameName() const { return LocalizationHelper::GameName(GameType); }

QString GameBase::GetGameRules() const {
  const CreateGameParam& param = Manager().getGameParam();
  const bool isMatch = param.isMatchGame && param.GameNumber() > 2;
  return isMatch ? LocalizationHelper::Text(matchRules) : LocalizationHelper::GameRules(GameType);
}

RecordPtr GameBase::MakeGameRecord(int index) const {
  auto record = std::make_shared<GameRecord>(GameType);
  record->InitScore = record->CurScore = Manager().getOrderPlayer(index)->setting().points;
  return record;
}

void GameBase::Start() {
  GMToolController::RegUIEvent(this, [this] { emit androidBack(); });
  screen.isCovered.setBinding([this] { return isBehindPanel || (MessageBox::Inst() && MessageBox::Inst()->isShown); });
  coverWatch = screen.isCovered.addNotifier([this] {
    RunClocks();
    ShowButtons();
  });
  RestartGame();
}

void GameBase::RestartGame() {
  GameMGR& manager = Manager();
  if (!manager.isStartGame) return;  // it was left while its scene was loading
  StopPlay();
  lsPlayIndexHistory.clear();
  isHitDart = hasWinner = hasRanking = false;
  screen.isWinnerShown = false;

  GameType = manager.curGameType;
  manager.SetCurGame(this);
  SetUp();
  manager.DoMakeGameRecords();
  ShowPlayers();
  StartSteps("ShowStart", ShowStart());
  emit GameEvents::Get().Started();
  OnStartGame();

  // Playing counts as being there: else the partners would be sent away in the middle of a long game.
  if (!manager.isOnlineMode())
    CallEvery("PartnerAction", partnerReportSeconds, [] { UserMGR::Inst()->UpdatePartnerActionTime(); });
}

void GameBase::OnStartGame() {
  DemoDeviceMGR::StartGame();
  GlobalPlaySoundsSystem::StartGameMusic();
  Manager().EnableDoHit = true;
  Manager().OpenFirstRound();
}

Steps GameBase::ShowStart() {
  screen.isStartShown = true;
  GlobalPlaySoundsSystem::PlayRound(GlobalPlaySoundsSystem::RoundEffect::GameStart);
  co_await Seconds{startShowSeconds};
  EndStartShow();
}

void GameBase::EndStartShow() {
  StopSteps("ShowStart");
  screen.isStartShown = false;
  DoStatingAni();
  if (Manager().isOnlineMode()) RoomLink::Get().GameEntered();
  OnNextPlayerFinished();
}

void GameBase::StopPlay() {
  Manager().EnableDoHit = false;
  StopShows();
  PauseTimeOutForNextPlayer();
  StopAllSteps();
  CancelCall("PartnerAction");
  if (AiController) AiController->SwitchOff();
  isDoPassKeying = false;
  isReadyNextPlayer = true;
  screen.isStartShown = false;
  screen.isNextPlayerShown = false;
  screen.areDartsHeld = false;
  SetTurnNotice(false);
}

GameBase::MenuEntries GameBase::Check_OpenChangePlayerOrInOption_InGame() const {
  const GameMGR& manager = Manager();
  if (manager.isOnlineMode() || hasWinner) return {};
  const bool hasRuleScreen = !manager.IsScoreBoardMode();
  return {
      .backOneDart = true,
      .openSetting = !isHitDart && hasRuleScreen,
      .exchangePlayer = !isHitDart && (manager.is2v2() || (manager.GetGamePlayerCount() == 2 && hasRuleScreen)),
  };
}

GameRecord& GameBase::RecordOfSide(int side) {
  return *Manager().RecordOf(Manager().ThrowerOf(side, Manager().curGameRoundIndex));
}

void GameBase::UseRobot(AIController* robot) {
  AiController = robot;
  robot->setParent(this);
  robot->look = [this] { return LookAsRobot(); };
  robot->doHit = [this](const QString& keyCode) {
    if (!IsCovered()) Manager().DoHit(keyCode);  // the game doesn't run away behind the menu
  };
}

void GameBase::SwitchRobot() {
  if (!AiController) return;
  const UserInfo& thrower = *CurrentPlayer().userInfo;
  if (thrower.isAI && !IsTurnOver())
    AiController->SwitchOn(thrower.Level);
  else
    AiController->SwitchOff();
}

RobotView GameBase::LookAsRobot() const {
  const GameMGR& manager = Manager();
  const PlayerGameSetting& rules = CurrentPlayer().setting();
  RobotView view{
      .gameType = GameType,
      .thrower = manager.curOrderPlayerIndex,
      .hitIndex = manager.curGameHitIndex,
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
