/*
 * Packs text into tag-length-value items and reads them back, and turns endpoints into text and
 * back. A parsed item holds a view into the datagram, so the datagram has to outlive it. Failure
 * shows in the result: no items, an empty array or an endpoint with port 0.
 */
#include "stream/wire/Datagrams.h"
#include <QStringList>
#include <QtEndian>

namespace LiveStream {

constexpr quint8 DoubleByteMask = 0x1F;

std::vector<EMVTag> EMVTag::ParseTags(QByteArrayView data) {
  std::vector<EMVTag> items;
  while (!data.isEmpty()) {
    // A tag whose first byte has its low five bits set takes a second byte: 5F 20 02 41 42 has tag
    // 5F20, length 2 and its end at 5.
    const qsizetype tagSize = (data[0] & DoubleByteMask) == DoubleByteMask ? 2 : 1;
    if (data.size() <= tagSize) return {};
    const qsizetype end = tagSize + 1 + quint8(data[tagSize]);
    if (data.size() < end) return {};
    items.push_back({tagSize == 2 ? qFromBigEndian<quint16>(data.data()) : quint8(data[0]), data.first(end).sliced(tagSize + 1)});
    data = data.sliced(end);
  }
  return items;
}

QByteArray EMVTag::TagValue(Name tag, const QString& value) {
  const QByteArray bytes = value.toUtf8();
  if (bytes.size() > longestValue) return {};
  QByteArray item;
  // High byte first, as ParseTags reads it.
  if (tag > 0xFF) item += char(tag >> 8);
  return item + char(tag) + char(bytes.size()) + bytes;
}

QString ReadText(QByteArrayView bytes) {
  constexpr qsizetype letterSize = 3;
  QString text;
  while (!bytes.isEmpty()) {
    const bool isLetter = bytes[0] == '\xE5' && bytes.size() >= letterSize;
    text += isLetter ? QString::fromUtf8(bytes.first(letterSize)) : QString::fromLatin1(bytes.first(1));
    bytes = bytes.sliced(isLetter ? letterSize : 1);
  }
  return text;
}

Endpoint Endpoint::Read(const QString& text) {
  // [::1]:80 gives ::1 and 80, while text without a colon leaves no address and so gives no
  // endpoint.
  const QHostAddress address(text.section(':', 0, -2).remove('[').remove(']'));
  const quint16 port = text.section(':', -1).toUShort();
  return address.isNull() || port == 0 ? Endpoint() : Endpoint{address, port};
}

// Other phones count the colons, so none of the eight groups of IPv6 is left out.
QString Endpoint::AddressText(const QHostAddress& address) {
  if (address.protocol() != QAbstractSocket::IPv6Protocol) return address.toString();
  const Q_IPV6ADDR bytes = address.toIPv6Address();
  QStringList groups;
  for (int at = 0; at < 16; at += 2) groups << QString::number(bytes[at] << 8 | bytes[at + 1], 16);
  return groups.join(':');
}

}  // namespace LiveStream
