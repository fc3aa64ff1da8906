/*
 * Builds outgoing messages and frames them in one of three ways: bare, after a four-byte
 * big-endian length, or after six bytes that hold the length, the type and the control byte. The
 * constructors fill bsData, from which Framed makes the layout asked for. Loggable stands apart
 * and prepares JSON text for the log.
 */
#include "net/wire/Packet.h"
#include <QJsonDocument>
#include <QRegularExpression>
#include <QtEndian>

namespace {
constexpr int headerBytes = 6;
constexpr int mostKeyIndex = 16;
constexpr int loggedLength = 1000;
constexpr int mostBytesOfALetter = 4;

template <class Number>
QByteArray BytesOf(Number number) {
  return QByteArray(reinterpret_cast<const char*>(&number), sizeof number);
}
}  // namespace

Packet::Packet(const QString& methodName, const QJsonObject& params)
    : bsData(QJsonDocument(QJsonObject{{"methodName", methodName}, {"paramObject", params}}).toJson(QJsonDocument::Compact)),
      functionName(methodName) {}

Packet::Packet(quint16 msgID, const QByteArray& data, PacketControl control, int keyIndex)
    : bsData(BytesOf(qToLittleEndian(msgID)) + data) {
  // The index goes into the upper four bits, above the control value: index 2 with DES_ECB gives
  // 32 + 1 = 33.
  const int key = keyIndex < mostKeyIndex ? keyIndex << 4 : mostKeyIndex;
  dataControl = quint8(int(control) + key);
}

// The header counts too: a body of 10 bytes gives 16.
quint32 Packet::packetLen() const { return quint16(bsData.size() + headerBytes); }

QByteArray Packet::FullData() const {
  return BytesOf(qToLittleEndian(packetLen())) + char(dataType) + char(dataControl) + bsData;
}

// Here the length is that of the body alone, as FrameReader expects it from the server.
QByteArray Packet::Len4BData() const { return BytesOf(qToBigEndian(qint32(bsData.size()))) + bsData; }

QByteArray Packet::Framed(PacketType type) const {
  if (type == PacketType::Len4BAndData) return Len4BData();
  return type == PacketType::HeaderAndData ? FullData() : bsData;
}

QString Packet::Loggable(const QByteArray& json) {
  // The cut may fall into a secret, which then has no closing quote. "Body" is a mail or a text message with a code in it.
  static const QRegularExpression secret(
      R"re(("(?:\w*(?:pwd|password|token)\w*|fbId|appleUserId|Body)"\s*:\s*)(?:"(?:[^"\\]|\\.)*"?|\d+))re",
      QRegularExpression::CaseInsensitiveOption);
  // The address of another identity begins with its password.
  static const QRegularExpression mailbox(R"re(("(?:e?mail|ToMail)"\s*:\s*")[^"@]+(?=@))re",
                                          QRegularExpression::CaseInsensitiveOption);
  // A letter has at most four bytes in UTF-8, so 4000 bytes are enough for the text that is kept,
  // and a long body isn't decoded in full.
  QString text = QString::fromUtf8(json.left(mostBytesOfALetter * loggedLength));
  // Measured before the replacements, which change the length.
  const bool isLong = text.size() >= loggedLength;
  text.truncate(loggedLength);
  text.replace(secret, R"(\1"***")");
  text.replace(mailbox, R"(\1***)");
  return isLong ? text + "..." : text;
}
