#include "shell/SceneChanger.h"
#include "engine/Scenes.h"
#include "shell/GlobalData.h"
#include "shell/SceneChangeCore.h"
#include "shell/ShellServices.h"

namespace {
using namespace SceneNames;
using enum GAME_TYPE;
using enum GlobalData::Bluetooth_MessageBox_Status;
using enum GlobalData::Score_Board_Mode;

constexpr double menuMusicDelay = 2;
constexpr int callsToDartTarget = 3;

struct GameScene {
  GAME_TYPE first;
  GAME_TYPE last;
  const char* scene;
};

// The first row that fits counts.
constexpr GameScene dartScenes[] = {
    {ZEROONE_301, ZEROONE_1501, Game01},
    {CRICKET_SCRAM, CRICKET_SCRAM, GameCricketScram},
    {CRICKET_STCRICKET, CRICKET_HIDDEN, GameCricket},
    {COUNTUP_STANDARD, COUNTUP_CRICKET, GameCountUp},
    {COUNTUP_BULL, COUNTUP_BULL, GameCountUp},
    {BULLHUNTER_2550, BULLHUNTER_5050, GameBullHunter},
    {PRACTICE_HALFIT, PRACTICE_HALFIT, PracticeHalfIt},
    {PRACTICE_TARGET, PRACTICE_TARGET, PracticeTarget},
    {PRACTICE_SHANGHAI, PRACTICE_SHANGHAI, PracticeShanghai},
    {PRACTICE_ROUNDACLOCK, PRACTICE_ROUNDACLOCK, PracticeRoundAClock},
    {PRACTICE_SHOOTOUT, PRACTICE_SHOOTOUT, PracticeShootOut},
    {PRACTICE_OVER, PRACTICE_OVER, PracticeOver},
    {PRACTICE_RANDOM_CHECKOUT, PRACTICE_RANDOM_CHECKOUT, PracticeRandomCheckout},
    {PRACTICE_BOBS27, PRACTICE_BOBS27, PracticeBobs27},
    {PARTY_LANDMINE, PARTY_LANDMINE, PartyLandmine},
    {PARTY_BASEBALL, PARTY_BASEBALL, PartyBaseball},
    {PARTY_3_INLINE, PARTY_3_INLINE, PartyThreeInLine},
    {PARTY_DRINK, PARTY_DRINK, PartyDrink},
    {PARTY_CASINO, PARTY_CASINO, PartyCasino},
    {PARTY_SOCCER_PK, PARTY_SOCCER_PK, PartySoccer},
    {PARTY_SHOOTING_FRISBEE, PARTY_SHOOTING_FRISBEE, PartyShootingFrisbee},
    {PARTY_SUPER_BULL, PARTY_SUPER_BULL, PartySuperBull},
};

constexpr GameScene basketballScenes[] = {
    {APP_Basketball_ScoreByTime_30S, APP_Basketball_ScoreByTime_60S, BasketballScoreByTime},
    {APP_Basketball_CountUp_30S, APP_Basketball_CountUp_60S, BasketballCountUp},
    {APP_Basketball_3Point_60S, APP_Basketball_3Point_60S, BasketballThreePoint},
    {APP_Basketball_Target_10Ball, APP_Basketball_Target_50Ball, BasketballTarget},
    {APP_Basketball_Shootout_60S, APP_Basketball_Shootout_60S, BasketballShootout},
};

QString SceneIn(std::span<const GameScene> table, GAME_TYPE type) {
  for (const GameScene& row : table)
    if (type >= row.first && type <= row.last) return row.scene;
  return {};
}

QString ScoreBoardOf(GAME_TYPE type) {
  return GameTypeExtends::isCricket(type) ? ScoreBoardLikeCricketGame : ScoreBoardLikeZeroOneGame;
}

bool IsBasketballEdition() { return Service<ShellGame>::Get().Edition() == AppGameName::Basketball; }

bool IsOnPartyPath(GAME_TYPE type) {
  return GameTypeHelper::IsZeroOne(type) || GameTypeHelper::IsCricket(type) || GameTypeHelper::IsCountUp(type) ||
         GameTypeHelper::IsBullHunter(type);
}

void SetBoardMessages(GlobalData::Bluetooth_MessageBox_Status status) {
  GlobalData::Get().BluetoothMessageBoxStatus = status;
  qDebug(status == InGamingMessage ? "Hey In Game Bluetooth now :D" : "Hey Off Game Bluetooth now :D");
}
}  // namespace

