#pragma once
#include <QString>
#include <optional>

// What the phone remembers of a player between runs.
struct UserSummary {
  static std::optional<UserSummary> FromJson(QString text);  // without the name
  QString ToJson() const;

  qint64 uid = 0;
  QString name;
  float PPD = 0;
  float MPR = 0;
  float Rating = 0;
};
