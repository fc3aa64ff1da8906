#pragma once
#include <QString>

// Small and large values that outlast the app. Each key is a file of its own: it is read when it is first asked for, and
// written after the frame in which it has changed. A key that is missing or holds another type gives the fallback.
class Preferences {
public:
  static int GetInt(const QString& key, int fallback = 0);
  static double GetFloat(const QString& key, double fallback = 0);
  static bool GetBool(const QString& key, bool fallback = false) { return GetInt(key, fallback) != 0; }
  static QString GetString(const QString& key, const QString& fallback = {});

  static void SetInt(const QString& key, int value);
  static void SetFloat(const QString& key, double value);
  static void SetBool(const QString& key, bool value) { SetInt(key, value); }
  static void SetString(const QString& key, const QString& value);

  static bool Has(const QString& key);
  static void Remove(const QString& key);

  // Writes now, for a caller that must know whether it worked. What fails is tried again with the next change and at the end.
  static bool Save();

private:
  friend class App;
  static void SaveChanged();
  static void Close();
};
