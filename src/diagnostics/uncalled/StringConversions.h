#pragma once
#include <QJsonArray>
#include <QJsonObject>
#include "shell/StringTools.h"

// Nothing in the app calls these. Hex digits are read in either case and written in upper case. What can't be converted gives
// an empty result.
namespace StringTools {
float ParseFloat(const QString& text, float fallback);
double ParseDouble(const QString& text, double fallback);

// A value is read through its text, so "12" and 12 are the same. A null value counts as missing.
QString ParseKey(const QJsonObject& table, const QString& key, const QString& fallback);
QString HashtableReturnValue(const QJsonObject& table, const QString& key, const QString& fallback, bool spaceToDefault);
int HashtableReturnInt(const QJsonObject& table, const QString& key, int fallback);
qint64 HashtableReturnLong(const QJsonObject& table, const QString& key, qint64 fallback);
float HashtableReturnFloat(const QJsonObject& table, const QString& key, float fallback);
double HashtableReturnDouble(const QJsonObject& table, const QString& key, double fallback);
bool HashtableReturnBool(const QJsonObject& table, const QString& key, bool fallback);
QJsonArray HashtableReturnArrayList(const QJsonObject& table, const QString& key, const QJsonArray& fallback = {});

// Hex text and bytes.
QString ByteArrayToHexString(const QByteArray& bytes);  // "0A FF ", with the last blank
QByteArray HexStringToByteArray(const QString& hex);    // blanks are ignored
QString Bin2Hex(const QByteArray& bytes);
QByteArray Hex2Bin(const QString& hex);
QByteArray Hex2BinOfPairs(const QString& hex);  // a last odd digit is ignored
QByteArray PackH(const QString& hex);           // a last odd digit gets a "0"
QString PadLeft(const QString& hex, const QString& pad, int byteCount);
QString PadRight(const QString& hex, const QString& pad, int byteCount);

// Number bases. "Bin" is base-2 text here, and what is read has 16 bits and a sign: "FFFF" is -1. No number reads as 0.
int hex2Dec(const QString& hex);
int bin2Dec(const QString& bits);
QString dec2Hex(int number);
QString dec2Bin(int number, int bitCount = 0);
QString hex2Bin(const QString& hex, int bitCount = 0);
QString bin2Hex(const QString& bits);

// Encodings.
QString Ascii2Hex(const QString& text);
QString Hex2Ascii(const QString& hex);
QString Ascii2HexPadL(const QString& text, const QString& pad, int byteCount);
QString Ascii2HexPadR(const QString& text, const QString& pad, int byteCount);
QString UCS22Hex(const QString& text);
QString Hex2UCS2(const QString& hex);
bool IsASCII(const QString& text);
QString base64Encode(const QString& text);
QString base64Decode(const QString& base64);  // throws if it is no Base64
QString UnicodeDencode(const QString& text);  // resolves backslash escapes
QString RestoreNewLine(const QString& text);

QString ConvertSpecialWordOfFileName(const QString& name);

// A hex dump.
QString ShowHexString(const QString& hex);
QString AddSpacing(const QString& text, int groupSize, QChar pad);
QString ShowAscii(const QString& hex, int digitsPerCharacter);

// Telephone cards.
QString MirrorByteNumber(const QString& digits);
QString PhoneNumber2TLV(const QString& number);
QString Convert2BCDHex(const QString& digits);
QString Decode_CDMA_UserData(const QString& hex);
QString Encode_CDMA_USerData(const QString& hex);

// Other names of the same conversions.
inline QByteArray StringToByteArray(const QString& hex) { return Hex2Bin(hex); }
inline QString Convert2ADNHex(const QString& digits) { return MirrorByteNumber(digits); }
inline QString ParityChange(const QString& digits) { return MirrorByteNumber(digits); }
inline QString Convert2BCDHex(const QByteArray& bytes) { return Bin2Hex(bytes); }
}  // namespace StringTools
