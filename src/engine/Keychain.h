#pragma once
#include <QProperty>
#include <QString>

// Secrets by name, in the phone's protected storage. That answers late, so Get knows only what was fetched or set in this run.
// Without such a storage, and on simulated time, secrets last for this run only: they are never written in the clear.
// Each data folder has secrets of its own.
class Keychain {
public:
  static void Fetch(const QString& name);
  static bool IsFetching(const QString& name);
  static QString Get(const QString& name);
  static void Set(const QString& name, const QString& secret);
  static void Remove(const QString& name);

  static inline QProperty<bool> isThere{true};  // as far as this run has tried
};
