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
    if (!Files::Exists(FileOf(cid)) && !Files::Exists(FileOf(cid, ".data")) && !std::ranges::count(results, cid, &Result::cid))
      return cid;
  }
}

void ResultQueue::Add(const QString& cid, const QString& body, QJsonObject record) {
  record["cid"] = cid;
  record["jsonC2SData"] = body;
  record["state"] = waiting;
  record["param"] = getCheckSum(body, cid);
  results.push_back({.cid = cid, .record = record, .isNew = true});
  SaveUnsaved();
}

void ResultQueue::SaveUnsaved() {
  for (const Result& result : results)
    if (!Files::Exists(FileOf(result.cid))) Files::Save(FileOf(result.cid), byteOrderMark + Compact(result.record));
}

// Those that could not be stored are only here.
void ResultQueue::Load() {
  std::erase_if(results, [this](const Result& result) { return Files::Exists(FileOf(result.cid)); });
  Retry([](const Result&) { return true; });
  for (const QString& name : Files::List(folder))
    if (name.endsWith(".dat")) LoadResult(name.chopped(4));
}

void ResultQueue::LoadResult(const QString& cid) {
  const QByteArray bytes = Files::Read(FileOf(cid)).value_or("");
  if (bytes.isEmpty()) return;
  const Result result = {cid, QJsonDocument::fromJson(bytes).object()};
  if (JsonNumbers::Int(result.record["param"]) == getCheckSum(result.Body(), cid)) return results.push_back(result);
  qWarning("checksum error --->>> cid = %ls", qUtf16Printable(cid));
  if (Files::Write(FileOf(cid, ".datx"), bytes)) Files::Remove(FileOf(cid));
}

void ResultQueue::Retry(const Test& isMeant) {
  for (Result& result : results)
    if (isMeant(result)) result.isUploading = false;
}

const ResultQueue::Result* ResultQueue::Next(const Test& isMeant) {
  const auto next = std::ranges::find_if(results, [&](const Result& result) { return !result.isUploading && isMeant(result); });
  if (next == results.end()) return nullptr;
  next->isUploading = true;
  next->isNew = false;
  return &*next;
}

void ResultQueue::Forget(const QString& cid) {
  std::erase_if(results, [&](const Result& result) { return result.cid == cid; });
  Files::Remove(FileOf(cid));
}

void ResultQueue::Confirm(const QString& cid) {
  const auto result = std::ranges::find(results, cid, &Result::cid);
  if (result == results.end()) return;
  result->record["state"] = uploaded;
  Files::Write(FileOf(cid, ".data"), Compact(result->record));
  Files::Remove(FileOf(cid));
  results.erase(result);
}
