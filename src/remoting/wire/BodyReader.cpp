/*
 * Takes values off the front of rest and checks each length before using it, so that no read runs
 * past the body.
 */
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

// The end itself is excluded: with an end of 3, 2 passes and 3 throws.
qsizetype BodyReader::NumberBelow(quint64 end) {
  const quint64 value = Number();
  if (value >= end) throw DeserializeException("An index or a count is out of range.");
  return qsizetype(value);
}

qsizetype BodyReader::ArrayLength() {
  const quint64 length = Number();
  // One budget serves the whole body, nested arrays included: a body of 10 bytes may ask for 1034
  // elements in all.
  if (length > elementsLeft) throw ExcessException("An array is far longer than its package.");
  elementsLeft -= length;
  return qsizetype(length);
}

void BodyReader::LimitArguments(qsizetype count) {
  if (count > maxArguments) throw ExcessException("No member has that many arguments.");
}

QByteArrayView BodyReader::Bytes(quint64 count) {
  // Compared unsigned, before the casts below: a huge count can't turn negative and slip through.
  if (count > quint64(rest.size())) throw DeserializeException("A value is cut off.");
  const QByteArrayView bytes = rest.first(qsizetype(count));
  rest = rest.sliced(qsizetype(count));
  return bytes;
}

}  // namespace Remoting
