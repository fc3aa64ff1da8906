/*
 * Reads the table of a level from the program's resources and draws where a dart lands. Read goes
 * over the rows twice, first to map each key to its field and then to build the targets, so that
 * an outcome may name a row further down. Outcomes carry running sums of their rates, so that a
 * single draw picks one.
 */
#include "game/framework/robots/RobotTable.h"
#include <QFile>
#include <QHash>
#include <algorithm>
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "shell/CSVReader.h"

namespace {

// The order of the cells in a row; from FirstOutcome on they come in pairs of key and rate.
enum Column { Key, Value, Area, Weight, FirstOutcome };

using Fields = QHash<QString, const KeyMap*>;

// A row ends at its first empty cell.
QList<QStringList> RowsOf(const QString& csv) {
  const CsvGrid grid = CSVReader::SplitCsvGrid(csv);
  QList<QStringList> rows;
  for (int line = 0; line < grid.Rows(); ++line) {
    QStringList row;
    for (int column = 0; !grid.At(column, line).isEmpty(); ++column) row.append(grid.At(column, line));
    if (!row.isEmpty()) rows.append(row);
  }
  return rows;
}

const KeyMap* FieldOf(const QStringList& row) {
  if (row.value(Value) == u"miss") return KeyMapMGR::Find(LOCATION::MISS);
  const QString area = row.value(Area);
  // Any other letter, or none, means the inner ring.
  const IArea ring = area == u"o" ? IArea::OUT : area == u"d" ? IArea::DOUBLE : area == u"t" ? IArea::TRIPLE : IArea::IN;
  return KeyMapMGR::Find(row.value(Value).toInt(), ring);
}

const KeyMap* LookUp(const Fields& fields, const QString& key) {
  const KeyMap* field = fields.value(key);
  if (!field) qWarning("check data: %s", qPrintable(key));
  return field;
}

std::vector<RobotTable::Outcome> OutcomesOf(const QStringList& row, const Fields& fields) {
  std::vector<RobotTable::Outcome> outcomes;
  int sum = 0;
  // Rates of 50, 30 and 20 become 50, 80 and 100. A pair with an unknown key adds nothing to the
  // sum, so no gap arises in the draws.
  for (int column = FirstOutcome; column < row.size(); column += 2)
    if (const KeyMap* field = LookUp(fields, row[column])) outcomes.push_back({field, sum += row.value(column + 1).toInt()});
  return outcomes;
}

}  // namespace

const KeyMap& RobotTable::Target::Landing(int draw) const {
  // With running rates 50, 80 and 100, a draw of 50 lands on the second outcome. The search stops
  // short of the last one and so falls back on it, which needs at least one outcome.
  return *std::find_if(outcomes.begin(), outcomes.end() - 1, [&](const Outcome& outcome) {
            return draw < outcome.runningRate;
          })->field;
}

// The last running rate is the sum of all, so the rates need not add up to 100.
const KeyMap& RobotTable::Target::Throw() const { return Landing(Random::Below(outcomes.back().runningRate)); }

RobotTable RobotTable::OfLevel(int level) {
  QFile file(QStringLiteral(":/assets/robots/AI_No1 - Lv%1.csv").arg(std::clamp(level, 1, levels)));
  if (!file.open(QIODevice::ReadOnly)) qCritical("%s is missing", qPrintable(file.fileName()));
  return Read(QString::fromUtf8(file.readAll()));
}

RobotTable RobotTable::Read(const QString& csv) {
  const QList<QStringList> rows = RowsOf(csv);
  Fields fields;
  // Of two rows with the same key, the later one gives the field.
  for (const QStringList& row : rows) fields[row[Key]] = FieldOf(row);

  RobotTable table;
  for (const QStringList& row : rows) {
    Target target{LookUp(fields, row[Key]), row.value(Weight).toInt(), OutcomesOf(row, fields)};
    if (target.field && !target.outcomes.empty()) table.targets.push_back(std::move(target));
  }
  return table;
}
