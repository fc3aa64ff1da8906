#pragma once
#include <QByteArray>
#include <optional>

// What a packet board and the app send each other: index (4 bytes, low byte first), length, command, payload, checksum.
struct BoardPacket {
  static constexpr quint8 acknowledgement = 0xff;

  quint32 index = 0;
  quint8 command = 0;
  QByteArray payload;

  // None when the bytes are too few or damaged.
  static std::optional<BoardPacket> Read(const QByteArray& bytes);

  // `uncounted` bytes of the payload are left out of the length byte, as the board expects of a frame header.
  QByteArray Bytes(int uncounted = 0) const;

  static quint8 Checksum(QByteArrayView bytes);
};
