/*
 * Keeps results in a list in memory that is backed by one file each, and hands them out for
 * sending. Add stores a result, LoadDatas lists the stored ones by name only, and Next reads each
 * when its turn comes and marks it as sent. Confirm or Forget then ends its wait, while Retry
 * frees it for another attempt.
 */
#include "players/ResultQueue.h"
#include <QDateTime>
#include <QJsonDocument>
#include "engine/Files.h"
#include "players/JsonNumbers.h"

namespace {

constexpr auto byteOrderMark = "\xEF\xBB\xBF";

enum UploadState { waiting = 0, uploaded = 2 };

QByteArray Compact(const QJsonObject& object) { return QJsonDocument(object).toJson(QJsonDocument::Compact); }

}  // namespace

// Each character above 0x7F counts as one '?', 63, also if it takes two UTF-16 units: "aé" with
// the cid "b" gives 97 + 63 + 98 = 258. Read compares the stored sum with this one, so a change of
// the rule would make waiting files count as damaged.
int ResultQueue::getCheckSum(const QString& body, const QString& cid) {
  quint32 sum = 0;
  for (const char32_t character : (body + cid).toUcs4()) sum += character < 0x80 ? character : '?';
  return int(sum);
}

QString ResultQueue::FreeCid(const QString& start) const {
  // Moves on second by second until neither a waiting file, an arrived one nor an entry in memory
  // has the cid.
  for (QDateTime time = QDateTime::currentDateTime();; time = time.addSecs(1)) {
    const QString cid = start + '.' + time.toString("yyyyMMdd_HHmmss");
    if (!Files::Exists(FileOf(cid)) && !Files::Exists(FileOf(cid, ".data")) &&
        !std::ranges::count(lsDatas, cid, &GameOverEntry::cid))
      return cid;
  }
}

void ResultQueue::Add(const QString& cid, const QString& body, QJsonObject record) {
  record["cid"] = cid;
  record["jsonC2SData"] = body;
  record["state"] = waiting;
  record["param"] = getCheckSum(body, cid);
  // It joins the list before it is written, so a failed write leaves it here for the next
  // SaveUnsaved.
  lsDatas.push_back({.cid = cid, .record = record, .isNew = true});
  SaveUnsaved();
}

void ResultQueue::SaveUnsaved() {
  // An unread entry has an empty record, which must not be written as if it were the result.
  for (const GameOverEntry& result : lsDatas)
    if (!result.unread && !Files::Exists(FileOf(result.cid)))
      Files::Save(FileOf(result.cid), byteOrderMark + Compact(result.record));
}

// Those that could not be stored are only here. The others may be thousands, which wait for an account to sign in.
void ResultQueue::LoadDatas() {
  // Stored results leave the list because the loop below lists their files again; otherwise they
  // would be in it twice.
  std::erase_if(lsDatas, [this](const GameOverEntry& result) { return result.unread || Files::Exists(FileOf(result.cid)); });
  Retry([](const GameOverEntry&) { return true; });
  for (const QString& name : Files::List(folder))
    if (name.endsWith(".dat")) lsDatas.push_back({.cid = name.chopped(4), .unread = true});
}

bool ResultQueue::Read(GameOverEntry& result) {
  if (!result.unread) return true;
  const QByteArray bytes = Files::Read(FileOf(result.cid)).value_or("");
  if (bytes.isEmpty()) return false;
  // The cid is part of the checksum, so a file under another name fails too. A damaged one is
  // removed only after its bytes have been written to the ".datx" file.
  result.record = QJsonDocument::fromJson(bytes).object();
  result.unread = JsonNumbers::Int(result.record["param"]) != getCheckSum(result.Body(), result.cid);
  if (!result.unread) return true;
  qWarning("checksum error --->>> cid = %ls", qUtf16Printable(result.cid));
  if (Files::Write(FileOf(result.cid, ".datx"), bytes)) Files::Remove(FileOf(result.cid));
  return false;
}

const std::vector<ResultQueue::GameOverEntry>& ResultQueue::Waiting() {
  Next([](const GameOverEntry&) { return false; });  // looks at each
  return lsDatas;
}

void ResultQueue::Retry(const Test& isMeant) {
  for (GameOverEntry& result : lsDatas)
    if (isMeant(result)) result.isUploading = false;
}

// Entries that can't be read drop out of the list on the way. The test still sees isNew as it was,
// since the flag is cleared afterwards. The pointer is valid only until the list changes.
const ResultQueue::GameOverEntry* ResultQueue::Next(const Test& isMeant) {
  for (auto next = lsDatas.begin(); next != lsDatas.end();) {
    const bool isWhole = Read(*next);
    if (isWhole && !next->isUploading && isMeant(*next)) {
      next->isUploading = true;
      next->isNew = false;
      return &*next;
    }
    next = isWhole ? next + 1 : lsDatas.erase(next);
  }
  return nullptr;
}

void ResultQueue::Forget(const QString& cid) {
  std::erase_if(lsDatas, [&](const GameOverEntry& result) { return result.cid == cid; });
  Files::Remove(FileOf(cid));
}

void ResultQueue::Confirm(const QString& cid) {
  const auto result = std::ranges::find(lsDatas, cid, &GameOverEntry::cid);
  // An entry may still be unread here, and the ".data" file needs its record. An unknown cid
  // changes nothing.
  if (result == lsDatas.end() || !Read(*result)) return;
  result->record["state"] = uploaded;
  Files::Write(FileOf(cid, ".data"), Compact(result->record));
  Files::Remove(FileOf(cid));
  lsDatas.erase(result);
}
