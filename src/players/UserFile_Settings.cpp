/*
 * Loads and stores the settings for the board, match presets, sound, language and the global game
 * options. Match presets, sound switches and global options live in memory: a load fills them,
 * screens change them, and a save writes them back. Loading and saving walk the same tables or
 * property lists, so their keys agree. Sound and global options also go to a settings file through
 * JsonController and GlobalData. Values that are missing or can't be read fall back to a default.
 */
#include "engine/Preferences.h"
#include "players/UserFile.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/JsonController.h"
#include "shell/LocalizationHelper.h"

namespace {

constexpr auto scanModeKey = "BLE_ScanMode";
constexpr auto missOkKey = "BLETimeoutMissOk";
constexpr auto keyKeyKey = "BLETimeoutKeyKey";
constexpr auto keyMissKey = "BLETimeoutKeyMiss";
constexpr auto startCountKey = "OpenAppCount";
constexpr auto callerKey = "isMuteFenwickVoice";
constexpr auto languageKey = "LanguageID";

constexpr float firstVolume = 50;

// LoadSoundMusicSetting and SaveSoundMusicSetting both go through this table, so a further switch
// needs just its field and a line here.
constexpr std::pair<const char*, bool UserFile::*> soundFlags[] = {{"MuteMusicMain", &UserFile::isMuteMusicMain},
                                                                   {"MuteMusicInGame", &UserFile::isMuteMusicInGame},
                                                                   {"SoundMute", &UserFile::isMuteSounds}};
constexpr std::pair<const char*, float UserFile::*> volumes[] = {{"MusicVolume", &UserFile::fMusicVolume},
                                                                 {"SoundVolume", &UserFile::fSouneVolume}};

// For 1, 3, ... 21 legs.
constexpr const char* firstMatchGames[] = {"1",
                                           "1,7,18",
                                           "1,7,13,15,18",
                                           "1,7,13,15,2,8,18",
                                           "1,7,13,15,2,8,7,8",
                                           "1,7,13,15,2,8,7,8,9,10",
                                           "1,7,13,15,2,8,7,8,9,10,11,12",
                                           "1,7,13,15,2,8,7,8,9,10,11,12,13,14",
                                           "1,7,13,15,2,8,7,8,9,10,11,12,13,14,15,16",
                                           "1,7,13,15,2,8,7,8,9,10,11,12,13,14,15,16,17,18",
                                           "1,7,13,15,2,8,7,8,9,10,11,12,13,14,15,16,17,18,19,20"};

QString FlagText(bool flag) { return flag ? "True" : "False"; }

// Case and surrounding blanks don't matter: " TRUE " is true. Other text, such as "1", is logged
// and gives the caller's default.
bool LoadFlag(const QString& key, bool otherwise) {
  const QString text = Preferences::GetString(key, FlagText(otherwise)).trimmed().toLower();
  if (text == "true" || text == "false") return text == "true";
  qWarning() << "The setting" << key << "can't be read";
  return otherwise;
}

void SaveFlag(const QString& key, bool flag) { Preferences::SetString(key, FlagText(flag)); }

// The value itself goes into the log, so this suits the board's settings but not a credential.
QString LoadLogged(const char* key) {
  const QString value = Preferences::GetString(key);
  qDebug() << "Load" << key << value;
  return value;
}

void SaveLogged(const char* key, const QString& value) {
  qDebug() << "Set" << key << value;
  Preferences::SetString(key, value);
}

// The global game options with their keys: "GlobalSettingRoundLimit" for roundLimit.
std::vector<std::pair<QMetaProperty, QString>> GameOptions() {
  // The options come from the class's own properties: a new one is stored without a change here,
  // but a renamed one gets another key and no longer finds its saved value.
  const QMetaObject& all = GlobalGameSetting::staticMetaObject;
  std::vector<std::pair<QMetaProperty, QString>> options;
  for (int index = 0; index < all.propertyCount(); ++index) {
    const QString name = all.property(index).name();
    options.emplace_back(all.property(index), "GlobalSetting" + name.left(1).toUpper() + name.mid(1));
  }
  return options;
}

// Preset 0 is for 1 leg and preset 10 for 21, whose key is "MatchGame_21_leg".
QString MatchKey(size_t preset) { return QString("MatchGame_%1_leg").arg(2 * preset + 1); }

// One bad piece spoils the whole list: "1,x,7" gives nothing rather than two numbers. Empty text
// gives nothing too, since splitting it yields one empty piece.
std::optional<QList<int>> Numbers(const QString& text) {
  QList<int> numbers;
  for (const QString& piece : text.split(',')) {
    bool isNumber = false;
    numbers << piece.toInt(&isNumber);
    if (!isNumber) return {};
  }
  return numbers;
}

}  // namespace

QString UserFile::getScanMode() { return LoadLogged(scanModeKey); }
void UserFile::setScanMode(const QString& mode) { SaveLogged(scanModeKey, mode); }

QString UserFile::LoadBLETimeoutMissOk() { return LoadLogged(missOkKey); }
QString UserFile::LoadBLETimeoutKeyKey() { return LoadLogged(keyKeyKey); }
QString UserFile::LoadBLETimeoutKeyMiss() { return LoadLogged(keyMissKey); }
void UserFile::SetBLETimeoutMissOk(const QString& milliseconds) { SaveLogged(missOkKey, milliseconds); }
void UserFile::SetBLETimeoutKeyKey(const QString& milliseconds) { SaveLogged(keyKeyKey, milliseconds); }
void UserFile::SetBLETimeoutKeyMiss(const QString& milliseconds) { SaveLogged(keyMissKey, milliseconds); }

