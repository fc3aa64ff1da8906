#pragma once
#include <QString>

// The settings file. GlobalData, UserFile and GlobalGameSetting hold what it says. To change an option: read the record, change
// it, and write it.
class JsonController {
public:
  static constexpr auto fileName = "jsonData.json";

  // A key that the file lacks reads as these values.
  struct JsonCreature {
    int RoundSwitchMode = 0;
    int RoundLimit = 0;
    int CricketStyle = 0;
    int InBullScore = 0;
    int IMatchLevel = 0;
    bool IsInGameBackgroundMusicActive = false;
    bool IsInGameEffectMusicActive = false;
    bool IsSystemMusicActive = false;
    QString SavedFavoriteGame;
  };

  static void CreateIfMissing();
  static JsonCreature GetJsonObject();  // the first-run values if the file is missing or damaged
  static bool SetToJsonObject(const JsonCreature& record);
  static QByteArray ToJson(const JsonCreature& record);
};
