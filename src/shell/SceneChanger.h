#pragma once
#include "engine/Script.h"
#include "shell/GameTypes.h"
#include "shell/SceneNames.h"

// The app's navigator: one operation for each screen. The change happens a moment later, behind the loading screen, and
// asking for the screen on display does nothing.
class SceneChanger : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(SceneChanger);

public:
  static bool IsIdle();         // no change runs or waits
  static void InitialSystem();  // replaces all scenes, the resident one too, and shows the start screen
  static void ApplyStoredSoundSwitches();

  static void ToScene(const QString& scene);
  static void ToLogin();  // without a server: home, as the local guest
  static void ToMain();
  static void ToGameSelect();
  static void ToScoreBoard();
  static void ToSelectPlayers() { ToScene(SceneNames::SelectPlayer); }
  static void ToOnlineGameSelect() { ToScene(SceneNames::onlineGameSelect); }
  static void ToLobby() { LoadBesideGameHost({SceneNames::onlineLobby}); }
  static void ToPriorityOffline2() { LoadBesideGameHost({SceneNames::priority_offline2}); }
  static void ToRanking();
  static void ToMatch() { ToScene(SceneNames::GameMatchSelect); }
  static void ToMatchOption() { ToScene(SceneNames::GameMatchOption); }
  static void ToMatchGameRanking() { ToScene(SceneNames::GameMatchRanking); }
  static void ToRegister() { ToScene(SceneNames::Register); }
  static void ToPlayerProfile() { ToScene(SceneNames::playerProfile); }
  static void ToEditProfile() { ToScene(SceneNames::playerProfileEdit); }
  static void ToPlayerCustomization() { ToScene(SceneNames::playerCustomization); }
  static void ToSetting() { ToScene(SceneNames::Setting); }
  static void ToTerms() { ToScene(SceneNames::Terms); }
  static void ToSetting01() { ToScene(SceneNames::Setting01); }
  static void ToSettingCricket() { ToScene(SceneNames::SettingCricket); }
  static void ToSettingBullHunter() { ToScene(SceneNames::SettingBullHunter); }
  static void ToBluetoothDartTarget();  // on every third call

  // Local games. A type's scene is `otherScene`, else the one that its preference names, else that of its row in GameTable.
  static void ToGame(GAME_TYPE type, const QString& otherScene = {});
  static void ToGameAnew(GAME_TYPE type, const QString& otherScene = {});  // also when its scene is on display
  static QString SceneOf(GAME_TYPE type, const QString& otherScene = {});  // in the present mode and edition; may be empty
  static bool HasScene(GAME_TYPE type, const QString& otherScene = {});    // and this build has it
  static bool TakesTeams(GAME_TYPE type, const QString& otherScene = {});  // if the type does

  // The party path, for the game that GlobalData has.
  static void ToGameSetting() { ToScene(SceneNames::partyPlayers); }
  static void ToPlayerPlay();  // one to four players connect, beside a new host scene; order, game and ranking keep that
  static void ToQuickStart();
  static void ToPartyOrder();
  static void ToPartyGame(GAME_TYPE type);
  static void ToPartyRanking();
  static void ToPartyMatchRanking();  // also from a leg that is left
  static void ToPartyOnlineSelect();
  static void ToOnlineConnect();  // one player connects to the game service, beside a new host scene
  static void ToPartyLobby();
  static void ToPartyChoice();  // where the party game was chosen: the online pick, or the choice of games

  QString gameHost = SceneNames::GameHost;  // stays beside games; a series of games may put its own scene here

private:
  static void LoadBesideGameHost(const QStringList& scenes);

  int dartTargetCalls = 0;
};
