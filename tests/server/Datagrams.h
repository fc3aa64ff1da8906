#pragma once
#include <QMap>
#include <QNetworkDatagram>

// What the relay and the other phone's camera need of the live pictures' datagrams.
namespace Rig::Live {

enum Kind : char { Plain = 1, Compressed = 2, Relayed = 3 };

using Items = QMap<QByteArray, QByteArray>;  // by the tag in hex, such as "9F4F"

inline QByteArray Item(const QByteArray& tag, const QByteArray& value) {
  return QByteArray::fromHex(tag) + char(value.size()) + value;
}

// None when the last one is cut off.
inline Items ReadItems(QByteArrayView rest) {
  Items items;
  while (!rest.isEmpty()) {
    const qsizetype tagSize = (rest[0] & 0x1F) == 0x1F ? 2 : 1;
    if (rest.size() <= tagSize || rest.size() <= tagSize + quint8(rest[tagSize])) return {};
    const qsizetype size = quint8(rest[tagSize]);
    items[rest.first(tagSize).toByteArray().toHex().toUpper()] = rest.sliced(tagSize + 1, size).toByteArray();
    rest = rest.sliced(tagSize + 1 + size);
  }
  return items;
}

struct Place {
  static Place Of(const QNetworkDatagram& datagram) { return {datagram.senderAddress(), quint16(datagram.senderPort())}; }
  static Place Read(const QString& text) { return {QHostAddress(text.section(':', 0, -2)), text.section(':', -1).toUShort()}; }
  QByteArray Text() const { return address.toString().toUtf8() + ':' + QByteArray::number(port); }
  bool operator==(const Place&) const = default;

  QHostAddress address;
  quint16 port = 0;
};

}  // namespace Rig::Live
