/*
 * Turns each move between screens into a request to SceneChangeCore: the scenes to load and those
 * to keep. Many moves keep only System, local games also keep the scene in gameHost, and the party
 * path keeps the GameHost that ToPlayerPlay or ToOnlineConnect loaded. Some moves first set state
 * in GlobalData, such as the score board mode or the status of the board's messages. SceneOf
 * decides which scene serves a game type.
 */
#include "shell/SceneChanger.h"
#include "engine/Preferences.h"
#include "engine/Scenes.h"
#include "shell/AppMode.h"
#include "shell/GameTable.h"
#include "shell/GlobalData.h"
#include "shell/SceneChangeCore.h"
#include "shell/ShellServices.h"

namespace {
using namespace SceneNames;
using enum GlobalData::Bluetooth_MessageBox_Status;
using enum GlobalData::Score_Board_Mode;

constexpr double menuMusicDelay = 2;
constexpr int callsToDartTarget = 3;

QString PreferredScene(const GameRow& row) {
  const auto standIn = std::ranges::find(GameTable::StandIns(), row.type, &StandIn::type);
  const QString named = standIn == GameTable::StandIns().end() ? QString() : Preferences::GetString(standIn->preference);
  if (named.isEmpty()) return row.scene;
  if (Scenes::Exists(named)) return named;
  qWarning() << "The preference" << standIn->preference << "names no scene:" << named;
  return row.scene;
}

QString ScoreBoardOf(GAME_TYPE type) {
  return GameTypeExtends::isCricket(type) ? ScoreBoardLikeCricketGame : ScoreBoardLikeZeroOneGame;
}

void SetBoardMessages(GlobalData::Bluetooth_MessageBox_Status status) {
  GlobalData::Get().BluetoothMessageBoxStatus = status;
  qDebug(status == InGamingMessage ? "Hey In Game Bluetooth now :D" : "Hey Off Game Bluetooth now :D");
}
}  // namespace

bool SceneChanger::IsIdle() { return SceneChangeCore::IsIdle(); }

void SceneChanger::InitialSystem() {
  Scenes& scenes = Scenes::Get();
  // Works on the scenes directly, past the queue and its test for repeats.
  for (const QString& scene : scenes.Loaded()) scenes.Unload(scene);
  scenes.LoadNow(System);
  scenes.LoadNow(Start2);
}

void SceneChanger::ApplyStoredSoundSwitches() {
  Service<ShellSounds>::Get().ApplySwitches(Service<ShellPreferences>::Get().Sounds());
}

void SceneChanger::ToScene(const QString& scene) { SceneChangeCore::Load({scene}, {System}, true); }

void SceneChanger::LoadBesideGameHost(const QStringList& scenes) {
  // The host to keep is read from the instance, so without one nothing is loaded.
  if (Inst()) SceneChangeCore::Load(scenes, {System, Inst()->gameHost}, true);
}

void SceneChanger::ToLogin() {
  ApplyStoredSoundSwitches();
  // Comes after the sound switches, so that they also apply on the way without a server.
  if (!Service<ShellSignIn>::Get().HasServer()) return Service<ShellSignIn>::Get().StartWithoutServer();
  ToScene(Login);
  Service<ShellSounds>::Get().PlayMainBackgroundAudio(menuMusicDelay);
}

void SceneChanger::ToMain() {
  // ToGameSelect leaves this mode as it is, so a score board choice holds until it is switched
  // off, as here.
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

void SceneChanger::ToBluetoothDartTarget() {
  // Calls one and two only count; the third gives 3 % 3 == 0 and opens the scene, as does the
  // sixth.
  if (Inst() && ++Inst()->dartTargetCalls % callsToDartTarget == 0) ToScene(BluetoothDartTarget);
}

// The order matters. A given scene wins; then the score board mode, in the VYD edition, whatever
// family the type has; then the preferred scene, if the type's family belongs to the present
// edition. Otherwise the name is empty.
QString SceneChanger::SceneOf(GAME_TYPE type, const QString& otherScene) {
  if (!otherScene.isEmpty()) return otherScene;
  const GameRow& row = GameTable::Of(type);
  const AppGameName edition = AppMode::Edition();
  if (edition == AppGameName::VYD && GlobalData::Get().IsScoreBoardMode()) return ScoreBoardOf(type);
  return GameFamilies::EditionOf(row.family) == edition ? PreferredScene(row) : "";
}

bool SceneChanger::HasScene(GAME_TYPE type, const QString& otherScene) { return Scenes::Exists(SceneOf(type, otherScene)); }

bool SceneChanger::TakesTeams(GAME_TYPE type, const QString& otherScene) {
  const StandIn* standIn = GameTable::StandInAt(SceneOf(type, otherScene));
  return !standIn || standIn->takesTeams;
}

void SceneChanger::ToGame(GAME_TYPE type, const QString& otherScene) {
  SetBoardMessages(InGamingMessage);
  if (const QString scene = SceneOf(type, otherScene); !scene.isEmpty()) LoadBesideGameHost({scene});
}

void SceneChanger::ToGameAnew(GAME_TYPE type, const QString& otherScene) {
  // Otherwise the request would equal the current one and be dropped.
  SceneChangeCore::ForgetCurrent();
  ToGame(type, otherScene);
}

// Only System is kept, so the host of an earlier party is unloaded. The scenes load in the order
// of the list, the new host before the screen that connects players.
void SceneChanger::ToPlayerPlay() { SceneChangeCore::Load({GameHost, offline_connect}, {System}, true); }

void SceneChanger::ToQuickStart() {
  GlobalData::Get().IsQuickStart = true;
  ToPlayerPlay();
}

// Keeps the fixed GameHost, not the gameHost member, which a series of games may have changed.
void SceneChanger::ToPartyOrder() { SceneChangeCore::Load({partyOrder}, {System, GameHost}, true); }

void SceneChanger::ToPartyGame(GAME_TYPE type) {
  // For a type without a party rule, the screen and the message status stay as they are.
  if (!GameTypeHelper::HasPartyRule(type)) return;
  SetBoardMessages(InGamingMessage);
  SceneChangeCore::Load({partyGame}, {System, GameHost}, true);
}

void SceneChanger::ToPartyRanking() {
  SetBoardMessages(NotInGamingMessage);
  SceneChangeCore::Load({partyRanking}, {System, GameHost}, true);
}

void SceneChanger::ToPartyMatchRanking() {
  SetBoardMessages(NotInGamingMessage);
  // Unlike ToPartyRanking, this doesn't keep GameHost, so the party's host is unloaded.
  ToScene(partyMatchRanking);
}

void SceneChanger::ToPartyOnlineSelect() {
  SetBoardMessages(NotInGamingMessage);
  ToScene(partyOnlineSelect);
}

void SceneChanger::ToOnlineConnect() { SceneChangeCore::Load({GameHost, online_connect2}, {System}, true); }

void SceneChanger::ToPartyLobby() { SceneChangeCore::Load({partyLobby}, {System, GameHost}, true); }

void SceneChanger::ToPartyChoice() { GlobalData::Get().IsOnlineParty() ? ToPartyOnlineSelect() : ToGameSelect(); }
