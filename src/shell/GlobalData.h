#pragma once
#include <QQueue>
#include <QUuid>
#include "engine/Script.h"
#include "shell/PartyTypes.h"

// The settings and states that the whole app shares. Assign them like variables; a QProperty can be followed with
// addNotifier, or by giving a STATE a binding that reads it.
struct GlobalValues {
  enum class Product_Device { None, Tern, Heron };
  enum class Developer_Mode { DeveloperModeOff, DeveloperModeOn };
  enum class Battery_Power_Status { BatteryPowerEnough, BatteryPowerLow };
  enum class Bluetooth_Game_Box_Status { Disconnected, Connecting, Connected };
  enum class Bluetooth_Status { Disconnected, Connecting, Connected };
  enum class Bluetooth_MessageBox_Status { InGamingMessage, NotInGamingMessage };  // only in a game a lost board shows a box
  enum class WiFi_OR_Network_Status { Online, Offline };
  enum class I_Match_Game_Mode { MatchGameModeOff, MatchGameModeOn, MatchGameModeFinalGame };
  enum class Score_Board_Mode { ScoreBoardModeOff, ScoreBoardModeOn };
  enum class Swtich_Round_Mode { ButtonMode, Second2, Second4, Second6, Second8, Second10 };
  enum class Round_Limit { None, Ten, Fifteen, Twenty };
  enum class Cricket_Display { CircleStyle, OldStyle };
  enum class I_Match_Level { None, Level1, Level2, Level3, Level4, Level5 };
  enum class I_Match_Legs { Legs1, Legs3, Legs5, Legs7, Legs9, Legs11, Legs13, Legs15, Legs17, Legs19, Legs21 };

  // States.
  QProperty<Product_Device> ProductDevice{Product_Device::None};
  QProperty<Developer_Mode> DeveloperMode{Developer_Mode::DeveloperModeOff};
  QProperty<Battery_Power_Status> BatteryPowerStatus{Battery_Power_Status::BatteryPowerEnough};
  QProperty<Bluetooth_Game_Box_Status> BluetoothGameBoxStatus{Bluetooth_Game_Box_Status::Disconnected};
  QProperty<Bluetooth_Status> BluetoothStatus{Bluetooth_Status::Disconnected};
  QProperty<Bluetooth_MessageBox_Status> BluetoothMessageBoxStatus{Bluetooth_MessageBox_Status::NotInGamingMessage};
  QProperty<WiFi_OR_Network_Status> WiFiOrNetworkStatus{WiFi_OR_Network_Status::Offline};
  QProperty<Score_Board_Mode> ScoreBoardMode{Score_Board_Mode::ScoreBoardModeOff};
  float BatteryPowerNotEnoughThreshold = 20;  // percent
  bool IsQuickStart = false;
  int ToggleIndex = 0;  // the tab that the customisation screen opens with next

  bool IsDeveloper() const { return DeveloperMode.value() == Developer_Mode::DeveloperModeOn; }
  bool HasBoard() const { return BluetoothStatus.value() == Bluetooth_Status::Connected; }
  bool IsScoreBoardMode() const { return ScoreBoardMode.value() == Score_Board_Mode::ScoreBoardModeOn; }

  // Held by the settings file.
  QProperty<bool> IsSystemMusicActive{true};
  QString SavedFavoriteGame;

  // The sound switches, which UserFile holds.
  static bool IsInGameBackgroundMusicActive();
  static bool IsInGameEffectMusicActive();

  // GlobalGameSetting in the numbers of the settings file, which serves where nothing else is stored.
  static Swtich_Round_Mode SwitchRoundMode();
  static void SetSwitchRoundMode(Swtich_Round_Mode mode);
  static Round_Limit RoundLimit();
  static Cricket_Display CricketDisplay();
  static BULL InBullScore();
  static I_Match_Level IMatchLevel();
  static void LoadOptionsOfFile();
  static void SaveOptionsToFile();

  // The switch of the choice of games. It is there for developers, and for everybody where one of its services is set up.
  bool IsPartySwitchOn = false;
  bool OffersPartyPath() const;
  bool IsPartyPath() const { return IsPartySwitchOn && OffersPartyPath(); }

  // The game that the menus have chosen for the party path.
  void ChoosePartyGame(GAME_TYPE type, PLAYER_TYPE players);  // for this phone alone
  CLIENT_MODE GlobalClientMode = CLIENT_MODE::STANDALONE;
  GAME_RECORD_TYPE gameRecordType = GAME_RECORD_TYPE::LOCAL;
  PLAYER_TYPE PlayerType = PLAYER_TYPE::ONE;
  GAME_TYPE GameType = firstGame;
  ROUND_IN_TYPE RoundIn = ROUND_IN_TYPE::OPEN;
  ROUND_OUT_TYPE RoundOut = ROUND_OUT_TYPE::OPEN;

  BULL Bull() const { return GameTypeHelper::IsCricket(GameType) ? BULL::TYPE2550 : chosenBull; }
  void SetBull(BULL bull) { chosenBull = bull; }
  int PlayerCount() const;
  bool IsOnlineParty() const { return gameRecordType == GAME_RECORD_TYPE::ONLINE; }

  // A match series.
  I_Match_Game_Mode IMatchGameMode = I_Match_Game_Mode::MatchGameModeOff;
  I_Match_Legs IMatchLegs = I_Match_Legs::Legs1;
  GAME_TYPE SelectedIMatchGameType = firstGame;
  int SelectedIMatchGameNumber = 0;
  QList<GAME_TYPE> IMatchGameTypeList;
  QQueue<GAME_TYPE> IMatchGameTypeQueue;  // still to be played
  QList<int> IMatchGameScoresWinnerList;  // the side that has won each leg; the first seat is on side 0

  void ClearIMatchGameListAndQueue();

  // The party path's services. All six are settings of a deployment.
  QString GameIPAddress;
  int GamePort = 22114;
  QString ProfileIP;
  int ProfilePort = 26379;
  QString StreamIPAddress;
  int StreamPort = 37155;

private:
  BULL chosenBull = BULL::TYPE2550;
};

class GlobalData : public Script, public GlobalValues {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GlobalData);

public:
  // Always answers: without the resident scene with the values above, and what is written then is forgotten.
  static GlobalValues& Get();

protected:
  void Wake() override;
};
