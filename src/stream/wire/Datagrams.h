#pragma once
#include <QHostAddress>
#include <optional>
#include <vector>

// What the phones of a room and their relay say to each other.
namespace LiveStream {

constexpr qsizetype longestDatagram = 65'507;
constexpr qsizetype longestValue = 255;
constexpr qsizetype longestSentPicture = longestDatagram - longestValue - 2;  // fits behind any nickname
constexpr qsizetype longestPicture = 256 << 10;                               // once it is unpacked

// The first byte of a picture. A datagram that begins otherwise is a row of items.
enum Kind : char { Plain = 1, Compressed = 2, Relayed = 3 };

// One item of a control datagram: tag, length, value.
struct EMVTag {
  enum Name { Echo = 0x83, Room = 0x89, Probe = 0x9B, Nickname = 0x5F20, Address = 0x5F50, Status = 0x9F40, List = 0x9F4F };

  static std::vector<EMVTag> ParseTags(QByteArrayView data);   // none if one of them is cut off
  static QByteArray TagValue(Name tag, const QString& value);  // nothing if the value is too long

  int Tag;
  QByteArrayView Value;
};

// As the other phones read a value: ASCII and the letters whose UTF-8 begins with E5 stay, others become one for each byte.
QString ReadText(QByteArrayView bytes);

struct Endpoint {
  static Endpoint Read(const QString& text);  // the port stands after the last colon
  static QString AddressText(const QHostAddress& address);

  QString Text() const { return AddressText(address) + ':' + QString::number(port); }
  bool IsValid() const { return port != 0; }
  bool operator==(const Endpoint&) const = default;

  QHostAddress address;
  quint16 port = 0;
};

}  // namespace LiveStream
