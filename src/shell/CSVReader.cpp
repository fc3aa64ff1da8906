#include "shell/CSVReader.h"

namespace {
bool EndsCell(QChar letter) { return letter == ',' || letter == '\r'; }

// Where the quoted cell at the start of `rest` closes, or 0 if there is none. Without a lone closing quote, the first half
// of the last doubled one serves.
qsizetype ClosingQuote(QStringView rest) {
  if (!rest.startsWith('"')) return 0;
  qsizetype closing = 0;
  for (qsizetype i = 1; i < rest.size(); ++i) {
    if (rest[i] != '"') continue;
    if (i > 1) closing = i;
    if (i + 1 == rest.size() || rest[i + 1] != '"') break;
    ++i;
  }
  return closing;
}

QStringList SplitLine(QStringView rest) {
  QStringList cells;
  while (!rest.isEmpty()) {
    const qsizetype closing = ClosingQuote(rest);
    const qsizetype length = closing ? closing + 1 : std::ranges::find_if(rest, EndsCell) - rest.begin();
    const QStringView cell = closing ? rest.sliced(1, closing - 1) : rest.first(length);
    cells << (cell.isEmpty() ? QString("") : cell.toString().replace("\"\"", "\""));
    rest = rest.sliced(length);
    if (length == 0 || rest.startsWith(',')) rest = rest.sliced(1);
  }
  return cells;
}
}  // namespace

int CsvGrid::Columns() const {
  qsizetype most = 0;
  for (const QStringList& cells : lines) most = std::max(most, cells.size());
  return int(most) + 1;
}

CsvGrid CSVReader::SplitCsvGrid(const QString& csvText) {
  QList<QStringList> lines;
  for (QStringView line : QStringView(csvText).split('\n')) lines << SplitLine(line);
  return CsvGrid(std::move(lines));
}
