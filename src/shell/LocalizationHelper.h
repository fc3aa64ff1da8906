#pragma once
#include <QLocale>
#include "engine/Script.h"
#include "shell/CSVReader.h"
#include "shell/GameTypes.h"

// The table of texts and the chosen language. Before the resident scene is there, texts are English.
class LocalizationHelper : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(LocalizationHelper);

public:
  // A language's id is its column in the table.
  enum Language { English = 1, SimplifiedChinese, TraditionalChinese, French, German, Japanese, Korean, Spanish };

  static QString Text(int id, const QStringList& values = {});  // values fill {0}, {1} ...
  static QString GetLocalizationInfoById(int id, int languageId);

  static QString GameName(GAME_TYPE type);  // "501", "Cut-throat Cricket"; empty for a type without a name
  static QString LegName(GAME_TYPE type);   // likewise: "Bull Hunter 25/50", "Deciding leg"
  static QString GameRules(GAME_TYPE type, const QString& otherScene = {});  // of the game that SceneChanger::SceneOf gives
  static QString LegRules(GAME_TYPE type, const QString& rules);             // the match's, and below them the leg's

  static int LanguageID();
  static QLocale Locale();                                          // of the chosen language
  static QString Date(const QString& sent, bool withTime = false);  // a server's "2026/12/14 20:15:00", as people write it
  static QString DateAndTime(const QLocale& locale, const QDateTime& time);
  static void SetLanguage(int languageId);    // every text on the screen follows; storing the choice is up to the caller
  static int SysLanguage();                   // the phone's
  static int LanguageOf(const QString& tag);  // "de-AT", "zh_TW"; English for one that the app doesn't speak

  void LoadDynamicData(bool bReload);  // takes a downloaded table into use, and reads the language setting again

  bool isDynamicData = false;

signals:
  void LanguageChanged();

protected:
  void Wake() override { LoadDynamicData(true); }

private:
  static QString Find(int id, int languageId);

  CsvGrid downloaded;
  int languageID = English;
};
