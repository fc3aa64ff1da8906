#pragma once
#include <QByteArray>
#include <QStringList>
#include <optional>

// Told in the next frame that something of the user's could not be stored.
struct SaveTrouble {
  virtual void OnUnsaved() {}
};

// The app's own files. A name is relative to the data folder ("logs/today.txt") or a whole path; one with ".." is refused.
// Every failure is logged with the file's name.
class Files {
public:
  static QString DataFolder();
  static void SetDataFolder(const QString& folder);
  static QString Path(const QString& name);

  static bool Exists(const QString& name);
  static QStringList List(const QString& folder);                   // the names of its files, sorted
  static std::optional<QByteArray> Read(const QString& name);       // none, and no log line, when there is no such file
  static bool Write(const QString& name, const QByteArray& bytes);  // whole or not at all; makes the folders
  static bool Remove(const QString& name);                          // true when it is gone or never was there

  // Write for settings and results: never over a file that can't be opened, and a failure reaches the user. From any thread.
  static bool Save(const QString& name, const QByteArray& bytes);
  static void ReportUnsaved();

  // Moves a file whose content makes no sense to "NAME.unreadable", so that the next write doesn't destroy it.
  static void KeepUnreadable(const QString& name);
  static bool KeepCopy(const QString& name);  // the same for one that makes sense in part, and stays

  // What the app is shipped with in assets/, such as "texts/Localization.csv".
  static std::optional<QByteArray> ReadPackaged(const QString& name);
};
