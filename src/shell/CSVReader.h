#pragma once
#include <QStringList>

// The cells of a CSV text. A place that no cell fills reads as a null string; an empty cell is empty, but not null.
class CsvGrid {
public:
  CsvGrid() = default;
  explicit CsvGrid(QList<QStringList> lines) : lines(std::move(lines)) {}

  QString At(int column, int row) const { return row >= 0 && row < lines.size() ? lines[row].value(column) : QString(); }

  // Both count one more than is filled.
  int Columns() const;
  int Rows() const { return int(lines.size()) + 1; }

private:
  QList<QStringList> lines;
};

struct CSVReader {
  static CsvGrid SplitCsvGrid(const QString& csvText);
};
