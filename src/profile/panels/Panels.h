#pragma once
#include <QJsonArray>
#include "profile/panels/Figure.h"

// What each tab of the profile screen makes of its two sources: an answer in the server's shape, or a party player's records.

namespace PlayerProfileProfileHandler {
PanelFigures FromAnswer(const QJsonObject& answer);
PanelFigures FromRecords(const GameRecords::List& records);
}  // namespace PlayerProfileProfileHandler

namespace PlayerProfileAwardHandler {
PanelFigures FromAnswer(const QJsonObject& answer);
PanelFigures FromRecords(const GameRecords::List& records);
}  // namespace PlayerProfileAwardHandler

// A history is a list of rows like those of an answer, the newest first.
namespace PlayerProfileDetailHandler {

enum ScoreType { PPD, MPR, Score, Hits, Legs };

struct Graph {
  QVariantList days;  // [date, figure]
  int IntervalNum;    // between its grid lines
};

constexpr int MaxLine = 5;

QJsonArray FromRecords(const GameRecords::List& records);  // a row for each time of upload
QList<int> CarriedBy(const QJsonArray& rows);              // their kinds of value
ScoreType ScoreTypeOf(Family family, const QList<int>& carried);
Graph Plot(const QJsonArray& rows, ScoreType type);

}  // namespace PlayerProfileDetailHandler

// A row: place, name, and a figure for each family.
namespace PlayerProfileRankingHandler {
QVariantList FromAnswer(const QJsonArray& entries);
QVariantList FromScores(const QList<Data::GameRankingScores>& scores);  // ten leaders, then the player's own
}  // namespace PlayerProfileRankingHandler
