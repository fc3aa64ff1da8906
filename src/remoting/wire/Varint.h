#pragma once
#include <QByteArray>

// Numbers in groups of seven bits, lowest first; every byte but the last has its top bit set.
namespace Remoting::Varint {

constexpr int maxBytes = 10;

void Append(QByteArray& buffer, quint64 value);

// The number of bytes read. 0: the buffer ends too early. Below 0: malformed, the complement of the offending byte's index.
int BufferToNumber(QByteArrayView buffer, quint64& value);

}  // namespace Remoting::Varint
