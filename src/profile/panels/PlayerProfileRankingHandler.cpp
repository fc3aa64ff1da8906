/*
 * Turns ranking entries into rows of text: place, name and four averages in the order 01, Cricket,
 * CountUp, BullHunter. Both sources must keep that order of columns. A missing figure in an answer
 * becomes a dash.
 */
#include "net/messages/NetEventBase.h"
#include "players/PlayerNames.h"
#include "profile/panels/Panels.h"

constexpr int leaders = 10;

QVariantList PlayerProfileRankingHandler::FromAnswer(const QJsonArray& entries) {
  QVariantList rows;
  for (const QJsonValue entry : entries) {
    QStringList row = {QString::number(rows.size() + 1), NetEventBase::Text(entry["name"])};
    for (const char* family : {"01Game", "Cricket", "CountUp", "BullHunter"})
      row << Figure::Read(entry[family], Figure::Average).Text();
    rows << row;
  }
  return rows;
}

QVariantList PlayerProfileRankingHandler::FromScores(const QList<Data::GameRankingScores>& scores) {
  QVariantList rows;
  for (const Data::GameRankingScores& entry : scores.mid(0, leaders + 1)) {
    // The first ten are numbered by their position, so the list must arrive sorted. An eleventh
    // row shows its own Rank, for example 57.
    QStringList row = {QString::number(rows.size() < leaders ? rows.size() + 1 : entry.Rank),
                       PlayerNames::InOneLine(entry.NickName)};
    for (const float value : {entry.ZeroOnePPD, entry.CricketMPR, entry.CountUpPPD, entry.BullHunterBPR})
      row << Figure{value, Figure::Average}.Text();
    rows << row;
  }
  return rows;
}
