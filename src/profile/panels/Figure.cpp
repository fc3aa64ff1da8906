/*
 * Turns numbers into the texts of the profile screen and sorts game records by source and family.
 * The panels build their PanelFigures from Figure, and Texts writes them out, whole or in part
 * while they count up. Records should pass through GameRecords::From before the panels count them,
 * since it gives each one a Records list.
 */
#include "profile/panels/Figure.h"
#include "party/protocol/GameRecordExtension.h"
#include "players/JsonNumbers.h"
#include "shell/GameTypeList.h"

using enum GAME_TYPE;

// Each family ends where the next begins.
constexpr GAME_TYPE firstGames[] = {ZEROONE_301, CRICKET_STCRICKET, COUNTUP_STANDARD, BULLHUNTER_2550, MATCH_FRIENDLY};

GAME_TYPE FirstGameOf(Family family) { return firstGames[int(family) - 1]; }

Figure Figure::Read(const QJsonValue& member, Format format) { return {JsonNumbers::Float(member), format}; }

QString Figure::Text(double share) const {
  if (!value) return "–";
  // The share scales the value before rounding: half of a Count of 60 is "30", half of a Percent
  // of 50 is "25.00%".
  const QString digits = QString::number(*value * share, 'f', format == Count ? 0 : 2);
  return format == Percent ? digits + '%' : digits;
}

QVariantMap PanelFigures::Texts(double share) const {
  QVariantMap texts;
  for (const auto& [name, figure] : fields.asKeyValueRange()) texts[name] = figure.Text(share);
  return texts;
}

GameRecords::List GameRecords::From(const List& records, GAME_RECORD_TYPE source) {
  List chosen;
  for (Data::GameRecord record : records) {
    if (!record.Records) record.Records.emplace();
    // Any source other than SCOREBOARD selects all records that aren't from the score board.
    if ((record.SourceType == GAME_RECORD_TYPE::SCOREBOARD) == (source == GAME_RECORD_TYPE::SCOREBOARD)) chosen << record;
  }
  return chosen;
}

GameRecords::List GameRecords::Of(const List& records, Family family) {
  List chosen;
  // The upper bound is the first game of the next family. Cricket is 2, so it runs from
  // firstGames[1] up to but without firstGames[2]; MATCH_FRIENDLY closes the last family.
  for (const Data::GameRecord& record : records)
    if (record.Type >= FirstGameOf(family) && record.Type < firstGames[int(family)]) chosen << record;
  return chosen;
}

double GameRecords::WinRate(const List& records) {
  return records.isEmpty() ? 0 : 100.0 * Data::GameRecordExtension::TotalWin(records) / double(records.size());
}
