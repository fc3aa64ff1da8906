/*
 * Append turns 300 into the bytes 0xAC 0x02, and BufferToNumber joins the groups again, setting
 * value only when the last byte is found.
 */
#include "remoting/wire/Varint.h"

namespace Remoting::Varint {

constexpr quint8 more = 0x80;

void Append(QByteArray& buffer, quint64 value) {
  // The cast keeps the low eight bits; higher groups wait for the shift.
  for (; value >= more; value >>= 7) buffer.append(char(value | more));
  buffer.append(char(value));
}

int BufferToNumber(QByteArrayView buffer, quint64& value) {
  value = 0;
  quint64 sum = 0;
  for (int i = 0; i < buffer.size(); ++i) {
    const auto byte = quint8(buffer[i]);
    if (i == maxBytes - 1 && byte > 1) return ~i;  // only one of the 64 bits is left for it
    sum |= quint64(byte & ~more) << 7 * i;
    if (byte & more) continue;
    value = sum;
    return i + 1;
  }
  return 0;
}

}  // namespace Remoting::Varint
