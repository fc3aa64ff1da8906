/*
 * Turns packets into bytes and back. The length byte sits behind the index and counts what follows
 * it: command, payload and checksum. The checksum is the low byte of the sum of command and
 * payload.
 */
#include "board/link/BoardPacket.h"
#include <QtEndian>
#include <numeric>

namespace {

constexpr int lengthAt = 4;
constexpr int commandAt = 5;
constexpr int commandAndChecksum = 2;

}  // namespace

std::optional<BoardPacket> BoardPacket::Read(const QByteArray& bytes) {
  if (bytes.size() <= lengthAt) return {};
  const int length = quint8(bytes[lengthAt]);
  // A payload of 3 bytes has the length 5, so 10 bytes must be there; the checksum covers bytes 5
  // to 8 and stands in byte 9. Bytes beyond that are ignored.
  if (length < commandAndChecksum || bytes.size() < commandAt + length) return {};
  if (Checksum(QByteArrayView(bytes).sliced(commandAt, length - 1)) != quint8(bytes[lengthAt + length])) return {};
  return BoardPacket{qFromLittleEndian<quint32>(bytes.data()), quint8(bytes[commandAt]),
                     bytes.sliced(commandAt + 1, length - commandAndChecksum)};
}

QByteArray BoardPacket::Bytes(int uncounted) const {
  QByteArray bytes;
  bytes.reserve(commandAt + commandAndChecksum + payload.size());
  bytes.resize(lengthAt);
  qToLittleEndian(index, bytes.data());
  bytes.append(char(payload.size() + commandAndChecksum - uncounted)).append(char(command)).append(payload);
  return bytes.append(char(Checksum(QByteArrayView(bytes).sliced(commandAt))));
}

quint8 BoardPacket::Checksum(QByteArrayView bytes) { return quint8(std::accumulate(bytes.begin(), bytes.end(), 0)); }
