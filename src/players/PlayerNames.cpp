/*
 * Cuts a name down to one tidy line, without half a surrogate pair at its end.
 */
#include "players/PlayerNames.h"

constexpr int longestName = 64;

QString PlayerNames::InOneLine(const QString& name) {
  QString line = name.left(4 * longestName).simplified().left(longestName).trimmed();
  if (!line.isEmpty() && line.back().isHighSurrogate()) line.chop(1);
  return line;
}
