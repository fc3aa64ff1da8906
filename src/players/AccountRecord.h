#pragma once
#include <QJsonObject>

struct ResultRow;

// One player's entry in the statistics file. Its member names are the server's, misleading ones included: "LessDarts" counts
// the darts behind the average, "HighestScore" is the best finish, "WinRate" is a fraction and "Winning%" a text. Only
// "BestScore", the best game, is this phone's own.
namespace AccountRecord {

QJsonObject New(qint64 uid, const QString& nickName);
enum class Outcome { Won, Lost, Draw };
void AddGame(QJsonObject& account, const ResultRow& row, Outcome outcome, const QString& date);
void AddMatch(QJsonObject& account, Outcome outcome);

// `t` is the family's number in a query.
QJsonObject Details(const QJsonObject& account, int t);
QJsonObject RankRow(const QJsonObject& account);
int BestScore(const QJsonObject& figures);  // of a family; for games from before it was kept, the best finish
float RankedValue(const QJsonObject& rankRow, int t);

}  // namespace AccountRecord
