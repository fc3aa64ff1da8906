#pragma once
#include <QJsonObject>
#include <vector>
#include "engine/Script.h"
#include "players/UserSummary.h"

class UserInfo;

// All that the phone remembers between runs; only this class knows the keys. Sound switches, match presets and the global
// game options are loaded when it wakes: change the field, then call its Save.
class UserFile : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(UserFile);

public:
  struct AutoLoginInfo {
    QString type = "1";
    QString name;
    QString credential;
    qint64 uid = 0;
  };

  ~UserFile() override;

  // Sign-in.
  QString LoadGuestDeviceID();
  void SaveGuestDeviceID() const;
  static bool IsFetchingCredential();  // until then the stored sign-in has none
  static bool LoadAutoLoginInfo(AutoLoginInfo& info);
  static void SaveAutoLoginInfo(const AutoLoginInfo& info);
  static void ClearAutoLoginInfo();
  static QString LoadLoginedNickname();
  static void SaveLoginedNickname(const QString& name);
  static QString LoadLogined4GameServer();
  static void SaveLogined4GameServer(const QString& address);
  static QString LoadAppleSignInUserId();
  static void SetAppleSignInUserId(const QString& id);
  static QString getLastGameServerIP();
  static void setLastGameServerIP(const QString& address);
  static int getLasetGameServerPort();
  static void setLastGameServerPort(int port);

  // The board. Time-outs are milliseconds as text, empty when none is stored.
  static QString getScanMode();
  static void setScanMode(const QString& mode);
  static QString LoadBLETimeoutMissOk();
  static QString LoadBLETimeoutKeyKey();
  static QString LoadBLETimeoutKeyMiss();
  static void SetBLETimeoutMissOk(const QString& milliseconds);
  static void SetBLETimeoutKeyKey(const QString& milliseconds);
  static void SetBLETimeoutKeyMiss(const QString& milliseconds);

  // A player's averages. Saving only notes them, for after the frame, and leaves out computer players.
  bool LoadUserInfo(UserInfo& user);
  void SaveUserInfo(const UserInfo& user);

  // Cached server answers; without a uid, those of the main user. A missing or damaged one is an empty table.
  static QJsonObject loadNetMsg(const QString& functionName, const QString& subName = {});
  static QJsonObject loadNetMsg(qint64 uid, const QString& functionName, const QString& subName = {});
  static void SaveNetMsg(const QString& functionName, const QJsonObject& data);
  static void SaveNetMsg(const QString& functionName, const QString& subName, const QJsonObject& data);
  static void SaveNetMsg(qint64 uid, const QString& functionName, const QJsonObject& data);
  static void SaveNetMsg(qint64 uid, const QString& functionName, const QString& subName, const QJsonObject& data);
  static QString NetMsgKey(qint64 uid, const QString& functionName, const QString& subName = {});
  static QString PhotoSubName(qint64 photoId, int type, int slot, int version);  // of the answer "userPhoto"
  static void DeleteKey(const QString& key);
  static QString LoadStoreItemList();
  static void SaveStoreItemList(const QString& text);

  // Match presets: the GAME_TYPE number of each leg, for 1, 3, ... 21 legs. Any other count throws.
  QList<int>& lsMatchGame(int legs);
  void LoadMatchGameLegs();
  void SaveMatchGameLegs() const;
  static QString getMatchGameStrings(const QList<int>& games);

  void LoadOpenAppCount();

  void LoadSoundMusicSetting();  // the caller's switch too
  void SaveSoundMusicSetting();  // in the settings file, too
  void LoadUseFenwickVoice();
  void SaveUseFenwickVoice();

  static int GetLanguageSetting();
  static void SaveLanguageSetting();

  // GlobalGameSetting.
  static void LoadGlobalSettings();
  static void SaveGlobalSettings();

  QString GuestDeviceID;
  bool isMuteMusicMain = false;
  bool isMuteMusicInGame = false;
  bool isMuteSounds = false;
  bool isMuteFenwickVoice = true;
  float fMusicVolume = 1.0f;
  float fSouneVolume = 0.5f;
  int OpenAppCount = 0;

signals:
  void SoundSettingsSaved();

protected:
  void Wake() override;

private:
  static void FetchCredential();
  Steps StoreSummariesAfterFrame();
  void StoreSummaries();

  std::array<QList<int>, 11> matchGames;
  std::vector<UserSummary> changedSummaries;
  bool isLoadOpenAppCount = false;
};