bool SceneChanger::IsIdle() { return SceneChangeCore::IsIdle(); }

void SceneChanger::InitialSystem() {
  Scenes& scenes = Scenes::Get();
  for (const QString& scene : scenes.Loaded()) scenes.Unload(scene);
  scenes.LoadNow(System);
  scenes.LoadNow(Start2);
}

void SceneChanger::ApplyStoredSoundSwitches() {
  const ShellPreferences::SoundSwitches stored = Service<ShellPreferences>::Get().LoadSoundMusicSetting();
  GlobalData::Get().IsInGameBackgroundMusicActive = !stored.isMuteMusicMain;
  GlobalData::Get().IsInGameEffectMusicActive = !stored.isMuteSounds;
  Service<ShellSounds>::Get().ApplySwitches(stored);
}

void SceneChanger::ToScene(const QString& scene) { SceneChangeCore::Load({scene}, {System}, true); }

void SceneChanger::LoadBesideGameHost(const QStringList& scenes) {
  if (Inst()) SceneChangeCore::Load(scenes, {System, Inst()->gameHost}, true);
}

void SceneChanger::ToLogin() {
  ApplyStoredSoundSwitches();
  if (!Scenes::Exists(Login)) return Service<ShellSignIn>::Get().DoAutoConnectServer();  // ends as the local guest
  ToScene(Login);
  Service<ShellSounds>::Get().PlayMainBackgroundAudio(menuMusicDelay);
}

void SceneChanger::ToMain() {
  GlobalData::Get().ScoreBoardMode = ScoreBoardModeOff;
  SetBoardMessages(NotInGamingMessage);
  ToScene(MainLobby);
  Service<ShellSounds>::Get().PlayMainBackgroundAudio(menuMusicDelay);
}

void SceneChanger::ToRanking() {
  SetBoardMessages(NotInGamingMessage);
  ToScene(gameRanking);
}

void SceneChanger::ToGameSelect() {
  SetBoardMessages(NotInGamingMessage);
  Service<ShellSounds>::Get().PauseSoundForStart();
  ToScene(SelectGameAndPlayerCount);
}

void SceneChanger::ToScoreBoard() {
  GlobalData::Get().ScoreBoardMode = ScoreBoardModeOn;
  ToScene(SelectGameAndPlayerCount);
}

void SceneChanger::ToQuickStart() {
  GlobalData::Get().IsQuickStart = true;
  switch (GlobalData::Get().PlayerType) {
    case PLAYER_TYPE::ONE: return To1PlayerPlay();
    case PLAYER_TYPE::TWO: return To2PlayerPlay();
    case PLAYER_TYPE::THREE: return To3PlayerPlay();
    case PLAYER_TYPE::FOUR: return To4PlayerPlay();
    default: qCritical("You have something enum was error. Please make sure it.");
  }
}

void SceneChanger::ToGameSetting() {
  if (IsOnPartyPath(GlobalData::Get().GameType)) ToSetting01();
}

void SceneChanger::ToBluetoothDartTarget() {
  if (Inst() && ++Inst()->dartTargetCalls % callsToDartTarget == 0) ToScene(BluetoothDartTarget);
}

QString SceneChanger::SceneOf(GAME_TYPE type) {
  if (IsBasketballEdition()) return SceneIn(basketballScenes, type);
  return GlobalData::Get().IsScoreBoardMode() ? ScoreBoardOf(type) : SceneIn(dartScenes, type);
}

bool SceneChanger::HasScene(GAME_TYPE type) { return Scenes::Exists(SceneOf(type)); }

void SceneChanger::ToGame(GAME_TYPE type) {
  if (!IsBasketballEdition()) SetBoardMessages(InGamingMessage);
  if (const QString scene = SceneOf(type); !scene.isEmpty()) LoadBesideGameHost({scene});
}

void SceneChanger::ToGameAnew(GAME_TYPE type) {
  SceneChangeCore::ForgetCurrent();
  ToGame(type);
}

void SceneChanger::ToPartyGame(GAME_TYPE type) {
  SetBoardMessages(InGamingMessage);
  if (GlobalData::Get().IsScoreBoardMode())
    ToScoreBoardLikeZeroOneGame(type);
  else if (IsOnPartyPath(type))
    LoadBesideGameHost({SceneIn(dartScenes, type), Recorder});
}

void SceneChanger::ToScoreBoardLikeZeroOneGame(GAME_TYPE type) { LoadBesideGameHost({ScoreBoardOf(type), Recorder}); }
