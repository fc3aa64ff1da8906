#pragma once
#include <QJsonObject>

// What whoever runs the servers sets: the members of one flat JSON object, "deployment.json" in the data folder. docs/settings.md
// lists them. The file is read at each call; a member that is missing or of another type gives the fallback.
class Deployment {
public:
  static QString Text(const QString& name, const QString& fallback = {});
  static int Number(const QString& name, int fallback);  // a number, or digits
  static bool Flag(const QString& name, bool fallback = false);

  static void Override(const QString& name, const QJsonValue& value);  // for this run, as by the command line

private:
  static QJsonValue Value(const QString& name);

  static inline QJsonObject overrides;
};
