/*
 * Reads a game result from JSON into records that hold just the player, the game type and the
 * keys. Parser checks the envelope, then Read goes down through records, rounds and darts; the
 * first wrong member throws, and Parser turns that into a warning and a false `isInitOk`. What was
 * read up to then stays in the lists, so `isInitOk` has to be asked before they are used.
 */
#include "game/framework/replay/GameHistory.h"
#include <QJsonArray>
#include <QJsonDocument>
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

[[noreturn]] void Refuse(const char* member) { throw std::invalid_argument(std::string(member) + " is missing or wrong"); }

QJsonArray ListOf(const QJsonValue& object, const char* member) {
  if (!object[member].isArray()) Refuse(member);
  return object[member].toArray();
}

// A number, or digits.
qint64 NumberOf(const QJsonValue& value, const char* member) {
  bool isNumber = false;
  // By way of text, 7 and "7" are both taken, while 1.5 is refused.
  const qint64 number = value.toVariant().toString().toLongLong(&isNumber);
  if (!isNumber) Refuse(member);
  return number;
}

RoundData RoundOf(const QJsonValue& entry) {
  const QJsonArray darts = ListOf(entry, "shootList");
  RoundData round;
  for (qsizetype index = darts.size() - 1; index >= 0; --index) {  // the last dart stands first
    const QJsonValue key = darts.at(index)["keyCode"];
    if (!key.isString()) Refuse("keyCode");
    // Only the key is filled in: the score stays 0, so the sums of such a record say nothing.
    const auto dart = std::make_shared<HitData>();
    dart->keyCode = key.toString();
    // The darts that fill up a turn have no key.
    if (!dart->keyCode.isEmpty() && !dart->Row().isSegment() && !dart->Row().isMiss()) Refuse("keyCode");
    round.AddHit(dart);
  }
  return round;
}

GameRecord RecordOf(const QJsonValue& entry) {
  // The result counts the types from 1: a 1 becomes the enum value 0.
  GameRecord record(GAME_TYPE(NumberOf(entry["GameType"], "GameType") - 1));
  record.uid = NumberOf(entry["uid"], "uid");
  for (const QJsonValue& round : ListOf(entry, "roundList")) record.AddRound(RoundOf(round));
  return record;
}

}  // namespace

GameHistory::GameHistory(const QString& jsonGameOver) { isInitOk = Parser(jsonGameOver); }

bool GameHistory::Parser(const QString& jsonGameOver) {
  const QJsonObject message = QJsonDocument::fromJson(jsonGameOver.toUtf8()).object();
  if (message["methodName"] != "gameOver_C2S" || !message.contains("paramObject")) return false;
  try {
    Read(message["paramObject"].toObject());
    return true;
  } catch (const std::invalid_argument& error) {
    qWarning("Parser History Error: %s", error.what());
    MessageBox::ShowWarning(LocalizationHelper::Text(Texts::gameUnreadable), error.what());
    return false;
  }
}

void GameHistory::Read(const QJsonObject& result) {
  QList<qint64> recorded;
  for (const QJsonValue& entry : ListOf(result, "recordList")) recorded << records.emplace_back(RecordOf(entry)).uid;
  // KeysOf finds a record by its uid, so none may occur twice: 5, 5, 7 make a set of two and are
  // refused.
  if (recorded.isEmpty() || QSet(recorded.begin(), recorded.end()).size() < recorded.size()) Refuse("recordList");
  for (const QJsonValue& uid : ListOf(result, "orderUids")) orderUids << NumberOf(uid, "orderUids");
  // The same uids in whatever order: the throwing order needn't be that of the records.
  if (!std::ranges::is_permutation(orderUids, recorded)) Refuse("orderUids");
  is2v2 = result["is_2vs2"] == 1;
}

QStringList GameHistory::KeysOf(qint64 uid, int round) const {
  const auto record = std::ranges::find(records, uid, &GameRecord::uid);
  // A player may have fewer rounds than the replay asks for; he then has no keys.
  if (record == records.end() || round >= record->GetRoundCount()) return {};
  QStringList keys;
  for (const HitPtr& dart : record->roundDatas[round].VaildHitDatas)
    if (!dart->keyCode.isEmpty()) keys << dart->keyCode;
  return keys;
}
