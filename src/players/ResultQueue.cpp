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

int ResultQueue::getCheckSum(const QString& body, const QString& cid) {
  quint32 sum = 0;
  for (const char32_t character : (body + cid).toUcs4()) sum += character < 0x80 ? character : '?';
  return int(sum);
}

QString ResultQueue::FreeCid(const QString& start) const {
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
  lsDatas.push_back({.cid = cid, .record = record, .isNew = true});
  SaveUnsaved();
}

void ResultQueue::SaveUnsaved() {
  for (const GameOverEntry& result : lsDatas)
    if (!Files::Exists(FileOf(result.cid))) Files::Save(FileOf(result.cid), byteOrderMark + Compact(result.record));
}

// Those that could not be stored are only here.
void ResultQueue::LoadDatas() {
  std::erase_if(lsDatas, [this](const GameOverEntry& result) { return Files::Exists(FileOf(result.cid)); });
  Retry([](const GameOverEntry&) { return true; });
  for (const QString& name : Files::List(folder))
    if (name.endsWith(".dat")) LoadData(name.chopped(4));
}

void ResultQueue::LoadData(const QString& cid) {
  const QByteArray bytes = Files::Read(FileOf(cid)).value_or("");
  if (bytes.isEmpty()) return;
  const GameOverEntry result = {cid, QJsonDocument::fromJson(bytes).object()};
  if (JsonNumbers::Int(result.record["param"]) == getCheckSum(result.Body(), cid)) return lsDatas.push_back(result);
  qWarning("checksum error --->>> cid = %ls", qUtf16Printable(cid));
  if (Files::Write(FileOf(cid, ".datx"), bytes)) Files::Remove(FileOf(cid));
}

void ResultQueue::Retry(const Test& isMeant) {
  for (GameOverEntry& result : lsDatas)
    if (isMeant(result)) result.isUploading = false;
}

const ResultQueue::GameOverEntry* ResultQueue::Next(const Test& isMeant) {
  const auto next =
      std::ranges::find_if(lsDatas, [&](const GameOverEntry& result) { return !result.isUploading && isMeant(result); });
  if (next == lsDatas.end()) return nullptr;
  next->isUploading = true;
  next->isNew = false;
  return &*next;
}

void ResultQueue::Forget(const QString& cid) {
  std::erase_if(lsDatas, [&](const GameOverEntry& result) { return result.cid == cid; });
  Files::Remove(FileOf(cid));
}

void ResultQueue::Confirm(const QString& cid) {
  const auto result = std::ranges::find(lsDatas, cid, &GameOverEntry::cid);
  if (result == lsDatas.end()) return;
  result->record["state"] = uploaded;
  Files::Write(FileOf(cid, ".data"), Compact(result->record));
  Files::Remove(FileOf(cid));
  lsDatas.erase(result);
}
