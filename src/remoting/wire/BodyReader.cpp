#include "remoting/wire/BodyReader.h"
#include "remoting/wire/Varint.h"

namespace Remoting {

quint64 BodyReader::Number() {
  quint64 value = 0;
  const int size = Varint::BufferToNumber(rest, value);
  if (size <= 0) throw DeserializeException("A number is cut off or too long.");
  rest = rest.sliced(size);
  return value;
}

qsizetype BodyReader::NumberBelow(quint64 end) {
  const quint64 value = Number();
  if (value >= end) throw DeserializeException("An index or a count is out of range.");
  return qsizetype(value);
}

qsizetype BodyReader::ArrayLength() {
  const qsizetype length = NumberBelow(elementsLeft + 1);
  elementsLeft -= length;
  return length;
}

QByteArrayView BodyReader::Bytes(quint64 count) {
  if (count > quint64(rest.size())) throw DeserializeException("A value is cut off.");
  const QByteArrayView bytes = rest.first(qsizetype(count));
  rest = rest.sliced(qsizetype(count));
  return bytes;
}

}  // namespace Remoting
