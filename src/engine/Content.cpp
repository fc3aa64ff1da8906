/*
 * Finds content files in one folder and looks up their lengths in a table. The folder and the
 * table are settled at their first use, so later changes to DARTS_CONTENT or lengths.csv count
 * only after a restart.
 */
#include "engine/Content.h"
#include <QCoreApplication>
#include <QHash>
#include "engine/Files.h"

static QHash<QString, double> ReadLengths() {
  QHash<QString, double> lengths;
  // A missing table reads as empty, so that every length is then unknown. Lines without exactly
  // two cells are skipped.
  for (const QByteArray& line : Files::Read(Content::Path("lengths.csv")).value_or(QByteArray()).split('\n'))
    if (const auto cells = line.split(','); cells.size() == 2) lengths[cells[0]] = cells[1].toDouble();
  return lengths;
}

QString Content::Path(const QString& file) {
  static const QString folder = qEnvironmentVariable("DARTS_CONTENT", QCoreApplication::applicationDirPath() + "/content");
  return folder + '/' + file;
}

std::optional<double> Content::Length(const QString& file) {
  static const QHash<QString, double> lengths = ReadLengths();
  const auto found = lengths.constFind(file);
  return found == lengths.cend() ? std::nullopt : std::optional(*found);
}