QList<int>& UserFile::lsMatchGame(int legs) {
  // Halving would otherwise turn 4 legs into the preset for 5. Negative counts end here as well,
  // because their remainder is 0 or -1.
  if (legs % 2 != 1) throw std::out_of_range("a match has an odd number of legs");
  // 5 legs are index 2 and 21 are index 10; for 23 the index is 11, and at() throws. The caller
  // gets the list itself, so changes last in memory and need SaveMatchGameLegs to be stored.
  return matchGames.at(legs / 2);
}

void UserFile::LoadMatchGameLegs() {
  for (size_t preset = 0; preset < matchGames.size(); ++preset) {
    const auto stored = Numbers(Preferences::GetString(MatchKey(preset), firstMatchGames[preset]));
    if (!stored) qWarning() << "The preset" << MatchKey(preset) << "can't be read";
    // Only the damaged preset goes back to its first games; the others keep what was stored. The
    // built-in lists consist of numbers alone, so reading them can't come back without a value.
    matchGames[preset] = stored ? *stored : *Numbers(firstMatchGames[preset]);
  }
}

void UserFile::SaveMatchGameLegs() const {
  for (size_t preset = 0; preset < matchGames.size(); ++preset)
    Preferences::SetString(MatchKey(preset), getMatchGameStrings(matchGames[preset]));
}

QString UserFile::getMatchGameStrings(const QList<int>& games) {
  QStringList numbers;
  for (int game : games) numbers << QString::number(game);
  // Numbers can't read empty text, so an empty preset is stored as "0" and comes back as a list
  // with a single 0.
  return numbers.isEmpty() ? "0" : numbers.join(',');
}

void UserFile::LoadOpenAppCount() {
  // Counts a start once, however often this is called in a run: the first call turns a stored 4
  // into 5, later ones return here.
  if (std::exchange(isLoadOpenAppCount, true)) return;
  OpenAppCount = Preferences::GetInt(startCountKey) + 1;
  Preferences::SetInt(startCountKey, OpenAppCount);
}

void UserFile::LoadSoundMusicSetting() {
  for (const auto& [key, flag] : soundFlags) this->*flag = LoadFlag(key, false);
  for (const auto& [key, volume] : volumes) this->*volume = float(Preferences::GetFloat(key, firstVolume));
  LoadUseFenwickVoice();
}

void UserFile::SaveSoundMusicSetting() {
  // The caller's switch isn't in this table; SaveUseFenwickVoice stores it.
  for (const auto& [key, flag] : soundFlags) SaveFlag(key, this->*flag);
  for (const auto& [key, volume] : volumes) Preferences::SetFloat(key, this->*volume);
  // The present record is read first so that its other fields survive the write. It says what is
  // active while the fields here say what is muted, hence the negations.
  JsonController::JsonCreature record = JsonController::GetJsonObject();
  record.IsInGameBackgroundMusicActive = !isMuteMusicMain;
  record.IsInGameEffectMusicActive = !isMuteSounds;
  JsonController::SetToJsonObject(record);
  // Comes last, so that listeners find both stores up to date.
  emit SoundSettingsSaved();
}

void UserFile::LoadUseFenwickVoice() { isMuteFenwickVoice = LoadFlag(callerKey, false); }

void UserFile::SaveUseFenwickVoice() {
  SaveFlag(callerKey, isMuteFenwickVoice);
  emit SoundSettingsSaved();
}

// As long as no language was saved, the answer follows SysLanguage at each call.
int UserFile::GetLanguageSetting() { return Preferences::GetInt(languageKey, LocalizationHelper::SysLanguage()); }

void UserFile::SaveLanguageSetting() { Preferences::SetInt(languageKey, LocalizationHelper::LanguageID()); }

// What was never saved is as in the settings file, so that an option that was only tried is gone too.
void UserFile::LoadGlobalSettings() {
  // Must come before the loop, which takes the values now in the setting as defaults for keys that
  // were never saved.
  GlobalData::LoadOptionsOfFile();
  GlobalGameSetting& setting = GlobalGameSetting::Get();
  for (const auto& [option, key] : GameOptions()) {
    const QVariant otherwise = option.readOnGadget(&setting);
    // The property's present type decides how its key is read: flags as "True" or "False", the
    // rest as whole numbers.
    const bool isFlag = otherwise.typeId() == QMetaType::Bool;
    option.writeOnGadget(&setting,
                         isFlag ? QVariant(LoadFlag(key, otherwise.toBool())) : Preferences::GetInt(key, otherwise.toInt()));
  }
  // What no choice stands for is as in a first run.
  GlobalData::SetSwitchRoundMode(GlobalData::SwitchRoundMode());
  // A newly made GlobalGameSetting holds the values of a first run. The checks follow the loop
  // because they judge what it has loaded.
  if (GlobalData::RoundLimit() == GlobalData::Round_Limit::Twenty) setting.roundLimit = GlobalGameSetting().roundLimit;
  // IMatchLevel turns the number into a choice; if the choice has a different number, the stored
  // one stood for none.
  if (setting.iMatch != int(GlobalData::IMatchLevel())) setting.iMatch = GlobalGameSetting().iMatch;
}

void UserFile::SaveGlobalSettings() {
  for (const auto& [option, key] : GameOptions()) {
    const QVariant value = option.readOnGadget(&GlobalGameSetting::Get());
    // Has to match the types that LoadGlobalSettings reads. An option that is neither a flag nor a
    // whole number, say 2.5, would lose its fraction here.
    value.typeId() == QMetaType::Bool ? SaveFlag(key, value.toBool()) : Preferences::SetInt(key, value.toInt());
  }
  GlobalData::SaveOptionsToFile();
}
