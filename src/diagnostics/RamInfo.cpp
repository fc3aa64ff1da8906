/*
 * Reads the memory file line by line, picks out two figures and collects the text. If the file
 * can't be opened, the text is left empty and the figures stay.
 */
#include "diagnostics/RamInfo.h"
#include <QFile>
#include <QRegularExpression>

void RamInfo::Update(const QString& dataPath) {
  static const QRegularExpression digits(R"(\d+)");
  all.clear();
  QFile file(dataPath);
  if (!file.open(QIODevice::ReadOnly)) return qWarning("Can't read %s: %s", qPrintable(dataPath), qPrintable(file.errorString()));
  for (const QString& line : QString(file.readAll()).split('\n', Qt::SkipEmptyParts)) {
    // The whole first word must match, so "Active(anon):" isn't taken for "Active:".
    const QString name = line.section(' ', 0, 0).toLower();
    if (int* figure = name == "memtotal:" ? &memtotal : name == "active:" ? &active : nullptr) {
      bool fits = false;
      const int number = digits.match(line).captured().toInt(&fits);
      // Ends the reading, so this line and those after it are missing from the text.
      if (!fits) return qWarning("Can't read the memory figure %s", qPrintable(line));
      *figure = number;
    }
    all += line + '\n';
  }
}
