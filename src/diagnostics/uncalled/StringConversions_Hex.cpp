/*
 * Converts between bytes, hex text, number bases and characters, and builds hex dumps and the
 * swapped digits of telephone cards. Most functions are short chains of others here: Hex2Bin is
 * the strict reader of hex, Bin2Hex the writer, and FilledUp completes the last group of a text.
 * Bad hex therefore turns into empty bytes early and passes through the rest of a chain as empty.
 * The number bases go through a signed 16-bit value, which is made unsigned again before it is
 * written.
 */
#include <cctype>
#include "diagnostics/uncalled/StringConversions.h"

namespace StringTools {
namespace {
constexpr int bytesPerDumpLine = 16;
// The width of a dump line: 8 digits of address, 2 blanks, 16 times 3 for the bytes, 2 blanks and
// 16 characters make 76.
constexpr int dumpWidth = 76;

// The pad is repeated once for each missing byte, so it should be two digits long: "0A" with "00"
// and 3 bytes lacks "0000". Hex that is long enough gets nothing, as a negative count repeats to
// empty text.
QString Padding(const QString& hex, const QString& pad, int byteCount) { return pad.repeated(byteCount - hex.size() / 2); }

QString FilledUp(const QString& text, int groupSize, QChar pad) {
  // The outer remainder keeps a full text from getting a whole extra group: for groups of 2, a
  // size of 3 adds 1 and a size of 4 adds 0. groupSize must not be 0.
  return text + QString((groupSize - text.size() % groupSize) % groupSize, pad);
}

QString InAscii(QString text) {
  // Works on UTF-16 units, so a character outside the basic plane becomes two question marks.
  std::ranges::replace_if(
      text, [](QChar letter) { return letter.unicode() >= 0x80; }, QChar('?'));
  return text;
}
}  // namespace

QString ByteArrayToHexString(const QByteArray& bytes) { return bytes.isEmpty() ? QString() : bytes.toHex(' ').toUpper() + ' '; }
QByteArray HexStringToByteArray(const QString& hex) { return Hex2Bin(QString(hex).remove(' ')); }
QString Bin2Hex(const QByteArray& bytes) { return bytes.toHex().toUpper(); }

QByteArray Hex2Bin(const QString& hex) {
  const QByteArray digits = hex.toLatin1();
  // fromHex skips characters that are no digits, which would shift the pairs, so all of them are
  // checked first. They go in as uchar because isxdigit must not get a negative value.
  const bool isValid = digits.size() % 2 == 0 && std::ranges::all_of(digits, [](uchar digit) { return std::isxdigit(digit); });
  return isValid ? QByteArray::fromHex(digits) : QByteArray();
}

QByteArray Hex2BinOfPairs(const QString& hex) { return Hex2Bin(hex.chopped(hex.size() % 2)); }
QByteArray PackH(const QString& hex) { return Hex2Bin(FilledUp(hex, 2, '0')); }
QString PadLeft(const QString& hex, const QString& pad, int byteCount) { return Padding(hex, pad, byteCount) + hex; }
QString PadRight(const QString& hex, const QString& pad, int byteCount) { return hex + Padding(hex, pad, byteCount); }

// Text that needs more than 16 bits doesn't fit a ushort and reads as 0, as "10000" does.
int hex2Dec(const QString& hex) { return qint16(hex.toUShort(nullptr, 16)); }
int bin2Dec(const QString& bits) { return qint16(bits.toUShort(nullptr, 2)); }
// A negative number is written in its 32-bit form: -1 gives "FFFFFFFF".
QString dec2Hex(int number) { return QString::number(quint32(number), 16).toUpper(); }
// bitCount is a least width: 5 with 8 gives "00000101", while a longer number is not cut.
QString dec2Bin(int number, int bitCount) { return QString::number(quint32(number), 2).rightJustified(bitCount, '0'); }
// The way back to 16 bits without a sign keeps "FFFF" at 16 ones; the -1 of hex2Dec would give 32.
QString hex2Bin(const QString& hex, int bitCount) { return dec2Bin(quint16(hex2Dec(hex)), bitCount); }
QString bin2Hex(const QString& bits) { return dec2Hex(quint16(bin2Dec(bits))); }

QString Ascii2Hex(const QString& text) { return Bin2Hex(InAscii(text).toLatin1()); }
QString Hex2Ascii(const QString& hex) { return InAscii(QString::fromLatin1(Hex2BinOfPairs(hex))); }
QString Ascii2HexPadL(const QString& text, const QString& pad, int byteCount) { return PadLeft(Ascii2Hex(text), pad, byteCount); }
QString Ascii2HexPadR(const QString& text, const QString& pad, int byteCount) {
  return PadRight(Ascii2Hex(text), pad, byteCount);
}

QString UCS22Hex(const QString& text) {
  QString hex;
  // dec2Hex writes no leading zeros, but each unit needs four digits for Hex2UCS2 to find its
  // bounds: "A" gives "0041".
  for (QChar letter : text) hex += dec2Hex(letter.unicode()).rightJustified(4, '0');
  return hex;
}

QString Hex2UCS2(const QString& hex) {
  const QByteArray bytes = Hex2BinOfPairs(hex);
  QString text;
  // The high byte comes first in the text, while QChar takes the low one first: 00 41 is "A". A
  // single last byte is dropped.
  for (qsizetype i = 0; i + 1 < bytes.size(); i += 2) text += QChar(uchar(bytes[i + 1]), uchar(bytes[i]));
  return text;
}

QString AddSpacing(const QString& text, int groupSize, QChar pad) {
  // Has to come before FilledUp, which divides by the group size.
  if (groupSize < 1) return {};
  const QString filled = FilledUp(text, groupSize, pad);
  QString spaced;
  // The last group gets its blank too: "0AF" in pairs with 'F' gives "0A FF ".
  for (qsizetype i = 0; i < filled.size(); i += groupSize) spaced += filled.mid(i, groupSize) + ' ';
  return spaced;
}

QString ShowAscii(const QString& hex, int digitsPerCharacter) {
  QString shown;
  // The test of digitsPerCharacter stands in the condition because a step of 0 would never end. At
  // a group that is no hex number, what was shown up to there is returned.
  for (qsizetype i = 0; digitsPerCharacter > 0 && i < hex.size(); i += digitsPerCharacter) {
    bool isNumber = false;
    const uint code = hex.mid(i, digitsPerCharacter).toUInt(&isNumber, 16);
    if (!isNumber) {
      qWarning() << hex.mid(i, digitsPerCharacter) << "is no hex number";
      break;
    }
    shown += code >= ' ' && code <= '~' ? QChar(code) : QChar('.');
  }
  return shown;
}

QString ShowHexString(const QString& hex) {
  const int byteCount = int(hex.size() / 2);
  QStringList lines = {QString("Length = Decimal: %1 Hex: %2").arg(byteCount).arg(dec2Hex(byteCount)),
                       "-Address--------------------Hexadecimal--------------------------ASCII------",
                       QString("          00 01 02 03 04 05 06 07 08 09 0A 0B 0C 0D 0E 0F").leftJustified(dumpWidth)};
  for (int offset = 0; offset < byteCount; offset += bytesPerDumpLine) {
    // A short last line is filled with 'F', so that the columns stay in place. The dump of "41"
    // shows 41 and fifteen times FF, with "A" and fifteen dots beside them.
    const QString digits = FilledUp(hex.mid(2 * offset, 2 * bytesPerDumpLine), 2 * bytesPerDumpLine, 'F');
    lines << dec2Hex(offset).rightJustified(8, '0') + "  " + AddSpacing(digits, 2, 'F') + "  " + ShowAscii(digits, 2);
  }
  lines << QString(dumpWidth, '-');
  return lines.join("\r\n") + "\r\n";
}

QString Convert2BCDHex(const QString& digits) { return FilledUp(digits, 2, 'F'); }

QString MirrorByteNumber(const QString& digits) {
  QString mirrored = Convert2BCDHex(digits);
  // The filling makes the length even, so i + 1 always exists: "123" becomes "123F" and then
  // "21F3".
  for (qsizetype i = 0; i < mirrored.size(); i += 2) std::swap(mirrored[i], mirrored[i + 1]);
  return mirrored;
}

QString PhoneNumber2TLV(const QString& number) {
  // Each sign becomes a single digit, so the pairs stay as they were swapped: "+12" gives "1CF2".
  return MirrorByteNumber(number).replace('*', 'A').replace('#', 'B').replace('+', 'C');
}

QString Decode_CDMA_UserData(const QString& hex) {
  const QByteArray bytes = HexStringToByteArray(hex);
  QByteArray shifted;
  // Joins the low 3 bits of a byte with the high 5 of the next. The first byte is skipped and the
  // last only lends its bits, so the result is two bytes shorter: "000A08" gives "41".
  for (qsizetype i = 1; i + 1 < bytes.size(); ++i) shifted += char(uchar(bytes[i]) << 5 | uchar(bytes[i + 1]) >> 3);
  return Bin2Hex(shifted);
}

QString Encode_CDMA_USerData(const QString& hex) {
  // The added zero byte lends its bits to the last real one, so as many bytes come out as go in:
  // "4142" gives "0A10". The high 5 bits of the first byte are lost.
  const QByteArray bytes = HexStringToByteArray(hex) + '\0';
  QByteArray shifted;
  for (qsizetype i = 0; i + 1 < bytes.size(); ++i) shifted += char(uchar(bytes[i]) << 3 | uchar(bytes[i + 1]) >> 5);
  return Bin2Hex(shifted);
}
}  // namespace StringTools
