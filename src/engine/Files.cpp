#include "engine/Files.h"
#include <QDir>
#include <QSaveFile>
#include <QStandardPaths>
#include "engine/App.h"
#include "engine/Service.h"

static QString dataFolder;

static QString Below(const QString& folder, const QString& name) {
  if (!name.split('/').contains("..") && !name.contains(QChar::Null)) return QDir(folder).filePath(name);
  qWarning() << "The file name" << name << "is refused";
  return {};
}

static std::optional<QByteArray> ReadWhole(const QString& path) {
  if (path.isEmpty()) return {};
  QFile file(path);
  if (file.open(QFile::ReadOnly)) {
    QByteArray bytes = file.readAll();
    if (file.error() == QFile::NoError) return bytes;
  }
  qWarning().noquote() << "The file" << path << "can't be read:" << file.errorString();
  return {};
}

static QString FreeNameBeside(const QString& path) {
  QString beside = path + ".unreadable";
  for (int copy = 2; QFileInfo::exists(beside); ++copy) beside = path + ".unreadable" + QString::number(copy);
  return beside;
}

QString Files::DataFolder() {
  return dataFolder.isEmpty() ? QStandardPaths::writableLocation(QStandardPaths::AppDataLocation) : dataFolder;
}

void Files::SetDataFolder(const QString& folder) { dataFolder = QDir(folder).absolutePath(); }

QString Files::Path(const QString& name) { return Below(DataFolder(), name); }

bool Files::Exists(const QString& name) { return QFileInfo::exists(Path(name)); }

QStringList Files::List(const QString& folder) {
  const QString path = Path(folder);
  if (path.isEmpty()) return {};
  QStringList names = QDir(path).entryList(QDir::Files | QDir::Hidden, QDir::Unsorted);
  names.sort();  // Qt's own order takes five times as long
  return names;
}

std::optional<QByteArray> Files::Read(const QString& name) { return Exists(name) ? ReadWhole(Path(name)) : std::nullopt; }

bool Files::Write(const QString& name, const QByteArray& bytes) {
  const QString path = Path(name);
  if (path.isEmpty()) return false;
  QDir().mkpath(QFileInfo(path).path());
  QSaveFile file(path);
  // This Qt's commit overlooks a failure of its own last flush.
  if (file.open(QFile::WriteOnly) && file.write(bytes) == bytes.size() && file.flush() && file.commit()) return true;
  const QString reason = qt_error_string(errno);  // after a partial write, as on a full disk, Qt itself knows none
  qWarning().noquote() << "The file" << path << "can't be written:" << reason;
  return false;
}

bool Files::Save(const QString& name, const QByteArray& bytes) {
  if ((!Exists(name) || Read(name)) && Write(name, bytes)) return true;
  ReportUnsaved();
  return false;
}

void Files::ReportUnsaved() {
  App::Get().Post([] { Service<SaveTrouble>::Get().OnUnsaved(); });
}

bool Files::Remove(const QString& name) {
  if (!Exists(name) || QFile::remove(Path(name))) return true;
  qWarning().noquote() << "The file" << Path(name) << "can't be removed";
  return false;
}

void Files::KeepUnreadable(const QString& name) {
  if (!Exists(name)) return;
  const QString path = Path(name);
  const QString beside = FreeNameBeside(path);
  const bool isKept = QFile::rename(path, beside);
  qWarning().noquote() << "The file" << path << "is unreadable and" << (isKept ? "is kept as" : "can't be moved to") << beside;
}

bool Files::KeepCopy(const QString& name) {
  const auto bytes = Read(name);
  const QString beside = FreeNameBeside(Path(name));
  qWarning().noquote() << "A part of the file" << Path(name) << "is unreadable; a copy goes to" << beside;
  return bytes && Write(beside, *bytes);
}

std::optional<QByteArray> Files::ReadPackaged(const QString& name) { return ReadWhole(Below(":/assets", "./" + name)); }
