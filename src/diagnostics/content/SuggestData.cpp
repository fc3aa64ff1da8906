/*
 * Turns each chart into rows of a score and up to three hits, kept in a map under the chart's key.
 * A button starts a load, which replaces that chart's earlier rows, shows each line as it is read,
 * and logs the parsed rows if it gets to the end. A line that can't be read ends the load, and the
 * rows before it stay in the map.
 */
#include "diagnostics/content/SuggestData.h"
#include "engine/Files.h"

namespace {

// Each has a chart for 3, 2 and 1 darts: "Open-out-3.csv".
const QStringList families = {"Open-out",         "Open-out-25_50",   "Open-out-50_50",   "double-out-25_50", "double-out-50_50",
                              "triple-out-25_50", "triple-out-50_50", "master-out-25_50", "master-out-50_50"};
constexpr int dartCounts[] = {3, 2, 1};

QString NameOf(const QString& family, int darts) { return family + '-' + QString::number(darts); }
// "Open-out-25_50" with 3 darts has the name "Open-out-25_50-3" and the key "open_out_25_50_3".
QString KeyOf(const QString& family, int darts) { return NameOf(family, darts).toLower().replace('-', '_'); }

// In the other charts a score that is no number ends the load.
bool SkipsBadScores(const QString& family, int darts) { return darts == (family == families.first() ? 3 : 1); }

// Cell 0 holds the score, so dart 0 is in cell 1. "T20" becomes {3, 20}, "D16" {2, 16} and "25"
// {0, 25}. A missing cell reads as empty text, which is no number, so a line that is too short
// fails as well.
bool ReadHits(SuggestData::Row& row, const QStringList& cells, int darts) {
  for (int dart = 0; dart < darts; ++dart) {
    const QString cell = cells.value(dart + 1);
    const int area = cell.startsWith('T') ? 3 : cell.startsWith('D') ? 2 : 0;
    bool isNumber = false;
    row.hits[dart] = {area, cell.mid(area ? 1 : 0).toInt(&isNumber)};
    if (!isNumber) return false;
  }
  return true;
}

}  // namespace

QString SuggestData::Row::ToString() const {
  QString text = QString("score : %1 , ").arg(score);
  for (int dart = 0; const Hit& hit : hits) text += QString("Dart%1: %2-%3 , ").arg(++dart).arg(hit.area).arg(hit.number);
  return text;
}

void SuggestData::ListControls() {
  Group("", 2);
  Button("DoLoadAll", "All master out", [this] {
    // The filter leaves two families, which makes six charts.
    for (const QString& family : families.filter("master"))
      for (const int darts : dartCounts) Load(family, darts);
  });
  Button("DoMUT", "3 x ?", [] { qInfo("3 x ? = 1"); });
  for (const QString& family : families) {
    Group(family, std::size(dartCounts));
    for (const int darts : dartCounts)
      Button("doLoad_" + KeyOf(family, darts), darts == 1 ? "1 dart" : QString("%1 darts").arg(darts),
             [=, this] { Load(family, darts); });
  }
}

void SuggestData::Load(const QString& family, int darts) {
  const QString name = NameOf(family, darts), label = ' ' + name + " : ", file = "Suggest/" + name + ".csv";
  QList<Row>& rows = lsData[KeyOf(family, darts)] = {};
  const auto bytes = Files::Read(file);
  if (!bytes) return void(qWarning() << "There is no file" << Files::Path(file));

  QTextStream lines(*bytes);
  lines.readLine();  // the header
  // The count starts at 1 with the line after the header, and includes lines that are skipped.
  for (int index = 1; !lines.atEnd(); ++index) {
    const QString line = lines.readLine();
    test.Add(label + line);
    const QStringList cells = line.split(',');
    // Lines without a score are shown, but give no row.
    if (cells.first().isEmpty()) continue;

    bool hasScore = false;
    Row row{cells.first().toInt(&hasScore)};
    if (!hasScore && SkipsBadScores(family, darts))
      qInfo("error i = %d", index);
    else if (hasScore && ReadHits(row, cells, darts))
      rows << row;
    else
      return void(qWarning() << file << "ends at its line" << index << "which can't be read");
  }
  for (const Row& row : rows) qInfo().noquote() << label + row.ToString();
}
