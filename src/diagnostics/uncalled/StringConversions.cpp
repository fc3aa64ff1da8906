/*
 * Reads values out of text and JSON tables with a fallback for what is missing or unreadable, and
 * converts Base64, backslash escapes and file names. The typed table readers fetch a value's text
 * through ParseKey and hand it to the parser of their type. Lists are the exception, as they are
 * taken straight from the JSON value. UnicodeDencode walks through its text once and leaves each
 * escape to TakeEscape, which shortens the caller's view by what it has used.
 */
#include "diagnostics/uncalled/StringConversions.h"
#include <QDateTime>
#include <stdexcept>

namespace StringTools {
namespace {
// Standard C++ has no escape sequence for the character of 'e', so it stands here as a number.
constexpr std::pair<char16_t, char16_t> escapes[] = {{'a', '\a'}, {'b', '\b'}, {'e', 0x1B}, {'f', '\f'},
                                                     {'n', '\n'}, {'r', '\r'}, {'t', '\t'}, {'v', '\v'}};
// The distance from an ASCII character to its full-width form: ':' is 0x3A, and 0x3A + 0xFEE0 is
// 0xFF1A.
constexpr char16_t toFullWidth = 0xFEE0;

template <class Number>
Number Parsed(const QString& text, Number fallback) {
  QVariant value(text.trimmed());
  // convert changes the variant in place and tells whether it worked, so the value is read only
  // after a success.
  return value.convert(QMetaType::fromType<Number>()) ? value.value<Number>() : fallback;
}

// Empty text is no number and gives none. TakeEscape relies on this for letters that take no
// digits.
std::optional<QChar> CharacterOf(QStringView hex) {
  bool isNumber = false;
  const uint code = hex.toUInt(&isNumber, 16);
  return isNumber ? std::optional(QChar(char16_t(code))) : std::nullopt;
}

// Takes the escape at the start of `rest`, which follows a backslash.
QChar TakeEscape(QStringView& rest) {
  const QChar letter = rest.front();
  rest = rest.sliced(1);
  const int digits = letter == 'u' ? 4 : letter == 'x' ? 2 : 0;
  if (const auto coded = rest.size() >= digits ? CharacterOf(rest.first(digits)) : std::nullopt) {
    rest = rest.sliced(digits);
    return *coded;
  }
  for (const auto& [name, character] : escapes)
    if (letter == name) return character;
  // An unknown letter stands for itself. A doubled backslash thus gives a single one, and the
  // second does not begin another escape.
  return letter;
}
}  // namespace

float ParseFloat(const QString& text, float fallback) { return Parsed(text, fallback); }
double ParseDouble(const QString& text, double fallback) { return Parsed(text, fallback); }

QString ParseKey(const QJsonObject& table, const QString& key, const QString& fallback) {
  const QJsonValue value = table.value(key);
  // A list or an object has no text, so it gives an empty string and not the fallback.
  return value.isNull() || value.isUndefined() ? fallback : value.toVariant().toString();
}

QString HashtableReturnValue(const QJsonObject& table, const QString& key, const QString& fallback, bool spaceToDefault) {
  const QString text = ParseKey(table, key, fallback);
  // With spaceToDefault, a text of blanks alone gives the fallback. Any other text keeps its outer
  // blanks, as the trimmed copy only serves the test.
  return spaceToDefault && text.trimmed().isEmpty() ? fallback : text;
}

int HashtableReturnInt(const QJsonObject& table, const QString& key, int fallback) {
  return ParseInt(ParseKey(table, key, {}), fallback);
}

qint64 HashtableReturnLong(const QJsonObject& table, const QString& key, qint64 fallback) {
  return ParseLong(ParseKey(table, key, {}), fallback);
}

float HashtableReturnFloat(const QJsonObject& table, const QString& key, float fallback) {
  // A missing value becomes empty text, which doesn't parse, and so ends as the caller's fallback.
  // The same holds for the double below.
  return ParseFloat(ParseKey(table, key, {}), fallback);
}

double HashtableReturnDouble(const QJsonObject& table, const QString& key, double fallback) {
  return ParseDouble(ParseKey(table, key, {}), fallback);
}

bool HashtableReturnBool(const QJsonObject& table, const QString& key, bool fallback) {
  return ParseBool(ParseKey(table, key, {}), fallback);
}

QJsonArray HashtableReturnArrayList(const QJsonObject& table, const QString& key, const QJsonArray& fallback) {
  const QJsonValue value = table.value(key);
  // Only a value of a wrong type is logged. A missing or null one gives the fallback quietly.
  if (!value.isArray() && !value.isNull() && !value.isUndefined())
    qWarning("[%s](00000000)App. = HashtableReturnArrayList Exception:[%s is no list]",
             qPrintable(QDateTime::currentDateTime().toString("yyyy-MM-dd HH:mm:ss.zzz")), qPrintable(key));
  return value.toArray(fallback);
}

bool IsASCII(const QString& text) {
  return std::ranges::all_of(text, [](QChar letter) { return letter.unicode() < 0x80; });
}

QString base64Encode(const QString& text) { return text.toUtf8().toBase64(); }

QString base64Decode(const QString& base64) {
  // The strict decoding stops at blanks and line breaks. simplified() first turns every kind of
  // white space into blanks, which are then removed, so wrapped Base64 can be read.
  const auto bytes =
      QByteArray::fromBase64Encoding(base64.simplified().remove(' ').toLatin1(), QByteArray::AbortOnBase64DecodingErrors);
  if (!bytes) throw std::invalid_argument("The text is no Base64");
  return QString::fromUtf8(*bytes);
}

QString UnicodeDencode(const QString& text) {
  QString plain;
  for (QStringView rest = text; !rest.isEmpty();) {
    const QChar letter = rest.front();
    rest = rest.sliced(1);
    // TakeEscape needs at least one character, so a backslash at the very end is kept as it is.
    plain += letter == '\\' && !rest.isEmpty() ? TakeEscape(rest) : letter;
  }
  return plain;
}

// Replaces the four typed characters of the pair, not real line ends. A "\\n" without its "\\r"
// stays.
QString RestoreNewLine(const QString& text) { return QString(text).replace("\\r\\n", "\r\n"); }

QString ConvertSpecialWordOfFileName(const QString& name) {
  QString safe = name;
  for (QChar& letter : safe)
    if (QStringView(u":*?\"<>|").contains(letter)) letter = QChar(letter.unicode() + toFullWidth);
  // The loop has widened the colon of a drive too, so it is looked for in its full-width form and
  // put back. "C:\a?b" keeps its first colon and only its question mark is widened; a colon
  // further on stays wide.
  if (safe.indexOf(QChar(':' + toFullWidth)) == 1) safe[1] = ':';  // of a drive
  return safe;
}
}  // namespace StringTools
