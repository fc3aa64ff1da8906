/*
 * Prepares the history graph: which kind of value to draw, its points and the distance of its grid
 * lines. Rows come from an answer or from FromRecords, which gives them the same shape. CarriedBy
 * finds the kinds of value in the rows, ScoreTypeOf picks one for the family, and Plot draws it.
 */
#include <cmath>
#include "net/messages/NetEventBase.h"
#include "party/protocol/GameRecordExtension.h"
#include "profile/panels/Panels.h"
#include "shell/LocalizationHelper.h"

namespace PlayerProfileDetailHandler {
namespace {

// Indexed by ScoreType, so both must keep the same order.
constexpr QLatin1StringView members[] = {QLatin1StringView("PPD"), QLatin1StringView("MPR"), QLatin1StringView("HighScore"),
                                         QLatin1StringView("Combot"), QLatin1StringView("winLeg")};  // by ScoreType

// A round step at which the lines hold this value.
int IntervalFor(double highest) {
  // A fifth of the highest value, at least 1 so that an empty graph still has a step, and capped
  // so that it fits an int. A highest of 180 gives 36, rounded up in fives to 40; 620 gives 124,
  // rounded up in fifties to 150.
  const double least = std::clamp(highest / MaxLine, 1.0, 1e7);
  const int unit = least > 100 ? 50 : least > 10 ? 5 : 1;
  return unit * int(std::ceil(least / unit));
}

}  // namespace

QJsonArray FromRecords(const GameRecords::List& records) {
  // Groups the records by time of upload; the descending order of the keys puts the latest text
  // first.
  std::map<QString, GameRecords::List, std::greater<>> uploads;
  for (const Data::GameRecord& record : records) uploads[record.UploadedAt] << record;
  QJsonArray rows;
  for (const auto& [time, games] : uploads)
    rows << QJsonObject{
        {"Date", time}, {"PPD", Data::GameRecordExtension::PPD(games)}, {"MPR", Data::GameRecordExtension::MPR(games)}};
  return rows;
}

QList<int> CarriedBy(const QJsonArray& rows) {
  QList<int> carried;
  // A null member still counts as carried, only an absent one doesn't. The kinds come out in enum
  // order, which decides the fallback in ScoreTypeOf.
  for (int type = PPD; type <= Legs; ++type)
    if (std::any_of(rows.begin(), rows.end(), [&](const QJsonValue& row) { return !row[members[type]].isUndefined(); }))
      carried << type;
  return carried;
}

ScoreType ScoreTypeOf(Family family, const QList<int>& carried) {
  constexpr ScoreType usual[] = {PPD, MPR, Score, Hits};
  const ScoreType wanted = usual[int(family) - 1];
  // Rows from FromRecords carry only PPD and MPR, so CountUp, which wants Score, falls back to PPD
  // there.
  return carried.isEmpty() || carried.contains(wanted) ? wanted : ScoreType(carried.first());
}

Graph Plot(const QJsonArray& rows, ScoreType type) {
  QVariantList days;
  double highest = 0;
  for (const QJsonValue row : rows) {
    const Figure figure = Figure::Read(row[members[type]], type <= MPR ? Figure::Average : Figure::Count);
    // A missing value counts as 0 for the scale but is written as a dash.
    highest = std::max(highest, figure.value.value_or(0));
    // The outer QVariant keeps the pair together; a bare list would be appended element by
    // element.
    days << QVariant(QVariantList{LocalizationHelper::Date(NetEventBase::Text(row["Date"]), true), figure.Text()});
  }
  return {days, IntervalFor(highest)};
}

}  // namespace PlayerProfileDetailHandler
