/*
 * Stores players' averages, cached server answers and the store list as texts in Preferences.
 * Averages take a detour: SaveUserInfo notes them in changedSummaries, and StoreSummaries writes
 * that list after the frame, before a load and on destruction. Server answers are written at once,
 * under a key made of uid, function and an optional sub-name. Photo answers are also entered in a
 * list that limits their total size.
 */
#include "players/UserFile.h"
#include <QJsonDocument>
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "players/UserMGR.h"
#include "shell/ShellServices.h"

namespace {

constexpr auto storeItemListKey = "StoreItemList";
constexpr auto photoAnswer = "userPhoto";
constexpr auto photoListKey = "KeptPhotos";  // a line for each, with its size and its key; the newest last
constexpr qint64 mostPhotoBytes = 32 << 20;

QString SummaryKey(qint64 uid) { return "UserInfo:" + QString::number(uid); }

qint64 MainUid() { return UserMGR::Inst()->mainUser()->uid; }

// Others' photos come and go: those that were not seen for the longest time make room.
void KeepPhoto(const QString& key, qsizetype bytes) {
  const QString line = QString("%1 %2").arg(bytes).arg(key);
  QStringList kept = Preferences::GetString(photoListKey).split('\n', Qt::SkipEmptyParts);
  // Showing the newest photo again changes nothing, so the list isn't rewritten. A new size makes
  // a different line and goes on.
  if (!kept.isEmpty() && kept.last() == line) return;
  // Without this, a photo seen twice would have two lines and count twice in the total.
  kept.removeIf([&](const QString& other) { return other.section(' ', 1) == key; });
  kept << line;
  qint64 total = 0;
  for (const QString& other : kept) total += other.section(' ', 0, 0).toLongLong();
  // The last line stays even if it alone is above the limit. With lines of 20, 10 and 5 MiB the
  // total is 35, so the first goes and 15 remain.
  while (total > mostPhotoBytes && kept.size() > 1) {
    const QString oldest = kept.takeFirst();
    total -= oldest.section(' ', 0, 0).toLongLong();
    Preferences::Remove(oldest.section(' ', 1));
  }
  Preferences::SetString(photoListKey, kept.join('\n'));
}

struct ShellAnswers : ShellPreferences {
  int GetLanguageSetting() override { return UserFile::GetLanguageSetting(); }
  qint64 MainUserUid() override { return MainUid(); }
  SoundSwitches Sounds() override { return {UserFile::Inst()->isMuteMusicMain, UserFile::Inst()->isMuteSounds}; }
} shellAnswers;

}  // namespace

// Averages noted in the last frame may still wait for its end and would be lost.
UserFile::~UserFile() { StoreSummaries(); }

void UserFile::Wake() {
  Service<ShellPreferences>::Provide(this, &shellAnswers);
  // This only starts the fetch; LoadAutoLoginInfo has no credential until IsFetchingCredential
  // turns false.
  FetchCredential();
  LoadSoundMusicSetting();
  LoadMatchGameLegs();
  LoadGlobalSettings();
}

bool UserFile::LoadUserInfo(UserInfo& user) {
  // A save earlier in this frame is still only noted; without this the load would bring back older
  // averages.
  StoreSummaries();
  const QString summary = Preferences::GetString(SummaryKey(user.uid));
  if (summary.isEmpty()) return false;
  if (user.SetData(summary)) return true;
  qWarning("A player's stored averages can't be read");
  return false;
}

void UserFile::SaveUserInfo(const UserInfo& user) {
  if (user.isAI) return;
  // An empty list means that no write is pending. Later saves in the frame join the one started
  // here.
  if (changedSummaries.empty()) StartSteps("StoreSummaries", StoreSummariesAfterFrame());
  // One entry for each uid: two saves of player 7 in a frame become one write, with the second
  // values.
  std::erase_if(changedSummaries, [&](const UserSummary& older) { return older.uid == user.uid; });
  changedSummaries.push_back(user.Summary());
}

Steps UserFile::StoreSummariesAfterFrame() {
  co_await EndOfFrame{};
  StoreSummaries();
}

void UserFile::StoreSummaries() {
  for (const UserSummary& summary : changedSummaries) Preferences::SetString(SummaryKey(summary.uid), summary.ToJson());
  changedSummaries.clear();
}

// Uid 7, "userPhoto" and a sub-name "A" give "[7]-[userPhoto]-[A]". Stored answers are found by
// this exact text, so a changed format would orphan them.
QString UserFile::NetMsgKey(qint64 uid, const QString& functionName, const QString& subName) {
  const QString key = QString("[%1]-[%2]").arg(QString::number(uid), functionName);
  return subName.isEmpty() ? key : key + "-[" + subName + ']';
}

// The version is part of the name, so a newer photo doesn't overwrite the older one, which stays
// until KeepPhoto makes room.
QString UserFile::PhotoSubName(qint64 photoId, int type, int slot, int version) {
  return QString("PhotoID(%1)_Type(%2)_Slot(%3)_Version(%4)").arg(photoId).arg(type).arg(slot).arg(version);
}

QJsonObject UserFile::loadNetMsg(const QString& functionName, const QString& subName) {
  return loadNetMsg(MainUid(), functionName, subName);
}

QJsonObject UserFile::loadNetMsg(qint64 uid, const QString& functionName, const QString& subName) {
  const QString key = NetMsgKey(uid, functionName, subName), text = Preferences::GetString(key);
  // Reading counts as seeing: the photo moves to the end of the list and is removed later.
  if (functionName == photoAnswer && !text.isEmpty()) KeepPhoto(key, text.size());
  const QJsonDocument answer = QJsonDocument::fromJson(text.toUtf8());
  // A missing answer is normal and stays silent; text that isn't a JSON object is logged.
  if (!text.isEmpty() && !answer.isObject()) qWarning() << "The cached answer" << functionName << "can't be read";
  return answer.object();
}

void UserFile::SaveNetMsg(const QString& functionName, const QJsonObject& data) { SaveNetMsg(MainUid(), functionName, {}, data); }

void UserFile::SaveNetMsg(const QString& functionName, const QString& subName, const QJsonObject& data) {
  SaveNetMsg(MainUid(), functionName, subName, data);
}

void UserFile::SaveNetMsg(qint64 uid, const QString& functionName, const QJsonObject& data) {
  SaveNetMsg(uid, functionName, {}, data);
}

// Qt writes characters beyond ASCII as themselves, so there are no escapes to decode.
void UserFile::SaveNetMsg(qint64 uid, const QString& functionName, const QString& subName, const QJsonObject& data) {
  const QString key = NetMsgKey(uid, functionName, subName);
  const QString text = QString::fromUtf8(QJsonDocument(data).toJson(QJsonDocument::Compact));
  Preferences::SetString(key, text);
  // This answer becomes the newest line, so making room can't remove what was just written.
  if (functionName == photoAnswer) KeepPhoto(key, text.size());
}

void UserFile::DeleteKey(const QString& key) { Preferences::Remove(key); }

// The packaged one isn't stored: a new version of the app may bring a newer one.
QString UserFile::LoadStoreItemList() {
  const QString stored = Preferences::GetString(storeItemListKey);
  // An empty saved list counts as none and brings back the packaged one; if that can't be read
  // either, the result is empty.
  return stored.isEmpty() ? QString::fromUtf8(Files::ReadPackaged("texts/StoreItemList.csv").value_or("")) : stored;
}

void UserFile::SaveStoreItemList(const QString& text) { Preferences::SetString(storeItemListKey, text); }
