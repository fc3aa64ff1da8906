#include "engine/Preferences.h"
#include <QCryptographicHash>
#include <QHash>
#include <QSet>
#include <future>
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Files.h"

namespace {

// A stored value is one of these letters and its text. An empty one is no value.
enum Type : char { Int = 'i', Float = 'f', String = 's' };
using Values = QHash<QString, QByteArray>;

const QString folder = "preferences/";
constexpr int longestName = 200;

Values known;  // by file
QSet<QString> changed;
QSet<QString> failed;
std::future<QSet<QString>> writing;

QString FileOf(const QString& key) {
  const QByteArray name = key.toUtf8().toPercentEncoding({}, ".");
  if (!name.isEmpty() && name.size() <= longestName) return folder + name;
  return folder + '#' + QCryptographicHash::hash(name, QCryptographicHash::Sha256).toHex();
}

bool IsSound(const QByteArray& stored) {
  bool isNumber = false;
  if (stored.startsWith(Int)) stored.mid(1).toInt(&isNumber);
  if (stored.startsWith(Float)) stored.mid(1).toDouble(&isNumber);
  return isNumber || stored.startsWith(String);
}

QByteArray Stored(const QString& key) {
  const QString file = FileOf(key);
  if (auto found = known.constFind(file); found != known.cend()) return *found;
  const auto stored = Files::Read(file);
  if (stored && IsSound(*stored)) return known[file] = *stored;
  if (stored) Files::KeepUnreadable(file);
  return known[file];
}

std::optional<QByteArray> Get(const QString& key, Type type) {
  const QByteArray stored = Stored(key);
  return stored.startsWith(type) ? std::optional(stored.mid(1)) : std::nullopt;
}

void Change(const QString& file, const QByteArray& stored) {
  known[file] = stored;
  changed << file;
  App::Get().RequestFrame();
}

void Set(const QString& key, const QByteArray& stored) {
  if (Stored(key) != stored) Change(FileOf(key), stored);
}

QSet<QString> Write(const Values& values) {
  QSet<QString> unwritten;
  for (auto [file, stored] : values.asKeyValueRange())
    if (!(stored.isEmpty() ? Files::Remove(file) : Files::Save(file, stored))) unwritten << file;
  return unwritten;
}

Values TakeUnsaved() {
  if (writing.valid()) failed += writing.get();
  Values values;
  for (const QString& file : std::exchange(changed, {}) + std::exchange(failed, {})) values[file] = known[file];
  return values;
}

}  // namespace

int Preferences::GetInt(const QString& key, int fallback) {
  const auto text = Get(key, Int);
  return text ? text->toInt() : fallback;
}

double Preferences::GetFloat(const QString& key, double fallback) {
  const auto text = Get(key, Float);
  return text ? text->toDouble() : fallback;
}

QString Preferences::GetString(const QString& key, const QString& fallback) {
  const auto text = Get(key, String);
  return text ? QString::fromUtf8(text->constData(), text->size()) : fallback;
}

void Preferences::SetInt(const QString& key, int value) { Set(key, char(Int) + QByteArray::number(value)); }

void Preferences::SetFloat(const QString& key, double value) { Set(key, char(Float) + QByteArray::number(value, 'g', 17)); }

void Preferences::SetString(const QString& key, const QString& value) { Set(key, char(String) + value.toUtf8()); }

bool Preferences::Has(const QString& key) {
  const QString file = FileOf(key);
  return known.contains(file) ? !known[file].isEmpty() : Files::Exists(file);
}

void Preferences::Remove(const QString& key) {
  if (Has(key)) Change(FileOf(key), {});
}

bool Preferences::Save() {
  failed = Write(TakeUnsaved());
  return failed.isEmpty();
}

// Each file waits for the disk, which no frame should do. On simulated time nothing may depend on a second thread.
void Preferences::SaveChanged() {
  if (changed.isEmpty()) return;
  if (Clock::IsSimulated()) return void(Save());
  if (writing.valid() && writing.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return App::Get().RequestFrame();
  Values values = TakeUnsaved();
  writing = std::async(std::launch::async, Write, std::move(values));
}

void Preferences::Close() {
  Save();
  known.clear();
  failed.clear();
}
