/*
 * Reads numbers, truth words and hexadecimal character references from text.
 */
#include "shell/StringTools.h"
#include <QVariant>

namespace StringTools {
int ParseInt(const QString& text, int fallback) {
  const qint64 number = ParseLong(text, fallback);
  // A number too large for int gives the fallback instead of being cut, as 3000000000 does.
  return std::in_range<int>(number) ? int(number) : fallback;
}

qint64 ParseLong(const QString& text, qint64 fallback) {
  QVariant value(text.trimmed());
  return value.convert(QMetaType::fromType<qint64>()) ? value.toLongLong() : fallback;
}

bool ParseBool(const QString& text, bool fallback) {
  const QString word = text.trimmed().toLower();
  return word == "true" || (word != "false" && fallback);
}

QString DecodeHtmlChars(const QString& text) {
  QStringList pieces = text.split("&#x");
  for (QString& piece : pieces | std::views::drop(1)) {
    const qsizetype end = piece.indexOf(';');
    if (end < 0) continue;
    bool isNumber = false;
    const uint code = piece.first(end).toUInt(&isNumber, 16);
    // "&#x41;B" is split into an empty piece and "41;B". Hexadecimal 41 is 65, so that piece
    // becomes "AB".
    if (isNumber) piece.replace(0, end + 1, QChar(char16_t(code)));
  }
  return pieces.join("");
}
}  // namespace StringTools
