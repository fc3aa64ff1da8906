/*
 * Reads and writes the settings file as one flat JSON object. Two tables tie keys to members of
 * the record, and both reading and ToJson walk them, so a new number or switch needs a row there
 * or it is neither loaded nor saved. Each write puts out the whole record, which is why a caller
 * has to pass a full one.
 */
#include "shell/JsonController.h"
#include <QJsonDocument>
#include <QJsonObject>
#include "engine/Files.h"

namespace {
using Record = JsonController::JsonCreature;

constexpr auto favoriteKey = "SavedFavoriteGame";

constexpr std::pair<const char*, int Record::*> numbers[] = {
    {"RoundSwitchMode", &Record::RoundSwitchMode}, {"RoundLimit", &Record::RoundLimit},   {"CricketStyle", &Record::CricketStyle},
    {"InBullScore", &Record::InBullScore},         {"IMatchLevel", &Record::IMatchLevel},
};

constexpr std::pair<const char*, bool Record::*> switches[] = {
    {"IsInGameBackgroundMusicActive", &Record::IsInGameBackgroundMusicActive},
    {"IsInGameEffectMusicActive", &Record::IsInGameEffectMusicActive},
    {"IsSystemMusicActive", &Record::IsSystemMusicActive},
};

Record FirstRun() {
  // 3 is the position of 20 rounds in Round_Limit. The numbers that aren't named here start at 0.
  return {.RoundLimit = 3,
          .IsInGameBackgroundMusicActive = true,
          .IsInGameEffectMusicActive = true,
          .IsSystemMusicActive = true,
          .SavedFavoriteGame = "0,0,99"};
}

// One by one, because a QJsonObject would sort the keys.
QByteArray Member(const char* key, const QJsonValue& value) {
  // Qt does the quoting and escaping, then the outer braces go: {"RoundLimit":3} becomes
  // "RoundLimit":3.
  return QJsonDocument(QJsonObject{{key, value}}).toJson(QJsonDocument::Compact).sliced(1).chopped(1);
}
}  // namespace

void JsonController::CreateIfMissing() {
  if (!Files::Exists(fileName)) SetToJsonObject(FirstRun());
}

Record JsonController::GetJsonObject() {
  const auto bytes = Files::Read(fileName);
  const QJsonDocument file = QJsonDocument::fromJson(bytes.value_or(""));
  if (!file.isObject()) {
    // Bytes without an object in them mean a damaged file; without bytes there is nothing to keep.
    if (bytes) Files::KeepUnreadable(fileName);
    return FirstRun();
  }

  const QJsonObject stored = file.object();
  Record record;
  // A missing key, or a value of another type, gives 0 and not the first-run value: without
  // RoundLimit, games have no limit instead of 20 rounds.
  for (const auto& [key, member] : numbers) record.*member = stored.value(key).toInt();
  for (const auto& [key, member] : switches) record.*member = stored.value(key).toBool();
  record.SavedFavoriteGame = stored.value(favoriteKey).toString();
  return record;
}

bool JsonController::SetToJsonObject(const Record& record) { return Files::Save(fileName, ToJson(record) + '\n'); }

QByteArray JsonController::ToJson(const Record& record) {
  QByteArrayList members;
  for (const auto& [key, member] : numbers) members << Member(key, record.*member);
  for (const auto& [key, member] : switches) members << Member(key, record.*member);
  members << Member(favoriteKey, record.SavedFavoriteGame);
  return '{' + members.join(',') + '}';
}
