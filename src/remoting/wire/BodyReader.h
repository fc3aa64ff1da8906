#pragma once
#include <QByteArrayView>
#include <stdexcept>

namespace Remoting {

struct DeserializeException : std::runtime_error {
  using runtime_error::runtime_error;
};

// Walks through bytes that a peer has sent. Whatever doesn't fit them is a DeserializeException.
class BodyReader {
public:
  // Elements at their default aren't written, so the bytes that are left say nothing about an array's length.
  static constexpr quint64 maxElements = 1'000'000;

  explicit BodyReader(QByteArrayView body) : rest(body) {}

  quint64 Number();
  qsizetype NumberBelow(quint64 end);
  qsizetype ArrayLength();
  QByteArrayView Bytes(quint64 count);

private:
  QByteArrayView rest;
  quint64 elementsLeft = maxElements;
};

}  // namespace Remoting
