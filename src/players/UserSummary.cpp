/*
 * Turns a player's summary into JSON text and back, and gives nothing back if one of the numbers
 * cannot be read.
 */
#include "players/UserSummary.h"
#include <QJsonDocument>
#include <QJsonObject>
#include "players/JsonNumbers.h"

using namespace JsonNumbers;

// The text is a copy, free to be edited: {"PPD":Infinity} becomes {"PPD":0} before it is parsed.
std::optional<UserSummary> UserSummary::FromJson(QString text) {
  // Stored summaries may hold the bare word, which is no JSON.
  const QJsonObject table = QJsonDocument::fromJson(text.replace(":Infinity", ":0").toUtf8()).object();
  const auto uid = Long(table["uid"]);
  const auto ppd = Float(table["PPD"]), mpr = Float(table["MPR"]), rating = Float(table["Rating"]);
  if (!uid || !ppd || !mpr || !rating) return {};
  return UserSummary{.uid = *uid, .PPD = *ppd, .MPR = *mpr, .Rating = *rating};
}

QString UserSummary::ToJson() const {
  const QJsonObject table{{"uid", uid}, {"name", name}, {"PPD", Of(PPD)}, {"MPR", Of(MPR)}, {"Rating", Of(Rating)}};
  // Compact puts no space after a colon, which is the form that the replacement in FromJson looks
  // for.
  return QString::fromUtf8(QJsonDocument(table).toJson(QJsonDocument::Compact));
}
